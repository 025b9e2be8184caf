namespace Fivelane.Game;

/// <summary>Rules of the revive where the ball died.</summary>
public static class RevivePrivilegeDataModule
{
    /// <summary>The screen has appeared and may be left by the back key.</summary>
    public static bool reviveBackKeyEnabled;
}

/// <summary>Rules of the revive at a checkpoint.</summary>
public static class ArchivePointResurrectionDataModule
{
    /// <summary>The screen has appeared and may be left by the back key.</summary>
    public static bool isReady;

    public static bool MayOfferCheckpointRevive() => false;
}

/// <summary>Which of two offers the question is about whether to leave it.</summary>
public enum RetainType { ClimbTower, PlayPackage }
