using static VIDA.Network;

namespace Server.Tests;

/// <summary>What the game server refuses about rooms. Battles in them are fought by the visits "Together" and "TogetherAlone".</summary>
public class CoopTests : ClientTest
{
    private const string Terms = "'pwd':'0','btl_speed':1,'limit':0,'unitlv':0,'clear':0,'enable_auto':0";

    public CoopTests() => SignIn();

    [Theory]
    [InlineData("btl/room/make", $"'iname':'QE_ST_01_01','comment':'Hello',{Terms}", EErrCode.RoomFailedMakeRoom)]
    [InlineData("btl/room/make", $"'iname':'QE_MP_01_01','comment':'Far too many words for one door',{Terms}", EErrCode.RoomIllegalComment)]
    [InlineData("btl/room/join", "'roomid':7,'pwd':'1'", EErrCode.RoomNoRoom)]
    [InlineData("btl/multi/req", "'iname':'QE_MP_01_01','token':'made up'", EErrCode.UnSelectable)]
    [InlineData("btl/com/req", "'iname':'QE_MP_01_01','partyid':0", EErrCode.UnSelectable)]
    [InlineData("vs/friendmatch/update", "'roomid':7,'comment':'','quest':'QE_VS_01'", EErrCode.VS_NoRoom)]
    [InlineData("vs/draft", "'token':'made up'", EErrCode.VS_NoRoom)]
    [InlineData("vs/draft/deck", "'token':'made up','deck_id':1", EErrCode.VS_NoRoom)]
    [InlineData("btl/usedunit", "'iname':'made up'", EErrCode.IllegalParam)]
    [InlineData("vs/draft/select", "'token':'','draft_result':{'turn_own':1,'draft_units':[{'id':900000000},{'id':900000001}]}", EErrCode.IllegalParam)]
    [InlineData("vs/com/req", "'iname':'QE_VS_01','deck_id':1,'draft_id':7", EErrCode.IllegalParam)]
    public void Is_refused(string path, string parameters, EErrCode why) => Assert.Equal(why, OutcomeOf(path, parameters));

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_room_service_welcomes_only_a_signed_in_player(bool signedIn)
    {
        string token = signedIn ? Vrn.Auth.Session.DefaultSession!.AccessToken! : "made up";
        var client = new RoomClient(new Uri(Server.Address), token, "tessaril", PhotonManager.GAME_VERSION, TimeSpan.FromSeconds(30));
        RoomFrame? first = null;
        Until(() => (first ??= client.Take()) is not null || client.End is not null);
        client.Close();
        Assert.Equal(signedIn, first is { Verb: RoomVerb.Welcome });
    }
}
