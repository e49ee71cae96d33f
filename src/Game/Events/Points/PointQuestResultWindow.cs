/*
 * Builds the rows and sums of a point result and leaves it to the states in the other half of the
 * class to reveal them. After a battle, Start takes the result from SceneBattle and
 * CreatePointList makes the rows. For skipped runs SkipSetUp does this work beforehand, and
 * mIsInitDispEnd then keeps Start from doing it again. Both ways pass through InitialSetUp, which
 * blanks the sums, hides the buttons and starts the state machine. Rows are created hidden and
 * collected in mListItem, whose order is the order of appearance.
 */
namespace VIDA;

/// <summary>How points came about: groups that appear one by one and open to show their parts, then the sums that count up.</summary>
[Pin(PIN_INPUT_INIT_ANIM_END, "The window is open", PinTypes.Input, 1)]
[Pin(PIN_INPUT_ANIM_SKIP, "Hurry", PinTypes.Input, 2)]
public partial class PointQuestResultWindow : Screen
{
    public const string Path = "UI/TallyScore";
    public const int PIN_INPUT_INIT_ANIM_END = 1, PIN_INPUT_ANIM_SKIP = 2;

    /// <summary>
    /// Ends of text keys that TextOf completes, here to "sys.POINTQUEST_RESULT_UNIT_PT". The
    /// spelling has to match the text table.
    /// </summary>
    private const string Points = "UNIT_PT", Percent = "UNIT_PARCENT";

    /// <summary>Shows who led the party.</summary>
    public GameObject? CharacterImage;
    public PointQuestResultListItem? DetailListItem;
    public PointQuestResultSubListItem? SubListItem;
    public ScrollView? DetailScrollRect;

    /// <summary>Silent while rows appear.</summary>
    public ScrollRectSound? SRSound;

    /// <summary>What the share of every group starts from.</summary>
    public int AddDefaultParcent = 100;

    /// <summary>The points of this battle, with the most that the quest has brought.</summary>
    public GameObject? QuestPointObj, QuestHighScoreBadge;
    public Label? QuestPoint, QuestHighScorePoint;

    /// <summary>The points of the event's round, with the most that a round has brought.</summary>
    public GameObject? CumulativePointObj, CumulativeHighScoreBadge, CumulativeHighScorePointObj;
    public Label? CumulativePoint, CumulativeHighScorePoint;
    /// <summary>
    /// Both in seconds of unscaled time: the pause before each row, and how long a sum counts up.
    /// </summary>
    public float MissionItemAnimInterval = 0.1f, CountUpTime = 0.8f;

    /// <summary>The states in which sums and badges have come to rest.</summary>
    public string PointIntoEndState = "", HighScoreEndState = "", CumulativeIntoEndState = "", CumulativeHighScoreEndState = "";

    /// <summary>The second leads to what earns points in the quest.</summary>
    public GameObject? WindowCloseButton, PointQuestMissionWindowButton, SkipButton;

    /// <summary>
    /// Holds the groups but not their lists of parts, so the states reveal the groups alone.
    /// </summary>
    private readonly List<PointQuestResultListItem> mListItem = [];
    private StateMachine<PointQuestResultWindow>? mStateMachine;
    /// <summary>
    /// Null when there is no battle scene or it has no result; the states check for that.
    /// </summary>
    private Json_PointQuestResult? mResultData;
    private bool mIsInitDispEnd, mIsInitAnimEnd, mIsUseSkipTicket;

    public override void Activated(int pinID)
    {
        // Only noted here; State_StartWait looks at it in its next update. So the signal may come
        // before the state machine exists.
        if (pinID == PIN_INPUT_INIT_ANIM_END) mIsInitAnimEnd = true;
        else if (pinID == PIN_INPUT_ANIM_SKIP) mStateMachine?.Command(State_MissonAnim.SKIP);
    }

    /// <summary>For runs that were skipped. To be called before the window first shows.</summary>
    public void SkipSetUp(UnitData? leader, Json_PointQuestResult result, int runs)
    {
        // Must be set before InitialSetUp, which reads it to hide the best of a round.
        mIsUseSkipTicket = true;
        InitialSetUp(leader, result);
        // The average of a run, rounded down: 1000 points in 3 runs give 333. Zero runs give 0 and
        // avoid a division by zero.
        CreateDetailItem("USE_SKIP_TICKET", runs > 0 ? result.this_time / runs : 0, Points);
        Add(row => row.SetUpSkipItem($"× {runs}"));
    }

    protected override void Start()
    {
        // SkipSetUp has already filled the window, and going on would replace its result and state
        // machine.
        if (mIsInitDispEnd) return;
        var scene = SceneBattle.Instance.OrNull();
        // With no scene both values are null. The window still runs through its states and so
        // reaches the close button, with no rows.
        InitialSetUp(scene?.Battle?.Leader?.UnitData, scene?.PointQuestResult);
        if (mResultData is not null) CreatePointList(mResultData);
    }

    protected override void Update() => mStateMachine?.Update();

    /// <summary>Notices have waited, so as not to lie on the sums.</summary>
    protected override void OnDestroy() => FlowNode_NotifyStatus.NotifyEnable();

