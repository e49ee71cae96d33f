using Jx;

namespace VIDA;

/// <summary>The room in which several players meet, and their way to each other.</summary>
public partial class PhotonManager : MonoSingleton<PhotonManager>
{
    /// <summary>Who was there when the battle began.</summary>
    public List<PhotonPlayerParameter> StartedPlayers { get; } = [];

    /// <summary>Leaves the room service. Nobody can enter it yet.</summary>
    public void Disconnect()
    {
    }

    public PhotonPlayerParameter GetSelfPlayerParameter() => throw new NotImplementedException();
}
