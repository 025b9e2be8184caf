namespace Fivelane.Game;

/// <summary>A flag to choose from.</summary>
public sealed class CountryCodeItem : Component
{
    static readonly Color marked = Color.Bytes(119, 177, 238), plain = Color.Bytes(80, 128, 185);

    public Label? mLabel;
    public TextureWidget? mDefaultUITexture;

    DialogChoiceCountryViewModule? list;

    public string m_Code { get; private set; } = "";

    public void setText(string code, string selected, DialogChoiceCountryViewModule list)
    {
        (m_Code, this.list) = (code, list);
        mDefaultUITexture!.Object.SetActive(code == PlayerName.NoFlag);
        mLabel!.Object.SetActive(code != PlayerName.NoFlag);
        mLabel.Write(code);
        GetComponent<Button>()!.SetClick(OnClick);
        reset();
        if (code == selected) OnClick();
    }

    public void Mark() => GetComponent<Button>()!.NormalColor = marked;
    public void reset() => GetComponent<Button>()!.NormalColor = plain;

    void OnClick() => list!.Choose(this);
}
