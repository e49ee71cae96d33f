namespace VIDA;

/// <summary>The bubble over a staged scene, with the speaker's face in it.</summary>
public class EventDialogBubble : SpeechBubble<EventDialogBubble>
{
    public RawImage? PortraitFront;

    /// <summary>Shows in place of the speaker's usual faces.</summary>
    public Texture? CustomEmotion;

    private PortraitSet.EmotionTypes mDesiredEmotion, mCurrentEmotion;

    public enum Anchors
    {
        None = 0,
        TopLeft = 1,
        TopCenter = 2,
        TopRight = 3,
        MiddleLeft = 4,
        Center = 5,
        MiddleRight = 6,
        BottomLeft = 7,
        BottomCenter = 8,
        BottomRight = 9,
    }

    public PortraitSet? PortraitSet { get; set; }

    /// <summary>The face changes together with the text.</summary>
    public PortraitSet.EmotionTypes Emotion
    {
        get => mDesiredEmotion;
        set
        {
            mDesiredEmotion = value;
            if (!HasQueuedText) mCurrentEmotion = value;
        }
    }

    protected override float Inset => ((float)Viewport.Width / Viewport.Height) switch { < 1.33f => 120, <= 1.6f => 60, _ => 0 };

    public static new void DiscardAll()
    {
        EventScript.ActiveButtons(false);
        EventBubble<EventDialogBubble>.DiscardAll();
    }

    public override void Close()
    {
        FadeOutVoice();
        base.Close();
    }

    public override void Forward()
    {
        base.Forward();
        FadeOutVoice();
    }

    protected override void OnFlushed()
    {
        mCurrentEmotion = mDesiredEmotion;
        base.OnFlushed();
    }

    protected override void Start() => SetVisibility(true);

    protected override void Update()
    {
        var face = CustomEmotion.OrNull() ?? PortraitSet.OrNull()?.GetEmotionImage(mCurrentEmotion);
        if (face is not null && PortraitFront && PortraitFront!.Texture != face) PortraitFront.Texture = face;
        base.Update();
    }

    protected override void OnDestroy()
    {
        FadeOutVoice();
        base.OnDestroy();
    }
}

/// <summary>The bubble below standing portraits, which lets a voice run on.</summary>
public class EventDialogBubbleCustom : SpeechBubble<EventDialogBubbleCustom>
{
    public EventDialogBubbleCustom() => MaxBodyTextWidth = 900;

    /// <summary>The oldest one.</summary>
    public static EventDialogBubbleCustom? FindHead() => Instances.FirstOrDefault();

    /// <summary>A text as the log keeps it.</summary>
    public static new string ReplaceText(string text) => TypedText.ReplaceText(text).Replace(PlayerTag, PlayerName, StringComparison.Ordinal);
}
