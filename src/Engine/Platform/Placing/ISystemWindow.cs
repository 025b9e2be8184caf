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

    /// <summary>
    /// Has the system's bars give way to a window that fills the monitor without a frame, until it has one again. Only heard while it has the focus.
    /// </summary>
    void HoldFull();

    /// <summary>Writes down where the monitors are.</summary>
    void ListMonitors(List<Area> monitors);
}
