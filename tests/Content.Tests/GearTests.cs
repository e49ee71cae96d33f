/*
 * Checks gear mostly by its effect in battle: Fighters dresses the crew, starts a battle and
 * returns the status of the player's side by unit, and a test compares the results of several such
 * battles. Each battle in a comparison changes one thing, so a difference can be laid to that
 * thing. The other tests need no battle: they ask the sort keys of runes, the buffs of artifacts
 * and the artifact filter directly. The constructor loads the tables that all of them draw on.
 */
using VIDA;

namespace Content.Tests;

/// <summary>What runes and cards do for those who fight, and how artifacts are found among many.</summary>
public sealed class GearTests : WorldTest
{
    private const string Renn = "UN_V2_RENN", Guest = "UN_V2_SABET", Quest = "QE_ST_01_01";
    private const int Ripe = 1_000_000;

    public GearTests() => LoadTables();

    [Theory]
    [InlineData(0, 0)]
    [InlineData(2, 0)]
    [InlineData(3, 10)]
    [InlineData(5, 10)]
    [InlineData(6, 20)]
    public void Each_three_runes_of_a_set_strengthen_their_wearer(int worn, int percent)
    {
        const int each = 10;
        int bare = Fighters(static _ => { })[Renn].mag;
        int dressed = Fighters(renn => renn.runes = [.. Enumerable.Range(1, worn).Select(static place => new Json_RuneData
        {
            iid = place, iname = $"RN_LANTERN_{place}", slot = place, unit_id = 1, state = new() { basic = new() { iname = "RB_LANTERN", val = each }, evo = [] },
        })])[Renn].mag;
        // The runes' flat values are added first and the set's percentage then raises the sum,
        // rounded down. With a bare value of 100, three runes give (100 + 30) * 110 / 100 = 143.
        // Five runes still earn 10 percent, because only full threes count.
        Assert.Equal((bare + worn * each) * (100 + percent) / 100, dressed);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Every_order_of_runes_tells_some_of_them_apart()
    {
        // The four differ in set, iid, enforce and evo, but share their slot and their basic
        // value.
        RuneData[] runes = [.. new[] { "EMBER", "TIDE", "LANTERN", "FEATHER" }.Select(static (set, i) =>
        {
            var rune = new RuneData();
            rune.Deserialize(new Json_RuneData { iid = i, iname = $"RN_{set}_1", slot = 1, enforce = i, evo = i, state = new() { basic = new() { iname = "RB_" + set, val = 10 }, evo = [] } });
            return rune;
        })];
        Assert.NotEmpty(SortUtility.RuneSortConditions);
        // An order whose first key is the same for all four would sort nothing, so one distinct
        // key is a failure.
        Assert.All(SortUtility.RuneSortConditions, order => Assert.NotEqual(1, runes.Select(rune => rune.GetSortData(order.sort_type, true)[0]).Distinct().Count()));
        Assert.Empty(Errors);
    }

    /// <summary>The picture of the first crew gives all of them health in battle, and speed once it is fully grown. Sabet came later.</summary>
    [Fact]
    public void A_card_serves_the_whole_group_of_its_keeper_and_the_more_the_riper_it_is()
    {
        // Each crew differs from the one before in one point: the card itself, then five
        // awakenings, then experience. Health must rise with the first two and speed with the
        // last.
        var (bare, young, awake, ripe) = (Fighters(static _ => { }), With(0, 0), With(0, 5), With(Ripe, 5));
        foreach (string unit in bare.Keys.Where(static unit => unit != Renn))
        {
            bool isServed = unit != Guest;
            // The unit's name stands in both tuples only so that a failure tells whom it concerns.
            Assert.Equal((unit, isServed, isServed, isServed), (unit, young[unit].hp > bare[unit].hp, awake[unit].hp > young[unit].hp, ripe[unit].spd > awake[unit].spd));
        }
        Assert.Empty(Errors);

        static Dictionary<string, StatusParam> With(int exp, int awakenings) =>
            Fighters(renn => renn.concept_cards = [new JSON_ConceptCard { iid = 1, iname = "CC_FIRST_CREW", exp = exp, plus = awakenings }]);
    }

    /// <summary>Renn leads by a picture of a town. Linya has one too, Elspeth one of the wilds, and Sabet none.</summary>
    [Fact]
    public void A_leaders_card_serves_those_whose_own_is_of_its_kind_and_the_more_the_riper_theirs_are()
    {
        // From alone to led only Renn's leaderskill changes, from led to ripe only the awakenings
        // of Linya's and Elspeth's cards. Renn's own card is the same in the last two, yet Renn
        // must gain there too: what the served get grows with the cards of others.
        var (alone, led, ripe) = (With(leads: 0, awakenings: 0), With(leads: 1, awakenings: 0), With(leads: 1, awakenings: 5));
        foreach (var (unit, isServed) in new[] { (Renn, true), ("UN_V2_LINYA", true), ("UN_V2_ELSPETH", false), (Guest, false) })
            Assert.Equal((unit, isServed, isServed), (unit, led[unit].mag > alone[unit].mag, ripe[unit].mag > led[unit].mag));
        Assert.Empty(Errors);

        static Dictionary<string, StatusParam> With(int leads, int awakenings) => Fighters(
            renn => renn.concept_cards = [new JSON_ConceptCard { iid = 1, iname = "CC_NOON", exp = Ripe, plus = 5, leaderskill = leads }],
            ("UN_V2_LINYA", new() { iid = 2, iname = "CC_KILN", plus = awakenings }), ("UN_V2_ELSPETH", new() { iid = 3, iname = "CC_SHEEP", plus = awakenings }));
    }

    /// <summary>Some give more to those of one element, job or home. Their pages speak to whoever wears them.</summary>
    [Fact]
    public void An_artifacts_page_promises_its_wearer_what_he_gets_and_nobody_what_only_some_get()
    {
        Prepare(Quest, level: 80);
        var ripe = GameManager.Instance.MasterParam.Artifacts!.Where(ArtifactParam.IsDetachableArtifact).Select(static (param, i) =>
        {
            var artifact = new ArtifactData();
            artifact.Deserialize(new Json_Artifact { iid = i + 1, iname = param.iname, rare = param.raremax });
            return artifact;
        });
        var promises = new HashSet<(string Artifact, string Values)>();
        foreach (var artifact in ripe)
            foreach (var unit in GameManager.Instance.Player.Units!.Where(unit => artifact.CheckEnableEquip(unit, unit.JobIndex)))
            {
                string[] promised = Promised(artifact, unit);
                var given = unit.TryArtifacts([artifact]);
                // Compares which kinds of status change, not by how much. Both lists follow the
                // order of the enum, so equal sets give equal strings.
                Assert.Equal((artifact.ArtifactParam!.name, unit.UnitParam.name, string.Join(' ', Enum.GetValues<StatusTypes>().Where(kind => given.param[kind] != 0))),
                    (artifact.ArtifactParam.name, unit.UnitParam.name, string.Join(' ', promised)));
                // Without a wearer the page may name only what each possible wearer gets; anything
                // this unit lacks would be left over here.
                Assert.Empty(Promised(artifact, null).Except(promised));
                promises.Add((artifact.ArtifactParam.iname, string.Join(' ', promised)));
            }
        // The set keeps one entry for each different promise, so a count above 1 means that an
        // artifact gives different things to different wearers. Without such an artifact the test
        // would prove little.
        Assert.Contains(promises.CountBy(static promise => promise.Artifact), static artifact => artifact.Value > 1);
        Assert.Empty(Errors);

        static string[] Promised(ArtifactData artifact, UnitData? unit)
        {
            BaseStatus add = new(), scale = new();
            // With no unit there is no job either, so index 0 is passed.
            artifact.GetBuffsFor(unit, unit?.JobIndex ?? 0, add, scale, versus: false);
            return [.. Enum.GetValues<StatusTypes>().Where(kind => add.param[kind] != 0 || scale.param[kind] != 0).Select(static kind => kind.ToString())];
        }
    }

    [Fact]
    public void Each_weapon_has_a_switch_in_the_filter_of_artifacts_and_groups_narrow_each_other()
    {
        var master = GameManager.Instance.MasterParam;
        var filter = new FilterUtility.FilterPrefs();
        // The value returned is dropped; the call is made to have the weapon's switch in the
        // prefs, turned on.
        foreach (var group in master.FilterArtifactParams!.Where(static group => group.FilterType == FilterArtifactParam.eFilterType.ArmsType))
            foreach (var weapon in group.CondList) filter.GetValue(group.Iname, weapon.CndsName, defaultValue: true);
        Assert.Empty(master.Artifacts!.Where(static artifact => artifact.type == ArtifactTypes.Arms).Except(Found()));

        // The weapon switches stay on, so an artifact must now pass both groups, and a single one
        // does.
        filter.GetValue("FA_KIND", "armour", defaultValue: true);
        Assert.Equal(["AF_FRONT_DOOR"], Found().Select(static artifact => artifact.iname));

        List<ArtifactParam> Found() => master.Artifacts!.FindAll(artifact => ArtiFilterWindow.ArtiFilterMatchCondition(filter, artifact, null));
    }

    /// <summary>The crew as it stands when a battle has begun, with Sabet in the place of the last.</summary>
    /// <param name="dress">Changes what Renn wears.</param>
    /// <param name="cards">What others of the crew have.</param>
    private static Dictionary<string, StatusParam> Fighters(Action<Json_Unit> dress, params (string Unit, JSON_ConceptCard Card)[] cards)
    {
        const int level = 30;
        var start = Prepare(Quest, level);
        // The iid must be the one given to Sabet below, as the battle's record names its units by
        // iid.
        start.btlinfo!.units![^1].iid = 9;
        var player = GameManager.Instance.Player;
        // The crew goes through its saved form, so that gear can be changed as plain records
        // before the player reads them back.
        var crew = player.Units!.Select(static unit => RecordJson.Read<Json_Unit>(unit.Serialize())!).ToDictionary(static unit => unit.iname);
        dress(crew[Renn]);
        // Only members of the crew can be given a card here: Sabet joins in the next step, and an
        // unknown name throws.
        foreach (var (unit, card) in cards) crew[unit].concept_cards = [card];
        player.Deserialize([.. crew.Values, Member(Guest, 9, level)]);
        var battle = new BattleCore();
        Assert.True(battle.Deserialize(Quest, start, 0, null, null));
        // Must come before the statuses are read, as the tests want them as they are once the
        // battle has begun.
        battle.MapStart();
        return battle.AllUnits.Where(static unit => unit.Side == EUnitSide.Player).ToDictionary(static unit => unit.UnitParam.iname, static unit => unit.CurrentStatus.param);
    }
}
