namespace Fivelane.Game;

/// <summary>Fragments of which new balls are made. There is no page for them yet.</summary>
public static class RoleFragCollectDataModule
{
    /// <summary>The page wants to be seen before the next run.</summary>
    public static bool IsPageDue => false;

    /// <summary>It can wait until later.</summary>
    public static void DeferPage() { }
}
