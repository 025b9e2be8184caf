using System.Runtime.InteropServices;

namespace Fivelane.Tests;

/// <summary>
/// Lets this thread touch files as one who doesn't own the system: nothing is forbidden to the user who does,
/// and tests may run as him. On Linux alone.
/// </summary>
sealed class Stranger : IDisposable
{
    const uint Nobody = 65534;

    readonly int before = SetFileUser(Nobody);

    public void Dispose() => SetFileUser((uint)before);

    [DllImport("libc", EntryPoint = "setfsuid")]
    static extern int SetFileUser(uint user);
}
