using Portrait = VIDA.EventStandCharaController2;

namespace VIDA;

/// <summary>Fades out one portrait, or all, and gives them a second for it.</summary>
public class Event2dAction_EndStandChara2 : TimedAction
{
    private const float WAIT_SECONDS = 1;

    public string CharaID = "";

    protected override float Seconds => WAIT_SECONDS;
    protected override bool IsAsync => false;

    /// <summary>For a single one; all together always go quickly.</summary>
    protected virtual float FadeSeconds => Portrait.FADEOUT;

    protected override bool Begin()
    {
        if (CharaID == "") Portrait.Instances.ForEach(static portrait => portrait.Close(Portrait.FADEOUT));
        else Portrait.FindInstances(CharaID)?.Close(FadeSeconds);
        return true;
    }
}

/// <summary>The same in a time of its own.</summary>
public class Event2dAction_EndStandChara3 : Event2dAction_EndStandChara2
{
    public float FadeTime = 1;
    public bool Async;

    protected override float Seconds => FadeTime;
    protected override bool IsAsync => Async;
    protected override float FadeSeconds => FadeTime;
}

/// <summary>Lets portraits of a single picture fade out while the script goes on.</summary>
public class Event2dAction_EndStandchara : InstantAction
{
    public string CharaID = "";

    protected override void Act()
    {
        foreach (var portrait in EventStandChara.Instances.Where(portrait => !portrait.IsClose && (CharaID == "" || portrait.CharaID == CharaID)))
            portrait.Close(EventStandChara.FADEOUT_TIME);
    }
}
