namespace VIDA;

/// <summary>Whom a weather concerns, seen from the unit that called it.</summary>
public enum EWeatherTarget
{
    UnitAll = 0,
    Self = 1,
    SelfSide = 2,
    EnemySide = 3,
    NotSelf = 4,
    SelfSideNotSelf = 5,
}
