namespace Fivelane.Server;

/// <summary>Gives games the pictures of all flags.</summary>
sealed class FlagsFeature : IFeature
{
    public void Map(Site site) => site.Routes.MapGet("/guoqi.zip", () => Results.Bytes(FlagArchive.Bytes, "application/zip"));
}
