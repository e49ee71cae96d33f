namespace VIDA;

public static class AIUtility
{
    private const EUnitCondition Helpful = EUnitCondition.DisableKnockback | EUnitCondition.DisableDebuff | EUnitCondition.Fast | EUnitCondition.AutoHeal |
                                           EUnitCondition.GoodSleep | EUnitCondition.AutoJewel;

    /// <summary>Whether the condition does harm.</summary>
    public static bool IsFailCondition(EUnitCondition condition) => (condition & Helpful) == 0;

    /// <summary>Whether it serves the first unit to bring the condition upon the other.</summary>
    public static bool IsFailCondition(Unit self, Unit target, EUnitCondition condition) =>
        IsFailCondition(condition) == BattleCore.CheckEnemySide(self, target);
}
