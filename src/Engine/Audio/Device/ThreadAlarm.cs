using System.Runtime.InteropServices;

namespace Fivelane.Engine;

/// <summary>Rouses a thread of a library that waits for the system, so that it looks around. Only Linux has threads that sleep for ever.</summary>
sealed class ThreadAlarm
{
    /// <summary>Numbers of the system's calls: who am I, and a signal for one thread.</summary>
    static readonly (nint Self, nint Signal) calls = RuntimeInformation.ProcessArchitecture == Architecture.Arm64 ? (178, 131) : (186, 234);

    /// <summary>Programs take no notice of this signal, but one that is listened to ends any wait.</summary>
    const int Continue = 18;

    static readonly PosixSignalRegistration? listener =
        OperatingSystem.IsLinux() ? PosixSignalRegistration.Create(PosixSignal.SIGCONT, static _ => { }) : null;

    readonly nint thread;

    ThreadAlarm(nint thread) => this.thread = thread;

    public static ThreadAlarm OfThisThread() => new(OperatingSystem.IsLinux() ? syscall(calls.Self, 0, 0, 0) : 0);

    /// <summary>A thread that has ended hears nothing.</summary>
    public void Ring()
    {
        if (listener is not null) syscall(calls.Signal, Environment.ProcessId, thread, Continue);
    }

    [DllImport("libc")]
    static extern nint syscall(nint number, nint first, nint second, nint third);
}
