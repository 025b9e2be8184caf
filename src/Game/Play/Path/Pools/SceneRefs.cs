namespace Fivelane.Game;

/// <summary>
/// What a pooled model consists of: the parts that tiles move, found by their names once, when the model is made. It also keeps
/// how the model stood then, so that every use begins like the first.
/// </summary>
public sealed class SceneRefs
{
    readonly record struct Pose(Transform Node, Vector3 Position, Quaternion Rotation, Vector3 Scale, bool IsActive);

    static readonly Dictionary<Transform, SceneRefs> known = new(4096);

    readonly Pose[] rest;
    readonly ClipPlayer[] players;

    public SceneRefs(Transform root)
    {
        var nodes = new List<Transform>();
        Collect(root, nodes);

        Parts = Starting("part");
        SortedParts = [.. Parts.Select((part, place) => (part, Number: NumberOf(part, place))).OrderBy(p => p.Number).Select(p => p.part)];
        Anims = Starting("anim");
        ExtendParticles = Starting("tx_shensuo");
        Shadows = Painted("shadow");
        Bases = Painted("base");
        Anim = First("anim");
        AltAnim = First("altAnim");
        Shadow = First("shadow");
        ShadowAlt = First("shadowAlt");
        Pickup = First("pickup");
        Part1Animation = Last("part1")?.GetComponent<ClipPlayer>();
        AnimParticles = Last("particles")?.GetComponent<ParticleSystem>();
        TileParticles = Last("Particle")?.GetComponent<ParticleSystem>();
        Sound = First("sound")?.GetComponent<AudioSource>();
        AltSound = First("altSound")?.GetComponent<AudioSource>();

        var states = new FrameAnim.PrefixSequence(root, "state"); // hides all states but the first
        if (states.Count > 0) States = states;

        rest = [.. nodes.Skip(1).Select(n => new Pose(n, n.LocalPosition, n.LocalRotation, n.LocalScale, n.Object.ActiveSelf))];
        players = [.. nodes.Select(n => n.GetComponent<ClipPlayer>()).OfType<ClipPlayer>()];

        Transform[] Starting(string prefix) => [.. nodes.Where(n => n.Name.StartsWith(prefix, StringComparison.Ordinal))];
        Renderer[] Painted(string prefix) => [.. Starting(prefix).Select(n => n.GetComponent<Renderer>()).OfType<Renderer>()];
        Transform? First(string name) => nodes.Skip(1).FirstOrDefault(n => n.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        Transform? Last(string name) => nodes.LastOrDefault(n => n.Name == name);
        int NumberOf(Transform part, int place) => int.TryParse(part.Name.AsSpan("part".Length), out int n) ? n : 1000 + place;
    }

    /// <summary>The record of a pooled model; made now if the pools have not made it.</summary>
    public static SceneRefs Of(Transform model)
    {
        if (!known.TryGetValue(model, out var refs)) known[model] = refs = new SceneRefs(model);
        return refs;
    }

    /// <summary>For a model that is no more.</summary>
    public static void Forget(Transform model) => known.Remove(model);

    /// <summary>All nodes whose names start with "part", in the order of the tree.</summary>
    public Transform[] Parts { get; }
    /// <summary>The parts in the order of their numbers.</summary>
    public Transform[] SortedParts { get; }
    public Transform[] Anims { get; }
    public Transform[] ExtendParticles { get; }
    public Transform? Anim { get; }
    public Transform? AltAnim { get; }
    public Transform? Pickup { get; }
    public Transform? Shadow { get; }
    public Transform? ShadowAlt { get; }

    /// <summary>What takes the colour of the ground.</summary>
    public Renderer[] Shadows { get; }
    public Renderer[] Bases { get; }

    public ClipPlayer? Part1Animation { get; }
    public ParticleSystem? AnimParticles { get; }
    public ParticleSystem? TileParticles { get; }
    public AudioSource? Sound { get; }
    public AudioSource? AltSound { get; }

    /// <summary>The looks that the tile switches between; null for a model with one.</summary>
    public FrameAnim.PrefixSequence? States { get; }

    /// <summary>Back to how the model was made: no clip goes on, nothing is left hidden, turned or frozen.</summary>
    public void Renew()
    {
        foreach (var player in players)
        {
            player.Stop();
            player.SetSpeed(1);
        }
        States?.ShowFirst();
        foreach (var (node, position, rotation, scale, isActive) in rest)
        {
            (node.LocalPosition, node.LocalRotation, node.LocalScale) = (position, rotation, scale);
            node.Object.SetActive(isActive);
        }
        foreach (var player in players)
            if (player.PlaysByItself) player.Play();
    }

    static void Collect(Transform node, List<Transform> into)
    {
        into.Add(node);
        foreach (var child in node.Children) Collect(child, into);
    }
}
