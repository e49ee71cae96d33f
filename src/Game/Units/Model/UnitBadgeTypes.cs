namespace VIDA;

[Flags]
public enum UnitBadgeTypes
{
    EnableEquipment = 1 << 0,
    EnableAwaking = 1 << 1,
    EnableRarityUp = 1 << 2,
    EnableJobRankUp = 1 << 3,
    EnableClassChange = 1 << 4,
    EnableRune = 1 << 5,
}
