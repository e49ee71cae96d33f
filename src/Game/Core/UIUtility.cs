namespace VIDA;

/// <summary>What screens share: windows on canvases of their own, parts that are copied, texts and pictures.</summary>
public static partial class UIUtility
{
    public const float DEFAULT_ANIM_COMPLETE_TIME = 0.3f;

    private static RectTransform? mUIPool;

    /// <summary>Called with the window that was answered.</summary>
    public delegate void DialogResultEvent(GameObject? go);

    public delegate void EventListener(GameObject go);
    public delegate void EventListener1Arg<in T>(GameObject go, T arg);
    public delegate void EventListener2Arg<in T1, in T2>(GameObject go, T1 arg1, T2 arg2);
    public delegate void EventListener3Arg<in T1, in T2, in T3>(GameObject go, T1 arg1, T2 arg2, T3 arg3);
    public delegate void EventListener4Arg<in T1, in T2, in T3, in T4>(GameObject go, T1 arg1, T2 arg2, T3 arg3, T4 arg4);

    /// <summary>Holds parts of screens that are put aside for a while.</summary>
    public static RectTransform Pool
    {
        get
        {
            if (mUIPool) return mUIPool!;
            var holder = new GameObject("UIPOOL", typeof(RectTransform));
            Objects.Keep(holder);
            mUIPool = (RectTransform)holder.Transform;
            mUIPool.SizeDelta = Viewport.Size;
            return mUIPool;
        }
    }

    /// <summary>Copies a template onto the highest canvas that shows, at the place that it has in its file.</summary>
    public static GameObject Instantiate(GameObject template)
    {
        var top = CanvasStack.TopShown;
        var canvas = top ?? PushCanvas();
        var clone = Objects.Copy(template);
        // A canvas made for this window would go on blocking those below it.
        if (top is null) canvas.GameObject.Add<TemporaryCanvas>().Instance = clone;
        clone.Transform.SetParent(canvas.Transform, keepWorld: false);
        if (template.Transform is not RectTransform from || clone.Transform is not RectTransform to) return clone;
        (to.LocalRotation, to.LocalScale, to.Position) = (from.LocalRotation, from.LocalScale, from.Position);
        (to.SizeDelta, to.AnchoredPosition, to.Pivot) = (from.SizeDelta, from.AnchoredPosition, from.Pivot);
        return clone;
    }

    public static GameObject? Instantiate(LoadRequest request) => request.asset is GameObject template ? Instantiate(template) : null;

    public static T? Instantiate<T>(GameObject template) where T : Component => Instantiate(template).Get<T>();

    public static T? Instantiate<T>(T template) where T : Component => Instantiate(template.GameObject).Get<T>();

    public static T? Instantiate<T>(LoadRequest request) where T : Component => request.asset switch
    {
        GameObject template => Instantiate<T>(template),
        Component template => Instantiate<T>(template.GameObject),
        _ => null,
    };

    /// <summary>Sets a text on every label of an object, hidden ones included.</summary>
    public static void SetText(GameObject? o, string text)
    {
        if (!o) return;
        foreach (var label in o!.AllInChildren<Label>(inactive: true)) label.Text = text;
    }

    public static void SetText(Component? component, string text) => SetText((GameObject?)component.OrNull(), text);

    public static void SetButtonText(Button? button, string text) => SetText(button, text);

    public static void SetImage(GameObject? o, Texture? texture)
    {
        if (o.OrNull()?.Get<RawImage>() is { } image) image.Texture = texture;
    }

    public static void SetImage(Component? component, Texture? texture) => SetImage((GameObject?)component.OrNull(), texture);

    public static void SetSprite(GameObject? o, Sprite? sprite)
    {
        if (o.OrNull()?.Get<Image>() is { } image) image.Sprite = sprite;
    }

    public static void SetSprite(Component? component, Sprite? sprite) => SetSprite((GameObject?)component.OrNull(), sprite);

    /// <summary>Calls a listener with the object that it belongs to.</summary>
    public static void AddEventListener(GameObject go, BoundEvent e, EventListener listener) => e.Add(() => listener(go));

    public static void AddEventListener<T>(GameObject go, BoundEvent<T> e, EventListener1Arg<T> listener) => e.Add(arg => listener(go, arg));

    public static void AddEventListener<T1, T2>(GameObject go, BoundEvent<T1, T2> e, EventListener2Arg<T1, T2> listener) =>
        e.Add((a, b) => listener(go, a, b));

    public static void AddEventListener<T1, T2, T3>(GameObject go, BoundEvent<T1, T2, T3> e, EventListener3Arg<T1, T2, T3> listener) =>
        e.Add((a, b, c) => listener(go, a, b, c));

    public static void AddEventListener<T1, T2, T3, T4>(GameObject go, BoundEvent<T1, T2, T3, T4> e, EventListener4Arg<T1, T2, T3, T4> listener) =>
        e.Add((a, b, c, d) => listener(go, a, b, c, d));

    /// <summary>Drops a press that is going on.</summary>
    public static void ResetInput()
    {
        if (EventSystem.Current.OrNull() is not { } system) return;
        system.Enabled = false;
        system.Enabled = true;
    }

    /// <summary>Has two siblings change places unless the first lies above the second already, or below. What lies within the other has its place.</summary>
    public static void Stack(Component? first, Component? second, bool firstIsTop)
    {
        if (!first || !second || first!.Transform.Parent != second!.Transform.Parent) return;
        int one = first.Transform.SiblingIndex, other = second.Transform.SiblingIndex;
        if (one > other == firstIsTop) return;
        first.Transform.SiblingIndex = other;
        second.Transform.SiblingIndex = one;
    }
}
