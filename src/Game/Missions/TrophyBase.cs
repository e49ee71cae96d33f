using System.Diagnostics.CodeAnalysis;

namespace VIDA;

/// <summary>
/// The player's progress in missions. Asking for the state of a mission makes it if there is none. What is counted here is
/// marked, and the hub reports it to the server from time to time.
/// </summary>
public partial class TrophyBase
{
    private readonly List<TrophyState> mTrophyStates = [];
    private readonly Dictionary<string, List<TrophyState>> mTrophyStatesInameDict = new();
    private long mMissionClearAt = -1;

    public List<TrophyState> TrophyStatesList => mTrophyStates;

    private static TrophyParam[] AllTrophies => GameManager.Instance.MasterParam.Trophies ?? [];
    private static int Today => TimeManager.ServerTime.ToYMD();

    public bool DictTryGetValue(string iname, [NotNullWhen(true)] out List<TrophyState>? states) =>
        mTrophyStatesInameDict.TryGetValue(iname, out states);

    /// <summary>Today's state of a daily mission, unless old ones are wanted; the only state of any other.</summary>
    public TrophyState GetTrophyCounter(TrophyParam trophy, bool daily_old_data = false)
    {
        if (DictTryGetValue(trophy.iname, out var states))
        {
            int today = Today;
            var found = !trophy.IsDaily || daily_old_data ? states[0] : states.Find(state => state.StartYMD == today);
            if (found != null) return found;
        }
        return AddTrophyStateDict(CreateTrophyState(trophy));
    }

    public void AddTrophyCounter(TrophyObjective objective, int value) => AddTrophyCounter(objective.Param, objective.index, value);

    public void AddTrophyCounter(TrophyParam? trophyParam, int countIndex, int value)
    {
        if (AddTrophyCounterExec(trophyParam, countIndex, value)) DailyAllCompleteCheck();
    }

    public void SetTrophyCounter(TrophyObjective objective, int value) => SetTrophyCounter(objective.Param, objective.index, value);

    public void SetTrophyCounter(TrophyParam? trophyParam, int countIndex, int value)
    {
        if (SetTrophyCounterExec(trophyParam, countIndex, value)) DailyAllCompleteCheck();
    }

    /// <summary>A new day: daily missions end, except that a reward can still be fetched on the day after.</summary>
    public void UpdateTrophyStates()
    {
        int today = Today;
        foreach (var state in mTrophyStates.ToArray()) UpdateTrophyState(state, today);
    }

    public void MarkTrophiesEnded(TrophyParam[] trophies)
    {
        foreach (var trophy in trophies)
        {
            var state = GetTrophyCounter(trophy, true);
            state.IsEnded = true;
            state.IsDirty = true;
            state.RewardedAt = TimeManager.ServerTime;
        }
    }

    /// <summary>Answers what puts all counts back to where they stand now: missions count a deed before the server has agreed to it.</summary>
    public Action Remember()
    {
        var counts = mTrophyStates.ToDictionary(static state => state, static state => state.Count.ToArray());
        return () =>
        {
            foreach (var state in mTrophyStates) state.Count = counts.GetValueOrDefault(state) ?? new int[state.Count.Length];
        };
    }

    public bool IsTrophyDirty() => mTrophyStates.Exists(state => state.IsDirty);

    public int GetCompletedTrophiesCount() => mTrophyStates.Count(state => !state.IsEnded && state.IsCompleted);

    public void ClearTrophies()
    {
        mTrophyStates.Clear();
        mTrophyStatesInameDict.Clear();
    }

    public void DeleteTrophies(JSON_TrophyProgress[]? progs)
    {
        foreach (var prog in progs ?? [])
            if (mTrophyStatesInameDict.Remove(prog.iname, out var states)) mTrophyStates.RemoveAll(states.Contains);
    }

    public TrophyState RegistTrophyStateDictByProg(TrophyParam trophy, JSON_TrophyProgress prog)
    {
        var state = CreateTrophyState(trophy);
        state.Setup(trophy, prog);
        return AddTrophyStateDict(state);
    }

    /// <summary>Missions of one kind share their count: whoever has none of its own takes the highest of the others.</summary>
    public void CreateInheritingExtraTrophy(Dictionary<TrophyConditionTypes, List<JSON_TrophyProgress>> progs)
    {
        foreach (var trophy in AllTrophies)
        {
            if (trophy.Objectives is not { Length: > 0 } objectives || !TrophyConditionTypesEx.IsExtraClear(objectives[0].type) ||
                !progs.TryGetValue(objectives[0].type, out var known) || known.Exists(prog => prog.iname == trophy.iname)) continue;
            SetTrophyCounter(trophy, 0, known.Max(prog => Math.Max(prog.pts?.FirstOrDefault() ?? 0, 0)));
        }
    }

    public void SetMissionClearAt(long unixTimeStamp) => mMissionClearAt = unixTimeStamp;

