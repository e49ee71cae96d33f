/*
 * Speaks lines below standing portraits and sets the light on those portraits. The base class runs
 * a line from PreStart through OnActivate to Leave; the classes here decide in Show who counts as
 * a speaker and what happens to the rest. Event2dAction_Dialog3 keeps its fade and shake in
 * objects that its own Update must step. The closing commands pick bubbles by BubbleID, and only
 * one of them also restores the light.
 */
namespace VIDA;

/// <summary>A line below standing portraits. The speaker's comes to the front and takes an emotion.</summary>
public class Event2dAction_Dialog : EventAction_Speech<EventDialogBubbleCustom>
{
    /// <summary>The speaker's portrait.</summary>
    public string CharaID = "";

    /// <summary>Empty to keep it.</summary>
    public string Emotion = "";

    public Event2dAction_Dialog() => ActorID = "2DPlus";

    protected override string AssetPath => "UI/DialogBubble2";
    /// <summary>
    /// A line that is only a voice shows no words, rather than its TextID.
    /// </summary>
    protected override string Wordless => "";
    protected override EventDialogBubble.Anchors Anchor => EventDialogBubble.Anchors.BottomCenter;
    /// <summary>
    /// LoadTextData looks up no unit for the player's tag, so the base would give "???".
    /// </summary>
    protected override string Speaker => UnitID == EventDialogBubbleCustom.PlayerTag ? EventDialogBubbleCustom.ReplaceText(UnitID) : base.Speaker;

    protected static IEnumerable<EventStandCharaController2> OnStage => EventStandCharaController2.Instances.Where(static portrait => !portrait.IsClose);

    public override void PreStart()
    {
        // Must come before the base looks for a bubble by ActorID. The lines of one unit thus
        // share a bubble, and a closing command has to name that UnitID.
        if (UnitID != "") ActorID = UnitID;
        base.PreStart();
    }

    protected virtual bool Speaks(EventStandCharaController2 portrait) => portrait.CharaID == CharaID;

    protected override void Show(EventDialogBubbleCustom bubble)
    {
        foreach (var portrait in OnStage.Where(Speaks))
        {
            portrait.BringToFront();
            if (Emotion != "") portrait.UpdateEmotion(Emotion);
        }
        // After the loop, since BringToFront could otherwise leave a portrait over the bubble.
        bubble.Transform.SiblingIndex = int.MaxValue;
    }
}

/// <summary>One for which those who listen step into the shade, and whose bubble may shake.</summary>
public class Event2dAction_Dialog3 : Event2dAction_Dialog
{
    public float FadeTime = 0.2f;

    /// <summary>What hangs on a portrait shows only while it speaks.</summary>
    public bool ActorParticle;

    /// <summary>Further portraits that count as speakers.</summary>
    public string[] IgnoreFadeOut = [];

    /// <summary>Seconds of shaking.</summary>
    public float Duration;
    public float FrequencyX = 12.51327f, FrequencyY = 20.4651f, AmplitudeX = 0.1f, AmplitudeY = 0.1f;

    private Lighting? light;
    private PivotShake? shake;

    public override void Update()
    {
        if (light is { IsFading: true }) light.Step(Clock.Delta);
        if (shake is { IsShaking: true }) shake.Step(Clock.Delta);
        // Holds back the automatic step to the next line until the light has settled; shaking
        // doesn't hold it back.
        if (light is { IsFading: true }) return;
        if (!Async) base.Update();
        else if (shake is not { IsShaking: true }) enabled = false;
    }

    /// <summary>
    /// The base's Show asks this too, so the portraits in IgnoreFadeOut also come to the front and
    /// take the Emotion.
    /// </summary>
    protected override bool Speaks(EventStandCharaController2 portrait) => base.Speaks(portrait) || ContainIgnoreFO(portrait.CharaID);

    protected override void Show(EventDialogBubbleCustom bubble)
    {
        base.Show(bubble);
        light = new(FadeTime);
        foreach (var portrait in OnStage)
        {
            light.Add(portrait, portrait.BaseColor, Speaks(portrait));
            if (ActorParticle) light.AddTrimmings(portrait, Speaks(portrait));
        }
        if (Duration > 0) shake = new((RectTransform)bubble.Transform, Duration, new(FrequencyX, FrequencyY), new(AmplitudeX, AmplitudeY));
    }

    protected override void Leave()
    {
        // A tap or a skip may come in the middle of a fade, so both effects are brought to their
        // end here. They are null if the line was never shown.
        light?.Finish();
        shake?.Finish();
        Bubble.OrNull()?.StopVoice();
    }

    /// <summary>
    /// Staying active keeps Update running, without which the fade and the shake would stop
    /// halfway.
    /// </summary>
    protected override void GoOn() => ActivateNext(keepActive: true);

    /// <summary>
    /// An empty entry in the list must not match portraits that have no id.
    /// </summary>
    private bool ContainIgnoreFO(string charaID) => charaID != "" && IgnoreFadeOut.Contains(charaID);
}

/// <summary>Closes a speaker's bubble, or all, and brings everybody back into the light.</summary>
public class Event2dAction_EndDialog2 : TimedAction
{
    public string ActorID = "";
    public bool Async;
    public float FadeTime = 0.2f;

    private Lighting? light;

    protected override float Seconds => FadeTime;
    protected override bool IsAsync => Async;

    protected override bool Begin()
    {
        EventDialogBubbleCustom.CloseAll(bubble => ActorID == "" || bubble.BubbleID == ActorID);
        light = new(FadeTime);
        foreach (var portrait in EventStandCharaController2.Instances.Where(static portrait => !portrait.IsClose))
        {
            light.Add(portrait, portrait.BaseColor, lit: true);
            light.AddTrimmings(portrait, lit: true);
        }
        // If no portrait changes, the script goes on at once, and neither Step nor Finish is
        // called.
        return light.ChangesPortraits;
    }

    /// <summary>
    /// Lighting keeps its own time, so it gets the frame's seconds and not the share.
    /// </summary>
    protected override void Step(float share) => light!.Step(Clock.Delta);

    protected override void Finish() => light!.Finish();
}

/// <summary>Only closes.</summary>
public class Event2dAction_EndDialog : InstantAction
{
    public string ActorID = "";

    /// <summary>
    /// Portraits in the shade stay there.
    /// </summary>
    protected override void Act() => EventDialogBubbleCustom.CloseAll(bubble => ActorID == "" || bubble.BubbleID == ActorID);
}
