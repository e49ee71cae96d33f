namespace VIDA;

// The slots, and the choice of who trains in them.
public partial class GuildTrainingWindow
{
    public GuildTrainingUnitSlot[] mUnitSlots = [];
    public Pulldown mPagePullDown;

    /// <summary>Tells in a locked slot from which level on it is open.</summary>
    public Label mUnLockText;

    private List<GuildTrainingCampaign> mEnableCampaignList = [];
    private UnitListRootWindow.ListData? mListData;
    private int mNowPageNum;

    public int GetSetSlotNo { get; private set; }

    /// <summary>0 calls the slot's unit back.</summary>
    public long GetSetUnitIid { get; private set; }

    public static bool IsEnableTrainingSetting(string iname) => Hub.MasterParam.GetGuildTrainingUnit(iname) is not null;

    public static bool IsTrainingUnitPeriodOut(string iname) => PeriodOf(iname) is null;

    /// <summary>The unit may train now, but not for ever.</summary>
    public static bool IsLimitedUnit(string iname) => PeriodOf(iname)?.EndAt < DateTime.MaxValue;

    /// <summary>The best rate in percent that campaigns give a unit, for its time or for its rewards; 0 for none.</summary>
    public int IsEnableCampaign(string iname, bool forTime)
    {
        var covering = mEnableCampaignList.Where(campaign => campaign.IsCheckCampaignUnit(iname));
        return forTime
            ? covering.Select(static campaign => campaign.TimeRate).Where(static rate => rate is >= 1 and <= 99).DefaultIfEmpty().Min()
            : covering.Select(static campaign => campaign.DropRate).Where(static rate => rate > 100).DefaultIfEmpty().Max();
    }

    public void UpdateView()
    {
        CheckPopup();
        int energy = GetNowEnergy();
        foreach (var (i, view) in mUnitSlots.Index())
        {
            var slot = SlotAt(mNowPageNum * mUnitSlots.Length + i + 1);
            view.SetUp(slot, slot.SlotNo <= mOpenSlots ? UnitOf(slot) : null, energy, isLocked: slot.SlotNo > mOpenSlots);
        }
        mTrainingTitleEff.SetNewState(energy > 0, GetCurrentUnitList().Any(static unit => unit is not null));
        mEnergyChargeBtnBadge.SetActive(energy < 1);
        UpdateCalcCanTrainingRestTime();
    }

    /// <summary>Who trains in each open slot.</summary>
    public UnitData?[] GetCurrentUnitList() => [.. Enumerable.Range(1, mOpenSlots).Select(no => UnitOf(SlotAt(no)))];

    public void SetCurrentSlotNum(int no)
    {
        if (!mInitialized) return;
        GetSetSlotNo = no;
        if (no <= mOpenSlots)
        {
            mIsPopupOpen = true;
            mIsChoosing = true;
            Fire(PIN_UNIT_LIST);
            return;
        }
        if (Array.Find(mYard.Param!.effects, effect => effect.training_limit >= no) is { } opening)
        {
            mUnLockText.Text = LocalizedText.Get("sys.GUILD_TRAINING_UNLOCK_SLOT_TEXT", opening.lv);
            if (Array.Find(mUnitSlots, slot => slot.GetSlotNo() == no)?.Transform is RectTransform slot)
                mUnLockText.Transform.Position = mUnLockText.Transform.Position with { X = slot.ToWorld(new Vector3(slot.Rect.Center, 0)).X };
        }
        FlowNode_TriggerLocalEvent.TriggerLocalEvent(this, "LOCK_SLOT_MESSAGE");
    }

    public void SetUnitListData(UnitListRootWindow.ListData list) => mListData = list;

    private static UnitData? UnitOf(GuildTrainingData slot) => slot.UnitIid > 0 ? Player.FindUnitDataByUniqueID(slot.UnitIid) : null;

    private static GuildTrainingUnitPeriod? PeriodOf(string iname) =>
        Hub.MasterParam.GetGuildTrainingUnit(iname)?.Periods.FirstOrDefault(static period => period.BeginAt <= Now && Now < period.EndAt);

    private GuildTrainingData SlotAt(int no) => Array.Find(mGuildTrainingDatas, slot => slot.SlotNo == no) ?? GuildTrainingData.CreateDummy(no);

    private void InitializePagePullDown()
    {
        int pages = (mOpenSlots + mUnitSlots.Length - 1) / mUnitSlots.Length;
        mPagePullDown.GameObject.SetActive(pages > 1);
        if (pages < 2) return;
        mPagePullDown.Offer(Enumerable.Range(1, pages).Select(static page => LocalizedText.Get("sys.GUILD_TRAINING_PAGE_NAME", page)), 0);
        mPagePullDown.OnSelectionChangeDelegate = page =>
        {
            mNowPageNum = page;
            UpdateView();
        };
    }

    private void SelectUnit()
    {
        GetSetUnitIid = mListData?.selectUniqueID ?? 0;
        if (Player.FindUnitDataByUniqueID(GetSetUnitIid) is null) return;
        long present = SlotAt(GetSetSlotNo).UnitIid;
        if (present == GetSetUnitIid) ButtonEvent.Invoke("UNITLIST_BTN_CLOSE", null);
        else if (present > 0 && !mGuildTrainingDatas.Any(slot => slot.UnitIid == GetSetUnitIid)) Ask(LocalizedText.Get("sys.GUILD_TRAINING_SELECT_UNIT_SWITH"), () => Fire(PIN_SET));
        else Fire(PIN_SET);
    }

    private void RemoveUnit()
    {
        GetSetUnitIid = 0;
        Ask(LocalizedText.Get("sys.GUILD_TRAINING_REMOVE_UNIT"), () => Fire(PIN_SET));
    }
}
