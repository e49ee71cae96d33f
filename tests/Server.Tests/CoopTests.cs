using Server.Calls;
using static VIDA.Network;

namespace Server.Tests;

/// <summary>What the game server refuses about rooms. Battles in them are fought by the visits "Together" and "TogetherAlone".</summary>
public class CoopTests : ClientTest
{
    private const string Terms = "'pwd':'0','btl_speed':1,'limit':0,'unitlv':0,'clear':0,'enable_auto':0";

    private static readonly List<RoomFrame> opponentHeard = [];

    public CoopTests() => SignIn();

    [Theory]
    [InlineData("btl/room/make", $"'iname':'QE_ST_01_01','comment':'Hello',{Terms}", EErrCode.RoomFailedMakeRoom)]
    [InlineData("btl/room/make", $"'iname':'QE_MP_01_01','comment':'Far too many words for one door',{Terms}", EErrCode.RoomIllegalComment)]
    [InlineData("btl/room/make", $"'iname':'QE_MP_01_01','comment':'<size=900>A',{Terms}", EErrCode.RoomIllegalComment)] // would cover others' lists
    [InlineData("btl/room/make", "'iname':'QE_MP_01_01','comment':'Hello','pwd':'0','btl_speed':3,'limit':0,'unitlv':0,'clear':0", EErrCode.IllegalParam)]
    [InlineData("btl/room/join", "'roomid':7,'pwd':'1'", EErrCode.RoomNoRoom)]
    [InlineData("btl/multi/req", "'iname':'QE_MP_01_01','token':'made up'", EErrCode.MT_NoRoom)]
    [InlineData("btl/com/req", "'iname':'QE_MP_01_01','partyid':0", EErrCode.UnSelectable)]
    [InlineData("vs/friendmatch/update", "'roomid':7,'comment':'','quest':'QE_VS_01'", EErrCode.VS_NoRoom)]
    [InlineData("vs/friendmatch/line/recruitment", "'token':'made up'", EErrCode.VS_NoRoom)]
    [InlineData("vs/friendmatch/line/make", "'token':'made up','is_draft':0", EErrCode.RoomFailedMakeRoom)]
    [InlineData("vs/draft", "'token':'made up'", EErrCode.VS_NoRoom)]
    [InlineData("vs/draft/deck", "'token':'made up','deck_id':1", EErrCode.VS_NoRoom)]
    [InlineData("btl/usedunit", "'iname':'made up'", EErrCode.IllegalParam)]
    [InlineData("vs/draft/select", "'token':'','draft_result':{'turn_own':1,'draft_units':[{'id':900000000},{'id':900000001}]}", EErrCode.IllegalParam)]
    [InlineData("vs/com/req", "'iname':'QE_VS_01','deck_id':1,'draft_id':7", EErrCode.IllegalParam)]
    public void Is_refused(string path, string parameters, EErrCode why) => Assert.Equal(why, OutcomeOf(path, parameters));

    /// <summary>Whoever fights beside the player can't look up where the player's expeditions have been.</summary>
    [Fact]
    public void Units_bring_into_a_room_what_expeditions_and_bonds_add_to_them()
    {
        var player = GameManager.Instance.Player;
        AdventureManager.SetAdvData([new() { iname = "AD_MEADOW", level = 3, units = [], unit_group = [] }]);
        GlobalVars.SelectedQuestID = "QE_MP_01_01";
        var own = player.FindPartyOfType(PlayerPartyTypes.Multiplay).ToUnits()[0]!;
        own.CalcStatus();
        Assert.Equal((int)own.Status.param.hp, (int)PhotonPlayerData.Create().Clone().units[0].unit!.Status.param.hp);
    }

    [Fact]
    public void Nobody_picks_in_a_draft_of_others()
    {
        string token = Read<ReqMPRoomJoin.Response>(Ask("test/draft")).token;
        Assert.Equal(EErrCode.VS_NoRoom, OutcomeOf("vs/draft/select", $"'token':'{token}','draft_result':{{'turn_own':1,'draft_units':[{string.Join(',', Enumerable.Range(1, 6).Select(static id => $"{{'id':{id}}}"))}]}}"));
    }

    /// <summary>Two others pick from units that the player could pick, too.</summary>
    [Answers("test/draft")]
    internal static object DealToOthers(Call call)
    {
        call.Player.Draft.Change().Pool = [.. Enumerable.Range(1, 6)];
        lock (call.Rooms.Gate)
        {
            var room = call.Rooms.Reserve(call.Who.Player + 1, PhotonRoomData.RoomType.Versus, 2, call.Now);
            room.Deal = new(1, [], room.Owner);
            return new ReqMPRoomJoin.Response { token = room.Token };
        }
    }

