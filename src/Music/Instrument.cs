namespace Fivelane.Music;

/// <summary>What is asked of an instrument for one note.</summary>
/// <param name="Pitch">MIDI number; 69 is 440 Hz</param>
/// <param name="Hold">seconds until the note is let go</param>
/// <param name="Force">0 to 1; hard notes are brighter, their loudness is the mix's business</param>
/// <param name="SlurFrom">semitones from this note to the one it is sung on from; 0 for a note struck anew</param>
/// <param name="Glide">seconds that this takes, or 0 for the usual</param>
/// <param name="Hand">-1 to 1: what is different this time, for nobody plays a note twice alike</param>
readonly record struct Stroke(double Pitch, double Hold, double Force, double SlurFrom = 0, double Glide = 0, double Hand = 0);

/// <summary>Turns a stroke on a patch into samples.</summary>
static class Instrument
{
    public static NoteSound Play(Patch patch, Stroke stroke, uint seed, SoundMemory memory)
    {
        var tones = patch.Layers.ConvertAll(l => new LayerTone(l, stroke, seed++));
        int apart = (int)(patch.RepeatAfter * AudioClip.Rate), length = tones.Max(static t => t.Length) + apart * (patch.Repeats - 1);
        var sound = new NoteSound(memory.Take(length), patch.Layers.Exists(static l => l.IsWide) ? memory.Take(length) : default);
        float gain = MathF.Pow(10, (float)patch.Trim / 20);
        for (int i = 0; i < patch.Repeats; i++, gain *= (float)patch.RepeatGain)
            foreach (var tone in tones)
                tone.AddTo(sound.Left.Span[(i * apart)..], sound.IsMono ? default : sound.OwnRight.Span[(i * apart)..], gain);
        foreach (var tone in patch.Body)
        {
            Answer(sound.Left.Span, tone, memory);
            if (!sound.IsMono) Answer(sound.OwnRight.Span, tone, memory);
        }
        return sound;
    }

    static void Answer(Span<float> sound, BodyTone tone, SoundMemory memory)
    {
        var filter = new SweepFilter();
        if (tone.Pass != FilterPass.Band)
        {
            filter.Run(sound, tone.Pass, tone.Hertz, tone.Sharpness);
            return;
        }
        var band = memory.Borrow(sound.Length);
        sound.CopyTo(band);
        filter.Run(band, FilterPass.Band, tone.Hertz, tone.Sharpness);
        Blocks.Add(sound, band, MathF.Pow(10, (float)tone.Decibels / 20) - 1);
    }
}
