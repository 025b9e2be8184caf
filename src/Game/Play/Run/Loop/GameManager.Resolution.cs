namespace Fivelane.Game;

// How finely the world is drawn. A screen with very many pixels would slow weak machines down for a gain that nobody sees.
public sealed partial class GameManager
{
    /// <summary>Pixels across up to which a screen shows the world as finely as it can.</summary>
    const int MostPixelsAcross = 1280;

    /// <summary>Size of the world's picture, which a larger screen enlarges; 0 for that of the screen.</summary>
    int designWidth, designHeight;

    void setDesignContentScale()
    {
        if (designWidth == 0 && designHeight == 0 && Screen.Width > MostPixelsAcross)
            (designWidth, designHeight) = (MostPixelsAcross + 1, MostPixelsAcross * Screen.Height / Screen.Width);
        Screen.SetResolution(designWidth, designHeight);
    }
}
