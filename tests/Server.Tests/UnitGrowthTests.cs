using static VIDA.Network;

namespace Server.Tests;

/// <summary>A new player has 10,000 gold, 20 postcards and 9 clay, and Renn is a Setter of rank 1.</summary>
public class UnitGrowthTests : ClientTest
{
    private const string Setter = "JS_RENN_SETTER", Clay = "IT_MATERIAL_CLAY", Postcard = "IT_POSTCARD";

    public UnitGrowthTests()
    {
        Boot();
        Ask("playnew", "\"permanent_id\":\"x\"");
    }

    private Json_PlayerDataAll Now => Read(Ask("login"));
    private Json_Unit Renn => Now.units.Single(static unit => unit.iname == "UN_V2_RENN");

    [Fact]
    public void Experience_items_are_spent_and_raise_the_level()
    {
        Feed(3);
        Assert.Equal((120, 2, 17), (Renn.exp, Renn.lv, Stock(Postcard)));
    }

    [Fact]
    public void A_unit_that_has_come_far_brings_an_offer_at_once()
    {
        for (int i = 0; i < 20; i++) Ask("test/teach");

        var answer = Read(Ask(new ReqUnitExpAdd(Renn.iid, [new(Postcard, 1)], Nothing)));

        Assert.Equal(["PR_PUPIL"], answer.hot_deals.Select(static deal => deal.buy_coin_product_id));
    }

    [Fact]
    public void A_rank_is_made_of_materials_and_gold_and_begins_bare()
    {
        Ask(new ReqItemComposit("IT_TOOL_CLAY", false, Nothing));
        Ask(new ReqJobEquipV2(Renn.iid, Setter, 0, false, Nothing));
        Assert.Equal(("IT_TOOL_CLAY", 0), (Renn.jobs[0].equips[0].iname, Stock("IT_TOOL_CLAY")));

        Ask(new ReqJobRankupAll(Renn.iid, Setter, false, 1, 2, false, Nothing));
        Assert.Equal((2, 3, 10000 - 6 * 50), (Renn.jobs[0].rank, Stock(Clay), Now.player.gold));
        Assert.All(Renn.jobs[0].equips, static equip => Assert.Equal(0, equip.iid));
    }

    [Fact]
    public void A_job_can_be_learnt_in_hand_me_downs()
    {
        Ask("test/prentice");
        Ask(new ReqJobEquipV2(Renn.iid, "JS_RENN_GATEWARDEN", 0, true, Nothing));
        Assert.Equal(("IT_TOOL_CLAY", 0, 9), (Renn.jobs[1].equips[0].iname, Stock("IT_HAND_ME_DOWNS"), Stock(Clay)));
        Refused(new ReqJobEquipV2(Renn.iid, "JS_RENN_GATEWARDEN", 1, true, Nothing), EErrCode.NoEquipItem); // there was only one
    }

    [Fact]
    public void Oddments_do_for_a_whole_piece_of_a_learnt_job()
    {
        Ask("test/teach");
        Ask("test/prentice");
        Ask(new ReqJobEquipV2(Renn.iid, Setter, 0, true, Nothing));
        Assert.Equal(("IT_TOOL_BRASS", 0, 10000 - 60), (Renn.jobs[0].equips[0].iname, Stock("IT_ODDMENTS"), Now.player.gold));
        Refused(new ReqJobEquipV2(Renn.iid, Setter, 1, true, Nothing), EErrCode.NoEquipItem);
    }

    [Fact]
    public void Ability_ranks_cost_gold_and_lessons_and_lessons_come_back()
    {
        Ask("test/teach");
        long tilework = Renn.jobs[0].abils[0].iid;
        Ask(new ReqAbilityRankUp([new(tilework, 2)], Nothing));
        Assert.Equal((2, 8, 10000 - 100 - 130), (Renn.jobs[0].abils[0].exp, Now.player.abilup.num, Now.player.gold));

        Ask(new ReqAbilityRankUp([new(tilework, 8)], Nothing));
        Refused(new ReqAbilityRankUp([new(tilework, 1)], Nothing), EErrCode.AbilityMaterialShort);
        Calendar.Ahead += TimeSpan.FromMinutes(10);
        Ask(new ReqAbilityRankUp([new(tilework, 1)], Nothing));
        Assert.Equal((11, 0), (Renn.jobs[0].abils[0].exp, Now.player.abilup.num));
    }

    [Fact]
    public void An_ability_rises_as_far_as_its_unit_and_no_further()
    {
        Feed(12);
        var (level, own) = (Renn.lv, Renn.jobs[0].abils[0].iid);
        Refused(new ReqAbilityRankUp([new(own, level)], Nothing), EErrCode.AbilityMaterialShort);
        Ask(new ReqAbilityRankUp([new(own, level - 1)], Nothing));
        Assert.Equal(level - 1, Renn.jobs[0].abils[0].exp);
        Refused(new ReqAbilityRankUp([new(own, 1)], Nothing), EErrCode.AbilityMaterialShort);
    }

