/*
 * Checks the masking of text in ChatUtility, the ChatLog that a ChatWindow holds, and the lists of
 * comers and goers in RoomMemberManager. Line builds the messages; those with a negative id and
 * the type SYSTEM come from the game itself. The is_dirty flag of a log is lowered by hand between
 * steps, so that a check sees what the latest step did to it.
 */
using static VIDA.ChatLogParam;

namespace VIDA.Tests;

public class ChatTests : GameTest
{
    /// <summary>
    /// The bracket in a(b shows that words are matched as plain text and not as patterns; tile,
    /// with reflection off, passes unmasked.
    /// </summary>
    private static readonly List<ChatUtility.ChatInspectionMaster> Words = [new() { word = "crack" }, new() { word = "a(b" }, new() { word = "tile", reflection = false }];

    [Theory]
    [InlineData("a@b.c", "*****", "*****")]
    [InlineData("@b.c", "@b.c", "@b.c")]
    [InlineData("hi\nme@there dot org\nbye", "hi\n****************\nbye", "hi\n****************\nbye")]
    [InlineData("12ー３４５６ー7890!", "************!", "************!")]
    [InlineData("123456789012 123456789", "***********2 123456789", "***********2 123456789")]
    [InlineData("a CRACK in the tile", "a ***** in the tile", "a CRACK in the tile")]
    [InlineData("a(b", "***", "***")]
    public void What_may_not_be_said_is_masked(string text, string inAnyCase, string asWritten) =>
        Assert.Equal((inAnyCase, asWritten), (ChatUtility.ReplaceIllegalWordsWithSubstitute(text, Words, '*'), ChatUtility.ReplaceNGWord(text, Words, "*")));

    [Fact]
    public void A_log_keeps_the_newest_thirty_in_order_and_knows_which_are_the_servers()
    {
        var log = new ChatLog();
        log.AddMessage(Enumerable.Range(1, 29).Select(static id => Line(id, at: id * 10)));
        log.is_dirty = false;

        // Id 29 is known already and is dropped. Id 40, posted at 55, goes between 5 (at 50) and 6
        // (at 60); the end of the log doesn't change, and the flag stays down.
        log.AddMessage(Line(29, at: 999), Line(40, at: 55));
        Assert.Equal((30, false), (log.messages.Count, log.is_dirty));

        // 33 messages are cut to 30, so ids 1 to 3 go. At the equal time of 300, -1 comes before
        // 41 although it was added after it.
        log.AddMessage(Line(41, at: 300), Line(-1, at: 300, eChatMessageType.SYSTEM), Line(-2, at: 310, eChatMessageType.SYSTEM));
        Assert.Equal([4, 5, 40], log.messages.Take(3).Select(static line => line.id));
        Assert.Equal([29, -1, 41, -2], log.messages.TakeLast(4).Select(static line => line.id));
        Assert.Equal((4, 41, 310, true), (log.TopMessageIdServer, log.LastMessageIdServer, log.LastMessagePostedAt, log.is_dirty));
    }

    [Fact]
    public void What_is_said_gets_drawn_though_the_game_itself_wrote_something_later()
    {
        var window = new GameObject("Chat").Add<ChatWindow>();
        var room = window.GetChatLogInstance(ChatWindow.eChatType.Room)!;
        room.AddMessage(Line(-1, at: 200, eChatMessageType.SYSTEM));
        room.is_dirty = false;

        // 190 lies before the system's line at 200, yet a message new to the log raises the flag.
        // The same message sent again doesn't.
        window.SetChatLog(new ChatLog { messages = [Line(7, at: 190)] }, ChatWindow.eChatType.Room);
        Assert.True(room.is_dirty);
        room.is_dirty = false;
        window.SetChatLog(new ChatLog { messages = [Line(7, at: 190)] }, ChatWindow.eChatType.Room);
        Assert.False(room.is_dirty);
    }

    [Fact]
    public void Somebody_who_loses_the_room_and_comes_back_has_neither_gone_nor_come()
    {
        var room = new ChatUtility.RoomMemberManager();
        room.Refresh([Player(1, "Ada"), Player(2, "Bo"), Player(-1, "Nobody")]);
        Assert.Equal(["Ada", "Bo"], room.EntryMembers.Select(static member => member.Name));
        room.EntryMembers.Clear();

        // The resumeID 2 is the id Bo had before, so he is taken for the same member under his new
        // id 5.
        room.Refresh([Player(5, "Bo", resumes: 2)]);
        Assert.Equal(("Ada", "Bo"), (Assert.Single(room.LeaveMembers).Name, Assert.Single(room.RoomMembers).Name));
        Assert.Empty(room.EntryMembers);

        static PhotonPlayerParameter Player(int id, string name, int resumes = -1) => new() { photonPlayerID = id, resumeID = resumes, data = new() { playerName = name } };
    }

    private static ChatLogParam Line(long id, long at, eChatMessageType type = eChatMessageType.MESSAGE) => new() { id = id, posted_at = at, messageType = type };
}
