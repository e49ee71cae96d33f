namespace VIDA;

/// <summary>One area: its party, conditions and cost; the time that is left; and what follows a party's return.</summary>
[Pin(PIN_INPUT_INIT, "初回表示処理", PinTypes.Input)]
[Pin(PIN_INPUT_REFRESH, "表示更新", PinTypes.Input)]
[Pin(PIN_INPUT_CHANGE_STATE, "状態更新", PinTypes.Input)]
[Pin(PIN_INPUT_UNIT_SELECT, "ユニット選択", PinTypes.Input)]
[Pin(PIN_INPUT_UNIT_REMOVE, "ユニットを外す", PinTypes.Input)]
[Pin(PIN_INPUT_ADVENTURE_START, "派遣開始", PinTypes.Input)]
[Pin(PIN_INPUT_RECOMMEND_BUTTON, "お任せ派遣ボタンクリック", PinTypes.Input)]
[Pin(PIN_INPUT_RECOMMEND_START, "お任せ派遣開始", PinTypes.Input)]
[Pin(PIN_INPUT_ADVENTURE_END, "派遣完了通信前処理", PinTypes.Input)]
[Pin(PIN_INPUT_ADVENTURE_END_EFFECT, "派遣完了演出前処理", PinTypes.Input)]
[Pin(PIN_INPUT_ADVENTURE_END_EFFECT_NEXT, "派遣完了演出中", PinTypes.Input)]
[Pin(PIN_INPUT_MENU_CLOSE, "閉じるボタンクリック", PinTypes.Input)]
[Pin(PIN_OUTPUT_RAYCAST_ON, "操作可能", PinTypes.Output)]
[Pin(PIN_OUTPUT_UNIT_LIST_OPEN, "ユニットリスト開く", PinTypes.Output)]
[Pin(PIN_OUTPUT_UNIT_LIST_CLOSE, "ユニットリスト閉じる", PinTypes.Output)]
[Pin(PIN_OUTPUT_AP_NOT_ENOUGH, "AP不足", PinTypes.Output)]
[Pin(PIN_OUTPUT_START, "派遣開始", PinTypes.Output)]
[Pin(PIN_OUTPUT_RECOMMEND_PARTY_START_CHECK, "お任せ派遣開始確認", PinTypes.Output)]
[Pin(PIN_OUTPUT_RECOMMEND_PARTY_NOT_START, "お任せ編成で開始不可", PinTypes.Output)]
[Pin(PIN_OUTPUT_RECOMMENC_PARTY_START, "お任せ編成開始", PinTypes.Output)]
[Pin(PIN_OUTPUT_END_CONNECT, "派遣完了通信へ", PinTypes.Output)]
[Pin(PIN_OUTPUT_OPEN_PICTURE, "図鑑表示演出へ", PinTypes.Output)]
[Pin(PIN_OUTPUT_ADD_AREA, "出撃できるエリアが増えたとき", PinTypes.Output)]
[Pin(PIN_OUTPUT_ADD_PARTY, "出撃できるパーティが増えたとき", PinTypes.Output)]
[Pin(PIN_OUTPUT_END_EFFECT_END, "派遣完了時の演出終了", PinTypes.Output)]
[Pin(PIN_OUTPUT_SAVE_PARTY, "パーティ設定を保存して閉じる", PinTypes.Output)]
[Pin(PIN_OUTPUT_MENU_CLOSE, "メニューポップアップを閉じる", PinTypes.Output)]
public class AdventureMenu : Screen, IWebHelp
{
    public const int PIN_INPUT_INIT = 1, PIN_INPUT_REFRESH = 2, PIN_INPUT_CHANGE_STATE = 3, PIN_INPUT_UNIT_SELECT = 11, PIN_INPUT_UNIT_REMOVE = 12;
    public const int PIN_INPUT_ADVENTURE_START = 21, PIN_INPUT_RECOMMEND_BUTTON = 22, PIN_INPUT_RECOMMEND_START = 23, PIN_INPUT_ADVENTURE_END = 31;
    public const int PIN_INPUT_ADVENTURE_END_EFFECT = 32, PIN_INPUT_ADVENTURE_END_EFFECT_NEXT = 33, PIN_INPUT_MENU_CLOSE = 41;
    public const int PIN_OUTPUT_RAYCAST_ON = 101, PIN_OUTPUT_UNIT_LIST_OPEN = 111, PIN_OUTPUT_UNIT_LIST_CLOSE = 112, PIN_OUTPUT_AP_NOT_ENOUGH = 121;
    public const int PIN_OUTPUT_START = 122, PIN_OUTPUT_RECOMMEND_PARTY_START_CHECK = 123, PIN_OUTPUT_RECOMMEND_PARTY_NOT_START = 124;
    public const int PIN_OUTPUT_RECOMMENC_PARTY_START = 125, PIN_OUTPUT_END_CONNECT = 131, PIN_OUTPUT_OPEN_PICTURE = 132, PIN_OUTPUT_ADD_AREA = 133;
    public const int PIN_OUTPUT_ADD_PARTY = 134, PIN_OUTPUT_END_EFFECT_END = 135, PIN_OUTPUT_SAVE_PARTY = 141, PIN_OUTPUT_MENU_CLOSE = 142;

