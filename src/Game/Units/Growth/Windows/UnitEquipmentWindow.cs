namespace VIDA;

/// <summary>
/// One slot of a job: what belongs there, and how to get it. The player walks down the tree of its recipe until an item can be made,
/// or is found in quests.
/// </summary>
[Pin(PIN_IN_CREATED, "ウインドウの表示要素を再読み込み", PinTypes.Input)]
[Pin(PIN_OUT_EQUIPPED, "装備アイテムが装着された", PinTypes.Output)]
[Pin(PIN_OUT_QUEST, "入手クエストが選択された", PinTypes.Output)]
[Pin(PIN_OUT_CREATE, "アイテムが作成された", PinTypes.Output)]
[Pin(PIN_OUT_CREATE_ALL, "アイテムが一括作成された", PinTypes.Output)]
public class UnitEquipmentWindow : Popup
{
    public const int PIN_IN_CREATED = 2, PIN_OUT_EQUIPPED = 100, PIN_OUT_QUEST = 101, PIN_OUT_CREATE = 102, PIN_OUT_CREATE_ALL = 103;

    public GrowthRow Equipment;
    public Label Condition;

    /// <summary>For the number that the player has.</summary>
    public Color EquipAmountColor = Color.White, EquipAmountColorZero = Color.White;
    public StatusListItem EquipItemParamTemplate;
    public VIDA_Button EquipButton;

    /// <summary>The second takes its place for an item of which some parts have to be made first.</summary>
    public VIDA_Button CreateButton, CreateButtonAll;

    /// <summary>For a learnt job: common pieces in place of the one that it asks for.</summary>
    public VIDA_Button CommonEquipButton;

    public EquipTree ItemTreeTemplate;
    public EquipRecipeItem RecipeListItemTemplate;
    public GameObject RecipeParent;
    public Label SelectedItem, CreateCost;
    public DropQuestList QuestsParent;
    public ShelfWay ShopHasIt;

    // From the slot's item down to the one whose recipe or quests are shown.
    private List<ItemParam> mItemParamTree = [];
    private int mSlot;

    /// <summary>Puts the item on. Without it the unit does so at once, and the graph tells the server.</summary>
    public Action? OnEquip { get; set; }

    /// <summary>Puts on what stands in for the item.</summary>
    public Action? OnCommonEquip { get; set; }

    /// <summary>The bag has changed.</summary>
    public Action? OnReload { get; set; }

    private UnitData SelectedUnitData { get; set; }
    private EquipData Slot => SelectedUnitData.CurrentEquips![mSlot];
    private ItemParam Item => Slot.ItemParam!;

    private bool IsTreeTop => mItemParamTree.Count == 1;
    private bool IsTooYoung => SelectedUnitData.Lv < Item.equipLv;

