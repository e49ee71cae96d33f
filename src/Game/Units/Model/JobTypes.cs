/*
 * Job types by number; JobParam casts the record's integer straight to them.
 */
namespace VIDA;

public enum JobTypes
{
    None,
    Attacker,
    Defender,
    Healer,
    Supporter,
}
