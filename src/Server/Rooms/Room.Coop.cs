namespace Server.Rooms;

// What the game server knows of a room for a quest.
internal sealed partial class Room
{
    /// <summary>As others find it.</summary>
    public MultiPlayAPIRoom Terms { get; set; } = new();

    /// <summary>What is to be fought. In a tower the host goes on from floor to floor.</summary>
    public string Quest => Kind == PhotonRoomData.RoomType.Tower && Data is { questIname.Length: > 0 } data ? data.questIname : Terms.quest.iname;

    /// <summary>Friends whom the host has called.</summary>
    public HashSet<long> Invited { get; } = [];

    /// <summary>Those who offer to help, and those whom the host took.</summary>
    public long[] Offered { get; set; } = [];
    public long[] Hired { get; set; } = [];

    /// <summary>The battle that all in the room fight, and who has been given it under which number and seat.</summary>
    public Json_BtlInfo? Battle { get; set; }
    public Dictionary<long, (int Number, int Seat)> Fighters { get; } = [];
}
