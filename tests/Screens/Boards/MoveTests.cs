using Fivelane.Server;
using static Fivelane.Tests.Screens.Mover;

namespace Fivelane.Tests.Screens;

/// <summary>A player and his things on several machines, against the real server with a shop.</summary>
public sealed class MoveTests : IDisposable
{
    const int Night = 31;

    readonly TempFolder folder = new();
    readonly GameServer server;

    public MoveTests() => server = GameServer.StartAsync(new ServerOptions
    {
        Address = "http://127.0.0.1:0", DataFile = Path.Combine(folder.Path, "players.db"), Shop = "trial", AskConsent = false,
    }).GetAwaiter().GetResult();

    public void Dispose()
    {
        server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        folder.Dispose();
    }

    static int[] Purse =>
    [
        PropUtil.Get_Diamond, PropUtil.Get_Shield, PropUtil.Get_YaoShi, PropUtil.Get_Fuhuo,
        PropUtil.Get_Ball - PropUtil.FirstOf(PropUtil.ID_BALL),
    ];

    /// <summary>What both machines have won comes together, what one has spent is gone on both, and what was paid comes once.</summary>
    [Fact]
    public void A_player_has_all_that_is_his_wherever_he_plays()
    {
        using Device old = new(), next = new();
        string code = old.Start(server.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            Buy(game, IAPManager.Product_ID_3_Keys);
            Buy(game, IAPManager.Product_ID_Basketball);
            Buy(game, IAPManager.Product_ID_Revive_Privilege_14_Days);
            PropUtil.Set_Diamond(520);
            PropUtil.Set_Shield(0);
            LivesManager.RechargeLives(5);
            UnlockDataModule.SetLockState(Night, LockState.UNLOCK);
            game.Clock.Advance(10 * 86400);
            return ShowCode(game);
        });
        next.Wait(TimeSpan.FromDays(10));
        next.Start((server.Address, code), static (game, at) =>
        {
            OpenMenu(game, at.Address);
            PropUtil.Set_Diamond(PropUtil.Get_Diamond + 7);
            PropUtil.Set_Fuhuo(4);
            Buy(game, IAPManager.Product_ID_3_Keys);
            Assert.Equal(MoveAnswer.IsHere, Bring(game, at.code));
            Assert.Equal([527, 0, 6, 4, 5], Purse);
            Assert.Equal(
                (true, true, true),
                (PropUtil.HasBall(PropUtil.ID_BASKETBALL), UnlockDataModule.IsOwned(Night), RevivePrivilegeDataModule.IsPrivilegeActive()));
            Assert.Equal(4, RevivePrivilegeDataModule.Privilege.Left.TotalDays, 0.1);
            PropUtil.Set_Diamond(400);
            UserServerClient.PostDataForService(isNeedResponse: false);
            game.Run(1);
        });
        old.Start((server.Address, code), static (game, at) =>
        {
            OpenMenu(game, at.Address);
            PropUtil.Set_Diamond(530); // won while the player was said to be elsewhere
            Assert.Equal(MoveAnswer.IsHere, Bring(game, ""));
            for (int look = 0; look < 2; look++)
            {
                Assert.Equal([410, 1, 6, 5, 10], Purse); // with the gift for whoever comes back after a week
                Assert.True(GetBack(game));
            }
        });
    }

    /// <summary>What pays once does so on one of his machines, and what waits to be looked at comes along.</summary>
    [Fact]
    public void A_player_is_paid_once_wherever_he_plays()
    {
        using Device old = new(), next = new();
        string code = old.Start(server.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            WorldProgressStore.RestoreWorld(2, 100, 0, 0, trackContinuity: false);
            CurrentWorld.Num = 3;
            ResultDataModule.RewardFirstFinish();
            Heroes.PayMilestones(3, 100);
            Climb(100);
            Climb(100);
            ClimbingTowerDataModule.UpdateProgress(ClimbingTowerDataModule.CurrentFloorLevel, 60); // its gift is still closed
            return ShowCode(game);
        });
        next.Start((server.Address, code), static (game, at) =>
        {
            OpenMenu(game, at.Address);
            Climb(100);
            int pieces = PropUtil.Role_Fragment;
            Assert.Equal(MoveAnswer.IsHere, Bring(game, at.code));
            Assert.Equal((true, 3), (ResultDataModule.IsFinishRewarded(3), ClimbingTowerDataModule.CurrentFloor));
            Assert.InRange(PropUtil.Role_Fragment, pieces + 20, int.MaxValue);
            Heroes.PayMilestones(3, 100);
            ClimbingTowerDataModule.UpdateProgress(ClimbingTowerDataModule.CurrentFloorLevel, 60);
            Assert.Equal((0, false), (Heroes.PendingFragments, ClimbingTowerDataModule.HasPendingReward));
        });

        static void Climb(int percent)
        {
            ClimbingTowerDataModule.UpdateProgress(ClimbingTowerDataModule.CurrentFloorLevel, percent);
            ClimbingTowerDataModule.PayRewards();
        }
    }

    static RoleFragCollectDataModule Heroes => Modules.Get<RoleFragCollectDataModule>();

    /// <summary>The preferences are gone, the device's secret is still there.</summary>
    [Fact]
    public void What_was_bought_comes_back_with_everything_else_after_the_memory_was_lost()
    {
        using var device = new Device();
        device.Start(server.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            Buy(game, IAPManager.Product_ID_300_diamond);
            PropUtil.Set_Diamond(PropUtil.Get_Diamond - 50);
            UserServerClient.PostDataForService(isNeedResponse: false);
            game.Run(1);
            Buy(game, IAPManager.Product_ID_3_Keys); // the server doesn't hear any more that this has arrived
        });
        foreach (string file in Directory.GetFiles(device.Folder, "preferences*")) File.Delete(file);
        foreach (int arrived in (int[])[2, 0])
            device.Start((server.Address, arrived), static (game, t) =>
            {
                var told = new List<int>();
                IAPManager.successResultCallback += product => told.Add(product.id);
                OpenMenu(game, t.Address);
                game.RunUntil(static () => PropUtil.Get_Diamond > 20);
                game.Run(1);
                Assert.Equal([270, 3, 3, 1, 0], Purse);
                Assert.Equal(t.arrived, told.Count);
            });
    }

    /// <summary>As after a power cut: the server has heard of goods that never reached the game's disk.</summary>
    [Fact]
    public void What_was_paid_comes_again_if_the_last_moments_are_lost()
    {
        using Device device = new();
        string file = Path.Combine(device.Folder, "preferences");
        foreach (int keys in (int[])[3, 9])
        {
            if (keys == 9) File.Copy(file, file + ".before");
            device.Start((server.Address, keys), static (game, t) =>
            {
                OpenMenu(game, t.Address);
                while (PropUtil.Get_YaoShi < t.keys) Buy(game, IAPManager.Product_ID_3_Keys);
                UserServerClient.PostDataForService(isNeedResponse: false);
                game.Run(1);
                Assert.Equal(t.keys, PropUtil.Get_YaoShi);
            });
        }
        File.Move(file + ".before", file, overwrite: true);
        for (int start = 0; start < 2; start++)
            device.Start(server.Address, static (game, address) =>
            {
                OpenMenu(game, address);
                game.Run(1);
                Assert.True(GetBack(game));
                Assert.Equal(9, PropUtil.Get_YaoShi);
            });
    }

    /// <summary>The first game has lost them, says what it has, and ends before it hears of its orders.</summary>
    [Fact]
    public void What_was_paid_comes_on_another_machine_if_the_last_moments_of_the_first_are_lost()
    {
        using var line = new BadLine(server.Address);
        using Device old = new(), next = new();
        string file = Path.Combine(old.Folder, "preferences"), code = old.Start(line.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            return ShowCode(game);
        });
        File.Copy(file, file + ".before");
        old.Start(line.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            Buy(game, IAPManager.Product_ID_3_Keys);
            game.Run(1);
        });
        File.Move(file + ".before", file, overwrite: true);
        line.Loses = static request => request.Contains($"pv: {UserServerClient.PV_ORDERS}\r\n");
        old.Start(line.Address, OpenMenu);
        next.Start((server.Address, code), static (game, at) =>
        {
            OpenMenu(game, at.Address);
            Assert.Equal(MoveAnswer.IsHere, Bring(game, at.code));
            game.Run(1);
            Assert.Equal(3, PropUtil.Get_YaoShi);
        });
    }

    /// <summary>The server takes no request beyond a certain size.</summary>
    [Fact]
    public void All_that_a_player_can_have_is_told_at_once() => Device.Once(server.Address, static (game, address) =>
    {
        OpenMenu(game, address);
        for (int world = 0; world < WorldNumbers.Last; world++) WorldProgressStore.RestoreWorld(world, 100, 20, 3, trackContinuity: false);
        foreach (int id in Singleton<TableRegistry>.Instance.GetPropTable().GetAll().Select(static row => row.id)) PropUtil.addProp(id, 99_999_999);
        for (int order = 0; order < 300; order++) OrderBook.Untold.Add(Guid.NewGuid().ToString("N"));
        for (int told = 1; told <= 3; told++)
        {
            PropUtil.Set_Diamond(told);
            bool? isKept = null;
            UserServerClient.PostDataForService(isNeedResponse: false, kept => isKept = kept);
            game.RunUntil(() => isKept is not null);
            Assert.Equal((true, 300 - told * 100), (isKept, OrderBook.Untold.Words.Count));
        }
    });

    /// <summary>The first things are the same everywhere: what is used of them on one machine isn't missing on the other.</summary>
    [Fact]
    public void A_newcomer_brings_what_he_has_won_and_no_debts()
    {
        using Device old = new(), next = new();
        string code = old.Start(server.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            PropUtil.Set_Diamond(12);
            return ShowCode(game);
        });
        next.Start((server.Address, code), static (game, at) =>
        {
            OpenMenu(game, at.Address);
            PropUtil.Set_Diamond(17);
            PropUtil.Set_YaoShi(1);
            UserServerClient.PostDataForService(isNeedResponse: false);
            game.Run(1);
            PropUtil.Set_Diamond(15); // the server doesn't know yet
            Assert.Equal(MoveAnswer.IsHere, Bring(game, at.code));
            Assert.Equal((12, 1), (PropUtil.Get_Diamond, PropUtil.Get_YaoShi));
            PropUtil.Set_Diamond(5);
            Assert.True(GetBack(game));
            Assert.Equal(5, PropUtil.Get_Diamond);
        });
    }

    /// <summary>The first game is closed before the server hears that the goods have arrived, so the second one gets them, too.</summary>
    [Fact]
    public void What_was_paid_once_counts_once_after_a_move_there_and_back()
    {
        using Device old = new(), next = new();
        string code = old.Start(server.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            return ShowCode(game);
        });
        old.Start(server.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            Buy(game, IAPManager.Product_ID_3_Keys);
        });
        string file = Path.Combine(old.Folder, "preferences");
        File.Copy(file, file + ".before");
        foreach (var (device, typed, losesItsMemory) in new[] { (next, code, false), (old, "", false), (next, "", false), (old, "", true) })
        {
            if (losesItsMemory) File.Move(file + ".before", file, overwrite: true); // it has the goods again that it had taken back
            device.Start((server.Address, typed), static (game, at) =>
            {
                OpenMenu(game, at.Address);
                Assert.Equal(MoveAnswer.IsHere, Bring(game, at.typed));
                Assert.Equal(3, PropUtil.Get_YaoShi);
                Assert.True(GetBack(game));
                Assert.Equal(3, PropUtil.Get_YaoShi);
            });
        }
    }

    /// <summary>The server has done what it was asked, but the game never hears of it and is closed; then the player tries again.</summary>
    [Theory]
    [InlineData(UserServerClient.PV_MOVE_CODE)]
    [InlineData(UserServerClient.PV_MOVE_HERE)]
    [InlineData(UserServerClient.PV_UPLOAD_USER_DATA)]
    public void Whoever_asks_again_after_a_lost_answer_gets_it(int lost)
    {
        using var line = new BadLine(server.Address);
        using Device old = new(), next = new(), third = new();
        string code = old.Start(line.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            PropUtil.Set_Diamond(520);
            return ShowCode(game);
        });
        LoseAnswers(true);
        old.StartAndCrash(line.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            bool isAnswered = false;
            UserServerClient.RequestMoveCode(_ => isAnswered = true);
            game.RunUntil(() => isAnswered);
        });
        LoseAnswers(false);
        Assert.Equal(code, old.Start(line.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            return ShowCode(game);
        }));
        foreach (var (device, typed) in new[] { (next, code), (old, "") })
        {
            LoseAnswers(true);
            device.StartAndCrash((line.Address, typed), static (game, at) =>
            {
                OpenMenu(game, at.Address);
                Bring(game, at.typed);
            });
            LoseAnswers(false);
            if (device == next) third.Start((line.Address, typed), static (game, at) =>
            {
                OpenMenu(game, at.Address);
                Assert.Equal(MoveAnswer.Unknown, Bring(game, at.typed)); // the code is good for nobody else
            });
            device.Start((line.Address, typed), static (game, at) =>
            {
                OpenMenu(game, at.Address);
                if (at.typed.Length > 0) ShowCode(game); // as the page does on which he types
                Assert.Equal(MoveAnswer.IsHere, Bring(game, at.typed));
                Assert.Equal(520, PropUtil.Get_Diamond);
            });
        }

        void LoseAnswers(bool loses) => line.Loses = request => loses && request.Contains($"pv: {lost}\r\n");
    }

    /// <summary>By mistake, right below it.</summary>
    [Fact]
    public void A_code_that_was_typed_where_it_is_shown_still_leads_elsewhere()
    {
        using Device old = new(), next = new();
        string code = old.Start(server.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            string shown = ShowCode(game);
            Bring(game, shown);
            return shown;
        });
        next.Start((server.Address, code), static (game, at) =>
        {
            OpenMenu(game, at.Address);
            Assert.Equal(MoveAnswer.IsHere, Bring(game, at.code));
        });
    }

    /// <summary>Such as the wide ones of Japanese keyboards. An empty code would be the wish to be called back.</summary>
    [Fact]
    public void Letters_that_are_in_no_code_bring_nobody() => Device.Once(server.Address, static (game, address) =>
    {
        OpenMenu(game, address);
        Assert.Equal(MoveAnswer.Unknown, Bring(game, "Ｋ７ＱＭ－４ＸＰＡ"));
    });

    /// <summary>A player leaves his first machine for the second, where he becomes somebody who comes from a third one.</summary>
    [Fact]
    public void Whoever_is_called_back_after_he_joined_another_brings_all_along()
    {
        using Device first = new(), second = new(), third = new();
        string Begin(Device device, int diamonds) => device.Start((server.Address, diamonds), static (game, t) =>
        {
            OpenMenu(game, t.Address);
            PropUtil.Set_Diamond(t.diamonds);
            return ShowCode(game);
        });
        foreach (string code in (string[])[Begin(first, 120), Begin(third, 220)])
            second.Start((server.Address, code), static (game, at) =>
            {
                OpenMenu(game, at.Address);
                Assert.Equal(MoveAnswer.IsHere, Bring(game, at.code));
            });
        first.Start(server.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            Assert.Equal(MoveAnswer.IsHere, Bring(game, ""));
            Assert.Equal(320, PropUtil.Get_Diamond);
        });
    }
}
