namespace VIDA;

/// <summary>What the server tells about calls to join a room.</summary>
public class MultiInvitations
{
    public Flags? player;

    /// <summary>Rooms that wait for the player.</summary>
    public JsonRoom[]? rooms;

    /// <summary>Earlier calls, the latest first.</summary>
    public JsonList[]? list;

    public class Flags
    {
        public int multi_inv;
        public string? invited_by;
    }

    public class JsonRoom
    {
        public int roomid, num;
        public string comment = "", btype = "", pwd_hash = "";
        public JsonRoomOwner? owner;
        public MultiPlayAPIRoom.Quest? quest;
    }

    public class JsonRoomOwner
    {
        public string fuid = "";
        public Json_Unit[]? units;
    }

    public class JsonList
    {
        public int id, roomid;
        public string iname = "", btype = "", created_at = "";
        public JsonPlayer? player;
    }

    public class JsonPlayer
    {
        public string uid = "", name = "";
        public int lv;
        public Json_Unit? unit;
    }
}
