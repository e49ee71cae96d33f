namespace VIDA;

/// <summary>The quests of the chosen chapter, one difficulty at a time.</summary>
[Pin(PIN_IN_NORMAL, "Normal", PinTypes.Input, 0)]
[Pin(PIN_IN_ELITE, "Elite", PinTypes.Input, 1)]
[Pin(PIN_IN_EXTRA, "Extra", PinTypes.Input, 2)]
[Pin(PIN_IN_LAST_DIFFICULTY, "Last difficulty", PinTypes.Input, 10)]
[Pin(PIN_IN_REFRESH, "Challenges", PinTypes.Input, 11)]
[Pin(PIN_OUT_STORY, "Story chosen", PinTypes.Output, 101)]
[Pin(PIN_OUT_KEY_IN_HAND, "Key in hand", PinTypes.Output, 102)]
[Pin(PIN_OUT_KEY_MISSING, "Key missing", PinTypes.Output, 103)]
[Pin(PIN_OUT_NOTHING_TO_PLAY, "Nothing to play", PinTypes.Output, 104)]
[Pin(PIN_OUT_DIFF_CHANGE_NORMAL, "Shows normal", PinTypes.Output, 110)]
[Pin(PIN_OUT_DIFF_CHANGE_HARD, "Shows elite", PinTypes.Output, 111)]
[Pin(PIN_OUT_DIFF_CHANGE_EXTRA, "Shows extra", PinTypes.Output, 112)]
[Pin(PIN_OUT_COMBATPOWERQUEST_LOCK, "Too weak", PinTypes.Output, 113)]
public partial class QuestListV2 : VIDA_ListBase, IFlowInterface, IWebHelp
{
    public const int PIN_IN_NORMAL = 0, PIN_IN_ELITE = 1, PIN_IN_EXTRA = 2, PIN_IN_LAST_DIFFICULTY = 10;
    public const int PIN_OUT_STORY = 101, PIN_OUT_KEY_IN_HAND = 102, PIN_OUT_KEY_MISSING = 103, PIN_OUT_NOTHING_TO_PLAY = 104;
    public const int PIN_IN_REFRESH = 11;
    public const int PIN_OUT_DIFF_CHANGE_NORMAL = 110;
    public const int PIN_OUT_DIFF_CHANGE_HARD = 111;
    public const int PIN_OUT_DIFF_CHANGE_EXTRA = 112;
    public const int PIN_OUT_COMBATPOWERQUEST_LOCK = 113;

    /// <summary>Where each list was scrolled to when a quest was chosen.</summary>
    private static readonly Dictionary<int, float> mScrollPosCache = [];

    public GameObject? ItemTemplate;
    public GameObject? SpecialQuestItem; // opens an elite quest
    public GameObject? ExtraQuestItem;
    public GameObject? ScenarioQuestItem;
    public GameObject? EliteQuestItem;
    public GameObject? EliteQuestDisAbleItem;
    public GameObject? StoryExtraQuestItem;
    public GameObject? StoryExtraQuestDisableItem;
    public GameObject? EventTemplateLimit;
    public GameObject? CombatPowerQuestItem;
    public GameObject? CombatPowerQuestLimitItem;
    public GameObject? NoLimitEliteQuestItem;
    public GameObject? NoLimitExtraQuestItem;
    public GameObject? DetailTemplate;

    public GameObject? BtnNormal;
    public GameObject? BtnElite;
    public GameObject? BtnExtra;
    public GameObject? BtnEliteBookmark;
    public GameObject? BtnUnitRanking;

    public bool Descending = true;
    public bool RefreshOnStart = true;
    public bool ShowAllQuests = true;
    public ScrollView? ScrollRect;
    public GameObject? AreaInfo;

    /// <summary>Under this number the place in the list is remembered; 0 for not at all.</summary>
    public int ListID;
    public GameObject? ChapterTimer;
    public GameObject? StoryExRestCount;
    public GameObject? BackButton;
    public GameObject? ChapterCount;
    public Label? ChapterCountText;
    public Label? ChapterCountLimit;

    private readonly Dictionary<string, GameObject?> mListItemTemplates = [];
    private GameObject? mDetailInfo;
    private GameObject? mExtraSystemMsg;
    private ChapterParam? mCurrentChapter;
    private List<QuestParam> mQuests = [];
    private QuestDifficulties mDifficultyFilter;
    private int mSetScrollPos;
    private float mNewScrollPos;
    private bool mIsQuestsRefreshed;

