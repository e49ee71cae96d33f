/*
 * Shows a unit's doors, keeps one of them chosen and passes the player's wishes on through pins.
 * Init calls RefreshAll, which reads the unit anew and rebuilds the door list, the key list and
 * the detail pane. Buttons either open another window or fire an output pin, and the input pins
 * for success come back through Activated, which refreshes and plays an effect. The chosen door is
 * held in GlobalVars, while the unit shown is held here in mCurrentUnit.
 */
namespace VIDA;

/// <summary>The seven doors of a unit. One is chosen; it can be opened, and then opened further.</summary>
[Pin(PIN_IN_OPEN, "扉の開放ボタンクリック", PinTypes.Input)]
[Pin(PIN_IN_ENHANCE, "扉の強化ボタンクリック", PinTypes.Input)]
[Pin(PIN_IN_ENHANCED, "扉の強化成功", PinTypes.Input)]
[Pin(PIN_IN_OPENED, "扉の解放成功", PinTypes.Input)]
[Pin(PIN_IN_MASTERED, "扉の一括強化", PinTypes.Input)]
[Pin(PIN_OUT_OPEN, "扉の開放リクエスト", PinTypes.Output)]
[Pin(PIN_OUT_ENHANCE, "扉の強化リクエスト", PinTypes.Output)]
[Pin(PIN_OUT_MASTER, "扉の一括強化リクエスト", PinTypes.Output)]
public class UnitTobiraInventory : Popup
{
    public const int PIN_IN_OPEN = 2, PIN_IN_ENHANCE = 3, PIN_IN_ENHANCED = 5, PIN_IN_OPENED = 6, PIN_IN_MASTERED = 100;
    public const int PIN_OUT_OPEN = 11, PIN_OUT_ENHANCE = 12, PIN_OUT_MASTER = 13;

    public UnitTobiraItem TobiraTemplate;
    public UnitTobiraParamWindow TobiraParamWindow;
    public VIDA_Button TobiraEnhMaxBtn, StatusCheckButton;

    /// <summary>To the doors of others, with whose they are between the two.</summary>
    public VIDA_Button PreviousButton, NextButton;
    public Label UnitName;

    private List<UnitTobiraItem> mTobiraList = [];
    private UnitData mCurrentUnit;

    /// <summary>
    /// The choice is read from GlobalVars each time, which is how a restored window finds the door
    /// that was chosen before the quest.
    /// </summary>
    private static TobiraParam.Category Category => GlobalVars.PreBattleUnitTobiraCategory;

    /// <summary>
    /// Both bounds are exclusive, so the front door, Unlock, and the end marker MAX are left out.
    /// GetValues sorts by value, so the first entry is the lowest door.
    /// </summary>
    private static IEnumerable<TobiraParam.Category> Doors => Enum.GetValues<TobiraParam.Category>().Where(static door => door is > TobiraParam.Category.Unlock and < TobiraParam.Category.MAX);

    public UnitData CurrentUnit => mCurrentUnit;

