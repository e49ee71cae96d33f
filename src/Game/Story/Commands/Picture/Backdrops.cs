/*
 * Sets, slides, filters and shakes the picture behind a scene of portraits, and hangs props among
 * its layers. The backdrop is shared: one command places it or finds it in PreStart and fills it
 * when its turn comes, and the move looks it up afresh through EventBackGround.Find. Filters are
 * global shader keywords, so they hold until Apply is called again. Depth is a matter of sibling
 * order, which is why backdrop and props set their index among their siblings.
 */
using System.Collections;

namespace VIDA;

/// <summary>Puts a picture behind the portraits.</summary>
public class Event2dAction_SetBackground2 : InstantAction
{
    public Texture? Background;

    /// <summary>Filters take hold of it.</summary>
    public bool NewMaterial = true;

    private EventBackGround? template, mBackGround;

    public override bool IsPreloadAssets => true;

    public override IEnumerator PreloadAssets() => Load<EventBackGround>("Event2dAssets/EventBackGround", loaded => template = loaded);

    /// <summary>
    /// Relies on PreloadAssets having filled the template, which is needed only where no backdrop
    /// stands yet. Index 0 puts the backdrop before its siblings, so they are drawn over it.
    /// </summary>
    public override void PreStart()
    {
        if (NewMaterial) Event2dAction_Filter.Apply(Event2dAction_Filter.FilterType.None);
        mBackGround = EventBackGround.Find() ?? Place(template);
        mBackGround.OrNull()?.Transform.SiblingIndex = 0;
    }

    /// <summary>
    /// The material becomes null when NewMaterial is off or the shader can't be found, so a
    /// material from an earlier command doesn't linger.
    /// </summary>
    protected override void Act()
    {
        if (mBackGround == null || mBackGround.Get<RawImage>() is not { } image) return;
        mBackGround.Open();
        (image.Texture, image.Material) = (Background, NewMaterial && Shader.Find(UiShaders.Backdrop) is { } shader ? new Material(shader) : null);
    }
}

public class Event2dAction_MoveBackground : TimedAction
{
    public float MoveTime;
    public Vector3 MoveFrom, MoveTo;
    public bool Async;

    protected override float Seconds => MoveTime > 0 ? MoveTime : 0.5f;
    protected override bool IsAsync => Async;

    protected override bool Begin() => EventBackGround.Find() is not null;

    /// <summary>
    /// Both ends are fixed, so the slide starts at MoveFrom wherever the backdrop stood. A backdrop
    /// that vanishes on the way is passed over.
    /// </summary>
    protected override void Step(float share) => EventBackGround.Find()?.Transform.LocalPosition = Vector3.Lerp(MoveFrom, MoveTo, share);
}

/// <summary>Takes the colours out of backdrop and portraits, as for a memory.</summary>
public class Event2dAction_Filter : InstantAction
{
    public FilterType filter;

    public enum FilterType
    {
        None = 0,
        Monochrome = 1,
        Sepia = 2,
    }

    /// <summary>
    /// Sets both keywords each time, so choosing one filter drops the other and None drops both.
    /// </summary>
    public static void Apply(FilterType type)
    {
        Shader.SetGlobalKeyword(UiShaders.Monochrome, type == FilterType.Monochrome);
        Shader.SetGlobalKeyword(UiShaders.Sepia, type == FilterType.Sepia);
    }

    protected override void Act() => Apply(filter);
}

/// <summary>Shakes the whole picture.</summary>
public class Event2dAction_CameraShake : TimedAction
{
    public float Duration = 0.5f, Frequency = 15, Amplitude = 20;
    public bool Async, HideButtons;

    protected override float Seconds => Duration;
    protected override bool IsAsync => false;

    /// <summary>
    /// The shake component gets its own duration and is restarted only after its values are set.
    /// With Async this returns false, as the component needs no timing from here.
    /// </summary>
    protected override bool Begin()
    {
        if (Duration <= 0 || EventRootTransform?.GameObject.RequireComponent<CanvasShakeEffect>() is not { } shake) return false;
        if (HideButtons) EventScript.ActiveButtons(false);
        shake.Duration = Duration;
        shake.Frequency = Frequency;
        shake.Amplitude = Amplitude;
        shake.HideButtons = HideButtons;
        shake.Restart();
        return !Async;
    }
}

/// <summary>Puts a prop among the layers of a scene of portraits.</summary>
public class Event2dAction_SpawnObject3 : PropAction
{
    /// <summary>From -1 to 1 across its parent.</summary>
    public Vector2 Position;
    public SiblingOrder Order;
    public string CharaID = "";
    public ActorChildOrder ChildOrder;

    public enum SiblingOrder
    {
        Root = 0,
        OnDialog = 1,
        OnStandChara = 2,
        OnBackGround = 3,
        ChildOfActor = 4,
    }

    public enum ActorChildOrder
    {
        Over = 0,
        Under = 1,
    }

    protected override void Arrange(Transform prop)
    {
        SetupBlackBelt(nameof(Event2dAction_SpawnObject3), ResourceID, prop.GameObject);
        // With ChildOfActor and no such portrait the parent is null, and the prop stays where it
        // was put.
        var parent = Order == SiblingOrder.ChildOfActor ? EventStandCharaController2.FindInstances(CharaID)?.Rect : EventRootTransform;
        if (Order == SiblingOrder.Root || parent is null) return;
        prop.SetParent(parent, keepWorld: false);
        // Comes after SetParent, because the index counts among the new siblings. With bubbles at
        // 4 and 6, OnStandChara gives 4, just below both; with no bubbles it gives the largest
        // index, at the end.
        prop.SiblingIndex = Order switch
        {
            SiblingOrder.OnStandChara => Lowest(EventDialogBubbleCustom.Instances),
            SiblingOrder.OnBackGround => Lowest(EventStandCharaController2.Instances),
            SiblingOrder.ChildOfActor when ChildOrder == ActorChildOrder.Under => 0,
            _ => int.MaxValue,
        };
        if (prop is RectTransform rect) (rect.AnchorMin, rect.AnchorMax, rect.AnchoredPosition) = (Anchor, Anchor, Vector2.Zero);

        static int Lowest(IEnumerable<Component> layer) => layer.Select(static one => one.Transform.SiblingIndex).DefaultIfEmpty(int.MaxValue).Min();
    }

    /// <summary>
    /// Turns -1..1 into the 0..1 of anchors: (0, 0) becomes (0.5, 0.5), and (-1, 1) becomes (0, 1).
    /// </summary>
    private Vector2 Anchor => (Position + Vector2.One) / 2;
}
