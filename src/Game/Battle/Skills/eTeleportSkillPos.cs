namespace VIDA;

public enum eTeleportSkillPos : byte
{
    None,
    Back,
    Forward,
    Left,
    Right,
}