    public Label? AdventureAreaNameText, AdventureLevelText, PartyCombatPowerText, AdventureTimeText, AdventureEndTimeText;

    /// <summary>Names those who bring more home together.</summary>
    public Label? GroupText;
    public Image? AdventureAreaIcon;
    public GameObject? AdventureStartObj, AdventureNowObj, AdventureEndObj, CostDisplayObj, HelpButtonObj, PartyCombatPowerObj;
    public AdventureSlot UnitTempleateObj;
    public AdventureCond CondTempleateObj;
    public AdventureCost CostItemTempleateObj, CostApTempleateObj;
    public Button? StartButton, RecommendButton;

    /// <summary>Plays when the party sets out.</summary>
    public Animator? DispatchedAnim;
    public string DispatchedAnimTriggerName = "";

    /// <summary>Carries the name of a new area to its notice.</summary>
    public SerializeValueBehaviour? SVBOther;

    /// <summary>Seconds between the units of a recommended party.</summary>
    public float UnitChangeAnimDelay;

    private readonly PartyData mPartyData = new(PlayerPartyTypes.Adventure);
    private UnitListRootWindow.ListData? mListData;
    private eAdventureStatus mAdventureStatus;
    private List<AdventureSlot> mCurrentUnitObjList = [];
    private List<AdventureCond> mCondObjList = [];
    private List<AdventureCost> mCostObjList = [];
    private List<UnitData> mRecommendUnitList = [];
    private List<AdventureData> mPrevAreaList = [];
    private int mCurrentSlotNum, mPrevPartyCount, mAllCombatPower;

    /// <summary>What is still to be told of a party's return.</summary>
    private bool mIsOpenBookWindow, mIsAddArea, mIsAddParty;

    public AdventureCondParam? CondParam => Area?.NextQuest?.CondParam;
    public List<UnitData> DispatchedUnitList { get; private set; } = [];

    private static AdventureData? Area => AdventureAreaManager.AdvData;
    private static List<UnitData> Party => AdventureAreaManager.CurrentPartyList;
    private bool IsApClear => Covers(AdventureCost.eAdventureCostType.AP);
    private bool IsStrong => CondParam?.IsCondOnlyAllCombatPower(mAllCombatPower) != false;
    private bool IsItemClear => Covers(AdventureCost.eAdventureCostType.ITEM);