    public void ResetMissionClearAt() => mMissionClearAt = -1;

    /// <summary>The moment whose day counts.</summary>
    public DateTime GetMissionClearAt() => mMissionClearAt < 0 ? TimeManager.ServerTime : TimeManager.FromUnixTime(mMissionClearAt);

    /// <summary>Whether the mission has a row on screen.</summary>
    public bool IsMakeTrophyPlate(TrophyParam trophy, TrophyState? st, bool is_achievement) =>
        !trophy.IsInvisibleVip() && !trophy.IsInvisibleCard() && !trophy.IsInvisibleStamina() &&
        (trophy.RequiredTrophies.Length == 0 || trophy.CheckRequiredTrophies(true, true)) &&
        trophy.IsAvailablePeriod(TimeManager.ServerTime, is_achievement);

    public bool IsDailyAllComplete() => !Array.Exists(AllTrophies, trophy => !trophy.IsChallengeMission &&
        !GetTrophyCounter(trophy).IsCompleted && !trophy.ContainsCondition(TrophyConditionTypes.dailyall) &&
        trophy.DispType is not (TrophyDispType.Hide or TrophyDispType.Award) && trophy.IsDaily && IsMakeTrophyPlate(trophy, null, false));

    public void DailyAllCompleteCheck()
    {
        foreach (var objective in GameManager.Instance.MasterParam.GetTrophiesOfType(TrophyConditionTypes.dailyall).Reverse())
            if (IsDailyAllComplete()) AddTrophyCounter(objective, 1);
    }

    private bool AddTrophyCounterExec(TrophyParam? trophyParam, int countIndex, int value) =>
        CheckTrophyCount(trophyParam, countIndex, value, out var state) && Write(state, countIndex, state.Count[countIndex] + value);

    private bool SetTrophyCounterExec(TrophyParam? trophyParam, int countIndex, int value) =>
        CheckTrophyCount(trophyParam, countIndex, value, out var state) && state.Count[countIndex] != value &&
        Write(state, countIndex, value);

    /// <summary>Whether the mission counts anything now: it runs, is open to the player and not yet reached.</summary>
    private bool CheckTrophyCount(TrophyParam? trophyParam, int countIndex, int value, [NotNullWhen(true)] out TrophyState? state)
    {
        state = null;
        if (trophyParam == null || value <= 0 || countIndex < 0 || !trophyParam.IsAvailablePeriod(GetMissionClearAt(), false) ||
            !trophyParam.CheckRequiredTrophies(trophyParam.IsChallengeMission, true)) return false;
        state = GetTrophyCounter(trophyParam);
        if (state.IsEnded) return false;
        if (countIndex >= state.Count.Length) Array.Resize(ref state.Count, countIndex + 1);
        return !state.IsCompleted;
    }

    /// <summary>Sets the counter and says whether that reached the mission.</summary>
    private bool Write(TrophyState state, int countIndex, int value)
    {
        int old = state.Count[countIndex];
        state.Count[countIndex] = value;
        if (!CheckDailyMissionDayChange(state))
        {
            state.Count[countIndex] = old;
            return false;
        }
        state.IsDirty = true;
        GameManager.Instance.update_trophy_interval.SetSyncNow();
        return state.IsCompleted;
    }

    /// <summary>What comes a day late only counts if it reaches the mission.</summary>
    private bool CheckDailyMissionDayChange(TrophyState state) => !state.Param!.IsDaily || state.StartYMD >= GetMissionClearAt().ToYMD() || state.IsCompleted;

    private void UpdateTrophyState(TrophyState st, int currentYMD)
    {
        if (st.Param is not { IsDaily: true } mission) return;
        double age = Math.Abs((MissionTimes.FromYMD(currentYMD) - MissionTimes.FromYMD(st.StartYMD)).TotalDays);
        bool canWait = !st.IsEnded && st.IsCompleted && !mission.ContainsCondition(TrophyConditionTypes.stamina);
        if (age >= (canWait ? 2 : 1)) ClearTrophyCounter(st);
    }

    private static TrophyState CreateTrophyState(TrophyParam trophy) =>
        new() { iname = trophy.iname, Param = trophy, StartYMD = Today, Count = new int[trophy.Objectives.Length] };

    private TrophyState AddTrophyStateDict(TrophyState state)
    {
        mTrophyStates.Add(state);
        if (!DictTryGetValue(state.iname, out var states)) mTrophyStatesInameDict[state.iname] = states = [];
        states.Insert(states.FindLastIndex(other => other.StartYMD <= state.StartYMD) + 1, state);
        return state;
    }

    private void ClearTrophyCounter(TrophyState state)
    {
        mTrophyStates.Remove(state);
        if (!DictTryGetValue(state.iname, out var states)) return;
        states.Remove(state);
        if (states.Count == 0) mTrophyStatesInameDict.Remove(state.iname);
    }
}
