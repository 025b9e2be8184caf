namespace Fivelane.Game;

/// <summary>Two whole numbers that belong together.</summary>
public readonly record struct IntPair(int First, int Second)
{
    /// <summary>Stands for a missing number.</summary>
    public const int None = -1;
}

/// <summary>The shader of a surface as it is, and the one for while its colours change.</summary>
public readonly record struct ShaderPair(string Normal, string Lerped);
