/*
 * Runs particle systems and emitters in steps of 0.02 seconds and counts their pieces. They hang
 * on a holder that is made for each test and destroyed after it, as xUnit builds a new instance
 * per test. The expected counts follow from rate, life and delay against the time stepped.
 */
namespace Fivelane.Tests;

public class ParticleTests : IDisposable
{
    readonly SceneObject holder = new("particles");

    public void Dispose() => SceneObject.Destroy(holder);

    static void Run(int frames)
    {
        for (int i = 0; i < frames; i++) FrameLoop.Step(0.02);
    }

    [Fact]
    public void A_stopped_system_lets_its_pieces_finish_and_takes_those_below_along()
    {
        var above = holder.AddComponent<ParticleSystem>(s => (s.Rate, s.Loops, s.LifeLow, s.LifeHigh) = (100, true, 0.2f, 0.2f));
        var below = new SceneObject("below", holder).AddComponent<ParticleSystem>(s =>
            (s.Burst, s.StartDelay, s.LifeLow, s.LifeHigh) = (5, 0.1f, 1, 1));
        above.Play();
        Run(3);
        // Three frames are 0.06 seconds: about six pieces at a rate of 100, while the delay of 0.1
        // below is not over.
        Assert.InRange(above.Count, 5, 6);
        Assert.Equal(0, below.Count);
        Run(20);
        Assert.InRange(above.Count, 18, 22); // a life's worth of them
        Assert.Equal(5, below.Count);

        above.Stop();
        Assert.False(below.IsPlaying);
        Assert.NotEqual(0, above.Count);
        Run(12);
        // In 0.24 seconds the last pieces, which live 0.2, have gone. The burst below came at
        // about 0.1 and lives a second, so at 0.7 it is still there.
        Assert.Equal(0, above.Count);
        Assert.Equal(5, below.Count);
        holder.SetActive(false);
        Assert.Equal(0, below.Count);
    }

    [Fact]
    public void Pieces_of_an_emitter_fly_on_in_the_world_when_it_is_parked()
    {
        var path = TestPath.Build();
        var emitter = holder.AddComponent<ParticleEmitter>(e =>
            (e.OneShot, e.MinimumEnergy, e.MaximumEnergy, e.Material) = (true, 0.5f, 0.5f, new Material("Sprite")));
        emitter.Transform.LocalPosition = new Vector3(2.5f, 6, -1);
        emitter.Emit = true;
        Run(2);
        Assert.False(emitter.Emit);
        Assert.Equal(10, emitter.Count);
        emitter.Transform.LocalPosition = new Vector3(-1000, -1000, 0);
        Run(2);
        Assert.True(emitter.IsVisible);
        Run(25);
        // By now 0.58 seconds have passed, more than the energy of 0.5.
        Assert.Equal(0, emitter.Count);
        Assert.False(emitter.IsVisible);
        SceneObject.Destroy(path);
    }

    [Fact]
    public void Systems_that_play_by_themselves_start_with_their_object_and_allocate_nothing()
    {
        var system = holder.AddComponent<ParticleSystem>(s => (s.PlaysByItself, s.Loops, s.Rate) = (true, true, 500));
        Run(60);
        // The 60 frames before let buffers reach their size. The counter covers this thread only.
        long before = GC.GetAllocatedBytesForCurrentThread();
        Run(20);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.NotEqual(0, system.Count);
        holder.SetActive(false);
        holder.SetActive(true);
        Assert.True(system.IsPlaying);
    }
}
