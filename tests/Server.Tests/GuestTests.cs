using Server.Calls;
using static VIDA.Network;

namespace Server.Tests;

/// <summary>Sabet has been on a visit until September, and has one wish left. Quill comes in October.</summary>
public class GuestTests : SeasonedTest
{
    private const string Sabet = "'rental_iname':'UR_SABET'", Quill = "'rental_iname':'UR_QUILL'", Wish = "QE_UR_SABET_2";

    private Json_Unit? Guest => Now.units.SingleOrDefault(static unit => unit.rental == 1);

    [Fact]
    public void A_guest_stays_once_its_last_wish_has_come_true()
    {
        Assert.Equal(EErrCode.UnitRental_AlreadyRented, OutcomeOf("unit/rental/exec", Sabet));
        Assert.Equal(EErrCode.UnitRental_FavpointShort, OutcomeOf("unit/rental/add", Sabet));
        long battle = Read<Json_Battle>(Ask("btl/com/req", $"\"iname\":\"{Wish}\",\"partyid\":0")).btlid;
        Assert.Equal(EErrCode.Success, OutcomeOf("btl/com/end", $"'btlid':{battle},'btlendparam':{{'result':'win','missions':[1,1,1]}}"));
        Assert.Equal(EErrCode.UnitRental_FavpointMax, OutcomeOf("unit/rental/leave", Sabet));
        Assert.Equal(EErrCode.Success, OutcomeOf("unit/rental/add", Sabet));
        Assert.Null(Guest);
        Assert.Contains(Now.units, static unit => unit.iname == "UN_V2_SABET");
        Assert.Equal(EErrCode.UnitRental_AlreadyJoin, OutcomeOf("unit/rental/exec", Sabet));
        Assert.Equal(EErrCode.UnSelectable, OutcomeOf("btl/com/req", $"'iname':'{Wish}','partyid':0"));
    }

    [Fact]
    public void A_guest_who_joins_in_another_way_still_has_its_tales_until_they_are_told()
    {
        Ask("test/draw", "\"unit\":\"UN_V2_SABET\"");
        Assert.Null(Guest);
        string battle = Ask("btl/com/req", $"\"iname\":\"{Wish}\",\"partyid\":0");
        Assert.Equal(EErrCode.Success, OutcomeOf("btl/com/end", $"'btlid':{Read<Json_Battle>(battle).btlid},'btlendparam':{{'result':'win','missions':[1,1,1]}}"));
        Assert.Equal(EErrCode.UnSelectable, OutcomeOf("btl/com/req", $"'iname':'{Wish}','partyid':0"));
    }

    [Answers("test/draw")]
    internal static void Draw(Call call) => call.GrantUnit(call.Text("unit"));

    [Fact]
    public void A_guest_who_was_given_nothing_leaves_shards_as_a_thank_you()
    {
        int shards = Stock("IT_SHARD_SABET");
        Assert.Equal(EErrCode.IllegalParam, OutcomeOf("unit/rental/leave", Sabet)); // not before the visit is over
        Calendar.Ahead += TimeSpan.FromDays(150);
        Assert.Equal(EErrCode.Success, OutcomeOf("unit/rental/leave", Sabet));
        Assert.True(Stock("IT_SHARD_SABET") > shards);
    }

    [Fact]
    public void A_guest_who_leaves_gives_back_what_was_lent_and_the_next_one_grows_fond_by_growing()
    {
        var guest = Guest!;
        long[] party = [guest.iid, 0, 0, 0, 0, 0];
        Assert.Equal(EErrCode.Success, OutcomeOf("party2", $"'parties':[{{'ptype':'ev','units':[{string.Join(',', party)}]}}]"));
        Ask(new ReqUnitAwake(guest.iid, 1, 10, 0, 0, Nothing));
        int shards = Stock("IT_SHARD_SABET");

        Calendar.Ahead += TimeSpan.FromDays(150);
        Assert.Equal(EErrCode.Success, OutcomeOf("unit/rental/leave", Sabet));
        var now = Now;
        Assert.True(Stock("IT_SHARD_SABET") > shards);
        Assert.DoesNotContain(now.parties, party => party.units.Contains(guest.iid) || party.units is [0, ..]);
        Assert.Equal(EErrCode.UnitRental_OutOfPeriod, OutcomeOf("unit/rental/exec", Sabet));

        Assert.Equal(EErrCode.Success, OutcomeOf("unit/rental/exec", Quill));
        Assert.Equal(0, Guest!.favpoint);
        int level = Guest!.lv;
        Ask(new ReqUnitExpAdd(Guest!.iid, [new("IT_MEMOIR", 1)], Nothing));
        Assert.Equal(5 * (Guest!.lv - level), Guest!.favpoint);
    }
}
