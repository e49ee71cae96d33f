namespace VIDA;

/// <summary>Who has called in today. It goes with the day.</summary>
[Pin(PIN_PLAYER, "プレイヤー詳細へ", PinTypes.Output, 100)]
[Pin(PIN_OVER, "The day is over", PinTypes.Output, 101)]
public class GuildAttendanceList : GuildScreen
{
    public const int PIN_PLAYER = 100, PIN_OVER = 101;

    public Label CurrentAttendCountText, PrevAttendCountText, AttendanceTimerText;
    public GameObject MemberTemplate;

    private DateTime mEndTime;

    public void Refresh()
    {
        if (Player.Guild is not { } guild || FlowNode_ReqGuildAttend.GetResponse() is not { } day) return;
        string[] present = day.attend_guild_member_uids ?? [];
        CurrentAttendCountText.Show(present.Length);
        PrevAttendCountText.Show(day.yesterday_attendance);
        mEndTime = TimeManager.ServerTime.Date.AddDays(1);
        SetupMemberList(guild, present);
    }

    public void OnClickMemberUnitIcon(GameObject pressed) => ShowPlayer(BoundAt<GuildMemberData>(pressed)?.Uid, PIN_PLAYER);

    protected override void Start() => Refresh();

    protected override void Update()
    {
        if (TimeManager.ServerTime < mEndTime)
        {
            RefreshAttendanceTime();
            return;
        }
        mEndTime = DateTime.MaxValue;
        Fire(PIN_OVER);
    }

    private void SetupMemberList(GuildData guild, string[] present) =>
        MemberTemplate.Repeat(GuildCustomMenu.GetSortedMemberList(guild.Members, GuildCustomMenu.eSortType.ENTRY_DATE), (row, member) =>
        {
            var status = new BindViewGuildMemberData();
            if (present.Contains(member.Uid)) status.SetAttendStatus(GuildManager.GuildAttendStatus.ATTENDED);
            member.BindTo(row);
            DataSource.Bind(row, status);
        });

    private void RefreshAttendanceTime() => AttendanceTimerText.Show("sys.GUILDATTENDANCELIST_TIME_FORMAT", mEndTime - TimeManager.ServerTime);
}

/// <summary>A row of a table of rewards: what it takes, and what it brings.</summary>
public class GuildRewardTier : Component
{
    public Label ConditionsText;
    public GameObject ListItemTemplate;

    public void Setup(object condition, IEnumerable<(RaidRewardType, string, int)>? rewards)
    {
        ConditionsText.Text = $"{condition}";
        ListItemTemplate.ShowRewards(rewards);
    }
}

/// <summary>What calling in brings, by how many do.</summary>
public class GuildAttendanceRewardInfo : GuildScreen
{
    public GameObject RewardListItemTemplate;

    public void Refresh(GuildAttendParam? period) => RewardListItemTemplate.Repeat(period?.Rewards, static (row, tier) => row.Get<GuildRewardTier>()!.Setup(
        tier.member_cnt, Hub.MasterParam.GetGuildAttendRewardParam(tier.reward_id).rewards?.Select(static reward => (reward.type, reward.item_iname, reward.num))));

    protected override void Start() =>
        Refresh(Hub.MasterParam.GuildAttendParams?.FirstOrDefault(static period => period.StartAt <= Network.GetServerTime() && Network.GetServerTime() < period.EndAt));
}

/// <summary>What calling in has just brought.</summary>
public class GuildAttendanceRewardReceive : GuildScreen
{
    public GameObject RewardTemplate;
    public Label RewardText;

    protected override void Start()
    {
        if (FlowNode_ReqGuildAttend.GetResponse() is not { rewards: not null } day)
        {
            FlowNode_ReqGuildAttend.Clear();
            return;
        }
        RewardTemplate.ShowRewards(day.rewards.Select(static reward => ((RaidRewardType)reward.item_type, reward.item_iname, reward.item_num)));
        RewardText.Text = LocalizedText.Get("sys.GUILDATTENDANCEREWARD_TEXT", day.yesterday_attendance);
    }
}
