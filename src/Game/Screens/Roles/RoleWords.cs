namespace Fivelane.Game;

/// <summary>What is said about a role wherever it is shown.</summary>
public static class RoleWords
{
    const int NoText = -1;

    /// <summary>The role's name and its power, with the chance that the power has.</summary>
    public static void Show(RoleKind role, Label name, Label power)
    {
        var record = Modules.Get<RoleFragCollectDataModule>().roleRecords[role];
        string chance = Singleton<TableRegistry>.Instance.GetBallTable().GetById((int)role)!.RoleParam2 + "%";
        if (record.titleTextId == NoText) name.Write("");
        else name.Say(record.titleTextId);
        if (record.subtitleTextId == NoText) power.Write("");
        else power.Say(record.subtitleTextId, chance);
    }
}
