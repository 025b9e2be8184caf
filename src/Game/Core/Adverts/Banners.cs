namespace Fivelane.Game;

/// <summary>Where the game wants a banner.</summary>
public enum BannerPosition { TOP, BOTTOM }

/// <summary>Where a service puts it.</summary>
public enum ServiceBannerPosition { TOP = 1, BOTTOM }

/// <summary>What kind of banner the game wants.</summary>
public enum BannerType { Banner, Large, MediumRectangle, Smart, Adaptive }

/// <summary>How large a banner is; an adaptive one takes the width that there is.</summary>
public readonly record struct BannerSize(int Width, int Height, bool IsAdaptive = false)
{
    public static BannerSize Standard => new(320, 50);
    public static BannerSize Large => new(320, 90);
    public static BannerSize Rectangle => new(300, 250);
    public static BannerSize Smart => new(0, 50);
}
