namespace Fivelane.Game;

/// <summary>The texture sheets that a theme has of its own; most serve several materials.</summary>
public enum WorldTextureKind { BallQuad, General, Fragile, FragileActive, Mover, MoverAuto, Enemy, Background }
