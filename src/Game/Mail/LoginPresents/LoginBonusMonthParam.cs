namespace VIDA;

public enum LoginBonusMonthState : byte
{
    /// <summary>The day is still to come.</summary>
    None = 0,
    Received = 1,

    /// <summary>It was missed and can be made up.</summary>
    NotReceived = 2,

    /// <summary>It was missed, and no more days can be made up this month.</summary>
    ShortRecover = 3,
}

/// <summary>A day of a table of sign-in presents, counted from 1.</summary>
public sealed record LoginBonusMonthParam(LoginBonusMonthState State, int Day);

public class LoginBonusVIPBadge : Component
{
    public Label? VIPRank;
}
