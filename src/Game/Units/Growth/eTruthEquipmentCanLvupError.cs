/*
 * Reasons against a level-up, one bit each, so that several combine: NotEnoughZenny |
 * NotEnoughItem is 12.
 */
namespace VIDA;

[Flags]
public enum eTruthEquipmentCanLvupError
{
    NoError = 0,
    AlreadyLvMax = 1 << 0,
    CommingSoon = 1 << 1,
    NotEnoughZenny = 1 << 2,
    NotEnoughItem = 1 << 3,
}
