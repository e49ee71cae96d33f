using System.Collections;

namespace VIDA;

/// <summary>The room of bonds: the groups of friends, and what its windows need to know of the chosen one.</summary>
[Pin(PIN_INPUT_INIT, "初期化", PinTypes.Input)]
[Pin(PIN_INPUT_REFRESH, "表示更新", PinTypes.Input)]
[Pin(PIN_INPUT_CYCLE_GROUP, "絆グループ切替", PinTypes.Input)]
[Pin(PIN_INPUT_FILTER_CAN_LVUP_ON, "強化可能のみ表示", PinTypes.Input)]
[Pin(PIN_INPUT_FILTER_CAN_LVUP_OFF, "すべて表示", PinTypes.Input)]
[Pin(PIN_INPUT_OPEN_GROUP, "新規開放グループへ移動", PinTypes.Input)]
[Pin(PIN_OUTPUT_SELECT_GROUP, "絆グループ選択", PinTypes.Output)]
[Pin(PIN_OUTPUT_TARGET_MEMBER, "対象メンバー表示", PinTypes.Output)]
[Pin(PIN_OUTPUT_CYCLE_FINISH, "絆グループ切替完了", PinTypes.Output)]
[Pin(PIN_OUTPUT_TIPS_VERIFY, "初期化完了", PinTypes.Output)]
[Pin(PIN_OUTPUT_OPEN_GROUP, "新規開放演出", PinTypes.Output)]
[Pin(PIN_OUTPUT_OPEN_GROUP_FINISH, "新規開放演出完了", PinTypes.Output)]
public partial class BondTop : Screen
{
    public const int PIN_INPUT_INIT = 1, PIN_INPUT_REFRESH = 2, PIN_INPUT_CYCLE_GROUP = 3;
    public const int PIN_INPUT_FILTER_CAN_LVUP_ON = 11, PIN_INPUT_FILTER_CAN_LVUP_OFF = 12, PIN_INPUT_OPEN_GROUP = 13;
    public const int PIN_OUTPUT_SELECT_GROUP = 101, PIN_OUTPUT_TARGET_MEMBER = 102, PIN_OUTPUT_CYCLE_FINISH = 103, PIN_OUTPUT_TIPS_VERIFY = 104, PIN_OUTPUT_OPEN_GROUP = 105, PIN_OUTPUT_OPEN_GROUP_FINISH = 106;

    public const string MaterialQuestEvent = "UNIT_PIECE_QUEST", BannerSheet = "UI/Bond/BondImage";

    public BondContentNode GroupTemplate;
    public ScrollView GroupList;

    /// <summary>Seconds in which the list goes to a group that has just opened.</summary>
    public float mAutoScrollSec = 0.5f;

    private readonly List<BondMissionData> mBondMissionDatas = [];
    private List<BondContentNode> mRows = [];

    public static BondTop? Instance { get; private set; }

    public BondGroupParam? SelectBondGroup { get; private set; }

    /// <summary>The level whose friends are looked at.</summary>
    public BondGroupBuffDetaillParam? SelectBondGroupBuffDetaill { get; set; }

    /// <summary>The mission whose reward the player wants.</summary>
    public string BondMissionRewardSelectIname { get; set; } = "";

    /// <summary>What came back when a bond last began anew.</summary>
    public List<BondMaterialDatas> BondMaterialDatas { get; private set; } = [];

    /// <summary>The listed groups that can grow, which the player may leaf through, and the place of the chosen one among them.</summary>
    public List<BondGroupParam> OpenGroupParamList { get; private set; } = [];
    public int GroupIndex { get; set; }

    /// <summary>The rows of the groups that have opened since, and are still to be introduced.</summary>
    public List<int> NewOpenBannerIndex { get; private set; } = [];

