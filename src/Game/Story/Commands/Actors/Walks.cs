/*
 * Moves a figure through a list of points and lets it do something on arrival. OnActivate passes
 * over a missing figure or an empty route; otherwise Update waits out the delay, calls SetOff once
 * and then asks HasArrived on each update until it says yes. One kind leaves the movement to the
 * figure itself. The other computes a timetable in SetOff, and its HasArrived also moves the
 * figure, so it must be called once per update.
 */
using System.Collections;

namespace VIDA;

/// <summary>Walks a figure along a route, from its first point on.</summary>
public abstract class WalkAction : ActorAction
{
    public float Delay;
    public bool Async;

    /// <summary>The route ends where its unit stands in the battle.</summary>
    public bool GotoRealPosition;

    /// <summary>Where it faces afterwards; below 0, the way that it came.</summary>
    public float Angle = -1;

    private bool mMoving;

    /// <summary>
    /// The scene's own name comes first, so a guest wins over a battle unit with the same ID.
    /// </summary>
    protected override TacticsUnitController? Actor => Named ?? TacticsUnitController.FindByUnitID(ActorID);
    protected abstract IEnumerable<Vector3> Points { get; }

    /// <summary>What it does on arrival.</summary>
    protected virtual AnimationData? Motion => null;

    public override IEnumerator PreloadAssets() => LoadClip(Motion);

    public override void Update()
    {
        if (Actor is not { } actor)
        {
            End(Async);
        }
        else if (!mMoving)
        {
            // The delay doesn't run while the figure is loading, because the left side is tested
            // first. Delay itself is used up as the counter.
            if (mMoving = !actor.IsLoading && (Delay -= Clock.Delta) <= 0) SetOff(actor, RouteOf(actor));
        }
        else if (HasArrived(actor))
        {
            // Only ever switches this on; a figure that walks elsewhere keeps its setting.
            actor.AutoUpdateRotation |= GotoRealPosition;
            // Started but not waited for: the command ends in the same update.
            Motion?.Play(actor);
            End(Async);
        }
    }

    public override void GoToEndState()
    {
        // The pattern fails on an empty route, and the figure then stays where it is.
        if (Actor is { IsLoading: false } actor && RouteOf(actor) is [.., var last]) actor.Transform.Position = last;
    }

    protected abstract void SetOff(TacticsUnitController actor, Vector3[] route);

    protected abstract bool HasArrived(TacticsUnitController actor);

    protected override void OnActivate()
    {
        // Lets SetOff and HasArrived count on at least one point. With GotoRealPosition the unit's
        // cell alone is enough.
        if (Actor is { } actor && RouteOf(actor).Length > 0) Release(Async);
        else ActivateNext();
    }

    /// <summary>
    /// Worked out anew at each call, so the unit's cell is the one at setting off. A figure without
    /// a unit gets the bare points.
    /// </summary>
    private Vector3[] RouteOf(TacticsUnitController actor) =>
        GotoRealPosition && actor.Unit is { } unit ? [.. Points, PointToWorld(new(unit.x, unit.y))] : [.. Points];
}

/// <summary>From cell to cell, as in a battle.</summary>
public class EventAction_MoveActor : WalkAction
{
    public IntVector2[] mPoints = [];

    protected override IEnumerable<Vector3> Points => mPoints.Select(PointToWorld);

    protected override void SetOff(TacticsUnitController actor, Vector3[] route) => actor.StartMove(route, Angle);

    protected override bool HasArrived(TacticsUnitController actor) => !actor.isMoving;
}

/// <summary>Through any points at an even pace, also through the air, sliding, or without turning.</summary>
public class EventAction_MoveActorWithAnime2 : WalkAction
{
    /// <summary>
    /// How long before and after a point the turning lasts.
    /// </summary>
    private const float TurnSeconds = 0.1f;

    public Vector3[] m_WayPoints = [];

    /// <summary>It turns from its own heading into the first one.</summary>
    public bool m_StartActorPos;
    public bool GroundSnap = true;
    /// <summary>
    /// LockMotion leaves the running motion alone, so the figure slides; a locked axis keeps its
    /// angle from the start.
    /// </summary>
    public bool LockMotion, LockRotationX, LockRotationY, LockRotationZ;
    public RunTypes RunType;
    /// <summary>
    /// RunSpeed is distance per second, RunTime the seconds for the whole route; RunType picks the
    /// one that counts.
    /// </summary>
    public float RunSpeed = 4, RunTime = 4;
    public PREFIX_PATH Path = PREFIX_PATH.Default;
    public string m_AnimationName = "";
    public AnimationData.AnimationTypes m_AnimeType;
    public bool m_Loop;

