namespace VIDA;

/// <summary>
/// Steers a figure over the cells in reach. The stick chooses one of the eight cells around; the figure turns, runs to that
/// cell's middle, slides along what is in its way and goes round corners. Points are x and z of the world.
/// </summary>
internal sealed class StickSteering(TacticsUnitController figure, GridMap<int> access, Vector2 start)
{
    /// <summary>Nearer than this counts as arrived.</summary>
    private const float STOP_RADIUS = 0.1f;

    private static readonly Vector2[] Neighbours = [new(-1, 1), new(0, 1), new(1, 1), new(1, 0), new(1, -1), new(0, -1), new(-1, -1), new(-1, 0)];

    /// <summary>The middle of the cell that the figure steers from, and of the one that it steers to.</summary>
    private Vector2 mBasePos = start, mTargetPos = start;
    private bool mTargetSet;
    private bool mHasDesiredRotation;
    private Quaternion mDesiredRotation;

    /// <summary>The figure has turned and runs as fast as the stick says.</summary>
    private bool mFullAccel;

    /// <summary>Seconds until a figure that was let go steps to the middle of its cell.</summary>
    private float mGridSnapTime;

    public int DestX { get; private set; } = (int)MathF.Floor(start.X);
    public int DestY { get; private set; } = (int)MathF.Floor(start.Y);

    /// <summary>The figure runs.</summary>
    public bool IsMoving => mFullAccel;

    /// <summary>It was let go, and stands or will stand soon.</summary>
    public bool IsSnapDue => mGridSnapTime > 0;

    public bool IsSettling => mGridSnapTime >= 0 || mHasDesiredRotation;

    /// <summary>Notices that the figure has come to its cell. Answers whether it has just done so.</summary>
    public bool Arrive(Vector2 at)
    {
        if (!mTargetSet || !GridEqualIn2D(at, mTargetPos)) return false;
        mBasePos = mTargetPos;
        (DestX, DestY) = ((int)MathF.Floor(mTargetPos.X), (int)MathF.Floor(mTargetPos.Y));
        return true;
    }

    /// <summary>Chooses the cell that the stick points to.</summary>
    public void Push(Vector2 stick, Vector2 at)
    {
        float degrees = MathF.Floor((MathF.Atan2(stick.Y, stick.X) * 57.29578f + 22.5f) / 45) * 45;
        var (sin, cos) = MathF.SinCos(degrees / 57.29578f);
        mTargetPos = mBasePos + new Vector2(Sign(cos), Sign(sin));
        AdjustTargetPos(stick, at);
        mDesiredRotation = Angles.Look(new(stick.X, 0, stick.Y));
        mHasDesiredRotation = mTargetSet = true;
        mGridSnapTime = GameSettings.Instance.Quest.GridSnapDelay;

        static float Sign(float part) => MathF.Abs(part) < 0.0001f ? 0 : MathF.Sign(part);
    }

    /// <summary>The stick was let go. Answers whether the figure should step to the middle of its cell now.</summary>
    public bool Release()
    {
        mFullAccel = mTargetSet = false;
        figure.StopRunning();
        if (mGridSnapTime < 0 || mHasDesiredRotation) return false;
        mGridSnapTime -= Clock.Delta;
        if (mGridSnapTime > 0) return false;
        mGridSnapTime = Math.Min(mGridSnapTime, -float.Epsilon); // once is enough, even in a frame that took no time
        return true;
    }

