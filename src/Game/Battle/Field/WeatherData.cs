/*
 * Keeps one current weather and a list of waiting ones, and moves between them as the battle clock
 * runs. Initialize must come first, because UpdateWeather does nothing until IsExecuteUpdate is
 * set; UpdateWeather then ends a timed weather, restores a waiting one or draws from the weather
 * set. New and restored weathers go through ChangeWeather, which stacks the old one, sets the
 * finish clock and renews the units' passive effects. The shared state is thread-static, so the
 * calls for one battle belong on one thread.
 */
using Jx;

namespace VIDA;

/// <summary>
/// The weather over the running battle. Weathers that skills call replace the one before, which waits until theirs has passed.
/// </summary>
public partial class WeatherData
{
    public const int WEATHER_CHANGE_ETERNAL = 999;
    public const int CONDITION_RESIST_MAX = 999;

    [ThreadStatic] private static WeatherSetParam? mCurrentWeatherSet;
    [ThreadStatic] private static bool mIsAllowWeatherChange;
    [ThreadStatic] private static WeatherData? mCurrentWeatherData;
    /// <summary>
    /// Has no initializer, as one on a thread-static field would run for a single thread only; the
    /// list is made when first needed.
    /// </summary>
    [ThreadStatic] private static List<WeatherData>? mRestoreWeatherDatas;

    private WeatherParam? mWeatherParam;
    private readonly List<BuffEffect> mBuffEffectLists = [];
    private readonly List<CondEffect> mCondEffectLists = [];
    private Unit? mModifyUnit;
    private int mRank = 1;
    private int mRankCap = 1;
    /// <summary>
    /// The clock at which the weather is due to end or change; 0 from Create until one is set.
    /// </summary>
    private int mFinishClock;

    public static WeatherSetParam? CurrentWeatherSet => mCurrentWeatherSet;
    public static bool IsAllowWeatherChange => mIsAllowWeatherChange;
    public static WeatherData? CurrentWeatherData => mCurrentWeatherData;

    /// <summary>Whether the conditions it brings are told to the player.</summary>
    [field: ThreadStatic] public static bool IsEntryConditionLog { get; set; }
    [field: ThreadStatic] public static bool IsExecuteUpdate { get; set; }

    /// <summary>Weathers that wait to come back, the next one first.</summary>
    public static List<WeatherData>? RestoreWeatherDatas { get => mRestoreWeatherDatas; set => mRestoreWeatherDatas = value; }

    public WeatherParam WeatherParam => mWeatherParam!;
    public List<BuffEffect> BuffEffectLists => mBuffEffectLists;
    public List<CondEffect> CondEffectLists => mCondEffectLists;

    /// <summary>Who called it; nobody if the quest brings it.</summary>
    public Unit? ModifyUnit => mModifyUnit;
    public int Rank => mRank;
    public int RankCap => mRankCap;
    public int FinishClock => mFinishClock;

    /// <summary>
    /// The clock doesn't end an eternal weather, but its mFinishClock can still tell UpdateWeather
    /// when to draw the set's next one.
    /// </summary>
    private bool IsEternal => WeatherParam.ChangeClock >= WEATHER_CHANGE_ETERNAL;
    private static BattleCore? Battle => BattleCore.Current;

    public static void Initialize(WeatherSetParam? weather_set, bool is_allow_weather_change)
    {
        mCurrentWeatherSet = weather_set;
        mIsAllowWeatherChange = is_allow_weather_change;
        mCurrentWeatherData = null;
        mRestoreWeatherDatas = null;
        IsEntryConditionLog = IsExecuteUpdate = true;
    }

