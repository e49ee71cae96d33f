/*
 * Checks the social side of the server: friendship, presents, hired companions, chat, blocking and
 * reports. Every test starts signed in under the name Maren, and Clemmie and Odo are players the
 * server already knows. Befriend makes one of them a friend at once, which presents and cheaper
 * hiring build on. A few handlers with the Answers attribute stand beside their tests and put the
 * server's data into states that the usual requests don't reach. Whatever happens once a day is
 * tested by moving the calendar and logging in again.
 */
using System.Globalization;
using Server.Calls;
using Server.Features;
using Server.Players;
using static VIDA.Network;

namespace Server.Tests;

/// <summary>Friends, borrowed units and chat, as the server keeps them.</summary>
public class FriendTests : ClientTest
{
    private const string Clemmie = "900000001", Odo = "900000002";

    public FriendTests()
    {
        SignIn();
        Ask("setname", "\"name\":\"Maren\"");
    }

    /// <summary>
    /// 000000001 is the signed-in player, hence the refusals for finding or blocking oneself. Odo
    /// is known but no friend, so there is nothing to approve or remove.
    /// </summary>
    [Theory]
    [InlineData("friend/find", "'fuid':'000000001'", EErrCode.FindIsMine)]
    [InlineData("friend/find", "'fuid':'123'", EErrCode.FindNoFriend)]
    [InlineData("friend/search", "'name':'Ta'", EErrCode.StringTooShort)]
    [InlineData("friend/approve", $"'fuid':'{Odo}'", EErrCode.ApprNoRequest)]
    [InlineData("friend/remove", $"'fuids':['{Odo}']", EErrCode.RmNoFriend)]
    [InlineData("friend/multi/req", $"'friends':['{Clemmie}'],'blocks':[]", EErrCode.ReqFriendRegistered)]
    [InlineData("support/set", "'units':[{'id':7,'elem':0}]", EErrCode.IllegalParam)]
    [InlineData("support/set", "'units':[]", EErrCode.IllegalParam)]
    [InlineData("wishlist/set", "'iname':'IT_KILN_TICKET','priority':1", EErrCode.IllegalParam)]
    [InlineData("chat/send", "'channel':41,'message':'Hello'", EErrCode.NoChannelAction)]
    [InlineData("chat/send/stamp", "'channel':1,'stamp_id':99", EErrCode.NoUserAction)]
    [InlineData("chat/guild/send", "'message':'Hello'", EErrCode.Guild_NotJoined)]
    [InlineData("chat/blacklist/add", "'target_uid':'000000001'", EErrCode.CanNotAddBlackList)]
    [InlineData("setname", "'name':'<b>Maren</b>'", EErrCode.IllegalName)]
    public void What_cannot_be_is_refused(string path, string parameters, EErrCode code)
    {
        // The request to befriend Clemmie again is refused as already registered only because of
        // this.
        Befriend(Clemmie);
        Assert.Equal(code, OutcomeOf(path, parameters));
    }

    /// <summary>Marks that reach beyond a text go, and all languages keep theirs.</summary>
    [Theory]
    [InlineData("Nguye\u0302\u0303n \u05E9\u05C1\u05B8 \u2764\uFE0F", "Nguye\u0302\u0303n \u05E9\u05C1\u05B8 \u2764\uFE0F")]
    [InlineData("Z\u0300\u0301\u0302\u0303\u0304al\u2067go\u2069", "Z\u0300\u0301\u0302algo")]
    public void What_players_say_stays_in_its_line(string typed, string read) => Assert.Equal(read, Sayings.Tamed(typed));

    /// <summary>Their game may hold such a text from before there was a rule, and send it with whatever they change beside it.</summary>
    [Fact]
    public void Nobody_is_refused_for_marks_that_reach_beyond_a_text()
    {
        // U+202E turns the direction of the text that follows it. The request is accepted and the
        // mark dropped, so "Hello" is what gets read back.
        Assert.Equal(EErrCode.Success, OutcomeOf("setoption", "'multi_comment':'Hel\u202Elo','is_multi_push':0"));
        Ask("test/oldname");
        var player = Read(Ask("login")).player;
        Assert.Equal(("Maren", "Hello"), (player.name, player.multi!.multi_comment));
    }

