namespace VIDA;

public sealed partial class BattleCore
{
    public void MapStart()
    {
        using var call = Enter(new(BattleStep.MapStart));
        DebugAssert(IsInitialized, "初期化済みのみコール可");
        DebugAssert(!IsBattleFlag(EBattleFlag.MapStart), "マップ未開始のみコール可");
        DrawDamageSeed();
        mUnits.Clear();
        mUnits.AddRange(Everybody);
        if (mMapIndex > 0)
        {
            Arrive();
            SpawnReserves();
        }
        foreach (var unit in mUnits)
            if (unit.IsUnitFlag(EUnitFlag.InfinitySpawn)) PutNear(unit, unit.x, unit.y); // it was made before anybody stood here
        Gather(mTreasures, EUnitType.Treasure, EEventType.Treasure);
        Gather(mGems, EUnitType.Gem, EEventType.Gem);
        foreach (var unit in mUnits)
        {
            unit.NotifyMapStart();
            unit.TowerStartHP = unit.MaximumStatus.param.hp;
        }
        SetBattleFlag(EBattleFlag.MapStart, true);
        SetBattleFlag(EBattleFlag.UnitStart, false);
        var map = CurrentMap!;
        mGridLines = new List<Grid>(map.GridCount);
        InitWeather();
        WeatherData.IsEntryConditionLog = false;
        WeatherData.UpdateWeather(mUnits, mClockTimeTotal, CurrentRand);
        TrickData.ClearEffect();
        foreach (var trick in map.TrickSettings) TrickData.EntryEffect(trick.mId, trick.mGx, trick.mGy, trick.mTag, null, 0, 1, 1);
        CreateGimmickEvents();
        ClearDamageList();
        ClearAI();
        UseAutoSkills();
        NextOrder(skipUpdates: true);
        WeatherData.IsEntryConditionLog = true;
        DebugLog($"rnd:{CloneRand().Get()}, rndDmg:{CloneRandDamage().Get()}");

        void Gather(List<Unit> into, EUnitType type, EEventType trigger)
        {
            into.Clear();
            into.AddRange(mUnits.Where(unit => unit.UnitType == type && unit.EventTrigger is { } own && own.EventType == trigger));
        }
    }

    public void InitWeather()
    {
        var set = mQuestParam?.WeatherSetId is { Length: > 0 } id ? GameManager.Instance.GetWeatherSetParam(id) : null;
        WeatherData.Initialize(set, mQuestParam is not { IsWeatherNoChange: true });
    }

    public void ClearDamageList()
    {
        mDamageList.Clear();
        if (GameManager.Instance?.MasterParam?.FixParam is { } fix) mDamageListMax = fix.WorldRaidDmgDropMax < 1 ? int.MaxValue : fix.WorldRaidDmgDropMax;
    }

    /// <summary>Brings the beaten party back on the same map. Answers who was still standing.</summary>
    public List<Unit> ContinueStart(long btlid, int seed)
    {
        using var call = Enter(new(BattleStep.Continue));
        var standing = new List<Unit>(MAX_UNITS);
        mBtlID = btlid;
        mContinueCount++;
        mClockTime = 0;
        foreach (var unit in mUnits) unit.ChargeTime = 0;
        foreach (var unit in mPlayer)
        {
            if (unit.IsDead || unit.IsNPC && !unit.IsEntry) continue;
            unit.SetUnitFlag(EUnitFlag.EntryDead, true);
            unit.ForceDead();
            standing.Add(unit);
        }
        var entered = new List<Unit>();
        foreach (var unit in mPlayer)
        {
            if (unit.IsNPC && !unit.IsEntry) continue;
            if (unit.IsUnitFlag(EUnitFlag.IsDynamicTransform))
            {
                unit.InitializeSkillUseCount();
                unit.SetUnitFlag(EUnitFlag.IsDtuUscInitialized, false);
                continue;
            }
            if (!BringBack(unit)) continue;
            unit.SetUnitFlag(EUnitFlag.Entried, true);
            if (mStartingMembers.Contains(unit))
            {
                Log<LogUnitEntry>().self = unit;
                entered.Add(unit);
            }
            else (unit.ChargeTime, unit.IsSub) = (0, true);
        }
        foreach (var unit in entered) BeginBattlePassiveSkill(unit);
        foreach (var unit in entered)
        {
            unit.UpdateBuffEffects();
            unit.CalcCurrentStatus(false, false);
            unit.CurrentStatus.param.hp = unit.MaximumStatus.param.hp;
            unit.CurrentStatus.param.mp = unit.MaximumStatus.param.mp;
        }
        foreach (var unit in entered) UseAutoSkills(unit);
        foreach (var unit in mUnits)
        {
            if (!unit.IsBreakObj || !unit.CheckLoseEventTrigger() || !BringBack(unit, trigger: false)) continue;
            unit.SetUnitFlag(EUnitFlag.Entried, true);
            Log<LogUnitEntry>().self = unit;
        }
        if (CheckMonitorWithdrawUnit(CurrentMap!.LoseMonitorCondition))
        {
            foreach (var unit in Enemys ?? [])
            {
                if (!CheckMonitorWithdrawCondition(unit) || !EventTriggerWithdrawContinue(unit)) continue;
                BringBack(unit, trigger: false);
                unit.SetUnitFlag(EUnitFlag.Entried, true);
                Log<LogUnitEntry>().self = unit;
            }
        }
        if (mRecord is not null) mRecord.result = QuestResult.Pending;
        SetBattleFlag(EBattleFlag.MapStart, true);
        SetBattleFlag(EBattleFlag.UnitStart, false);
        NextOrder(skipUpdates: true);
        if (CheckEnableSuspendSave()) SaveSuspendData(); // with the weather that the next turn brings
        return standing;
    }

    /// <summary>Arms the trigger by which a unit leaves the map once more.</summary>
    public bool EventTriggerWithdrawContinue(Unit unit)
    {
        if (unit.SettingNPC is not { } setting || unit.EventTrigger is not { IsTriggerWithdraw: true } trigger) return false;
        trigger.Count = setting.trigger?.Count ?? 1;
        if (trigger.Trigger == EEventTrigger.WdStandbyGrid)
            (unit.x, unit.y, unit.Direction) = (setting.pos.x, setting.pos.y, (EUnitDirection)setting.dir);
        return true;
    }

    /// <summary>Ends a lesson the way it is meant to end.</summary>
    public void TutorialMapEnd(bool win)
    {
        using var call = Change();
        foreach (var unit in (win ? Enemys : mPlayer) ?? []) unit.CurrentStatus.param.hp = 0;
        if (GetQuestResult() is QuestResult.Win or QuestResult.Lose or QuestResult.Draw) CalcQuestRecord();
        MapEnd(false);
    }

    // Tells whether the unit had been dead.
    private bool BringBack(Unit unit, bool trigger = true)
    {
        bool dead = unit.IsDead;
        if (trigger) EventTriggerWithdrawContinue(unit);
        unit.NotifyContinue();
        if (GetCorrectDuplicatePosition(unit) is { } cell) (unit.x, unit.y) = (cell.x, cell.y);
        return dead;
    }
}
