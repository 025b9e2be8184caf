/*
 * Follows one timed prop through PropManager: it is added, put in use, triggered, kept up by
 * OnUpdate after each frame step and finally over.
 */
namespace Fivelane.Tests;

public class PropManagerTests
{
    [Fact]
    public void A_prop_is_set_off_for_its_time_and_then_over()
    {
        const string name = PropNames.PropSnowManShield;
        var props = new PropManager();
        Assert.Null(props.GetProp<PropSnowManShield>());
        props.AddProp<PropSnowManShield>(3);
        // This second time counts, not the 3 given before: the prop is over soon after 0.7
        // seconds.
        var shield = props.AddProp<PropSnowManShield>(0.7f);
        Assert.Same(shield, props.GetProp<PropSnowManShield>());
        props.SwitchPropState(name, PropState.Using);
        Assert.Equal((true, false), (props.IsUsing(name), props.IsTrigger(name)));
        props.SwitchPropState(name, PropState.TriggerEnter);
        // Ends just short of 0.7, so that the single step after the loop carries the prop past its
        // end.
        for (float time = 0; time < 0.65f; time += Time.Delta)
        {
            Assert.Equal(PropState.TriggerStay, shield.m_state);
            FrameLoop.Step(0.05);
            props.OnUpdate();
        }
        FrameLoop.Step(0.05);
        props.OnUpdate();
        Assert.Equal((false, PropState.TriggerExit), (props.IsUsing(name), shield.m_state));
        props.RemoveProps();
        Assert.False(props.IsUsing(name));
    }
}
