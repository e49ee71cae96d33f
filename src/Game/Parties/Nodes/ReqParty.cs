namespace VIDA;

/// <summary>Sends the player's parties. Those of some modes travel with requests of their own.</summary>
public class ReqParty : WebAPI
{
    private static readonly PlayerPartyTypes[] SentElsewhere =
        [PlayerPartyTypes.Ordeal, PlayerPartyTypes.Support, PlayerPartyTypes.GvG, PlayerPartyTypes.Adventure, PlayerPartyTypes.GuildTraining];

    /// <param name="needUpdateMultiRoom">The player owns the room, which shows the party to others.</param>
    public ReqParty(Network.ResponseCallback response, bool needUpdateMultiRoom = false, bool ignoreEmpty = false, bool needUpdateMultiRoomMT = false)
    {
        var player = GameManager.Instance.Player;
        var parties =
            from type in Enum.GetValues<PlayerPartyTypes>()
            where type < PlayerPartyTypes.Max && !SentElsewhere.Contains(type)
            let party = player.FindPartyOfType(type)
            where !ignoreEmpty || party.Num > 0
            let units = string.Join(',', Enumerable.Range(0, party.MAX_UNIT).Select(party.GetUnitUniqueID))
            select $"{{\"units\":[{units}],{KeyValueToString("ptype", PartyData.GetStringFromPartyType(type))}}}";
        string members = $"\"parties\":[{string.Join(',', parties)}]";
        if (needUpdateMultiRoom)
        {
            DebugUtility.Log("UpdateMulti!");
            members += ",\"roomowner\":1";
        }
        else if (needUpdateMultiRoomMT)
        {
            DebugUtility.Log("UpdateMultiTower!");
            members += ",\"roomowner_mt\":1";
        }
        (name, body, callback) = ("party2", GetRequestString(members), response);
    }
}

public partial class ReqOverWriteParty(Network.ResponseCallback response, Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod method)
    : WebAPI("party_decks", response, method);
