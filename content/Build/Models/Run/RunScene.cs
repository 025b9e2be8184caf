namespace Fivelane.Content;

/// <summary>Everything that a run finds in its scene: the camera on its rig, the texts before it, and the run itself.</summary>
public sealed class RunScene : IModelSet
{
    public IEnumerable<Model> Models => [new("Scenes/MainScene", Build)];

    static SceneObject Build()
    {
        var root = SceneObject.Template("MainScene");
        var run = root.AddComponent<GameManager>();
        run.jumpSound = Refer.Sound("Base/Sound/Jump");
        run.fragileSound = Refer.Sound("Base/Sound/Fragile");

        // The group follows the ball, the node below it shakes, and the camera leans.
        var group = new SceneObject("Camera Group", root);
        var eye = new SceneObject("Main Camera", new SceneObject("Shake", group));
        eye.Transform.LocalAngles = new Vector3(310, 0, 0);
        Surroundings.Looks(eye);
        run.m_mainCamera = eye.AddComponent<Camera>();
        run.m_mainCamera.MakeMain();

        run.background = Surroundings.Land(group).Transform;
        Surroundings.Horizon(group);
        Surroundings.Dust(root);
        Surroundings.SecondLine(root);
        root.AddComponent<BeatLight>();
        Surroundings.Streaks(group);
        run.trackinglight = new SceneObject("Light", eye).Transform;
        run.mBallFlyTx = Veil(eye).Transform;
        return root;
    }

    /// <summary>Lies over the picture while the ball flies.</summary>
    static SceneObject Veil(SceneObject eye)
    {
        var mesh = new MeshBuilder();
        mesh.Quad(new(-0.5f, -0.5f, 0), new(0.5f, -0.5f, 0), new(0.5f, 0.5f, 0), new(-0.5f, 0.5f, 0), new Marks(1));
        var veil = Upright.Shape("Veil", eye, mesh.ToMesh("veil"), MaterialKind.MenuOverlay);
        veil.SetActive(false);
        return veil;
    }
}