    private static string TextOf(string key) => LocalizedText.Get("sys.POINTQUEST_RESULT_" + key);

    private void InitialSetUp(UnitData? leader, Json_PointQuestResult? result)
    {
        (mResultData, mIsInitDispEnd) = (result, true);
        if (CharacterImage)
        {
            CharacterImage!.SetActive(leader is not null);
            DataSource.Bind(CharacterImage, leader);
            GameParameter.UpdateAll(CharacterImage);
        }
        // A blank result clears the labels and badges, so that the real sums are not given away
        // before they count up.
        ShowPoints(new());
        GameUtility.SetGameObjectActive(CumulativeHighScorePointObj, !mIsUseSkipTicket);
        // State_AnimEnd brings this button back.
        GameUtility.SetGameObjectActive(WindowCloseButton, false);
        GameUtility.SetGameObjectActive(PointQuestMissionWindowButton, false);
        mStateMachine = new(this);
        // Started last, when the result that the states read is in place.
        mStateMachine.GotoState<State_StartWait>();
    }

    private void ShowPoints(Json_PointQuestResult result)
    {
        GameUtility.SetText(QuestPoint, result.this_time);
        GameUtility.SetText(QuestHighScorePoint, LocalizedText.Get("sys.POINTS_BEST", result.best));
        GameUtility.SetText(CumulativePoint, result.total);
        GameUtility.SetText(CumulativeHighScorePoint, LocalizedText.Get("sys.POINTS_BEST_ROUND", result.event_best));
        GameUtility.SetGameObjectActive(QuestHighScoreBadge, result.is_best_updated == 1);
        GameUtility.SetGameObjectActive(CumulativeHighScoreBadge, result.is_event_best_updated == 1);
    }

    /// <summary>
    /// Creates the groups in the order in which they will appear. Points are plain sums, while
    /// shares are percentages on top of AddDefaultParcent.
    /// </summary>
    private void CreatePointList(Json_PointQuestResult result)
    {
        if (result.win > 0) CreateDetailItem("BATTLE_WIN", result.win, Points);
        // Covers a missing list as well as an empty one, and neither gets a row.
        if (result.missions is { Length: > 0 } missions)
        {
            CreateDetailItem("MISSION_CLEAR", missions.Sum(static mission => mission.point), Points,
                [.. missions.Select(static mission => (GameUtility.ComposeQuestBonusObjectiveText(new() { Type = (EMissionType)mission.type, TypeParam = mission.val ?? "" }), mission.point))]);
        }
        AddShares("TEAM_BOUNS", ("DESIGNATION_ELEMENT", result.sel_elem), ("UNIFICATION_ELEMENT", result.elem), ("UNIFICATION_ARTIFACT", result.artifact),
            ("UNIFICATION_SEX", result.sex), ("UNIFICATION_BIRTH", result.birth));
        AddShares("ORGANIZATION_BOUNS", ("UNIT_BOUNS", result.unit_bonus), ("CONCEPTCARD_BOUNS", result.concept_bonus));
        AddShares("ORGANIZATION_NUM_BOUNS", ("UNIT_NUM_BOUNS", result.party_num), ("DEAD_NUM_BOUNS", result.dead_num));
        // Has no parts to open. With the default of 100, an action_num of -20 shows 80.
        if (result.action_num != 0) CreateDetailItem("ACTION_NUM_BOUNS", result.action_num + AddDefaultParcent, Percent);
    }

    private void AddShares(string group, params (string Key, int Percent)[] shares)
    {
        // Shares of zero are left out, negative ones stay. With the default of 100, shares of 30,
        // 0 and -10 give a group of 120 with two parts. Shares of 10 and -10 still give a row,
        // showing 100, because their number is tested and not their sum.
        var counted = Array.FindAll(shares, static share => share.Percent != 0);
        if (counted.Length > 0) CreateDetailItem(group, counted.Sum(static share => share.Percent) + AddDefaultParcent, Percent, [.. counted.Select(static share => (TextOf(share.Key), share.Percent))]);
    }

    private void CreateDetailItem(string key, int value, string unit, params (string Title, int Value)[] parts)
    {
        // The row shows its triangle just when there are parts to open.
        var group = Add(row => row.SetUpMajorItem(TextOf(key), value, TextOf(unit), isOpening: parts.Length > 0));
        if (parts.Length == 0) return;
        group.SubList = SubListItem!.AddCopy(list =>
        {
            foreach (var (title, points) in parts) list.SetUpSubItem(title, points, TextOf(unit));
        });
        // Starts closed. The row's ChangeDisplayObj opens it through the SubList link.
        group.SubList.GameObject.SetActive(false);
    }

    /// <summary>Rows wait until their turn comes.</summary>
    private PointQuestResultListItem Add(Action<PointQuestResultListItem> fill)
    {
        var row = DetailListItem!.AddCopy<PointQuestResultListItem>(fill);
        // StartAnim or ForceEndAnim makes the row active later, which is when the player first
        // sees it.
        row.GameObject.SetActive(false);
        mListItem.Add(row);
        return row;
    }
}
