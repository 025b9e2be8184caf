namespace Fivelane.Engine;

/// <summary>The window as the desktop treats it. What is asked for comes true some frames later, and maybe not quite.</summary>
interface ISystemWindow
{
    Area Place { get; set; }
    bool HasFocus { get; }
    bool IsMinimized { get; }
    bool IsMaximized { get; set; }

    /// <summary>A title line and edges to pull at.</summary>
    bool HasFrame { set; }

    /// <summary>No other window covers it, not even the system's bars.</summary>
    bool IsOnTop { set; }

    /// <summary>Writes down where the monitors are.</summary>
    void ListMonitors(List<Area> monitors);
}
