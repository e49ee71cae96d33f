/*
 * Tests how filter and sort settings are stored and read, and how they pick cards and units.
 * Settings are switches named by a major and a minor key, kept as text under one preference key.
 * The selection tests write filter groups into the JSON master data, load it, and only then load
 * the settings and switch conditions on. Within a group one matching condition is enough, but
 * every group with something switched on must be met.
 */
namespace VIDA.Tests.Units;

public class FilterTests : UnitTest
{
    [Fact]
    public void Stored_switches_are_read_as_far_as_they_make_sense()
    {
        // "g2" and the empty key lack a minor part and are dropped, with an error each. Value 2
        // reads as off, and a third part as in "g3:x:y" is ignored.
        PlayerPrefsUtility.SetString("K", """
            {"list":[{"key":"g1:a","value":1},{"key":"g1:b","value":2},{"key":"g2","value":1},{"key":"","value":1},{"key":"g3:x:y","value":1}]}
            """);

        var prefs = FilterUtility.FilterPrefs.Load("K");

        Assert.Equal(["g1:a True", "g1:b False", "g3:x True"], prefs.FilterPrefsDataList.Select(data => $"{data.Key} {data.Value}"));
        Assert.Equal(2, Errors.Count());
    }

    [Theory]
    [InlineData("{\"list\":[{")]
    [InlineData("[]")]
    [InlineData("null")]
    public void Damaged_settings_count_as_none(string text)
    {
        // Text cut short, a list in place of an object and a bare null all load as empty settings
        // instead of throwing.
        PlayerPrefsUtility.SetString("K", text);

        Assert.Empty(FilterUtility.FilterPrefs.Load("K").FilterPrefsDataList);
        Assert.True(SortUtility.SortRunePrefs.Load("K").PrefsKeyWasNotFound);
    }

    [Fact]
    public void Sort_settings_come_back_as_they_were_kept()
    {
        var prefs = SortUtility.SortPrefs.Load("K");
        // Asking for an unknown switch creates it, turned off. The loops thus make six entries,
        // g1:a to g3:b, at the indices 0 to 5.
        foreach (string major in new[] { "g1", "g2", "g3" })
            foreach (string minor in new[] { "a", "b" }) prefs.GetValue(major, minor);
        prefs.SetAscending(true);
        prefs.SetValueAll("g1", true);
        prefs.SetValue(1, false);
        // Index 6 lies past the last entry and changes nothing, while index 1 above turned off
        // g1:b.
        prefs.SetValue(6, true);
        // Removal comes after the calls by index, because it moves the later entries up.
        prefs.RemoveKeys(data => data.m_MajorKey == "g2");
        SortUtility.SortPrefs.Save(prefs);

        var kept = SortUtility.SortPrefs.Load("K");

        Assert.True(kept.IsAscending);
        Assert.Equal(["g1:a True", "g1:b False", "g3:a False", "g3:b False"], kept.SortPrefsDataList.Select(data => $"{data.Key} {data.m_Value}"));
    }

