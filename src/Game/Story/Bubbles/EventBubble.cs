namespace VIDA;

/// <summary>A plate with typed text that opens and closes. A speaker's next line finds it again by its id.</summary>
public abstract class EventBubble<T> : TypedText where T : EventBubble<T>
{
    /// <summary>In the order in which they were made.</summary>
    public static readonly List<T> Instances = [];

    public Label? NameText;
    public Animator? BubbleAnimator;

    /// <summary>Shows once the whole text stands.</summary>
    public GameObject? Onward;
    public string VisibilityBoolName = "open", OpenedStateName = "opened", ClosedStateName = "closed";
    public string BubbleID = "";
    public bool AutoExpandWidth = true;
    public float MaxBodyTextWidth = 800;

    private float mBaseWidth;
    private bool mShouldOpen, mCloseAndDestroy;

    public string Name => NameText.OrNull()?.Text ?? "";
    public string Text => BodyText.OrNull()?.Text ?? "";

    protected RectTransform Rect => (RectTransform)Transform;

    public static T? Find(string id) => Instances.FindLast(bubble => bubble.BubbleID == id);

    /// <summary>Those that show close first.</summary>
    public static void DiscardAll()
    {
        foreach (var bubble in Instances)
        {
            if (bubble.GameObject.ActiveInHierarchy) bubble.mCloseAndDestroy = true;
            else Objects.Destroy(bubble.GameObject);
        }
        Instances.Clear();
    }

    public static void CloseAll(Predicate<T>? which = null)
    {
        for (int i = Instances.Count - 1; i >= 0; i--)
            if (which?.Invoke(Instances[i]) != false) Instances[i].Close();
    }

    public void SetName(string name) => GameUtility.SetText(NameText, name);

    public void SetBody(string? text) => Type(text);

    public virtual void Open() => SetVisibility(true);

    public virtual void Close() => SetVisibility(false);

    /// <summary>The player went on from a finished line.</summary>
    public virtual void Forward()
    {
    }

    public void SetVisibility(bool open)
    {
        mShouldOpen = open;
        if (Enabled) return;
        Enabled = true;
        BubbleAnimator.OrNull()?.SetBool(VisibilityBoolName, open);
    }

    /// <summary>Comes out of hiding, and closes the speaker's older bubbles and whatever would lie in its place.</summary>
    public void TakePlace()
    {
        if (!GameObject.Active)
        {
            int age = Instances.IndexOf((T)this);
            CloseAll(other => other.BubbleID == BubbleID && Instances.IndexOf(other) < age);
            GameObject.SetActive(true);
        }
        CloseAll(other => other != this && other.Rect.Rect.Overlaps(Rect.Rect));
    }

    /// <summary>Grows until a text would fit on one line.</summary>
    public void AdjustWidth(string? text)
    {
        if (!BodyText || !AutoExpandWidth) return;
        string plain = string.Concat(SplitTags(text ?? "").Select(static piece => piece.Value));
        float wanted = Math.Min(MathF.Ceiling(BodyText!.Measure(plain, new(float.MaxValue)).Size.X), MaxBodyTextWidth) + mBaseWidth;
        Rect.SizeDelta += new Vector2(Math.Max(wanted - Rect.Rect.Width, 0), 0);
    }

    protected override void Awake()
    {
        Instances.Add((T)this);
        if (BodyText) mBaseWidth = Rect.Rect.Width - ((RectTransform)BodyText!.Transform).Rect.Width;
    }

    protected override void OnDestroy() => Instances.Remove((T)this);

    protected override void Update()
    {
        mShouldOpen &= !mCloseAndDestroy;
        var motion = BubbleAnimator.OrNull();
        motion?.SetBool(VisibilityBoolName, mShouldOpen);
        if (mCloseAndDestroy)
        {
            if (IsIn(ClosedStateName) != false) Objects.Destroy(GameObject);
            return;
        }
        if (!mShouldOpen && IsIn(ClosedStateName) == true) DropCharacters();
        if (IsIn(OpenedStateName) == false) RestartClock(); // typing waits until it is open
        else base.Update();
        GameUtility.SetGameObjectActive(Onward, Finished);

        bool? IsIn(string state) => state == "" ? null : motion?.State().Is(state);
    }
}

/// <summary>A caption in the middle of the screen, which nobody says.</summary>
public class EventTelopBubble : EventBubble<EventTelopBubble>
{
    /// <summary>White letters, whatever the label's colour.</summary>
    public bool TextColor;
    public Event2dAction_Telop.TextPositionTypes TextPosition;

    protected override Color32 BaseColor => TextColor ? Color.White : base.BaseColor;

    protected override void OnFlushed() => BodyText.OrNull()?.Align = TextPosition switch
    {
        Event2dAction_Telop.TextPositionTypes.Center => Align.MiddleCenter,
        Event2dAction_Telop.TextPositionTypes.Right => Align.MiddleRight,
        _ => Align.MiddleLeft,
    };
}
