namespace VIDA;

public sealed partial class BattleCore
{
    /// <summary>Makes what the machine works with fit the map, and empties it.</summary>
    public void ClearAI()
    {
        int w = CurrentMap!.Width, h = CurrentMap.Height;
        (mEnemyPriorities ??= new List<Unit>(mUnits.Count)).Clear();
        (mGimmickPriorities ??= new List<Unit>(mUnits.Count)).Clear();
        Prepare(ref mMoveMap, -1);
        Prepare(ref mSafeMap, -1);
        Prepare(ref mSafeMapEx, -1);
        Prepare(ref mRangeMap, false);
        Prepare(ref mScopeMap, false);
        Prepare(ref mSearchMap, false);
        mTrickMap.Initialize(w, h);
        RefreshTreasureTargetAI();
        ReflectEnableInvalidSkill();

        void Prepare<T>(ref GridMap<T>? map, T empty)
        {
            if (map is null || map.w != w || map.h != h) map = new GridMap<T>(w, h);
            map.fill(empty);
        }
    }

    /// <summary>The player's wish that the machine plays, which rooms can take for granted.</summary>
    public bool RequestAutoBattle
    {
        get => mQuestParam is { IsMultiPvPAuto: true } && StartIsAutoMulti || mRequestAutoBattle;
        set => mRequestAutoBattle = value;
    }

    public void SetManualPlayFlag()
    {
        if (!IsAutoBattle && CurrentUnit is { Side: EUnitSide.Player }) mPlayByManually = true;
    }

    /// <summary>Whether the machine leads the unit.</summary>
    public bool IsUnitAuto(Unit unit)
    {
        if (!unit.IsControl) return true;
        if (Supplies.IsLedByMachine(unit) is not { } led) return IsAutoBattle;
        return led || mQuestParam is { IsMultiPvPAuto: true } && unit.Side == EUnitSide.Player && StartIsAutoMulti;
    }

    public Unit? SearchTransformUnit(Unit unit) => SearchTransformUnit(mUnits, unit);

    /// <summary>The hidden unit that comes when this one takes its true shape.</summary>
    public static Unit? SearchTransformUnit(List<Unit> units, Unit unit) => units.Find(other =>
        (!other.IsGimmick || other.IsBreakObj) && !other.IsEntry && !other.IsDead && !other.IsSub &&
        other.EntryTriggers?.Exists(trigger => trigger.type == (int)UnitEntryTypes.TransformUnit && trigger.unit == unit.UniqueName) == true);

    /// <summary>Tells the player that a unit caught something without anybody's doing.</summary>
    internal void LogFail(Unit unit, EUnitCondition condition)
    {
        var log = Log<LogFailCondition>();
        (log.self, log.condition) = (unit, condition);
        Audience.Caught?.Invoke(unit, condition);
    }

    internal void LogWeatherChange(WeatherData weather, SkillData? skill)
    {
        var log = Log<LogWeather>();
        (log.WeatherData, log.SkillData) = (weather, skill);
    }
}
