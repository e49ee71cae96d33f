using Jx;

namespace VIDA;

/// <summary>The room in which several players meet, and their way to each other.</summary>
public partial class PhotonManager : MonoSingleton<PhotonManager>
{
    private PhotonRoomParameter? currentRoom;

    /// <summary>Who was there when the battle began.</summary>
    public List<PhotonPlayerParameter> StartedPlayers { get; } = [];

    /// <summary>None while the player is in no room.</summary>
    public PhotonRoomParameter? GetCurrentRoom() => currentRoom;

    /// <summary>Leaves the room service. Nobody can enter it yet.</summary>
    public void Disconnect() => currentRoom = null;

    public PhotonPlayerParameter GetSelfPlayerParameter() => throw new NotImplementedException();
}
