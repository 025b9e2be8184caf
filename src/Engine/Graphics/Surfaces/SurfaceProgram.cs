namespace Fivelane.Engine;

/// <summary>
/// One of the few programs that surfaces are painted with. Its shader texts name their values as materials do, and
/// <see cref="Values"/> says what a material without such a value gets.
/// </summary>
sealed class SurfaceProgram(string vertex, string fragment, string variant, string[] textures, params (string Name, Vector4 Initial)[] values)
{
    static readonly Vector4 one = Vector4.One, none = Vector4.Zero, black = new(0, 0, 0, 1);

    /// <summary>Files of the shader texts, and what is switched on in them.</summary>
    public string Vertex => vertex;
    public string Fragment => fragment;
    public string Variant => variant;
    public string[] Textures => textures;
    public (string Name, Vector4 Initial)[] Values => values;
    /// <summary>Flat things may be seen from behind.</summary>
    public bool HasTwoSides => vertex is not ("matt" or "gloss") && fragment != "shell";

    /// <summary>
    /// Matt things. "_Color" tints the sheet, "_ColorR" paints rims, "_ColorG" is what glows; "_ColorF" is an own fog colour.
    /// "_Specular" and "_Gloss": strength and sharpness of the light's mark. "_Lit" 0 switches light and shade off.
    /// "_FogShare": how much of the fog is taken. Mist swallows what lies below the height "_MistTop" within "_MistDepth" and
    /// shows the sky's colours, or with "_Dissolve" 1 whatever is there. "_Alpha" below 1 makes it see-through.
    /// </summary>
    public static readonly SurfaceProgram Matt = MakeMatt("", "_MainTex"), MattBlend = MakeMatt("BLEND", "_MainTex", "_AltTex");

    /// <summary>
    /// Lacquer and crystal. "_ColorD" is the body, "_ColorSa" its shade, "_ColorS" the light's mark with the strength "_Specular".
    /// "_ColorE" and "_ColorEAlt" glow where the mesh says so, in the joints of a ball ("_Shell" 1), and all over with "_Ammount" 1.
    /// "_ColorR" shines through on the far side of a crystal ("_Crystal" 1). What falls takes "_ColorF". "_Alpha" below 1 makes it
    /// see-through; with the keyword "_ALPHAANIM_ON" it breathes "_AinmSpeed" times a second.
    /// </summary>
    public static readonly SurfaceProgram Gloss = MakeGloss(""), GlossTexture = MakeGloss("TEXTURE", "_MainTex");

    /// <summary>
    /// No light. "_Color" tints the picture, "_Alpha" or "_AlPha" is its opacity, "_Paint" 0 adds it as light, and "_ShapeOnly" 1 takes
    /// from the picture its alpha alone. "_Core" 1 runs from "_ColorEAlt" at the outline to "_ColorE" in the middle; "_Outline" 1 shows
    /// only the outline, as strong as "_AllPower". "_InnerColorPower" adds the colour once more. "_Shape" is how "_Ammount" uncovers it:
    /// 1 a bar from the left, 2 a dial with "_AmmountAlt" on its border, 3 a bursting ring, 4 piece by piece as it falls to 0.
    /// </summary>
    public static readonly SurfaceProgram Plain = MakePlain("");

    /// <summary>The one that knows "_Shape".</summary>
    public static readonly SurfaceProgram PlainShape = MakePlain("UNCOVERED");

    /// <summary>Balls of glass, of which only the near side is drawn. They show their outline, as strong as "_AllPower".</summary>
    public static readonly SurfaceProgram Shell = new("plain", "shell", "", [],
        ("_Color", one), ("_Alpha", one), ("_AllPower", one), ("_Paint", one));

    /// <summary>Sprites in the world: the texture's alpha holds sixteen shapes. "_Color" tints what the sprite brings along.</summary>
    public static readonly SurfaceProgram Sprite = new("sprite", "sprite", "", ["_MainTex"], ("_Color", one));

    /// <summary>
    /// The ground far below, seamless, a sheet every "_Repeat" units. "_Ground" says how much of it shows through the sky's
    /// colours, "_GroundEnd" at which distance it is lost.
    /// </summary>
    public static readonly SurfaceProgram Backdrop = MakeBackdrop("", "_MainTex"), BackdropBlend = MakeBackdrop("BLEND", "_MainTex", "_AltTex");

    /// <summary>The whole picture, drawn through a look of its own; see the image effects for the values.</summary>
    public static readonly SurfaceProgram
        Copy = new("image", "copy", "", ["_MainTex"]),
        Monitor = new("image", "monitor", "", ["_MainTex"],
            ("_MainColor", new(0, 1, 0, 1)), ("_GreenIntensity", none), ("_BackgroundIntensity", none), ("_EffectIntensity", none)),
        Lines = new("image", "lines", "", ["_MainTex"],
            ("_LineColor", one), ("_LineBlend", none), ("_LineVertFreq", none), ("_VerticalOffset", none)),
        Mask = new("image", "mask", "", ["_MainTex", "_MaskTex"],
            ("_MaskBlend", none), ("_MaskSize", none)),
        Offset = new("image", "offset", "", ["_MainTex"],
            ("_VertOffset", none), ("_HoriOffset", none), ("_ColorDistance", none), ("_BlendEffect", none)),
        Grain = new("image", "grain", "", ["_MainTex"],
            ("_Intensity", one), ("_Moment", none));

    static SurfaceProgram MakePlain(string variant) =>
        new("plain", "plain", variant, ["_MainTex"], ("_Color", one), ("_ColorE", one), ("_ColorEAlt", one),
        ("_Alpha", one), ("_AlPha", one), ("_AllPower", one), ("_InnerColorPower", none), ("_Ammount", none), ("_AmmountAlt", none),
        ("_Shape", none), ("_Outline", none), ("_Core", none), ("_Paint", one), ("_ShapeOnly", none), ("_FogShare", none));

    static SurfaceProgram MakeMatt(string variant, params string[] textures) => new("matt", "matt", variant, textures,
        ("_Color", one), ("_ColorR", one), ("_ColorG", one), ("_ColorF", none), ("_Alpha", one),
        ("_Specular", none), ("_Gloss", none), ("_Lit", one),
        ("_FogShare", one), ("_MistTop", none), ("_MistDepth", none), ("_Dissolve", none), ("_Ammount", none));

    static SurfaceProgram MakeGloss(string variant, params string[] textures) => new("gloss", "gloss", variant, textures,
        ("_ColorD", one), ("_ColorS", one), ("_ColorSa", black), ("_ColorR", one), ("_ColorF", none), ("_ColorE", one), ("_ColorEAlt", one),
        ("_Ammount", none), ("_Alpha", one), ("_AinmSpeed", none),
        ("_Specular", one), ("_Shell", none), ("_Crystal", none));

    static SurfaceProgram MakeBackdrop(string variant, params string[] textures) => new("backdrop", "backdrop", variant, textures,
        ("_Repeat", new(26)), ("_Ground", one), ("_GroundEnd", new(110)), ("_Ammount", none));
}
