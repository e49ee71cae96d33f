/*
 * Switches, destroys, reparents and searches scene objects and moves their transforms. Overloads
 * for components convert to the object and pass on to the GameObject version, so the check for a
 * missing target stands in one place. Parameters marked nullable may be missing, as may the
 * entries of lists; a plain Transform, Component or GameObject parameter has to be there. Nothing
 * is kept between calls.
 */
namespace VIDA;

/// <summary>Handles objects of the scene. What is missing is passed over, so that a gap in a screen never stops it.</summary>
public static partial class GameUtility
{
    public static void SetGameObjectActive(GameObject? o, bool active)
    {
        if (o) o!.SetActive(active);
    }

    /// <summary>
    /// The cast selects the GameObject overload. Without it the call would bind to this method
    /// again and never end; the same holds for the other component overloads here.
    /// </summary>
    public static void SetGameObjectActive(Component? component, bool active) => SetGameObjectActive((GameObject?)component.OrNull(), active);

    public static void DestroyGameObject(GameObject? o)
    {
        if (o) Objects.Destroy(o);
    }

    /// <summary>
    /// Destroys the whole object that carries the component, not the component alone.
    /// </summary>
    public static void DestroyGameObject(Component? component) => DestroyGameObject((GameObject?)component.OrNull());

    public static void DestroyGameObjects(IEnumerable<GameObject?> objects)
    {
        foreach (var o in objects) DestroyGameObject(o);
    }

    public static void DestroyGameObjects<T>(IEnumerable<T?> components) where T : Component
    {
        foreach (var component in components) DestroyGameObject(component);
    }

    /// <summary>
    /// Asks for Transform because each child has one, so only the ignore list spares a child.
    /// </summary>
    public static void DestroyChildGameObjects(GameObject? parent, List<GameObject>? ignoreList = null) =>
        DestroyChildGameObjects<Transform>(parent, ignoreList);

    /// <summary>Removes the children that carry a component.</summary>
    public static void DestroyChildGameObjects<T>(GameObject? parent, List<GameObject>? ignoreList = null) where T : Component
    {
        if (!parent) return;
        // Runs from the last child to the first, so the indices still to come stay valid even if a
        // child leaves the list at once. Only direct children are looked at.
        for (int i = parent!.Transform.ChildCount - 1; i >= 0; i--)
        {
            var child = parent.Transform.Child(i).GameObject;
            // Without an ignore list the left side is null, which is not true either, so the child
            // passes this test.
            if (ignoreList?.Contains(child) != true && child.Get<T>() is not null) Objects.Destroy(child);
        }
    }

    /// <summary>
    /// Switches off the objects that carry the component, with all they hold, rather than the
    /// component itself.
    /// </summary>
    public static void DeactivateActiveChildComponents<T>(Component parent) where T : Component
    {
        foreach (var found in parent.AllInChildren<T>())
            if (found.GameObject.Active) found.GameObject.SetActive(false);
    }

    public static void SetLayer(GameObject? o, int layer, bool changeChildren)
    {
        if (!o) return;
        // Inactive children are included, so that they are on the right layer when they are
        // switched on later.
        if (!changeChildren) o!.Layer = layer;
        else
            foreach (var t in o!.AllInChildren<Transform>(inactive: true)) t.GameObject.Layer = layer;
    }

    public static void SetLayer(Component? component, int layer, bool changeChildren) =>
        SetLayer((GameObject?)component.OrNull(), layer, changeChildren);

    /// <summary>
    /// A missing list counts as an empty one. The objects keep their local placement, so they may
    /// move in the world.
    /// </summary>
    public static void ReparentGameObjects(List<GameObject?>? objects, Transform parent)
    {
        foreach (var o in objects ?? [])
            if (o) Reparent(o!.Transform, parent);
    }

    public static void ReparentGameObjects<T>(List<T?>? components, Transform parent) where T : Component
    {
        foreach (var component in components ?? [])
            if (component) Reparent(component!.Transform, parent);
    }

    /// <summary>Hangs an object under another at the same place in its parent's space.</summary>
    public static void Reparent(Transform child, Transform parent) => child.SetParent(parent, keepWorld: false);

    public static T? RequireComponent<T>(GameObject? o) where T : Component => o ? o!.RequireComponent<T>() : null;

    /// <summary>
    /// Removes all components of the type, not just the first, and does so immediately.
    /// </summary>
    public static void RemoveComponent<T>(GameObject? o) where T : Component
    {
        if (!o) return;
        foreach (var component in o!.GetAll<T>()) Objects.DestroyNow(component);
    }

    /// <summary>
    /// Does nothing if the object is missing or has no such component; none is added.
    /// </summary>
    public static void EnableBehaviour<T>(GameObject? o, bool enable) where T : Component
    {
        if (o.OrNull()?.Get<T>() is { } found) found.Enabled = enable;
    }

    public static void EnableBehaviour<T>(Component? component, bool enable) where T : Component =>
        EnableBehaviour<T>((GameObject?)component.OrNull(), enable);

    public static T? GetComponentInAllChildren<T>(GameObject o) where T : class => o.InChildren<T>(inactive: true);

    /// <summary>A descendant by name: each child before what is below it.</summary>
    public static Transform? findChildRecursively(Transform parent, string name)
    {
        // Goes depth first: with children A and X, where A also holds an X, the X below A is found
        // before the direct child. The parent's own name isn't tested.
        for (int i = 0; i < parent.ChildCount; i++)
        {
            var child = parent.Child(i);
            if (child.GameObject.Name == name) return child;
            if (findChildRecursively(child, name) is { } found) return found;
        }
        return null;
    }

    /// <summary>
    /// Null for an object whose transform is a plain Transform.
    /// </summary>
    public static RectTransform? GetRectTransform(GameObject o) => o.Transform as RectTransform;

    public static RectTransform? GetRectTransform(Component component) => component.Transform as RectTransform;

    public static string GetGameObjectPath(GameObject o) => o.GetPath();

    /// <summary>
    /// Takes over position and rotation only; scale and parent stay as they are.
    /// </summary>
    public static void CopyTransform(Transform dest, Transform src)
    {
        dest.Position = src.Position;
        dest.Rotation = src.Rotation;
    }

    public static void InterpTransform(Transform transform, Transform start, Transform end, float t)
    {
        // Values outside 0 to 1 stop at the ends: 1.5 gives the end's placement instead of
        // overshooting it.
        t = Math.Clamp(t, 0, 1);
        transform.Position = Vector3.Lerp(start.Position, end.Position, t);
        transform.Rotation = Quaternion.Slerp(start.Rotation, end.Rotation, t);
    }
}
