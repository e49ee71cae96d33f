namespace VIDA;

[Wire]
public partial class PhotonPlayerParameter
{
    public int PlayerId => resumeID > 0 ? resumeID : photonPlayerID;
    public int photonPlayerID;
    public int resumeID = -1;
    public PhotonPlayerData data;
    public bool start;
}
