namespace Fivelane.Engine;

/// <summary>A sound device that was opened. It may be gone at any time, and says nothing then.</summary>
interface ISoundDevice
{
    /// <summary>Seconds from the mixer to the ear, as far as the system tells.</summary>
    double Delay { get; }

    /// <summary>How often it has asked for samples.</summary>
    int Requests { get; }

    /// <summary>May take long, or never end.</summary>
    void Close();
}
