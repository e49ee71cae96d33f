/*
 * Checks SortUnits and the conversion between the sort modes of GameUtility and the sections of
 * UnitListSortWindow. The units come from the same record and differ only in id, level and rarity,
 * so that ties can be provoked.
 */
using Modes = VIDA.GameUtility.UnitSortModes;
using Sections = VIDA.UnitListSortWindow.SelectType;

namespace VIDA.Tests.Units;

public sealed class UnitSortingTests : UnitTest
{
    [Theory]
    [InlineData(Modes.Level, "2 3 1 4", "30 30 10 5")]
    [InlineData(Modes.Name, "2 3 1 4", "0 0 0 0")]
    [InlineData(Modes.Rarity, "2 1 4 3", "4 3 3 2")]
    [InlineData(Modes.Time, "1 2 3 4", "0 0 0 0")]
    public void Equal_values_leave_it_to_level_and_rarity(Modes mode, string order, string values)
    {
        List<UnitData> units = [Unit(1, level: 10, rarity: 3), Unit(2, 30, 4), Unit(3, 30, 2), Unit(4, 5, 3)];
        // Units 2 and 3 tie at level 30 and rarity 4 goes before 2; units 1 and 4 tie at rarity 3
        // and level 10 goes before 5. The keys come back in the sorted order.
        GameUtility.SortUnits(units, mode, false, out int[] keys, outputSortedValues: true);
        Assert.Equal((order, values), (string.Join(' ', units.Select(u => u.UniqueID)), string.Join(' ', keys)));
    }

    [Theory]
    [InlineData(Modes.JobRank, Sections.JOBRANK, Modes.JobRank)]
    [InlineData(Modes.Luk, Sections.LUK, Modes.Luk)]
    [InlineData(Modes.Rec, Sections.NONE, Modes.Time)]
    [InlineData(Modes.Piece, Sections.NONE, Modes.Time)]
    [InlineData((Modes)64, Sections.NONE, Modes.Time)]
    public void Orders_of_one_list_are_known_to_the_other(Modes mode, Sections section, Modes back)
    {
        Assert.Equal(section, UnitListSortWindow.ConvertSortMode(mode));
        // A mode without a section becomes NONE, which leads back to Time and not to the mode it
        // came from.
        Assert.Equal(back, UnitListSortWindow.ConvertSelectType(section));
    }

    private UnitData Unit(long id, int level, int rarity)
    {
        // A level takes 100 points, so level 30 is 2900.
        var record = Record(exp: (level - 1) * 100);
        (record.iid, record.rare) = (id, rarity);
        return Read(record);
    }
}
