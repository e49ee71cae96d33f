/*
 * Runs the bond screen, from choosing a group to the three requests it sends: raise, reset and
 * mission reward. Initialized collects the groups within their term, builds the rows and picks
 * one; each choice then goes through OnClickGroup, which sets SelectBondGroup before Refresh
 * redraws the rows and Detail from it. A request leaves what it needs in a property and fires an
 * output pin. The input pin for its success must come only after the new data is stored, since its
 * handler reads that data at once.
 */
using System.Collections;

namespace VIDA;

/// <summary>The room of bonds: the groups of friends, and of the chosen one its members, its levels and what the next one takes.</summary>
[Pin(PIN_INPUT_INIT, "初期化", PinTypes.Input)]
[Pin(PIN_INPUT_RAISED, "絆レベルアップ成功", PinTypes.Input)]
[Pin(PIN_INPUT_RESET, "絆リセット成功", PinTypes.Input)]
[Pin(PIN_INPUT_PAID, "ミッション報酬受取成功", PinTypes.Input)]
[Pin(PIN_OUTPUT_RAISE, "絆レベルアップ", PinTypes.Output)]
[Pin(PIN_OUTPUT_RESET, "絆リセット", PinTypes.Output)]
[Pin(PIN_OUTPUT_PAY, "ミッション報酬受取", PinTypes.Output)]
public partial class BondTop : Screen
{
    public const int PIN_INPUT_INIT = 1, PIN_INPUT_RAISED = 2, PIN_INPUT_RESET = 3, PIN_INPUT_PAID = 4;
    public const int PIN_OUTPUT_RAISE = 101, PIN_OUTPUT_RESET = 102, PIN_OUTPUT_PAY = 103;
    public const string ReturnedPath = "UI/Bond/BondReturned", RaisedPath = "UI/Bond/BondRaised";

    public BondContentNode GroupTemplate;
    public BondGroupDetail Detail;

    /// <summary>
    /// Keyed by mission iname: no entry means not reached, false a waiting reward, true a reward
    /// taken.
    /// </summary>
    private readonly Dictionary<string, bool> mBondMissionDatas = [];
    private List<BondContentNode> mRows = [];
    private List<BondMaterialDatas> mBondMaterialDatas = [];

    public static BondTop? Instance { get; private set; }

    public BondGroupParam? SelectBondGroup { get; private set; }
    public string BondMissionRewardSelectIname { get; private set; } = "";

    /// <summary>What the player gives for the next level.</summary>
    public JSON_BondLvUpMaterials[] ChosenMaterials { get; private set; } = [];

