namespace VIDA;

// What keeps a figure on the ground, lifts it over others, pushes it away or shakes it.
public partial class TacticsUnitController
{
    private const float KNOCK_BACK_SEC = 0.4f;

    private bool mCollideGround = true;
    private IntVector2 mCachedXY = new(-1, -1);
    private float mFlyingPosToY;
    private float mFlyingPosNowY;
    private bool mIsFlyingUp;
    private eKnockBackMode mKnockBackMode;
    private Grid? mKnockBackGrid;
    private Vector3 mKbPosStart;
    private Vector3 mKbPosEnd;
    private float mKbPassedSec;
    private float mCastJumpOffsetY = 10;
    private bool mCastJumpStartComplete;
    private bool mCastJumpFallComplete;
    private bool mFinishedCastJumpFall;
    private bool mIsPlayDamageMotion;
    private ShakeUnit? mShaker;

    /// <summary>Where somebody who has jumped out of sight strikes.</summary>
    [NonSerialized] public Vector3 JumpFallPos;
    [NonSerialized] public IntVector2 JumpMapFallPos;

    private enum eKnockBackMode
    {
        IDLE = 0,
        START = 1,
        EXEC = 2,
    }

    public bool CollideGround
    {
        get => mCollideGround;
        set => mCollideGround = value;
    }

    /// <summary>Where the unit is pushed to. The push begins with a hit.</summary>
    public Grid? KnockBackGrid
    {
        set => (mKnockBackGrid, mKnockBackMode) = (value, eKnockBackMode.IDLE);
    }

    public bool IsCastJumpStartComplete => mCastJumpStartComplete;
    public bool IsCastJumpFallComplete => mCastJumpFallComplete;
    public bool IsFinishedCastJumpFall => mFinishedCastJumpFall;

    public bool ShakeStart
    {
        get => mShaker is { ShakeStart: true };
        set
        {
            if (mShaker is not null) mShaker.ShakeStart = true;
        }
    }

    public void ResetFlyingUp() => (mIsFlyingUp, mFlyingPosToY, mFlyingPosNowY) = (false, 0, 0);

    /// <summary>An enemy under whom the unit would stand at a cell.</summary>
    public Unit? CheckFlyingUp(SceneBattle? scene, IntVector2 cell)
    {
        if (mUnit is null || scene.OrNull()?.Battle is not { CurrentMap: { } map } battle || map[cell.x, cell.y] is null) return null;
        foreach (var (x, y) in mUnit.Footprint())
            if (battle.FindUnitAtGrid(cell.x + x, cell.y + y) is { } other && other != mUnit && other.Side != mUnit.Side) return other;
        return null;
    }

    /// <summary>Slides to where a trap pushes.</summary>
    public void PlayTrickKnockBack(bool is_dmg_anm)
    {
        if (mKnockBackGrid is null) return;
        if (is_dmg_anm) PlayDamage(HitReactionTypes.Normal);
        mKnockBackMode = eKnockBackMode.START;
    }

    /// <summary>What lies where somebody lands shrinks away.</summary>
    public void HideGimmickForTargetGrid(TacticsUnitController? target)
    {
        if (target.OrNull()?.Unit is not { IsJump: false } unit || SceneBattle.Instance.OrNull() is not { Battle: { } battle } scene) return;
        if (battle.FindGimmickAtGrid(unit.x, unit.y) is { IsBreakObj: false } thing) scene.FindUnitController(thing).OrNull()?.ScaleHide();
    }

    public static GameObject createEffect(TacticsUnitController target, GameObject go_effect)
    {
        var effect = Objects.Copy(go_effect, target.Transform);
        effect.Transform.LocalPosition = default;
        effect.RequireComponent<OneShotParticle>();
        return effect;
    }

    public static GameObject createEffect(TacticsUnitController target, SkillEffect.EffectElement[] effects, bool set_rotation, float rotationY)
    {
        var spawner = new GameObject(nameof(DelayedEffectSpawner)).Add<DelayedEffectSpawner>();
        spawner.Init(effects, default, set_rotation ? Angles.Euler(0, rotationY, 0) : Quaternion.Identity);
        spawner.Transform.SetParent(target.Transform, keepWorld: false);
        return spawner.GameObject;
    }

    public bool IsJumpCant() => mUnit?.CastSkill is { CastType: ECastTypes.Jump };

    public void CastJump() => mStateMachine.GotoState<State_JumpCast>();

    public void CastJumpFall(bool is_play_damage_motion)
    {
        mIsPlayDamageMotion = is_play_damage_motion;
        mStateMachine.GotoState<State_JumpCastFall>();
    }

    /// <summary>Is up in the air already: a battle goes on in the middle of a jump.</summary>
    public void SetCastJump()
    {
        mCollideGround = mCastJumpStartComplete = true;
        mCastJumpFallComplete = mFinishedCastJumpFall = false;
        SetVisible(false);
        Transform.Position += Vector3.UnitY * mCastJumpOffsetY;
    }

