namespace VIDA;

/// <summary>A list of ranked matches that the server fills.</summary>
public abstract class RankMatchList : Screen
{
    /// <summary>Asks when nobody else waits for the answer. What all screens treat alike is dealt with before.</summary>
    /// <param name="refused">What to do once the player has been told why the server said no.</param>
    protected void Ask<T>(WebAPI request, Action<T> take, Action? refused = null) where T : class, new()
    {
        request.callback = www => Answer.Take<T>(www, body =>
        {
            if (this) take(body);
        }, _ =>
        {
            if (this) refused?.Invoke();
        });
        Network.RequestAPI(request);
    }

    protected static void Bind(GameObject row, Json_Friend? json)
    {
        if (json is null) return;
        var friend = new FriendData();
        friend.Deserialize(json);
        DataSource.Bind(row, friend);
        DataSource.Bind(row, friend.Unit);
    }
}

/// <summary>The player's last ranked matches. Whoever was met there can be looked at, unless it was a wind-up crew.</summary>
public class RankMatchHistory : RankMatchList
{
    public GameObject? ListItem;
    public Label? LastBattleDate;

    protected override void Start()
    {
        GameUtility.SetGameObjectActive(ListItem, false);
        Ask<ReqRankMatchHistory.Response>(new ReqRankMatchHistory(), Show);
    }

    private void Show(ReqRankMatchHistory.Response answer)
    {
        var entries = answer.histories.list ?? [];
        ListItem.Repeat(entries, (row, entry) =>
        {
            if (entry.enemy is { npc_id: > 0 } enemy && Hub.VersusRankNPCPartyParam.Find(party => party.Id == enemy.npc_id) is { } crew)
            {
                (entry.type, entry.enemyscore) = ((int)crew.RankMatchClass, crew.ViewPoint);
                enemy.name = crew.Name;
                enemy.lv = crew.Lv;
                enemy.unit = crew.LeaderUnit!;
                enemy.award = crew.AwardId;
            }
            Bind(row, entry.enemy);
            row.Get<ListItemEvents>()!.OnSelect = OnSelectItem;
        });
        if (entries.Length > 0) GameUtility.SetText(LastBattleDate, Written.Moment(TimeManager.FromUnixTime(entries.Max(static entry => entry.time_end))));
    }

    private void OnSelectItem(GameObject row)
    {
        if (DataSource.FindDataOfClass<FriendData>(row, null) is not { UID.Length: > 0 } other) return;
        GlobalVars.SelectedFriendID = other.FUID;
        FlowNode_Variable.Set("SelectUserID", other.UID);
        this.InParents<FlowNode_OnFriendSelect>()?.Selected();
    }
}

/// <summary>The season's ranking, and above it the player's own standing.</summary>
public class RankMatchRankingTab : RankMatchList
{
    /// <summary>Shows the unit by which others know the player: the one that is lent, or else the leader.</summary>
    public GameObject? PlayerUnit;
    public GameObject? ListItem;

    protected override void Start()
    {
        PlayerUnit.Show(Player.FindUnitDataByUniqueID(GlobalVars.SelectedSupportUnitUniqueID) ?? Player.FindUnitDataByUniqueID(Player.Partys[(int)PlayerPartyTypes.Normal].GetUnitUniqueID(0)));
        GameUtility.SetGameObjectActive(ListItem, false);
        Ask<ReqRankMatchRanking.Response>(new ReqRankMatchRanking(), answer => ListItem.Repeat(answer.rankings, static (row, entry) => Bind(row, entry.enemy)));
    }
}

/// <summary>What the season asks for. What can be collected stands first.</summary>
[Pin(0, "Refresh", PinTypes.Input), Pin(10, "Receive", PinTypes.Output)]
public class RankMatchMissionWindow : RankMatchList
{
    public RankMatchMissionItem? ListItem;

    private int mSeason;

    public override void Activated(int pinID) => Refresh();

