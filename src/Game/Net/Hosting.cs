namespace VIDA;

/// <summary>
/// On whose server the game plays. That decides whom a player can reach from here, and so what screens offer. <see cref="Network.Hosting"/> knows it.
/// </summary>
[Flags]
public enum Hosting
{
    /// <summary>Somebody runs it for all players, has a site and reads letters.</summary>
    Operated = 1,

    /// <summary>It is part of this game, and nobody else can come in.</summary>
    Alone = 2,

    /// <summary>It is part of this game, and friends can come in.</summary>
    Open = 4,

    /// <summary>It is part of a friend's game, which may be closed at any time.</summary>
    AtFriends = 8,

    /// <summary>The player's crew lies on this computer.</summary>
    AtHome = Alone | Open,

    /// <summary>Others play there, so codes, numbers and invitations lead to somebody.</summary>
    WithOthers = Operated | Open | AtFriends,
}