    /// <summary>Who has lost the way and gives up at the title can't say so in the room.</summary>
    [Theory]
    [InlineData("cancel", true)]
    [InlineData("lose", false)]
    public void The_opponent_hears_that_a_match_is_given_up(string result, bool isTold)
    {
        var battle = Read<Json_Battle>(Ask("test/match"));
        Assert.Equal(EErrCode.Success, OutcomeOf("vs/freematch/end", $"'btlid':{battle.btlid},'btlendparam':{{'result':'{result}'}}"));
        Assert.Equal(isTold, opponentHeard.Exists(static frame => frame.Number == 2 &&
            GameUtility.Binary2Object(out SceneBattle.MultiPlayRecvData? message, MyEncrypt.Decrypt(frame.Properties!.Get<byte[]>(PhotonManager.ECK_MESSAGE_BINARY))) &&
            message is { Header: SceneBattle.EMultiPlayRecvDataHeader.VS_RETIRE_COMFIRM, pid: 2, pidx: 2 }));
    }

    /// <summary>The others may leave just as the host sets out. Then the quest is open, but not to one crew alone.</summary>
    [Fact]
    public void Whoever_is_left_alone_reads_that()
    {
        string token = Read<ReqMPRoomJoin.Response>(Ask("test/alone")).token;
        Assert.Equal(EErrCode.MT_NoRoom, OutcomeOf("btl/multi/req", $"'iname':'QE_MP_01_03','token':'{token}'"));
    }

    [Answers("test/alone")]
    internal static object SetOutAlone(Call call)
    {
        lock (call.Rooms.Gate)
        {
            var room = call.Rooms.Reserve(call.Who.Player, PhotonRoomData.RoomType.Coop, 2, call.Now);
            room.Terms = new() { quest = new() { iname = "QE_MP_01_03" } };
            room.Members.Add(new(room.Owner, static _ => { }, static () => { }));
            room.Properties[PhotonManager.RP_KEY_START_ROOM] = true;
            return new ReqMPRoomJoin.Response { token = room.Token };
        }
    }

    /// <summary>The room goes with the server, or when nobody is in it but hired helpers. What it has cost to hire them, and to go on after a defeat, comes back.</summary>
    [Theory]
    [InlineData("", 0, 0)]
    [InlineData("the server has closed", 10, 105)]
    [InlineData("the room is empty", 10, 105)]
    public void What_a_battle_with_others_has_cost_comes_back_when_it_is_cut_short(string how, int gems, int gold)
    {
        var battle = Read<Json_Battle>(Ask("test/together"));
        Assert.Equal(EErrCode.Success, OutcomeOf("btl/multi/cont", $"'btlid':{battle.btlid}"));
        if (how == "the server has closed") Restart();
        if (how == "the room is empty") Ask("test/together/left");
        Assert.Equal(EErrCode.Success, OutcomeOf("btl/multi/end", $"'btlid':{battle.btlid},'btlendparam':{{'result':'cancel'}}"));
        var paid = Read<Json_MailPage>(Ask(new ReqMail(1, false, false, null!))).mails.list.Where(static letter => letter.msg == "WENT_ON").SelectMany(static letter => letter.gifts).ToArray();
        Assert.Equal((gems, gold), (paid.Sum(static gift => gift.coin), paid.Sum(static gift => gift.gold)));
    }

    /// <summary>The player fights beside a helper, and has lost.</summary>
    [Answers("test/together")]
    internal static object FightTogether(Call call)
    {
        call.Grant(new Json_Gift { coin = 100 });
        call.Player.Own.Change().PaidToHelpers = 105;
        lock (call.Rooms.Gate) return Fights(call, new() { qid = "QE_MP_01_01", roomid = call.Rooms.Reserve(call.Who.Player, PhotonRoomData.RoomType.Coop, 2, call.Now).Id });
    }

    /// <summary>A reserved room that nobody is in goes when its owner makes another.</summary>
    [Answers("test/together/left")]
    internal static void LeaveEmpty(Call call)
    {
        lock (call.Rooms.Gate) call.Rooms.Reserve(call.Who.Player, PhotonRoomData.RoomType.Coop, 2, call.Now);
    }