    public override void Activated(int pinID)
    {
        if (Area is not { } area) return;
        switch (pinID)
        {
            case PIN_INPUT_INIT: Refresh(area); break;
            case PIN_INPUT_REFRESH: RefreshUI(area); break;
            case PIN_INPUT_CHANGE_STATE: ChangeState(area); break;
            case PIN_INPUT_UNIT_SELECT:
                SelectUnit();
                CloseUnitList(area);
                break;
            case PIN_INPUT_UNIT_REMOVE:
                RemoveUnit();
                CloseUnitList(area);
                break;
            case PIN_INPUT_ADVENTURE_START: AdventureStart(); break;
            case PIN_INPUT_RECOMMEND_BUTTON: CreateAdventureRecommendParty(area); break;
            case PIN_INPUT_RECOMMEND_START: AdventureRecommendPartyStart(area); break;
            case PIN_INPUT_ADVENTURE_END: AdventureEnd(); break;
            case PIN_INPUT_ADVENTURE_END_EFFECT:
                AdventureEndEffect();
                AdventureEndEffectPlay();
                break;
            case PIN_INPUT_ADVENTURE_END_EFFECT_NEXT: AdventureEndEffectPlay(); break;
            case PIN_INPUT_MENU_CLOSE: Fire(!area.IsAdv && AdventureAreaManager.IsSavePartyData() ? PIN_OUTPUT_SAVE_PARTY : PIN_OUTPUT_MENU_CLOSE); break;
        }
    }

    public void SetCurrentSlotNum(int slot)
    {
        mCurrentSlotNum = slot;
        if (Objects.First<UnitListWindow>() is not { } list) return;
        list.ClearData();
        list.AddData(UnitListWindow.DATA_PARTY, new PartyEditData[] { new("", mPartyData) });
        list.AddData(UnitListWindow.DATA_PARTY_INDEX, 0);
        list.AddData(UnitListWindow.DATA_SELECTSLOT, slot);
        list.AddData(UnitListWindow.DATA_ADVENTURE_MENU, this);
        if (mListData is { } last) list.AddData(UnitListWindow.DATA_REGISTER, new UnitListRootWindow.TabRegister { tab = last.selectTab, forcus = last.selectUniqueID });
        Fire(PIN_OUTPUT_UNIT_LIST_OPEN);
    }

    public void SetUnitListData(UnitListRootWindow.ListData list) => mListData = list;

    public bool GetHelpURL(out string url, out string title)
    {
        (url, title) = (Area?.AreaParam?.WebViewURL ?? "", Area?.AreaParam?.WebViewTitle ?? "");
        return url != "" && title != "";
    }

    protected override void Update()
    {
        if (mAdventureStatus != eAdventureStatus.During || Area is not { } area) return;
        if (area.CalcAdventureStatus() == eAdventureStatus.Done) Refresh(area);
        else AdventureManager.DisplayRemainTime(AdventureTimeText, area);
    }

    private void ChangeState(AdventureData area)
    {
        AdventureAreaManager.RefreshAdventureData(area);
        bool wasHere = mAdventureStatus == eAdventureStatus.Not;
        Refresh(Area!);
        if (wasHere && mAdventureStatus == eAdventureStatus.During) DispatchedAnim.OrNull()?.SetTrigger(DispatchedAnimTriggerName);
    }

    private void AdventureStart()
    {
        if (IsItemClear) Fire(IsApClear ? PIN_OUTPUT_START : PIN_OUTPUT_AP_NOT_ENOUGH);
    }

