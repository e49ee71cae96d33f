namespace VIDA;

public static partial class GameUtility
{
    public enum UnitSortModes
    {
        Time = 0,
        Level = 1,
        JobRank = 2,
        HP = 3,
        Atk = 4,
        Def = 5,
        Mag = 6,
        Mnd = 7,
        Rec = 8,
        Spd = 9,
        Total = 10,
        Awake = 11,
        Combination = 12,
        Rarity = 13,
        Name = 14,
        Dex = 15,
        Cri = 16,
        Luk = 17,
        Piece = 18,
    }

    public static void SortUnits(List<UnitData> units, UnitSortModes type, bool ascending, out int[]? sortValues, bool outputSortedValues) =>
        throw new NotImplementedException();
}
