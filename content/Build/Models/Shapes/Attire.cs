namespace Fivelane.Content;

enum Hat { None, Cone, Witch, Top, Santa, Helmet, Crown, Bolts, Horns, Ears, Antlers, Stalk, Collar, Curls }
enum Tool { None, Broom, Lance, Ball, Scythe, Trident, Bolt }

/// <summary>What figures wear on their heads and carry.</summary>
static class Attire
{
    /// <summary>How much of a tall figure's height it takes.</summary>
    public static float HeightOf(Hat hat) => hat switch
    {
        Hat.Cone => 0.42f,
        Hat.Witch => 0.5f,
        Hat.Top => 0.36f,
        Hat.Santa => 0.36f,
        Hat.Helmet => 0.14f,
        Hat.Crown => 0.2f,
        Hat.Horns => 0.24f,
        Hat.Ears => 0.1f,
        Hat.Antlers => 0.36f,
        Hat.Stalk => 0.14f,
        _ => 0,
    };

    /// <param name="head">its radius</param>
    /// <param name="crown">where it ends without the hat</param>
    public static void Wear(this MeshBuilder mesh, Hat hat, float head, float crown, float top)
    {
        float brim = crown - head * 0.55f, height = top - crown;
        switch (hat)
        {
            case Hat.Cone:
                mesh.Column(8, head * 1.08f, brim).Up(head * 1.02f, brim + 0.07f, Surface.Edge).Tip(top, Surface.Point);
                break;
            case Hat.Witch:
                mesh.Column(8, head * 1.85f, brim).Up(head * 1.75f, brim + 0.05f, Surface.Edge)
                    .To(head * 0.95f, Surface.Lid).Up(head * 0.8f, brim + 0.14f, Surface.Edge).Tip(top, Surface.Point);
                break;
            case Hat.Top:
                mesh.Column(8, head * 1.6f, brim).Up(head * 1.55f, brim + 0.05f, Surface.Edge).To(head * 0.85f, Surface.Lid)
                    .Up(head * 0.85f, brim + 0.14f, Surface.Edge).Up(head, top, Surface.Body).Lid(Surface.Lid);
                break;
            case Hat.Santa: // bent to one side, with a bobble
                mesh.Column(8, head * 1.15f, brim).Up(head * 1.12f, brim + 0.1f, Surface.Edge)
                    .Up(head * 0.6f, brim + 0.1f + height * 0.5f, Surface.Point).Tip(top - 0.06f, Surface.Point);
                mesh.Column(4, 0.05f, top - 0.14f, new(0.03f, 0)).Up(0.08f, top - 0.07f, Surface.Edge).Tip(top, Surface.Edge);
                break;
            case Hat.Helmet:
                mesh.Column(8, head * 1.14f, brim).Up(head * 1.1f, brim + 0.06f, Surface.Edge)
                    .Up(head * 0.7f, top - 0.06f, Surface.Body).Lid(Surface.Lid);
                mesh.Box(new(-0.03f, -head * 0.8f, brim + 0.1f), new(0.03f, head * 0.8f, top), Surface.Edge, Surface.Edge);
                break;
            case Hat.Crown:
                mesh.Column(8, head * 0.95f, brim).Up(head * 1.05f, brim + 0.1f, Surface.Edge).To(head * 0.8f, Surface.Lid);
                mesh.Around(4, m => m.Column(4, 0.07f, brim + 0.08f, new(head * 0.85f, 0)).Tip(top, Surface.Edge));
                break;
            case Hat.Bolts:
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                    mesh.Bar(new(side * head * 0.7f, 0, brim - head * 0.4f),
                        new(side * head * 1.5f, 0, brim - head * 0.4f), head * 0.2f, 4, Surface.Edge);
                break;
            case Hat.Horns:
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                    mesh.Bar(new(side * head * 0.6f, 0, crown - 0.08f), new(side * head * 1.35f, 0, top), head * 0.28f, 4, Surface.Edge, 0.01f);
                break;
            case Hat.Ears:
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                    mesh.Front(new(side * head * 0.78f, 0.06f, crown - 0.04f), m => m.Column(6, head * 0.46f, 0)
                        .Up(0.1f, Surface.Body).Up(head * 0.34f, 0.13f, Surface.Edge).Lid(Surface.Lid));
                break;
            case Hat.Antlers:
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                {
                    Vector3 root = new(side * head * 0.4f, 0, crown - 0.06f), fork = new(side * head * 1.1f, 0, crown + height * 0.4f);
                    mesh.Bar(root, fork, 0.05f, 4, Surface.Edge, 0.04f);
                    mesh.Bar(fork, new(side * head * 1.7f, 0, crown + height * 0.55f), 0.04f, 4, Surface.Edge, 0.01f);
                    mesh.Bar(fork, new(side * head * 1.05f, 0, top), 0.04f, 4, Surface.Edge, 0.01f);
                }
                break;
            case Hat.Stalk:
                mesh.Bar(new(0, 0, crown - 0.04f), new(head * 0.3f, 0, top), head * 0.26f, 5, Surface.Body, head * 0.16f, Surface.Edge);
                break;
            case Hat.Collar: // stands up behind the head
                mesh.Front(new(0, head * 0.9f, crown - 1.9f * head), m => m.Slate(
                    [new(-0.7f * head, 0), new(0.7f * head, 0), new(1.7f * head, 1.9f * head), new(0, 1.3f * head), new(-1.7f * head, 1.9f * head)],
                    0.08f));
                break;
            case Hat.Curls:
                foreach (int side in (ReadOnlySpan<int>)[-1, 1]) mesh.Boulder(new(side * head * 1.05f, 0, crown - head * 0.7f), head * 0.5f, 5);
                break;
        }
    }

