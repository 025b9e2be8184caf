namespace Fivelane.Game;

/// <summary>Which of two offers the question is about whether to leave it. Sent with <see cref="LocalMessageType.CC_OPEN_RETAIN_VIEW"/>.</summary>
public enum RetainType { ClimbTower, PlayPackage }
