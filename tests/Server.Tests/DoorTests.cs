using static VIDA.Network;

namespace Server.Tests;

/// <summary>Pell has come through his front door and opened the Garden Gate. There are 60 of everything.</summary>
public class DoorTests : SeasonedTest
{
    private const int Garden = (int)TobiraParam.Category.Envy, Oven = (int)TobiraParam.Category.Wrath;
    private const string Key = "IT_MASTER_KEY", Group = "BG_FIRST_CREW";

    private Json_Unit Pell => Now.units.Single(static unit => unit.iname == "UN_V2_PELL");

    [Fact]
    public void Doors_open_one_after_the_other_and_are_raised_by_several_levels_at_a_price()
    {
        var (pell, gold) = (Pell.iid, Now.player.gold);
        Refused(new ReqTobiraOpen(pell, Oven), EErrCode.IllegalParam); // the gate has to be further open
        Refused(new ReqTobiraEnhance(pell, Oven, 1), EErrCode.not_open_door);
        Refused(new ReqTobiraEnhance(pell, Garden, 6), EErrCode.ForceMax);
        Refused(new ReqTobiraEnhance(pell, Garden, -1), EErrCode.ForceMax);
        Refused(new ReqTobiraUnlock(Now.units.First(unit => unit.iid != pell).iid), EErrCode.IllegalParam);

        Ask(new ReqTobiraEnhance(pell, Garden, 3));
        Ask(new ReqTobiraOpen(pell, Oven));
        Assert.Equal([1, 4, 1], Pell.doors.Select(static door => door.lv));
        Assert.Equal((60 - 2 - 4 - 6, gold - 10000 - 15000 - 20000), (Stock("IT_SHARD_PELL"), Now.player.gold));
    }

    [Fact]
    public void A_key_opens_all_doors_and_behind_them_are_levels_abilities_and_the_heirloom()
    {
        var before = Pell;
        Refused(new ReqTobiraFullMaster(before.iid, "IT_BREAD"), EErrCode.IllegalParam);
        Ask(new ReqTobiraFullMaster(before.iid, Key));
        Refused(new ReqTobiraFullMaster(before.iid, Key), EErrCode.all_mastered);
        Ask(new ReqUnitExpAdd(before.iid, [new("IT_MEMOIR", 20)], Nothing));

        var after = Pell;
        Assert.All(after.doors.Skip(1), static door => Assert.Equal(6, door.lv));
        Assert.Equal(["AB_KNACK_DOOR_LUST", "AB_KNACK_DOOR_GLUTTONY"], after.door_abils.Select(static ability => ability.iname)); // one took the place of another
        Assert.Equal((59, 0, 1), (Stock(Key), before.truth_equip_lv, after.truth_equip_lv));
        Assert.True(after.exp > before.exp); // he had come as far as he could
    }

    [Fact]
    public void Behind_the_bedroom_door_a_job_is_done_better_at_the_same_rank()
    {
        Ask("test/train");
        var before = Pell.jobs[0].abils;
        Ask(new ReqTobiraFullMaster(Pell.iid, Key));
        Assert.Equal(before.Select(static ability => (ability.iid, ability.iname.Replace("GOOD_OIL", "NIGHT_LIGHT"), ability.exp)), Pell.jobs[0].abils.Select(static ability => (ability.iid, ability.iname, ability.exp)));
        Assert.Contains(before, static ability => ability.iname == "AB_LAMPLIGHTER_GOOD_OIL");
    }

    [Fact]
    public void Friends_grow_closer_for_their_shards_and_get_them_back_when_they_begin_anew()
    {
        Refused(Step(5), EErrCode.IllegalParam); // nobody has come through all doors
        Ask(new ReqTobiraFullMaster(Pell.iid, Key));
        Refused(Step(4), EErrCode.MaterialShort);
        Ask(Step(5));
        Assert.Equal((1, 55), (Now.player.bonds.Single().level, Stock("IT_SHARD_RENN")));

        Refused(new ReqBondMissionReceive(["BM_FIRST_CREW_3"]), EErrCode.IllegalParam);
        Ask(new ReqBondMissionReceive(["BM_FIRST_CREW_1"]));
        Refused(new ReqBondMissionReceive(["BM_FIRST_CREW_1"]), EErrCode.IllegalParam);

        Ask(new ReqBondRest(Group));
        Assert.Equal((0, 60), (Now.player.bonds?.Length ?? 0, Stock("IT_SHARD_RENN")));

        static ReqBondLvUp Step(int shards) => new(Group,
            [.. new[] { "RENN", "ELSPETH", "LINYA", "PELL" }.Select(unit => new JSON_BondLvUpMaterials { iname = "UN_V2_" + unit, mats = [new() { iname = "IT_SHARD_" + unit, num = shards }] })]);
    }

    private void Refused(WebAPI request, EErrCode error) => Assert.Contains($"\"stat\":{(int)error},", Ask(request));
}
