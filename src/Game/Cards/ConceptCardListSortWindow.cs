/*
 * Lets the player choose the key and direction of card lists, held together in one flags value.
 * Start loads the stored value and ties the toggles to SetType, which hands both parts to the open
 * screen. The save pin stores the value, while the cancel pin gives the screen back the one from
 * the start. Lists can read the stored choice and use Sorted without the window being open.
 */
using System.Globalization;

namespace VIDA;

/// <summary>The window that orders card lists. The screen behind it follows each choice at once.</summary>
[Pin(PIN_SAVE, "セーブ", PinTypes.Input)]
[Pin(PIN_CANCEL, "キャンセル", PinTypes.Input)]
[Pin(PIN_SAVE_END, "セーブ完了", PinTypes.Output)]
[Pin(PIN_CANCEL_END, "キャンセル完了", PinTypes.Output)]
public class ConceptCardListSortWindow : Screen
{
    public const int PIN_SAVE = 0, PIN_CANCEL = 1, PIN_SAVE_END = 10, PIN_CANCEL_END = 20;
    public const string SAVE_KEY = "CARD_FILTER";
    /// <summary>
    /// The low 24 bits hold the key, the four above them the direction. The default, 0x1000200,
    /// splits into 0x200 for TIME and 0x1000000 for ASCENDING.
    /// </summary>
    private const Type MASK_TYPE = (Type)0xFFFFFF, MASK_ORDER_TYPE = (Type)0xF000000, DefaultType = Type.TIME | Type.ASCENDING;

    public ParentType parent_type;
    public Item[] SortToggles = [], SortOrderToggles = [];

    private Type CurrentType, FirstType;

    public enum ParentType { Manager, Equip }

    /// <summary>
    /// The number itself is stored under SAVE_KEY, so changing a value here would change what saved
    /// choices mean.
    /// </summary>
    [Flags]
    public enum Type
    {
        NONE = 0,
        LEVEL = 1 << 0,
        RARITY = 1 << 1,
        ATK = 1 << 2,
        DEF = 1 << 3,
        MAG = 1 << 4,
        MND = 1 << 5,
        SPD = 1 << 6,
        LUCK = 1 << 7,
        HP = 1 << 8,
        TIME = 1 << 9,
        TRUST = 1 << 10,
        AWAKE = 1 << 11,
        ASCENDING = 1 << 24,
        DESCENDING = 1 << 25,
    }

    /// <summary>
    /// A missing or unreadable entry gives the default.
    /// </summary>
    public static Type LoadData() =>
        int.TryParse(PlayerPrefsUtility.GetString(SAVE_KEY), CultureInfo.InvariantCulture, out int stored) ? (Type)stored : DefaultType;

    public static Type LoadDataType() => LoadData() & MASK_TYPE;

    public static Type LoadDataOrderType() => LoadData() & MASK_ORDER_TYPE;

    /// <summary>
    /// Only a single key has a name: LEVEL | RARITY is 3, which is not defined, and gives an empty
    /// text.
    /// </summary>
    public static string GetTypeString(Type type) => type is > Type.NONE and <= Type.AWAKE && Enum.IsDefined(type) ? $"sys.SORT_{type}" : "";

    /// <param name="is_rarity">Rarity, level and awakening come before the key, and always from the highest.</param>
    public static List<ConceptCardData> Sorted(Type sort_type, Type sort_order_type, IEnumerable<ConceptCardData?> cards, bool is_rarity = false)
    {
        // The unique id comes last among the tie-breakers, so cards with equal values keep the
        // same order each time.
        var sorted = cards.OfType<ConceptCardData>().OrderBy(card => card.GetSortData(sort_type)).ThenByDescending(static card => card.Param.type)
            .ThenBy(static card => card.Param.iname, StringComparer.InvariantCulture).ThenBy(static card => (card.Lv, card.Exp, card.UniqueID)).ToList();
        // Compared as a whole, so the order must come without key bits. Reversing turns the
        // tie-breakers round as well.
        if (sort_order_type == Type.DESCENDING) sorted.Reverse();
        // This sort is stable: cards with the same rarity, level and awakening stay in the order
        // made above.
        return is_rarity ? [.. sorted.OrderByDescending(static card => (card.Rarity, card.Lv, card.AwakeCount))] : sorted;
    }

    public override void Activated(int pinID)
    {
        if (pinID == PIN_SAVE)
        {
            if (ConceptCardManager.Instance is { IsEnhanceListActive: true } manager) manager.ToggleSameSelectCard = false;
            PlayerPrefsUtility.SetString(SAVE_KEY, ((int)CurrentType).ToString(CultureInfo.InvariantCulture), true);
            Fire(PIN_SAVE_END);
        }
        else if (pinID == PIN_CANCEL)
        {
            // The toggles never write to the prefs, so it is enough to hand the first choice back
            // to the screen.
            SetType(FirstType);
            Fire(PIN_CANCEL_END);
        }
    }

    protected override void Start()
    {
        CurrentType = FirstType = LoadData();
        foreach (var (items, mask) in new[] { (SortToggles, MASK_TYPE), (SortOrderToggles, MASK_ORDER_TYPE) })
        {
            foreach (var item in items)
            {
                GameUtility.SetToggle(item.toggle, item.type == (CurrentType & mask));
                // Added after the toggle got its first state, so opening the window doesn't count
                // as a choice.
                item.toggle.Changed.Add(isOn =>
                {
                    // The toggle that goes off is ignored. The other part is kept: choosing LEVEL
                    // while TIME | ASCENDING is set gives LEVEL | ASCENDING.
                    if (isOn) SetType(item.type | (CurrentType & ~mask));
                });
            }
        }
    }

    private void SetType(Type type)
    {
        CurrentType = type;
        var parts = (type & MASK_TYPE, type & MASK_ORDER_TYPE);
        // Only the kind of screen named by parent_type is told, and only while it exists.
        if (parent_type == ParentType.Equip && ConceptCardEquipWindow.Instance.OrNull() is { } window) (window.SortType, window.SortOrderType) = parts;
        if (parent_type == ParentType.Manager && ConceptCardManager.Instance.OrNull() is { } manager) (manager.SortType, manager.SortOrderType) = parts;
    }

    [Serializable]
    public class Item
    {
        public Toggle toggle;
        public Type type;
    }
}
