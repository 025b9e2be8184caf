namespace Fivelane.Game;

/// <summary>
/// Something that outlives the program under a key of the preferences. It is read when it is first needed and written at every
/// change; nobody saves.
/// </summary>
public abstract class PersistantValue
{
    bool needsLoad = true;
    bool isStored;

    protected PersistantValue(string key, string name = "", string owner = "")
    {
        Key = key;
        DisplayName = (owner == "" ? "" : owner + "'s ") + (name == "" ? key : name);
        Persistant.Register(key, DisplayName);
    }

    public string Key { get; }
    public string DisplayName { get; }

    /// <summary>There was a stored value when this one was first read, or one was written since.</summary>
    public bool IsStored
    {
        get
        {
            if (!isStored) EnsureLoaded();
            return isStored;
        }
    }

    /// <summary>Reads the stored value unless that was done before; answers whether it was.</summary>
    public bool EnsureLoaded()
    {
        if (!needsLoad) return true;
        needsLoad = false; // loading may write a default
        isStored = LoadFromStore();
        return false;
    }

    /// <summary>The stored value was written past this one, which reads it again when it is needed.</summary>
    protected void Forget() => (isStored, needsLoad) = (true, true);

    protected void Store()
    {
        WriteToStore();
        (isStored, needsLoad) = (true, false);
        OnStored();
    }

    protected abstract void WriteToStore();

    /// <summary>Answers whether there was a stored value.</summary>
    protected abstract bool LoadFromStore();

    protected virtual void OnStored() { }
}
