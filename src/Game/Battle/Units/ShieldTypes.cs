/*
 * Kinds of shield in one byte; MAX comes last and equals the number of entries before it, 4.
 */
namespace VIDA;

public enum ShieldTypes : byte
{
    None,
    UseCount,
    Hp,
    Limitter,
    MAX,
}