    private Vector3[] route = [];
    /// <summary>
    /// Seconds from setting off until each point is reached; the first is 0.
    /// </summary>
    private float[] times = [];
    private Quaternion startRotation;
    private bool collided;
    private float mTime;

    public enum RunTypes
    {
        Time = 0,
        Speed = 1,
    }

    protected override IEnumerable<Vector3> Points => m_WayPoints;
    protected override AnimationData Motion => field ??= new() { Type = m_AnimeType, Name = m_AnimationName, Path = Path, Loop = m_Loop };

    protected override void SetOff(TacticsUnitController actor, Vector3[] route)
    {
        (this.route, times) = (route, new float[route.Length]);
        // First holds distances. On the ground height doesn't count, so a slope takes no longer
        // than a flat stretch.
        for (int i = 1; i < route.Length; i++) times[i] = times[i - 1] + (GroundSnap ? Leg(i) with { Y = 0 } : Leg(i)).Length();
        // Seconds per unit of distance. Legs of 3 and 5 give 0, 3, 8; a RunSpeed of 4 makes that
        // 0, 0.75, 2, and a RunTime of 4 makes it 0, 1.5, 4. The lower limit prevents a division
        // by zero when the route has no length.
        float pace = RunType == RunTypes.Speed ? 1 / RunSpeed : RunTime / Math.Max(times[^1], 1e-6f);
        times = Array.ConvertAll(times, way => way * pace);
        (startRotation, collided, actor.CollideGround) = (actor.Transform.Rotation, actor.CollideGround, GroundSnap);
        if (!LockMotion && times[^1] > 0) actor.StartRunning();
    }

    protected override bool HasArrived(TacticsUnitController actor)
    {
        mTime += Clock.Delta;
        // The first point still ahead, or -1 at the end. It can't be 0, as that time is 0, so
        // there is a point before it. Points on the same spot share a time and are stepped over,
        // which keeps the divisor below from being 0.
        int next = Array.FindIndex(times, time => time > mTime);
        var (wanted, kept) = (Angles.OfRotation(next < 0 ? EndFacing : Facing(next)), Angles.OfRotation(startRotation));
        actor.Transform.Rotation = Angles.Euler(LockRotationX ? kept.X : wanted.X, LockRotationY ? kept.Y : wanted.Y, LockRotationZ ? kept.Z : wanted.Z);
        // Counts back from the next point: with times 0, 0.75, 2 and 1 second gone, 0.8 of the
        // second leg is still to go.
        actor.Transform.Position = next < 0 ? route[^1] : route[next] - Leg(next) * (times[next] - mTime) / (times[next] - times[next - 1]);
        if (next >= 0) return false;
        if (!LockMotion) actor.StopRunning();
        actor.CollideGround = collided;
        return true;
    }

    /// <summary>
    /// A route without length has no direction of its own, so the figure keeps the heading it
    /// started with.
    /// </summary>
    private Quaternion EndFacing => Angle >= 0 ? Angles.Euler(0, Angle, 0) : times[^1] > 0 ? Angles.Look(Leg(route.Length - 1) with { Y = 0 }) : startRotation;

    private Vector3 Leg(int to) => route[to] - route[to - 1];

    // At a corner it faces halfway between the two legs.
    private Quaternion Facing(int next)
    {
        var ahead = Angles.Look(Leg(next));
        // Ending rises from 0 to 1 in the last 0.1 seconds of a leg; beginning falls from 1 to 0
        // in the first 0.1.
        float ending = 1 - (times[next] - mTime) / TurnSeconds, beginning = 1 - (mTime - times[next - 1]) / TurnSeconds;
        // Halved at a corner, since the next leg does the other half: 0.05 seconds before it, the
        // turn is a quarter done. At the last point it goes fully into EndFacing.
        if (ending > 0) return next + 1 < route.Length ? Quaternion.Slerp(ahead, Angles.Look(Leg(next + 1)), ending / 2) : Quaternion.Slerp(ahead, EndFacing, ending);
        if (beginning <= 0) return ahead;
        // On the first leg the figure faces ahead at once unless m_StartActorPos is set.
        return next > 1 ? Quaternion.Slerp(ahead, Angles.Look(Leg(next - 1)), beginning / 2) : Quaternion.Slerp(ahead, startRotation, m_StartActorPos ? beginning : 0);
    }
}
