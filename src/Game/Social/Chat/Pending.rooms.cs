namespace VIDA;

// Declared for the chat; shared rooms are not written yet.
public partial class PhotonManager
{
    public List<PhotonPlayerParameter> GetCurrentRoomPlayerList() => [];
}

public partial class MultiInvitationReceiveWindow : Component
{
    public static void SetBadge(bool shown) => GlobalVars.MultiInvitaionFlag = shown;
}
