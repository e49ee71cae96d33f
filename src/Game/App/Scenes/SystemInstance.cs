using Jx;

namespace VIDA;

/// <summary>Holds the managers that everything else needs, and keeps them through scene changes.</summary>
public class SystemInstance : MonoSingleton<SystemInstance>
{
    internal static readonly Type[] SYSTEM_INSTANCE = [typeof(GameManager), typeof(TimeManager), typeof(Network)];

    protected override void Initialize()
    {
        foreach (var type in SYSTEM_INSTANCE)
        {
            var o = new GameObject(type.Name);
            o.Transform.SetParent(Transform);
            o.Add(type);
        }
        Objects.Keep(GameObject);
    }
}
