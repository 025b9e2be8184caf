using System.Runtime.CompilerServices;

namespace Fivelane.Music;

/// <summary>One layer of a note. Envelopes, pitch and filter are looked at anew every 64 samples.</summary>
sealed class LayerTone
{
    const int Step = 64;
    const double Silence = 0.003, Decades = 2.52; // -50 dB, and that in powers of ten
    const double Longest = 12;
    const double SlurTime = 0.035, SlurAttack = 0.03;
    const double HandHertz = 0.07, HandDepth = 0.25, HandCents = 3, HandAttack = 0.2; // how far one stroke differs from another
    const double Sway = 0.01; // loudness per cent of vibrato: breath and bow move both

    readonly PatchLayer layer;
    readonly Stroke stroke;
    readonly double hertz, attack, sweep, level, slide;
    readonly float[] left = new float[Step], right = new float[Step], wave = new float[Step], bend = new float[Step];
    readonly uint[] phases;
    readonly StringModel? strings;
    Noise noise;
    uint bender;
    SweepFilter filterLeft, filterRight;

    public LayerTone(PatchLayer l, Stroke stroke, uint seed)
    {
        (layer, this.stroke, noise) = (l, stroke, new Noise(seed));
        hertz = l.Hertz > 0 ? l.Hertz : 440 * Math.Pow(2, (stroke.Pitch - 69 + stroke.Hand * HandCents / 100) / 12) * l.Ratio;
        // A note sung on from another starts on its pitch, without a new breath or bow stroke.
        bool slurred = stroke.SlurFrom != 0;
        attack = (slurred ? Math.Max(l.Attack, SlurAttack) : l.Attack) * (1 + stroke.Hand * HandAttack);
        slide = stroke.Glide > 0 ? stroke.Glide : SlurTime;
        sweep = slurred ? l.SweepOctaves * 0.3 : l.SweepOctaves;
        level = slurred && l.Wave is null ? l.Level * 0.4 : l.Level;
        if (l.IsString) strings = new StringModel(hertz, l.Fall, l.Damping, l.Pick, stroke.Force, seed);
        double seconds = l.RingsOut ? attack + l.Fall * Decades : stroke.Hold + l.Release * Decades;
        Length = ((int)(Math.Min(seconds, Longest) * AudioClip.Rate) / Step + 1) * Step;
        // Neighbours start a little apart: together they would sweep like a jet, far apart they would cancel.
        phases = [.. Enumerable.Range(0, l.Stack).Select(static i => (uint)(0.17 * i * uint.MaxValue))];
    }

    public int Length { get; }

    double Brightness => stroke.Force - 0.7;

    /// <summary>Adds the tone to a sound; without a right side only the left one is made.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void AddTo(Span<float> toLeft, Span<float> toRight, float gain)
    {
        double loudness = level * gain / Math.Sqrt(0.75 + 0.25 * layer.Stack);
        float from = 0;
        for (int start = 0; start < Length; start += Step)
        {
            double time = (double)start / AudioClip.Rate;
            if (layer.Wave is not null) Oscillate(layer.Wave, time);
            else if (strings is not null) strings.Run(left);
            else for (int i = 0; i < Step; i++) left[i] = noise.Next();
            if (layer.Pass != FilterPass.All) Sieve(time);
            if (layer.Drive > 0)
            {
                Saturate(left);
                if (layer.IsWide) Saturate(right);
            }
            double next = time + (double)Step / AudioClip.Rate;
            float to = (float)(loudness * Math.Max(0, Envelope(next) - Silence) * (1 + Sway * Vibrato(next)));
            AddFaded(toLeft.Slice(start, Step), left, from, to);
            if (!toRight.IsEmpty) AddFaded(toRight.Slice(start, Step), layer.IsWide ? right : left, from, to);
            from = to;
        }
    }

    static void AddFaded(Span<float> output, float[] source, float from, float to)
    {
        Span<Vector<float>> sums = Blocks.Vectors(output), more = Blocks.Vectors(source);
        float slope = (to - from) / Step;
        Vector<float> gain = Vector.CreateSequence(from, slope), rise = new(slope * Vector<float>.Count);
        for (int i = 0; i < sums.Length; i++, gain += rise) sums[i] += more[i] * gain;
    }

