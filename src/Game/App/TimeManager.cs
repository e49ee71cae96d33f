/*
 * Converts between Unix seconds and the game's wall-clock dates, and works out each frame's time
 * steps and overall speed. Setters only store values in the single instance; Update applies them
 * once a frame. Two scales stay apart: TimeScale affects the delta values offered here, while the
 * product of the group scales goes to Clock.Scale.
 */
using Jx;

namespace VIDA;

/// <summary>
/// Server time and the speed of the game. Dates are wall-clock times of the zone that the game keeps, eight hours behind
/// universal time; the device's clock and zone play no part.
/// </summary>
public sealed class TimeManager : MonoSingleton<TimeManager>
{
    public enum TimeScaleGroups
    {
        Game = 0,
        HitStop = 1,
        Debug = 2,
        BattleSpeed = 3,
        BattleDebug = 4,
        MAX = 5,
    }

    /// <summary>
    /// Minus eight hours in seconds; UTC2PST is the same distance with the other sign, for the way
    /// back.
    /// </summary>
    public const long UTC2LOCAL = -28800;
    public const long UTC2PST = 28800;
    public const int DEFAULT_FRAME_RATE = 30;
    public const float FPS = 1f / 30;
    public const string ISO_8601_FORMAT = "yyyy-MM-ddTHH:mm:ss.fffZ";
    public static readonly DateTime UNIX_EPOCH = DateTime.UnixEpoch;

    /// <summary>
    /// One factor for each group below MAX, indexed by the enum's value, so a new group needs an
    /// entry here too. 1 has no effect.
    /// </summary>
    private readonly float[] mTimeScales = [1, 1, 1, 1, 1];
    private float mDeltaTime;
    private float mFixedDeltaTime;
    private float mUnscaledDeltaTime;
    private float mUnscaledFixedDeltaTime = FPS;
    private float mTimeScale = 1;
    /// <summary>
    /// Zero means that no change is waiting, so Update doesn't take over a requested scale of 0.
    /// </summary>
    private float mReqTimeScale;
    private float mHitStop;
    private float m_prevTimeScale;

    public static int FrameRate => Clock.TargetFrameRate;
    public static float RealTimeSinceStartup => Clock.Real;
    public static float DeltaTime => Instance.mDeltaTime;
    public static float UnscaledDeltaTime => Instance.mUnscaledDeltaTime;
    public static float FixedDeltaTime => Instance.mFixedDeltaTime;
    public static float UnscaledFixedDeltaTime => Instance.mUnscaledFixedDeltaTime;
    public static float PreviousTimeScale => Instance.m_prevTimeScale;

    /// <summary>A new value holds from the next frame.</summary>
    public static float TimeScale
    {
        get => Instance.mTimeScale;
        set => Instance.mReqTimeScale = value;
    }

    public static DateTime ServerTime => FromUnixTime(Network.GetServerTime());

    /// <summary>The device's clock; runs that nobody plays have a <see cref="Calendar"/>.</summary>
    public static TimeProvider Device { get; set; } = TimeProvider.System;

    /// <summary>Date and time as the device shows them.</summary>
    public static DateTime DeviceTime => Device.GetLocalNow().LocalDateTime;

    public static void SetTimeScale(TimeScaleGroups group, float value) => Instance.mTimeScales[(int)group] = value;

    public static void SetTimeScaleWithPrevSaved(TimeScaleGroups group, float value)
    {
        SetTimeScale(group, value);
        Instance.m_prevTimeScale = value;
    }

    public static void StartHitSlow(float rate, float seconds)
    {
        SetTimeScale(TimeScaleGroups.HitStop, rate);
        Instance.mHitStop = seconds;
    }

    /// <summary>
    /// Sets only the duration; the rate is whatever the HitStop group holds, and Update puts that
    /// back to 1 when the time runs out.
    /// </summary>
    public static void HitStop(float seconds) => Instance.mHitStop = seconds;

    /// <summary>Unix seconds by the device's clock.</summary>
    public static long Now() => Device.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>
    /// Unix time 0 becomes 16:00 on 31 December 1969. The result keeps the epoch's Kind, Utc,
    /// although it is a time of the game's zone.
    /// </summary>
    public static DateTime FromUnixTime(long unixTime) => UNIX_EPOCH.AddSeconds(unixTime + UTC2LOCAL);

    /// <summary>
    /// Undoes FromUnixTime; the integer division drops fractions of a second.
    /// </summary>
    public static long FromDateTime(DateTime dateTime) =>
        (dateTime.Ticks - UNIX_EPOCH.Ticks) / TimeSpan.TicksPerSecond - UTC2LOCAL;

    /// <summary>
    /// Adds the eight hours back to reach universal time, and marks it as Utc so that ToLocalTime
    /// applies the device's zone.
    /// </summary>
    public static DateTime ToLocalDeviceTime(DateTime dateTime) =>
        DateTime.SpecifyKind(dateTime.AddSeconds(UTC2PST), DateTimeKind.Utc).ToLocalTime();

    /// <summary>
    /// Minutes don't roll over into hours: 125 gives 02:05, 3725 gives 62:05.
    /// </summary>
    public static string ToMinSecString(long seconds) => $"{seconds / 60:00}:{seconds % 60:00}";

    /// <summary>
    /// Applies no game zone, unlike FromDateTime: FromUnixTime(0) comes back as -28800 here. toUtc
    /// changes nothing for a date whose Kind is already Utc.
    /// </summary>
    public static long GetUnixSec(DateTime dateTime, bool toUtc = false)
    {
        if (toUtc) dateTime = dateTime.ToUniversalTime();
        return (dateTime.Ticks - UNIX_EPOCH.Ticks) / TimeSpan.TicksPerSecond;
    }

    protected override void Initialize()
    {
        if (!Application.IsDebugBuild) Clock.TargetFrameRate = DEFAULT_FRAME_RATE;
        Objects.Keep(GameObject);
    }

    protected override void Update()
    {
        if (mReqTimeScale != 0) (mTimeScale, mReqTimeScale) = (mReqTimeScale, 0);
        mUnscaledFixedDeltaTime = FPS;
        mFixedDeltaTime = FPS * mTimeScale;
        mUnscaledDeltaTime = Clock.Delta;
        mDeltaTime = mUnscaledDeltaTime * mTimeScale;

        if (mHitStop > 0)
        {
            // Counted with the Game group's factor, so a game held at 0 holds the hit stop too.
            mHitStop -= Clock.UnscaledDelta * mTimeScales[(int)TimeScaleGroups.Game];
            if (mHitStop <= 0) mTimeScales[(int)TimeScaleGroups.HitStop] = 1;
        }

        // The factors multiply, so one 0 stops everything; a HitStop of 0.1 with a BattleSpeed of
        // 2 gives 0.2.
        float scale = 1;
        foreach (float part in mTimeScales) scale *= part;
        Clock.Scale = scale;
    }
}