    private static GameManager Hub => GameManager.Instance;

    public void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_NORMAL or PIN_IN_ELITE or PIN_IN_EXTRA: ShowOrLeave((QuestDifficulties)pinID); break;
            case PIN_IN_LAST_DIFFICULTY: ShowOrLeave(PlayingDifficultiy()); break;
            case PIN_IN_REFRESH: CheckChapterState(); break;
            default: LeaveEmptyChapter(); break;
        }
    }

    /// <summary>The page that explains the chapter, if it has one.</summary>
    public bool GetHelpURL(out string url, out string title)
    {
        (url, title) = ("", "");
        if (mCurrentChapter is not { helpURL: { Length: > 0 } page } chapter) return false;
        (url, title) = (page, chapter.name);
        return true;
    }

    public QuestDifficulties PlayingDifficultiy() => Hub.FindQuest(GlobalVars.SelectedQuestID)?.difficulty ?? GlobalVars.QuestDifficulty;

    /// <summary>Shows a difficulty, or the next one that has quests. False when there is nothing at all.</summary>
    public bool Refresh(QuestDifficulties difficulty)
    {
        bool isRanking = GlobalVars.RankingQuestSelected;
        if (isRanking) (GlobalVars.RankingQuestSelected, mIsQuestsRefreshed) = (false, true);
        bool found = isRanking ? RefreshRankingQuests() : RefreshQuests();
        GameUtility.SetGameObjectActive(BackButton, !isRanking);
        if (!found) return false;

        QuestDifficulties[] wanted = difficulty switch
        {
            QuestDifficulties.Normal => [QuestDifficulties.Normal, QuestDifficulties.Elite, QuestDifficulties.Extra],
            QuestDifficulties.Elite => [QuestDifficulties.Elite, QuestDifficulties.Extra],
            QuestDifficulties.Extra => [QuestDifficulties.Extra],
            _ => [difficulty],
        };
        mDifficultyFilter = wanted.Where(ExistsQuest).DefaultIfEmpty(wanted.Length == 1 && difficulty > QuestDifficulties.Extra ? difficulty : QuestDifficulties.Normal).First();
        GlobalVars.QuestDifficulty = mDifficultyFilter;
        RefreshItems();
        RestoreScroll();
        RefreshButtons(mDifficultyFilter);
        HideLoneButton();
        GameUtility.SetGameObjectActive(StoryExRestCount, mDifficultyFilter == QuestDifficulties.Extra);
        FlowNode_GameObject.ActivateOutputLinks(this, PIN_OUT_DIFF_CHANGE_NORMAL + (int)mDifficultyFilter);
        return true;
    }

    /// <summary>Whether it has a row now.</summary>
    public bool Lists(QuestParam quest) => quest.difficulty == mDifficultyFilter && mQuests.Contains(quest);

    public bool ExistsQuest(QuestDifficulties difficulty) => mQuests.Exists(quest => quest.difficulty == difficulty);

    /// <summary>Whether an elite quest waits for this one.</summary>
    public bool HasEliteQuest(QuestParam quest) => Hub.mQuests.Exists(other => other.difficulty == QuestDifficulties.Elite && other.IsTargetOfConditionQuests(quest));

    public void RefreshButtons(QuestDifficulties difficulty)
    {
        if (!BtnNormal || !BtnElite || !BtnExtra) return;
        BtnNormal!.SetActive(difficulty == QuestDifficulties.Normal);
        BtnElite!.SetActive(difficulty == QuestDifficulties.Elite);
        BtnExtra!.SetActive(difficulty == QuestDifficulties.Extra);
        GameUtility.SetGameObjectActive(BtnEliteBookmark, true);
        GameUtility.SetGameObjectActive(BtnUnitRanking, true);
    }

    /// <summary>Leaves the chapter when it can't be tried any more, else shows how often it can.</summary>
    public void CheckChapterState()
    {
        if (Hub.FindArea(GlobalVars.SelectedChapter) is not { } chapter) return;
        if (chapter.CheckEnableChallange(out var limited)) ChangeChapterCountState(limited);
        else FlowNode_GameObject.ActivateOutputLinks(this, PIN_OUT_NOTHING_TO_PLAY);
    }

    public void ChangeChapterCountState(ChapterParam? chapter)
    {
        ChapterParam? limited = null;
        chapter?.CheckEnableChallange(out limited);
        int limit = limited?.ChallengeLimitCount() ?? 0;
        GameUtility.SetGameObjectActive(ChapterCount, limit > 0);
        if (limited is null) return;
        GameUtility.SetText(ChapterCountText, limited.challengeCount);
        GameUtility.SetText(ChapterCountLimit, limit);
    }

    public void RefreshChapterTimer()
    {
        if (!ChapterTimer) return;
        DataSource.Bind(ChapterTimer!, mCurrentChapter);
        var kind = mCurrentChapter?.GetKeyQuestType();
        ChapterTimer!.SetActive(mCurrentChapter is { } chapter && kind != KeyQuestTypes.Count && (kind == KeyQuestTypes.Timer ? chapter.key_end : chapter.end) > 0);
        GameParameter.UpdateAll(ChapterTimer);
    }

    protected override void Start()
    {
        base.Start();
        foreach (var template in new[]
                 {
                     ItemTemplate, SpecialQuestItem, ExtraQuestItem, DetailTemplate, ScenarioQuestItem, EliteQuestItem, EliteQuestDisAbleItem, StoryExtraQuestItem,
                     StoryExtraQuestDisableItem,
                 })
            if (template.OrNull()?.ActiveInHierarchy == true) template!.SetActive(false);
        if (RefreshOnStart && !mIsQuestsRefreshed)
        {
            RefreshQuests();
            GlobalVars.QuestDifficulty = mDifficultyFilter = QuestDifficulties.Normal;
            RefreshItems();
        }
        if (mCurrentChapter is { } chapter && chapter.IsKeyQuest() && !chapter.IsKeyUnlock(Network.GetServerTime())) AskForKey(chapter.CheckHasKeyItem());
        Hub.OnPlayerLvChange += RefreshItems;
    }

    protected override void Update()
    {
        if (mSetScrollPos > 0 && --mSetScrollPos == 0 && ScrollRect) ScrollRect!.VerticalPosition = mNewScrollPos;
    }

    protected override void OnDestroy()
    {
        if (GameManager.GetInstanceIfInitialized() is { } hub) hub.OnPlayerLvChange -= RefreshItems;
        base.OnDestroy();
    }

    private void ShowOrLeave(QuestDifficulties difficulty)
    {
        if (!Refresh(difficulty)) LeaveEmptyChapter();
    }

    private void LeaveEmptyChapter()
    {
        if (Hub.FindArea(GlobalVars.SelectedChapter)?.children is not { Count: > 0 }) FlowNode_GameObject.ActivateOutputLinks(this, PIN_OUT_NOTHING_TO_PLAY);
    }

    // Back from a quest that was won, the list stands where it stood.
    private void RestoreScroll()
    {
        if (!ScrollRect) return;
        ScrollRect!.NormalizedPosition = Vector2.One;
        if (HomeWindow.GetRestorePoint() != RestorePoints.QuestList || string.IsNullOrEmpty(GlobalVars.LastPlayedQuest) ||
            GlobalVars.LastQuestState != QuestStates.Cleared || !mScrollPosCache.Remove(ListID, out mNewScrollPos)) return;
        mSetScrollPos = 2;
        HomeWindow.SetRestorePoint(RestorePoints.Home);
    }

    private void HideLoneButton()
    {
        if (mQuests.Exists(quest => quest.difficulty != mDifficultyFilter)) return;
        if (mDifficultyFilter == QuestDifficulties.Extra)
        {
            GameUtility.SetGameObjectActive(BtnExtra, false);
        }
        else if (mDifficultyFilter == QuestDifficulties.Normal ? BtnNormal : BtnElite)
        {
            GameUtility.SetGameObjectActive(BtnEliteBookmark, false);
            GameUtility.SetGameObjectActive(BtnUnitRanking, true);
        }
    }

    private void AskForKey(bool hasKey)
    {
        if (hasKey)
        {
            GlobalVars.KeyQuestTimeOver = true;
            FlowNode_GameObject.ActivateOutputLinks(this, PIN_OUT_KEY_IN_HAND);
        }
        else
        {
            UIUtility.SystemMessage(LocalizedText.Get("sys.KEYQUEST_UNLOCK"), LocalizedText.Get("sys.KEYQUEST_AVAILABLE_CAUTION"), _ => OnCloseKeyQuest());
        }
    }

    private void OnCloseKeyQuest() => FlowNode_GameObject.ActivateOutputLinks(this, PIN_OUT_KEY_MISSING);
}
