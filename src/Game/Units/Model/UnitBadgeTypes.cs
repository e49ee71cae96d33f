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

    /// <summary>What the bag has to read brings it to a higher level.</summary>
    EnableLevelUp = 1 << 6,
}
