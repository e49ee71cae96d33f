namespace VIDA;

// How a figure gets from cell to cell, and where it looks.
public partial class TacticsUnitController
{
    /// <summary>How near to an edge somebody jumps, and how far behind it he lands.</summary>
    private const float ADJUST_MOVE_DIST = 0.3f;

    private Vector3[] mRoute = [];
    private int mRoutePos;
    private float mRunSpeed = 4;
    private float mPostMoveAngle;
    private float mMoveAnimInterpTime;
    private Vector3 mStepStart;
    private Vector3 mStepEnd;
    private bool mCancelAction;
    private Vector3 mLookAtTarget;
    private float mSpinCount = 2;
    private GridMap<int>? mWalkableField;
    private EUnitDirection mFieldActionDir;
    private Vector2 mFieldActionPoint;
    private FieldActionEndEvent? mOnFieldActionEnd;

    /// <summary>The next move is left out.</summary>
    [NonSerialized] public bool IgnoreMove;

    public delegate void FieldActionEndEvent();

    public Vector2 FieldActionPoint => mFieldActionPoint;

    /// <summary>Heights of the cells that may be entered; the others are below 0.</summary>
    public GridMap<int>? WalkableField { set => mWalkableField = value; }

    private bool IsNoTurn => IsBreakObj || CharacterData is { IsNoTurn: true };

    /// <summary>Runs along a route and answers how many seconds that takes. An angle below 0 leaves the facing open.</summary>
    public float StartMove(Vector3[] route, float directionAngle = -1)
    {
        if (IgnoreMove)
        {
            IgnoreMove = false;
            return 0;
        }
        Transform.Position = route[0];
        (mPostMoveAngle, mRoute, mRoutePos) = (directionAngle, route, 0);
        mStateMachine.GotoState<State_Move>();
        return route.Zip(route.Skip(1), Vector3.Distance).Sum() / mRunSpeed;
    }

    public void MoveAgain() => mStateMachine.GotoState<State_Move>();

    public void SetRunningSpeed(float speed) => mRunSpeed = speed;

    public void StartRunning()
    {
        if (mStateMachine.State is not State_RunLoop) mStateMachine.GotoState<State_RunLoop>();
    }

    public void StopRunning()
    {
        if (mStateMachine.State is not State_Idle) PlayIdle();
    }

    /// <summary>Takes the last steps to the middle of a cell.</summary>
    public void StepTo(Vector3 dest)
    {
        (mStepStart, mStepEnd) = (Transform.Position, dest);
        mCancelAction = false; // that was for something else
        if (Vector3.Distance(mStepStart, mStepEnd) > GameSettings.Instance.Quest.AnimateGridSnapRadius) mStateMachine.GotoState<State_Step>();
        else mStateMachine.GotoState<State_StepNoAnimation>();
    }

    public void CancelAction() => mCancelAction = true;

    public void LookAt(Component target) => LookAt(target.Transform.Position);

    public void LookAt(Vector3 position)
    {
        var way = Flat(position - Transform.Position);
        if (!IsNoTurn && way != default) Transform.Rotation = Angles.Look(way);
    }

    public void PlayLookAt(Component target, float spin = 2) => PlayLookAt(target.Transform.Position, spin);

    /// <summary>Turns to somebody with a hop and so many spins.</summary>
    public void PlayLookAt(Vector3 target, float spin = 2)
    {
        (mLookAtTarget, mSpinCount) = (target, spin);
        mStateMachine.GotoState<State_LookAt>();
    }

    public void UpdateRotation()
    {
        if (mUnit is not null)
            Transform.Rotation = Quaternion.Slerp(Transform.Rotation, mUnit.Direction.ToRotation(), Math.Min(Clock.Delta * 10, 1));
    }

    public void ResetRotation()
    {
        if (mUnit is not null) Transform.Rotation = mUnit.Direction.ToRotation();
    }

    /// <summary>The facing of a way, as its number.</summary>
    public static int CalcUnitDirection(float x, float y) => ((MathF.Atan2(y, x) * 180 / MathF.PI + 360) % 360) switch
    {
        >= 325 or < 45 => (int)EUnitDirection.PositiveX,
        < 135 => (int)EUnitDirection.PositiveY,
        < 225 => (int)EUnitDirection.NegativeX,
        _ => (int)EUnitDirection.NegativeY,
    };

    public EUnitDirection CalcUnitDirectionFromRotation()
    {
        var forward = Transform.Forward;
        return (EUnitDirection)CalcUnitDirection(forward.X, forward.Z);
    }

