namespace Fivelane.Tests;

public class AppEndTests
{
    /// <summary>A system that logs the player out may end the program in the middle of a frame. If it lives on, its window ends it once more.</summary>
    [Fact]
    public void A_second_end_tells_nobody_again_and_stores_what_came_meanwhile() => Device.Once(static _ =>
    {
        var listener = new SceneObject("listener").AddComponent<Listener>();
        App.RunQuit();
        Prefs.SetInt("crowns", 2);
        App.RunQuit();
        Assert.Equal(1, listener.Ends);
        Assert.Equal(2, new PrefsFile(App.StorageRoot).Read()["crowns"].Whole);
    });

    sealed class Listener : Component
    {
        public int Ends { get; private set; }

        protected internal override void OnAppQuit() => Ends++;
    }
}
