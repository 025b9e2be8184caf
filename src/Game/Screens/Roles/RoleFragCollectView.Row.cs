namespace Fivelane.Game;

// The row of icons. The one in the middle is the largest, and its hero is shown above.
public sealed partial class RoleFragCollectView
{
    const float Spacing = 142;

    /// <summary>Within this way from the middle icons grow.</summary>
    const float GrowRange = 140;

    readonly Dictionary<RoleKind, RoleFragCell> cells = [];

    void LayoutCells()
    {
        foreach (var (role, record) in Data.roleRecords.OrderBy(r => r.Value.order))
        {
            if (cells.ContainsKey(role)) continue; // opened again while it was open
            var cell = new RoleFragCell(role, ui.grid.Transform, record.spriteName);
            cell.root.Transform.LocalPosition = new Vector3(Spacing * cells.Count, 0, 0);
            cell.root.GetComponent<Button>()!.SetClick(() => ui.grid.CentreOn(cell.root.Transform));
            cells.Add(role, cell);
            RefreshCell(role);
        }
        ui.grid.Centred = OnCellCentred;
        var rowMoves = UpdateDelegate.Get(ui.role_scroll.Object);
        rowMoves.m_onLateUpdate = () =>
        {
            CentreOnStartRole(); // only now does everything stand at its place
            rowMoves.m_onLateUpdate = ScaleCellsByCentre;
        };
    }

    void RefreshCell(RoleKind role) => cells[role].SetCellMarks(BallDataModule.GetOwnership(role), role == Data.CurrentUserBall);

    void CentreOnStartRole() => ui.grid.CentreOn(cells[Data.CurrentRole].root.Transform);

    void OnCellCentred(SceneObject cell)
    {
        var role = cells.First(c => c.Value.root == cell).Key;
        if (role != Data.CurrentRole) ShowSelectedRole(role);
    }

    void ScaleCellsByCentre()
    {
        float middle = ui.grid.Transform.PointToLocal(UiRoot.Instance!.Transform.Position).X;
        foreach (var cell in cells.Values)
        {
            float share = MathF.Max(0, 1 - MathF.Abs(cell.root.Transform.LocalPosition.X - middle) / GrowRange);
            cell.root.Transform.LocalScale = Vector3.Lerp(Data.NormalScale, Data.FocusScale, share);
        }
    }
}
