/*
 * Plays pooled particle effects, a firework and a pickup's number in simulated time and checks how
 * they look on the way and that they end up ready for reuse. Add registers a template and fills
 * its pool, Ball gives ParticleManager the transform it plays at, and pieces move between the
 * objects _Buffered and _Explosions.
 */
namespace Fivelane.Tests;

public class EffectTests
{
    const GeoType Effect = GeoType.Particles_PickupBig;

    /// <summary>
    /// ParticleManager refuses to detonate before Initialize, so tests that play an effect call
    /// this first.
    /// </summary>
    static Transform Ball()
    {
        var ball = new SceneObject("ball").Transform;
        ball.Position = new Vector3(2.5f, 40, -0.5f);
        ParticleManager.Initialize(ball);
        return ball;
    }

    /// <summary>Fills a pool of two pieces.</summary>
    static void Add(PrefabType prefab, GeoType geo, SceneObject template)
    {
        // The template and the buffer are registered before FillBuffer, which is given nothing but
        // the geo type.
        BufferManager.Prefabs[prefab] = new() { [geo] = template };
        BufferManager.GeoBuffers[geo] = new GeoBuffer(new GeoKey(prefab, geo), 2);
        BufferManager.FillBuffer(geo);
    }

    /// <summary>
    /// The object _Explosions must exist already, so this is read only after an effect was
    /// detonated.
    /// </summary>
    static int Playing => Scene.Find("_Explosions")!.Transform.ChildCount;

    [Fact]
    public void Effects_play_at_the_ball_and_all_go_back() => Device.Once(static game =>
    {
        var template = SceneObject.Template("effect");
        // With 0.4 seconds of energy an effect is over within the 0.5 seconds that each round
        // runs.
        new SceneObject("sparks", template).AddComponent<ParticleEmitter>().MaximumEnergy = 0.4f;
        Add(PrefabType.Particles, Effect, template);
        var ball = Ball();
        for (int i = 0; i < 120; i++)
        {
            // Moving the ball each round shows that a reused piece takes the new position and does
            // not keep its old one.
            TransformUtils.MoveY(ball, 3);
            ParticleManager.Detonate(Effect);
            var last = Scene.Find("_Explosions")!.Transform.GetChild(Playing - 1);
            Assert.Equal(ball.Position, last.Position);
            Assert.True(last.Object.GetComponentBelow<ParticleEmitter>()!.Emit);
            // The first round plays two at once and so empties the pool of two; later rounds work
            // only if both came back.
            if (i == 0) ParticleManager.Detonate(Effect, ball.Object);
            game.Run(0.5);
        }
        Assert.Equal((0, 2), (Playing, Scene.Find("_Buffered")!.Transform.ChildCount));
    });

    [Fact]
    public void What_can_not_play_is_logged() => Device.Once(static game =>
    {
        using var log = new LoggedLines();
        ParticleManager.Detonate(Effect);
        Ball();
        // The manager is ready now, but no pool was added for this effect, which gives the second
        // message.
        ParticleManager.Detonate(Effect);
        Assert.Equal(
            ["Error NIN - attempt to call function 'Detonate.ParticleManager' befores it was full initialized",
            "Error DTN_UFE - attempt to detonate undefined explosion type: Particles_PickupBig at ball"], log.Take());
    });

    [Fact]
    public void A_firework_grows_fades_and_can_be_fired_again() => Device.Once(static game =>
    {
        var burst = new SceneObject("burst");
        burst.Transform.LocalScale = new Vector3(2);
        var renderer = burst.AddComponent<Renderer>(r => r.SharedMaterial = new Material("Burst"));
        var firework = burst.AddComponent<Firework>();
        // Switching off and on must not make the firework forget its full size of 2, although its
        // scale is zero while it waits.
        burst.SetActive(false);
        burst.SetActive(true);
        for (int i = 0; i < 2; i++)
        {
            Assert.Equal(Vector3.Zero, burst.Transform.LocalScale);
            firework.emit = true;
            game.Run(0.5);
            Assert.Equal(2, burst.Transform.LocalScale.X);
            // Half a second in, the amount is sin 45°, about 0.7; the comparison rounds to one
            // decimal.
            Assert.Equal(MathF.Sin(MathF.PI / 4), renderer.Material!.GetFloat("_Ammount"), 1);
            game.Run(2);
            // Firing again while it fades must not start it over: it still ends between 3.9 and
            // 4.1 seconds after the first shot.
            firework.emit = true;
            Assert.Equal(1 - MathF.Sin(MathF.PI / 4), renderer.Material!.GetFloat("_Alpha"), 1);
            game.Run(1.4);
            Assert.True(firework.emit);
            game.Run(0.2);
            Assert.False(firework.emit);
        }
    });

    [Fact]
    public void A_pickup_shows_its_number_for_a_second() => Device.Once(static game =>
    {
        var template = SceneObject.Template("text");
        new SceneObject("text", template).AddComponent<Text3D>().CharacterSize = 0.7f;
        Add(PrefabType.Pickup, GeoType.PickupText, template);
        var key = new GeoKey(PrefabType.Pickup, GeoType.PickupText);
        var ball = Ball();
        for (int i = 0; i < 2; i++)
        {
            var shown = BufferManager.GetGeo(key)!;
            // A piece from the pool may still carry the animator of an earlier use, and a second
            // one would move the same text.
            var animator = shown.GetComponent<CollectionTextAnimator>() ?? shown.Object.AddComponent<CollectionTextAnimator>();
            animator.Initialize(ball, key, 12, 1);
            var text = shown.Object.GetComponentBelow<Text3D>()!;
            Assert.Equal(("+12", 3), (text.Text, text.CharacterSize));
            game.Run(0.5 + 1 / 60d); // it starts a frame later
            Assert.Equal(-0.5f - 1.77f, shown.Position.Z, 1);
            // 0.29 is 1 minus sin 45°, the value that the firework's fade is checked against too.
            Assert.Equal(0.29f, text.Color.A, 1);
            game.Run(0.55);
            // Size, parent and position must be restored, or the next pickup would start from the
            // end of this one.
            Assert.Equal((0.7f, "_Buffered"), (text.CharacterSize, shown.Parent!.Name));
            Assert.Equal(Vector3.Zero, shown.LocalPosition);
        }
        Assert.Equal(2, Scene.Find("_Buffered")!.Transform.ChildCount);
    });
}
