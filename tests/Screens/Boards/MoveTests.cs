using Fivelane.Server;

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

    static void OpenMenu(TestGame game, string address)
    {
        game.Open(new GameOptions { Server = address });
        game.RunUntil(static () => (IAPManager.IsThere || UserServerClient.IsElsewhere) && MenuController.Current is { gameType: GameType.Ready }, 8);
        game.Run(0.5);
    }

    static void Buy(TestGame game, string product)
    {
        bool isBought = false;
        IAPManager.PurchaseProduct(IAPManager.Find(product), _ => isBought = true, static _ => { });
        game.RunUntil(() => isBought);
    }

    static string ShowCode(TestGame game)
    {
        string? code = null;
        UserServerClient.RequestMoveCode(c => code = c);
        game.RunUntil(() => code is not null);
        return code!;
    }

    static MoveAnswer Bring(TestGame game, string code)
    {
        MoveAnswer? answer = null;
        UserServerClient.MoveHere(code, a => answer = a);
        game.RunUntil(() => answer is not null);
        game.Run(0.5);
        return answer!.Value;
    }

    static int[] Purse => [PropUtil.Get_Diamond, PropUtil.Get_Shield, PropUtil.Get_YaoShi, PropUtil.Get_Fuhuo, PropUtil.Get_Ball - PropUtil.FirstOf(PropUtil.ID_BALL)];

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
            Climb(60);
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

    static bool GetBack(TestGame game)
    {
        bool? isBack = null;
        UserServerClient.RequestSync(b => isBack = b);
        game.RunUntil(() => isBack is not null);
        return isBack!.Value;
    }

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

    /// <summary>The server has let the player move, but the game never hears of it, and tries again.</summary>
    [Fact]
    public void A_code_is_good_again_for_the_machine_that_used_it()
    {
        using Device old = new(), next = new(), third = new();
        string code = old.Start(server.Address, static (game, address) =>
        {
            OpenMenu(game, address);
            PropUtil.Set_Diamond(520);
            return ShowCode(game);
        });
        next.StartAndCrash((server.Address, code), static (game, at) =>
        {
            OpenMenu(game, at.Address);
            game.Run(1);
            bool isOver = false;
            string typed = at.code.Replace("-", "");
            UserServerClient.Ask(UserServerClient.PV_MOVE_HERE, () => UserServerClient.Figures(("code", typed)), _ => isOver = true);
            game.RunUntil(() => isOver);
        });
        third.Start((server.Address, code), static (game, at) =>
        {
            OpenMenu(game, at.Address);
            Assert.Equal(MoveAnswer.Unknown, Bring(game, at.code));
        });
        next.Start((server.Address, code), static (game, at) =>
        {
            OpenMenu(game, at.Address);
            Assert.Equal(MoveAnswer.IsHere, Bring(game, at.code));
            Assert.Equal(520, PropUtil.Get_Diamond);
        });
    }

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
