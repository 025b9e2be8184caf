namespace Fivelane.Engine;

/// <summary>How heavy letters are.</summary>
public enum FontWeight { SemiBold = 600, Bold = 700, ExtraBold = 800 }