    /// <summary>Whether a reward of the chosen bond waits.</summary>
    public bool HasReward => (Master.BondMissionParams ?? []).Exists(mission => mission.ConditionStr == SelectBondGroup?.Iname && FindMission(mission.Iname) is { IsReceived: false });

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_INIT: Initialized(); break;
            case PIN_INPUT_REFRESH: Refresh(keepsChosen: true); break;
            case PIN_INPUT_CYCLE_GROUP: CycleGroup(); break;
            case PIN_INPUT_FILTER_CAN_LVUP_ON: OnFilterToggleChangeValue(true); break;
            case PIN_INPUT_FILTER_CAN_LVUP_OFF: OnFilterToggleChangeValue(false); break;
            case PIN_INPUT_OPEN_GROUP: MoveOpenUpGroup(); break;
        }
    }

    /// <summary>Null for a mission that is not reached yet.</summary>
    public BondMissionData? FindMission(string iname) => mBondMissionDatas.Find(mission => mission.Iname == iname);

    /// <summary>The picture of a group in the list.</summary>
    public static Sprite? GetBondGroupListBanner(string? bond_group_iname) =>
        string.IsNullOrEmpty(bond_group_iname) ? null : AssetManager.Load<SpriteSheet>(BannerSheet).OrNull()?.GetSprite(bond_group_iname);

    public void SetBondMissionDatas(JSON_BondMissionData[]? json)
    {
        foreach (var row in (json ?? []).OfType<JSON_BondMissionData>())
        {
            if (FindMission(row.iname) is not { } mission) mBondMissionDatas.Add(mission = new());
            mission.Deserialize(row);
        }
    }

    public void SetBondMaterialDatas(JSON_BondMaterialDatas[]? json)
    {
        if (json != null) BondMaterialDatas = [.. MasterRows.Each<BondMaterialDatas, JSON_BondMaterialDatas>(json, static (item, row) => item.Deserialize(row))];
    }

    public void ApplyBuffToSelectBondGroupUnits()
    {
        foreach (string member in SelectBondGroup?.GetGroupBuffParam?.GetGroupUnitInames ?? []) Player.FindUnitDataByUnitID(member)?.CalcStatus();
    }

    public void OnClickTargetMember(BondGroupParam param)
    {
        SelectBondGroup = param;
        Fire(PIN_OUTPUT_TARGET_MEMBER);
    }

    /// <summary>A row for each friend's shards and each other material that a level takes, against what the player has.</summary>
    public List<GrowthRow> CreateMaterilaList(BondGroupBuffDetaillParam target, GrowthRow templete)
    {
        var pieces = (target.GetBondPieceParam?.Materials ?? []).Where(static need => Master.ContainsUnitID(need.UnitIname))
            .Select(static need => (Master.GetUnitParam(need.UnitIname).piece, need.Num));
        var others = (target.GetBondRecipeParam?.Materials ?? []).Select(static need => (need.ItemIname, need.Num));
        return templete.Repeat(pieces.Concat(others), (row, need) =>
        {
            row.ShowNeed(Master.GetItemParam(need.Item1)!, need.Item2);
            row.OnClick(() => OnClickMaterial(need.Item1));
        });
    }

    /// <summary>Tells where a material is found.</summary>
    public void OnClickMaterial(string item_iname)
    {
        GlobalVars.CommonMaterialQuestItemID = item_iname;
        GlobalEvent.Invoke(MaterialQuestEvent, this);
    }

    protected override void Awake()
    {
        Instance = this;
        if (!QuestDropParam.Instance) GameObject.Add<QuestDropParam>();
    }

    protected override void OnDestroy()
    {
        if (ReferenceEquals(Instance, this)) Instance = null;
    }

    private void Initialized()
    {
        mGroups = (Master.BondGroupParams ?? []).FindAll(static group => group.IsOpenPropperTerm);
        foreach (var group in mGroups) group.Refresh();
        NoteVisit();
        NewOpenBannerIndex = [.. mGroups.Index().Where(static row => BondBadgeManager.IsBannerBadgeAnimeCheck(row.Item.Iname)).Select(static row => row.Index)];
        LoadFilter();

        // Who comes back from a quest for shards finds the bond that sent him there.
        var last = SelectBondGroup = mGroups.Find(static group => group.Iname == GlobalVars.LastSelectBondGroupIname);
        Refresh(keepsChosen: true);
        if (last != null && last == SelectBondGroup) OnClickGroup(last);
        Fire(PIN_OUTPUT_TIPS_VERIFY);
    }

    /// <summary>Home tells of groups that are newer than those seen here, and so of one whose time only begins later.</summary>
    private void NoteVisit()
    {
        if (mGroups.Count > 0 && BondBadgeManager.IsBadgeTopEnable(false)) BondBadgeManager.SetBondBadgeData("", mGroups.Max(static group => group.ModifiedAt), true, false);
        if (BondBadgeManager.IsBadgeTopEnable(false)) BondBadgeManager.SetBondBadgeData("", TimeManager.ServerTime, true, false);
    }

    private void OnClickGroup(BondGroupParam param)
    {
        SelectBondGroup = param;
        if (!param.IsOpenPropperTerm)
        {
            DebugUtility.LogError("期間外の絆グループが選択されました。");
            Popup.Refuse("sys.BOND_OVER");
            return;
        }
        GroupIndex = OpenGroupParamList.IndexOf(param);
        ShowSelected();
        Fire(PIN_OUTPUT_SELECT_GROUP);
    }

    private void CycleGroup()
    {
        SelectBondGroup = OpenGroupParamList[GroupIndex];
        ShowSelected();
        Fire(PIN_OUTPUT_CYCLE_FINISH);
    }

    private void ShowSelected()
    {
        BondBadgeManager.RemoveBondBadgeData(SelectBondGroup!.Iname);
        foreach (var row in mRows) row.Setup(row.Group, row.Group == SelectBondGroup);
    }

    /// <summary>Goes on to the next group that is to be introduced, if there is any.</summary>
    private void MoveOpenUpGroup()
    {
        if (NewOpenBannerIndex.Count > 0) StartTask(MoveTargetBanner(NewOpenBannerIndex[0]));
        else Fire(PIN_OUTPUT_OPEN_GROUP_FINISH);
    }

    private IEnumerator MoveTargetBanner(int index)
    {
        float from = GroupList.VerticalPosition, to = 1 - (index / Math.Max(1f, mRows.Count - 1));
        for (float passed = 0; passed < mAutoScrollSec; passed += Clock.UnscaledDelta)
        {
            GroupList.VerticalPosition = from + ((to - from) * passed / mAutoScrollSec);
            yield return null;
        }
        GroupList.VerticalPosition = to;
        OnClickGroup(mGroups[index]); // the list may have been narrowed meanwhile
        Fire(PIN_OUTPUT_OPEN_GROUP);
    }
}

