/*
 * Plain record; players is null until set, btlinfo starts empty.
 */
namespace VIDA;

public partial class PhotonPlayerStarted
{
    public List<PhotonPlayerParameter> players;
    public string btlinfo = "";
}
