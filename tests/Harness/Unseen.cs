namespace Fivelane.Tests;

/// <summary>
/// Frames that nobody looks at. Drawing takes two thirds of a frame's time, so only some are drawn: enough to hear what drawing complains about.
/// </summary>
static class Unseen
{
    const int FramesInPicture = 6;
    static int frames;

    public static void Step(double seconds) => FrameLoop.Step(seconds, isSeen: frames++ % FramesInPicture == 0);
}
