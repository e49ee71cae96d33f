namespace VIDA;

public static partial class VIDA_Extensions
{
    /// <summary>The component of that kind, added if the object has none.</summary>
    public static T RequireComponent<T>(this GameObject o) where T : Component => o.Get<T>() ?? o.Add<T>();

    public static T RequireComponent<T>(this Component component) where T : Component => component.GameObject.RequireComponent<T>();

    /// <summary>All names from the top down to the object, or from below a given one, each after a slash.</summary>
    public static string GetPath(this GameObject o, GameObject? root = null)
    {
        var path = GameUtility.GetStringBuilder();
        for (var t = o.Transform; t is not null && t.GameObject != root; t = t.Parent) path.Insert(0, t.GameObject.Name).Insert(0, '/');
        return path.ToString();
    }

    public static void AddClickListener(this Button button, Action<GameObject> listener) =>
        button.RequireComponent<ButtonExt>().AddListener(listener);

    public static void RemoveClickListener(this Button button, Action<GameObject> listener) =>
        button.RequireComponent<ButtonExt>().RemoveListener(listener);

    public static void SetText(this InputField field, string value)
    {
        if (field is VIDA_InputField own) own.ForceSetText(value);
        else field.Text = value;
    }

    /// <summary>Scrolls to a place, unheard if the jump is not the player's.</summary>
    public static void SetNormalizedPosition(this ScrollView view, Vector2 position, bool blockRectSound)
    {
        if (blockRectSound) view.Get<ScrollRectSound>()?.Reset();
        view.NormalizedPosition = position;
    }
}
