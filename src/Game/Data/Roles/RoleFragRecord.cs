namespace Fivelane.Game;

/// <summary>How a role is presented among the others, and what it costs. A text id of -1 means no text.</summary>
/// <param name="subtitleTextId">{0} in the text is the role's percentage.</param>
/// <param name="order">Where its icon is put before the row of icons is laid out.</param>
/// <param name="requiredFragments">Price in role fragments.</param>
public sealed record RoleFragRecord(int titleTextId, int subtitleTextId, string spriteName, int order, int requiredFragments);

/// <summary>From where the role page was asked for. It decides which role is shown first, and how one is put on.</summary>
public enum RoleFragOpenSource { None, MainUI, ResultUI, OutOfTest, FragPopupUI, ShoppingUI, ResultReceiveRoleFrag }

/// <summary>Sent along with <see cref="LocalMessageType.CC_OPEN_SELECT_ROLE_PAGE"/>.</summary>
public sealed record RoleFragOpenRequest(RoleFragOpenSource source, RoleKind role)
{
    /// <summary>For the role that is worn at this moment.</summary>
    public RoleFragOpenRequest(RoleFragOpenSource source) : this(source, BallDataModule.WornRole) { }
}

/// <summary>One step of the spring sale.</summary>
public readonly record struct SaleTier(int fragmentsOffered);
