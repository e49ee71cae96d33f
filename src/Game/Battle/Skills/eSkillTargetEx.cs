namespace VIDA;

public enum eSkillTargetEx : byte
{
    None,
    JumpInc,
    JumpOnly,
}