    /// <summary>Nobody else looks for an opponent, so a neighbour steps in. That is a match like any other, with the day's present for the first win.</summary>
    [Theory]
    [InlineData("vs/com/req", 0)]
    [InlineData("vs/freematch/req", 1)]
    public void A_match_against_a_neighbour_who_steps_in_counts_and_practice_does_not(string start, int isPaid)
    {
        long battle = Read<Json_Battle>(Ask(start, "\"iname\":\"QE_VS_01\",\"deck_id\":1")).btlid;
        var end = Read<Json_BtlComEnd>(Ask("vs/freematch/end", $"\"btlid\":{battle},\"btlendparam\":{{\"result\":\"win\"}}"));
        Assert.Equal((isPaid, isPaid), (end.wincnt, Read<ReqVersusStatus.Response>(Ask("vs/status")).is_firstwin));
    }

    /// <summary>The player has fallen out of a match whose opponent is still there.</summary>
    [Answers("test/match")]
    internal static object FallOut(Call call)
    {
        opponentHeard.Clear();
        lock (call.Rooms.Gate)
        {
            var room = call.Rooms.Reserve(call.Who.Player + 1, PhotonRoomData.RoomType.Versus, 2, call.Now);
            room.Members.Add(new(room.Owner, static bytes => opponentHeard.Add(RoomFrame.Read(bytes)!), static () => { }));
            room.Fighters[call.Who.Player] = (2, 2);
            return Fights(call, new() { qid = "QE_VS_01", key = "free", roomid = room.Id });
        }
    }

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

    [Theory]
    [InlineData("english")]
    [InlineData("french")]
    [InlineData("german")]
    [InlineData("spanish")]
    public void The_words_that_the_game_proposes_for_a_door_fit_on_it(string language)
    {
        string words = AssetManager.Load<TextAsset>($"Loc/{language}/sys")!.Text.Split('\n').Single(static line => line.StartsWith("DEFAULT_ROOM_COMMENT\t", StringComparison.Ordinal));
        Assert.Contains("\"stat\":0", Ask("btl/room/make", $"'iname':'QE_MP_01_01','comment':'{words.Split('\t')[1].Trim()}',{Terms}"));
    }

    /// <summary>Two taps in a row choose two helpers for one seat, and the second comes while the room still hears of the first.</summary>
    [Fact]
    public void A_seat_keeps_the_helper_whom_the_host_chose_last()
    {
        var rooms = OpenRoom();
        new GameObject("Screen").Add<FlowNode_MP_OnRoomEvent>();

        string[] chosen = ["A", "B", "A", "C"];
        foreach (string helper in chosen)
        {
            var data = rooms.GetCurrentRoom()!.data!;
            data.supports = [new() { UID = helper, seat = 2, isSupportAI = true, units = [] }];
            rooms.SetRoomData(data);
        }
        for (int round = 1; round <= 3; round++) // by then everything has been heard that was said in answer
        {
            rooms.UpdateRoomParam(PhotonManager.RP_KEY_AUDIENCE, round);
            Until(() => rooms.GetCurrentRoom()!.audience == round);
            Assert.Equal("C", Assert.Single(rooms.GetCurrentRoom()!.data!.supports).UID);
        }
        rooms.Disconnect();
        Until(() => rooms.IsDisconnected);
    }

    /// <summary>Foes that leave after some turns stay longer for it, also in the game of a player who comes back.</summary>
    [Fact]
    public void A_room_knows_how_often_its_battle_went_on_after_a_defeat()
    {
        var rooms = OpenRoom();
        rooms.UpdateRoomParam(PhotonManager.RP_KEY_CONTINUES, 2);
        Until(() => rooms.GetCurrentRoom()!.continues == 2);
        rooms.CloseRoom(); // the next battle begins
        Until(() => rooms.GetCurrentRoom()!.continues == 0);
        rooms.Disconnect();
        Until(() => rooms.IsDisconnected);
    }

    /// <summary>The open rooms, as a neighbour finds them.</summary>
    [Answers("test/board")]
    internal static object Board(Call call) => Features.Coop.List(call.As(call.Company.First().Id));

    /// <summary>Whoever leaves a room looks at the list before the room service knows of it.</summary>
    [Fact]
    public void Hosts_do_not_find_their_own_room()
    {
        var rooms = OpenRoom();
        Assert.Equal((1, 0), (Read<ReqMPRoom.Response>(Ask("test/board")).rooms!.Length, (Read<ReqMPRoom.Response>(Ask("btl/room")).rooms ?? []).Length));
        rooms.Disconnect();
        Until(() => rooms.IsDisconnected);
    }

