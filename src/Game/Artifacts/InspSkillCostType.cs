namespace VIDA;

public enum InspSkillCostType
{
    GOLD = 0,
    COIN = 1,
    COIN_P = 2, // bought coins only
}