    double Envelope(double time)
    {
        if (!layer.RingsOut && time > stroke.Hold) return Envelope(stroke.Hold) * Math.Pow(10, -(time - stroke.Hold) / layer.Release);
        if (time < attack) return time / attack;
        return layer.IsString ? 1 : layer.Hold + (1 - layer.Hold) * Math.Pow(10, -(time - attack) / layer.Fall);
    }

    /// <summary>Cents above the note; it sets in gently and hurries a little as it grows.</summary>
    double Vibrato(double time)
    {
        double since = time - layer.VibratoAfter * (1 - 0.3 * stroke.Hand);
        if (layer.VibratoCents == 0 || since <= 0) return 0;
        double depth = layer.VibratoCents * (1 + HandDepth * stroke.Hand) * Math.Min(1, 2.5 * since);
        return depth * Math.Sin(2 * Math.PI * layer.VibratoHertz * (1 + HandHertz * stroke.Hand) * since * (0.94 + 0.06 * Math.Min(1, since)));
    }

    void Oscillate(Waveform shape, double time)
    {
        Array.Clear(left);
        Array.Clear(right);
        double now = hertz;
        if (layer.DropSemitones != 0) now *= Math.Pow(2, layer.DropSemitones * Math.Pow(10, -time / layer.DropTime) / 12);
        if (stroke.SlurFrom != 0 && layer.Hertz == 0) now *= Math.Pow(2, stroke.SlurFrom * Math.Pow(10, -time / slide) / 12);
        if (layer.VibratoCents > 0) now *= Math.Pow(2, Vibrato(time) / 1200);
        bool bends = layer.BendIndex > 0;
        if (bends)
        {
            double index = layer.BendRest + (layer.BendIndex - layer.BendRest) * Math.Pow(10, -time / layer.BendFall);
            Run(Waveform.Sine.TableFor(440), ref bender, now * layer.BendRatio, default, bend);
            for (int i = 0; i < Step; i++) bend[i] *= (float)(index * (1 + Brightness) / (2 * Math.PI));
        }
        float[] table = shape.TableFor(hertz);
        for (int n = 0; n < layer.Stack; n++)
        {
            // The note itself stands in the middle; fainter neighbours lie around it, in pitch and place.
            double side = n == 0 ? 0 : (n + 1) / 2 / (double)(layer.Stack / 2) * (n % 2 == 0 ? -1 : 1), place = layer.Width * side;
            float loud = n == 0 ? 1 : 0.5f;
            Run(table, ref phases[n], now * Math.Pow(2, side * layer.Cents / 1200), bends ? bend : default, wave);
            Blocks.Add(left, wave, layer.IsWide ? loud * (float)Math.Sqrt(1 - place) : loud);
            if (layer.IsWide) Blocks.Add(right, wave, loud * (float)Math.Sqrt(1 + place));
        }
    }

    /// <summary>Writes a stretch of an oscillator, its phase bent by another one's output.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Run(float[] table, ref uint phase, double hertz, ReadOnlySpan<float> bend, Span<float> wave)
    {
        const int shift = 32 - Waveform.Bits;
        const float part = 1f / (1 << shift), turn = 4294967296f;
        uint step = (uint)(hertz / AudioClip.Rate * turn), at = phase;
        for (int i = 0; i < wave.Length; i++, at += step)
        {
            uint p = bend.IsEmpty ? at : at + (uint)(long)(bend[i] * turn);
            int index = (int)(p >> shift);
            float x = table[index];
            wave[i] = x + (table[index + 1] - x) * ((int)(p & ((1u << shift) - 1)) * part);
        }
        phase = at;
    }

    void Sieve(double time)
    {
        double octaves = sweep * Math.Pow(10, -time / layer.SweepTime) + layer.Track * (stroke.Pitch - 60) / 12 + Brightness * 1.5;
        double cutoff = Math.Clamp(layer.Cutoff * Math.Pow(2, octaves), 30, 18000);
        filterLeft.Run(left, layer.Pass, cutoff, layer.Resonance);
        if (layer.IsWide) filterRight.Run(right, layer.Pass, cutoff, layer.Resonance);
    }

    void Saturate(float[] block)
    {
        float drive = 1 + (float)layer.Drive, rest = 1 / MathF.Sqrt(drive);
        for (int i = 0; i < block.Length; i++)
        {
            float x = Math.Clamp(block[i] * drive, -3, 3);
            block[i] = x * (27 + x * x) / (27 + 9 * x * x) * rest;
        }
    }
}
