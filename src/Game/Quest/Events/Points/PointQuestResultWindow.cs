/*
 * Builds the breakdown of a run's points and plays it. For skipped runs SkipSetUp fills
 * mResultData before Start; otherwise Start takes the battle scene's result, if there is one, and
 * CreatePointList sorts it into groups. Add makes each group and its parts hidden and puts the
 * group in mListItem, whose order is the order of appearance. Start then hands over to the state
 * machine, which Update drives and which shows the groups and sums.
 */
namespace VIDA;

/// <summary>How points came about: groups that appear one by one and open to show their parts, then the sums that count up.</summary>
public partial class PointQuestResultWindow : Component
{
    public const string Path = "UI/TallyScore";
    /// <summary>
    /// Tails of text keys: TextOf puts the common prefix before them, so the spelling must match
    /// the text table.
    /// </summary>
    private const string Points = "UNIT_PT", Percent = "UNIT_PARCENT";

    public PointQuestResultListItem? DetailListItem;
    public PointQuestResultSubItem? SubListItem;
    public GameObject? QuestHighScoreBadge, SkipButton, WindowCloseButton;
    public ScrollView? DetailScrollRect;

    /// <summary>Shows who led the party.</summary>
    public GameObject? CharacterImage;
    public Label? QuestPoint, CumulativePoint;

    /// <summary>The most that the quest has brought, and that a round of the event has.</summary>
    public Label? QuestHighScorePoint, CumulativeHighScorePoint;

    /// <summary>Leads to what earns points in the quest.</summary>
    public GameObject? PointQuestMissionWindowButton, CumulativeHighScoreBadge;

    /// <summary>What the share of every group starts from.</summary>
    public int AddDefaultParcent = 100;
    public float MissionItemAnimInterval = 0.1f, CountUpTime = 0.8f;

    private readonly List<PointQuestResultListItem> mListItem = [];
    /// <summary>
    /// Null until Start has run, so a Skip before that does nothing.
    /// </summary>
    private StateMachine<PointQuestResultWindow>? mStateMachine;
    private Json_PointQuestResult? mResultData;
    private bool mIsUseSkipTicket;

    /// <summary>For runs that were skipped. To be called before the window first shows.</summary>
    public void SkipSetUp(UnitData? leader, Json_PointQuestResult result, int runs)
    {
        ShowLeader(leader);
        (mResultData, mIsUseSkipTicket) = (result, true);
        // Shows the average of a run, cut to a whole number: 1000 points in 3 runs read 333 × 3,
        // while the sum still counts to 1000. No runs give 0 instead of a division by zero.
        Add("USE_SKIP_TICKET", runs > 0 ? result.this_time / runs : 0, Points).PointText!.Text += $" × {runs}";
    }

    /// <summary>Hurries what is going on: first the groups, then the sums.</summary>
    public void Skip() => mStateMachine?.Command(State_MissonAnim.SKIP);

    protected override void Start()
    {
        // A result from SkipSetUp wins, which is why that call must come first. Without either,
        // the window has no groups and goes on to the closing buttons.
        if (mResultData is null && SceneBattle.Instance.OrNull()?.PointQuestResult is { } result) CreatePointList(result);
        mStateMachine = new(this);
        mStateMachine.GotoState<State_MissonAnim>();
    }

    protected override void Update() => mStateMachine!.Update();