    /// <summary>
    /// Writes straight into the stored player and so gets past the check in setname. Login must
    /// then give the name back without the mark.
    /// </summary>
    [Answers("test/oldname")]
    internal static void KeepOldName(Call call) => call.Player.Data.Change().name = "Ma\u202Eren";

    [Fact]
    public void Whoever_has_asked_hears_of_a_yes_once()
    {
        Assert.DoesNotContain("new_friends", Ask("home"));
        // The fuid is the player's own, since Approve runs with Clemmie as the one who answers.
        Ask("test/yes", $"\"fuid\":\"{GameManager.Instance.Player.FUID}\"");
        Assert.Contains("\"new_friends\":[\"Clemmie", Ask("home"));
        // Reading home has used the news up, so it is not told a second time.
        Assert.DoesNotContain("new_friends", Ask("home"));
    }

    /// <summary>The player has asked somebody who takes their time.</summary>
    [Answers("test/yes")]
    internal static object SayYes(Call call)
    {
        // As gives a second call in Clemmie's name. A request needs a tie on both sides, Asked for
        // the player and Asking for her, before she can approve it.
        var (asked, player) = (call.As(call.FindPlayer(Clemmie)!.Id), call.Player);
        player.Ties.Add(new Tie { Other = asked.Player.Id, Type = Tie.Asked });
        asked.Player.Ties.Add(new Tie { Other = player.Id, Type = Tie.Asking });
        return Friends.Approve(asked);
    }

    /// <summary>Others read when a player was last here, and may be waiting for them.</summary>
    [Fact]
    public void Whatever_a_player_asks_for_shows_that_they_are_here()
    {
        Calendar.Ahead += TimeSpan.FromHours(2);
        // Without the request counting as a sign of life, this would be about 7200 seconds. The
        // question itself brings it down to under a minute.
        Assert.InRange(Read<Seen>(Ask("test/seen")).ago, 0, 60);
    }

    [Answers("test/seen")]
    internal static object LastSeen(Call call) => new Seen { ago = call.Now - Guilds.SeenAt(call, call.Player) };

    [Theory]
    [InlineData("chat/message", "'channel':5,'exclude_id':0,'limit':30")]
    [InlineData("chat/send", "'channel':5,'message':'Hello'")]
    [InlineData("chat/blacklist", "'offset':1,'limit':10")]
    public void Chat_can_be_closed_for_a_while(string path, string parameters)
    {
        // The running server reads this option with each request, so the feature closes and opens
        // without a restart.
        Server.Options.BlockedFeatures = ["CHAT"];
        Assert.Equal(EErrCode.ChatMaintenance, OutcomeOf(path, parameters));

        Server.Options.BlockedFeatures = [];
        Assert.Equal(EErrCode.Success, OutcomeOf(path, parameters));
    }

    /// <summary>
    /// "Hello" is said in channel 5. Going from 5 to 6 must show nothing, going from 6 to 5 must
    /// show one line.
    /// </summary>
    [Theory]
    [InlineData(5, 6, 0)]
    [InlineData(6, 5, 1)]
    public void Whoever_changes_the_channel_sees_only_what_is_said_in_the_new_one(int left, int chosen, int lines)
    {
        Ask("chat/send", "\"channel\":5,\"message\":\"Hello\"");
        VIDA.Network.Mode = VIDA.Network.EConnectMode.Online;
        var chat = new GameObject("chat").Add<ChatWindow>();
        var request = chat.GameObject.Add<FlowNode_ReqChatMessageWorld>();
        Frame();

        request.SetChatMessageInfo(left, 0, 30, 0);
        request.OnActivate(0);
        // The channel changes while the request for the old one is still on its way. Its late
        // answer must not fill the window, so the test waits until the node has finished
        // altogether.
        request.SetChatMessageInfo(chosen, 0, 30, 0);
        Until(() => !request.Enabled);

        Assert.Equal(lines, chat.GetChatLogInstance(ChatWindow.eChatType.World)!.messages.Count);
    }