    // While a job is learnt, one common piece is as good as the item.
    private ItemParam? Soul =>
        SelectedUnitData.CurrentJob!.Rank == 0 && Item.IsCommon && !Player.HasItem(Item.iname) && Master.GetCommonEquip(Item, true) is { } soul && Player.HasItem(soul.iname)
            ? soul
            : null;

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_CREATED) return;
        if (mItemParamTree is [.., var whole, var part] && whole.Recipe!.items!.First(line => line.iname == part.iname).num <= Player.GetItemAmount(part.iname))
            mItemParamTree.RemoveAt(mItemParamTree.Count - 1);
        Refresh(SelectedUnitData, mSlot);
        OnReload?.Invoke();
    }

    public void Refresh(UnitData unit, int slot)
    {
        (SelectedUnitData, mSlot) = (unit, slot);
        if (mItemParamTree.FirstOrDefault() != Item) mItemParamTree = [Item];
        var shown = Slot.IsEquiped() ? Item : Soul ?? Item;
        Equipment.Show(shown, LocalizedText.Get("sys.COMMON_EQUIP_NUM", Player.GetItemAmount(shown.iname)));
        Equipment.Amount!.Color = Player.HasItem(shown.iname) ? EquipAmountColor : EquipAmountColorZero;
        EquipItemParamTemplate.RepeatFor(Slot);
        Condition.Text = Slot.IsEquiped() ? LocalizedText.Get("sys.UE_EQUIP_WORN") : IsTooYoung ? LocalizedText.Get("sys.UE_EQUIP_LEVEL", Item.equipLv) : "";
        RefreshEquipButton(shown);
        RefreshItemTree(mItemParamTree);
    }

    /// <summary>Opens the tree where the player left it for a quest.</summary>
    public void SetRestorationRecipeItem(List<ItemParam> path)
    {
        if (path.FirstOrDefault() == Item) RefreshItemTree([.. path]);
    }

    protected override void Awake()
    {
        base.Awake();
        Bind(EquipButton, OnEquipClick);
        Bind(CommonEquipButton, OnCommonEquipClick);
        Bind(CreateButton, OnCreateClick);
        Bind(CreateButtonAll, OnCreateAllClick);
        QuestsParent.OnQuestChosen = OnQuestSelect;
    }

    private void OnCreateClick()
    {
        GlobalVars.SelectedCreateItemID = mItemParamTree[^1].iname;
        Fire(PIN_OUT_CREATE);
    }

    private void OnCreateAllClick()
    {
        GlobalVars.SelectedCreateItemID = mItemParamTree[^1].iname;
        Open<UnitCompositeWindow>(UnitCompositeWindow.PATH, this)?.Refresh(() => Fire(PIN_OUT_CREATE_ALL));
    }

    private void OnQuestSelect()
    {
        GlobalVars.SelectedItemParamTree = [.. mItemParamTree];
        Close();
        Fire(PIN_OUT_QUEST);
    }

    private void OnEquipClick()
    {
        if (Soul is not null)
        {
            OnCommonEquipClick();
            return;
        }
        Close();
        if (OnEquip is { } equip) equip();
        else if (Player.SetUnitEquipment(SelectedUnitData, mSlot)) Fire(PIN_OUT_EQUIPPED);
    }

    private void OnCommonEquipClick() => Open<CommonEquipWindow>(CommonEquipWindow.PATH, this)?.Refresh(SelectedUnitData, mSlot, CommonEquip);

    private void CommonEquip()
    {
        Close();
        OnCommonEquip?.Invoke();
    }

    private void RefreshEquipButton(ItemParam shown) => EquipButton.Interactable = !Slot.IsEquiped() && !IsTooYoung && Player.HasItem(shown.iname);

    private bool IsCommonEquipUI() =>
        IsTreeTop && SelectedUnitData.CurrentJob!.Rank > 0 && !Slot.IsEquiped() && !IsTooYoung && Item.IsCommon && Master.GetCommonEquipPrice(Item, false) is not null;

    private void RefreshItemTree(List<ItemParam> path)
    {
        mItemParamTree = path;
        ItemTreeTemplate.Repeat(path.Index(), (entry, step) =>
        {
            entry.Show(step.Item, isFirst: step.Index == 0, () => OnItemTreeSelect(step.Index));
            entry.SetIsLast(step.Index == path.Count - 1);
        });
        CommonEquipButton.GameObject.SetActive(IsCommonEquipUI());
        var last = path[^1];
        SelectedItem.Text = LocalizedText.Get(last.Recipe == null ? "sys.UE_WHERE_FOUND" : "sys.UE_HOW_MADE", last.name);
        RecipeParent.SetActive(last.Recipe != null);
        QuestsParent.GameObject.SetActive(last.Recipe == null);
        ShopHasIt.Show(last.Recipe == null ? last : null, () => Activated(PIN_IN_CREATED));
        if (last.Recipe is { } recipe) RefreshRecipeItems(last, recipe);
        else QuestsParent.RefreshGainedQuests(last);
    }

    private void OnItemTreeSelect(int step) => RefreshItemTree(mItemParamTree[..(step + 1)]);

    private void OnRecipeItemSelect(ItemParam part) => RefreshItemTree([.. mItemParamTree, part]);

    private void RefreshRecipeItems(ItemParam item, RecipeParam recipe)
    {
        var needs = new NeedEquipItemList();
        bool isComplete = Player.CheckEnableCreateItem(item, out bool createsParts, out int cost, out _, needs), hasSubstitutes = !isComplete && needs.IsEnoughCommon();
        var missing = needs.GetCurrentRecipeTreeChildren() ?? [];
        RecipeListItemTemplate.Repeat(recipe.items ?? [], (row, line) =>
        {
            var part = Hub.MasterParam.GetItemParam(line.iname)!;
            bool isReplaced = hasSubstitutes && missing.Exists(node => node.IsCommon && node.iname == part.iname);
            row.Show(part, line.num);
            row.SetIsCommon(isReplaced);
            row.Row.OnClick(() => OnRecipeItemSelect(part));
        });
        CreateButton.GameObject.SetActive(!createsParts);
        CreateButtonAll.GameObject.SetActive(createsParts);
        CreateButton.Interactable = CreateButtonAll.Interactable = isComplete || hasSubstitutes;
        CreateCost.Text = Written.Number(cost);
    }
}
