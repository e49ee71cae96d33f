/*
 * Shows the reward steps of the current point event and asks for claims through the output pins.
 * Activation and the tabs lead to Refresh, which reads the page from the toggles, matches the
 * event's steps with the claim statuses by reward name and rebuilds the list. The claim buttons go
 * through OnRewardButton, which stores the chosen names before it fires, so that a handler of the
 * pin can fetch them with GetSelectRewardArray. The page of the guild relies on
 * PointQuestManager.GuildStanding being filled before Refresh runs.
 */
namespace VIDA;

/// <summary>The rewards on the way of a point event, on a page for the player's own and one for the guild's.</summary>
[Pin(PIN_INPUT_REFRESH, "Refresh", PinTypes.Input, 11)]
[Pin(PIN_INPUT_INIT, "Initialize", PinTypes.Input, 99)]
[Pin(PIN_OUTPUT_GET_PORT_INFO, "The guild's standing is wanted", PinTypes.Output, 101)]
[Pin(PIN_OUTPUT_REWARD_PERSON, "Claim the chosen rewards", PinTypes.Output, 121)]
[Pin(PIN_OUTPUT_REWARD_PORT, "Claim the chosen rewards of the guild", PinTypes.Output, 122)]
public class PointQuestReward : Screen
{
    public const int PIN_INPUT_REFRESH = 11, PIN_INPUT_INIT = 99, PIN_OUTPUT_GET_PORT_INFO = 101, PIN_OUTPUT_REWARD_PERSON = 121, PIN_OUTPUT_REWARD_PORT = 122;

    /// <summary>
    /// The template from which Refresh makes one copy for each step.
    /// </summary>
    public GameObject? mTempObject;

    /// <summary>Says that there is something to be had in a guild.</summary>
    public GameObject? mIndependentCover;
    public Button? mAllRewardButton;
    public PointQuestRewardMineInfo? mMinePointInfo;
    public PointQuestRewardPortInfo? mPortPointInfo;

    /// <summary>By <see cref="RewardPage"/>.</summary>
    public Toggle[] mPageTabs = [];

    /// <summary>
    /// Holds the names of the latest claim and is replaced at each press, with an empty array if
    /// nothing could be claimed.
    /// </summary>
    private string[] SelectRewardList = [];

    public enum RewardPage { PERSON, PORT }

    /// <summary>
    /// Read from the toggle each time, so there is no second state to keep in step; unless the
    /// guild's tab is on, the page is PERSON.
    /// </summary>
    private RewardPage CurrentRewardPage => mPageTabs[(int)RewardPage.PORT].IsOn ? RewardPage.PORT : RewardPage.PERSON;

    private PointQuestRewardStatus[] RewardStatusList =>
        CurrentRewardPage == RewardPage.PORT ? PointQuestRewardStatus.ListOf(PointQuestManager.GuildStanding.reward_statuses) : PointQuestManager.RewardStatusList;

    public string[] GetSelectRewardArray() => SelectRewardList;

    public override void Activated(int pinID)
    {
        // The tab has to be set before Refresh, which reads the page from it. Either input pin
        // then redraws.
        if (pinID == PIN_INPUT_INIT) mPageTabs[(int)RewardPage.PERSON].IsOn = true;
        Refresh();
    }

    public void OnAllRewardButton() => OnRewardButton(RewardStatusList);

    protected override void Awake()
    {
        foreach (var tab in mPageTabs) tab.Changed.Add(OnTabToggle);
    }

    /// <summary>The guild's standing has to be asked for first.</summary>
    private void OnTabToggle(bool isOn)
    {
        // The handler hangs on every tab, so a switch can also report the tab that goes off;
        // acting on that one would ask or draw twice.
        if (!isOn) return;
        // Nothing is drawn here for the guild: the page is redrawn when the graph activates the
        // screen again.
        if (CurrentRewardPage == RewardPage.PORT) Fire(PIN_OUTPUT_GET_PORT_INFO);
        else Refresh();
    }