    /// <summary>In the figure's left hand, between its feet and its top.</summary>
    public static void Hold(this MeshBuilder mesh, Tool tool, Vector3 hand, float low, float high)
    {
        Vector3 foot = hand with { Z = low + 0.04f }, top = hand with { Z = high - 0.02f };
        switch (tool)
        {
            case Tool.Ball:
                mesh.Boulder(hand + new Vector3(-0.12f, -0.1f, 0.15f), 0.17f, 6);
                break;
            case Tool.Broom: // ridden
                mesh.Bar(new(0.1f, -0.46f, low + 0.34f), new(-0.04f, 0.24f, low + 0.2f), 0.035f, 4, Surface.Edge);
                mesh.Bar(new(-0.04f, 0.24f, low + 0.2f), new(-0.1f, 0.5f, low + 0.14f), 0.06f, 6, Surface.Body, 0.17f, Surface.Edge);
                break;
            case Tool.Bolt:
                mesh.Front(hand - new Vector3(0.08f, 0.05f, 0.1f), m => m.Plate(
                    [new(-0.05f, -0.3f), new(0.14f, 0.08f), new(0.03f, 0.08f), new(0.1f, 0.42f), new(-0.13f, 0.02f), new(-0.01f, 0.02f)],
                    0, 0.06f, Surface.Edge, Surface.Edge, Surface.Edge));
                break;
            case Tool.None: break;
            default:
                mesh.Bar(foot, top - new Vector3(0, 0, 0.14f), 0.03f, 4, Surface.Body);
                if (tool == Tool.Lance) mesh.Column(4, 0.09f, top.Z - 0.2f, new(top.X, top.Y)).Tip(top.Z, Surface.Edge);
                if (tool == Tool.Scythe)
                    mesh.Front(top - new Vector3(0, 0.02f, 0.2f), m => m.Plate(
                        [new(0.04f, 0.05f), new(0.02f, 0.17f), new(-0.3f, 0.12f), new(-0.56f, -0.14f)],
                        0, 0.05f, Surface.Edge, Surface.Edge, Surface.Lid));
                if (tool == Tool.Trident)
                    foreach (float x in (ReadOnlySpan<float>)[-0.11f, 0, 0.11f])
                        mesh.Column(4, 0.045f, top.Z - 0.26f, new(top.X + x, top.Y)).Up(0.045f, top.Z - 0.14f, Surface.Edge).Tip(top.Z, Surface.Edge);
                break;
        }
    }
}
