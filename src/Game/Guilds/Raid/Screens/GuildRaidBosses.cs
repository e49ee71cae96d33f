using System.Collections;

namespace VIDA;

/// <summary>A lap as a way through the land, with a place for each boss.</summary>
public class GuildRaidArea : GuildRaidScreen
{
    /// <summary>In the order in which they are met.</summary>
    public GuildRaidBossIcon[] mStageList = [];

    public void Initialize()
    {
        var bosses = Hub.GetGuildRaidBossByPeriod(Raid.PeriodId).OrderBy(static boss => boss.AreaNo).ToList();
        foreach (var (i, place) in mStageList.Index())
        {
            place.GameObject.SetActive(i < bosses.Count);
            if (i < bosses.Count) place.Setup(Raid, bosses[i]);
        }
    }

    /// <summary>Has the boss before the present one go down where it stood.</summary>
    public void ShowFall(Action then)
    {
        int bosses = Math.Max(Raid.AreaBossCount, 1);
        StartTask(mStageList[(Raid.CurrentAreaNo + bosses - 2) % bosses].Fall(then));
    }
}

/// <summary>One boss of the lap: beaten, next, or still ahead.</summary>
public class GuildRaidBossIcon : GuildRaidScreen
{
    private const float FallTime = 0.9f, CursorReach = 8, CursorSpeed = 5;
    private static readonly Color Ahead = Color.FromRgb(0x3A4A86);

    public GameObject mChallenge, mCleared, mWait;
    public Graphic mPicture;

    /// <summary>Bobs over the boss that is next.</summary>
    public RectTransform mCursor;

    public void Setup(GuildRaidManager raid, GuildRaidBossParam boss)
    {
        bool isBeaten = raid.IsFinishGuildRaid || boss.AreaNo < raid.CurrentAreaNo, isCurrent = !isBeaten && boss.Id == raid.CurrentBossId;
        BindBoss(GameObject, boss);
        DataSource.Bind(GameObject, isCurrent ? raid.CurrentBossInfo : null);
        mCleared.SetActive(isBeaten);
        mChallenge.SetActive(isCurrent && !GuildRaidManager.IsCloseSchedule);
        mWait.SetActive(!isBeaten && !mChallenge.Active);
        mCursor.GameObject.SetActive(mChallenge.Active);
        mPicture.Color = isCurrent ? Color.White : isBeaten ? RaidBossIcon.Fallen : Ahead;
    }

    public void OnDetail() => Raid.ShowDetail(BoundAt<GuildRaidBossParam>(GameObject)!);

    public IEnumerator Fall(Action then)
    {
        var after = mPicture.Color;
        for (float part = 0; part < 1; part += Clock.Delta / FallTime)
        {
            mPicture.Transform.LocalRotation = Angles.Euler(0, 0, -80 * part * part);
            mPicture.Color = Color.White with { A = 1 - part / 2 };
            yield return null;
        }
        (mPicture.Transform.LocalRotation, mPicture.Color) = (Quaternion.Identity, after);
        then();
    }

    protected override void Update()
    {
        if (mCursor.GameObject.Active) mCursor.AnchoredPosition = mCursor.AnchoredPosition with { Y = CursorReach * MathF.Sin(CursorSpeed * Clock.Now) };
    }
}

/// <summary>A boss up close: what it has left, what it pays, and who is at it.</summary>
[Pin(PIN_INIT, "Initialize", PinTypes.Input, 1)]
public class GuildRaidBossStageInfo : GuildRaidScreen
{
    public const int PIN_INIT = 1;

    public Button mRefreshButton;
    public GameObject mClearIcon, mBeatRewardItem, mLastAtkRewardItem, mChallengeList, mApLoopBpRemain, mApLoopBpEternal;
    public Pulldown mLapList;
    public Label mScheduleCloseText;

