namespace Fivelane.Game;

/// <summary>The places of the home page's cards.</summary>
public enum LogoSlot { Left = 1001, Center, Right }

/// <summary>A card of the home page that leads to a world.</summary>
public sealed class LevelLogoGridItem : Component
{
    public int m_CurrentLevelNumber { get; private set; } = -1;

    public void SetWorldLevelNumber(int level)
    {
        if (level != m_CurrentLevelNumber) ThumbnailMaterials.ReleaseWorldTextures(m_CurrentLevelNumber);
        m_CurrentLevelNumber = level;
        GetComponent<WorldCard>()!.Show(level);
    }

    /// <summary>Special worlds explain themselves, those of a set are shown there, and all others have a page.</summary>
    public void OnClick()
    {
        if (m_CurrentLevelNumber == -1) return;
        if (LevelInformationDataModule.levelInformation.ContainsKey(m_CurrentLevelNumber)) GameTools.EnterGame(m_CurrentLevelNumber);
        else if (LevelSetDataModule.SelectLevel(m_CurrentLevelNumber))
            EventCenter.Send(LocalMessageType.CC_REFRESH_TABNAME, HomeTab.LevelSet);
        else GameTools.FocusWorldMapOnLevel(m_CurrentLevelNumber);
    }
}