    /// <summary>Turns the figure. Answers how fast it goes where, which is nowhere while it still turns.</summary>
    public Vector3 Turn(Vector2 stick, Vector2 at)
    {
        var way = Way(at);
        if (way == default && !mHasDesiredRotation) return default;
        var wanted = way == default ? mDesiredRotation : Angles.Look(new(way.X, 0, way.Y));
        float gain = stick.Length();
        var body = figure.Transform;
        if (mFullAccel)
        {
            body.Rotation = Quaternion.Slerp(body.Rotation, wanted, Math.Min(5 * Clock.Delta, 1));
        }
        else
        {
            body.Rotation = Quaternion.Slerp(body.Rotation, wanted, Math.Min(10 * Clock.Delta, 1));
            float left = Angles.Between(body.Rotation, wanted);
            if (gain <= 0.1f) gain = 0;
            else if (left < 1) mFullAccel = true;
            else gain *= Math.Clamp(1 - left / 15, 0, 1);
            if (left < 1)
            {
                body.Rotation = wanted;
                mHasDesiredRotation = false;
            }
        }
        if (way == default || gain <= 0) return default;
        var quest = GameSettings.Instance.Quest;
        way = Vector2.Normalize(way) * float.Lerp(quest.MapRunSpeedMin, quest.MapRunSpeedMax, gain);
        return new(way.X, 0, way.Y);
    }

    /// <summary>The figure jumps by itself to another cell.</summary>
    public void Leap(Vector2 landing)
    {
        (DestX, DestY) = ((int)MathF.Floor(landing.X), (int)MathF.Floor(landing.Y));
        mHasDesiredRotation = mTargetSet = false;
    }

    /// <summary>Goes on from another cell.</summary>
    public void Restart(int x, int y)
    {
        (DestX, DestY) = (x, y);
        mBasePos = new(x + 0.5f, y + 0.5f);
        mTargetSet = false;
    }

    /// <summary>Another way leads the figure to a cell.</summary>
    public void Head(int x, int y)
    {
        (DestX, DestY) = (x, y);
        mTargetSet = false;
    }

    public bool IsGridBlocked(float x, float y) => access.get((int)MathF.Floor(x), (int)MathF.Floor(y), -1) < 0;

    private static bool GridEqualIn2D(Vector2 a, Vector2 b) => (int)a.X == (int)b.X && (int)a.Y == (int)b.Y;

    /// <summary>A step across a corner needs one of the cells beside it.</summary>
    private bool CanMoveToAdj(Vector2 from, Vector2 to) =>
        !IsGridBlocked(to.X, to.Y) && (!IsGridBlocked(from.X, to.Y) || !IsGridBlocked(to.X, from.Y));

    private bool CanMoveToAdjDirect(Vector2 from, Vector2 to) => !IsGridBlocked(from.X, to.Y) && !IsGridBlocked(to.X, from.Y);

    // Takes a neighbouring way where the wanted one is barred, or stops at the middle of the cell.
    private void AdjustTargetPos(Vector2 stick, Vector2 at)
    {
        if (CanMoveToAdj(mBasePos, mTargetPos)) return;
        var wanted = Vector2.Normalize(mTargetPos - mBasePos);
        mTargetPos = mBasePos;
        if (Vector2.Dot(wanted, at - mBasePos) < -STOP_RADIUS) return;
        stick = Vector2.Normalize(stick);
        Vector2[] ways = [.. Neighbours];
        float[] scores = Array.ConvertAll(ways, way => Vector2.Dot(Vector2.Normalize(way), stick));
        // Which of two equal ways is tried first depends on these exchanges.
        for (int i = 0; i < ways.Length; i++)
        {
            for (int j = i + 1; j < ways.Length; j++)
            {
                if (scores[i] >= scores[j]) continue;
                (scores[i], scores[j]) = (scores[j], scores[i]);
                (ways[i], ways[j]) = (ways[j], ways[i]);
            }
        }
        for (int i = 1; i < ways.Length && scores[i] >= 0.5f; i++)
        {
            if (!CanMoveToAdj(mBasePos, mBasePos + ways[i])) continue;
            mTargetPos = mBasePos + ways[i];
            return;
        }
    }

    // Round a corner the free axis comes first.
    private Vector2 Way(Vector2 at)
    {
        if (!mTargetSet) return default;
        var way = mTargetPos - at;
        if (!CanMoveToAdjDirect(mBasePos, mTargetPos))
        {
            if (IsGridBlocked(at.X, mTargetPos.Y)) way.Y = 0;
            else if (IsGridBlocked(mTargetPos.X, at.Y)) way.X = 0;
        }
        return way.Length() < STOP_RADIUS ? default : way;
    }
}
