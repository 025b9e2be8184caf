/*
 * Follows reminders from the question to the player, through planning and the orders given to each
 * operating system, to the notice that a woken program shows. Tests inside the game read the plan
 * from a ReminderList, which OpenHome installs before the game opens. The later tests do without a
 * game: they check the text of the system orders, or run ReminderCall on a temporary folder with
 * Waker and Notice in place of the system.
 */
using System.Threading.Tasks;
using System.Xml.Linq;

namespace Fivelane.Tests;

public class ReminderTests
{
    static ReminderList Service => (ReminderList)ReminderPermission.Service;
    static ViewManager Views => Singleton<ViewManager>.Instance;
    /// <summary>
    /// Delay in days and title in one text, such as "2 Fivelane", so that a whole plan can be
    /// compared at once.
    /// </summary>
    static string[] Days => [.. Service.Planned.Select(static r => $"{r.Delay.TotalDays} {r.Title}")];

    static void OpenHome(TestGame game, bool canWake = true)
    {
        // The service has to be in place before the game opens, because the start itself may
        // already plan reminders.
        ReminderPermission.Service = new ReminderList(canWake);
        game.Open();
        game.RunUntil(static () => Views.IsOpen(ViewNames.LoginViewModule));
        // These views can greet the player on their own and would lie over the menu. After them
        // the home tab is chosen again, and the game runs on so that the reminder question has
        // time to appear.
        foreach (string greeting in (string[])
            [ViewNames.LocalPlumageViewModule, ViewNames.ClimbingTowerViewModule, ViewNames.RecommendLevelViewModule])
            Views.Close(greeting);
        EventCenter.Send(LocalMessageType.CC_REFRESH_TABNAME, HomeTab.Home);
        game.Run(4);
    }

    [Fact]
    public void The_player_is_asked_from_the_second_start_on_and_at_most_twice()
    {
        using var device = new Device();
        List<bool> asked = [];
        for (int i = 0; i < 4; i++)
            asked.Add(device.Start(static game =>
            {
                OpenHome(game);
                bool isAsked = Views.IsOpen(ViewNames.ReminderViewModule);
                // The question is refused each time it comes, so the fourth start shows that two
                // refusals are enough to end it.
                if (isAsked) game.Tap(RunDriver.Part(ViewNames.ReminderViewModule, "btn_no"));
                Assert.Empty(Service.Planned);
                return isAsked;
            }));
        Assert.Equal([false, true, true, false], asked);
    }

    [Fact]
    public void Who_agrees_is_reminded_after_two_and_four_days_counted_from_his_last_start()
    {
        using var device = new Device();
        device.Start(static game => OpenHome(game));
        device.Start(static game =>
        {
            OpenHome(game);
            game.Tap(RunDriver.Part(ViewNames.ReminderViewModule, "btn_yes"));
            game.Run(2);
            Assert.Equal(["2 Fivelane", "4 Fivelane"], Days);
        });
        device.Start(static game =>
        {
            OpenHome(game);
            Assert.False(Views.IsOpen(ViewNames.ReminderViewModule));
            // The plan is made anew at this start without another question, and it still holds two
            // reminders, not four.
            Assert.Equal(2, Service.Planned.Count);
            Assert.Equal(Localization.Get("notificationBody"), Service.Planned[0].Message);
            ReminderPermission.Set(false);
            Assert.Empty(Service.Planned);
            // Running on shows that nothing plans the reminders again once they are switched off.
            game.Run(2);
            Assert.Empty(Service.Planned);
        });
        device.Start(static game =>
        {
            // Where the system cannot wake the program, the settings must not offer the switch.
            OpenHome(game, canWake: false);
            Views.Open(ViewNames.SettingsViewModule);
            Assert.False(RunDriver.Part(ViewNames.SettingsViewModule, "ReminderBgSprite").ActiveSelf);
        });
    }

    [Fact]
    public void A_reminder_calls_back_to_where_the_player_was_in_the_language_that_he_read()
    {
        using var device = new Device();
        device.Start(static game =>
        {
            OpenHome(game);
            ReminderPermission.Set(true);
            game.Run(2);
        });
        device.Start(static game =>
        {
            OpenHome(game);
            // World and language change after the plan was made. Leaving the game has to renew
            // both in the reminders while their days stay the same.
            string[] days = Days;
            WorldMap.SetLastEnteredWorld(7);
            EventCenter.Send(LocalMessageType.CC_REFRESH_LANGUAGE, LanguageType.German);
            game.Leave();
            Assert.Equal(days, Days);
            Assert.Equal((2, 7, Localization.Get("notificationBody")), (Service.Planned.Count, Service.Planned[1].World, Service.Planned[1].Message));
        });
    }

    [Fact]
    public void A_reminder_opens_the_menu_at_its_world_and_a_second_start_leads_there_too() => Device.Once(static game =>
    {
        game.Open(new GameOptions { Page = 24 });
        game.RunUntil(static () => Views.IsOpen(ViewNames.LoginViewModule));
        game.Run(1);
        var pages = Views.GetView<LoginViewModule>(ViewNames.LoginViewModule)!;
        Assert.Equal(24, pages.SelectedLevel);
        EventCenter.Send(LocalMessageType.CC_REFRESH_TABNAME, HomeTab.Setting);
        game.Run(1);
        // Each wish is heard, but only 13 is a page to go to. It comes first, so the page would
        // move away from 13 if the empty, too large, negative or unreadable ones had any effect.
        foreach (string wish in (string[])["13", "", $"{WorldNumbers.Last + 1}", "-1", "x"]) Assert.True(SecondStart.Hear(wish));
        game.Run(1);
        Assert.Equal((13, false), (pages.SelectedLevel, Views.IsOpen(ViewNames.SettingsViewModule)));
    });

