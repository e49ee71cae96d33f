/*
 * Tests the rooms without a network: RoomService is called directly, and what it sends to a guest
 * is decoded into that guest's list in heard. The constructor reserves a room for two and brings
 * in player 1 as host, so each test starts with one member. Enter takes a guest through arrival,
 * lobby and the chosen way in; Admit does the same after putting the player on the room's list of
 * those let in. Match builds a separate versus room for the tests about watching and memory.
 */
using Server.Rooms;
using static VIDA.PhotonManager;
using static VIDA.RoomVerb;

namespace Server.Tests;

/// <summary>Who gets into a room, and what its members may say.</summary>
public class RoomServiceTests
{
    private readonly RoomService service = new();
    /// <summary>
    /// Frames stand in the order they were sent. Nothing is removed from the dictionary, so
    /// heard.Values.Last() is the list of whoever entered last.
    /// </summary>
    private readonly Dictionary<Guest, List<RoomFrame>> heard = [];
    private readonly Room room;
    private readonly Guest host;

    public RoomServiceTests()
    {
        // The room must be assigned before Enter runs, since Enter reads its token.
        room = service.Reserve(1, PhotonRoomData.RoomType.Coop, 2, 0);
        host = Enter(1, Create, Says(1, seat: 1));
    }

    /// <summary>
    /// Each row breaks one rule and keeps the other two, so that the refusal can be put down to
    /// that rule.
    /// </summary>
    [Theory]
    [InlineData(false, 2, 0, RoomRefusal.NotAllowed)] // knows the name, but never asked the game server
    [InlineData(true, 3, 0, RoomRefusal.NotAllowed)] // passes for another player
    [InlineData(true, 2, 1, RoomRefusal.NotAllowed)] // takes the host's seat
    public void Only_those_get_in_who_were_let_in_and_are_who_they_say(bool admitted, int passesFor, int seat, RoomRefusal why)
    {
        if (admitted) room.Admitted.Add(2);
        // The tuple is evaluated from left to right: Enter has added its guest to heard before
        // heard.Values.Last() looks for the list.
        Assert.Equal((Refused, (int)why), (Last(Enter(2, Join, Says(passesFor, seat))).Verb, heard.Values.Last()[^1].Code));
        Assert.Single(room.Members);
    }

    /// <summary>Their names would cover others' screens, and others' games could not show the room with such units in it.</summary>
    [Theory]
    [InlineData("<size=900>A", "UN_V2_WICK")]
    [InlineData("Maren", "UN_NOBODY")]
    [InlineData("Maren", null)]
    [InlineData("Maren", "UN_V2_WICK", true)]
    public void Nobody_brings_into_a_room_what_others_cannot_show(string name, string? unit, bool isShown = false)
    {
        room.Admitted.Add(2);
        // Without a name for the unit there is still an entry in units, but its unitJson is null;
        // that differs from a name the tables do not know.
        var guest = new PhotonPlayerData { FUID = "000000002", UID = "000000002", playerName = name, units = [new() { unitJson = unit is null ? null! : new() { iname = unit } }] };
        Assert.Equal(isShown ? Joined : Refused, Last(Enter(2, Join, new() { [PP_KEY_PLAYER_DATA] = GameUtility.Object2Binary(guest)! })).Verb);

        // The same player now comes by another way, as a support in the host's room data. Refused
        // data leaves room.Data null, as it was, because the host created the room without any.
        guest.isSupportAI = true;
        service.Hear(host, new(ChangeRoom) { Properties = new() { [RP_KEY_ROOM_DATA] = GameUtility.Object2Binary(new PhotonRoomData { supports = [guest] })! } });
        Assert.Equal(isShown, room.Data is not null);
    }

