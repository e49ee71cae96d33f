using Jx;

namespace VIDA;

/// <summary>The room in which several players meet, and their way to each other.</summary>
public partial class PhotonManager : MonoSingleton<PhotonManager>
{
    /// <summary>Who was there when the battle began.</summary>
    public List<PhotonPlayerParameter> StartedPlayers { get; } = [];

    public PhotonPlayerParameter GetSelfPlayerParameter() => throw new NotImplementedException();
}