    [Fact]
    public void A_system_that_asks_with_two_buttons_does_so_in_the_players_language() => Device.Once(static game =>
    {
        game.OpenReadyMenu();
        EventCenter.Send(LocalMessageType.CC_REFRESH_LANGUAGE, LanguageType.German);
        var planned = PlannedReminder.From(new Reminder(1, TimeSpan.Zero, "Fivelane", "Komm zurück", 1), DateTime.UtcNow);
        // The range takes the two arguments before the last one, which are the button labels,
        // refusal first.
        Assert.Equal(["Jetzt nicht", "Spielen"], new QuestionNotice("icon.png").Question(planned)[^3..^1]);
    });

    /// <summary>Each system has rules of its own for what a path may hold.</summary>
    [Theory]
    [InlineData("/home/an/games/fivelane", "/home/an/.local/share/fivelane")]
    [InlineData("/home/an/50% of $HOME & \"more\"/it's/five<lane>", "/tmp/a b/c\\")]
    public void Every_system_is_told_program_and_folder_as_they_are(string program, string folder)
    {
        // The paths hold spaces, percent and dollar signs, both kinds of quotes, angle brackets
        // and a final backslash, which mean something to XML, to a shell or to a command line.
        var call = new WakeCall(program, folder);
        DateTime[] times = [new(2030, 1, 31, 23, 59, 30, DateTimeKind.Utc)];
        string[] expected = [program, "--remind", "--data", folder];

        var agent = XDocument.Parse(new LaunchAgent(call).AgentFor(times));
        // Parsing undoes the XML escapes, so the values must equal the plain arguments, in the
        // same order.
        Assert.Equal(expected, agent.Descendants("array").First().Elements().Select(static e => e.Value));

        var task = XDocument.Parse(new TaskPlanner(call).TaskFor(times)).Root!;
        // The task's elements lie in the namespace of the root and are not found by their bare
        // names.
        var name = task.Name.Namespace;
        Assert.Equal(program, task.Descendants(name + "Command").Single().Value);
        Assert.Equal("2030-01-31T23:59:30Z", task.Descendants(name + "StartBoundary").Single().Value);
        // A final backslash would escape the closing quote, so it is doubled: c\ has to end as
        // c\\" in the arguments.
        Assert.Equal(
            "\"--remind\" \"--data\" " + (folder.EndsWith('\\') ? $"\"{folder}\\\"" : $"\"{folder}\""),
            task.Descendants(name + "Arguments").Single().Value);

        if (OperatingSystem.IsWindows()) return;
        // The shell itself reads the order back.
        string order = new AtJobs(call).Order;
        // From the quoted program on, the order is handed to printf, which writes each word the
        // shell recognises on a line of its own. A wrongly quoted path would fall apart or change
        // here.
        string said = SystemCommand.Run("/bin/sh", ["-c", "printf '%s\\n' " + order[order.IndexOf("'/home", StringComparison.Ordinal)..]]);
        Assert.Equal(expected, said.TrimEnd('\n').Split('\n'));
    }

    [Fact]
    public async Task The_woken_program_shows_what_is_due_once_and_nothing_while_the_game_runs()
    {
        using var folder = new TempFolder();
        var call = new WakeCall("/nowhere", folder.Path);
        var reminders = new SystemReminders(folder.Path, new Waker());
        var notice = new Notice();
        // A negative delay makes a reminder that is already overdue: two are missed, and one lies
        // two days ahead.
        foreach (int days in (int[])[-3, -1, 2])
            reminders.SendCustomNotification(new Reminder(days, TimeSpan.FromDays(days), "title", $"{days} \"days\"", 7));
        reminders.Finish();
        Assert.Equal(3, Waker.Last.Count);
        // Holding the storage lock stands for a running game. The call must show nothing and also
        // use nothing up, because the next call still finds the missed reminder.
        using (StorageLock.Take(folder.Path)) await ReminderCall.Run(call, notice);
        Assert.Empty(notice.Shown);
        await ReminderCall.Run(call, notice);
        // The second call finds nothing new to show. The reminder in two days is not due yet.
        await ReminderCall.Run(call, notice);
        Assert.Equal(["-1 \"days\""], notice.Shown); // of two that were missed, the last
        reminders.CancelAll();
        // Finish is what passes the change on: afterwards both the wake times and the plan on disk
        // are empty.
        reminders.Finish();
        Assert.Empty(Waker.Last);
        Assert.Empty(new ReminderPlan(folder.Path).Read());
    }

    sealed class Waker : IWaker
    {
        /// <summary>
        /// Static, because the test hands its Waker over without keeping it.
        /// </summary>
        public static IReadOnlyList<DateTime> Last { get; private set; } = [];
        public void Wake(IReadOnlyList<DateTime> times) => Last = times;
    }

    sealed class Notice : INotice
    {
        public List<string> Shown { get; } = [];

        public Task<NoticeClick?> Show(PlannedReminder reminder, Action shown)
        {
            Shown.Add(reminder.message);
            // Reports the notice as shown, as a real one would, and then answers null, for a
            // notice that nobody clicked.
            shown();
            return Task.FromResult<NoticeClick?>(null);
        }
    }
}
