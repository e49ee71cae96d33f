/*
 * Runs the screen of point events: choosing an event and a quest, and claiming rewards for the
 * player or the guild. Activated redraws everything from the current chapter and from Standing and
 * GuildStanding, which are set from outside, so fresh answers must be stored before the refresh
 * pin. Listeners added in Awake turn tabs into redraws or pins that ask for new standings. Claim
 * puts the reward names in SelectRewardList and then fires the pin for the page shown.
 * GlobalVars.SelectedChapter holds the chosen event.
 */
namespace VIDA;

/// <summary>Events in which victories earn points: the quests of one, its favourites, and the rewards on the way, one's own and the guild's.</summary>
[Pin(PIN_OPEN, "Open where the player was led", PinTypes.Input, 1)]
[Pin(PIN_REFRESH, "Refresh", PinTypes.Input, 11)]
[Pin(PIN_STANDING, "Another event is chosen", PinTypes.Output, 101)]
[Pin(PIN_GUILD, "The guild's standing is wanted", PinTypes.Output, 102)]
[Pin(PIN_CLAIM, "Claim the chosen rewards", PinTypes.Output, 121)]
[Pin(PIN_CLAIM_GUILD, "Claim the chosen rewards of the guild", PinTypes.Output, 122)]
[Pin(PIN_QUEST, "A quest is chosen", PinTypes.Output, 141)]
public class PointQuestManager : Screen, IWebHelp
{
    public const int PIN_OPEN = 1, PIN_REFRESH = 11, PIN_STANDING = 101, PIN_GUILD = 102, PIN_CLAIM = 121, PIN_CLAIM_GUILD = 122, PIN_QUEST = 141;

    public Label? About, Total, Rank, Bonuses, NoGuild;

    /// <summary>How long the event runs, if it ends.</summary>
    public Label? Period;
    public GameObject? EventTemplate, QuestTemplate, StepTemplate;
    public Button? mAllRewardButton;

    /// <summary>In the order of <see cref="QuestDifficulties"/>.</summary>
    public Toggle[] ButtonDifficulty = [];

    /// <summary>The player's own rewards, and the guild's.</summary>
    public Toggle[] mPageTabs = [];

    /// <summary>Shown while rewards wait, in the same order.</summary>
    public GameObject[] mRewardBadges = [];
    /// <summary>
    /// Set this before switching a difficulty tab from code, since the tab's listener compares
    /// against it.
    /// </summary>
    private QuestDifficulties mDifficulty;

    /// <summary>
    /// The numbers are those of the status field in the server's answer, which is cast straight to
    /// this type, so they must not be renumbered.
    /// </summary>
    public enum RewardStatus
    {
        NONE = 0,
        ACHIEVEMENT = 1,
        RECEIVED = 2,
    }

    /// <summary>Rewards can be fetched for some time after the last battle.</summary>
    public static ChapterParam[] Chapters =>
        DragonGodParam.IsOpenDragonGod() ? [.. Hub.mAreas.Where(static area => SectionParam.IsPointQuestSection(area.section))] : [];

    /// <summary>That which the player chose or was led to, or the first.</summary>
    public static ChapterParam? CurrentChapterParam => Chapters is { Length: > 0 } all
        ? Array.Find(all, static chapter => chapter.iname == GlobalVars.SelectedChapter) ?? all[0]
        : null;

    /// <summary>
    /// Starts as an empty answer, so before the first load the page shows 0 points, no rank and no
    /// badges.
    /// </summary>
    public ReqPointQuest.Response Standing { get; set; } = new();
    public ReqPointQuestGuild.Response GuildStanding { get; set; } = new();
    /// <summary>
    /// Replaced by Claim just before its pin fires, and left empty when nothing can be claimed.
    /// </summary>
    public string[] SelectRewardList { get; private set; } = [];

    private bool IsGuildPage => mPageTabs[1].IsOn;
    /// <summary>
    /// Follows the open page, so claiming and sorting work on the player's or the guild's rewards
    /// without being told which.
    /// </summary>
    private JSON_PointQuestRewardStatusData[] Statuses => (IsGuildPage ? GuildStanding.reward_statuses : Standing.reward_statuses) ?? [];

    /// <summary>
    /// A missing reward gives no gifts, and entries that make no gift are dropped.
    /// </summary>
    public static IEnumerable<GiftRecieveItemData> GiftsOf(PointQuestEventRewardParam? reward) => (reward?.Rewards ?? [])
        .Select(static one => MapEvents.Gift((int)one.ItemType, one.ItemIname, one.ItemNum)).OfType<GiftRecieveItemData>();

    /// <summary>What was claimed, for the window of gifts.</summary>
    public static void Publish(JSON_PointQuestRewardData[]? rewards) =>
        GlobalVars.LastReward.Set(MapEvents.Bundle((rewards ?? []).Select(static one => (RaidRewardType)one.item_itype switch
        {
            RaidRewardType.Gold => new Json_Gift { gold = one.item_num },
            RaidRewardType.Coin => new Json_Gift { coin = one.item_num },
            _ => new Json_Gift { iname = one.item_iname, num = one.item_num },
        })));

