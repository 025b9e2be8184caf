namespace Fivelane.Engine;

/// <summary>A letter with its distance from the start of its line.</summary>
readonly record struct PlacedLetter(Face Face, ushort Glyph, float X);

readonly record struct TextLine(int First, int End, float Width);

/// <summary>
/// Breaks a text into lines and places its letters, in canvas units. A text that does not fit its box is set in the narrower
/// face, and then smaller, down to four fifths; translations may be twice as long as the English words.
/// </summary>
sealed class TextLayout
{
    /// <summary>From one line to the next, as a share of the text size.</summary>
    public const float LineStep = 1.3f;

    static readonly (bool Narrow, float Size)[] steps = [(false, 1), (true, 1), (true, 0.95f), (true, 0.9f), (true, 0.85f), (true, 0.8f)];

    readonly List<Symbol> symbols = [];

    /// <param name="Run">Neighbours of one run stand from left to right, whatever the direction of the text.</param>
    readonly record struct Symbol(int Letter, Face Face, Glyph Glyph, float Offset = 0, int Run = 0);

    /// <summary>The text is in a script that runs to the left.</summary>
    bool runsLeft;

    public List<PlacedLetter> Letters { get; } = [];
    public List<TextLine> Lines { get; } = [];

    /// <summary>The size that the text was set in.</summary>
    public float Size { get; private set; }

    public float Width { get; private set; }

    /// <summary>From the top of the first line to the foot of the last.</summary>
    public float Height => Lines.Count == 0 ? 0 : (Lines.Count - 1) * LineStep * Size + Size;

    /// <summary>Height of the capitals, on whose middle lines are centred.</summary>
    public float CapitalHeight { get; private set; }

    /// <summary>Free room before every line, within <see cref="Width"/>.</summary>
    float indent;

    /// <summary>Stands for what was cut off, and where: before the text or behind it.</summary>
    Symbol dots;
    bool cutsStart;

    /// <summary>
    /// A width or height of 0 sets no limit. The indent is a share of the text size. Only with a number of lines is anything cut off.
    /// </summary>
    public void Arrange(
        string text, float size, FontWeight weight, float width, float height,
        float indent = 0, int mostLines = 0, bool cutsStart = false)
    {
        this.cutsStart = cutsStart;
        bool fits = false;
        foreach (var (narrow, share) in steps)
        {
            Size = size * share;
            this.indent = indent * Size;
            Read(text, weight, narrow);
            Break(width > 0 ? width - this.indent : float.MaxValue);
            if (Lines.Count > 1 && width > 0) Balance(width - this.indent);
            fits = (width <= 0 || Width <= width + 0.5f) && (height <= 0 || Lines.Count == 1 || Height <= height + 0.5f)
                && (mostLines == 0 || Lines.Count <= mostLines);
            if (fits) break;
        }
        if (!fits && mostLines > 0) Break(width > 0 ? width - this.indent : float.MaxValue, mostLines);
        CapitalHeight = Fonts.Own(weight, false).CapitalHeight * Size;
    }

    /// <summary>
    /// Puts the letters into a picture, aligned within a box, grown by an outline and lifted. Lines and baselines lie on whole pixels
    /// and small letters on quarters of one, so that they are sharp and evenly spaced.
    /// </summary>
    public void Paint(WidgetPicture picture, Vector2 low, Vector2 box, Vector2 side, float grown, float lift)
    {
        const float LargestShifted = 48;
        float scale = picture.Scale, size = Size * scale;
        float top = low.Y + (box.Y - Height) * side.Y + Height;
        float widest = Width - indent, within = runsLeft && side.X == 0 ? 1 : side.X; // lines begin below each other, on whichever side that is
        for (int i = 0; i < Lines.Count; i++)
        {
            var line = Lines[i];
            float left = MathF.Round((low.X + indent + (box.X - indent - widest) * side.X + (widest - line.Width) * within) * scale);
            float baseline = MathF.Round((top - Size * (0.5f + i * LineStep) - CapitalHeight / 2 + lift) * scale);
            for (int n = line.First; n < line.End; n++)
            {
                var letter = Letters[n];
                float pen = left + letter.X * scale;
                int quarters = size < LargestShifted ? (int)MathF.Round(pen * 4) : (int)MathF.Round(pen) * 4;
                if (UiAtlas.Letter(letter.Face, letter.Glyph, size, quarters & 3, grown * scale) is { } place)
                    picture.Add(place, quarters >> 2, baseline);
            }
        }
    }

    void Read(string text, FontWeight weight, bool narrow)
    {
        symbols.Clear();
        foreach (var rune in text.EnumerateRunes())
        {
            if (rune.Value == '\r') continue;
            var face = Fonts.For(rune.Value, weight, narrow);
            symbols.Add(new Symbol(rune.Value, face, rune.Value == '\n' ? default : face.Find(rune.Value)));
        }
        var own = Fonts.Own(weight, narrow);
        dots = new Symbol('…', own, own.Find('…'));
        runsLeft = symbols.Exists(static s => ReadingOrder.RunsLeft(s.Letter));
        if (runsLeft) Join();
    }

