namespace Fivelane.Tests.Screens;

/// <summary>What a player does who has several machines.</summary>
static class Mover
{
    public static void OpenMenu(TestGame game, string address)
    {
        game.Open(new GameOptions { Server = address });
        game.RunUntil(static () => (IAPManager.IsThere || UserServerClient.IsElsewhere) && MenuController.Current is { gameType: GameType.Ready }, 8);
        game.Run(0.5);
    }

    public static void Buy(TestGame game, string product)
    {
        bool isBought = false;
        IAPManager.PurchaseProduct(IAPManager.Find(product), _ => isBought = true, static _ => { });
        game.RunUntil(() => isBought);
    }

    public static string ShowCode(TestGame game)
    {
        string? code = null;
        UserServerClient.RequestMoveCode(c => code = c);
        game.RunUntil(() => code is not null);
        return code!;
    }

    public static MoveAnswer Bring(TestGame game, string code)
    {
        MoveAnswer? answer = null;
        UserServerClient.MoveHere(code, a => answer = a);
        game.RunUntil(() => answer is not null);
        game.Run(0.5);
        return answer!.Value;
    }

    public static bool GetBack(TestGame game)
    {
        bool? isBack = null;
        UserServerClient.RequestSync(b => isBack = b);
        game.RunUntil(() => isBack is not null);
        return isBack!.Value;
    }
}