    [Fact]
    public void A_full_room_takes_nobody_and_a_started_one_only_those_who_were_in_it()
    {
        var second = Admit(2);
        Assert.Equal((int)RoomRefusal.Full, Last(Admit(3)).Code);
        service.Hear(host, new(ChangeRoom) { Properties = new() { [RP_KEY_START_ROOM] = true } });
        // This frees a place, so the next refusal has to be Closed; with both places taken it
        // could as well have been Full.
        service.Depart(second);
        Assert.Equal((int)RoomRefusal.Closed, Last(Admit(3)).Code);

        var back = Admit(2);
        // Of the two values player 2 sends, 1 is dropped and 2 is kept. The second is read from
        // the host's last frame, which shows that it was passed on too.
        service.Hear(back, new(ChangeMember) { Own = new() { [PP_KEY_RESUME_ID] = 1 } });
        Assert.DoesNotContain(PP_KEY_RESUME_ID, back.Properties.Keys);
        service.Hear(back, new(ChangeMember) { Own = new() { [PP_KEY_RESUME_ID] = 2 } });
        Assert.Equal(2, Last(host).Members![0].Properties[PP_KEY_RESUME_ID]);
    }

    /// <summary>
    /// The block works in both directions: once the host has shunned the guest, once the guest the
    /// host.
    /// </summary>
    [Theory]
    [InlineData(1, 2)]
    [InlineData(2, 1)]
    public void Those_who_have_blocked_each_other_are_not_put_together(int one, int other)
    {
        room.IsPublic = true;
        service.Shun(one, [other]);
        Assert.Equal((Refused, (int)RoomRefusal.NoMatch), (Last(Enter(2, JoinAny, Says(2, 0))).Verb, heard.Values.Last()[^1].Code));
        // Player 3 was not admitted either, but gets in, as chance asks for no admission in a
        // public room. So the place was free, and the block alone kept player 2 out.
        Assert.Equal(Joined, Last(Enter(3, JoinAny, Says(3, 0))).Verb);
    }

    [Fact]
    public void Chance_does_not_bring_those_whom_the_owner_has_met_today()
    {
        room.IsPublic = true;
        // Players 2 and 3 differ in nothing but this entry.
        room.Met.Add(2);
        Assert.Equal((int)RoomRefusal.NoMatch, Last(Enter(2, JoinAny, Says(2, 0))).Code);
        Assert.Equal(Joined, Last(Enter(3, JoinAny, Says(3, 0))).Verb);
    }

    [Fact]
    public void A_message_goes_to_the_others_under_its_true_sender()
    {
        var second = Admit(2);
        // The frame claims the host's number, yet the host must hear it under the sender's own.
        // The sender's last frame is still Joined, so nothing is echoed back.
        service.Hear(second, new(Raise) { Number = host.Number, Properties = new() { ["bm"] = new byte[] { 1, 2 } } });
        Assert.Equal((Raise, second.Number, Joined), (Last(host).Verb, Last(host).Number, Last(second).Verb));
        Assert.Equal(new byte[] { 1, 2 }, Last(host).Properties!["bm"]);
    }

    [Fact]
    public void Only_the_host_rules_the_room_and_the_next_one_does_when_they_leave()
    {
        var second = Admit(2);
        // The same frame is sent twice by the same guest: ignored while the host is there, obeyed
        // once the guest has inherited the room.
        var change = new RoomFrame(ChangeRoom) { Properties = new() { [RP_KEY_START_ROOM] = true } };
        service.Hear(second, change);
        service.Hear(second, new(Kick) { Number = host.Number });
        Assert.Equal((false, 2), (room.HasStarted, room.Members.Count));

        service.Depart(host);
        service.Hear(second, change);
        Assert.True(room.HasStarted);
        service.Depart(second);
        Assert.Null(service.Find(room.Token));
    }

    /// <summary>Else whoever comes first would take the seat that is free, and rule the room.</summary>
    [Fact]
    public void An_inherited_room_waits_for_its_heir_to_take_the_first_seat()
    {
        var heir = Admit(2);
        room.MaxPlayers = 3;
        service.Depart(host);
        // One member in a room for three leaves places free, but the heir still sits on seat 2, so
        // the room is not offered yet.
        Assert.False(Features.Coop.IsWaiting(room));
        service.Hear(heir, new(ChangeMember) { Own = Says(2, seat: 1) });
        Assert.True(Features.Coop.IsWaiting(room));
    }

