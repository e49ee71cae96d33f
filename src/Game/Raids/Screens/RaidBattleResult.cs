namespace VIDA;

/// <summary>What a battle did to a boss: the damage runs up, then the player's sum, then what both have earned shows. The window's graph leads from one to the next.</summary>
[Pin(PIN_ATTACK_COUNT_ON, "AttackCountON", PinTypes.Input, 1)]
[Pin(PIN_TOTAL_COUNT_ON, "TotalCountON", PinTypes.Input, 2)]
[Pin(PIN_REWARD_ON, "RewardObjectON", PinTypes.Input, 3)]
[Pin(PIN_ATTACK_COUNT_SKIP, "AttackCountSkip", PinTypes.Input, 4)]
[Pin(PIN_TOTAL_COUNT_SKIP, "TotalCountSkip", PinTypes.Input, 6)]
[Pin(PIN_GET_REWARD_SKIP, "GetRewardSkip", PinTypes.Input, 7)]
[Pin(PIN_ATTACK_COUNTUP_END, "AttackCountupEnd", PinTypes.Output, 102)]
[Pin(PIN_TOTAL_COUNTUP_END, "TotalCountupEnd", PinTypes.Output, 103)]
[Pin(PIN_GET_RAID_BATTLE_RATIOREWARD, "GetRaidBattleRatioReward", PinTypes.Output, 104)]
[Pin(PIN_NOT_RAID_BATTLE_REWARD, "NotRaidBattleReward", PinTypes.Output, 105)]
[Pin(PIN_GET_REWARD_END, "GetRewardEnd", PinTypes.Output, 106)]
[Pin(PIN_GET_RAID_BATTLE_AMOUNTREWARD, "GetRaidBattleAmountReward", PinTypes.Output, 107)]
public class RaidBattleResult : GuildScreen
{
    public const int PIN_ATTACK_COUNT_ON = 1, PIN_TOTAL_COUNT_ON = 2, PIN_REWARD_ON = 3, PIN_ATTACK_COUNT_SKIP = 4, PIN_TOTAL_COUNT_SKIP = 6, PIN_GET_REWARD_SKIP = 7;
    public const int PIN_ATTACK_COUNTUP_END = 102, PIN_TOTAL_COUNTUP_END = 103, PIN_GET_RAID_BATTLE_RATIOREWARD = 104, PIN_GET_RAID_BATTLE_AMOUNTREWARD = 107;

    /// <summary>Nothing more was earned.</summary>
    public const int PIN_NOT_RAID_BATTLE_REWARD = 105;

    /// <summary>Nothing of this kind, but perhaps of the next.</summary>
    public const int PIN_GET_REWARD_END = 106;

    public Label Outcome;

    /// <summary>The words for a boss that has fallen, and for one that still stands.</summary>
    public GameObject Won, Struck;

    /// <summary>Who led the party.</summary>
    public GameObject CharacterImage;
    public DamageCounter AttackDamage, TotalDamage;
    public GameObject RewardObject;
    public RaidRewardListItem BattleReward, BattleRatioReward, BattleAmountReward;

    /// <summary>Says when the player gets what was earned while the boss still stands.</summary>
    public GameObject? PaidLater;

    private eRaidRewardType mRewardStatus;

