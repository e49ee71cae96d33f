/*
 * Wraps the server's records in the rows that the window's two tabs draw. Each RoomData looks up
 * its friend, unit and quest once, when it is built, and reads plain numbers straight from the
 * record. Rows that can't be resolved stay in the list with isValid false; the window filters them
 * out before drawing, and its row code relies on that when it uses quest or friend without a null
 * check.
 */
using System.Globalization;

namespace VIDA;

// What its lists show.
public partial class MultiInvitationReceiveWindow
{
    /// <summary>How the server calls a room for a quest; others are the tower's.</summary>
    public const string Coop = "multi";

    public enum MultiType
    {
        NONE = 0,
        NORMAL = 1,
        TOWER = 2,
    }

    /// <summary>
    /// An empty or unknown name also gives TOWER, and NONE is never returned.
    /// </summary>
    private static MultiType TypeOf(string btype) => btype == Coop ? MultiType.NORMAL : MultiType.TOWER;

    /// <summary>Rooms that wait. One counts while its host is a friend and its quest is known.</summary>
    public sealed class ActiveData(MultiInvitations.JsonRoom[] json)
    {
        public List<RoomData> rooms { get; } = [.. json.Select(static room => new RoomData(room))];

        public sealed class RoomData(MultiInvitations.JsonRoom json)
        {
            public int roomid => json.roomid;
            public int num => json.num;
            public string comment { get; } = string.IsNullOrEmpty(json.comment) ? LocalizedText.Get("sys.MULTI_INVTATION_COMMNET") : json.comment;
            public MultiType multiType { get; } = TypeOf(json.btype);
            /// <summary>
            /// Found when the row is built, so a friend gained later shows up only after the list
            /// has been fetched again.
            /// </summary>
            public FriendData? friend { get; } = GameManager.Instance.Player.Friends.Find(friend => friend.FUID == json.owner?.fuid);
            public UnitData? unit { get; } = FriendData.UnitOf(json.owner?.units?.FirstOrDefault());
            public QuestParam? quest { get; } = GameManager.Instance.FindQuest(json.quest?.iname);
            public bool locked { get; } = MultiPlayAPIRoom.IsLocked(json.pwd_hash);
            public bool isValid => friend is not null && quest is not null;
        }
    }

    public sealed class LogData(int page, MultiInvitations.JsonList[] json)
    {
        /// <summary>-1 as long as nothing has come.</summary>
        public int page { get; } = page;

        public List<RoomData> rooms { get; } = [.. json.Select(static call => new RoomData(call))];

        public sealed class RoomData(MultiInvitations.JsonList json)
        {
            public int id => json.id;
            public int roomid => json.roomid;
            public MultiType multiType { get; } = TypeOf(json.btype);
            /// <summary>
            /// Unix seconds, or 0 when the text is missing. A text with an offset is converted to
            /// UTC first: 1970-01-01T09:00:00+09:00 gives 0.
            /// </summary>
            public long created_at { get; } = string.IsNullOrEmpty(json.created_at) ? 0
                : new DateTimeOffset(DateTime.Parse(json.created_at, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal)).ToUnixTimeSeconds();

            public string name => json.player?.name ?? "";
            public int lv => json.player?.lv ?? 0;
            public UnitData? unit { get; } = FriendData.UnitOf(json.player?.unit);
            public QuestParam? quest { get; } = GameManager.Instance.FindQuest(json.iname);
            /// <summary>
            /// Unlike in ActiveData, the caller needn't be a friend, but the record must bring a
            /// unit, since there is no friend's unit to fall back on.
            /// </summary>
            public bool isValid => !string.IsNullOrEmpty(json.player?.uid) && unit is not null && quest is not null;
        }
    }
}
