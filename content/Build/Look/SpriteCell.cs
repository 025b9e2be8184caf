namespace Fivelane.Content;

/// <summary>The shapes on the sheet that sprites, trails and particles share, row by row.</summary>
public enum SpriteCell
{
    SoftDisc, Ring, Spark, Streak,
    SquareShadow, CastShadow, Beam, Trail,
    Stripes, Plain, Curtain, Dot,
    Halo, Shard, Reflection, Disc,
}
