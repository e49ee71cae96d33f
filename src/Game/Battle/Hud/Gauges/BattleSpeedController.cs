namespace VIDA;

/// <summary>
/// Lets battles play faster. What the player chose is kept from battle to battle; quests with others follow their room, and
/// further speeds have to be bought.
/// </summary>
public static class BattleSpeedController
{
    public const float MIN_SPEED = 1;
    public const float MAX_SPEED = 2;
    public const int DEFAULT_SPEED_NUM = 0;
    public const string IS_ENABLE_SPEED_CONTROLL = "IS_ENABLE_SPEED_CONTROLL";
    public const string BATTLE_SPEED_KEY = "BATTLE_SPEED_KEY";

    /// <summary>The flow variable by which only automatic battles may be fast.</summary>
    public const string VIP_SPEED_AUTO_ONLY = "VIP_SPEED_AUTO_ONLY";

    /// <summary>The global event that tells of a new speed.</summary>
    public static readonly string REFLESH_KEY = "ON_BATTLE_SPEED_REFLESH";

    /// <summary>Those that everybody has.</summary>
    public static readonly float[] SPEED_LIST = [MIN_SPEED, MAX_SPEED];

    private static readonly BooleanConfig isEnableSpeedControll = new(IS_ENABLE_SPEED_CONTROLL, false);
    private static float speed = SPEED_LIST[DEFAULT_SPEED_NUM];
    private static bool isEnd;
    private static float[]? enableSpeedlist;

    /// <summary>The player wants speed in this battle.</summary>
    public static bool BattleTimeConfig { get; set; }

    public static bool IsEnableSpeedControll => isEnableSpeedControll;
    public static float CurrentSpeed => speed;
    public static float[] EnableSpeedList => enableSpeedlist ??= SPEED_LIST;
    public static bool isPremium => true;
    public static bool isAutoOnly => FlowNode_Variable.Get(VIP_SPEED_AUTO_ONLY) == "TRUE";

    /// <summary>With what speed the next battle begins.</summary>
    public static float PrefsSpeed
    {
        get
        {
            float kept = PlayerPrefsUtility.GetFloat(BATTLE_SPEED_KEY, SPEED_LIST[DEFAULT_SPEED_NUM]);
            enableSpeedlist ??= CreateBattleSpeedList();
            return enableSpeedlist.Contains(kept) ? kept : MAX_SPEED;
        }
    }

    private static SceneBattle? Scene => SceneBattle.Instance.OrNull();

    /// <summary>All speeds there are, bought or not.</summary>
    public static float[] CreateBattleSpeedList() =>
        [.. SPEED_LIST.Concat(TripleSpeeds.Select(static param => (float)param.Value)).Distinct()];

    /// <summary>Those that the player may use.</summary>
    public static float[] OwnSpeeds => [.. CreateBattleSpeedList().Where(static speed => speed <= MAX_SPEED ||
        GameManager.Instance.Player.IsEnableExpansionPurchaseForValue((int)speed, ExpansionPurchaseParam.eExpansionType.TripleSpeed))];

    /// <summary>Lists all speeds there are. Those that haven't been bought can't be chosen.</summary>
    public static void Offer(ScrollablePulldown list, float chosen)
    {
        list.ClearItems();
        list.ClearSelection();
        float[] speeds = CreateBattleSpeedList(), own = OwnSpeeds;
        foreach (var (i, speed) in speeds.Index())
            list.AddItem(LocalizedText.Get(speed > 1 ? "sys.PARTYEDITOR_BATTLESET_SELECT_SPEED_SUFFIX" : "sys.PARTYEDITOR_BATTLESET_SELECT_DEFAULT_SPEED", (int)speed), i, !own.Contains(speed));
        list.Selection = own.Contains(chosen) ? Array.IndexOf(speeds, chosen) : speeds.Contains(chosen) ? SPEED_LIST.Length - 1 : 0;
    }

    public static void SetUp()
    {
        isEnd = false;
        CheckEnableSpeedControll();
        if (Scene?.CurrentQuest is { type: QuestTypes.Multi or QuestTypes.VersusFree or QuestTypes.MultiTower or QuestTypes.MultiGps or QuestTypes.RankMatch })
            BattleTimeConfig = GlobalVars.SelectedMultiPlayHiSpeed;
        if (IsEnableSpeedControll && BattleTimeConfig)
        {
            SetSpeed(GameManager.Instance.Player.IsAutoRepeatQuestMeasuring ? MAX_SPEED : PrefsSpeed);
            if (Scene is { } scene) scene.OnQuestEnd += EndBattle;
        }
        GlobalEvent.Invoke(REFLESH_KEY);
    }