    /// <summary>What the player has earned for once the boss is settled: a share of its health, and so much damage.</summary>
    public enum eRaidRewardType
    {
        None = 0,
        Ratio = 1,
        Amount = 2,
    }

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_ATTACK_COUNT_ON: AttackDamage.Play(RaidBossDamage.DoneTo(GlobalVars.CurrentRaidBossHP), () => Fire(PIN_ATTACK_COUNTUP_END)); break;
            case PIN_TOTAL_COUNT_ON: TotalDamage.Play(Hub.RaidBtlEndParam.total_damage, () => Fire(PIN_TOTAL_COUNTUP_END)); break;
            case PIN_REWARD_ON: ShowNextReward(); break;
            case PIN_ATTACK_COUNT_SKIP: AttackDamage.Skip(); break;
            case PIN_TOTAL_COUNT_SKIP: TotalDamage.Skip(); break;
            case PIN_GET_REWARD_SKIP when RewardObject.Active: Fire(PIN_GET_REWARD_END); break;
        }
    }

    public void OnLeave() => SceneBattle.Instance!.ExitRequest = SceneBattle.ExitRequests.End;

    protected override void Start()
    {
        if (Master.GetRaidBoss(GlobalVars.CurrentRaidBossId) is not { } boss) return;
        var result = Hub.RaidBtlEndParam;
        DataSource.Bind(GameObject, boss);
        DataSource.Bind(GameObject, Master.GetUnitParam(boss.UnitIName));
        DataSource.Bind(CharacterImage, SceneBattle.Instance.OrNull()?.Battle?.Leader?.UnitData);
        bool isBeaten = RaidBossDamage.HealthLeft <= 0;
        Won.SetActive(isBeaten);
        Struck.SetActive(!isBeaten);
        Outcome.Text = LocalizedText.Get(result.is_timeover != 0 ? "sys.RAID_RESULT_GONE" : isBeaten ? "sys.GUILDRAID_RESULT_BEATEN" : "sys.GUILDRAID_RESULT_STANDING");
        BattleReward.CreateList(result.raid_battle_reward ?? []);
        GameUtility.SetGameObjectActive(PaidLater, result.is_timeover == 0 && result is not { damage_ratio_reward_ids: null or [], damage_amount_reward_ids: null or [] });
        RewardObject.SetActive(false);
        foreach (var earned in new[] { BattleRatioReward, BattleAmountReward }) earned.GameObject.SetActive(false);
        UpdateWidgets();
    }

    private void ShowNextReward()
    {
        RewardObject.SetActive(true);
        if (mRewardStatus == eRaidRewardType.Amount) Fire(PIN_NOT_RAID_BATTLE_REWARD);
        else if (!GetDamageRewardItems(++mRewardStatus)) Fire(PIN_GET_REWARD_END);
        else Fire(mRewardStatus == eRaidRewardType.Ratio ? PIN_GET_RAID_BATTLE_RATIOREWARD : PIN_GET_RAID_BATTLE_AMOUNTREWARD);
    }

    private bool GetDamageRewardItems(eRaidRewardType type) => type == eRaidRewardType.Ratio
        ? BattleRatioReward.CreateList(Hub.RaidBtlEndParam.damage_ratio_reward_ids ?? [])
        : BattleAmountReward.CreateList(Hub.RaidBtlEndParam.damage_amount_reward_ids ?? []);
}

/// <summary>What the battle that has just ended did to its boss.</summary>
public static class RaidBossDamage
{
    /// <summary>Below zero by what the last blow had to spare.</summary>
    public static long HealthLeft => SceneBattle.Instance.OrNull()?.Battle?.Enemys?.Find(static unit => unit.IsRaidBoss) is { } boss ? boss.GetCurrentHP() - boss.OverKillDamage : 0;

    /// <param name="before">The health that the boss had when the battle began.</param>
    public static long DoneTo(long before) => Math.Max(before - HealthLeft, 0);
}

/// <summary>A number that is decided digit by digit, from the last one on. Those that are not decided yet spin.</summary>
public class DamageCounter : Component
{
    public Label Text;
    public float NextNumberSecond = 0.25f;
    public string DecideNumberSE = "SE_1075", FinishDecideNumberSE = "SE_1076";

    private string mNumber = "";
    private int mDecided;
    private float mCountupTime;
    private Action? mOnEnd;

    public bool IsCounting => mDecided < mNumber.Length;

    public void Play(long number, Action? onEnd = null)
    {
        mNumber = $"{Math.Max(number, 0)}";
        mDecided = 0;
        mCountupTime = 0;
        mOnEnd = onEnd;
        Show();
    }

    public void Skip()
    {
        if (IsCounting) End();
    }

    protected override void Update()
    {
        if (!IsCounting) return;
        mCountupTime += Clock.Delta;
        if (mCountupTime >= NextNumberSecond)
        {
            mCountupTime = 0;
            if (++mDecided == mNumber.Length)
            {
                MySound.Instance.PlaySEOneShot(FinishDecideNumberSE);
                End();
                return;
            }
            MySound.Instance.PlaySEOneShot(DecideNumberSE);
        }
        Show();
    }

    private void End()
    {
        mDecided = mNumber.Length;
        Show();
        mOnEnd?.Invoke();
    }

    private void Show()
    {
        string spinning = IsCounting ? $"{Random.Shared.Next(9)}" : "";
        GameUtility.SetText(Text, IsCounting ? spinning + mNumber[^mDecided..] : Written.Number(long.Parse(mNumber)));
    }
}