    [Fact]
    public void A_player_who_says_the_same_as_a_neighbour_is_read_in_their_own_words()
    {
        const string said = "Quite normal. Bring soup.";
        GameUtility.Config_Language = GameUtility.Lang_de;
        try
        {
            PlayersLanguage.Speak();
            // The sentence is one that neighbours say, so the German client replaces it. Otherwise
            // the check on the player's own words would prove nothing.
            Assert.NotEqual(said, Heard(new() { message = said }));
            Ask("chat/send", $"\"channel\":5,\"message\":\"{said}\"");
            // A trailing U+2060 is an invisible word joiner. It is cut off because two texts that
            // look alike would otherwise not be equal.
            Assert.Equal(said, Heard(Read<JSON_ChatLog>(Ask("chat/message", "\"channel\":5,\"exclude_id\":0,\"limit\":30")).messages![0]).TrimEnd('\u2060'));
        }
        finally
        {
            // The language is static and would stay German for the tests that follow.
            GameUtility.Config_Language = GameUtility.Lang_en;
            PlayersLanguage.Speak();
        }

        static string Heard(ChatLogParam line)
        {
            // Translate changes the line in place, so the message has to be read after it.
            Words.Translate(line);
            return line.message;
        }
    }

    [Fact]
    public void A_friend_sends_what_is_wished_for_once_a_day_and_pays_for_what_they_borrow()
    {
        Befriend(Clemmie);
        Ask("wishlist/set", "\"iname\":\"FP_GOLD\",\"priority\":2");
        int gold = Read(Ask("login")).player.gold;
        Calendar.Ahead += TimeSpan.FromDays(1);

        var (morning, noon) = (Read(Ask("login")), Read(Ask("login")));
        // The fee for lent units, 10 gold, is paid out with the first login of the day and not
        // with the second.
        Assert.Equal((10, 0), (morning.notify.supgold, noon.notify.supgold));
        Assert.Equal((1, 1), (noon.player.friends.friendnum, noon.player.friends.follower.Length));
        int before = noon.player.gold;
        Assert.True(before >= gold + 10);
        // The present wished for is worth 500 gold and is paid when it is opened, not when it
        // arrives. Opening again below finds nothing, so the gold stays the same.
        Assert.Equal(before + 500, Read<FlowNode_ReqPresentList.Json_Received>(Ask("presentlist/exec")).player!.gold);
        Ask("presentlist/exec");
        Assert.Equal(before + 500, Read(Ask("login")).player.gold);
    }

    [Fact]
    public void Whoever_wishes_for_nothing_is_sent_the_letter_of_the_month()
    {
        Befriend(Clemmie);
        Calendar.Now = new(2026, 6, 30, 20, 0, 0); // until its last evening
        Ask("login");
        var letter = Tables.World.Find<JSON_FriendPresentItemParam>(Read<FriendPresentReceiveList.Json[]>(Ask("presentlist"))!.Single().pname)!;
        // The description has to name the current month, here "June", in English whatever the
        // culture of the machine.
        Assert.Equal(("IT_LETTER", true), (letter.item, letter.expr.Contains(Calendar.Now.ToString("MMMM", CultureInfo.InvariantCulture))));
    }

    [Fact]
    public void A_present_that_comes_after_the_list_was_read_waits_until_it_is_read_too()
    {
        Befriend(Clemmie);
        Ask("wishlist/set", "\"iname\":\"FP_GOLD\",\"priority\":2");
        Calendar.Ahead += TimeSpan.FromDays(1);
        Ask("login");
        Assert.Single(Listed());
        Calendar.Ahead += TimeSpan.FromDays(1);
        Ask("login");

        // Two presents are there by now, but only one had come when the list was last read, and
        // only that one is opened. Reading the list again releases the second.
        Assert.Equal(1, Opened());
        Assert.Single(Listed());
        Assert.Equal(1, Opened());
        Assert.Empty(Listed());
        Calendar.Ahead += TimeSpan.FromDays(1);
        Ask("login");
        // The third day's present has not been listed yet, so nothing is opened and it is still
        // there to be read.
        Assert.Equal(0, Opened());
        Assert.Single(Listed());

        FriendPresentReceiveList.Json[] Listed() => Read<FriendPresentReceiveList.Json[]>(Ask("presentlist")) ?? [];
        // An answer without presents counts as 0, which lets the test tell "nothing opened" from a
        // failure.
        int Opened() => Read<FlowNode_ReqPresentList.Json_Received>(Ask("presentlist/exec")).presents?.Sum(static kind => kind!.num) ?? 0;
    }

