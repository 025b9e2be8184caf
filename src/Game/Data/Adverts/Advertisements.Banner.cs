namespace Fivelane.Game;

// Strips at the top or the foot of the picture. No screen asks for one.
public sealed partial class Advertisements
{
    static readonly Dictionary<BannerType, BannerSize> sizes = new()
    {
        [BannerType.Banner] = BannerSize.Standard, [BannerType.Large] = BannerSize.Large, [BannerType.MediumRectangle] = BannerSize.Rectangle,
        [BannerType.Smart] = BannerSize.Smart, [BannerType.Adaptive] = BannerSize.Standard with { IsAdaptive = true },
    };

    BannerSize bannerSize = BannerSize.Standard;
    bool bannerOnScreen;

    public bool IsBannerOnScreen => bannerOnScreen;
    public float BannerHeight => bannerSize.Height;

    /// <summary>Shows the banner as soon as it is loaded, in place of any other.</summary>
    public void ShowBanner(BannerPosition position, BannerType type)
    {
        HideBanner();
        if (!sizes.TryGetValue(type, out bannerSize))
        {
            Log.Warning($"The banner type {type} is not supported: the standard banner is used");
            bannerSize = BannerSize.Standard;
        }
        if (!Enum.IsDefined(position)) Log.Warning($"The banner position {position} is not supported: the top is used");
        Service.LoadBanner(bannerSize, position == BannerPosition.BOTTOM ? ServiceBannerPosition.BOTTOM : ServiceBannerPosition.TOP, Names.Banner);
    }

    public void HideBanner()
    {
        bannerOnScreen = false;
        Service.DestroyBanner();
    }

    void DisplayBanner()
    {
        bannerOnScreen = true;
        Service.DisplayBanner();
    }
}
