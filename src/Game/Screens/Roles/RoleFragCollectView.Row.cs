namespace Fivelane.Game;

// The row of icons. The one in the middle is the largest, and its hero is shown above.
public sealed partial class RoleFragCollectView
{
    const float Spacing = 142;

    /// <summary>Within this way from the middle icons grow.</summary>
    const float GrowRange = 140;

    void LayCells()
    {
        foreach (var (role, record) in Data.roleRecords.OrderBy(r => r.Value.order))
        {
            if (cells.ContainsKey(role)) continue; // opened again while it was open
            var cell = Widgets.Make<Main3DScrollItem>(ui.grid.Transform);
            cell.Root.Name = role.ToString();
            cell.Root.Transform.LocalPosition = new Vector3(Spacing * cells.Count, 0, 0);
            cell.Root.GetComponent<Button>()!.SetClick(() => ui.grid.CentreOn(cell.Root.Transform));
            cell.icon.SpriteName = record.spriteName;
            cells.Add(role, cell);
            ShowMarks(role);
        }
        ui.grid.Centred = OnCentred;
        var rowMoves = UpdateDelegate.Get(ui.role_scroll.Object);
        rowMoves.m_onLateUpdate = () =>
        {
            ui.grid.CentreOn(cells[Data.CurrentRole].Root.Transform); // only now does everything stand at its place
            rowMoves.m_onLateUpdate = ScaleByPlace;
        };
    }

    void ShowMarks(RoleKind role)
    {
        var (cell, state, isWorn) = (cells[role], BallDataModule.GetOwnership(role), role == Data.CurrentUserBall);
        cell.equip.SetActive(isWorn && CanWear(role));
        cell.@lock.SetActive(!CanWear(role));
        cell.free.Object.SetActive(state == RoleOwnership.CAN_TEST && !isWorn);
        cell.free.Write("× " + BallDataModule.TrialsLeft(role));
    }

    void OnCentred(SceneObject cell)
    {
        var role = cells.First(c => c.Value.Root == cell).Key;
        if (role != Data.CurrentRole) ShowRole(role);
    }

    void ScaleByPlace()
    {
        float middle = ui.grid.Transform.PointToLocal(UiRoot.Instance!.Transform.Position).X;
        foreach (var cell in cells.Values)
        {
            float share = MathF.Max(0, 1 - MathF.Abs(cell.Root.Transform.LocalPosition.X - middle) / GrowRange);
            cell.Root.Transform.LocalScale = Vector3.Lerp(Data.NormalScale, Data.FocusScale, share);
        }
    }
}
