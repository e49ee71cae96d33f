using Engine;

namespace Hostprobe;

public interface IHardkeyListener
{
    void OnBackKey();
}

/// <summary>Tells one listener about the key that means "back".</summary>
public sealed class HardkeyHandler : Component
{
    private static IHardkeyListener? _listener;

    public static void Init(GameObject? serviceNode)
    {
        if (!serviceNode.Exists())
        {
            serviceNode = new GameObject("HardkeyHandler");
            Objects.Keep(serviceNode);
        }
        if (serviceNode.Get<HardkeyHandler>() is null) serviceNode.Add<HardkeyHandler>();
    }

    public static void SetListener(IHardkeyListener? listener) => _listener = listener;

    /// <summary>Called by name from the platform's side.</summary>
    public void Hardkey_OnBackKey(string message) => _listener?.OnBackKey();
}