    /// <summary>A host's connection breaks while the invitation is on its way.</summary>
    [Theory]
    [InlineData(0, 1000, false)]
    [InlineData(1800, 1000, true)]
    [InlineData(1800, 2000, false)]
    public void A_room_that_is_kept_waits_for_its_owner(long until, long now, bool isThere)
    {
        // Zero means that the room is not kept at all. With 1800, it is still there at 1000 and
        // gone at 2000.
        room.KeptUntil = until;
        service.Depart(host);
        // This reservation for somebody else is what tells the service the time; rooms whose time
        // is up go with it.
        service.Reserve(9, PhotonRoomData.RoomType.Coop, 2, now);
        Assert.Equal(Refused, Last(Admit(2)).Verb); // without the owner nobody gets in
        // The owner comes back with Create and the same token, and is let into the room that was
        // kept.
        Assert.Equal(isThere ? Joined : Refused, Last(Enter(1, Create, Says(1, seat: 1))).Verb);
    }

    /// <summary>Lines reach the watching game in pieces that end anywhere.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    [InlineData(100_000)]
    public void A_match_is_told_to_those_who_watch(int piece)
    {
        var match = Match(5, hasStarted: false);
        var player = match.Members[0];
        Assert.Throws<Calls.GameError>(() => service.Watch(match.Token, 9, this)); // nobody fights yet
        service.Hear(player, new(ChangeRoom) { Properties = new() { [RP_KEY_START_ROOM] = true } });
        // One message of the draft and one of the battle, encrypted as the room expects them from
        // players. They must come out of different queues below.
        foreach (byte[]? said in new[] { GameUtility.Object2Binary(new VersusDraftList.VersusDraftMessageData { b = 1, uidx0 = 4 }), GameUtility.Object2Binary(new SceneBattle.MultiPlayRecvData { b = 3, pidx = 1 }) })
            service.Hear(player, new(Raise) { Properties = new() { [ECK_MESSAGE_BINARY] = MyEncrypt.Encrypt(said)! } });

        int read = 0;
        var (log, watched) = (service.Watch(match.Token, 9, this), new VersusAudienceManager());
        watched.Reset();
        // Pieces of one byte cut every line apart, so the logger has to keep an unfinished line
        // until the rest arrives.
        foreach (byte[] part in System.Text.Encoding.ASCII.GetBytes(log.From(ref read)).Chunk(piece)) watched.Logger!.ReceiveData(part, part.Length);
        Assert.Equal(("GROUND", 4, 3), (watched.RoomData?.questIname, watched.GetDraftData()?.uidx0, watched.GetData()?.b));
        // GetData hands out a message once; the only one was taken in the line above.
        Assert.Null(watched.GetData());
        service.Depart(player);
        Assert.True(log.IsOver);
    }

    [Fact]
    public void Somebody_who_watches_twice_takes_one_place()
    {
        var match = Match(5);
        // One turn more than there are places, all by player 9 with different connections. If each
        // took a place, the last would throw.
        for (int i = 0; i <= MatchLog.MostWatchers; i++) service.Watch(match.Token, 9, new object());
        var (log, seat) = (service.Watch(match.Token, 9, this), new object());
        // The place belongs to the connection that came last, which is this; seat is another
        // object, so ending it must not free the place.
        service.StopWatching(match.Token, log, 9, seat); // an old connection ends late
        Assert.Equal(1, match.Properties[RP_KEY_AUDIENCE]);
        // Other players fill the remaining places, after which player 8 is one too many.
        for (int other = 10; log.Watchers.Count < MatchLog.MostWatchers; other++) service.Watch(match.Token, other, this);
        Assert.Throws<Calls.GameError>(() => service.Watch(match.Token, 8, this));
    }

