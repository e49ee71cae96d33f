/*
 * Packs the player's usable items into the places of Player.Inventory, which each slot reads by
 * its Index. A tap on a row changes the inventory at once through OnSelect; OnInventoryChange then
 * redraws the slots, and SelectFreeSlot moves the choice on. InventorySlot.Active says where an
 * item goes, so without a chosen slot a tap does nothing. The pins undo or confirm the changes,
 * filter the rows or empty the chosen slot.
 */
using static VIDA.ParameterTypes;
using static VIDA.SkillEffectTypes;

namespace VIDA;

/// <summary>What a party can use in battle. A tap packs it into the <see cref="InventorySlot"/> that the player chose last.</summary>
[Pin(PIN_RESET, "アイテムリセット", PinTypes.Input), Pin(PIN_DECIDE, "アイテム決定", PinTypes.Input)]
[Pin(PIN_ALL, "全アイテム表示", PinTypes.Input), Pin(PIN_POTIONS, "回復アイテム表示", PinTypes.Input), Pin(PIN_OFFENSIVE, "攻撃アイテム表示", PinTypes.Input)]
[Pin(PIN_EMPTY, "装備スロット解除", PinTypes.Input)]
public class ItemList : Screen
{
    public const int PIN_RESET = 100, PIN_DECIDE = 101, PIN_ALL = 110, PIN_POTIONS = 111, PIN_OFFENSIVE = 112, PIN_EMPTY = 150;

    public ListItemEvents? ItemTemplate;
    public InventorySlot[] Slots = [];
    public GameObject? NoItemText;
    public ItemFilters Filter;

    /// <summary>
    /// The inventory as it was at Start or at the last PIN_DECIDE. Taps write straight to the
    /// player, so this copy is what PIN_RESET can go back to.
    /// </summary>
    private ItemData?[] mInventoryCache = [];

    public enum ItemFilters
    {
        All = 0,
        Potions = 1,
        Offensive = 2,
    }

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_RESET:
                foreach (var (i, item) in mInventoryCache.Index()) Player.SetInventory(i, item);
                OnInventoryChange();
                break;
            case PIN_DECIDE:
                // The spread makes a new array, so later changes to the inventory don't reach it.
                mInventoryCache = [.. Player.Inventory];
                break;
            case >= PIN_ALL and <= PIN_OFFENSIVE:
                // The filters stand in the order of the pins: 112 - 110 = 2 is Offensive. Pins and
                // enum values have to be changed together.
                Filter = (ItemFilters)(pinID - PIN_ALL);
                RefreshItems();
                break;
            case PIN_EMPTY when InventorySlot.Active.OrNull() is { } slot:
                Player.SetInventory(slot.Index, null);
                OnInventoryChange();
                break;
        }
    }

    protected override void Start()
    {
        mInventoryCache = [.. Player.Inventory];
        OnInventoryChange();
        RefreshItems();
        SelectFreeSlot();
    }

    /// <summary>
    /// An effect that is in neither group is shown only under All.
    /// </summary>
    private static bool Suits(SkillEffectTypes effect, ItemFilters filter) => filter switch
    {
        ItemFilters.Potions => effect is Heal or Buff or Revive or CureCondition or GemsIncDec or RateHeal,
        ItemFilters.Offensive => effect is Attack or Debuff or FailCondition or RateDamage or RateDamageCurrent,
        _ => true,
    };

    /// <summary>A battle takes only so many of a kind.</summary>
    private static ItemData? Carried(ItemData? item)
    {
        if (item is null) return null;
        // A new ItemData, so that cutting the number doesn't touch the player's own stack: of 30
        // with an invcap of 5, the slot shows 5 and the player keeps 30.
        var carried = new ItemData();
        carried.Setup(item.UniqueID, item.Param!, Math.Min(item.Num, item.Param!.invcap));
        return carried;
    }

    private void RefreshItems()
    {
        var usable = Player.Items.FindAll(static item => item is { Num: > 0, ItemType: EItemType.Used, Param.IsExpire: false });
        if (usable.Exists(static item => item.Skill is null)) DebugUtility.LogError("消費アイテムに対してスキル効果が設定されていない");
        // An item without a skill drops out here even under All, after the line above has logged
        // it.
        var shown = usable.FindAll(item => item.Skill is { } skill && Suits(skill.EffectType, Filter));
        // The row hands on the player's own ItemData, not a cut copy from Carried, so OnSelect can
        // find it again in the inventory.
        ItemTemplate.Repeat(shown, (row, item) => row.OnSelect = _ => OnSelect(item));
        GameUtility.SetGameObjectActive(NoItemText, shown.Count == 0);
    }

    /// <summary>The item leaves the place that it had.</summary>
    private void OnSelect(ItemData item)
    {
        if (InventorySlot.Active.OrNull() is not { } slot) return;
        // Has to come before the item is put into its new place, or the loop would empty that one
        // too. An item in place 0 that is tapped with slot 2 chosen leaves 0 empty and fills 2.
        foreach (var (i, packed) in Player.Inventory.Index())
            if (packed == item) Player.SetInventory(i, null);
        Player.SetInventory(slot.Index, item);
        OnInventoryChange();
        SelectFreeSlot();
    }

    /// <summary>So that several items can be packed one after the other. With all places filled, the last one stays chosen.</summary>
    private void SelectFreeSlot() => (Array.Find(Slots, static slot => Player.Inventory[slot.Index] is null) ?? InventorySlot.Active.OrNull() ?? Slots.FirstOrDefault())?.Select();

    private void OnInventoryChange()
    {
        // An empty place gives null, which Carried passes on to the slot.
        foreach (var slot in Slots) slot.SetItem(Carried(Player.Inventory[slot.Index]));
        foreach (var shown in new[] { INVENTORY_ITEMICON, INVENTORY_ITEMNAME, INVENTORY_ITEMAMOUNT, INVENTORY_FRAME }) GameParameter.UpdateValuesOfType(shown);
    }
}