    public override void Activated(int pinID)
    {
        if (pinID != PIN_INIT || Raid.CurrentBossInfo is not { Param: { } boss } info) return;
        BindBoss(GameObject, boss);
        DataSource.Bind(GameObject, info);
        GlobalVars.SelectedQuestID = boss.QuestIName;
        mBeatRewardItem.ShowRewards(RewardsOf(Hub.GetGuildRaidRewardRound(boss.BeatRewardId, Raid.CurrentRound)));
        mLastAtkRewardItem.ShowRewards(RewardsOf(Hub.GetGuildRaidRewardRound(boss.LastAttackRewardId, Raid.CurrentRound)));
        mChallengeList.Repeat(Raid.CurrentBossChallengingPlayerList, static (row, member) =>
        {
            DataSource.Bind(row, member.Unit);
            DataSource.Bind(row, member.SelectedAward);
        });
        mClearIcon.SetActive(info.CurrentHP < 1);
        mScheduleCloseText.Text = Obstacle(info, boss);
        mApLoopBpRemain.SetActive(Raid.BpHealType == GuildRaidManager.GuildRaidBpHealType.Normal);
        mApLoopBpEternal.SetActive(Raid.BpHealType == GuildRaidManager.GuildRaidBpHealType.Eternal);
        UpdateWidgets();
        Raid.ReSetRefreshWaitSec();
    }

    protected override void Start()
    {
        int laps = Raid.Period!.RoundBuffMax;
        mLapList.Offer(Enumerable.Range(1, laps).Select(static lap => LocalizedText.Get("sys.GUILDRAID_LAP", lap)), Math.Min(Raid.CurrentRound, laps) - 1);
        Activated(PIN_INIT);
    }

    protected override void Update()
    {
        if (GuildRaidManager.Instance is not { } raid) return;
        raid.TrialRound = mLapList.Selection + 1;
        mRefreshButton.Interactable = raid is { IsRefreshConfirm: true, CurrentBossInfo.CurrentHP: > 0 };
    }

    protected override void OnDestroy() => GuildRaidManager.Instance?.SetRefreshButton();

    /// <summary>Why the boss can't be fought now. That no attempts are left also holds on a day of rest.</summary>
    private static string Obstacle(GuildRaidBossInfo info, GuildRaidBossParam boss)
    {
        if (info.CurrentHP < 1 || boss.Id != Raid.CurrentBossId) return "";
        bool isEternal = Raid.BpHealType == GuildRaidManager.GuildRaidBpHealType.Eternal;
        if (Raid.MaxBp == Raid.ChallengedBp && !isEternal && !Raid.IsForcedDeck) return LocalizedText.Get("sys.GUILDRAID_BP_EMPTY");
        if (GuildRaidManager.IsCloseSchedule) return LocalizedText.Get("sys.GUILDRAID_SCHEDULE_CLOSE");
        if (Raid.IsForcedDeck) return LocalizedText.Get("sys.GUILDRAID_CARRY_OVER");
        return Raid.CurrentBp > 0 ? "" : LocalizedText.Get(isEternal ? "sys.GUILDRAID_NOCHALLENGE_ETERNAL_TEXT" : "sys.GUILDRAID_NOCHALLENGE_TEXT", Raid.Period!.HealAp, Raid.Period.Bp);
    }
}

/// <summary>What a battle did to the boss.</summary>
public class GuildRaidResult : GuildRaidScreen
{
    public Label Outcome, Score;
    public DamageCounter Damage;

    /// <summary>The words for a boss that has fallen, and for one that still stands.</summary>
    public GameObject Won, Struck;

    public void OnLeave() => SceneBattle.Instance!.ExitRequest = SceneBattle.ExitRequests.End;

    protected override void Start()
    {
        if (Hub.RecentGuildRaidBtlEndParam is not { } result || Hub.GetGuildRaidBossParam(result.boss_info.boss_id) is not { } boss) return;
        int left = Math.Max(result.boss_info.current_hp, 0);
        BindBoss(GameObject, boss);
        DataSource.Bind(GameObject, new GuildRaidBossInfo { BossId = boss.Id, CurrentHP = left, MaxHP = GuildRaidBossParam.CalcMaxHP(boss, GlobalVars.CurrentRaidRound) });
        Won.SetActive(left == 0);
        Struck.SetActive(left > 0);
        Outcome.Text = LocalizedText.Get(result is { total_damage: > 0, total_score: 0 } ? "sys.GUILDRAID_TOO_LATE"
            : GlobalVars.CurrentBattleType == GuildRaidBattleType.Mock ? "sys.GUILDRAID_RESULT_MOCK"
            : left == 0 ? "sys.GUILDRAID_RESULT_BEATEN" : "sys.GUILDRAID_RESULT_STANDING");
        Damage.Play(result.total_damage, () => Score.Show(result.total_score));
        UpdateWidgets();
    }
}
