using System.Buffers.Binary;
using System.Runtime.CompilerServices;

namespace Fivelane.Engine;

/// <summary>
/// Stereo samples in little more than half their memory, which the ear can't tell from the plain ones. They lie in packets that can be read by
/// themselves: of each side the first two samples, then by how much each one strays from what those before it foretell.
/// </summary>
public sealed class PackedSound(int frames)
{
    /// <summary>Frames of a packet.</summary>
    public const int Packet = 32;

    const int Known = 2, Steps = Known * sizeof(short) + 1, Side = Steps + Packet - Known; // bytes; between samples and steps lies the key
    const int Farthest = sbyte.MaxValue;

    readonly byte[] packets = new byte[(frames + Packet - 1) / Packet * 2 * Side];

    public PackedSound(ReadOnlySpan<short> samples) : this(samples.Length / 2) => Write(0, samples);

    public int Frames => frames;

    /// <summary>
    /// Takes over samples, left and right in turn, from a packet's first frame on. What lies before or beyond the sound is dropped.
    /// </summary>
    public void Write(int frame, ReadOnlySpan<short> samples)
    {
        Span<short> side = stackalloc short[Packet];
        Span<byte> packed = stackalloc byte[2 * Side];
        for (; samples.Length > 0 && frame < frames; frame += Packet)
        {
            var now = samples[..Math.Min(2 * Packet, samples.Length)];
            samples = samples[now.Length..];
            if (frame < 0) continue;
            for (int s = 0; s < 2; s++)
            {
                side.Clear();
                for (int i = 0; i < now.Length / 2; i++) side[i] = now[2 * i + s];
                Pack(side, packed[(s * Side)..]);
            }
            packed.CopyTo(packets.AsSpan(frame / Packet * 2 * Side)); // at once: somebody may be listening
        }
    }

    /// <summary>Gives any stretch, left and right in turn. Before the beginning and after the end lies silence, or the sound once more.</summary>
    public void Read(int frame, Span<short> samples, bool isRound)
    {
        Span<short> packet = stackalloc short[2 * Packet];
        while (samples.Length > 0)
        {
            int at = isRound && frames > 0 ? (frame % frames + frames) % frames : frame, skipped = at % Packet, count;
            if (at >= 0 && at < frames)
            {
                count = Math.Min(Math.Min(Packet - skipped, frames - at), samples.Length / 2);
                Unpack(packets.AsSpan(at / Packet * 2 * Side, 2 * Side), packet);
                packet.Slice(2 * skipped, 2 * count).CopyTo(samples);
            }
            else
            {
                count = at < 0 ? Math.Min(-at, samples.Length / 2) : samples.Length / 2;
                samples[..(2 * count)].Clear();
            }
            samples = samples[(2 * count)..];
            frame += count;
        }
    }

    public short[] ToArray()
    {
        short[] samples = new short[2 * frames];
        Read(0, samples, isRound: false);
        return samples;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Pack(ReadOnlySpan<short> samples, Span<byte> side)
    {
        // How far the samples get from silence, from the one before, and from the line through two.
        int fromSilence = 0, fromLast = 0, fromLine = 0;
        for (int i = Known, rise = samples[1] - samples[0]; i < Packet; i++)
        {
            int next = samples[i] - samples[i - 1];
            fromSilence = Math.Max(fromSilence, Math.Abs((int)samples[i]));
            fromLast = Math.Max(fromLast, Math.Abs(next));
            fromLine = Math.Max(fromLine, Math.Abs(next - rise));
            rise = next;
        }
        int least = Math.Min(fromSilence, Math.Min(fromLast, fromLine)), best = least == fromSilence ? 0 : least == fromLast ? 1 : 2, fineness = 0;
        while (Farthest << fineness < least) fineness++;
        int half = (1 << fineness) >> 1, before = samples[0], last = samples[1];
        BinaryPrimitives.WriteInt16LittleEndian(side, samples[0]);
        BinaryPrimitives.WriteInt16LittleEndian(side[sizeof(short)..], samples[1]);
        side[Steps - 1] = (byte)(best << 4 | fineness);
        for (int i = Known; i < Packet; i++)
        {
            int foretold = Foretell(best, last, before), step = Math.Clamp((samples[i] - foretold + half) >> fineness, -Farthest, Farthest);
            side[Steps + i - Known] = (byte)step;
            (before, last) = (last, Go(foretold, step, fineness)); // as whoever reads it will have it, so that no error grows
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static void Unpack(ReadOnlySpan<byte> packed, Span<short> samples)
    {
        for (int s = 0; s < 2; s++)
        {
            var side = packed.Slice(s * Side, Side);
            int before = BinaryPrimitives.ReadInt16LittleEndian(side), last = BinaryPrimitives.ReadInt16LittleEndian(side[sizeof(short)..]);
            int kind = side[Steps - 1] >> 4, fineness = side[Steps - 1] & 15;
            (samples[s], samples[2 + s]) = ((short)before, (short)last);
            for (int i = Known; i < Packet; i++)
            {
                (before, last) = (last, Go(Foretell(kind, last, before), (sbyte)side[Steps + i - Known], fineness));
                samples[2 * i + s] = (short)last;
            }
        }
    }

    /// <summary>Silence, the last sample again, or the line through the last two.</summary>
    static int Foretell(int kind, int last, int before) => kind * last - (kind >> 1) * before;

    static int Go(int foretold, int step, int fineness) => Math.Clamp(foretold + (step << fineness), short.MinValue, short.MaxValue);
}
