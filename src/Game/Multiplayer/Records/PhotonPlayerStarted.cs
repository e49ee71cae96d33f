namespace VIDA;

[Wire]
public partial class PhotonPlayerStarted
{
    public List<PhotonPlayerParameter> players;
    public string btlinfo = "";
}
