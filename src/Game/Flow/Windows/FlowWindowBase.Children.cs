/*
 * Finds and switches the objects beneath a window's root. The overloads without a root work on
 * m_Window and do nothing, or answer null, while there is none. Searches go by exact name and stop
 * at the first match, in child order.
 */
namespace VIDA;

public abstract partial class FlowWindowBase
{
    public void SetActiveChild(bool sw)
    {
        if (m_Window) SetActiveChild(m_Window!, sw);
    }

    /// <summary>Switches the direct children; the object itself stays as it is.</summary>
    public void SetActiveChild(GameObject root, bool sw)
    {
        // The root stays active because the window's Animator sits on it and Open and Close still
        // drive it.
        for (int i = 0; i < root.Transform.ChildCount; i++) root.Transform.Child(i).GameObject.SetActive(sw);
    }

    public GameObject? GetChild(string name) => m_Window ? GetChild(m_Window!, name) : null;

    /// <summary>The object itself or a direct child, by name.</summary>
    public GameObject? GetChild(GameObject root, string name)
    {
        if (root.Name == name) return root;
        for (int i = 0; i < root.Transform.ChildCount; i++)
            if (root.Transform.Child(i).GameObject is var child && child.Name == name) return child;
        return null;
    }

    public GameObject? GetChildAll(string name) => m_Window ? GetChildAll(m_Window!, name) : null;

    /// <summary>As <see cref="GetChild(GameObject, string)"/>, then among the children's children.</summary>
    public GameObject? GetChildAll(GameObject root, string name)
    {
        // All direct children come before any grandchild. With root > A > B > C, B is found
        // through A, but C lies too deep and gives null.
        if (GetChild(root, name) is { } near) return near;
        for (int i = 0; i < root.Transform.ChildCount; i++)
            if (GetChild(root.Transform.Child(i).GameObject, name) is { } found) return found;
        return null;
    }

    /// <summary>
    /// The first object of that name decides: if it lacks the component the answer is null, even
    /// when a later namesake has it.
    /// </summary>
    public T? GetChildComponent<T>(string name) where T : class => GetChild(name)?.Get<T>();

    public T? GetChildComponent<T>(GameObject root, string name) where T : class => GetChild(root, name)?.Get<T>();

    public T? GetChildAllComponent<T>(string name) where T : class => GetChildAll(name)?.Get<T>();
}
