using System.Collections;

namespace VIDA;

/// <summary>A line over the field, with the speaker's face.</summary>
public class EventAction_Dialog : EventAction_Speech<EventDialogBubble>
{
    private const string ExtraEmotionDir = "ExtraEmotions/";

    public PortraitSet.EmotionTypes Emotion;

    /// <summary>A picture that shows in place of the unit's face.</summary>
    public string CustomEmotion = "";
    public EventDialogBubble.Anchors Position;

    private EngineObject? portrait;

    protected override string AssetPath => "UI/DialogBubble1";
    protected override EventDialogBubble.Anchors Anchor => Position;

    public override IEnumerator PreloadAssets()
    {
        yield return base.PreloadAssets();
        if (CustomEmotion != "") yield return Load<Texture>(ExtraEmotionDir + CustomEmotion, loaded => portrait = loaded);
        else if (Unit is not null) yield return Load<PortraitSet>("PortraitsS/" + Unit.model, loaded => portrait = loaded);
    }

    protected override void Show(EventDialogBubble bubble)
    {
        if (portrait.OrNull() is PortraitSet faces) (bubble.PortraitSet, bubble.CustomEmotion) = (faces, null);
        else if (portrait.OrNull() is Texture picture) bubble.CustomEmotion = picture;
        bubble.Emotion = Emotion;
    }
}

/// <summary>One that stands below unless told otherwise, and whose voice is cut off by a tap.</summary>
public class EventAction_Dialog2 : EventAction_Dialog
{
    public EventAction_Dialog2() => Position = EventDialogBubble.Anchors.BottomCenter;

    protected override void Leave() => Bubble.OrNull()?.StopVoice();
}

public class EventAction_EndDialog : InstantAction
{
    /// <summary>Empty for everybody.</summary>
    public string ActorID = "";

    protected override void Act() => EventDialogBubble.CloseAll(bubble => ActorID == "" || bubble.BubbleID == ActorID);
}
