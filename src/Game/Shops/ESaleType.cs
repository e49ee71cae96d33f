namespace VIDA;

/// <summary>What a shop is paid with.</summary>
public enum ESaleType
{
    Gold = 0,
    Coin = 1,
    TourCoin = 2,
    ArenaCoin = 3,
    PiecePoint = 4,
    MultiCoin = 5,
    EventCoin = 6,
    Coin_P = 7, // bought coins only
}
