/*
 * Keeps a shared register from names to the objects that carry them, which the static Find methods
 * search. An object enters it in Awake, moves when its ID changes and leaves in OnDestroy. Several
 * may share a name, in order of registration. A list is dropped as soon as it is empty, which is
 * why found[0] needs no check.
 */
namespace VIDA;

/// <summary>Makes its object known by a name that code and scripts ask for.</summary>
public class GameObjectID : Component
{
    private static readonly Dictionary<string, List<GameObject>> Known = [];

    [Stored] private string mID = "NewGameObjectID";

    public string ID
    {
        get => mID;
        set
        {
            if (mID == value) return;
            // Must run while mID still holds the old name, the key to remove.
            Unregister();
            mID = value;
            Register();
        }
    }

    /// <summary>The one that was registered first.</summary>
    public static GameObject? FindGameObject(string? name) => name is not null && Known.TryGetValue(name, out var found) ? found[0] : null;

    public static T? FindGameObject<T>(string? name) where T : class => FindGameObject(name)?.Get<T>();

    public static GameObject[] FindGameObjects(string? name) => name is not null && Known.TryGetValue(name, out var found) ? [.. found] : [];

    protected override void Awake() => Register();

    protected override void OnDestroy() => Unregister();

    private void Register()
    {
        if (string.IsNullOrEmpty(mID)) return;
        if (!Known.TryGetValue(mID, out var list)) Known[mID] = list = [];
        list.Add(GameObject);
    }

    private void Unregister()
    {
        if (string.IsNullOrEmpty(mID) || !Known.TryGetValue(mID, out var list)) return;
        list.Remove(GameObject);
        if (list.Count == 0) Known.Remove(mID);
    }
}