    /// <summary>Whether a reward of the chosen bond waits.</summary>
    public bool HasReward => (Master.BondMissionParams ?? []).Exists(mission => mission.ConditionStr == SelectBondGroup?.Iname && IsReceived(mission) == false);

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_INIT: Initialized(); break;
            case PIN_INPUT_RAISED:
                Refresh();
                ShowRaised();
                break;
            case PIN_INPUT_RESET:
                Refresh();
                // Shows what SetBondMaterialDatas stored last, so that call has to come before
                // this pin.
                Popup.Open<ItemStacksWindow>(ReturnedPath, this)?.Show(mBondMaterialDatas.Select(static item => (Master.GetItemParam(item.Iname)!, item.ItemNum)));
                break;
            case PIN_INPUT_PAID:
                Refresh();
                BondSelectMissionWindow.Instance.OrNull()?.Refresh(this);
                break;
        }
    }

    /// <summary>Null for a mission that is not reached yet.</summary>
    public bool? IsReceived(BondMissionParam mission) => mBondMissionDatas.TryGetValue(mission.Iname, out bool isReceived) ? isReceived : null;

    public void SetBondMissionDatas(JSON_BondMissionData[]? json)
    {
        // Rows are merged into what is known: a partial answer changes only its own missions, a
        // repeated iname keeps its last row, and null changes nothing.
        foreach (var mission in json ?? []) mBondMissionDatas[mission.iname] = mission.is_received > 0;
    }

    /// <summary>
    /// Unlike the missions, this list is replaced as a whole.
    /// </summary>
    public void SetBondMaterialDatas(JSON_BondMaterialDatas[]? json) => mBondMaterialDatas = [.. MasterRows.Each<BondMaterialDatas, JSON_BondMaterialDatas>(json, static (item, row) => item.Deserialize(row))];

    public void ApplyBuffToSelectBondGroupUnits()
    {
        // Members the player does not own are skipped, and without a chosen group nothing happens.
        foreach (string member in SelectBondGroup?.GetGroupBuffParam?.GetGroupUnitInames ?? []) Player.FindUnitDataByUnitID(member)?.CalcStatus();
    }

    public void Raise(JSON_BondLvUpMaterials[] materials)
    {
        // Set before the pin fires, so that whatever the pin starts can already read it.
        ChosenMaterials = materials;
        Fire(PIN_OUTPUT_RAISE);
    }

    public void BeginAnew() => Fire(PIN_OUTPUT_RESET);

    public void TakeReward(string mission)
    {
        BondMissionRewardSelectIname = mission;
        Fire(PIN_OUTPUT_PAY);
    }

    protected override void Awake()
    {
        Instance = this;
        BindFilter();
        if (!QuestDropParam.Instance) GameObject.Add<QuestDropParam>();
    }

    protected override void OnDestroy()
    {
        if (ReferenceEquals(Instance, this)) Instance = null;
    }

    /// <summary>
    /// Zero when no group is chosen or the group has no bond data yet.
    /// </summary>
    private int Level => SelectBondGroup?.GetBondData?.Lv ?? 0;

    private void ShowRaised()
    {
        if (Popup.Open<GrowthBanner>(RaisedPath, this) is not { } banner) return;
        // The level picks which owned member stands on the banner: with three owned, level 4 gives
        // index 1 and level 6 index 0. With none owned, the banner appears without a figure.
        if (SelectBondGroup!.GetGroupBuffParam!.GetGroupUnitInames.Select(Player.FindUnitDataByUnitID).OfType<UnitData>().ToArray() is { Length: > 0 } friends)
            banner.Stands(friends[Level % friends.Length]);
        // The stored level is already the new one, so a bond now at 4 is shown going from 3 to 4.
        banner.Show($"{Level - 1}", $"{Level}", Detail.GainsOf(Level));
    }

    private void Initialized()
    {
        var groups = (Master.BondGroupParams ?? []).FindAll(static group => group.IsOpenPropperTerm);
        // Settled before the badge data is written below, so that write cannot change who is
        // introduced.
        var opened = groups.FindAll(static group => BondBadgeManager.IsBannerBadgeAnimeCheck(group.Iname));
        foreach (var group in groups) group.Refresh();
        // The appended server time gives Max a value even when there are no groups, and keeps the
        // stored time from lying before now.
        BondBadgeManager.SetBondBadgeData("", groups.Select(static group => group.ModifiedAt).Append(TimeManager.ServerTime).Max(), true, false);
        mGroups = groups;
        LoadFilter();
        ListGroups();

        // Who comes back from a quest for shards finds the bond that sent him there.
        string last = GlobalVars.LastSelectBondGroupIname ?? "";
        StartTask(Introduce(opened));
        // A newly opened group comes first, then the last one chosen, then the first open one,
        // then any. The search covers all groups, so with a filter on, the chosen one may have no
        // row. With no groups nothing is chosen and Detail is not refreshed.
        if ((opened.FirstOrDefault() ?? groups.Find(group => group.Iname == last) ?? groups.Find(static group => group.IsOpen) ?? groups.FirstOrDefault()) is { } first) OnClickGroup(first);
    }

    private IEnumerator Introduce(List<BondGroupParam> groups)
    {
        foreach (var group in groups)
        {
            // The windows come one at a time, each waiting for the one before to be gone; if one
            // cannot be opened, the rest are dropped.
            if (Popup.Open<BondGroupDirectingEffect>(BondGroupDirectingEffect.PATH, this) is not { } window) yield break;
            window.Initialized(group);
            yield return window.Gone();
        }
    }

    private void OnClickGroup(BondGroupParam group)
    {
        SelectBondGroup = group;
        GlobalVars.LastSelectBondGroupIname = group.Iname;
        // Removed before Refresh, so the same redraw can put out the row's badge, unless the group
        // can also level up.
        BondBadgeManager.RemoveBondBadgeData(group.Iname);
        Refresh();
    }

    private void Refresh()
    {
        foreach (var row in mRows) row.Setup(row.Group, row.Group == SelectBondGroup);
        Detail.Refresh(this);
    }
}

/// <summary>A group of friends in the list.</summary>
public class BondContentNode : Component
{
    public Label Name, GroupName, mLevelTxt;
    public GameObject mLockBanner, mBadgeIcon, Selected;
    public UnitTile MemberTemplate;
    public VIDA_Button mSelectGroupBtn;

    private bool mHasMembers;

    /// <summary>
    /// Read from the data bound to the row's GameObject, so a row must be bound before Refresh
    /// passes this on to Setup.
    /// </summary>
    public BondGroupParam Group => DataSource.FindDataOfClass<BondGroupParam>(GameObject, null)!;

    public void Setup(BondGroupParam group, bool isSelected)
    {
        int level = group.GetBondData?.Lv ?? 0;
        (Name.Text, GroupName.Text) = (group.Name, group.GroupName);
        mLevelTxt.Text = level > 0 ? LocalizedText.Get("sys.UNIT_LEVEL_SHORT", level) : "";
        mLockBanner.SetActive(!group.IsOpen);
        // Either reason lights the badge: a mark kept for the group or a level within reach.
        mBadgeIcon.SetActive(BondBadgeManager.IsBannerBadgeCheck(group.Iname) || group.IsCanLvUpCheck(0));
        Selected.SetActive(isSelected);
        // Setup runs on each redraw, but the member tiles are built only the first time.
        if (mHasMembers) return;
        mHasMembers = true;
        MemberTemplate.Repeat((group.GetGroupBuffParam?.GetGroupUnitInames ?? []).Select(GameManager.Instance.MasterParam.GetUnitParam));
    }
}
