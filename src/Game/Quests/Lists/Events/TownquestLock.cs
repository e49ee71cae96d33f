namespace VIDA;

/// <summary>A feature's lock that also closes, and says so, while none of the feature's events is on.</summary>
public class TownquestLock : LevelLock
{
    private bool IsOver => Player.CheckUnlock(Condition) &&
        (Condition == UnlockTargets.DragonGod ? !DragonGodParam.IsOpenDragonGod() : this.Get<TownQuestPeriodLock>() is { IsLocked: true });

    private string WhyOver => this.Get<TownQuestPeriodLock>().OrNull()?.WhyLocked ?? LocalizedText.Get("sys.QUEST_PERIOD_END");

    public override void UpdateLockState()
    {
        base.UpdateLockState();
        if (!IsOver) return;
        if (ToggleInteractable && this.Get<Selectable>() is { } control) control.Interactable = false;
        GameUtility.SetGameObjectActive(ShowUnlocked, false);
        GameUtility.SetGameObjectActive(ShowLocked, true);
        GameUtility.SetText(ConditionText, WhyOver);
    }

    public override void OnPointerClick(PointerInfo p)
    {
        if (IsOver) UIUtility.SystemMessage(WhyOver, null);
        else base.OnPointerClick(p);
    }
}

/// <summary>Closes a way for as long as what lies behind it isn't on.</summary>
public class TownQuestPeriodLock : Component
{
    public PeriodlockTargets Target = PeriodlockTargets.None;

    /// <summary>False locks while it is on instead.</summary>
    public bool isDraw = true;
    public GameObject? LockObject;

    public enum PeriodlockTargets
    {
        None = 1,
        Genesis = 2,
        Advance = 4,
        Ulmy_Part2 = 99,
        Ulmy_Interlude = 100,
    }

    public bool IsLocked => IsOutOfPeriod == isDraw;

    /// <summary>Says when it comes back, where that is known.</summary>
    public string? WhyLocked => Target == PeriodlockTargets.Genesis && GameManager.Instance.MasterParam.GetGenesisParam() is { } season && season.BeginAt > TimeManager.ServerTime
        ? LocalizedText.Get("sys.GENESIS_COMES_BACK", Written.Date(season.BeginAt)) : null;

    private bool IsOutOfPeriod => Target switch
    {
        PeriodlockTargets.Genesis => GameManager.Instance.MasterParam.GetGenesisParam()?.IsWithinPeriod() != true,
        PeriodlockTargets.Advance => !AdvanceEventParam.IsWithinPeriod(null),
        PeriodlockTargets.Ulmy_Part2 => !IsPartOpen(2),
        PeriodlockTargets.Ulmy_Interlude => !IsPartOpen(100),
        _ => false,
    };

    protected override void Start()
    {
        GameUtility.SetGameObjectActive(LockObject, IsLocked);
        if (IsLocked) GameUtility.SetButtonIntaractable(this.Get<Button>(), false);
    }

    private static bool IsPartOpen(int part) => GameManager.Instance.GetUnlockStoryPartStates().GetValueOrDefault(part);
}
