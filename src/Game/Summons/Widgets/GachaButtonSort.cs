namespace VIDA;

/// <summary>Brings the tab of an everyday summon to the front while that is free.</summary>
public class GachaButtonSort : Component
{
    public const int Behind = 2;

    public GameManager.BadgeTypes BadgeType;

    /// <summary>Gems come before gold, and both before all that isn't free.</summary>
    public int Place => BadgeType switch
    {
        GameManager.BadgeTypes.RareGacha when GameManager.Instance.Player.CheckFreeGachaCoin() => 0,
        GameManager.BadgeTypes.GoldGacha when GameManager.Instance.Player.CheckFreeGachaGold() => 1,
        _ => Behind,
    };
}