    /// <summary>The player's keys that open all doors of this unit.</summary>
    public List<ItemData> UsableItemList { get; private set; } = [];

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_IN_OPEN: OnTobiraOpenBtn(); break;
            case PIN_IN_ENHANCE: OnTobiraEnhanceBtn(); break;
            case PIN_IN_ENHANCED: PlayLevelupEffect(isMaxEnhance: false); break;
            case PIN_IN_OPENED: PlayOpenEffect(); break;
            case PIN_IN_MASTERED: PlayLevelupEffect(isMaxEnhance: true); break;
        }
    }

    /// <param name="is_restore">The player comes back from a quest for a door's materials.</param>
    public void Init(bool is_restore)
    {
        // A fresh start chooses the first door; a return keeps the earlier choice and goes
        // straight back to its enhancement. RefreshAll has to run before that, since
        // OnTobiraEnhanceBtn reads mCurrentUnit.
        if (!is_restore) GlobalVars.PreBattleUnitTobiraCategory.Set(Doors.First());
        RefreshAll();
        if (is_restore) OnTobiraEnhanceBtn();
    }

    /// <summary>The player agreed to use a key. Its time may have run out while he thought about it.</summary>
    public void RequestTobiraMaster(ItemData key)
    {
        // The key list was filtered by expiry when it was built, which may be a while ago, so the
        // time is tested again before the request goes out.
        if (key.Param!.IsExpire) Refuse("sys.TOBIRA_ENHANCE_MAX_DIALOG_EXPIRE");
        else Fire(PIN_OUT_MASTER);
    }

    /// <summary>
    /// The handlers read mCurrentUnit and Category when clicked, not when bound. Binding them once
    /// here is enough, even though Init replaces the unit later.
    /// </summary>
    protected override void Awake()
    {
        base.Awake();
        Bind(TobiraParamWindow.ConditionsButton, () => Open<UnitTobiraConditionWindow>(UnitTobiraConditionWindow.PATH, this)?.Setup(mCurrentUnit, Category));
        Bind(StatusCheckButton, () => Open<TobiraStatusCheckWindow>(TobiraStatusCheckWindow.PATH, this)?.Setup(mCurrentUnit));
        Bind(PreviousButton, () => Step(-1));
        Bind(NextButton, () => Step(1));
        Bind(TobiraEnhMaxBtn, () => Open<TobiraFullMasterItemListWindow>(TobiraFullMasterItemListWindow.PATH, this)?.Init(this));
    }

    private void Step(int by)
    {
        // The shift comes first because Init looks up the selected unit again. The neighbour then
        // starts at its first door.
        UnitEnhanceV3.Instance!.ShiftTobiraUnit(by);
        Init(is_restore: false);
    }

    /// <summary>
    /// The order matters: the unit is read first because the other steps use it, and RefreshStatus
    /// fills mTobiraList before RefreshSelected marks the chosen item in it.
    /// </summary>
    private void RefreshAll()
    {
        RefreshCurrentUnit();
        UnitName.Text = mCurrentUnit.UnitParam.name;
        // Without a UnitEnhanceV3 there is nobody to step through, so the test yields false and
        // both arrows are hidden.
        bool hasNeighbour = UnitEnhanceV3.Instance.OrNull()?.HasTobiraNeighbour() == true;
        foreach (var button in new[] { PreviousButton, NextButton }) button.GameObject.SetActive(hasNeighbour);
        RefreshStatus();
        RefreshTobiraMaxItemState();
        RefreshSelected();
    }

    /// <summary>
    /// Builds a new UnitData from the player's unit at each refresh, so a door just opened or
    /// raised shows its new state. A reference taken from CurrentUnit earlier goes on pointing at
    /// the old object. The selected ID must belong to a unit the player has.
    /// </summary>
    private void RefreshCurrentUnit()
    {
        mCurrentUnit = new UnitData();
        mCurrentUnit.Setup(Player.FindUnitDataByUniqueID(GlobalVars.SelectedUnitUniqueID)!);
    }

    /// <summary>
    /// Each item gets its own door in the handler, so a click chooses that door and no other.
    /// </summary>
    private void RefreshStatus() => mTobiraList = TobiraTemplate.Repeat(Doors, (item, door) =>
    {
        item.Initialize(mCurrentUnit, door);
        Bind(item.Button, () => Select(door));
    });

    private void RefreshTobiraMaxItemState()
    {
        // Keys are for those who have all seven.
        bool canUse = Master.GetTobiraParam(mCurrentUnit.UnitID, TobiraParam.Category.Pride) is { Enable: true } && !TobiraUtility.IsClearAllTobiraMaster(mCurrentUnit);
        // A key is kept if the unit is in its group, its time has not run out and the player holds
        // enough: with NeedNum 3, a stack of 2 is dropped. If canUse is false the source is empty,
        // and so is the result.
        UsableItemList =
        [
            .. from key in canUse ? Master.TobiraEnhanceMaxItemParams ?? [] : []
               where Master.GetUnitGroup(key.UnitGroupIname)?.IsInGroup(mCurrentUnit.UnitID!) == true
               let stack = Player.FindItemDataByItemID(key.ItemIname)
               where stack is { Param.IsExpire: false } && stack.Num >= key.NeedNum
               select stack,
        ];
        // The button is there only while some key can be used, so the list window is not opened
        // with nothing in it.
        TobiraEnhMaxBtn.GameObject.SetActive(UsableItemList.Count > 0);
    }

    /// <summary>
    /// Only the highlight and the detail pane depend on the choice, so the unit and the list are
    /// not rebuilt.
    /// </summary>
    private void Select(TobiraParam.Category door)
    {
        GlobalVars.PreBattleUnitTobiraCategory.Set(door);
        RefreshSelected();
    }

    private void RefreshSelected()
    {
        foreach (var item in mTobiraList) item.Select(item.Category == Category);
        TobiraParamWindow.Refresh(mCurrentUnit, Category);
    }

    /// <summary>
    /// Refreshes before the effect starts, so the doors already show their new state while it
    /// plays.
    /// </summary>
    private void PlayOpenEffect()
    {
        RefreshAll();
        StartTask(UnitEnhanceV3.Instance!.PlayTobiraOpenEffect(Category));
    }

    private void PlayLevelupEffect(bool isMaxEnhance)
    {
        RefreshAll();
        StartTask(UnitEnhanceV3.Instance!.PlayTobiraLevelupEffect(Category, isMaxEnhance));
    }

    private void OnTobiraOpenBtn() => Fire(PIN_OUT_OPEN);

    private void RequestTobiraEnhance() => Fire(PIN_OUT_ENHANCE);

    private void OnTobiraEnhanceBtn()
    {
        // The window opens only for a door that is open and not yet at its top level, which also
        // keeps to what its Initialize needs. The test on the door comes first, so nothing is
        // opened in vain.
        if (mCurrentUnit.GetTobiraData(Category) is not { IsUnlocked: true, IsMaxLv: false } door || Open<UnitTobiraEnhanceWindow2>(UnitTobiraEnhanceWindow2.PATH, this) is not { } window) return;
        // The pin fires from this callback, after the enhance window has stored the number of
        // levels and closed itself.
        window.OnCallback = RequestTobiraEnhance;
        // This is the inventory's own Close, so leaving for a quest closes this window as well.
        window.OnQuest = Close;
        window.Initialize(mCurrentUnit, door);
    }
}
