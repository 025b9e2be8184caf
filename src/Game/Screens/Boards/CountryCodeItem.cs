namespace Fivelane.Game;

/// <summary>A flag to choose from.</summary>
public sealed class CountryCodeItem : Component
{
    static readonly Color marked = Color.Bytes(119, 177, 238), plain = Color.Bytes(80, 128, 185);

    public Label? mLabel;
    public TextureWidget? mDefaultUITexture;

    /// <summary>Beside the code, as soon as the flags are there.</summary>
    public TextureWidget? mFlag;

    /// <summary>Lies on the chosen one.</summary>
    public Sprite? mBall;

    DialogChoiceCountryViewModule? list;

    public string m_Code { get; private set; } = "";

    public void setText(string code, string selected, DialogChoiceCountryViewModule list)
    {
        (m_Code, this.list) = (code, list);
        mDefaultUITexture!.Object.SetActive(code == PlayerName.NoFlag);
        mLabel!.Object.SetActive(code != PlayerName.NoFlag);
        mLabel.Write(code);
        mFlag!.Texture = code == PlayerName.NoFlag ? null : Flag.PictureOf(code);
        mFlag.Object.SetActive(mFlag.Texture is not null);
        GetComponent<Button>()!.SetClick(OnClick);
        reset();
        if (code == selected) OnClick();
    }

    public void Mark() => Show(marked, Color.Bytes(0x25, 0x2a, 0x57), true);
    public void reset() => Show(plain, Color.White, false);

    void Show(Color ground, Color ink, bool isChosen)
    {
        GetComponent<Button>()!.NormalColor = ground;
        mLabel!.Color = ink;
        mBall!.Object.SetActive(isChosen);
    }

    void OnClick() => list!.Choose(this);
}
