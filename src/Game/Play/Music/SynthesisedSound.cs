using System.Runtime.CompilerServices;
using System.Threading;
using System.Threading.Tasks;
using Fivelane.Music;

namespace Fivelane.Game;

/// <summary>What the libraries of tracks and sounds share: the texts they are played from, and a hand that plays them in the background.</summary>
static class SynthesisedSound
{
    /// <summary>What nobody could have heard, as long as anybody holds what it is for.</summary>
    static readonly ConditionalWeakTable<object, Action> missed = [];

    static MusicBook? book;

    static SynthesisedSound() => AudioOutput.DeviceChanged += CatchUp;

    /// <summary>Texts from downloads by their names; the others lie in the package.</summary>
    public static Dictionary<string, string> Texts { get; } = [];

    public static MusicBook Book =>
        book ??= new MusicBook(static name => Texts.GetValueOrDefault(name) ?? Assets.Load<DataAsset>("Music/" + name)?.Text);

    /// <summary>Plays something onto clips while the game goes on; without a sound device it waits for one.</summary>
    /// <param name="what">The newest wish for the same thing counts.</param>
    public static void Record(object what, Action record)
    {
        if (!AudioOutput.CanBeHeard)
        {
            missed.AddOrUpdate(what, record);
            return;
        }
        Task.Run(() =>
        {
            var thread = Thread.CurrentThread;
            thread.Priority = ThreadPriority.BelowNormal;
            try { record(); }
            catch (Exception e) { MainThread.Post(() => EngineLog.Error(e)); }
            finally
            {
                SystemMemory.GiveBack(); // a track is made of ten times its size
                thread.Priority = ThreadPriority.Normal;
            }
        });
    }

    static void CatchUp(bool isThere)
    {
        if (!isThere) return;
        var waiting = missed.ToArray();
        missed.Clear();
        foreach (var (what, record) in waiting)
            if (what is not AudioClip clip || clip.Exists()) Record(what, record);
    }
}
