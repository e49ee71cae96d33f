namespace VIDA;

[Wire]
public partial class PhotonRoomData
{
    public string ownerName = "";
    public int ownerLv = 1;
    public string ownerFUID = "";
    public int roomId;
    public string comment = "";
    public string passCode = "";
    public int btlSpd = 1;
    public bool autoAllowed;
    public string btlver = "";
    public RoomType type;
    public bool isLine;
    public string questIname = "";
    public bool started;
    public bool audienceAllowed;
    public int audienceNum;
    public int unitLv;
    public int floor;
    public VS_MODE vsMode;
    public bool isDraft;
    public int draftDeckId;
    public PhotonPlayerData[] players;
    public PhotonPlayerData[] supports;

    public enum RoomType
    {
        Coop,
        Versus,
        Tower,
        RankMatch,
    }
}