    /// <summary>Keeps somebody who walks freely from touching the edge that he walks towards.</summary>
    public static bool AdjustMovePos(EUnitDirection edir, ref Vector3 pos)
    {
        float x = MathF.Floor(pos.X), z = MathF.Floor(pos.Z), far = 1 - ADJUST_MOVE_DIST;
        switch (edir)
        {
            case EUnitDirection.PositiveX when pos.X - x > far:
                pos.X = x + far;
                return true;
            case EUnitDirection.NegativeX when pos.X - x < ADJUST_MOVE_DIST:
                pos.X = x + ADJUST_MOVE_DIST;
                return true;
            case EUnitDirection.PositiveY when pos.Z - z > far:
                pos.Z = z + far;
                return true;
            case EUnitDirection.NegativeY when pos.Z - z < ADJUST_MOVE_DIST:
                pos.Z = z + ADJUST_MOVE_DIST;
                return true;
            default:
                return false;
        }
    }

    /// <summary>Whether the way from one cell to another is barred.</summary>
    public bool CheckCollision(int x0, int y0, int x1, int y1) => mWalkableField is null || !mWalkableField.isValid(x1, y1) ||
        mWalkableField.get(x1, y1) < 0 || Math.Abs(mWalkableField.get(x0, y0) - mWalkableField.get(x1, y1)) > BattleMap.MAX_GRID_MOVING;

    /// <summary>Begins a jump or a fall where the way leads over an edge.</summary>
    public bool TriggerFieldAction(Vector3 velocity, bool resetToMove = false)
    {
        mOnFieldActionEnd = resetToMove ? MoveAgain : PlayIdleSmooth;
        var p = Transform.Position;
        float x = MathF.Floor(p.X), z = MathF.Floor(p.Z);
        mFieldActionPoint = new(p.X, p.Z);

        var (direction, distance) = velocity.X switch
        {
            < 0 => (EUnitDirection.NegativeX, p.X - x),
            > 0 => (EUnitDirection.PositiveX, x + 1 - p.X),
            _ => (EUnitDirection.NegativeX, float.MaxValue),
        };
        if (velocity.Z < 0 && p.Z - z < distance) (direction, distance) = (EUnitDirection.NegativeY, p.Z - z);
        else if (velocity.Z > 0 && z + 1 - p.Z < distance) (direction, distance) = (EUnitDirection.PositiveY, z + 1 - p.Z);
        if (distance > ADJUST_MOVE_DIST) return false;

        int stepX = Unit.DIRECTION_OFFSETS[(int)direction, 0], stepZ = Unit.DIRECTION_OFFSETS[(int)direction, 1];
        int nextX = (int)x + stepX, nextZ = (int)z + stepZ;
        if (mWalkableField is null || !mWalkableField.isValid(nextX, nextZ) || mWalkableField.get(nextX, nextZ) < 0) return false;
        float rise = GameUtility.RaycastGround(nextX + 0.5f, nextZ + 0.5f) - GameUtility.RaycastGround(p.X, p.Z);
        mFieldActionPoint = new(Landing(x, p.X, stepX), Landing(z, p.Z, stepZ));
        mFieldActionDir = direction;

        var settings = GameSettings.Instance;
        if (rise <= settings.Unit_FallAnimationThreshold) mStateMachine.GotoState<State_FieldActionFall>();
        else if (rise <= -settings.Unit_StepAnimationThreshold) mStateMachine.GotoState<State_FieldActionJump>();
        else if (rise >= settings.Unit_JumpAnimationThreshold) mStateMachine.GotoState<State_FieldActionJumpUp>();
        else if (rise >= settings.Unit_StepAnimationThreshold) mStateMachine.GotoState<State_FieldActionJump>();
        else return false;
        return true;

        // Just behind the edge; sideways not too near to another one.
        static float Landing(float cell, float at, int step) => step switch
        {
            > 0 => cell + 1 + ADJUST_MOVE_DIST,
            < 0 => cell - ADJUST_MOVE_DIST,
            _ => Math.Clamp(at, cell + ADJUST_MOVE_DIST, cell + 1 - ADJUST_MOVE_DIST),
        };
    }

    private static Vector3 Flat(Vector3 way) => way with { Y = 0 };

    private static Quaternion LookAlong(Vector3 way, Quaternion otherwise)
    {
        way = Flat(way);
        return way == default ? otherwise : Angles.Look(way);
    }
}
