/*
 * Plays a pooled text once: Initialize places it at the anchor and starts the timer, OnUpdate
 * moves and fades it, and at the end it goes back to the pool under the key it was given. OnCreate
 * must have found the text before, or nothing plays. The texts share one static holder as parent.
 */
namespace Fivelane.Game;

/// <summary>The "+1" that rises from a pickup and fades within a second, on a text from the pools.</summary>
public sealed class CollectionTextAnimator : Component
{
    const float Duration = 1, LargestSize = 3;
    const int UsualAmount = BallRules.ValuePerPickup, UsualTexts = 16;
    static readonly string UsualText = $"+{UsualAmount}";

    /// <summary>Up, by the axes of a run.</summary>
    static readonly Vector3 drift = new(0, 0, -2.5f);
    static SceneObject? holder;

    readonly Delay timer = new(Duration);
    GeoKey poolKey;
    Text3D? text;
    Vector3 start;
    float authoredSize;
    bool isPlaying;

    /// <summary>A size factor of 0 keeps the text's own size, 1 gives the largest.</summary>
    public void Initialize(Transform anchor, GeoKey key, int amount, float sizeFactor)
    {
        if (holder == null) (holder = new SceneObject("_Collection Text")).Transform.ReserveChildren(UsualTexts);
        Transform.SetParent(holder.Transform);
        Transform.Position = start = anchor.Position;

        if (text is null) return;
        // A restart during play finds the size already scaled; reading it then would make the
        // enlarged size the authored one.
        if (!isPlaying) authoredSize = text.CharacterSize;
        text.Text = amount == UsualAmount ? UsualText : $"+{amount}";
        // The last play left the text nearly transparent.
        text.Color = text.Color.WithAlpha(1);
        text.CharacterSize = MathUtils.Lerp(sizeFactor, authoredSize, LargestSize);
        poolKey = key;
        timer.Restart();
        isPlaying = true;
    }

    protected override void OnCreate()
    {
        text = Object.GetComponentBelow<Text3D>();
        if (text is null) return;
        text.Text = UsualText;
        text.Prepare();
    }

    protected override void OnUpdate()
    {
        if (!isPlaying) return;
        if (timer.UpdateAndCheck())
        {
            isPlaying = false;
            // Undone before the return, because the next Initialize reads its authored size from
            // the text.
            text!.CharacterSize = authoredSize;
            BufferManager.GiveGeo(Transform, poolKey, resetLocal: true);
            return;
        }
        float way = Easing.Sine(timer.Progress);
        // Computed from the fixed start rather than added up, so frame steps don't matter: at a
        // way of 0.5 the text is 1.25 units along and half transparent.
        Transform.Position = start + drift * way;
        text!.Color = text.Color.WithAlpha(1 - way);
    }
}