    /// <summary>
    /// "sea land" lets a card through with either group. "rare1 sea" finds none: HILL has the
    /// rarity but belongs to LAND, and COAST has the group but rarity 0.
    /// </summary>
    [Theory]
    [InlineData("", "TOWN COAST HILL")] // nothing on leaves nothing out
    [InlineData("sea", "COAST")]
    [InlineData("sea land", "COAST HILL")]
    [InlineData("rare1", "HILL")]
    [InlineData("rare1 sea", "")]
    public void Cards_pass_by_what_is_switched_on(string on, string expected)
    {
        Json.FilterConceptCard =
        [
            new JSON_FilterConceptCardParam
            {
                iname = "RARITY", filter_type = (int)eConceptCardFilterTypes.Rarity,
                cnds =
                [
                    new JSON_FilterConceptCardConditionParam { cnds_iname = "rare0" },
                    new JSON_FilterConceptCardConditionParam { cnds_iname = "rare1", rarity = 1 },
                ],
            },
            new JSON_FilterConceptCardParam
            {
                iname = "GROUP", filter_type = (int)eConceptCardFilterTypes.CardGroup,
                cnds =
                [
                    new JSON_FilterConceptCardConditionParam { cnds_iname = "sea", card_group = "SEA" },
                    new JSON_FilterConceptCardConditionParam { cnds_iname = "land", card_group = "LAND" },
                ],
            },
        ];
        Json.ConceptCard =
        [
            new JSON_ConceptCardParam { iname = "TOWN", lvcap = 1 },
            new JSON_ConceptCardParam { iname = "COAST", lvcap = 1, concept_card_groups = ["SEA", "LAND"] },
            new JSON_ConceptCardParam { iname = "HILL", lvcap = 1, rare = 1, concept_card_groups = ["LAND"] },
        ];
        LoadMaster();
        var prefs = FilterConceptCardPrefs.Load();
        // Both groups start with everything off, so the result depends only on the names in the
        // test data.
        prefs.AllOff("RARITY");
        prefs.AllOff("GROUP");
        // Splitting an empty string gives one empty name. It matches no condition, so nothing is
        // switched on.
        foreach (string name in on.Split(' ')) prefs.SetValue(name.StartsWith("rare") ? "RARITY" : "GROUP", name, true);

        // Ids count from 1, and the order of the master data is kept, which the expected text
        // relies on.
        var shown = Json.ConceptCard.Select((card, i) => Card(card.iname, i + 1)).Where(card => card.Filter(prefs)).Select(card => card.Param.iname);

        Assert.Equal(expected, string.Join(' ', shown));
    }

    /// <summary>
    /// "4 5" accepts either rarity, but "4 she" leaves nobody, as the one woman has rarity 5.
    /// </summary>
    [Theory]
    [InlineData("", "FOUR_HE FIVE_HE FIVE_SHE")]
    [InlineData("5", "FIVE_HE FIVE_SHE")]
    [InlineData("4 5", "FOUR_HE FIVE_HE FIVE_SHE")]
    [InlineData("5 she", "FIVE_SHE")]
    [InlineData("4 she", "")]
    public void Units_meet_a_condition_of_every_group_that_has_any_on(string on, string expected)
    {
        Json.FilterUnit =
        [
            new JSON_FilterUnitParam
            {
                iname = "RARITY", filter_type = (int)eFilterUnitTypes.RarityIni,
                cnds = [new JSON_FilterUnitConditionParam { cnds_iname = "4", rarity_ini = 4 }, new JSON_FilterUnitConditionParam { cnds_iname = "5", rarity_ini = 5 }],
            },
            new JSON_FilterUnitParam
            {
                iname = "SEX", filter_type = (int)eFilterUnitTypes.Sex,
                cnds = [new JSON_FilterUnitConditionParam { cnds_iname = "she", sex = (int)ESex.Female }],
            },
        ];
        LoadMaster();
        var filter = FilterUtility.Load_UnitFilter();
        // An empty list again gives one empty name, here set under RARITY, where no condition
        // bears it.
        foreach (string name in on.Split(' ')) filter.SetValue(name == "she" ? "SEX" : "RARITY", name, true);
        UnitParam[] units =
        [
            new() { iname = "FOUR_HE", rare = 4, sex = ESex.Male }, new() { iname = "FIVE_HE", rare = 5, sex = ESex.Male }, new() { iname = "FIVE_SHE", rare = 5, sex = ESex.Female },
        ];

        Assert.Equal(expected, string.Join(' ', units.Where(unit => FilterUtility.MatchCondition(unit, filter)).Select(static unit => unit.iname)));
    }

    /// <summary>
    /// Builds a card by deserializing it, which ties it to its master data by iname, so LoadMaster
    /// has to run first.
    /// </summary>
    private static ConceptCardData Card(string iname, int id)
    {
        var card = new ConceptCardData();
        card.Deserialize(new JSON_ConceptCard { iid = id, iname = iname });
        return card;
    }
}