/// <summary>A group of friends in the list.</summary>
public class BondContentNode : Component
{
    public Label Name, GroupName, mLevelTxt;
    public GameObject mLockBanner, Grows, Selected;

    /// <summary>Nobody has looked at the group yet.</summary>
    public GameObject mBadgeIcon;
    /// <summary>Lies in the dark while the group is closed.</summary>
    public Image Banner;
    public VIDA_Button mSelectGroupBtn;

    public BondGroupParam Group => DataSource.FindDataOfClass<BondGroupParam>(GameObject, null)!;

    public void Setup(BondGroupParam group, bool isSelected)
    {
        int level = group.GetBondData?.Lv ?? 0;
        (Name.Text, GroupName.Text) = (group.Name, group.GroupName);
        mLevelTxt.Text = level > 0 ? LocalizedText.Get("sys.UNIT_LEVEL_SHORT", level) : "";
        mLockBanner.SetActive(!group.IsOpen);
        Banner.Color = group.IsOpen ? Color.White : new(0.5f, 0.5f, 0.62f);
        mBadgeIcon.SetActive(BondBadgeManager.IsBannerBadgeCheck(group.Iname));
        Grows.SetActive(!mBadgeIcon.Active && group.IsCanLvUpCheck(0));
        Selected.SetActive(isSelected);
        if (BondTop.GetBondGroupListBanner(group.Iname) is { } banner) Banner.Sprite = banner;
        else DebugUtility.LogError($"BondContentNode:Setup : バナー画像の設定が見つかりません:{group.Iname}");
    }
}
