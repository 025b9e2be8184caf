namespace Fivelane.Game;

/// <summary>One of the icons at the foot of the role screen.</summary>
public sealed record Main3DScrollItem(Sprite icon, SceneObject @lock, Label free, SceneObject equip) : Widgets;

/// <summary>A hero in the row of all: its icon, with a mark for being worn, still to be tried, or locked.</summary>
public sealed class RoleFragCell
{
    readonly Main3DScrollItem ui;

    public RoleFragCell(RoleKind role, Transform row, string picture)
    {
        (this.role, ui) = (role, Widgets.Make<Main3DScrollItem>(row));
        ui.Root.Name = role.ToString();
        ui.icon.SpriteName = picture;
    }

    public RoleKind role { get; }
    public SceneObject root => ui.Root;

    public void SetCellMarks(RoleOwnership state, bool isWorn)
    {
        bool canWear = state is RoleOwnership.OWN or RoleOwnership.CAN_TEST;
        ui.equip.SetActive(isWorn && canWear);
        ui.@lock.SetActive(!canWear);
        ui.free.Object.SetActive(state == RoleOwnership.CAN_TEST && !isWorn);
        ui.free.Write("× " + BallDataModule.TrialsLeft(role));
    }
}
