namespace Server.Players;

internal sealed partial class PlayerState
{
    /// <summary>Each stands twice, once with each of the two players.</summary>
    public Section<Tie> Ties { get; } = new("_ties", static tie => tie.Other) { Moments = [nameof(Tie.Since)] };
    public Single<Manners> Social { get; } = new("_social") { Moments = [nameof(Manners.SpokeAt), nameof(RoomCall.At)] };
    public Single<Lending> Lent { get; } = new("_lent")
    {
        Marks = static lent => lent.ByDay.Select(static day => new Mark(Lending.BoardOf(day.Key), day.Value)), Moments = [nameof(JSON_SupportHistory.from), nameof(JSON_SupportHistory.last)],
    };
}

internal sealed partial class Commons
{
    public Section<ChatPlace> Chat { get; } = new("_chat", static place => place.Name) { Moments = [nameof(ChatLogParam.posted_at)] };
    public Section<Complaint> Complaints { get; } = new("_complaints", static complaint => complaint.Id) { Moments = [nameof(Complaint.At)] };
}

internal sealed class Tie
{
    public const string Friend = "friend", Asked = "follow", Asking = "follower";

    public long Other, Since;
    public string Type = "";
    public bool IsFavorite;

    /// <summary>The last day on which this player sent the other a present.</summary>
    public long GaveOn;
}

internal sealed class Manners
{
    /// <summary>Whom the player does not want to hear from, and since when.</summary>
    public Dictionary<long, long> Blocked = [];
    public string[] Wishes = ["", "", ""];
    public List<FriendPresentReceiveList.Json> Presents = [];

    /// <summary>How many of them the player has seen in the list. Whoever never asked for it opens all.</summary>
    public int? PresentsShown;
    public long SpokeAt;

    /// <summary>Those who brought gems by becoming friends.</summary>
    public long[]? FirstFriends;

    /// <summary>Those with whom the player has won in a room.</summary>
    public HashSet<long> FoughtBeside = [];

    /// <summary>Those who have said yes, and of whom the player hasn't heard yet.</summary>
    public List<long> SaidYes = [];

    /// <summary>Rooms to which friends have called the player, the latest first.</summary>
    public List<RoomCall> Calls = [];
}

internal sealed record RoomCall(int Room, string Quest, long From, long At);

internal sealed class Lending
{
    /// <summary>By element; the first is the main one.</summary>
    public JSON_SupportHistory[] Places = [.. Enumerable.Range(0, SupportData.Slots).Select(static elem => new JSON_SupportHistory { elem = elem })];

    /// <summary>What borrowers have paid since the player last signed in.</summary>
    public int Owed;

    /// <summary>What they paid on each of the last days.</summary>
    public Dictionary<long, int> ByDay = [];

    public static string BoardOf(long day) => $"lent/{day}";
}

/// <summary>A channel, a guild or a room, with the last things that were said there.</summary>
internal sealed class ChatPlace
{
    public string Name = "";
    public List<Said> Lines = [];

    /// <param name="Hearers">In a room, those who were there besides the speaker.</param>
    public sealed record Said(ChatLogParam Line, string[] Hearers);
}

/// <summary>A player's letter to whoever runs the server.</summary>
/// <param name="About">The player of whom it tells, or 0.</param>
internal sealed record Complaint(long Id, long From, long At, string Subject, string Message, string ReplyTo, long About = 0);
