namespace VIDA;

public partial class FlowNode_MP_Start
{
    [Wire]
    public partial class PlayerListCheckData
    {
        public int senderPlayerID;
        public int version;
        public PhotonPlayerData[] playerList;
    }
}
