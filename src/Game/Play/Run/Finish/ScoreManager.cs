namespace Fivelane.Game;

/// <summary>The score of a run with its stored record, the stored currency that grows with it, and the run's gems.</summary>
public static class ScoreManager
{
    /// <summary>Gems that make a life.</summary>
    const int VitaPerLife = 5;

    // The keys don't say what they hold, so that nobody edits them.
    static readonly PersistantSecuredInt currency = new("SFX_VOL", "Currency", nameof(ScoreManager), 0);
    static readonly PersistantSecuredInt highscore = new("MUS_VOL", "Highscore", nameof(ScoreManager), 0);

    /// <summary>Score too small to count yet.</summary>
    static float fraction;

    public static int Score { get; private set; }
    public static int Highscore { get; private set; }
    public static bool HighscoreThisGame { get; private set; }
    public static int Currency { get; private set; }

    /// <summary>Gems picked up in this run that no life was taken for.</summary>
    public static float Vita { get; private set; }
    public static int VitaAsInt => MathUtils.FloorToInt(Vita);
    public static float Lives => Vita / VitaPerLife;
    public static int LivesAsInt => MathUtils.FloorToInt(Lives);
    public static int LivesUsed { get; private set; }

    /// <summary>A run begins.</summary>
    public static void Initialize()
    {
        Score = LivesUsed = 0;
        fraction = Vita = 0;
        Currency = currency.Get();
        Highscore = highscore.Get();
        HighscoreThisGame = false;
    }

    public static void AddVita(float amount) => Vita += amount;

    public static void TakeLife()
    {
        AddVita(-VitaPerLife);
        LivesUsed++;
    }

    /// <summary>One life alone is not enough.</summary>
    public static bool HasLife() => Lives > 1;

    public static void AddScore(float amount)
    {
        fraction += amount;
        if (fraction < 1) return;
        int whole = MathUtils.FloorToInt(fraction);
        fraction -= whole;
        AddScore(whole);
    }

    public static void AddScore(int amount = 1)
    {
        SetScore(Score + amount);
        AddCurrency(amount);
    }

    public static void SetScore(float score) => SetScore((int)score);

    public static void SetScore(int score)
    {
        Score = score;
        if (Highscore < score)
        {
            Highscore = score;
            highscore.Set(score);
            HighscoreThisGame = true;
        }
    }

    public static void AddCurrency(int amount = 1) => SetCurrency(currency.Get() + amount);
    public static void TakeCurrency(int amount) => SetCurrency(Math.Max(currency.Get() - amount, 0));
    public static void SetCurrency(float value) => SetCurrency((int)value);

    public static void SetCurrency(int value)
    {
        Currency = value;
        currency.Set(value);
    }
}
