/*
 * Runs two scene components through simulated frames and checks what they write to materials: the
 * loading bar's fill amount, and the render queue that RenderQueueModifier derives from a widget.
 */
namespace Fivelane.Tests;

public class SceneHelperTests
{
    [Fact]
    public void A_loading_bar_fills_and_goes_on_to_the_first_scene() => Device.Once(static game =>
    {
        Scene.Register("first", () => _ = new SceneObject("first"));
        var bar = new SceneObject("bar");
        var fill = new SceneObject("fill", bar).AddComponent<Renderer>(r => r.SharedMaterial = new Material("Bar"));
        bar.AddComponent<LoadingBar>().EstimatedLoadingTime = 0.4f;
        // 0.2 of the estimated 0.4 seconds gives a fill of 0.5, compared to one decimal because
        // frames don't end exactly there.
        game.Run(0.2);
        Assert.Equal(0.5f, fill.Material!.GetFloat("_Ammount"), 1);
        game.RunUntil(() => Scene.Current == "first", limit: 0.4);
    });

    [Fact]
    public void Things_keep_their_place_beside_a_widget_that_was_drawn()
    {
        var widget = new SceneObject("widget").AddComponent<TextureWidget>();
        var thing = new SceneObject("thing");
        var renderer = thing.AddComponent<Renderer>(r => r.SharedMaterial = new Material("Unlit"));
        thing.AddComponent<RenderQueueModifier>(m => (m.target, m.type) = (widget, RenderQueueSide.Back));
        FrameLoop.Step(0.05);
        // Until the widget has been drawn the material keeps its queue of 2000; afterwards the
        // Back side means one below the widget's queue.
        Assert.Equal(2000, renderer.SharedMaterial!.RenderQueue);
        widget.WasDrawn = true;
        FrameLoop.Step(0.05);
        Assert.Equal(widget.RenderQueue - 1, renderer.Material!.RenderQueue);
        SceneObject.Destroy(widget.Object);
        SceneObject.Destroy(thing);
    }
}