    private void CreatePointList(Json_PointQuestResult result)
    {
        mResultData = result;
        ShowLeader(SceneBattle.Instance!.Battle?.Leader?.UnitData);
        if (result.win > 0) Add("BATTLE_WIN", result.win, Points);
        if (result.missions is { Length: > 0 } missions)
        {
            Add("MISSION_CLEAR", missions.Sum(static mission => mission.point), Points,
                [.. missions.Select(static mission => (GameUtility.ComposeQuestBonusObjectiveText(new() { Type = (EMissionType)mission.type, TypeParam = mission.val }), mission.point))]);
        }
        AddShares("TEAM_BOUNS", ("DESIGNATION_ELEMENT", result.sel_elem), ("UNIFICATION_ELEMENT", result.elem), ("UNIFICATION_ARTIFACT", result.artifact),
            ("UNIFICATION_SEX", result.sex), ("UNIFICATION_BIRTH", result.birth));
        AddShares("ORGANIZATION_BOUNS", ("UNIT_BOUNS", result.unit_bonus), ("CONCEPTCARD_BOUNS", result.concept_bonus));
        AddShares("ORGANIZATION_NUM_BOUNS", ("UNIT_NUM_BOUNS", result.party_num), ("DEAD_NUM_BOUNS", result.dead_num));
        // Stands alone without parts, measured from the same base as the shares: -10 with a base
        // of 100 reads 90.
        if (result.action_num != 0) Add("ACTION_NUM_BOUNS", result.action_num + AddDefaultParcent, Percent);
    }

    private void ShowLeader(UnitData? leader)
    {
        if (!CharacterImage) return;
        CharacterImage!.SetActive(leader is not null);
        DataSource.Bind(CharacterImage, leader);
        GameParameter.UpdateAll(CharacterImage);
    }

    private static string TextOf(string key) => LocalizedText.Get("sys.POINTQUEST_RESULT_" + key);

    private void AddShares(string group, params (string Key, int Percent)[] shares)
    {
        // Zero shares are left out, negative ones stay. From 10, 0 and -5 come two parts and a
        // heading of 105 at a base of 100; if all are 0 there is no group.
        var counted = Array.FindAll(shares, static share => share.Percent != 0);
        if (counted.Length > 0) Add(group, counted.Sum(static share => share.Percent) + AddDefaultParcent, Percent, [.. counted.Select(static share => (TextOf(share.Key), share.Percent))]);
    }

    private PointQuestResultListItem Add(string key, int value, string unit, params (string Title, int Value)[] parts)
    {
        var group = DetailListItem!.AddCopy(group => group.SetUpMajorItem(TextOf(key), value, TextOf(unit)));
        mListItem.Add(group);
        group.Parts.AddRange(parts.Select(part => SubListItem!.AddCopy(row => row.SetUp(part.Title, part.Value, TextOf(unit)))));
        GameUtility.SetGameObjectActive(group.Triangle, parts.Length > 0);
        // All start hidden: State_MissonAnim turns on the group alone, and its parts wait for
        // ChangeDisplayObj.
        foreach (var row in group.Parts.Prepend<Component>(group)) row.GameObject.SetActive(false);
        return group;
    }
}

/// <summary>A group of points.</summary>
public class PointQuestResultListItem : Component
{
    private const float Open = -90;

    /// <summary>Points down while the parts show.</summary>
    public Image? Triangle;
    public Label? TitleText, PointText, UnitText;

    public List<PointQuestResultSubItem> Parts { get; } = [];

    public void SetUpMajorItem(string title, int value, string unit)
    {
        GameUtility.SetText(TitleText, title);
        GameUtility.SetText(PointText, Written.Number(value));
        GameUtility.SetText(UnitText, unit);
    }

    public void ChangeDisplayObj()
    {
        // A group without parts has nothing to open; Add has hidden its triangle.
        if (Parts is not [var first, ..]) return;
        // The parts are switched together, so the first one's state stands for all of them.
        bool show = !first.GameObject.Active;
        foreach (var part in Parts) part.GameObject.SetActive(show);
        Triangle!.Transform.LocalRotation = Angles.Euler(0, 0, show ? Open : 0);
    }
}

/// <summary>A part of a group. What costs points stands out.</summary>
public class PointQuestResultSubItem : Component
{
    public Color PointPlusColor, PointMinusColor;
    public Label? TitleText, PointText, UnitText;

    public void SetUp(string title, int value, string unit)
    {
        GameUtility.SetText(TitleText, title);
        GameUtility.SetText(PointText, Written.Signed(value));
        GameUtility.SetText(UnitText, unit);
        // Zero takes the plus colour.
        if (PointText) PointText!.Color = value < 0 ? PointMinusColor : PointPlusColor;
    }
}
