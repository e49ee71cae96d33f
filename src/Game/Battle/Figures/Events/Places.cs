/*
 * Moves units, or the battle's camera, while a skill plays. For a swap or a teleport, OnStart
 * records both ends and turns ground collision off, OnTick moves the units between them, and OnEnd
 * lands them through Arrive. The flag mIsValid ties these calls together: without a successful
 * start, tick and end do nothing. CameraMove works in OnStart alone and leaves the gliding to the
 * scene.
 */
namespace VIDA;

/// <summary>The user and the first target of a skill change places.</summary>
public class ToggleChanging : AnimEvent
{
    private bool mIsValid;
    private Vector3 mPlayerPos;
    private Vector3 mTargetPos;
    private TacticsUnitController? mPlayerController;
    private TacticsUnitController? mTargetController;

    public override void OnStart(GameObject go)
    {
        base.OnStart(go);
        mPlayerController = EventActors.Caster(go);
        mTargetController = EventActors.FirstTarget(go);
        // All is checked before anything changes, so a start without user, target or scene leaves
        // the units untouched.
        if (!mPlayerController || !mTargetController || SceneBattle.Instance.OrNull() is not { } scene) return;
        (mPlayerPos, mTargetPos) = (mPlayerController!.Transform.Position, mTargetController!.Transform.Position);
        scene.OnGimmickUpdate();
        // Collision stays off until Arrive turns it on, so a start that gets this far needs its
        // OnEnd.
        mPlayerController.CollideGround = mTargetController.CollideGround = false;
        mIsValid = true;
    }

    public override void OnTick(GameObject go, float ratio)
    {
        if (!mIsValid || !mPlayerController || !mTargetController) return;
        // Keeps both units between the two places. At 0.25 each has gone a quarter of the way
        // towards the other's old place.
        ratio = Math.Clamp(ratio, 0, 1);
        mPlayerController!.Transform.Position = Vector3.Lerp(mPlayerPos, mTargetPos, ratio);
        mTargetController!.Transform.Position = Vector3.Lerp(mTargetPos, mPlayerPos, ratio);
    }

    public override void OnEnd(GameObject go)
    {
        base.OnEnd(go);
        if (!mIsValid || !mPlayerController || !mTargetController) return;
        Arrive(mPlayerController!, mTargetPos);
        Arrive(mTargetController!, mPlayerPos);
        // Both have arrived by now, so neither turns while the other is still on its way.
        mPlayerController!.LookAtTarget();
        mTargetController!.LookAtTarget();
        SceneBattle.Instance.OrNull()?.OnGimmickUpdate();
        // A second end without a new start then does nothing.
        mIsValid = false;
    }

    /// <summary>
    /// Shared with ToggleTeleport. It sets the exact goal, whatever the last ratio was, and makes
    /// it the unit's new start position.
    /// </summary>
    internal static void Arrive(TacticsUnitController unit, Vector3 position)
    {
        unit.CollideGround = true;
        unit.Transform.Position = position;
        unit.SetStartPos(position);
    }
}

/// <summary>The user goes unseen to where its skill aims.</summary>
public class ToggleTeleport : AnimEvent
{
    private bool mIsValid;
    /// <summary>
    /// Both ends are fixed at the start, so a target that moves later does not bend the way.
    /// </summary>
    private Vector3 mPosStart;
    private Vector3 mPosEnd;

    public override void OnStart(GameObject go)
    {
        base.OnStart(go);
        if (EventActors.Caster(go) is not { } unit || SceneBattle.Instance.OrNull() is not { } scene) return;
        (mPosStart, mPosEnd) = (unit.CenterPosition, unit.GetTargetPos());
        scene.OnGimmickUpdate();
        unit.CollideGround = false;
        mIsValid = true;
    }

    public override void OnTick(GameObject go, float ratio)
    {
        if (mIsValid && EventActors.Caster(go) is { } unit) unit.Transform.Position = Vector3.Lerp(mPosStart, mPosEnd, Math.Clamp(ratio, 0, 1));
    }

    public override void OnEnd(GameObject go)
    {
        base.OnEnd(go);
        if (!mIsValid || EventActors.Caster(go) is not { } unit) return;
        ToggleChanging.Arrive(unit, mPosEnd);
        unit.LookAtTarget();
        SceneBattle.Instance.OrNull()?.OnGimmickUpdate();
        mIsValid = false;
    }
}

/// <summary>Lets the battle's camera glide to whom the skill is about.</summary>
public class CameraMove : AnimEvent
{
    public eCenterType CenterType;
    public eDistanceType DistanceType;

    public enum eCenterType
    {
        Self = 0,
        Targets = 1,
        All = 2,
    }

    public enum eDistanceType
    {
        Skill = 0,
        Far = 1,
        MoreFar = 2,

        /// <summary>As far as it takes to see everybody.</summary>
        Auto = 3,
    }

    public override void OnStart(GameObject go)
    {
        base.OnStart(go);
        if (EventActors.Caster(go) is not { } caster || SceneBattle.Instance.OrNull() is not { } scene) return;
        var targets = caster.GetSkillTargets();
        Vector3[] points = CenterType switch
        {
            eCenterType.Self => [PointOf(caster)],
            eCenterType.Targets => [.. targets.Select(PointOf)],
            _ => [PointOf(caster), .. targets.Select(PointOf)],
        };
        // Happens only for Targets when the skill has none; the camera then stays as it is.
        if (points.Length == 0) return;
        // The centre is used for every distance type, but the distance found here survives only
        // for Auto.
        scene.GetCameraTargetView(out var center, out float distance, points);
        var settings = GameSettings.Instance;
        // User and targets both count here, whatever CenterType says, but size only lengthens the
        // Skill distance.
        bool big = IsBig(caster) || targets.Exists(IsBig);
        distance = DistanceType switch
        {
            eDistanceType.Skill => settings.GameCamera_SkillCameraDistance + (big ? settings.GameCamera_BigUnitAddDistance : 0),
            eDistanceType.Far => settings.GameCamera_DefaultDistance,
            eDistanceType.MoreFar => settings.GameCamera_MoreFarDistance,
            _ => distance,
        };
        scene.InterpCameraTarget(center);
        scene.InterpCameraDistance(distance);
    }

    /// <summary>
    /// A controller without a unit counts as normal size, which is why PointOf may read Unit once
    /// this is true.
    /// </summary>
    private static bool IsBig(TacticsUnitController unit) => unit.Unit is { IsNormalSize: false };

    /// <summary>
    /// Looks higher on big units: a centre of (3, 1, 4) with OffsZ 2 gives (3, 3, 4).
    /// </summary>
    private static Vector3 PointOf(TacticsUnitController unit) =>
        unit.CenterPosition + (IsBig(unit) ? Vector3.UnitY * unit.Unit!.OffsZ : default);
}
