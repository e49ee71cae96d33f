/*
 * What a cover is counted by; ProtectSkillParam casts raw data numbers to it, so the order must
 * stay.
 */
namespace VIDA;

public enum ProtectTypes : byte
{
    None,
    Turn,
    UseCount,
    Hp,
    MAX,
}
