namespace VIDA;

public enum EEventTrigger
{
    Stop,
    Dead,
    Initialized,
    ExecuteOnGrid,
    HpDownBorder,
    WdHpDownRate,
    WdHpDownValue,
    WdElapsedTurn,
    WdStandbyGrid,
    WdDeadUnit,
    WdUsedSkill,
}
