using System.Threading;
using System.Threading.Tasks;
using Fivelane.Music;

namespace Fivelane.Game;

/// <summary>What the libraries of tracks and sounds share: the texts they are played from, and a hand that plays them in the background.</summary>
static class SynthesisedSound
{
    static MusicBook? book;

    /// <summary>Texts from downloads by their names; the others lie in the package.</summary>
    public static Dictionary<string, string> Texts { get; } = [];

    public static MusicBook Book =>
        book ??= new MusicBook(static name => Texts.GetValueOrDefault(name) ?? Assets.Load<DataAsset>("Music/" + name)?.Text);

    /// <summary>Plays something onto clips while the game goes on; without a sound device nobody would hear it.</summary>
    public static void Record(Action record)
    {
        if (!AudioOutput.CanBeHeard) return;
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
}
