namespace VIDA;

/// <summary>The items that the party took into battle.</summary>
public class BattleInventory : Component
{
    public SelectEvent? OnSelectItem;
    public RectTransform? ListParent;
    public ListItemEvents? ItemTemplate;
    public ListItemEvents? EmptySlotTemplate;
    public bool DisplayEmptySlots = true;

    /// <summary>Says that there is nothing.</summary>
    public GameObject? EmptyLabel;

    private readonly List<ListItemEvents> mItems = [];
    private ItemData?[] mInventory = [];

    public delegate void SelectEvent(ItemData item);

    public void Refresh()
    {
        GameUtility.DestroyGameObjects(mItems);
        mItems.Clear();
        if (!ItemTemplate || !ListParent || SceneBattle.Instance.OrNull()?.Battle is not { } battle) return;
        mInventory = battle.mInventory;
        if (DisplayEmptySlots)
        {
            foreach (var item in mInventory) mItems.Add(CreateItem(battle, item));
        }
        GameUtility.SetGameObjectActive(EmptyLabel, !Array.Exists(mInventory, item => item?.Param is not null));
    }

    protected override void Start()
    {
        if (ItemTemplate)
        {
            ItemTemplate!.GameObject.SetActive(false);
            if (!ListParent) ListParent = ItemTemplate.Transform.Parent as RectTransform;
        }
        GameUtility.SetGameObjectActive(EmptySlotTemplate, false);
        Refresh();
    }

    private ListItemEvents CreateItem(BattleCore battle, ItemData? item)
    {
        bool empty = battle.IsMultiPlay || item?.Param is null;
        var template = empty ? EmptySlotTemplate.OrNull() ?? ItemTemplate! : ItemTemplate!;
        var row = Objects.Copy(template, ListParent);
        row.GameObject.SetActive(true);
        if (template != ItemTemplate) return row;
        DataSource.Bind(row.GameObject, item);
        bool usable = item is { Param: not null, Num: > 0 } && battle.CurrentUnit?.CheckEnableUseSkill(item.Skill) == true;
        foreach (var control in row.AllInChildren<Selectable>(inactive: true)) control.Interactable = usable;
        row.OnSelect = o =>
        {
            if (DataSource.FindDataOfClass<ItemData>(o, null) is { Param: not null } chosen) OnSelectItem?.Invoke(chosen);
        };
        return row;
    }
}
