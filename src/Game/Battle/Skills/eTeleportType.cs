namespace VIDA;

public enum eTeleportType : byte
{
    None,
    Only,
    BeforeSkill,
    AfterSkill,
}
