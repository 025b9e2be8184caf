/*
 * Drives a PortalAnim built by hand, without a path or a ball. Make wires up the frame, the flags
 * and a player with two clips; a test then calls Initialize, TryActivate and perhaps Deactivate,
 * and steps the FrameLoop to see which clip is current. Each test destroys its portal at the end,
 * because scene objects outlive the test.
 */
namespace Fivelane.Tests;

public class PortalAnimTests
{
    static PortalAnim Make()
    {
        var portal = new SceneObject("Portal").AddComponent<PortalAnim>();
        portal.AnimTransform = new SceneObject("frame", portal.Object).Transform;
        portal.EndTransforms = [new SceneObject("flags", portal.Object).Transform];
        portal.CommonAnim = portal.AnimTransform.Object.AddComponent<ClipPlayer>();
        portal.CommonAnim.Clips = [new Clip("Portal_Anim02", 1), new Clip("Portal_Anim03", 0.5f)];
        return portal;
    }

    /// <summary>
    /// The 60 steps of 0.05 come to 3, well past the opening clip with its 1. By then the idle clip
    /// has followed, unless Deactivate was called during the opening: then no clip is current.
    /// </summary>
    [Theory]
    [InlineData(false, "Portal_Anim03")]
    [InlineData(true, null)]
    public void A_start_portal_opens_and_idles_until_the_run_begins(bool left, string? idle)
    {
        var portal = Make();
        portal.Initialize(isEnd: false, animate: true);
        Assert.False(portal.EndTransforms[0].Object.ActiveSelf);
        portal.TryActivate();
        FrameLoop.Step(0.05);
        Assert.Equal("Portal_Anim02", portal.CommonAnim!.Current?.Name);
        if (left) portal.Deactivate();
        for (int i = 0; i < 60; i++) FrameLoop.Step(0.05);
        Assert.Equal(idle, portal.CommonAnim.Current?.Name);
        SceneObject.Destroy(portal.Object);
    }

    /// <summary>
    /// The second Initialize must undo the first: the flags that a start portal hides are shown
    /// again, and TryActivate plays nothing.
    /// </summary>
    [Fact]
    public void The_same_portal_serves_at_the_end_and_does_not_open_there()
    {
        var portal = Make();
        portal.Initialize(isEnd: false, animate: false);
        portal.Initialize(isEnd: true, animate: false);
        portal.TryActivate();
        FrameLoop.Step(0.05);
        Assert.False(portal.CommonAnim!.IsPlaying);
        Assert.True(portal.EndTransforms[0].Object.ActiveSelf);
        Assert.Equal(1, portal.AnimTransform!.LocalScale.X);
        SceneObject.Destroy(portal.Object);
    }
}