    /// <summary>
    /// Does nothing when no event is open or the chapter has no point event data.
    /// </summary>
    public override void Activated(int pinID)
    {
        if (CurrentChapterParam is not { } chapter || PointQuestEventParam.GetPointQuestEventParam(chapter.iname) is not { } param) return;
        if (pinID == PIN_OPEN)
        {
            // Back from a battle or led here by a mission, the player is at that quest's place.
            if (Hub.FindQuest(GlobalVars.SelectedQuestID) is { } last && last.ChapterID == chapter.iname) mDifficulty = last.difficulty;
            // The difficulty is already set, so the listener from Awake finds no change and
            // returns; the quests are drawn once, further down.
            ButtonDifficulty[(int)mDifficulty].IsOn = true;
        }
        // CurrentChapterParam may have fallen back to the first event; storing it makes that the
        // choice from here on.
        GlobalVars.SelectedChapter.Set(chapter.iname);
        EventTemplate.Choices(Chapters, ChooseEvent);
        foreach (var (tab, one) in EventTemplate.Copies().Zip(Chapters))
        {
            tab.InChildren<Label>()!.Text = one.name;
            tab.Transform.Find("Chosen")?.GameObject.SetActive(one == chapter);
        }
        GameUtility.SetText(About, chapter.expr);
        GameUtility.SetText(Bonuses, string.Join("   ", param.Bonuses.Select(static bonus => $"{NameOf(bonus)} +{bonus.Rate}%")));
        // Judged by the first quest alone. An event without quests or without a period shows
        // nothing, a running one its time left, and one whose battles are not open the resting
        // text.
        GameUtility.SetText(Period, chapter.quests is not [{ IsJigen: true } first, ..] ? ""
            : first.IsDateUnlock() ? LocalizedText.Get("sys.POINTS_ENDS", Written.Left(TimeSpan.FromSeconds(first.end - Network.GetServerTime())))
            : LocalizedText.Get("sys.POINTS_RESTS"));
        Period.OrNull()?.GameObject.SetActive(Period!.Text.Length > 0);
        ShowQuests(chapter);
        ShowRewards(param);
    }

    /// <summary>
    /// The result is false when there is no address, which also covers having no current event.
    /// </summary>
    public bool GetHelpURL(out string url, out string title)
    {
        var param = PointQuestEventParam.GetPointQuestEventParam(CurrentChapterParam?.iname);
        (url, title) = (param?.WebviewUrl ?? "", param?.WebviewTitle ?? "");
        return url != "";
    }

    /// <summary>
    /// Writes into the present Standing, so replacing that object afterwards loses these flags. The
    /// badges follow at the next redraw.
    /// </summary>
    public void SetRewardInfo(int isReward, int isGuildReward) => (Standing.is_reward, Standing.is_guild_reward) = (isReward, isGuildReward);

    /// <summary>
    /// Passes every step of the page; Claim keeps those that are due.
    /// </summary>
    public void OnAllRewardButton() => Claim(Statuses.Select(static step => step.iname));

    protected override void Awake()
    {
        foreach (var (i, tab) in ButtonDifficulty.Index())
        {
            tab.Changed.Add(on =>
            {
                // Ignores the tab being switched off and a tab for the difficulty already shown,
                // so one change draws the quests once.
                if (!on || mDifficulty == (QuestDifficulties)i || CurrentChapterParam is not { } chapter) return;
                mDifficulty = (QuestDifficulties)i;
                ShowQuests(chapter);
            });
        }
        mPageTabs[0].Changed.Add(on => Turn(on, PIN_STANDING));
        mPageTabs[1].Changed.Add(on => Turn(on, PIN_GUILD));

        void Turn(bool on, int pin)
        {
            // Turning a page switches one tab off and another on; reacting to the latter alone
            // asks for one standing.
            if (on) Fire(pin);
        }
    }

    private static string? NameOf(PointQuestEventBonuses bonus) =>
        bonus.Type == PointQuestBonusPartyType.Unit ? Hub.MasterParam.GetUnitParam(bonus.Iname).name : Hub.MasterParam.GetConceptCardParam(bonus.Iname)?.name;

    /// <summary>
    /// A quest needs both its period and its prerequisites; Choose works out afterwards which to
    /// name.
    /// </summary>
    private static bool IsOpen(QuestParam quest) => quest.IsDateUnlock() && Hub.Player.IsQuestAvailable(quest);

    private void ChooseEvent(ChapterParam chapter)
    {
        // In the assignment below the difficulty is written before the tab, so the tab's listener
        // sees no change and does not draw quests that the coming refresh will draw.
        GlobalVars.SelectedChapter.Set(chapter.iname);
        (mDifficulty, ButtonDifficulty[0].IsOn) = (QuestDifficulties.Normal, true);
        // From the guild's page, switching to the first tab fires PIN_STANDING through its
        // listener; firing it here as well would ask twice.
        if (IsGuildPage) mPageTabs[0].IsOn = true;
        else Fire(PIN_STANDING);
    }

