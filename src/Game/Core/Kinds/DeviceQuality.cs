namespace Fivelane.Game;

/// <summary>How much a device can show; the lowest is poor.</summary>
public enum DeviceQuality { Pour, Low, High }
