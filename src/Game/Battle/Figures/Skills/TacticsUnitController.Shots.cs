/*
 * Fires the shots of a skill, moves them and works out when the targets are hit. Shoot makes a
 * ProjectileData and gives it to Follow, which plays a clip in the battle scene, or to Launch,
 * which sets up a MapProjectile on the map. That flight calls OnProjectileDistanceChange on its
 * way and OnProjectileHit when it arrives, and both enter targets with their due times in
 * HitTimers. All of them share mSkillVars, which must be set before Shoot; the two callbacks do
 * nothing when it is null.
 */
using System.Collections;

namespace VIDA;

// Shots, and the order in which they hit.
public partial class TacticsUnitController
{
    // An arrow shot no further than this needs no arc.
    private const float StraightArrow = 1.2f;

    /// <summary>
    /// Kept in the units that InternalToMapHeight returns, and read by Launch for the top of an
    /// arrow's arc.
    /// </summary>
    private float mMapTrajectoryHeight;

    /// <summary>
    /// AnimateProjectile invokes it once its time is up; Shoot passes null, since nothing has to
    /// happen then.
    /// </summary>
    public delegate void ProjectileStopEvent(ProjectileData pd);

    /// <summary>The highest ground that arrows must fly over, as the map counts.</summary>
    public void SetArrowTrajectoryHeight(float Height) => mMapTrajectoryHeight = GameUtility.InternalToMapHeight(Height);

    /// <summary>
    /// Needs mSkillVars to be set. The shot is entered in the lists and counted before it is
    /// launched, because FollowsShot reads the count with this shot in it.
    /// </summary>
    private void Shoot(ProjectileFrame frame, SkillEffect effect)
    {
        var vars = mSkillVars!;
        vars.mProjectileTriggered = true;
        var shot = new ProjectileData { mIsHitOnly = frame is ProjectileFrameHitOnly };
        shot.mIsNotSpawnLandingEffect = frame is ProjectileFrameHitOnly { IsSpawnLandingEffect: false };
        if (effect.ProjectileEffect && !shot.mIsHitOnly)
        {
            shot.mProjectile = SpawnAt(frame, effect.ProjectileEffect!);
        }
        else
        {
            // An empty object takes the place of a missing or unwanted effect, as Launch and
            // Follow need something to move.
            shot.mProjectile = new("PROJECTILE");
            frame.CalcPosition(UnitObject ?? GameObject, default, Quaternion.Identity, out var position, out var rotation);
            shot.mProjectile.Transform.Position = position;
            shot.mProjectile.Transform.Rotation = rotation;
        }
        vars.mProjectileDataLists.Add(shot);
        vars.mNumShotCount++;
        // Whoever an earlier shot has passed can be hit again by this one.
        vars.HitTargets.Clear();
        effect.ProjectileSound.Play();
        if (vars.UseBattleScene) Follow(shot, effect.ProjectileStart, effect.ProjectileStartTime, shot.mProjectile.Transform.Position, null);
        else Launch(shot, frame, effect);
    }

    private void Launch(ProjectileData shot, ProjectileFrame frame, SkillEffect effect)
    {
        var vars = mSkillVars!;
        var flight = shot.mProjectile!.Add<MapProjectile>();
        var aim = AimOf(vars, effect);
        float raised = 0;
        // Matches exactly one target whose unit is not of normal size. The aim then moves to the
        // centre of its grid, unless the skill covers an area, and rises by OffsZ.
        if (vars.Targets is [{ mUnit: { IsNormalSize: false } large }])
        {
            raised = large.OffsZ;
            if (!vars.Skill.IsAreaSkill() && SceneBattle.Instance.OrNull() is { } scene) aim = scene.CalcGridCenter(large.x, large.y);
        }
        flight.StartCameraTargetPosition = Transform.Position;
        flight.EndCameraTargetPosition = aim + Vector3.UnitY * raised;
        flight.GoalPosition = aim + Vector3.UnitY * (0.5f + raised);
        (flight.Speed, flight.HitDelay) = (effect.MapProjectileSpeed, effect.MapProjectileHitDelay);
        (flight.OnHit, flight.OnDistanceUpdate, flight.mProjectileData) = (OnProjectileHit, OnProjectileDistanceChange, shot);
        float span = frame.End - frame.Start;
        // Teleporting has to take as long as the frame: a way of 6 in a span of 1.5 gives a speed
        // of 4. With no way to go, no speed can express that time, so TeleportTime holds the span.
        if (effect.IsTeleportMode && span > ParticleGenerator.LeastSpan)
        {
            float way = Vector3.Distance(flight.StartCameraTargetPosition, flight.EndCameraTargetPosition);
            if (way > 0) flight.Speed = way / span;
            else flight.TeleportTime = span;
        }
        // Must follow the speed above, which is measured to the full end position; halved first,
        // it would give half the speed.
        if (FollowsShot(vars))
        {
            flight.CameraTransform = vars.mActiveCamera.OrNull()?.Transform;
            flight.EndCameraTargetPosition = Vector3.Lerp(flight.StartCameraTargetPosition, flight.EndCameraTargetPosition, 0.5f); // whoever shoots stays in the picture, too
        }
        if (effect.MapTrajectoryType != SkillEffect.TrajectoryTypes.Arrow) return;
        flight.IsArrow = GameUtility.CalcDistance2D(flight.Transform.Position, flight.GoalPosition) > StraightArrow;
        if (!flight.IsArrow) return;
        flight.TimeScale = effect.MapTrajectoryTimeScale;
        // The arc tops out half a unit above the higher of the ground and the start: with 3 and 4
        // it is 4.5.
        flight.TopHeight = Math.Max(mMapTrajectoryHeight, vars.mStartPosition.Y) + 0.5f;
    }

