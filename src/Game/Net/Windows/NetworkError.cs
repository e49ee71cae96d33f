using Jx;

namespace VIDA;

/// <summary>Keeps the object that opens error windows over all scenes.</summary>
public class NetworkError : MonoSingleton<NetworkError>
{
    protected override void Initialize()
    {
        Objects.Keep(GameObject);
        if (Resources.Load<GameObject>("NetworkErrorHandler") is { } template) Objects.Keep(Objects.Copy(template, Vector3.Zero, Quaternion.Identity));
        EngineLog.Info("NetworkError Initialized");
    }
}
