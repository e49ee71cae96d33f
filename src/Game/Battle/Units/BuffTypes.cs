/*
 * Sorts amounts by benefit, not sign; zero counts as Buff.
 */
namespace VIDA;

public enum BuffTypes : byte
{
    Buff,
    Debuff,
}
