/*
 * Sorts lists of units in place by a value that ValueOf reads for the chosen mode. One overload
 * computes all values beforehand, hands them to the caller and settles ties by a chain of
 * comparisons. The other compares directly, follows the asked direction and settles ties by
 * UniqueID. Time leaves the list as it is in both.
 */
namespace VIDA;

/// <summary>Sorts units for lists: the highest value first, and a fixed chain of further values for equal ones.</summary>
public static partial class GameUtility
{
    /// <summary>
    /// The modes offered for choice, in this order. Rec, Dex, Cri, Luk and Piece are absent, and
    /// ValueOf has no value for them.
    /// </summary>
    public static readonly UnitSortModes[] UnitSortMenuItems =
    [
        UnitSortModes.Time, UnitSortModes.Level, UnitSortModes.JobRank, UnitSortModes.HP, UnitSortModes.Atk, UnitSortModes.Def,
        UnitSortModes.Mag, UnitSortModes.Mnd, UnitSortModes.Spd, UnitSortModes.Total, UnitSortModes.Awake, UnitSortModes.Combination,
        UnitSortModes.Rarity, UnitSortModes.Name,
    ];

    /// <summary>
    /// Sorts a list in place. <paramref name="sortValues"/> holds the units' values in their old order, or in the new one if asked.
    /// </summary>
    public static void SortUnits(List<UnitData> units, UnitSortModes type, bool ascending, out int[] sortValues, bool outputSortedValues = false)
    {
        // Time returns right after this, so its values are all 0.
        sortValues = new int[units.Count];
        if (type == UnitSortModes.Time) return;
        // Each key is read once and travels with its unit, so the values can be given out in
        // either order.
        var pairs = units.ConvertAll(u => new SortKeyValue<UnitData, int> { mValue = u, mKey = ValueOf(u, type) });
        for (int i = 0; i < pairs.Count; i++) sortValues[i] = pairs[i].mKey;

        // The positions count: the RemoveAt below picks 0, 1 or 2 for level, rarity and job rank,
        // so a change of order must be made there too.
        List<Comparison<UnitData>> chain =
            [UnitData.CompareTo_Lv, UnitData.CompareTo_Rarity, UnitData.CompareTo_JobRank, UnitData.CompareTo_RarityMax, UnitData.CompareTo_RarityInit];
        if (type is UnitSortModes.Level or UnitSortModes.Rarity or UnitSortModes.JobRank)
            chain.RemoveAt(type switch { UnitSortModes.Level => 0, UnitSortModes.Rarity => 1, _ => 2 }); // the key says it already
        pairs.Sort(Compare);
        // Levels 10 and 30 give units in the order 30, 10. The values stay 10, 30 unless sorted
        // output is asked for, which overwrites them here.
        for (int i = 0; i < pairs.Count; i++)
        {
            units[i] = pairs[i].mValue;
            if (outputSortedValues) sortValues[i] = pairs[i].mKey;
        }

        int Compare(SortKeyValue<UnitData, int> a, SortKeyValue<UnitData, int> b)
        {
            // Compares b with a, which puts the higher key first. For Name all keys are 0, so the
            // chain below decides.
            if (a.mKey != b.mKey) return b.mKey.CompareTo(a.mKey);
            foreach (var next in chain)
                if (next(a.mValue, b.mValue) is not 0 and var order) return order;
            // The last resort, with the later UnitID first. List.Sort isn't stable, so units equal
            // even in this may change places.
            return string.Compare(b.mValue.UnitID, a.mValue.UnitID, StringComparison.InvariantCulture);
        }
    }

    /// <summary>Sorts by one value alone, then by the age of the units.</summary>
    public static void SortUnits(List<UnitData> units, UnitSortModes type, bool ascending)
    {
        // These modes leave the list untouched. The last test goes by the enum's numbers and
        // catches all after Rarity, so a sortable mode added there must be let through.
        if (type is UnitSortModes.Time or UnitSortModes.Rec or UnitSortModes.Name or > UnitSortModes.Rarity) return;
        units.Sort((a, b) =>
        {
            int order = ValueOf(a, type).CompareTo(ValueOf(b, type));
            // Only the value follows the direction; among equals the lower UniqueID comes first
            // either way.
            return order == 0 ? a.UniqueID.CompareTo(b.UniqueID) : ascending ? order : -order;
        });
    }

    /// <summary>
    /// A unit without a current job has rank 0. Total leaves out HP, and modes without an arm give
    /// 0, which makes all units equal.
    /// </summary>
    private static int ValueOf(UnitData unit, UnitSortModes type)
    {
        var status = unit.Status.param;
        return type switch
        {
            UnitSortModes.Level => unit.Lv,
            UnitSortModes.JobRank => unit.CurrentJob?.Rank ?? 0,
            UnitSortModes.HP => status.hp,
            UnitSortModes.Atk => status.atk,
            UnitSortModes.Def => status.def,
            UnitSortModes.Mag => status.mag,
            UnitSortModes.Mnd => status.mnd,
            UnitSortModes.Spd => status.spd,
            UnitSortModes.Total => status.atk + status.def + status.mag + status.mnd + status.spd + status.dex + status.cri + status.luk,
            UnitSortModes.Awake => unit.AwakeLv,
            UnitSortModes.Combination => unit.GetCombination(),
            UnitSortModes.Rarity => unit.Rarity,
            _ => 0,
        };
    }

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
}
