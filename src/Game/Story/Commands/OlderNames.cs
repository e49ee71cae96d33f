/*
 * Keeps old command names working as thin subclasses of the newer commands. Most differences are
 * defaults, set in constructors that run after the base's field initialisers; a few classes
 * override a method or a resource folder instead. A change to a base class therefore reaches these
 * commands too, except where they set their own value.
 */
namespace VIDA;

// Names that older scripts use. Each does what its newer namesake does, with the older one's defaults.

public class EventAction_DialogAsync : EventAction_Dialog
{
    public EventAction_DialogAsync() => Async = true;
}

public class EventAction_ToggleActor2 : EventAction_ToggleActor;

public class EventAction_SetRunMode : EventAction_SetRunMode3
{
    /// <summary>
    /// The inherited Path would be Demo, the enum's zero value. Default leaves the folder out, so
    /// "run" is sought as "CHM/run".
    /// </summary>
    public EventAction_SetRunMode() => Path = PREFIX_PATH.Default;
}

public class EventAction_SetRunMode2 : EventAction_SetRunMode3
{
    public EventAction_SetRunMode2() => Path = PREFIX_PATH.Default;
}

public class EventAction_MoveActor2 : EventAction_MoveActorWithAnime2
{
    /// <summary>About all axes.</summary>
    public bool LockRotation;

    /// <summary>
    /// Makes RunSpeed count instead of RunTime, as the inherited RunType would be Time.
    /// </summary>
    public EventAction_MoveActor2() => RunType = RunTypes.Speed;

    protected override void SetOff(TacticsUnitController actor, Vector3[] route)
    {
        // Only adds locks: when it is false, the three single ones keep their own values.
        if (LockRotation) LockRotationX = LockRotationY = LockRotationZ = true;
        var start = actor.Transform.Position;
        // Points A and B become start, A, B, so the way to A is travelled and timed as well. In
        // the other case below, the start replaces A and the figure goes straight to B. RouteOf
        // made the array afresh, so m_WayPoints isn't altered.
        if (LockRotation || LockMotion || !GroundSnap) route = [start, .. route]; // nobody who slides or flies appears at the first point
        else if (m_StartActorPos) route[0] = start;
        // Must come last, since the base builds its timetable from the finished route and reads
        // the locks during the walk.
        base.SetOff(actor, route);
    }
}

/// <summary>
/// Built on EventAction_MoveActor2, so it also goes by RunSpeed and treats the first point in that
/// way, unlike EventAction_MoveActorWithAnime2.
/// </summary>
public class EventAction_MoveActorWithAnime : EventAction_MoveActor2;

public class EventAction_PlayAnimation : EventAction_PlayAnimation3
{
    /// <summary>
    /// Without this, clips would be sought under "Demo/CHM/", because the inherited Path starts at
    /// the zero value.
    /// </summary>
    public EventAction_PlayAnimation() => Path = PREFIX_PATH.Default;
}

public class EventAction_PlayAnimation2 : EventAction_PlayAnimation3
{
    public EventAction_PlayAnimation2() => Path = PREFIX_PATH.Default;
}

public class EventAction_LookAt : EventAction_LookAt2;

public class EventAction_MoveCamera2 : EventAction_MoveCamera;

public class EventAction_MoveObject2 : EventAction_MoveObject;

public class EventAction_SpawnObject : EventAction_SpawnObject2
{
    protected override string ResourceDir => "EventAssets/";
}

/// <summary>
/// Keeps the inherited ResourceDir, unlike EventAction_SpawnObject.
/// </summary>
public class EventAction_SpawnObject3 : EventAction_SpawnObject2;

/// <summary>Where its template stands, whatever the layers of the scene.</summary>
public class Event2dAction_SpawnObject2 : EventAction_SpawnObject2
{
    protected override void Arrange(Transform prop)
    {
        base.Arrange(prop);
        // Comes after the base's arranging, to have the last word. GetType gives the running
        // class, so Event2dAction_SpawnObject passes its own name here.
        SetupBlackBelt(GetType().Name, ResourceID, prop.GameObject);
    }
}

public class Event2dAction_SpawnObject : Event2dAction_SpawnObject2
{
    protected override string ResourceDir => "Event2dAssets/";
}

public class Event2dAction_SetBackground : Event2dAction_SetBackground2
{
    public Event2dAction_SetBackground() => NewMaterial = false;
}

public class Event2dAction_FadeCanvas : EventAction_FadeCanvas;

public class Event2dAction_BGM : EventAction_BGM;

public class Event2dAction_Voice : EventAction_Voice;

/// <summary>
/// Stands on InstantAction directly, with no newer command behind it.
/// </summary>
public class Event2dAction_SE : InstantAction
{
    public string SE = "";

    protected override void Act() => MySound.Instance.PlaySEOneShot(SE);
}

public class Event2dAction_Dialog2 : Event2dAction_Dialog3;

public class Event2dAction_MoveStandChara2 : Event2dAction_MoveStandChara4;

public class Event2dAction_MoveStandChara3 : Event2dAction_MoveStandChara4;