    // What pierces flies as far as the last whom it hits.
    private Vector3 AimOf(SkillVars vars, SkillEffect effect)
    {
        var aim = vars.mTargetPosition;
        if (effect.MapHitEffectType == SkillEffect.MapHitEffectTypes.EachHits)
        {
            // Starts from the target position and moves on only for someone farther from this
            // unit. With an aim at distance 3 and targets at 2, 5 and 4, the one at 5 is taken.
            foreach (var target in vars.Targets)
                if (DistanceTo(target.Transform.Position) > DistanceTo(aim)) aim = target.Transform.Position;
            aim = GameUtility.RaycastGround(aim);
        }
        ReflectTargetTypeToPos(ref aim);
        return aim;

        float DistanceTo(Vector3 place) => GameUtility.CalcDistance2D(place, Transform.Position);
    }

    /// <summary>
    /// Decides whether the camera goes along with the shot just counted. With three hits,
    /// RangedRayFirstMovCmr follows shot 1 and RangedRayLastMovCmr shot 3; a skill with a single
    /// hit is followed whatever its SkillType, once the two checks before have passed.
    /// </summary>
    private static bool FollowsShot(SkillVars vars)
    {
        if (SceneBattle.Instance.OrNull() is { mUpdateCameraPosition: true }) return false; // it shows all whom the skill concerns
        if (vars.Skill.effect_type == SkillEffectTypes.Changing || vars.mSkillSequence!.MapCameraType != SkillSequence.MapCameraTypes.None) return false;
        return vars.TotalHits <= 1 || vars.mSkillSequence.SkillType switch
        {
            SkillSequence.SkillTypes.RangedRayNoMovCmr => false,
            SkillSequence.SkillTypes.RangedRayFirstMovCmr => vars.mNumShotCount <= 1,
            SkillSequence.SkillTypes.RangedRayLastMovCmr => vars.mNumShotCount >= vars.TotalHits,
            _ => true,
        };
    }

    /// <summary>
    /// Plans hits during the flight, for EachHits alone; PlanHits covers the other types on
    /// arrival.
    /// </summary>
    private void OnProjectileDistanceChange(GameObject go, float distance)
    {
        if (mSkillVars is not { } vars || vars.mSkillEffect.OrNull() is not { MapHitEffectType: SkillEffect.MapHitEffectTypes.EachHits } effect) return;
        if (go.Get<MapProjectile>() is not { } flight) return;
        foreach (var target in vars.Targets)
        {
            // Half a unit of lead counts as reached: at distance 2 a target at depth 2.5 is
            // planned, one at 2.6 is not yet. HitTargets keeps this shot from planning the same
            // target twice, as the callback comes again and again.
            if (vars.HitTargets.Contains(target) || flight.CalcDepth(target.Transform.Position) > distance + 0.5f) continue;
            vars.HitTimers.Add(new(target, Clock.Now + effect.MapProjectileHitDelay));
            vars.HitTargets.Add(target);
        }
    }