    /// <summary>Ends a weather whose time has come and brings the next one.</summary>
    public static bool UpdateWeather(List<Unit> units, int now_clock, RandXorshift? rand = null)
    {
        // The result doesn't stand for a change alone: it is also true while a timed weather
        // simply goes on.
        if (!IsExecuteUpdate) return false;
        if (mCurrentWeatherData is null) ExecuteRestoreWeather(units, now_clock, rand);
        if (mCurrentWeatherData is { IsEternal: false } current)
        {
            // A weather with a ChangeClock of 50 called at clock 100 finishes at 150: at 149 it
            // stays, at 150 it leaves.
            if (!current.IsUnitDeadReleaseWeather() && current.mFinishClock > now_clock) return true;
            foreach (var unit in units)
            {
                current.Leave(unit);
                unit.CalcCurrentStatus(false, false);
            }
            // Must be null before the next call, as ExecuteRestoreWeather does nothing while a
            // weather is current.
            mCurrentWeatherData = null;
            ExecuteRestoreWeather(units, now_clock, rand);
        }
        bool changed = false;
        if (mCurrentWeatherSet is { } set)
        {
            string? iname = null;
            if (mCurrentWeatherData is null)
            {
                iname = set.GetStartWeather(rand);
                if (iname is null) return false;
            }
            else if (mCurrentWeatherData.mFinishClock is not 0 and <= WEATHER_CHANGE_ETERNAL - 1 and var due && due <= now_clock)
            {
                // Reached when a finish clock from 1 to 998 has come. It is moved on before the
                // draw, so if nothing is drawn or IsNotOverWrite refuses the change, the weather
                // that stays isn't due again at once.
                mCurrentWeatherData.mFinishClock = NextClock(set, now_clock, rand);
                iname = set.GetChangeWeather(rand);
            }
            if (iname is not null) changed = ChangeWeather(iname, units, now_clock, rand) is not null;
        }
        if (mCurrentWeatherData is null) Battle?.Audience.WeatherCleared?.Invoke();
        return changed;
    }

    public static WeatherData? ChangeWeather(string? iname, List<Unit> units, int now_clock, RandXorshift? rand, Unit? modify_unit = null, int rank = 1,
        int rankcap = 1, SkillData? skill = null)
    {
        if (string.IsNullOrEmpty(iname)) return null;
        var weather = mCurrentWeatherData;
        if (weather?.WeatherParam.Iname == iname)
        {
            // The same weather called again isn't stacked: it gets the new caller and a fresh
            // term, and keeps its rank.
            weather.mModifyUnit = modify_unit;
            weather.mFinishClock = now_clock + weather.WeatherParam.ChangeClock;
        }
        else
        {
            if (weather is { WeatherParam.IsNotOverWrite: true }) return null;
            // Goes to the front, so that the weather replaced last is the first to come back.
            if (weather is not null) (mRestoreWeatherDatas ??= []).Insert(0, weather);
            weather = Create(iname, modify_unit, rank, rankcap);
            if (weather is null) return null;
            // A called weather lasts its own ChangeClock; one without a caller takes its clock
            // from the set, and keeps 0 if there is no set.
            if (modify_unit is not null) weather.mFinishClock = now_clock + weather.WeatherParam.ChangeClock;
            else if (mCurrentWeatherSet is { } set) weather.mFinishClock = NextClock(set, now_clock, rand);
            mCurrentWeatherData = weather;
        }
        Battle?.LogWeatherChange(weather, skill);
        foreach (var unit in units)
            if (!unit.IsGimmick) weather.updatePassive(unit, rand);
        return weather;
    }

    /// <summary>Lets the last weather come back that is still good.</summary>
    public static void ExecuteRestoreWeather(List<Unit> units, int now_clock, RandXorshift? rand = null)
    {
        if (mCurrentWeatherData is not null) return;
        while (mRestoreWeatherDatas is { Count: > 0 } waiting)
        {
            var next = waiting[0];
            waiting.RemoveAt(0);
            // Weathers that ran out or lost their caller while waiting are dropped for good.
            if (next.IsOver(now_clock)) continue;
            // ChangeWeather adds ChangeClock again, so the start is counted back to keep the old
            // end of a called weather: 150 less 50 gives 100, and 100 plus 50 gives 150.
            int begun = Math.Max(0, next.mFinishClock - next.WeatherParam.ChangeClock);
            ChangeWeather(next.WeatherParam.Iname, units, begun, rand, next.mModifyUnit, next.mRank, next.mRankCap);
            return;
        }
    }

