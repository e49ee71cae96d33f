namespace VIDA;

/// <summary>The chosen boss up close: how it stands, what it leaves, and who has come to help.</summary>
[Pin(PIN_INPUT_INIT, "Initialize", PinTypes.Input, 1)]
[Pin(PIN_INPUT_CHECK_REWARD, "Check Reward", PinTypes.Input, 2)]
[Pin(PIN_OUTPUT_GET_REWARD, "Next Reward", PinTypes.Output, 101)]
[Pin(PIN_OUTPUT_FINISH_REWARD, "Finish Reward", PinTypes.Output, 102)]
public class RaidBossStageInfo : GuildScreen
{
    public const int PIN_INPUT_INIT = 1, PIN_INPUT_CHECK_REWARD = 2, PIN_OUTPUT_GET_REWARD = 101, PIN_OUTPUT_FINISH_REWARD = 102;

    public GameObject mClearIcon, mBeatReward, mRescueList, mRescueListItem;
    public RawImage mRaidImage;
    public Label mOwner, mAbout, mRemainTimeText, mMembers;

    /// <summary>What can only be done as long as the boss is there.</summary>
    public GameObject?[] mWhileThere = [];

    private bool mIsAsleep;

    private static RaidManager Raid => RaidManager.Instance!;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_INPUT_INIT) Init();
        else if (pinID == PIN_INPUT_CHECK_REWARD) Fire(Raid.HasRaidRewards ? PIN_OUTPUT_GET_REWARD : PIN_OUTPUT_FINISH_REWARD);
    }

    protected override void Start() => Init();

    protected override void Update()
    {
        UpdateRemainTime();
        UpdateScheduleClose();
    }

    private void UpdateRemainTime()
    {
        if (RaidManager.Instance?.GetSelectedRaidBoss()?.RaidBossInfo is not { } info) return;
        var left = info.End - TimeManager.ServerTime;
        GameUtility.SetText(mRemainTimeText, info.HP < 1 ? ""
            : info.IsTimeOver ? LocalizedText.Get("sys.RAID_BATTLE_TIME_OVER_TITLE") : LocalizedText.Get("sys.RAID_RESCUE_REMAIN_TIME", (int)left.TotalHours, left.Minutes));
        if (!info.IsTimeOver) return;
        foreach (var part in mWhileThere) GameUtility.SetGameObjectActive(part, false);
    }

    /// <summary>The boss may fall asleep while the player looks at it.</summary>
    private void UpdateScheduleClose()
    {
        if (mIsAsleep == RaidManager.IsCloseSchedule) return;
        mIsAsleep = !mIsAsleep;
        UpdateWidgets();
    }

    private void Init()
    {
        mIsAsleep = RaidManager.IsCloseSchedule;
        if (Raid.GetSelectedRaidBoss() is not { RaidBossInfo: { RaidBossParam: { } param } info } boss) return;
        DataSource.Bind(GameObject, boss);
        DataSource.Bind(GameObject, info);
        DataSource.Bind(GameObject, param);
        DataSource.Bind(GameObject, Master.GetUnitParam(param.UnitIName));
        GlobalVars.SelectedQuestID = param.QuestIName;
        bool isOwn = Raid.SelectedRaidOwnerType is RaidOwnerType.Self or RaidOwnerType.Self_Cleared;
        GameUtility.SetText(mOwner, isOwn ? LocalizedText.Get("sys.RAID_AT_AREA", Master.GetRaidArea(boss.AreaId)?.Order ?? 1, info.Round)
            : info.HP < 1 ? boss.OwnerName : LocalizedText.Get("sys.RAID_CALLS", boss.OwnerName));
        GameUtility.SetText(mAbout, Hub.FindQuest(param.QuestIName)?.expr ?? "");
        mClearIcon.SetActive(info.HP < 1);
        mRaidImage.Color = info.HP < 1 ? RaidBossIcon.Fallen : Color.White;
        mBeatReward.ShowRewards(Master.GetRaidRewardList(Master.GetRaidBeatReward(param.BeatRewardId, info.Round)).Select(static reward => (reward.Type, reward.IName, reward.Num)));
        // Once it is paid for, nobody knows any more who helped.
        GameUtility.SetText(mMembers, info.HP < 1 && boss.SOSMember.Count == 0 ? ""
            : LocalizedText.Get("sys.RAID_HELPERS", boss.SOSMember.Count, Master.GetRaidPeriod(Raid.RaidPeriodId)?.RescueMemberMax ?? 0));
        mRescueListItem.Repeat(boss.SOSMember);
        mRescueList.SetActive(boss.SOSMember.Count > 0);
        NoteWhose(boss);
        UpdateWidgets();
    }

    /// <summary>After the battle the game comes back here, and missions ask whose boss it was.</summary>
    private static void NoteWhose(RaidBossData boss)
    {
        GlobalVars.RestoreOwnerType.Set(Raid.SelectedRaidOwnerType);
        RaidManager.SelectedLastRaidOwnerType = Raid.SelectedRaidOwnerType;
        if (Raid.SelectedRaidOwnerType is not (RaidOwnerType.Rescue or RaidOwnerType.Rescue_Temp)) return;
        var caller = Raid.RaidRescueMemberList.Find(member => member.UID == boss.OwnerUID);
        RaidManager.SelectedLastRaidRescueMemberType = caller?.MemberType ?? boss.SOSMember.Find(static member => member.FUID == Player.FUID)?.MemberType ?? RaidRescueMemberType.None;
    }
}