    [Fact]
    public void A_second_tap_asks_nobody_for_friendship_twice()
    {
        (Mode, GlobalVars.SelectedFriendID) = (EConnectMode.Online, Odo);
        var node = new GameObject("Profile").Add<FlowNode_RequestFriend>();
        for (int tap = 0; tap < 2; tap++)
        {
            node.Activate(0);
            // The first request must be finished before the second tap; the node then meets
            // someone who has already been asked, and no error may come of it.
            Until(() => !node.Enabled);
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_borrowed_unit_is_paid_for_and_must_be_the_one_that_is_lent()
    {
        Befriend(Clemmie);
        var offers = Read<FlowNode_ReqSupportList.Json>(Ask("btl/com/supportlist", "\"elem\":0,\"is_update\":1")).supports!;
        // The offers start with the strongest unit. A friend's costs 10 gold and a stranger's 20.
        Assert.Equal(offers.Max(static offer => offer.unit!.lv), offers[0].unit!.lv);
        Assert.Equal((10, 20), (offers.Single(static offer => offer.fuid == Clemmie).cost, offers.First(static offer => offer.isFriend == 0).cost));
        // Clemmie lends UN_V2_RENN for this element, so naming another unit is refused. Gold is
        // read after this attempt, and the 10 missing later belong to the second one alone.
        Assert.Equal(EErrCode.UnSelectable, OutcomeOf("btl/com/req", Start("UN_V2_ORIN")));

        int gold = Read(Ask("login")).player.gold;
        var battle = Read<Json_Battle>(Ask("btl/com/req", Start("UN_V2_RENN")));
        Assert.Equal(("Clemmie", gold - 10), (battle.btlinfo!.help!.name, Read(Ask("login")).player.gold));

        static string Start(string unit) => $"'iname':'QE_ST_01_01','partyid':0,'btlparam':{{'help':{{'fuid':'{Clemmie}','elem':0,'iname':'{unit}'}}}}";
    }

    [Fact]
    public void Other_companions_come_beside_the_one_who_is_hired_already()
    {
        Ask("test/grow");
        var first = Offers("\"is_update\":0");
        // The last offer is taken, since the first is the strongest and might come back for that
        // reason alone.
        var hired = first[^1];
        string again = $"\"is_update\":1,\"helps\":[{{\"fuid\":\"{hired.fuid}\",\"elem\":0,\"iname\":\"{hired.unit!.iname}\"}}]";

        Json_Support[][] asked = [.. Enumerable.Range(0, 60).Select(_ => Offers(again))]; // often enough that everybody has come once

        Assert.All(asked, offers => Assert.Contains(offers, offer => offer.fuid == hired.fuid));
        // More different people over 60 lists than one list has places for: the others do change
        // around the hired one.
        Assert.True(asked.SelectMany(static offers => offers).DistinctBy(static offer => offer.fuid).Count() > asked[0].Length);
        // Asking again and again brings nobody stronger than the first list already had.
        Assert.Equal(first.Max(static offer => offer.unit!.lv), asked.SelectMany(static offers => offers).Max(static offer => offer.unit!.lv));

        Json_Support[] Offers(string wish) => Read<FlowNode_ReqSupportList.Json>(Ask("btl/com/supportlist", "\"elem\":0," + wish)).supports!;
    }

    /// <summary>Nobody learns anything beside a hero who wins alone. Later on, the strongest neighbours come, too.</summary>
    [Fact]
    public void A_newcomers_helpers_are_a_little_stronger_than_the_crew()
    {
        // The crew is new here, so helpers stay between levels 2 and 5. After test/grow has given
        // 50,000 experience, the strongest is at least 45.
        Assert.InRange(Strongest(), 2, 5);
        Ask("test/grow");
        Assert.InRange(Strongest(), 45, 99);

        int Strongest() => Read<FlowNode_ReqSupportList.Json>(Ask("btl/com/supportlist", "\"elem\":0")).supports!.Max(static offer => offer.unit!.lv);
    }

    [Fact]
    public void A_tab_chosen_while_the_first_list_is_on_its_way_gets_its_own_companions()
    {
        Mode = EConnectMode.Online;
        var window = Objects.Copy(AssetManager.Load<GameObject>(UnitManagementWindow.PATH_UNIT_LIST_WINDOW)!).Get<UnitListWindow>()!;
        GameLoop.Step(1 / 30.0);
        window.Activate(UnitListWindow.INPUT_SUPPORTWINDOW_OPEN);
        // The tab may change only after the first request has gone out; earlier, there would be no
        // older list that could arrive late.
        Until(() => Log.Any(static line => line.Contains("supportlist")));
        window.AllInChildren<SerializeValueBehaviour>(inactive: true).Select(static values => values.m_List.GetUIToggle("tab_FIRE")).First(static tab => tab is not null)!.IsOn = true;
        window.Activate(UnitListWindow.INPUT_LIST_TABCHANGE);

        // An empty list would satisfy the check for fire by itself, so at least one row is
        // required as well.
        Until(() => window.AllInChildren<UnitListItemEvents>().Select(static row => DataSource.FindDataOfClass<SupportData>(row.GameObject, null)).OfType<SupportData>().ToArray() is { Length: > 0 } offers
            && offers.All(static offer => offer.Unit!.UnitParam.element == EElement.Fire));
        Assert.Contains(Log, static line => line.Contains("support_elem"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Whoever_is_blocked_is_not_heard_not_a_friend_and_lends_nothing()
    {
        // Takes whoever speaks first in the channel, so the later checks are about someone who was
        // really heard before.
        string speaker = Said()[0].fuid!;
        Befriend(speaker);
        Ask("chat/blacklist/add", $"\"target_uid\":\"{speaker}\"");

        Assert.DoesNotContain(Said(), line => line.fuid == speaker);
        // Blocking ends the friendship too. With no friends left the field is null and not an
        // empty array.
        Assert.Null(Read<Json_FriendList>(Ask("friend")).friends);
        Assert.Equal([speaker], Befriend(speaker).errors!.friends!);
        Assert.DoesNotContain(Read<FlowNode_ReqSupportList.Json>(Ask("btl/com/supportlist", "\"elem\":0")).supports!, offer => offer.fuid == speaker);

        ChatLogParam[] Said() => Read<JSON_ChatLog>(Ask(new ReqChatMessage(0, 1, 30, 0, false, null!))).messages!;
    }

    [Fact]
    public void Each_of_the_first_friends_brings_gems_once()
    {
        int letters = Read(Ask("login")).player.mail_count;

        Befriend(Clemmie);
        Ask("friend/remove", $"\"fuids\":[\"{Clemmie}\"]");
        Befriend(Clemmie);
        // Clemmie counts once although she was befriended twice, and Odo is the second, which
        // makes two letters and a first_count of 2.
        Befriend(Odo);

        Assert.Equal((2, letters + 2), (Read<Json_FriendList>(Ask("friend")).first_count, Read(Ask("login")).player.mail_count));
    }

    [Fact]
    public void A_player_is_reported_once_a_day()
    {
        const string Report = "'subject':'A rude name','message':'It is.','replyTo':''";

        Assert.Equal(EErrCode.VS_ReportNoOwner, OutcomeOf("vs/rankmatch/report", $"'id':'123',{Report}"));
        Assert.Equal(EErrCode.Success, OutcomeOf("vs/rankmatch/report", $"'id':'{Clemmie}',{Report}"));
        Assert.Equal(EErrCode.VS_ReportDuplicate, OutcomeOf("vs/rankmatch/report", $"'id':'{Clemmie}',{Report}"));
        // The limit holds for the player who is reported: Odo can still be reported on the day
        // that Clemmie was.
        Assert.Equal(EErrCode.Success, OutcomeOf("vs/rankmatch/report", $"'id':'{Odo}',{Report}"));
    }

    /// <summary>
    /// Hands back the answer without checking it, so a caller who expects a refusal can look into
    /// its errors.
    /// </summary>
    private Json_RequestFriendResponse Befriend(string fuid) => Read<Json_RequestFriendResponse>(Ask(new ReqFriendBlockApply([fuid], null, null!)));

    /// <summary>
    /// The handler writes this object and the test reads it back, so the field's name is also the
    /// name in the answer.
    /// </summary>
    internal sealed class Seen
    {
        public long ago;
    }
}