    /// <summary>A shot has arrived; or a skill that needs none hits now.</summary>
    private void OnProjectileHit(ProjectileData? pd)
    {
        if (mSkillVars is not { } vars) return;
        var effect = vars.mSkillEffect.OrNull();
        bool carriesUser = effect is { IsTeleportMode: true };
        // A shot that carries the user is movement, not a hit, so it uses up no hit, leaves no
        // landing effect and plans no timers.
        if (!carriesUser) vars.NumHitsLeft--;
        if (pd?.mProjectile)
        {
            GameUtility.EndEffect(ref pd!.mProjectile);
            vars.mProjectileDataLists.Remove(pd);
        }
        if (!carriesUser)
        {
            // A null pd passes this test too, so a skill without a shot still gets its landing
            // effect.
            if (pd is not { mIsNotSpawnLandingEffect: true }) effect?.SpawnLandingEffect(vars.mTargetPosition, Transform.EulerAngles.Y);
            PlanHits(vars, effect);
            if (vars.IsLastHit) TellIfNobody(vars.mTargetPosition);
        }
        if (pd is not null) pd.mProjectileHitsTarget = true;
    }

    // A skill hurts also if its effect is missing.
    private void PlanHits(SkillVars vars, SkillEffect? effect)
    {
        // Each target gets a number of steps, and its hit is due that many intervals from now.
        // Four steps at an interval of 0.1 make 0.4 seconds.
        var (own, ahead) = (Transform.Position, Flat(Transform.Forward));
        for (int i = 0; i < vars.Targets.Count; i++)
        {
            var place = vars.Targets[i].Transform.Position;
            // A missing effect gives 0 steps, so the hit is due at once. Directional counts the
            // distance along the user's facing, with those behind him at 0, and leaves a zero
            // direction alone because normalising it would give NaN. EachHits ends in null and
            // adds no timer, since the flight has planned those hits.
            float? steps = effect?.MapHitEffectType switch
            {
                null => 0,
                SkillEffect.MapHitEffectTypes.TargetRadial or SkillEffect.MapHitEffectTypes.EachGrids => StepsBetween(place, vars.mTargetPosition),
                SkillEffect.MapHitEffectTypes.InstigatorRadial => StepsBetween(place, own),
                SkillEffect.MapHitEffectTypes.EachTargets => i,
                SkillEffect.MapHitEffectTypes.Directional => Math.Max(0, Vector3.Dot(ahead == default ? ahead : Vector3.Normalize(ahead), place - own)),
                _ => null,
            };
            if (steps is { } count) vars.HitTimers.Add(new(vars.Targets[i], Clock.Now + count * (effect?.MapHitEffectIntervals ?? 0)));
        }
    }

    /// <summary>
    /// Counts along the two ground axes, as on a grid, and ignores height: from (1, 1) to (3, 4) it
    /// is 2 + 3 = 5.
    /// </summary>
    private static float StepsBetween(Vector3 a, Vector3 b) => Math.Abs(a.X - b.X) + Math.Abs(a.Z - b.Z);

    /// <summary>
    /// The task may already be done when StartTask returns, for instance with a length of 0. It has
    /// then cleared mProjectileThread itself, and storing it here would leave a finished task
    /// behind.
    /// </summary>
    private void Follow(ProjectileData pd, AnimationClip? clip, float length, Vector3 basePosition, ProjectileStopEvent? callback)
    {
        var flight = StartTask(AnimateProjectile(clip, length, basePosition, Quaternion.Identity, callback, pd));
        pd.mProjectileThread = flight.IsDone ? null : flight;
    }

    /// <summary>Moves a shot as a clip has it.</summary>
    private static IEnumerator AnimateProjectile(AnimationClip? clip, float length, Vector3 basePosition, Quaternion baseRotation, ProjectileStopEvent? callback, ProjectileData pd)
    {
        // With a length of 0 the loop is skipped, so nothing is divided by it and the callback
        // comes at once. If the object or the clip is missing, the time still runs its course.
        for (float position = 0; position < length; position += Clock.Delta)
        {
            if (pd.mProjectile.OrNull() is { } shot && clip.OrNull() is { } path)
            {
                // Stretches the clip over the length: at 0.5 of 2 seconds, a clip of length 4 is
                // sampled at 1. The base is added after that, because the clip knows nothing of
                // where the shot began.
                path.Sample(shot, position / length * path.Length);
                shot.Transform.Position += basePosition;
                shot.Transform.Rotation = baseRotation * shot.Transform.Rotation;
            }
            yield return WaitFor.EndOfFrame;
        }
        // Cleared before the callback, which thus finds the shot no longer in motion.
        pd.mProjectileThread = null;
        callback?.Invoke(pd);
    }
}
