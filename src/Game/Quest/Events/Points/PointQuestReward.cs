/*
 * Lists an event's reward steps and lets the finished ones be claimed, for the player or the guild
 * by which tab is on. Activated redraws the page from the standings that PointQuestManager holds,
 * whichever pin calls it. The guild's tab first fires pin 101, and a refresh must follow once the
 * standing is there. Claim fills SelectRewardList and then fires the pin of the page, so the list
 * is ready for whoever acts on the pin.
 */
using Status = VIDA.PointQuestManager.RewardStatus;

namespace VIDA;

/// <summary>The rewards on the way of a point event, on a page for the player's own and one for the guild's.</summary>
[Pin(PIN_INPUT_REFRESH, "Refresh", PinTypes.Input, 11)]
[Pin(PIN_INPUT_INIT, "Open at the player's own", PinTypes.Input, 99)]
[Pin(PIN_OUTPUT_GET_PORT_INFO, "The guild's standing is wanted", PinTypes.Output, 101)]
[Pin(PIN_OUTPUT_REWARD_PERSON, "Claim the chosen rewards", PinTypes.Output, 121)]
[Pin(PIN_OUTPUT_REWARD_PORT, "Claim the chosen rewards of the guild", PinTypes.Output, 122)]
public class PointQuestReward : Screen
{
    public const int PIN_INPUT_REFRESH = 11, PIN_INPUT_INIT = 99, PIN_OUTPUT_GET_PORT_INFO = 101, PIN_OUTPUT_REWARD_PERSON = 121, PIN_OUTPUT_REWARD_PORT = 122;

    public Label? Total, Rank, NoGuild;
    public GameObject? mTempObject;
    public Button? mAllRewardButton, mPortDetailButton;

    /// <summary>The player's own rewards, and the guild's.</summary>
    public Toggle[] mPageTabs = [];

    /// <summary>Hands the guild's number to the window about it.</summary>
    public SerializeValueBehaviour? mInfoParams;

    /// <summary>
    /// Replaced on each Claim, also by an empty list when nothing can be claimed.
    /// </summary>
    public string[] SelectRewardList { get; private set; } = [];

    private bool IsGuildPage => mPageTabs[1].IsOn;
    /// <summary>
    /// Follows the open tab, so StatusOf, Claim and the button for all rewards judge by the page in
    /// view.
    /// </summary>
    private JSON_PointQuestRewardStatusData[] Statuses => (IsGuildPage ? PointQuestManager.GuildStanding.reward_statuses : PointQuestManager.Standing.reward_statuses) ?? [];

    public override void Activated(int pinID)
    {
        if (PointQuestEventParam.GetPointQuestEventParam(PointQuestChapterManager.CurrentChapterParam?.iname) is not { } param) return;
        // Comes before the page is read below, so that the player's own page is the one drawn.
        if (pinID == PIN_INPUT_INIT) mPageTabs[0].IsOn = true;
        bool ofGuild = IsGuildPage, hasGuild = Player.IsGuildAssign;
        var (mine, guild) = (PointQuestManager.Standing.my_info, PointQuestManager.GuildStanding.guild_info);
        var (points, rank) = ofGuild ? (guild?.total_point, guild?.rank) : (mine?.total_point, mine?.rank);
        GameUtility.SetText(Total, Written.Number(points ?? 0));
        GameUtility.SetText(Rank, rank > 0 ? LocalizedText.Get("sys.POINTS_RANK", rank) : "");
        GameUtility.SetGameObjectActive(NoGuild, ofGuild && !hasGuild);
        GameUtility.SetGameObjectActive(mPortDetailButton, ofGuild && guild is not null);
        if (guild is not null) mInfoParams.OrNull()?.list.SetField(GuildSVB_Key.GUILD_ID, guild.id);
        mTempObject.ClearCopies();
        var steps = PointQuestTotalRewardParam.GetPointQuestTotalRewardParam(ofGuild ? param.GuildTotalRewardIname : param.TotalRewardIname)?.Rewards ?? [];
        // Claimable steps come first, then those not reached, received ones last. OrderBy is
        // stable, so equals keep the table's order: received A, claimable B, unreached C,
        // claimable D become B, D, C, A. On the guild's page a player without a guild gets none.
        foreach (var step in steps.Where(_ => !ofGuild || hasGuild).OrderBy(step => StatusOf(step.Reward) switch { Status.ACHIEVEMENT => 0, Status.NONE => 1, _ => 2 }))
        {
            var status = StatusOf(step.Reward);
            // Claim checks the status again, so choosing a step that cannot be claimed fires
            // nothing.
            mTempObject!.AddChoice(step, _ => Claim([step.Reward])).Get<EventRewardStep>()!
                .Show(LocalizedText.Get("sys.POINTS_STEP", step.Point), PointQuestManager.GiftsOf(PointQuestEventRewardParam.GetPointQuestEventRewardParam(step.Reward)), status == Status.ACHIEVEMENT, status == Status.RECEIVED);
        }
        GameUtility.SetButtonIntaractable(mAllRewardButton, Array.Exists(Statuses, static step => step.status == (int)Status.ACHIEVEMENT));
    }

    public void OnAllRewardButton() => Claim(Statuses.Select(static step => step.iname));

    protected override void Awake()
    {
        mPageTabs[0].Changed.Add(on =>
        {
            if (on) Activated(PIN_INPUT_REFRESH);
        });
        mPageTabs[1].Changed.Add(on =>
        {
            if (on) Fire(PIN_OUTPUT_GET_PORT_INFO);
        });
    }

    /// <summary>
    /// A reward that the statuses lack counts as value 0.
    /// </summary>
    private Status StatusOf(string reward) => (Status)(Array.Find(Statuses, step => step.iname == reward)?.status ?? 0);

    private void Claim(IEnumerable<string> rewards)
    {
        SelectRewardList = [.. rewards.Where(reward => StatusOf(reward) == Status.ACHIEVEMENT)];
        if (SelectRewardList.Length > 0) Fire(IsGuildPage ? PIN_OUTPUT_REWARD_PORT : PIN_OUTPUT_REWARD_PERSON);
    }
}