    public void ReceiveReward(VersusRankMissionParam mission)
    {
        Player.RewardedRankMatchMission(mission.IName);
        var reward = new RewardData();
        foreach (var (type, iname, num) in Hub.GetVersusRankClassRewardList(mission.RewardId))
        {
            if (type == RewardType.Gold) reward.Gold = num;
            else if (type == RewardType.Coin) reward.Coin = num;
            else if (type == RewardType.Item && new ItemData() is var item && item.Setup(0, iname, num)) reward.Items.Add(item);
            else if (type is RewardType.Artifact or RewardType.Unit) reward.AddReward(GiftRecieveItemData.Of(iname, num));
        }
        GlobalVars.LastReward.Set(reward);
        Ask<Json_PlayerDataAll>(new ReqRankMatchMissionExec(mission.IName), answer =>
        {
            Answer.Merge(answer);
            Fire(10);
        }, Refresh);
    }

    protected override void Start()
    {
        GameUtility.SetGameObjectActive(ListItem, false);
        Refresh();
    }

    protected override void Update()
    {
        if (mSeason != Hub.RankMatchScheduleId) Refresh(); // another one has begun meanwhile
    }

    private void Refresh()
    {
        mSeason = Hub.RankMatchScheduleId;
        Ask<ReqRankMatchMission.Response>(new ReqRankMatchMission(), Show);
    }

    private void Show(ReqRankMatchMission.Response answer)
    {
        FlowNode_MP_API_RankMatchMissionProgress.Read(answer);
        var progress = answer.missionprogs ?? [];
        var open = Hub.GetVersusRankMissionList(Hub.RankMatchScheduleId).Select(mission => (Mission: mission, Progress: Array.Find(progress, entry => entry.iname == mission.IName)))
            .Where(static one => string.IsNullOrEmpty(one.Progress?.rewarded_at)).OrderByDescending(static one => one.Progress?.prog >= one.Mission.IVal);
        ListItem.Repeat(open, (row, one) => row.Initialize(this, one.Mission, one.Progress));
    }
}

/// <summary>A row that shows what something brings.</summary>
public class RankMatchClassListItem : Component
{
    /// <summary>The template of a reward's tile.</summary>
    public GameObject? RewardList;

    public void Show(string rewardId) => Show(GameManager.Instance.GetVersusRankClassRewardList(rewardId));

    public void Show(IEnumerable<VersusRankReward> rewards) =>
        RewardList.OrNull()?.ShowRewards(rewards.Select(static reward => (reward.Type.AsRaidReward(), reward.IName, reward.Num)));
}

public class RankMatchMissionItem : RankMatchClassListItem
{
    public GameObject? Completed, Count;
    public Button? GetRewardButton;

    private RankMatchMissionWindow? mWindow;

    public void Initialize(RankMatchMissionWindow window, VersusRankMissionParam mission, ReqRankMatchMission.MissionProgress? progress)
    {
        mWindow = window;
        DataSource.Bind(GameObject, mission);
        DataSource.Bind(GameObject, progress);
        bool isReached = progress?.prog >= mission.IVal;
        GameUtility.SetGameObjectActive(Completed, isReached);
        GameUtility.SetGameObjectActive(Count, !isReached);
        if (GetRewardButton) GetRewardButton!.Interactable = isReached;
        Show(mission.RewardId);
    }

    public void MissionComplate()
    {
        if (DataSource.FindDataOfClass<VersusRankMissionParam>(GameObject, null) is { } mission) mWindow.OrNull()?.ReceiveReward(mission);
    }
}

/// <summary>The classes of the season, and what each is worth at its end.</summary>
public class RankMatchClassList : Widget
{
    public RankMatchClassListItem? ListItem;

    protected override void Start() => ListItem.Repeat(Hub.GetVersusRankClassList(Hub.RankMatchScheduleId), static (row, rank) => row.Show(rank.RewardId));
}

/// <summary>The same for the ranks.</summary>
public class RankMatchRankingAward : Widget
{
    public RankMatchClassListItem? ListItem;

    protected override void Start() => ListItem.Repeat(Hub.GetVersusRankRankingRewardList(Hub.RankMatchScheduleId), static (row, band) => row.Show(band.RewardId));
}

/// <summary>What the season that has just ended has brought.</summary>
public class RankMatchSeasonRewardList : Widget
{
    public RankMatchClassListItem? ListItem;

    protected override void Start() => ListItem.OrNull()?.Show(GlobalVars.RankMatchSeasonReward.SelectMany(static rewards => rewards));
}