    /// <summary>Whatever players say, all rooms together keep little of it.</summary>
    [Fact]
    public void Watchers_cost_little_memory()
    {
        List<Room> matches = [];
        for (int player = 1; player <= 40; player++)
        {
            matches.Add(Match(player));
            // 40 matches with 60 messages of 100,000 bytes make 240,000,000 bytes, far above the
            // limit checked below, so a part must not be kept.
            for (int i = 0; i < 60; i++) service.Hear(matches[^1].Members[0], new(Raise) { Properties = new() { [ECK_MESSAGE_BINARY] = new byte[100_000] } });
        }
        Assert.InRange(matches.Sum(static match => (long)match.Log.Size), 1, 140_000_000);
        // When the players leave, their logs must give back their share, or the match of player 50
        // could note nothing.
        foreach (var match in matches) service.Depart(match.Members[0]);
        int read = 0;
        service.Hear(Match(50).Members[0], new(Raise) { Properties = new() { [ECK_MESSAGE_BINARY] = new byte[10] } });
        Assert.NotEmpty(service.Opened.Single(match => match.Owner == 50).Log.From(ref read)); // there is room again
    }

    [Fact]
    public void Empty_words_cost_memory_too()
    {
        var match = Match(5);
        // The entries have no content, so a limit that counted content alone would not be reached
        // however many came.
        for (int i = 0; i < 100_000; i++) match.Log.Add("", []);
        Assert.True(match.Log.IsOver);
    }

    [Fact]
    public void A_room_says_only_so_much_of_itself()
    {
        // The host may change the room, so it is the size that keeps this property out.
        service.Hear(host, new(ChangeRoom) { Properties = new() { ["long"] = new byte[300_000] } });
        Assert.DoesNotContain("long", room.Properties.Keys);
    }

    /// <summary>
    /// Opens a room of its own with one player in seat 1 and watching allowed. That guest throws
    /// away its frames and is not in heard, so Last cannot be asked about it.
    /// </summary>
    private Room Match(int player, bool hasStarted = true)
    {
        var match = service.Reserve(player, PhotonRoomData.RoomType.Versus, 2, 0);
        var guest = new Guest(player, static _ => { }, static () => { });
        service.Arrive(guest);
        service.Hear(guest, new(JoinLobby) { Name = "Versus_Free" });
        var data = GameUtility.Object2Binary(new PhotonRoomData { questIname = "GROUND", audienceAllowed = true })!;
        service.Hear(guest, new(Create) { Name = match.Token, Own = Says(player, seat: 1), Properties = new() { [RP_KEY_ROOM_DATA] = data, [RP_KEY_START_ROOM] = hasStarted } });
        return match;
    }

    /// <summary>
    /// Player 2 becomes "000000002" in both fields. Passing another number than the guest's own
    /// makes an impostor.
    /// </summary>
    private static RoomProperties Says(int player, int seat) =>
        new() { [PP_KEY_PLAYER_DATA] = GameUtility.Object2Binary(new PhotonPlayerData { FUID = $"{player:D9}", UID = $"{player:D9}", seat = seat })! };

    private RoomFrame Last(Guest guest) => heard[guest][^1];

    /// <summary>
    /// The seat equals the player's number, which keeps it apart from the host's seat 1.
    /// </summary>
    private Guest Admit(int player)
    {
        room.Admitted.Add(player);
        return Enter(player, Join, Says(player, seat: player));
    }

    /// <summary>
    /// The order counts: a guest arrives, joins the lobby and then asks for a room. The token is
    /// sent with each way in, also with JoinAny.
    /// </summary>
    private Guest Enter(int player, RoomVerb how, RoomProperties own)
    {
        List<RoomFrame> frames = [];
        var guest = new Guest(player, frame => frames.Add(RoomFrame.Read(frame)!), static () => { });
        heard[guest] = frames;
        service.Arrive(guest);
        service.Hear(guest, new(JoinLobby) { Name = "Coop" });
        service.Hear(guest, new(how) { Name = room.Token, Own = own });
        return guest;
    }
}