    public void InitShake(Vector3 basePosition, Vector3 direction) => (mShaker ??= new()).Init(basePosition, direction);

    public bool IsShakeEnd() => mShaker is not { ShakeCount: >= 1 };

    /// <summary>From 0 to 1.</summary>
    public float GetShakeProgress() => mShaker is { ShakeMaxCount: > 0 } shake ? 1 - shake.ShakeCount / (float)shake.ShakeMaxCount : 1;

    public void AdvanceShake()
    {
        if (mShaker is not null) Transform.LocalPosition = mShaker.AdvanceShake();
    }

    private void SnapToGround()
    {
        var position = Transform.Position;
        position.Y = GameUtility.RaycastGround(position.X, position.Z);
        if (mUnit is { IsPassMovType: true } && SceneBattle.Instance.OrNull() is { } scene)
        {
            Rise(scene, position);
            position.Y += mFlyingPosNowY;
        }
        Transform.Position = position;
    }

    private void Rise(SceneBattle scene, Vector3 position)
    {
        var cell = scene.CalcCoord(position);
        if (cell != mCachedXY)
        {
            mCachedXY = cell;
            var enemy = CheckFlyingUp(scene, cell);
            if (mIsFlyingUp != enemy is not null)
            {
                mIsFlyingUp = enemy is not null;
                mFlyingPosToY = enemy is null ? 0 : GameSettings.Instance.Quest.RidingFlyingHeight + (enemy.SizeZ > 0 ? enemy.SizeZ - 1 : 0);
            }
        }
        if (mFlyingPosToY != 0 || mFlyingPosNowY != 0) mFlyingPosNowY = float.Lerp(mFlyingPosNowY, mFlyingPosToY, Math.Min(Clock.Delta * 75, 1));
    }

    private void execKnockBack()
    {
        if (mKnockBackMode == eKnockBackMode.IDLE) return;
        if (mKnockBackGrid is null || SceneBattle.Instance.OrNull() is not { } scene)
        {
            mKnockBackMode = eKnockBackMode.IDLE;
            return;
        }
        if (mKnockBackMode == eKnockBackMode.START)
        {
            (mKbPosStart, mKbPosEnd, mKbPassedSec) = (CenterPosition, scene.CalcGridCenter(mKnockBackGrid), 0);
            mKnockBackMode = eKnockBackMode.EXEC;
            scene.FollowPush(mKbPosStart, mKbPosEnd);
            if (IsVisible && scene.KnockBackEffect.OrNull() is { } effect) createEffect(this, effect);
            return;
        }
        mKbPassedSec += Clock.Delta;
        float t = mKbPassedSec / KNOCK_BACK_SEC;
        Transform.Position = Vector3.Lerp(mKbPosStart, mKbPosEnd, t >= 1 ? 1 : t * (2 - t));
        if (t >= 1)
        {
            HideGimmickForTargetGrid(this);
            KnockBackGrid = null; // else the next close-up's hit, which pushes nobody, would begin this push again
        }
        if (!IsVisible) MoveJumpSpot(scene);
    }

    // The mark under somebody who is up in the air goes where he will come down.
    private void MoveJumpSpot(SceneBattle scene)
    {
        if (mUnit is not null && scene.GetJumpSpotEffect(mUnit).OrNull() is { } spot)
            spot.Transform.Position = GameUtility.RaycastGround(Transform.Position);
    }

    /// <summary>Lets somebody tremble from side to side.</summary>
    public sealed class ShakeUnit
    {
        private Vector3 mShakeBasePos;
        private Vector3 mShakeOffset;
        private float mShakeSpeed = 0.0125f;
        private int mShakeMaxCount = 8;
        private int mShakeCount = 8;

        public bool ShakeStart { get; set; }
        public int ShakeMaxCount => mShakeMaxCount;
        public int ShakeCount => mShakeCount;

        public void Init(Vector3 basePosition, Vector3 direction)
        {
            mShakeSpeed = GameSettings.Instance.ShakeUnit_Offset;
            mShakeCount = mShakeMaxCount = GameSettings.Instance.ShakeUnit_MaxCount;
            mShakeBasePos = basePosition;
            var side = Vector3.Cross(direction, Vector3.UnitY);
            mShakeOffset = side == default ? default : Vector3.Normalize(side) * mShakeSpeed;
            ShakeStart = false;
        }

        public Vector3 AdvanceShake()
        {
            if (mShakeCount < 1) ShakeStart = false;
            if (!ShakeStart) return mShakeBasePos;
            if (mShakeCount % 2 == 0) mShakeOffset = -mShakeOffset;
            mShakeCount--;
            return mShakeBasePos + mShakeOffset;
        }
    }
}