    /// <summary>Puts joined letters in the place of single ones, and notes what goes together.</summary>
    void Join()
    {
        var single = symbols.ToArray();
        symbols.Clear();
        int run = 0;
        foreach (var (first, end, right) in ReadingOrder.Of(Array.ConvertAll(single, static s => s.Letter)))
        {
            run++;
            var letter = single[first];
            if (ReadingOrder.RunsLeft(letter.Letter))
                foreach (var (glyph, offset) in letter.Face.Join([.. single[first..end].Select(static s => s.Letter)]))
                    symbols.Add(new Symbol(letter.Letter, letter.Face, glyph, offset, run));
            else if (right) symbols.AddRange(single[first..end].Select(s => s with { Run = run }));
            else symbols.Add(letter with { Glyph = letter.Letter == '\n' ? default
                : letter.Face.Find(ReadingOrder.Mirror(letter.Letter)), Run = run });
        }
    }

    /// <summary>The order in which the symbols of a line that runs to the left stand from left to right: the last run comes first.</summary>
    IEnumerable<int> FromTheLeft(int first, int end)
    {
        for (int start; end > first; end = start)
        {
            start = end - 1;
            while (start > first && symbols[start - 1].Run == symbols[start].Run) start--;
            for (int i = start; i < end; i++) yield return i;
        }
    }

    /// <summary>With a number of lines, the last takes all that is left, and what is too wide for its line is cut off.</summary>
    void Break(float limit, int mostLines = 0)
    {
        Letters.Clear();
        Lines.Clear();
        Width = indent;
        int first = 0;
        while (first <= symbols.Count)
        {
            if (mostLines > 0 && Lines.Count == mostLines - 1)
            {
                int newLine = symbols.FindIndex(first, static s => s.Letter == '\n');
                AddLine(first, newLine < 0 ? symbols.Count : newLine, limit, goesOn: newLine >= 0);
                return;
            }
            int end = first, lastBreak = -1;
            float x = 0;
            for (; end < symbols.Count && symbols[end].Letter != '\n'; end++)
            {
                if (end > first && LineBreaks.IsAllowed(symbols[end - 1].Letter, symbols[end].Letter)) lastBreak = end;
                float next = x + Gap(end, first) + symbols[end].Glyph.Advance * Size;
                if (next > limit && lastBreak > first && symbols[end].Letter != ' ') break;
                x = next;
            }
            bool wrapped = end < symbols.Count && symbols[end].Letter != '\n';
            if (wrapped) end = lastBreak;
            AddLine(first, end, mostLines > 0 ? limit : float.MaxValue);
            if (end >= symbols.Count) break;
            first = wrapped ? end : end + 1;
        }
    }

    /// <summary>Finds the least width for the same number of lines, so that no single word is left for the last.</summary>
    void Balance(float widest)
    {
        int lines = Lines.Count;
        float narrowest = widest / 2;
        for (int i = 0; i < 6; i++)
        {
            float middle = (narrowest + widest) / 2;
            Break(middle);
            if (Lines.Count > lines || Width - indent > middle) narrowest = middle;
            else widest = middle;
        }
        Break(widest);
    }

    void AddLine(int first, int end, float limit, bool goesOn = false)
    {
        while (end > first && symbols[end - 1].Letter == ' ') end--;
        bool isCut = Cut(ref first, ref end, limit, goesOn);
        int start = Letters.Count;
        float x = 0;
        if (isCut && cutsStart != runsLeft) Place(dots);
        if (runsLeft)
            foreach (int i in FromTheLeft(first, end)) Place(symbols[i]);
        else
            for (int i = first; i < end; i++)
            {
                x += Gap(i, first);
                Place(symbols[i]);
            }
        if (isCut && cutsStart == runsLeft) Place(dots);
        Lines.Add(new TextLine(start, Letters.Count, x));
        Width = MathF.Max(Width, indent + x);

        void Place(Symbol s)
        {
            if (s.Letter != ' ') Letters.Add(new PlacedLetter(s.Face, s.Glyph.Id, x + s.Offset * Size));
            x += s.Glyph.Advance * Size;
        }
    }

    /// <summary>Leaves as much of a line as fits together with the dots.</summary>
    bool Cut(ref int first, ref int end, float limit, bool goesOn)
    {
        float width = 0, room = limit - dots.Glyph.Advance * Size;
        for (int i = first; i < end && limit < float.MaxValue; i++) width += Gap(i, first) + symbols[i].Glyph.Advance * Size;
        if (width <= limit + 0.5f && !goesOn) return false;
        // The letters of a word that runs to the left stand in the order of the eye: its end comes first.
        bool fromFront = cutsStart || runsLeft && !symbols.GetRange(first, end - first).Exists(static s => s.Letter == ' ');
        while (end > first && width > room) width -= symbols[fromFront ? first++ : --end].Glyph.Advance * Size;
        bool isParted = runsLeft && !fromFront && symbols[end].Letter != ' ';
        while (isParted && end > first && symbols[end - 1].Letter != ' ') end--;
        return true;
    }

    float Gap(int at, int first)
    {
        if (at == first) return 0;
        var (a, b) = (symbols[at - 1], symbols[at]);
        return ReferenceEquals(a.Face, b.Face) ? a.Face.Between(a.Letter, b.Letter) * Size : 0;
    }
}
