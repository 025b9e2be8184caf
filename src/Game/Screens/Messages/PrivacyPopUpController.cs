namespace Fivelane.Game;

/// <summary>Turns between two pages: what happens to the player's data, and the terms of play.</summary>
public sealed class PrivacyPopUpController : Component
{
    const string Template = "Prefab/UI/PrivacyPopUp";

    public SceneObject? PrivacyPolicyBg, PrivacyPolicyPanel, TOSBg, TOSPanel;

    // The buttons of the layout call these by name.
    public void PPolicyPressed() => Show(policy: true, terms: false);
    public void TOSPressed() => Show(policy: false, terms: true);
    public void ADChoicesPressed() => Show(policy: false, terms: false);
    public void Star() => PPolicyPressed();

    protected override void OnDestroy()
    {
        ResourceLoader.UnloadPaths(Template);
        ResourceLoader.UnloadUnused();
    }

    void Show(bool policy, bool terms)
    {
        PrivacyPolicyBg!.SetActive(policy);
        PrivacyPolicyPanel!.SetActive(policy);
        TOSBg!.SetActive(terms);
        TOSPanel!.SetActive(terms);
    }
}