    public static bool CheckEnableSpeedControll() =>
        isEnableSpeedControll.Value = !isAutoOnly || Scene?.Battle is not { } battle || battle.RequestAutoBattle;

    public static void SetSpeed(float inSpeed)
    {
        if (!CheckEnableSpeedControll() || !BattleTimeConfig || Scene?.CurrentQuest is not { } quest) return;
        if (quest.type is QuestTypes.Multi or QuestTypes.MultiTower or QuestTypes.MultiGps) inSpeed = GlobalVars.SelectedMultiPlayBtlSpeed;
        else if (quest.type == QuestTypes.VersusFree && GameManager.Instance.IsVSCpuBattle) inSpeed = MIN_SPEED;
        else if (quest.type is QuestTypes.VersusFree or QuestTypes.RankMatch) inSpeed = GlobalVars.SelectedPvPPlayBtlSpeed;
        else if (!IsChangeSpeed()) return;
        Apply(SaveLimitSpeed(inSpeed));
    }

    /// <summary>Takes the next of the speeds that everybody has, or the one before, and keeps it.</summary>
    public static void ChangeNextSpeed(bool isChangeBefore = false)
    {
        if (!CheckEnableSpeedControll() || !BattleTimeConfig || !IsChangeSpeed()) return;
        float next = SPEED_LIST[WrapAroundSpeedNum(FindSpeedListNum(speed) + (isChangeBefore ? -1 : 1))];
        SetStartSpeed(next);
        Apply(next);
    }

    /// <summary>Whether the player may change the speed now.</summary>
    public static bool IsChangeSpeed() =>
        Scene is { QuestStart: true } scene && IsEnableSpeedControll && CheckAllowedSpeedBattle(scene.CurrentQuest) && !isEnd;

    public static int FindSpeedListNum(float inSpeed) => Math.Max(Array.IndexOf(SPEED_LIST, inSpeed), 0);

    public static int WrapAroundSpeedNum(int num) => num >= SPEED_LIST.Length ? 0 : num < 0 ? SPEED_LIST.Length - 1 : num;

    public static void SetStartSpeed(float inSpeed) => PlayerPrefsUtility.SetFloat(BATTLE_SPEED_KEY, SaveLimitSpeed(inSpeed));

    public static void OnContinue() => SetUp();

    public static float SaveLimitSpeed(float inSpeed)
    {
        var all = CreateBattleSpeedList();
        return all[^1] < inSpeed ? all[^1] : all[0] > inSpeed ? all[0] : inSpeed;
    }

    public static void ResetSpeed()
    {
        Apply(SPEED_LIST[DEFAULT_SPEED_NUM]);
        CheckEnableSpeedControll();
    }

    public static void EndBattle()
    {
        ResetSpeed();
        isEnd = true;
    }

    public static bool CheckAllowedSpeedBattle(QuestParam? quest) => quest is not null && (isAutoOnly
        ? quest.CheckAllowedAutoBattle()
        : (int)quest.type < 29 && quest.type is not (QuestTypes.Multi or QuestTypes.MultiTower or QuestTypes.MultiGps));

    public static bool IsShowSpeedButton() => Scene is { } scene && CheckAllowedSpeedBattle(scene.CurrentQuest);

    public static void SetupEnableBattleSpeedList(ExpansionPurchaseData?[]? expansions) =>
        SetupEnableBattleSpeedList([.. (expansions ?? []).Select(static owned => owned?.param)
            .Where(static param => param is { ExpansionType: ExpansionPurchaseParam.eExpansionType.TripleSpeed })
            .Select(static param => param!.Iname).Distinct()]);

    /// <summary>Offers what the player bought, besides what everybody has.</summary>
    public static void SetupEnableBattleSpeedList(string[]? expansions)
    {
        var known = TripleSpeeds;
        enableSpeedlist =
        [
            .. SPEED_LIST.Concat((expansions ?? []).Select(name => Array.Find(known, param => param.Iname == name))
                .OfType<ExpansionPurchaseParam>().Select(static param => (float)param.Value)).Distinct(),
        ];
    }

    private static ExpansionPurchaseParam[] TripleSpeeds =>
        GameManager.Instance.MasterParam.GetExpansionPurchaseParams(ExpansionPurchaseParam.eExpansionType.TripleSpeed);

    private static void Apply(float value)
    {
        speed = value;
        TimeManager.SetTimeScale(TimeManager.TimeScaleGroups.BattleSpeed, value);
    }
}
