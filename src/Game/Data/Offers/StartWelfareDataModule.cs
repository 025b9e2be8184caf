namespace Fivelane.Game;

/// <summary>A gift that may be offered at the start of a run; none is.</summary>
public static class StartWelfareDataModule
{
    /// <summary>Opens the offer when it is due, else counts the run.</summary>
    public static void OfferAtRunStart() { }
}
