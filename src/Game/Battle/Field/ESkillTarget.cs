namespace VIDA;

public enum ESkillTarget : byte
{
    Self,
    SelfSide,
    EnemySide,
    UnitAll,
    NotSelf,
    GridNoUnit,
    ValidGrid,
    SelfSideNotSelf,
}