    [Fact]
    public void Others_find_a_room_as_fast_as_its_host_has_made_it()
    {
        var rooms = OpenRoom();
        var data = rooms.GetCurrentRoom()!.data!;
        data.btlSpd = 2;
        rooms.SetRoomData(data);
        Until(() => Read<ReqMPRoom.Response>(Ask("test/board")).rooms![0].btl_speed == 2);
        rooms.Disconnect();
        Until(() => rooms.IsDisconnected);
    }

    /// <summary>What is said in a room is kept with those who hear it, and a changed game could name any number of them.</summary>
    [Fact]
    public void Words_in_a_room_are_kept_for_those_who_are_there()
    {
        var rooms = OpenRoom();
        string words = $"'message':'Hello','uids':['{new string('x', 1000)}']";
        Assert.Equal(EErrCode.NoChannelAction, OutcomeOf("chat/room/send", $"'room_token':'made up',{words}"));
        Assert.Equal(EErrCode.Success, OutcomeOf("chat/room/send", $"'room_token':'{GlobalVars.SelectedMultiPlayRoomName}',{words}"));
        Assert.Equal("0", Read<Heard>(Ask("test/hearers")).count);
        rooms.Disconnect();
        Until(() => rooms.IsDisconnected);
    }

    [Answers("test/hearers")]
    internal static object CountHearers(Call call) => new Heard { count = $"{call.Commons.Chat.All.Single().Lines.Single().Hearers.Length}" };

    private PhotonManager OpenRoom()
    {
        (GlobalVars.SelectedQuestID, GlobalVars.SelectedMPRoomType) = ("QE_MP_01_02", PhotonRoomData.RoomType.Coop);
        string token = Read<ReqMPRoomJoin.Response>(Ask("btl/room/make", $"'iname':'QE_MP_01_02','comment':'Hello',{Terms}")).token;
        var rooms = PhotonManager.Instance;
        rooms.StartConnect("tessaril");
        Until(() => rooms.IsInLobby);
        GlobalVars.SelectedMultiPlayRoomName = token;
        rooms.CreateRoom(4, token, PhotonManager.LobbyType.Coop, PhotonRoomData.Create()!, PhotonPlayerData.Create(seat: 1));
        Until(() => PhotonManager.IsInRoom && rooms.GetCurrentRoom() is not null);
        return rooms;
    }

    [Fact]
    public void A_host_exchanges_a_unit_in_the_room_and_the_board_shows_who_leads_now()
    {
        var player = GameManager.Instance.Player;
        var party = player.FindPartyOfType(PlayerPartyTypes.Multiplay);
        var (first, other) = (party.ToUnits()[0]!, player.Units!.Find(unit => !party.ToUnits()[..2].Contains(unit))!);
        var room = Read<ReqMPRoomJoin.Response>(Ask("btl/room/make", $"'iname':'QE_MP_01_01','comment':'Hello',{Terms}"));
        var client = new RoomClient(new Uri(Server.Address), Vrn.Auth.Session.DefaultSession!.AccessToken!, "tessaril", PhotonManager.GAME_VERSION, TimeSpan.FromSeconds(30));
        client.Send(new(RoomVerb.JoinLobby) { Name = "Coop" });
        client.Send(new(RoomVerb.Create) { Name = room.token, Own = new() { [PhotonManager.PP_KEY_PLAYER_DATA] = GameUtility.Object2Binary(PhotonPlayerData.Create(seat: 1))! } });
        Until(() => client.Take() is { Verb: RoomVerb.Joined });
        Assert.Equal(first.UnitID, Leader());

        GlobalVars.SelectedQuestID = "QE_MP_01_01";
        var window = Objects.Copy(AssetManager.Load<GameObject>("UI/PartySwap")!).Get<PartySwapWindow>()!;
        Until(() => window.UnitTemplate.GameObject.Copies().Count == player.Units!.Count);
        Choose(other);
        Assert.Equal(other, party.ToUnits()[0]);
        window.Get<FlowNode_SaveParty>()!.Activate(2);
        Assert.Equal(first, party.ToUnits()[0]);
        Choose(other);
        Mode = EConnectMode.Online;
        ButtonEvent.Invoke("PARTYSWAP_DONE", null);
        Until(() => Leader() == other.UnitID);
        client.Close();

        string Leader() => Read<ReqMPRoom.Response>(Ask("test/board")).rooms![0].owner!.units![0].iname;
        void Choose(UnitData unit) => window.UnitTemplate.GameObject.Copies().Select(static row => row.Get<UnitMethods>()!)
            .First(row => DataSource.FindDataOfClass<UnitData>(row.GameObject, null) == unit).SetUnitToActivePartySlot();
    }

    private sealed class Heard
    {
        public string count = "";
    }
}
