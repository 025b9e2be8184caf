/*
 * Builds the plates that speed up, slow down, launch, steer or take a press. Plate is the common
 * recipe: a stand turned for the model, a signed plate on it, and optional extras; Launcher is
 * Plate with a curtain of light. Steering, FarLeap and Button make their own nodes because they
 * put a state node between the model and the plate. Signs are drawn through the mesh helpers in
 * Plates, which keep strokes between Low and High.
 */
namespace Fivelane.Content;

/// <summary>Plates that lie on ordinary tiles and act on the ball that rolls over them.</summary>
public sealed class SignPlates : IModelSet
{
    const string Pack = "Pack/World/";

    /// <summary>How the game turns these models.</summary>
    static readonly Vector3 back = new(90, 180, 0), around = new(0, 180, 0), over = new(0, 0, 180);

    public IEnumerable<Model> Models =>
    [
        Plate("Level25/Enemies/202_Level25jiasu", back, m => m.Arrows(3)),
        Plate("Level25/Enemies/193_Level25_Deceleration", back, Brake),
        Launcher("Level44/Enemies/384_Level44_ShootBall", back, m =>
        {
            m.Ring(0.13f, 6);
            m.Arrows(1, 0.34f);
        }),
        Launcher("Level28/Enemies/233_Level28_BouncePlate", around, Basketball),
        Launcher("Level44/Enemies/383_Level44_BouncePlate", around, Football),
        Steering("Level32/Enemies/270_Level32_Revser", isCrossed: true),
        Steering("Level32/Enemies/269_Level32_EndReverse", isCrossed: false),
        FarLeap("Level30/Enemies/249_Level30_Jump10Tile"),
        Button("Level40/Enemies/341_Level40_ShowButton"),
    ];

    /// <summary>
    /// The extras are given the stand and not the model, so whatever they add shares the turn of
    /// the plate.
    /// </summary>
    static Model Plate(string path, Vector3 turned, Action<MeshBuilder> sign, Action<SceneObject>? more = null) => new(Pack + path, () =>
    {
        var plate = Nodes.Model(path);
        var stand = Nodes.Stand("stand", plate, turned);
        Plates.Place(stand, sign);
        more?.Invoke(stand);
        return plate;
    });

    static Model Launcher(string path, Vector3 turned, Action<MeshBuilder> sign) => Plate(path, turned, sign, stand => Plates.Curtain(stand));

    /// <summary>
    /// Two bars lie across the way, and the arrowhead is turned about the middle, so its tip moves
    /// from 0.28 ahead to 0.28 behind and points back.
    /// </summary>
    static void Brake(MeshBuilder mesh)
    {
        foreach (float y in (ReadOnlySpan<float>)[0.22f, 0.06f]) mesh.Line(-0.24f, y, 0.24f, y, 0.09f);
        mesh.Put(Solids.Turned(0, 0, 180), m => m.Arrows(1, 0.28f));
    }

    static void Basketball(MeshBuilder mesh)
    {
        mesh.Ring(0.27f);
        mesh.Line(-0.26f, 0, 0.26f, 0, 0.05f);
        mesh.Line(0, -0.26f, 0, 0.26f, 0.05f);
    }

    /// <summary>
    /// The five seams start just outside the corners of the inner pentagon, which also lie 72
    /// degrees apart, and end inside the outer ring, at every second one of its ten corners.
    /// </summary>
    static void Football(MeshBuilder mesh)
    {
        mesh.Ring(0.29f, 10, 0.06f);
        mesh.Ring(0.1f, 5, 0.08f);
        for (int i = 0; i < 5; i++) mesh.Put(Solids.Turned(0, 0, 72 * i), m => m.Line(0.13f, 0, 0.26f, 0, 0.04f));
    }

    /// <summary>From here on the ball goes the other way than it is led, or no longer does.</summary>
    static Model Steering(string path, bool isCrossed) => new(Pack + path, () =>
    {
        var plate = Nodes.Model(path);
        var state = new SceneObject("state01", plate);
        Plates.Place(Nodes.Stand("stand", state, over), m =>
        {
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                // Crossed gives two long arrows on rows 0.13 to either side of the middle, each
                // running from 0.28 on one side to a tip at 0.3 on the other. Otherwise both share
                // row 0 and start 0.04 from the middle, so they point apart with a gap of 0.08.
                float row = isCrossed ? side * 0.13f : 0, tip = isCrossed ? side * 0.3f : side * 0.32f;
                // The head is turned about its own tip first and moved afterwards; in the other
                // order the turn would swing the offset round too.
                m.Put(Solids.Turned(0, 0, side * -90) * Solids.At(tip, row, 0), a => a.Chevron(0, 0.13f, 0.08f, Plates.Low, Plates.High));
                m.Line(isCrossed ? -side * 0.28f : side * 0.04f, row, side * 0.22f, row);
            }
        });
        Plates.Sparks("lizi", new SceneObject("tx_chenkpoint_after", state));
        return plate;
    });

    /// <summary>Throws the ball ten tiles ahead.</summary>
    static Model FarLeap(string path) => new(Pack + path, () =>
    {
        var plate = Nodes.Model(path);
        var state = new SceneObject("state01", plate);
        var stand = Nodes.Stand("stand", state);
        Plates.Place(stand, m =>
        {
            m.Arrows(2, 0.32f, 0.24f);
            m.Line(0, -0.3f, 0, 0.1f, 0.11f);
        });
        Plates.Curtain(stand, 2.6f);
        Plates.Sparks("chufa", state, 26);
        // Sparks sets up a single burst, so the next line overrides it: no burst, 8 a second
        // without end, and a pull of -2 in place of 4, which lifts the sparks because up is
        // negative Z.
        var aura = Plates.Sparks("lizi", new SceneObject("jiduan", state)).GetComponent<ParticleSystem>()!;
        (aura.Loops, aura.PlaysByItself, aura.Burst, aura.Rate, aura.Pull) = (true, true, 0, 8, new Vector3(0, 0, -2));
        Nodes.Sound(plate, "SuperJump");
        return plate;
    });

    /// <summary>Pressed down by the ball; a hidden path begins.</summary>
    static Model Button(string path) => new(Pack + path, () =>
    {
        const float press = 0.2f;
        var plate = Nodes.Model(path);
        var state = Nodes.Stand("state01", plate, back);
        Plates.Place(state, _ => { }, "frame");
        var mesh = new MeshBuilder();
        mesh.Column(10, 0.27f, 0).Up(0.26f, 0.13f, Surface.Side).Up(0.23f, 0.16f, Surface.Rim).Lid(Surface.Sign);
        var button = new SceneObject("level40_anniu", state);
        // The player sits on the parent and its track names the child "knob". Sinking by 0.1
        // brings the top from 0.16 down to 0.06, just above the frame's rim at 0.05.
        button.AddComponent<ClipPlayer>().Clips = [new("anim1", press, Nodes.Ease("knob", ClipChannel.Y, 0, -0.1f, 0, press))];
        Upright.Shape("knob", button, mesh.ToUprightMesh("knob"), MaterialKind.Mover);
        Plates.Sparks("tx_button", state);
        return plate;
    });
}
