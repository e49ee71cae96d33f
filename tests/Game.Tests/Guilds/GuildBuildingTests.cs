/*
 * Checks how guild points turn into building levels and how the effects of the levels reached
 * combine. The constructor fills the master data before loading it, then sets up a yard at level 2
 * with 100 points, from which both tests start.
 */
using VIDA.Tests.Data;

namespace VIDA.Tests.Guilds;

public class GuildBuildingTests : DataTest
{
    private readonly GuildFacilityData yard = new();

    public GuildBuildingTests()
    {
        Json.Fix[0].guild_member_max = 10;
        Json.GuildFacilityLvTbl = [.. new[] { 0, 100, 200, 0, 500 }.Select(static cost => new JSON_GuildFacilityLvParam { base_camp = cost })];
        Json.GuildFacility =
        [
            new()
            {
                iname = "YARD", name = "", type = (int)GuildFacilityParam.eFacilityType.BASE_CAMP,
                effects = [new() { lv = 1, training_limit = 5, mem_cnt = 5 }, new() { lv = 2, training_limit = 0, mem_cnt = 3 }, new() { lv = 3, mem_cnt = 9 }],
            },
        ];
        LoadMaster();
        yard.Deserialize(new() { facility_iname = "YARD", level = 2, exp = 100 });
    }

    /// <summary>The first level that costs nothing ends the table, whatever comes behind it.</summary>
    [Theory]
    [InlineData(-100, 1, 100)]
    [InlineData(-1, 1, 1)]
    [InlineData(0, 2, 200)]
    [InlineData(200, 3, 0)]
    [InlineData(9000, 3, 0)]
    public void Points_lift_a_building_up_to_its_last_level(long more, int level, long missing)
    {
        // The points are added to the 100 in the yard: -1 leaves 99, one short of level 2, while
        // 200 makes 300 = 100 + 200 and reaches level 3. The cost of 0 behind it ends the climb,
        // so the 500 never counts.
        GuildFacilityData.SimlateEnhance(yard, more, out int reached, out long left);
        Assert.Equal((level, missing), (reached, left));
    }

    [Fact]
    public void Members_add_up_over_the_levels_but_training_places_do_not()
    {
        var effect = yard.GetEffect();
        // 10 from guild_member_max, 5 from level 1 and 3 from level 2 make 18; the 9 of level 3 is
        // not reached. The training limit is that of level 2 alone.
        Assert.Equal((18, 0), (effect.member_count, effect.training_limit));
    }
}
