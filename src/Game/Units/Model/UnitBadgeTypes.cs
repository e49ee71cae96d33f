namespace VIDA;

[Flags]
public enum UnitBadgeTypes
{
    /// <summary>A member of the story's party would be clearly better with what lies in the bag.</summary>
    EnableEquipment = 1 << 0,
    EnableAwaking = 1 << 1,
    EnableRarityUp = 1 << 2,
    EnableJobRankUp = 1 << 3,
    EnableClassChange = 1 << 4,
}
