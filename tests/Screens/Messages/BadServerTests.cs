namespace Fivelane.Tests;

/// <summary>Servers that never answer, or never end: whoever asks them gets away soon, knows why, and is left in peace afterwards.</summary>
public class BadServerTests
{
    static ViewManager Views => Singleton<ViewManager>.Instance;

    static void OpenMenu(TestGame game, string address)
    {
        game.Open(new GameOptions { Server = address });
        game.RunUntil(static () => MenuController.Current is { gameType: GameType.Ready }, 8);
        WorldProgressStore.SaveProgress(0, 100, trackContinuity: true);
        game.Run(0.5);
    }

    /// <summary>Every screen that asks a server, and what the player presses there; the rankings ask by themselves.</summary>
    static void Ask(TestGame game, string view)
    {
        Views.Open(view);
        game.Run(0.5);
        if (view == ViewNames.RedeemViewModule) RunDriver.Part(view, "Input").GetComponent<TextInput>()!.Value = "ABC";
        if (view == ViewNames.RedeemViewModule) game.Tap(RunDriver.Part(view, "RedeemButton_bg"));
        if (view == ViewNames.ResumeProgressViewModule) game.Tap(RunDriver.Part(view, "ResumeProgress"));
    }

    [Theory]
    [InlineData(ViewNames.LeaderboardViewModule)]
    [InlineData(ViewNames.SingleLeaderboardViewModule)]
    [InlineData(ViewNames.ResumeProgressViewModule)]
    [InlineData(ViewNames.RedeemViewModule)]
    public void Every_screen_that_asks_can_be_left_within_three_seconds_and_says_why(string view)
    {
        foreach (var manner in (ReadOnlySpan<BadManner>)[BadManner.Silent, BadManner.Trickling, BadManner.BreakingOff, BadManner.Endless])
        {
            using var server = new LocalServer { Manner = manner };
            Device.Once((server.Address.TrimEnd('/'), view), static (game, v) =>
            {
                OpenMenu(game, v.Item1);
                Ask(game, v.view);
                game.Run(2.5);
                bool isTold = Views.IsOpen(ViewNames.DialogYesViewModule);
                Assert.True(isTold || RunDriver.Part(ViewNames.ProcessingViewModule, "btn_leave").Active);
                game.Tap(Key.Escape);
                game.Run(0.1);
                Assert.False(Views.IsOpen(ViewNames.ProcessingViewModule) || Views.IsOpen(ViewNames.DialogYesViewModule));
            });
        }
    }

    /// <param name="leaves">the player goes back; otherwise something leads him away while he waits</param>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_answer_that_comes_during_a_run_waits_for_its_end(bool leaves)
    {
        using var server = new LocalServer();
        server.Answer("qx/b/p",
            """{"res_code":"0","protocol_ver":"100003","data":"""
            + """{"userid":"u1","idType":"1","level_data":[{"id":2,"score":70,"diamonds":3,"crown":0}]}}""");
        server.Gate.Reset();
        Device.Once((server.Address.TrimEnd('/'), leaves), static (game, v) =>
        {
            TestLevel.Write(1, TestLevel.Plain(60, [.. Enumerable.Range(30, 9).Select(static row => (row, "0,0,0,0,0"))]));
            OpenMenu(game, v.Item1);
            Ask(game, ViewNames.ResumeProgressViewModule);
            game.Run(3);
            if (v.leaves) game.Tap(Key.Escape);
            GameTools.RequestWorldEntry(1);
            game.WaitForStart();
            game.StartRolling();
            WebRequest.Get(v.Item1 + "/open");
            game.RunUntil(static () => WorldProgressStore.GetBestProgress(1) == 70);
            game.Run(1);
            Assert.True(GameManager.IsPlaying && !Views.IsOpen(ViewNames.DialogYesViewModule));
            game.RunUntil(static () => Views.IsOpen(ViewNames.DialogYesViewModule), 60);
            Assert.True(Views.IsOpen(ViewNames.ResultNormalViewModule));
        });
    }

    /// <summary>The player goes back, as no answer comes, and writes on.</summary>
    [Fact]
    public void A_letter_that_arrives_late_takes_nothing_along_that_was_written_since()
    {
        using var server = new LocalServer();
        server.Answer("qx/letter", "");
        server.Gate.Reset();
        Device.Once(server.Address.TrimEnd('/'), static (game, address) =>
        {
            OpenMenu(game, address);
            Write("More ghosts");
            game.Tap(RunDriver.Part(ViewNames.LetterViewModule, "btn_send"));
            game.Run(3);
            game.Tap(Key.Escape);
            Write("More ghosts, and more nights");
            game.Tap(RunDriver.Part(ViewNames.LetterViewModule, "close"));
            WebRequest.Get(address + "/open");
            game.RunUntil(static () => WebPump.Running == 0);
            game.Run(1);
            Views.Open(ViewNames.LetterViewModule);
            Assert.Equal("More ghosts, and more nights", Letter.Value);

            void Write(string words)
            {
                Views.Open(ViewNames.LetterViewModule);
                game.Run(0.5);
                Letter.Value = words;
                game.Run(0.1);
            }
        });
    }

    static TextInput Letter => RunDriver.Part(ViewNames.LetterViewModule, "text").GetComponent<TextInput>()!;
}
