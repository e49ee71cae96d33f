namespace VIDA;

public class Event2dAction_WaitSeconds : TimedAction
{
    public float WaitSeconds = 1;

    protected override float Seconds => WaitSeconds;
    protected override bool IsAsync => false;
}

/// <summary>A pause that skipping cuts short.</summary>
public class EventAction_WaitSeconds : Event2dAction_WaitSeconds
{
    public override void GoToEndState() => Elapsed = WaitSeconds;

    public override void SkipImmediate() => Elapsed = WaitSeconds;
}

/// <summary>Waits for some seconds, or for a tap instead.</summary>
public class EventAction_WaitTap : EventAction_WaitSeconds
{
    public bool waitTap;

    public override void Update()
    {
        if (!waitTap) base.Update();
    }

    public override bool Forward()
    {
        if (waitTap) ActivateNext();
        return waitTap;
    }

    public override void GoToEndState()
    {
        base.GoToEndState();
        waitTap = false;
    }
}

/// <summary>The same among portraits; it is deaf in its first frame.</summary>
public class Event2dAction_WaitTap : Event2dAction_WaitSeconds
{
    public bool tapWaiting;

    private bool waitFrame;

    public override void Update()
    {
        if (waitFrame && !tapWaiting) base.Update();
        waitFrame = true;
    }

    public override bool Forward()
    {
        if (!waitFrame || !tapWaiting) return false;
        ActivateNext();
        return true;
    }
}

/// <summary>Waits until all that was set going before it is over.</summary>
public class EventAction_WaitAsyncActions : EventAction
{
    public override void Update()
    {
        if (!Earlier.Any(action => action.enabled && Counts(action))) ActivateNext();
    }

    protected virtual bool Counts(EventAction action) => true;
}

/// <summary>Waits for the motions of one actor.</summary>
public class EventAction_WaitAsyncAnimation : EventAction_WaitAsyncActions
{
    public string ActorID = "";

    protected override bool Counts(EventAction action) =>
        action is EventAction_PlayAnimation3 or EventAction_PlayAnimation4 && ((MotionAction)action).ActorID == ActorID;
}

/// <summary>Opens a scene of portraits: the dark screen clears.</summary>
public class Event2dAction_Setup : EventAction
{
    public override void Update()
    {
        if (!GameUtility.IsScreenFading) ActivateNext();
    }

    protected override void OnActivate()
    {
        EventRootTransform?.GameObject.RequireComponent<UIZSort>();
        GameUtility.FadeIn(1);
    }
}
