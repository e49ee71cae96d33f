using Portrait = VIDA.EventStandCharaController2;

namespace VIDA;

/// <summary>Puts a portrait in its place. It is made before the scene begins, so that other commands find it.</summary>
public class Event2dAction_StandChara2 : EventAction
{
    public string CharaID = "";
    public bool Flip;
    public Portrait.PositionTypes Position;
    public GameObject? StandTemplate;
    public string Emotion = "";
    public bool Async, Fade;
    public float FadeTime;

    protected Portrait? Stand { get; private set; }

    public override void PreStart()
    {
        if ((Stand = Portrait.FindInstances(CharaID)) is not null || (Stand = Place(StandTemplate.OrNull()?.Get<Portrait>())) is null) return;
        Stand.CharaID = CharaID;
        OnMade(Stand);
    }

    public override void Update()
    {
        if (Stand!.Fading) return;
        Stand.State = Stand.IsClose ? StandStates.Inactive : StandStates.Active;
        End(Async);
    }

    protected virtual void OnMade(Portrait portrait)
    {
    }

    protected override void OnActivate()
    {
        if (Stand == null)
        {
            ActivateNext();
            return;
        }
        Stand.GameObject.SetActive(true);
        (Stand.Emotion, Stand.Place, Stand.Transform.LocalScale) = (Emotion, Portrait.GetAnchorPostion(Position), Vector3.One);
        if (Flip) Stand.Mirror();
        Stand.Open(Fade ? FadeTime : 0);
        Release(Async);
    }
}

/// <summary>One whose faces are drawn into its bodies, so that filters and fades take both as one. It waits beside the screen.</summary>
public class Event2dAction_StandChara3 : Event2dAction_StandChara2
{
    public bool NewMaterial = true;

    protected override void OnMade(Portrait portrait)
    {
        if (!NewMaterial) return;
        Event2dAction_Filter.Apply(Event2dAction_Filter.FilterType.None);
        foreach (var variant in portrait.Variants) variant.MergeFace();
    }
}

/// <summary>Fades out one portrait, or all.</summary>
public class Event2dAction_EndStandChara3 : TimedAction
{
    public string CharaID = "";
    public float FadeTime = 1;
    public bool Async;

    protected override float Seconds => FadeTime;
    protected override bool IsAsync => Async;

    protected override bool Begin()
    {
        if (CharaID == "") Portrait.Instances.ForEach(static portrait => portrait.Close(Portrait.FADEOUT));
        else Portrait.FindInstances(CharaID)?.Close(FadeTime);
        return true;
    }
}

public class Event2dAction_ChangeEmotion : InstantAction
{
    public string CharaID = "", Emotion = "";

    protected override void Act()
    {
        if (Emotion != "" && Portrait.FindInstances(CharaID) is { } portrait) portrait.UpdateEmotion(portrait.Emotion = Emotion);
    }
}

public class Event2dAction_StandFrontMove : InstantAction
{
    public string CharaID = "";

    protected override void Act()
    {
        if (Portrait.FindInstances(CharaID) is { IsClose: false } portrait) portrait.BringToFront();
    }
}
