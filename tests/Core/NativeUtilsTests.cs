/*
 * Checks what the game learns from its surroundings: answers of the device, the usable part of the
 * screen, and whether consent has to be asked for. Phone stands in for the device and is assigned
 * to NativeUtils before the questions are put. The consent test talks to a local server and runs
 * the game until the callback has come. Each case runs inside Device.Once.
 */
namespace Fivelane.Tests;

public class NativeUtilsTests
{
    /// <summary>
    /// Gives fixed answers: one country code, one installed program named "there", and the insets
    /// it was built with.
    /// </summary>
    sealed class Phone(Insets insets) : IDevice
    {
        public Insets Insets => insets;
        public string Country => "232";
        public bool IsInstalled(string program) => program == "there";
    }

    [Fact]
    public void Questions_by_name_reach_the_device_unless_they_are_switched_off() => Device.Once(static _ =>
    {
        NativeUtils.Device = new Phone(default);
        var native = NativeUtils.Instance;
        Assert.Equal(
            ("232", true, false),
            (native.Call_string("getMCC"), native.Call_bool("isInstalled", "there"), native.Call_bool("isInstalled", "elsewhere")));
        // Method names are matched with their case, so "getMcc" is not "getMCC" and throws.
        Assert.Throws<MissingMethodException>(() => native.Call("getMcc"));
        // Switched off, the calls return fixed values without reaching the Phone: even the unknown
        // name "anything" gives 0 instead of throwing, and getPathMemory gives 1.
        NativeUtils.m_IsEnable = false;
        Assert.Equal(
            ("", false, 1L, 0),
            (native.Call_string("getMCC"), native.Call_bool("isInstalled", "there"),
                native.Call_long("getPathMemory", "/"), native.Call_int("anything")));
    });

    /// <summary>
    /// The insets read left, top, right, bottom, and the area is measured from the bottom: 2120 -
    /// 80 - 40 = 2000 high, starting at 40. Side insets of 600 each exceed the width of 1080, so
    /// the whole screen is used.
    /// </summary>
    [Theory]
    [InlineData("0,80,0,40", 0, 40, 1080, 2000)]
    [InlineData("0,0,0,0", 0, 0, 1080, 2120)]
    [InlineData("600,0,600,0", 0, 0, 1080, 2120)] // nothing would be left
    public void The_safe_area_keeps_away_from_what_is_not_seen(string insets, int left, int bottom, int width, int height) =>
        Device.Once((insets, new[] { left, bottom, width, height }), static (_, v) =>
        {
            Screen.SetSize(1080, 2120);
            NativeUtils.Device = new Phone(Insets.Parse(v.insets)!.Value);
            Assert.Equal(new GuiArea(v.Item2[0], v.Item2[1], v.Item2[2], v.Item2[3]), NativeUtils.Instance.SafeArea);
        });

    /// <summary>
    /// A lower-case false, with or without a space before it, means no consent is needed. Any other
    /// text received here, even an empty one, means it is.
    /// </summary>
    [Theory]
    [InlineData("""{"is_request_in_eea_or_unknown":false}""", false)]
    [InlineData("""{"is_request_in_eea_or_unknown": false}""", false)]
    [InlineData("""{"is_request_in_eea_or_unknown":False}""", true)]
    [InlineData("""{"is_request_in_eea_or_unknown":""", true)]
    [InlineData("", true)]
    [InlineData(null, false)]
    public void Only_a_clear_no_or_no_answer_spares_the_question_for_consent(string? answer, bool applies)
    {
        using var server = new LocalServer();
        // For null the path gets no answer at all, which the checker takes as not applicable.
        if (answer is not null) server.Answer("region", answer);
        Device.Once((server.Address, applies), static (game, v) =>
        {
            EEAChecker.ServerURL = v.Address + "region";
            bool? heard = null;
            EEAChecker.Check(applies => heard = applies);
            // The answer comes in later frames, so the nullable value tells "not heard yet" from
            // false.
            game.RunUntil(() => heard is not null);
            Assert.Equal((v.applies, v.applies), (heard!.Value, EEAChecker.IsGDPRApplicable));
        });
    }
}