    [Fact]
    public void What_breaks_a_rule_is_refused_and_costs_nothing()
    {
        var (renn, before) = (Renn, Belongings());
        var (setter, warden) = (renn.jobs[0], renn.jobs[1]);
        long own = setter.abils[0].iid, foreign = Now.units.First(unit => unit.iid != renn.iid).jobs[0].abils[0].iid;
        (WebAPI Request, EErrCode Error)[] cases =
        [
            (new ReqUnitExpAdd(renn.iid, [new(Postcard, 21)], Nothing), EErrCode.ExpMaterialShort),
            (new ReqUnitExpAdd(renn.iid, [new(Postcard, -1)], Nothing), EErrCode.ExpMaterialShort),
            (new ReqUnitExpAdd(renn.iid, [new("IT_BREAD", 1)], Nothing), EErrCode.ExpMaterialShort),
            (new ReqItemComposit("IT_TOOL_BRASS", false, Nothing), EErrCode.GouseiMaterialShort),
            (new ReqJobEquipV2(renn.iid, Setter, 6, false, Nothing), EErrCode.NoJobSetEquip),
            (new ReqJobEquipV2(renn.iid, "JS_ELSPETH_SETTER", 0, false, Nothing), EErrCode.NoJobSetEquip),
            (new ReqJobRankup(setter.iid, Nothing), EErrCode.EquipNotComp),
            (new ReqJobRankupAll(renn.iid, Setter, false, 1, 3, false, Nothing), EErrCode.EquipNotComp), // the first of the two ranks could be paid
            (new ReqJobRankupAll(renn.iid, Setter, false, 0, 2, false, Nothing), EErrCode.NoJobLvUpEquip),
            (new ReqJobRankupAll(renn.iid, "JS_RENN_GATEWARDEN", false, 0, 1, false, Nothing), EErrCode.NoJobLvUpEquip),
            (new ReqUnitJob(renn.iid, warden.iid, Nothing), EErrCode.CantSelectJob),
            (new ReqJobAbility(setter.iid, [own, own, 0, 0, 0], Nothing), EErrCode.UnsetAbility),
            (new ReqJobAbility(setter.iid, [0, 0, own, 0, 0], Nothing), EErrCode.UnsetAbility),
            (new ReqJobAbility(setter.iid, [own, foreign, 0, 0, 0], Nothing), EErrCode.NoAbilitySetAbility),
            (new ReqAbilityRankUp([new(own, 1)], Nothing), EErrCode.AbilityMaterialShort), // no rank above the unit's level
            (new ReqUnitAwake(renn.iid, 1, 10, 0, 0, Nothing), EErrCode.PlusPlayerLvShort),
            (new ReqUnitUnlock("UN_V2_HARKEN", Nothing), EErrCode.UnitAddCostShort),
            (new ReqUnitUnlock("UN_V2_RENN", Nothing), EErrCode.UnitAddExist),
            (new ReqUnitRare(renn.iid, Nothing), EErrCode.RarePlayerLvShort),
        ];
        foreach (var (request, error) in cases) Refused(request, error);
        Assert.Equal((before, 10000), (Belongings(), Now.player.gold));
    }

    [Theory]
    [InlineData(2300, 5, new[] { 2, 3 })]
    [InlineData(2350, 5, new[] { 2, 4 })] // a little over rather than short
    [InlineData(2900, 2, new[] { 3, 0 })] // the small ones would not do
    [InlineData(9000, 5, new[] { 3, 5 })]
    public void Filling_up_takes_large_items_first(int wanted, int small, int[] counts) =>
        Assert.Equal(counts, UnitLevelUpWindow.CalcCanUnitLevelUpMax(wanted, [(1000, 3), (100, small)]));

    [Theory]
    [InlineData(300, new[] { 0, 0, 8 })]
    [InlineData(1000, new[] { 0, 2, 15 })] // the last long one makes two small ones needless
    [InlineData(2500, new[] { 1, 5, 13 })]
    [InlineData(9000, new[] { 3, 5, 17 })]
    public void Reaching_a_level_takes_small_items_first_and_no_more_than_it_needs(int wanted, int[] counts) =>
        Assert.Equal(counts, UnitLevelUpWindow.JustEnough(wanted, [(1000, 3), (200, 5), (40, 17)]));

    private static void Nothing(WWWResult www)
    {
    }

    private string Belongings() => RecordJson.Write(Now.units) + RecordJson.Write(Now.items);

    private void Feed(int postcards) => Ask(new ReqUnitExpAdd(Renn.iid, [new(Postcard, postcards)], Nothing));

    private int Stock(string iname) => Now.items.SingleOrDefault(item => item.iname == iname)?.num ?? 0;

    private void Refused(WebAPI request, EErrCode error) => Assert.Contains($"\"stat\":{(int)error},", Ask(request));
}
