using static VIDA.Network;

namespace Server.Tests;

/// <summary>The small things that a player asks of the server.</summary>
public class PlayerRequestTests : ClientTest
{
    public PlayerRequestTests() => SignIn();

    /// <summary>A request that lacks a part is refused like any other that makes no sense, and isn't taken for a fault of the server's.</summary>
    [Theory]
    [InlineData("mail/read", "'mailids':null")]
    [InlineData("mail/read", "")]
    [InlineData("btl/usedunit/multiple", "'inames':[null]", EErrCode.Success)]
    [InlineData("btl/com/combat_power/open", "'areas':[null],'quests':null", EErrCode.Success)]
    public void A_request_without_its_parts_is_refused(string path, string parameters, EErrCode outcome = EErrCode.IllegalParam) =>
        Assert.Equal(outcome, OutcomeOf(path, parameters));

    [Theory]
    [InlineData("tips/end", "'iname':'TIP_NONE'", EErrCode.IllegalParam)]
    [InlineData("qr/serial", "'campaign_id':1,'code':'SPRING'", EErrCode.QR_InvalidQRSerial)]
    [InlineData("btl/com/open", "'areaid':'nowhere'", EErrCode.UnSelectable)]
    [InlineData("btl/com/reset", "'iname':'QE_ST_01_01','cost_type':1", EErrCode.CanNotResetQuest)]
    [InlineData("btl/com/record/upload", "'btlid':5,'btlendparam':{'result':'win'}", EErrCode.NoBtlInfo)]
    [InlineData("btl/com/combat_power/open", "'quests':[{'iname':'QE_ST_03_03','combat_power':99999}]", EErrCode.IllegalParam)]
    [InlineData("combat_power/update", "'combat_powers':[{'type':'GLITTER','power':1}]", EErrCode.IllegalParam)]
    [InlineData("combat_power/update", "'combat_powers':[{'type':'FIRE','power':1}]", EErrCode.Success)]
    [InlineData("unit/concept/leaderskill/set", "'unit_iid':1,'is_set':1", EErrCode.IllegalParam)]
    [InlineData("setoption", "'is_multi_push':1,'multi_comment':'<size=900>A'", EErrCode.IllegalComment)]
    [InlineData("guild/point_quest", "'event_iname':'AR_PT_FAIR'", EErrCode.Success)] // without a guild
    [InlineData("debug/reset", "", EErrCode.API)]
    public void Each_is_checked(string path, string parameters, EErrCode outcome) =>
        Assert.Equal(outcome, OutcomeOf(path, parameters));

    /// <summary>Each answer is worked out from all neighbours' parties.</summary>
    [Fact]
    public void Whoever_asks_twice_which_units_others_take_is_told_once() =>
        Assert.Equal(["quest", "arena"], Read<RankingData[]>(Ask("btl/usedunit/multiple", "\"inames\":[\"quest\",\"arena\",\"quest\"]")).Select(static told => told.iname));

    [Fact]
    public void A_tip_stays_read()
    {
        Ask(new ReqReadTips("TIP_BACK", null, null, null!));
        Ask(new ReqReadTips("TIP_BACK", null, null, null!));

        Assert.Equal(["TIP_BACK"], Read<Json_Tips>(Ask("tips")).tips);
        Assert.Equal(["TIP_BACK"], Read(Ask("login")).tips);
    }

    [Fact]
    public void A_serial_gives_its_present_once()
    {
        int tickets = GameManager.Instance.Player.GetItemAmount("IT_KILN_TICKET");

        Assert.Equal(tickets + 1, Assert.Single(Read(Ask(new ReqQRCodeAccess(1, "WARMTILES", null!))).items).num);
        Assert.Contains($"\"stat\":{(int)EErrCode.QR_CanNotReward}", Ask(new ReqQRCodeAccess(1, "WARMTILES", null!)));
    }

    [Fact]
    public void A_wiped_game_begins_anew()
    {
        Server.Options.AllowsReset = true;

        Ask(new ReqDebugDataReset(null!));

        Assert.Null(Read(Ask("login")).player);
        Assert.Equal(GameManager.Instance.Player.UnitNum, Read(Ask("playnew", "\"permanent_id\":\"x\"")).units.Length);
    }
}
