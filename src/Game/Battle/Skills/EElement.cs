/*
 * These numbers index ElementParam and shift bits in ElementSet: keep their order.
 */
namespace VIDA;

public enum EElement : byte
{
    None,
    Fire,
    Water,
    Wind,
    Thunder,
    Shine,
    Dark,
}
