namespace Fivelane.Game;

// What the tile does when the ball reaches it: jumps, moves and crumbling ground.
public sealed partial class Tile
{
    /// <summary>The ball takes off from this tile.</summary>
    public void Jump()
    {
        if (!Has(TileTraits.SuperJump) && !IsSuccessiveJump)
        {
            SwitchGround();
            TileAnimator.Add(Index, TileAnimType.Jump);
            return;
        }
        if (state.IsAdditionSwitchable) additionSwitch?.Next();
        ParticleManager.Detonate(GeoType.Particles_PickupBig);
        if (Has(TileTraits.Sound)) PlaySound(); // of the others only the ball is heard
    }

    /// <summary>A mover's arrow shows whether it has been set off.</summary>
    public void Activate(bool on)
    {
        state.IsActivated = on;
        if (IsMobileTrigger && state.IsAdditionSwitchable && additionSwitch is not null && additionSwitch.IsFirst == on) additionSwitch.Next();
    }

    /// <summary>Starts the tile's move, alone or with its section, when the ball has come to <paramref name="time"/> rows.</summary>
    public void Move(float time)
    {
        state.IsActivated = true;
        additionSwitch?.ShowLast();
        var step = Directions.ToOffset(direction);
        var triggers = new List<SegmentTileIndex>();
        if (IsIsolated) MoveAlone(step, triggers);
        else MoveSection(step, triggers);

        TileAnimator.Add(Index, TileAnimType.Mover, default, direction, time);
        foreach (var next in triggers) TileBoard.Present.TileAt(next)!.Move(time + BallRules.TileMoverAutoDistance + BallRules.TileMoverAutoDistance);
    }

    /// <summary>A moving tile arrives on this cell.</summary>
    public void SetAsMoved(TileCoord offset, bool hadPickup)
    {
        state.IsMoved = state.IsMoveReplaced = true;
        state.HasFakePickup = hadPickup;
        state.moveOffset = new TileCoord(state.moveOffset.X + offset.X, state.moveOffset.Y + offset.Y);
        if (hadPickup) state.HasPickup = false;
    }

    /// <summary>What the move left behind is empty from now on.</summary>
    public void FinishMove()
    {
        if (IsIsolated) state.Traits |= TileTraits.Airborne;
        else if (state.movedSection is { } section)
            foreach (var index in section)
                if (TileBoard.Present.TileAt(index) is { IsMoveReplaced: false } left) left.state.Traits |= TileTraits.Airborne;
        state.movedSection = null;
    }

    /// <summary>The ground cracks and, with its section, falls once the ball has gone on by a row.</summary>
    public void Fragment(float time, bool variant)
    {
        // Never timed from before the tile's middle.
        float middle = RootTransform!.Position.Y;
        if (!variant && time < middle) time = middle + 0.01f;
        ActivateFragile();
        if (!IsIsolated)
        {
            (childGeos ??= []).Clear();
            foreach (var index in LevelConstructor.GetTileSection(Index))
            {
                if (index == Index) continue;
                ReceiveChild(index);
                TileBoard.Present.TileAt(index)!.ActivateFragile();
            }
        }
        TileAnimator.Add(Index, TileAnimType.Faller, new Tri(variant, false), direction, time);
    }

    public void ActivateFragile()
    {
        state.IsActivated = true;
        PaintGround(MaterialKind.FragileActive);
    }

    public void FallSection()
    {
        SetAsFallen();
        if (IsIsolated || childGeos is null) return;
        foreach (var child in childGeos) TileBoard.Present.TileAt(child.Index)?.SetAsFallen();
    }

    public void SetAsFallen()
    {
        state.IsFallen = true;
        state.fakeDangerType = TileAdditionType.Null;
    }

    void MoveAlone(TileCoord step, List<SegmentTileIndex> triggers)
    {
        var target = OneStep(Index, step);
        if (!TileBoard.Present.IsValidIndex(target)) return;
        if (TileBoard.Present.TileAt(target) is { } there) there.state.fakeDangerType = dangerType;
        else PutFakeTile(Index, target);
        TileBoard.Present.TileAt(target)?.SetAsMoved(step, HasPickup);
        CollectMoverNeighbours(target, [], triggers);
    }

    void MoveSection(TileCoord step, List<SegmentTileIndex> triggers)
    {
        var board = TileBoard.Present;
        state.movedSection = LevelConstructor.GetTileSection(Index);
        (childGeos ??= []).Clear();
        // Handed over at the end, so that every tile of the section is read with its own kind.
        var arrivals = new List<(SegmentTileIndex Index, TileAdditionType Danger)>();
        foreach (var index in state.movedSection)
        {
            var tile = board.TileAt(index)!;
            if (tile.IsHidden) continue;
            if (tile.IsMobileTrigger) tile.Activate(true); // one touch sets off all arrows, or the next would move the floor from its old place again
            if (index != Index) ReceiveChild(index);
            var target = OneStep(index, step);
            if (board.IsValidIndex(target))
            {
                if (board.HasTile(target)) arrivals.Add((target, tile.dangerType));
                else PutFakeTile(index, target);
                board.TileAt(target)?.SetAsMoved(step, tile.HasPickup);
            }
            CollectMoverNeighbours(target, state.movedSection, triggers);
        }
        foreach (var arrival in arrivals) board.TileAt(arrival.Index)!.state.fakeDangerType = arrival.Danger;
    }

    /// <summary>Finds the automatic movers beside a cell that a moving tile reaches.</summary>
    void CollectMoverNeighbours(SegmentTileIndex start, List<SegmentTileIndex> exclude, List<SegmentTileIndex> result)
    {
        state.IsMoved = true;
        foreach (var side in Directions.MainDirections)
        {
            var index = LevelConstructor.OffsetIndex(start, side);
            if (!TileBoard.Present.HasTile(index) || !IsIsolated && exclude.Contains(index)) continue;
            if (TileBoard.Present.TileAt(index)!.IsIsolated) AddTrigger(index);
            else foreach (var member in LevelConstructor.GetTileSection(index)) AddTrigger(member);
        }

        void AddTrigger(SegmentTileIndex index)
        {
            if (IsAutoMoverTriggerAt(index) && !result.Contains(index)) result.Add(index);
        }
    }

    static bool IsAutoMoverTriggerAt(SegmentTileIndex index) =>
        TileBoard.Present.TileAt(index) is { IsMobileTrigger: true, IsMoverAuto: true, IsActivated: false, IsMoved: false };

    static void PutFakeTile(SegmentTileIndex source, SegmentTileIndex target) =>
        TileBoard.Present.SetTileAt(target, LevelConstructor.CreateFakeTile(source, target));

    static SegmentTileIndex OneStep(SegmentTileIndex index, TileCoord step) => new(index.X, index.Y + step.Y, index.Z + step.X);
}