    private void Refresh(AdventureData area)
    {
        (mAdventureStatus, DispatchedUnitList) = (area.CalcAdventureStatus(), AdventureManager.GetDispatchedUnitList());
        DataSource.Bind(GameObject, area);
        GameUtility.SetText(AdventureAreaNameText, area.AreaParam!.AreaName);
        GameUtility.SetText(AdventureLevelText, area.GetDisplayAreaLevel());
        GameUtility.SetText(GroupText, string.Join('\n', area.UnitGroupList.Select(group =>
            LocalizedText.Get(group.units?.Length > mPartyData.MAX_UNIT ? "sys.ADVENTURE_QUEST_GROUP" : "sys.ADVENTURE_QUEST_WHOLE_GROUP", group.GetGroupUnitAllNameText()))));
        AdventureAreaIcon.OrNull()?.Sprite = AdventureManager.GetAdvAreaIcon(area.AreaParam.UiIndex);
        CreateUnitListObj(area);
        mCondObjList = CondTempleateObj.Repeat(Enumerable.Range(0, CondParam?.CondList.Count ?? 0), (row, i) => row.SetUp(CondParam!, i, mPartyData));
        mCostObjList = AdventureCost.Rows(CostItemTempleateObj, CostApTempleateObj, area);
        GameUtility.SetGameObjectActive(CostDisplayObj, mCostObjList.Count > 0 && mAdventureStatus == eAdventureStatus.Not);
        GameUtility.SetGameObjectActive(AdventureStartObj, mAdventureStatus == eAdventureStatus.Not);
        GameUtility.SetGameObjectActive(AdventureNowObj, mAdventureStatus == eAdventureStatus.During);
        GameUtility.SetGameObjectActive(AdventureEndObj, mAdventureStatus == eAdventureStatus.Done);
        GameUtility.SetGameObjectActive(HelpButtonObj, !string.IsNullOrEmpty(area.AreaParam.WebViewURL));
        AdventureManager.DisplayRemainTime(AdventureEndTimeText, area);
        RefreshUI(area);
    }

    private void CreateUnitListObj(AdventureData area) =>
        mCurrentUnitObjList = UnitTempleateObj.Repeat(Enumerable.Range(0, mPartyData.MAX_UNIT), (slot, i) => slot.SetUp(this, i, !area.IsAdv));

    private void SetPartyData()
    {
        mPartyData.Reset();
        foreach (var (i, unit) in Party.Index()) mPartyData.SetUnitUniqueID(i, unit.UniqueID);
    }

    private void RefreshUI(AdventureData area)
    {
        SetPartyData();
        RefreshParty(area);
        mCondObjList.ForEach(row => row.ChangeCondImage(mPartyData));
        mCostObjList.ForEach(static row => row.Refresh());
        ChangeInteractableStartButton();
        RecommendButton.OrNull()?.Interactable = !area.IsAdv && IsItemClear;
        Fire(PIN_OUTPUT_RAYCAST_ON);
    }

    private void RefreshParty(AdventureData area)
    {
        bool[] marks = AdventureManager.CalcSpcUnitGroupApplyInfo(mPartyData, area);
        foreach (var (i, slot) in mCurrentUnitObjList.Index())
        {
            var unit = Party.ElementAtOrDefault(i);
            slot.Show(unit, CondParam, unit is not null && HasTwin(unit), !area.IsAdv && unit is not null && DispatchedUnitList.Contains(unit));
            slot.SetAnimFlag(marks[i]);
        }
        mAllCombatPower = PartyUtility.CalcTotalCombatPower(Party);
        GameUtility.SetGameObjectActive(PartyCombatPowerObj, Party.Count > 0);
        GameUtility.SetText(PartyCombatPowerText, mAllCombatPower);
        PartyCombatPowerText.OrNull()?.Color = IsStrong ? Color.White : AdventureInks.Short;
    }

    /// <summary>Whoever leaves goes as a full party, which nobody else needs.</summary>
    private void ChangeInteractableStartButton() => StartButton.OrNull()?.Interactable = IsItemClear && IsStrong && Party.Count == mPartyData.MAX_UNIT &&
        Party.TrueForAll(unit => CondParam?.IsUnitCond(unit, true) != false && !DispatchedUnitList.Contains(unit) && !HasTwin(unit));

    private static bool HasTwin(UnitData unit) => UnitSameGroupParam.IsSameUnitInParty([.. Party], unit.UnitParam.iname);

