namespace Fivelane.Content;

/// <summary>Builds the model of a prop from its line: a piece on every cell that it hits, and clips that bring them there in time.</summary>
sealed class PropModel(string path, PropLine line, Func<string, Look> lookOf)
{
    /// <summary>Share of the time until the ball comes that pieces take, and seconds at most.</summary>
    const float Haste = 0.68f, Slowest = 1.3f;

    /// <summary>How long parts go on turning: until the ball has passed.</summary>
    const float Afterwards = 3;

    readonly SceneObject model = Nodes.Model(path);
    readonly List<ClipTrack>[] tracks = [.. Enumerable.Range(0, Math.Max(1, line.Clips.Length)).Select(_ => new List<ClipTrack>())];
    readonly Dictionary<(Look, Reach), (Sketch Sketch, Mesh Mesh)> drawn = [];

    float End => line.StrikesThen ? line.Seconds : MathF.Min(Slowest, line.Seconds * Haste);

    public SceneObject Build()
    {
        var actor = Nodes.Actor(model);
        var stand = actor.Transform.Parent!;
        if (Has("stands")) stand.LocalAngles = Vector3.Zero;
        if (Has("stands back")) stand.LocalAngles = new Vector3(0, 180, 0);
        foreach (var spot in line.Spots) Mark(stand.Object, spot);
        if (Has("floor")) Slabs.Place("floor", stand.Object, Slabs.UprightTile());

        var pieces = actor;
        if (line.Movements[0].IsRound)
        {
            pieces = new SceneObject("ring", actor);
            foreach (var clip in tracks) clip.Add(Nodes.Ease("ring", ClipChannel.AngleY, line.Movements[0].Amount, 0, 0, End));
        }
        AddPieces(pieces);
        GivePlayer(actor);
        foreach (string sound in line.Extras.Where(e => char.IsUpper(e[0])))
            foreach (var (name, i) in sound.Split('+').Select((s, i) => (s, i))) Nodes.Sound(model, name, i == 0 ? "sound" : "altSound");
        if (Has("hidden")) actor.SetActive(false);
        return model;
    }

    bool Has(string extra) => line.Extras.Contains(extra);

    /// <summary>Danger shows before it moves: stripes where a rolling ball dies, a shadow where only a leaping one does.</summary>
    static void Mark(SceneObject stand, Spot spot)
    {
        var at = new Vector3(spot.Right, 0.043f, spot.Ahead);
        if (spot.Reach is Reach.Roll or Reach.All or Reach.Tall)
            Nodes.WarningCell(stand, at);
        else if (spot.Reach is not Reach.None)
            Nodes.Sprite("mark", stand, "Shadow", SpriteCell.SoftDisc, new Vector2(0.6f), SpriteFacing.Floor, 0.4f, 1, at);
    }

    void AddPieces(SceneObject parent)
    {
        var first = lookOf(line.Looks[0]);
        if (PropShapes.Of(first).IsWhole(first))
        {
            AddPiece(parent, first, new Spot(0, 0, line.Spots[0].Reach), 0, 1);
            return;
        }
        for (int i = 0; i < line.Spots.Length; i++) AddPiece(parent, i == 0 ? first : lookOf(line.Looks[^1]), line.Spots[i], i, line.Spots.Length);
    }

    /// <summary>Pieces come one after the other, and all are there in time.</summary>
    void AddPiece(SceneObject parent, Look look, Spot spot, int number, int count)
    {
        var (sketch, mesh) = Draw(look, spot.Reach);
        var node = Upright.Shape("body" + number, parent, mesh, sketch.Material);
        var rest = new Vector3(spot.Right + sketch.Pivot.X, sketch.Pivot.Z, spot.Ahead + sketch.Pivot.Y);
        node.Transform.LocalPosition = rest;
        string path = (parent.Name == "part1" ? "" : parent.Name + "/") + node.Name;
        float delay = count > 1 ? End * 0.4f * number / (count - 1) : 0;
        for (int clip = 0; clip < tracks.Length; clip++)
        {
            var movement = line.Movements[Math.Min(clip, line.Movements.Length - 1)];
            tracks[clip].AddRange(movement.Tracks(new(path, rest, mesh.Extent.Y + mesh.Centre.Y, spot.Reach, delay, MathF.Max(delay + 0.01f, End))));
            foreach (var (joint, i) in sketch.Joints.Select((j, i) => (j, i))) tracks[clip].Add(Bend(joint, $"{path}/joint{i}"));
        }
        foreach (var (joint, i) in sketch.Joints.Select((j, i) => (j, i)))
            Upright.Shape("joint" + i, node, joint.Mesh, sketch.Material).Transform.LocalPosition = new Vector3(joint.At.X, joint.At.Z, joint.At.Y);
    }

    ClipTrack Bend(Joint joint, string path) => joint.Speed == 0
        ? Nodes.Ease(path, joint.About, joint.From, 0, 0, End)
        : new(path, joint.About, Curve.Straight(0, 0, End + Afterwards, joint.Speed * 360 * (End + Afterwards)));

    /// <summary>Pieces that look the same share one mesh.</summary>
    (Sketch, Mesh) Draw(Look look, Reach reach)
    {
        if (drawn.TryGetValue((look, reach), out var done)) return done;
        var sketch = new Sketch(new Room(reach), line.Spots) { Side = line.Movements[0].Side };
        PropShapes.Of(look).Draw(sketch, look);
        if (look.Has("friendly")) sketch.Material = MaterialKind.Mover;
        if (look.Unused.ToArray() is { Length: > 0 } unused) throw new FormatException($"\"{look.Name}\" doesn't know {string.Join(", ", unused)}");
        sketch.Mesh.Move(0, Solids.At(-sketch.Pivot));
        return drawn[(look, reach)] = (sketch, sketch.Mesh.ToUprightMesh(look.Name));
    }

    /// <summary>The model is stored as its first clip begins, far from the ball.</summary>
    void GivePlayer(SceneObject actor)
    {
        var player = actor.GetComponent<ClipPlayer>()!;
        player.Clips = [.. line.Clips.Select((name, i) => new Clip(name, tracks[i].Select(t => t.Curve.Length).Append(End).Max(), [.. tracks[i]]))];
        if (line.Clips.Length > 0) player.Sample();
    }
}