    /// <summary>Puts a kept weather back, without its effects: the units have them already.</summary>
    public static void SuspendWeather(string? iname, Unit? modify_unit, int rank, int rankcap, int finish_clock, bool is_restore)
    {
        if (Create(iname, modify_unit, rank, rankcap) is not { } weather) return;
        weather.mFinishClock = finish_clock;
        // Appended, unlike in ChangeWeather, so waiting weathers must be handed over in the order
        // in which they are to return.
        if (is_restore) (mRestoreWeatherDatas ??= []).Add(weather);
        else mCurrentWeatherData = weather;
    }

    public static void DeleteAllWeather(List<Unit> units)
    {
        if (mCurrentWeatherData is null) return;
        foreach (var unit in units) DetachPassive(unit);
        (mCurrentWeatherData, mRestoreWeatherDatas) = (null, null);
    }

    /// <summary>Ends weathers that live only as long as who called them.</summary>
    public void UnitDeadWeatherRelease(List<Unit> units, int now_clock, RandXorshift? rand = null)
    {
        if (mCurrentWeatherData is not null && IsUnitDeadReleaseWeather())
        {
            foreach (var unit in units) DetachPassive(unit);
            mCurrentWeatherData = null;
            ExecuteRestoreWeather(units, now_clock, rand);
        }
        else mRestoreWeatherDatas?.RemoveAll(weather => weather.IsOver(now_clock));
    }

    public bool IsUnitDeadReleaseWeather()
    {
        // The flag and a caller are both needed, so a weather that the quest brings doesn't end
        // this way.
        if (!WeatherParam.IsUnitDeadDelete || mModifyUnit is not { } caller) return false;
        if (!caller.IsSub && !IsGone(caller)) return false;
        if (!caller.IsUnitFlag(EUnitFlag.UnitTransformed)) return true;
        // A transformed caller is judged by the unit that came from it: while that form is neither
        // IsSub nor gone, the weather stays.
        var form = Battle?.Units.Find(unit => unit.DtuFromUnit == caller);
        return form is null || form.IsSub || IsGone(form);

        // A unit that is dead by condition but has Stone doesn't count as gone.
        static bool IsGone(Unit unit) => unit.IsDeadCondition() && !unit.IsUnitCondition(EUnitCondition.Stone);
    }

    /// <summary>No weather resists another.</summary>
    public int GetResistRate(int now_clock) => 0;

    private static WeatherData? Create(string? iname, Unit? modify_unit, int rank, int rankcap)
    {
        if (string.IsNullOrEmpty(iname) || GameManager.Instance.MasterParam.GetWeatherParam(iname) is not { } param) return null;
        // The cap is at least 1 and the rank at most the cap: rank 12 with cap 10 becomes 10.
        int cap = Math.Max(rankcap, 1);
        return new WeatherData { mWeatherParam = param, mModifyUnit = modify_unit, mRankCap = cap, mRank = Math.Min(rank, cap) };
    }

    /// <summary>
    /// Turns the set's 0, for never, into 999, which lies outside the range that UpdateWeather
    /// treats as due.
    /// </summary>
    private static int NextClock(WeatherSetParam set, int now, RandXorshift? rand) =>
        set.GetNextChangeClock(now, rand) is not 0 and var clock ? clock : WEATHER_CHANGE_ETERNAL;

    /// <summary>
    /// Loss of the caller ends even an eternal weather; the clock ends only the others, as soon as
    /// it equals mFinishClock.
    /// </summary>
    private bool IsOver(int now) => IsUnitDeadReleaseWeather() || !IsEternal && mFinishClock <= now;

    /// <summary>
    /// Takes off the passive effects and the buffs that skills brought; the status is left for the
    /// caller to recompute.
    /// </summary>
    private void Leave(Unit unit)
    {
        DetachPassive(unit);
        DetachOneTimeBuff(unit);
    }
}