    private void ShowQuests(ChapterParam chapter)
    {
        // A difficulty without quests in this event loses its tab.
        foreach (var (i, tab) in ButtonDifficulty.Index()) tab.GameObject.SetActive(chapter.quests.Exists(quest => quest.difficulty == (QuestDifficulties)i));
        var quests = chapter.quests.FindAll(quest => quest.difficulty == mDifficulty);
        QuestTemplate.Choices(quests, Choose);
        foreach (var (card, quest) in QuestTemplate.Copies().Select(static row => row.Get<ChapterCard>()!).Zip(quests))
        {
            card.Show(quest);
            GameUtility.SetGameObjectActive(card.Lock, !IsOpen(quest));
            // A quest without a recorded best shows 0.
            GameUtility.SetText(card.Tries, LocalizedText.Get("sys.POINTS_BEST", Standing.best_points?.FirstOrDefault(best => best.qid == quest.iname)?.best_point ?? 0));
        }
    }

    private void ShowRewards(PointQuestEventParam param)
    {
        bool ofGuild = IsGuildPage, hasGuild = Hub.Player.IsGuildAssign;
        // Both values stay null until a standing is known: points then show as 0, and the rank,
        // for which null > 0 is false, stays blank.
        var (points, rank) = ofGuild ? (GuildStanding.guild_info?.total_point, GuildStanding.guild_info?.rank) : (Standing.my_info?.total_point, Standing.my_info?.rank);
        GameUtility.SetText(Total, $"{points ?? 0:N0}");
        GameUtility.SetText(Rank, rank > 0 ? LocalizedText.Get("sys.POINTS_RANK", rank) : "");
        GameUtility.SetGameObjectActive(NoGuild, ofGuild && !hasGuild);
        // Both badges come from the player's own standing, whichever page is open, so the guild's
        // badge can show before that page is visited.
        GameUtility.SetGameObjectActive(mRewardBadges[0], Standing.is_reward != 0);
        GameUtility.SetGameObjectActive(mRewardBadges[1], Standing.is_guild_reward != 0);
        StepTemplate.ClearCopies();
        var steps = PointQuestTotalRewardParam.GetPointQuestTotalRewardParam(ofGuild ? param.GuildTotalRewardIname : param.TotalRewardIname)?.Rewards ?? [];
        // Due rewards come first, then those not yet reached, then those received. The sort is
        // stable, so each group keeps the order of the data: statuses 2, 1, 0, 1 become 1, 1, 0,
        // 2. On the guild's page a player without a guild gets no steps.
        foreach (var step in steps.Where(_ => !ofGuild || hasGuild).OrderBy(step => StatusOf(step.Reward) switch { RewardStatus.ACHIEVEMENT => 0, RewardStatus.NONE => 1, _ => 2 }))
        {
            var status = StatusOf(step.Reward);
            // A click on a step that is not due does nothing, because Claim filters it out.
            StepTemplate!.AddChoice(step, _ => Claim([step.Reward])).Get<EventRewardStep>()!
                .Show(LocalizedText.Get("sys.POINTS_STEP", step.Point), GiftsOf(PointQuestEventRewardParam.GetPointQuestEventRewardParam(step.Reward)), status == RewardStatus.ACHIEVEMENT, status == RewardStatus.RECEIVED);
        }
        GameUtility.SetButtonIntaractable(mAllRewardButton, Array.Exists(Statuses, static step => step.status == (int)RewardStatus.ACHIEVEMENT));
    }

    /// <summary>
    /// A reward that the answer does not mention counts as 0, NONE.
    /// </summary>
    private RewardStatus StatusOf(string reward) => (RewardStatus)(Array.Find(Statuses, step => step.iname == reward)?.status ?? 0);

    private void Choose(QuestParam quest)
    {
        if (!IsOpen(quest))
        {
            // Names the quests to be won first; when there are none to name, the period is given
            // as the reason.
            string before = quest.NamesBefore;
            UIUtility.SystemMessage(before.Length > 0 ? LocalizedText.Get("sys.EVENT_MAP_LOCKED", before) : LocalizedText.Get("sys.QUEST_PERIOD_END"), null);
            return;
        }
        GlobalVars.SelectedQuestID = quest.iname;
        Fire(PIN_QUEST);
    }

    private void Claim(IEnumerable<string> rewards)
    {
        // The list is complete before the pin fires, since the request is to be made from it.
        // Filtering here serves the single step and the button for all alike.
        SelectRewardList = [.. rewards.Where(reward => StatusOf(reward) == RewardStatus.ACHIEVEMENT)];
        if (SelectRewardList.Length > 0) Fire(IsGuildPage ? PIN_CLAIM_GUILD : PIN_CLAIM);
    }
}
