/*
 * Offers sort orders, a direction and filters as toggles and reports the choice through OnAccept.
 * Open and the restore pin put the toggles back to the saved state, which drops changes that were
 * not accepted; Accept saves the toggles before it calls the listener. The saved state lies in
 * mSelectedAscending and in the LastState of the items. Code that sets toggles itself therefore
 * has to call SaveState, or the next Open undoes its work.
 */
namespace VIDA;

/// <summary>Orders to choose from, a direction and filters. What the player changes counts once it is accepted.</summary>
[Pin(PIN_OUT_OPEN, "Open", PinTypes.Output)]
[Pin(PIN_IN_RESTORE, "Restore State", PinTypes.Input)]
public class SortMenu : Screen
{
    public const int PIN_OUT_OPEN = 1, PIN_IN_RESTORE = 2;

    public bool LocalizeCaption, UseFilterCaption;
    public string DefaultCaption = "";
    public Toggle? Ascending, Descending;
    public SortMenuItem[] Items = [], Filters = [];
    public VIDA_Button? ToggleFiltersOn, ToggleFiltersOff;

    private bool mSelectedAscending;

    public Action<SortMenu>? OnAccept { get; set; }

    public bool IsAscending
    {
        // Only the Ascending toggle is read. Without one the direction counts as ascending,
        // whatever was set.
        get => Ascending == null || Ascending.IsOn;
        set
        {
            GameUtility.SetToggle(Ascending, value);
            GameUtility.SetToggle(Descending, !value);
        }
    }

    public bool IsDescending { get => !IsAscending; set => IsAscending = !value; }

    public string? SortMethod
    {
        get => Array.Find(Items, static item => item.IsOn)?.Method;
        // A name that no item has turns them all off, and the getter then gives null.
        set => Switch(Items, item => item.Method == value);
    }

    public string CurrentCaption
    {
        get
        {
            // Orders come before filters, so a filter's caption shows only when no order is on.
            // DefaultCaption is looked up as a key too if LocalizeCaption is set.
            string caption = Items.Concat(UseFilterCaption ? Filters : []).FirstOrDefault(static item => item.IsOn)?.Caption ?? DefaultCaption;
            return LocalizeCaption ? LocalizedText.Get(caption) : caption;
        }
    }

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_RESTORE) RestoreState();
    }

    public void Open()
    {
        RestoreState();
        Fire(PIN_OUT_OPEN);
    }

    public void RestoreState()
    {
        IsAscending = mSelectedAscending;
        Switch([.. Items, .. Filters], static item => item.LastState);
    }

    public void SaveState()
    {
        mSelectedAscending = IsAscending;
        foreach (var item in Items.Concat(Filters)) item.LastState = item.IsOn;
    }

    public void Accept()
    {
        SaveState();
        OnAccept?.Invoke(this);
    }

    /// <summary>
    /// Turns off the orders only. The saved state stays, so RestoreState can bring the choice back.
    /// </summary>
    public void Reset() => Switch(Items, static _ => false);

    public void SetAllFiltersOn() => Switch(Filters, static _ => true);

    public void SetAllFiltersOff() => Switch(Filters, static _ => false);

    public bool Contains(string? method) => Array.Exists(Items, item => item.Method == method);

    /// <summary>The keys of the filters that are on or, inverted, off. None when all are on.</summary>
    public string[]? GetFilters(bool invert = false) =>
        Array.TrueForAll(Filters, static item => item.IsOn) ? null : [.. Filters.Where(item => item.IsOn != invert).Select(static item => item.Method)];

    /// <summary>
    /// Of the filters A, B and C, the list [A] turns on A alone or, inverted, B and C. Null turns
    /// all off or, inverted, all on, so the null by which GetFilters says that all are on survives
    /// the way back only with invert.
    /// </summary>
    public void SetFilters(string[]? filters, bool invert = false) => Switch(Filters, item => (filters ?? []).Contains(item.Method) != invert);

    protected override void Start()
    {
        Popup.Bind(ToggleFiltersOn, SetAllFiltersOn);
        Popup.Bind(ToggleFiltersOff, SetAllFiltersOff);
    }

    private static void Switch(SortMenuItem[] items, Predicate<SortMenuItem> isOn)
    {
        foreach (var item in items) GameUtility.SetToggle(item.Toggle, isOn(item));
    }

    [Serializable]
    public class SortMenuItem
    {
        /// <summary>The name of an order, or the key of a filter.</summary>
        public string Method = "";

        [Words] public string Caption = "";
        public Toggle? Toggle;
        [NonSerialized] public bool LastState;

        /// <summary>
        /// An item without a toggle counts as off, and one such filter keeps GetFilters from
        /// answering null.
        /// </summary>
        public bool IsOn => Toggle != null && Toggle.IsOn;
    }
}