    /// <summary>What can be claimed stands first, and what the player has had last.</summary>
    private void Refresh()
    {
        // Without a known event the screen stays as it was.
        if (PointQuestEventParam.GetPointQuestEventParam(PointQuestChapterManager.CurrentChapterParam?.iname) is not { } param) return;
        // A player without a guild gets the cover and an empty list, but only on the guild's page.
        bool ofGuild = CurrentRewardPage == RewardPage.PORT, isIndependent = ofGuild && !Player.IsGuildAssign;
        mMinePointInfo!.GameObject.SetActive(!ofGuild);
        mPortPointInfo!.GameObject.SetActive(ofGuild && !isIndependent);
        if (ofGuild) mPortPointInfo.Setup(PointQuestManager.GuildStanding.guild_info);
        else mMinePointInfo.Setup(PointQuestManager.PointQuestPlayerInfo);
        GameUtility.SetGameObjectActive(mIndependentCover, isIndependent);

        var statuses = RewardStatusList;
        // A step without a status is left out. The sort is stable, so steps of equal standing keep
        // the order of the event: with 100 received, 200 claimable and 300 not reached, the list
        // reads 200, 300, 100.
        var steps = from step in PointQuestTotalRewardParam.GetPointQuestTotalRewardParam(ofGuild ? param.GuildTotalRewardIname : param.TotalRewardIname)?.Rewards ?? []
                    let status = Array.Find(statuses, status => status.Iname == step.Reward)
                    where status is not null && !isIndependent
                    orderby status.IsAchievement ? 0 : status.IsReceived ? 2 : 1
                    select (step, status);
        // Rows of the last drawing go first, or each refresh would add to them.
        mTempObject.ClearCopies();
        foreach (var (step, status) in steps)
        {
            // Each row hands over only its own status, and OnRewardButton drops it if it can't be
            // claimed.
            mTempObject!.AddChoice(step, _ => OnRewardButton([status])).Get<EventRewardStep>()!
                .Show(LocalizedText.Get("sys.POINTS_STEP", step.Point), PointQuestManager.GiftsOf(PointQuestEventRewardParam.GetPointQuestEventRewardParam(step.Reward)), status.IsAchievement, status.IsReceived);
        }
        // Looks at the same statuses that OnAllRewardButton sends, not at the rows drawn.
        GameUtility.SetButtonIntaractable(mAllRewardButton, Array.Exists(statuses, static status => status.IsAchievement));
    }

    private void OnRewardButton(PointQuestRewardStatus[] rewards)
    {
        // Received and unreached rewards are filtered out here, so an empty result fires no pin.
        SelectRewardList = [.. rewards.Where(static reward => reward.IsAchievement).Select(static reward => reward.Iname)];
        if (SelectRewardList.Length > 0) Fire(CurrentRewardPage == RewardPage.PORT ? PIN_OUTPUT_REWARD_PORT : PIN_OUTPUT_REWARD_PERSON);
    }
}

/// <summary>The player with the points of all battles.</summary>
public class PointQuestRewardMineInfo : Component
{
    public GameObject? mUnitIcon;
    public Label? mUserLevelText, mNameText, mPointCountText, mRankText;

    public void Setup(PointQuestPlayerInfoData info)
    {
        mUnitIcon.Show(info.Unit);
        GameUtility.SetText(mNameText, info.Name);
        GameUtility.SetText(mUserLevelText, LocalizedText.Get("sys.POINTS_LEVEL", info.Level));
        GameUtility.SetText(mPointCountText, info.TotalPoint);
        // A rank of 0 or less empties the text, so that an earlier rank doesn't stay on show.
        GameUtility.SetText(mRankText, info.Rank > 0 ? LocalizedText.Get("sys.POINTS_RANK", info.Rank) : "");
    }
}

/// <summary>The player's guild with the points of all members.</summary>
public class PointQuestRewardPortInfo : Component
{
    public Image? mGuildSymbol;
    public Label? mGuildNameText, mGuildLevelText, mGuildPointText, mRankText;

    /// <summary>Hands the guild's number to the window about it.</summary>
    public SerializeValueBehaviour? mInfoParams;

    public void Setup(JSON_PointQuestGuildInfoData? guild)
    {
        // Without a guild the fields keep what they showed; Refresh hides this panel for a player
        // who has none.
        if (guild is null) return;
        mInfoParams.OrNull()?.list.SetField(GuildSVB_Key.GUILD_ID, guild.id);
        GuildManager.ShowEmblem(mGuildSymbol, guild.award_id);
        GameUtility.SetText(mGuildNameText, guild.name);
        GameUtility.SetText(mGuildLevelText, LocalizedText.Get("sys.POINTS_LEVEL", guild.level));
        GameUtility.SetText(mGuildPointText, guild.total_point);
        GameUtility.SetText(mRankText, guild.rank > 0 ? LocalizedText.Get("sys.POINTS_RANK", guild.rank) : "");
    }
}
