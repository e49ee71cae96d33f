using static VIDA.PhotonManager;

namespace VIDA;

/// <summary>A room of the room service, with what its host says about it.</summary>
public class PhotonRoomParameter
{
    public string name = "";

    /// <summary>Helpers count too.</summary>
    public int playerCount;
    public int playerCountMax = 1;
    public bool open = true;
    public bool start;
    public bool battle;
    public bool draft;
    public PhotonRoomData? data;
    public LobbyType lobby;
    public int audience;
    public int audienceMax;
    public bool logger = true;

    /// <summary>How often the players have gone on after a defeat, in the battle that they fight now.</summary>
    public int continues;

    public PhotonRoomParameter Clone()
    {
        var copy = (PhotonRoomParameter)MemberwiseClone();
        copy.data = data?.Clone();
        return copy;
    }

    /// <summary>What the properties don't name stays as it was.</summary>
    internal void Take(RoomProperties told, int people, bool isOpen)
    {
        if (told.ContainsKey(RP_KEY_ROOM_DATA)) data = told.Record<PhotonRoomData>(RP_KEY_ROOM_DATA);
        (playerCount, open, lobby) = (people + (data?.supports?.Length ?? 0), isOpen, (LobbyType)told.Get(RP_KEY_LOBBY_TYPE, (int)lobby));
        (start, battle, draft) = (told.Get(RP_KEY_START_ROOM, start), told.Get(RP_KEY_START_BATTLE, battle), told.Get(RP_KEY_START_DRAFT, draft));
        (audience, audienceMax, logger) = (told.Get(RP_KEY_AUDIENCE, audience), told.Get(RP_KEY_AUDIENCE_MAX, audienceMax), told.Get(RP_KEY_LOGGER, logger));
        continues = told.Get(RP_KEY_CONTINUES, continues);
        data?.audienceNum = audience;
    }
}

public partial class PhotonPlayerParameter
{
    public bool IsEqual(PhotonPlayerParameter? other) => other?.PlayerId == PlayerId;

    public PhotonPlayerParameter Clone() => new() { photonPlayerID = photonPlayerID, resumeID = resumeID, data = data.Clone(), start = start };
}
