/*
 * Plays the moments after a fall for each page that the code can open there, and checks that Enter
 * alone brings the player back to a ball that can roll. The fact lets Doors work out the list of
 * pages in a first start, then runs Pass for each page on its own copy of the device. Pass makes
 * the ball fall with Fall, puts the page up with Show, and taps Enter until CanRoll holds, the
 * menu appears or the presses run out. The purse and the orders in EagerShop then tell whether
 * something was spent.
 */
namespace Fivelane.Tests;

/// <summary>Somebody who still steers as the ball falls, and presses Enter until the next run begins.</summary>
public class HeldArrowTests
{
    const double SlowFrame = GameManager.maxDeltaTime;

    /// <summary>More than there can be pages behind one fall.</summary>
    const int MostPresses = 12;

    static ViewManager Views => Singleton<ViewManager>.Instance;

    /// <summary>Sells everything, and notes who buys.</summary>
    sealed class EagerShop : IStore
    {
        public int Orders { get; private set; }

        public void AskProducts(Action<string?> answered) =>
            answered($"[{string.Join(',', Singleton<TableRegistry>.Instance.GetProductInfoTable().GetAll()
                .Select(static p => $$"""{"productId":"{{p.storeProductId}}","price":"1 €"}"""))}]");

        /// <summary>
        /// Only counts the order and leaves it unanswered; a count above 0 is enough for Pass to
        /// report "buys".
        /// </summary>
        public void Buy(string productId, string orderId, string price, Action<string?> answered) => Orders++;
        public void AskOrders(Action<string?> answered) => answered("[]");
        public void Confirm(string orderId) { }
    }

    /// <summary>All that the code can open by itself between a fall and the next run, whatever has to hold for it.</summary>
    static string[] PagesBehindFalls =>
    [
        .. new Doors(
            Views.Keys.ToDictionary(static id => id, static id => Views.Get(id)!),
            [typeof(ResultFlow).GetMethod(nameof(ResultFlow.ShowNextScreen))!, .. typeof(WorldMoments).GetMethods().Where(static m => !m.IsAbstract)],
            ViewNames.LoginViewModule, ViewNames.TopViewModule, ViewNames.MainViewModule,
            ViewNames.LetterViewModule, "GameTools.EnterGame", "GameTools.WhenFilesAreThere", "PageHints.Show") // only for who asks for them
            .Open.Where(static id => Views.Get(id) is not ISignScreen).Order(),
    ];

    [Fact]
    public void Enter_leads_past_every_page_to_the_next_run_and_neither_spends_nor_leaves()
    {
        using var device = new Device();
        string[] pages = device.Start(static game =>
        {
            game.OpenMenu();
            return PagesBehindFalls;
        });
        string faults = "";
        foreach (string page in pages)
        {
            // A copy for each page keeps what one pass spends or leaves open away from the next.
            using var own = device.Copy();
            faults += own.Start(page, Pass);
        }
        Assert.True(faults == "", faults);
        // An empty list of pages would bring no faults either, so the number of pages is checked
        // as well.
        Assert.InRange(pages.Length, 15, 60);
    }

    /// <summary>Comes to a page behind four falls, each with another arrow held; answers with what went wrong.</summary>
    static string Pass(TestGame game, string page)
    {
        var shop = new EagerShop();
        QelPPurchaseUtils.Store = shop;
        IAPManager.InitializePurchasing();
        game.OpenPath();
        foreach (var arrow in (Key[])[Key.Left, Key.Right, Key.Up, Key.Down])
        {
            Fall(game, arrow);
            Show(page);
            // Counted after Fall and Show, so the gifts before the fall and the price of the fall
            // itself are not taken for spending.
            int[] owned = Purse();
            string seen = page;
            for (int presses = 0; presses < MostPresses && !CanRoll && !GameTools.IsInMenu; presses++)
            {
                game.Run(0.8, SlowFrame);
                if (presses % 2 == 1) // lets go and holds it anew
                {
                    Input.ReleaseKey(arrow);
                    game.Run(0.1, SlowFrame);
                    Input.PressKey(arrow);
                    game.Run(0.8, SlowFrame);
                }
                seen += $" {Views.Keys.FirstOrDefault(Views.IsInFront)}";
                game.Tap(Key.Enter);
                game.Run(0.2, SlowFrame);
            }
            Input.ReleaseKey(arrow);
            // The menu is asked first because CanRoll is false there too. Only a loss counts as
            // spending: 500 that become 499 are a fault, 500 that become 505 are not.
            string fault = GameTools.IsInMenu ? "leaves" : !CanRoll ? "ends nowhere" : shop.Orders > 0 ? "buys"
                : Purse().Zip(owned).Any(static p => p.First < p.Second) ? $"spends {string.Join(' ', owned)} -> {string.Join(' ', Purse())}" : "";
            if (fault.Length > 0) return $"\n{arrow} on {page} {fault}: {seen}";
        }
        return "";
    }

    static bool CanRoll => !GameTools.IsInMenu && !GameManager.GameOver && GameInput.m_isListen
        && Views.IsInFront(ViewNames.MainViewModule) && !GameInput.IsScreenInTheWay();

    /// <summary>
    /// Fifteen amounts in a fixed order, because Pass compares two purses place by place.
    /// </summary>
    static int[] Purse() =>
    [
        .. Enumerable.Range(1, 12).Concat([PropUtil.ID_ROLE_FRAG, PropUtil.ID_LEVEL_FRAG, PropUtil.ID_COLLECT_FRAGMENT])
            .Select(PropUtil.getPropCount),
    ];

    /// <summary>A player who could pay for everything.</summary>
    static void Fall(TestGame game, Key arrow)
    {
        const int Plenty = 500;
        foreach (int thing in (int[])[PropUtil.ID_BALL, PropUtil.ID_KEY, PropUtil.ID_FUHUO, PropUtil.ID_SUPER_HEART, PropUtil.ID_DIAMOND])
            PropUtil.addProp(thing, Plenty);
        PropUtil.Role_Fragment = PropUtil.Level_Fragment = Plenty;
        game.Run(0.5, SlowFrame);
        if (!GameManager.GameStarted) game.StartRolling();
        game.Run(0.6, SlowFrame);
        game.Release(0, 0);
        GameManager.KillBall(TileAdditionType.Riser, false);
        // No frame passes between the death and the key, so the arrow is already down in the first
        // frame after the fall.
        Input.PressKey(arrow);
        game.Run(1.5, SlowFrame);
    }

    static void Show(string page)
    {
        for (int i = 0; i < 3; i++) // what closes may open another
            foreach (string other in Views.Keys.ToArray())
                if (other != ViewNames.ResultNormalViewModule && Views.IsOpen(other)) Views.Close(other);
        EventCenter.Send(LocalMessageType.CC_SET_LEVEL_INFORMATION_UI_OPEN_STATE, 46);
        LevelInformationDataModule.fragmentGainPending = true;
        // A run page takes the place of the result page, while other pages lie over it.
        if (Views.Get(page) is IRunPage && page != ViewNames.ResultNormalViewModule) Views.Close(ViewNames.ResultNormalViewModule);
        if (page == ViewNames.TutorialViewModule) GameHud.ShowTutorial();
        // The tutorial may be open by now through GameHud, and is then not opened twice.
        if (!Views.IsOpen(page)) Views.Open(page);
    }
}
