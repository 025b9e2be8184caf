namespace Fivelane.Game;

/// <summary>How an advert ended.</summary>
public enum AdResult { Watched, BrokenOff, Failed }

/// <summary>Shows adverts. Screens ask through <c>ADUtils</c>.</summary>
public interface IAdverts
{
    bool IsReady(AD_TYPE type);

    /// <summary>Shows one and tells once how it ended.</summary>
    void Show(AD_TYPE type, Action<AdResult> ended);
}

/// <summary>A platform without adverts.</summary>
public sealed class NoAdverts : IAdverts
{
    public bool IsReady(AD_TYPE type) => false;
    public void Show(AD_TYPE type, Action<AdResult> ended) => ended(AdResult.Failed);
}