    private bool Covers(AdventureCost.eAdventureCostType type) => mCostObjList.TrueForAll(row => row.CostType != type || row.IsEnoughCost());

    private void CreateAdventureRecommendParty(AdventureData area)
    {
        if (IsItemClear && !IsApClear)
        {
            Fire(PIN_OUTPUT_AP_NOT_ENOUGH);
            return;
        }
        var (recommend, saved) = (new AdventureRecommend(), area.UnitList);
        recommend.SetUp([area]);
        recommend.Refresh();
        mRecommendUnitList = recommend.GetRecommendUnitList(area.AreaIname);
        area.UnitList = saved; // the player may still say no
        Fire(IsItemClear && mRecommendUnitList.Count > 0 ? PIN_OUTPUT_RECOMMEND_PARTY_START_CHECK : PIN_OUTPUT_RECOMMEND_PARTY_NOT_START);
    }

    private void AdventureRecommendPartyStart(AdventureData area)
    {
        Party.Clear();
        Party.AddRange(mRecommendUnitList);
        RefreshUI(area);
        foreach (var (i, slot) in mCurrentUnitObjList.Index()) slot.StartUnitChangeAnim(i * UnitChangeAnimDelay);
        Fire(PIN_OUTPUT_RECOMMENC_PARTY_START);
    }

    private void CloseUnitList(AdventureData area)
    {
        RefreshUI(area);
        Fire(PIN_OUTPUT_UNIT_LIST_CLOSE);
    }

    private void RemoveUnit()
    {
        if (mCurrentSlotNum < Party.Count) Party.RemoveAt(mCurrentSlotNum);
    }

    /// <summary>The party has no gaps: a unit for a place behind its end joins at the end.</summary>
    private void SelectUnit()
    {
        if (GameManager.Instance.Player.GetUnitData(mListData?.selectUniqueID ?? 0) is not { } unit) return;
        int before = Party.IndexOf(unit);
        if (mCurrentSlotNum >= Party.Count)
        {
            Party.Remove(unit);
            Party.Add(unit);
            return;
        }
        if (before >= 0) Party[before] = Party[mCurrentSlotNum];
        Party[mCurrentSlotNum] = unit;
    }

    /// <summary>Notes how things stand before the party's return changes them.</summary>
    private void AdventureEnd()
    {
        (mPrevAreaList, mPrevPartyCount) = (AdventureAreaManager.GetActiveArea(), AdventureAreaManager.GetPartyCount());
        Fire(PIN_OUTPUT_END_CONNECT);
    }

    private void AdventureEndEffect()
    {
        var opened = AdventureAreaManager.GetActiveArea().FindLast(area => !mPrevAreaList.Exists(known => known.AreaIname == area.AreaIname));
        SVBOther.OrNull()?.m_List.SetField(AdventureCommonWindow.SVB_ADVENTURE_ADD_AREA_NAME, opened?.AreaParam!.AreaName ?? "");
        (mIsOpenBookWindow, mIsAddArea) = (AdventureManager.Instance?.AdvUpdateBook is not null, opened is not null);
        mIsAddParty = AdventureAreaManager.GetPartyCount() > mPrevPartyCount;
    }

    /// <summary>Each call tells the next thing.</summary>
    private void AdventureEndEffectPlay()
    {
        if (mIsOpenBookWindow)
        {
            mIsOpenBookWindow = false;
            Fire(PIN_OUTPUT_OPEN_PICTURE);
        }
        else if (mIsAddArea)
        {
            mIsAddArea = false;
            Fire(PIN_OUTPUT_ADD_AREA);
        }
        else if (mIsAddParty)
        {
            mIsAddParty = false;
            Fire(PIN_OUTPUT_ADD_PARTY);
        }
        else
        {
            Fire(PIN_OUTPUT_END_EFFECT_END);
        }
    }
}
