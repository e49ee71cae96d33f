using System.Collections;
using Portrait = VIDA.EventStandCharaController2;

namespace VIDA;

/// <summary>Brings a portrait in. It is made before the scene begins, so that other commands find it.</summary>
public abstract class EntranceAction : EventAction
{
    public string CharaID = "";
    public GameObject? StandTemplate;

    /// <summary>Looked for in place of an empty id: portraits without one are not the same.</summary>
    public string DummyID = "dummyID";

    protected Portrait? mEVCharaController;

    public override void PreStart()
    {
        if ((mEVCharaController = Portrait.FindInstances(CharaID == "" ? DummyID : CharaID)) is not null) return;
        if ((mEVCharaController = Place(StandTemplate.OrNull()?.Get<Portrait>())) is not { } made) return;
        made.CharaID = CharaID;
        OnMade(made);
    }

    protected abstract void OnMade(Portrait portrait);

    protected abstract void Show(Portrait portrait);

    protected sealed override void OnActivate()
    {
        if (mEVCharaController.OrNull() is not { } portrait)
        {
            ActivateNext();
            return;
        }
        portrait.GameObject.SetActive(true);
        Show(portrait);
    }
}

/// <summary>One that fades in at a place. Who has a place already keeps it.</summary>
public class Event2dAction_StandChara : EntranceAction
{
    public bool Flip;
    public Portrait.PositionTypes Position;
    public string Emotion = "";

    protected virtual float Seconds => Portrait.FADEIN;
    protected virtual bool IsAsync => false;

    public override void Update()
    {
        if (mEVCharaController is not { Fading: true }) End(IsAsync);
    }

    protected override void OnMade(Portrait portrait) => portrait.StandAt(Position);

    protected override void Show(Portrait portrait)
    {
        portrait.Emotion = Emotion;
        if (Flip) portrait.Mirror();
        portrait.Open(Seconds);
        Release(IsAsync);
    }
}

/// <summary>One that takes its place anew each time.</summary>
public class Event2dAction_StandChara2 : Event2dAction_StandChara
{
    public bool Async, Fade;
    public float FadeTime;

    protected override float Seconds => Fade ? FadeTime : 0;
    protected override bool IsAsync => Async;

    protected override void Show(Portrait portrait)
    {
        portrait.StandAt(Position);
        portrait.Transform.LocalScale = Vector3.One;
        base.Show(portrait);
    }
}

/// <summary>
/// One that waits beside the screen until another command moves it. Its faces are drawn into its bodies, so that filters and fades take both as one.
/// </summary>
public class Event2dAction_StandChara3 : EntranceAction
{
    public bool NewMaterial = true;

    public override void PreStart()
    {
        if (NewMaterial) Event2dAction_Filter.Apply(Event2dAction_Filter.FilterType.None);
        base.PreStart();
    }

    protected override void OnMade(Portrait portrait)
    {
        portrait.StandAt(Portrait.PositionTypes.OverLeft);
        if (!NewMaterial) return;
        foreach (var variant in portrait.Variants) variant.MergeFace();
    }

    protected override void Show(Portrait portrait)
    {
        portrait.Open(0);
        ActivateNext();
    }
}

/// <summary>Brings in a portrait of a single picture, below whatever is said.</summary>
public class Event2dAction_SpawnStandchara : EventAction
{
    public string CharaID = "";
    public bool Flip;
    public EventStandChara.PositionTypes Position;
    public Texture? StandcharaImage;

    private EventStandChara? template, mStandChara;

    public override bool IsPreloadAssets => true;

    public override IEnumerator PreloadAssets() => Load<EventStandChara>("Event2dAssets/EventStandChara", loaded => template = loaded);

    public override void PreStart()
    {
        if ((mStandChara = EventStandChara.FindInstances(CharaID)) is not null || (mStandChara = Place(template)) is not { } made) return;
        made.CharaID = CharaID;
        made.PositionX = made.GetPositionX(Position);
    }

    public override void Update()
    {
        if (mStandChara is not { Fading: true }) ActivateNext();
    }

    protected override void OnActivate()
    {
        if (mStandChara.OrNull() is not { } portrait)
        {
            ActivateNext();
            return;
        }
        portrait.GameObject.SetActive(true);
        portrait.Image.Texture = StandcharaImage;
        if (EventDialogBubbleCustom.FindHead() is { } bubble)
            portrait.Transform.SiblingIndex = Math.Min(portrait.Transform.SiblingIndex, bubble.Transform.SiblingIndex);
        if (Flip) portrait.Mirror();
        portrait.Open(EventStandChara.FADEIN_TIME);
    }
}
