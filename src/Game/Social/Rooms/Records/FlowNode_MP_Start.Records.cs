/*
 * Carries a player list with its sender's id and a version.
 */
namespace VIDA;

public partial class FlowNode_MP_Start
{
    public partial class PlayerListCheckData
    {
        public int senderPlayerID;
        public int version;
        public PhotonPlayerData[] playerList;
    }
}
