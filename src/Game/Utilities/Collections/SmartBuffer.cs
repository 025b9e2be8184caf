namespace Fivelane.Game;

/// <summary>Keeps the last values, oldest first: a full one drops its oldest for every new one.</summary>
public class SmartBuffer<T> : ClassTtypeBufferNumeric<T>
{
    public SmartBuffer(int size) => SetupBuffer(size);

    /// <summary>For subclasses that have to set themselves up before the first hook runs.</summary>
    protected SmartBuffer() { }

    protected void SetupBuffer(int size) => Initialise(size, false, "BUFF", "Buffer");

    protected override bool CanGrow()
    {
        Array.Copy(items!, 1, items!, 0, ArrayLength - 1);
        return false;
    }
}
