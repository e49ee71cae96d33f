namespace VIDA;

/// <summary>Opens a <see cref="SortMenu"/>, remembers the player's choice and hands it to a list.</summary>
[Pin(PIN_OUT_OPEN, "Open", PinTypes.Output)]
[Pin(PIN_OUT_CLOSED, "Close", PinTypes.Output)]
public class SortMenuButton : VIDA_Button, IFlowInterface
{
    public const int PIN_OUT_OPEN = 101, PIN_OUT_CLOSED = 111;
    private const char Separator = '|';

    /// <summary>Has an <see cref="ISortableList"/>.</summary>
    public GameObject? Target;

    public SortMenu? Menu;
    public bool CreateMenuInstance = true;
    public Label? Caption;

    /// <summary>The preference under which the choice is kept; without one it is forgotten.</summary>
    public string MenuID = "";

    /// <summary>A flag of the button's motion, set while the list is narrowed.</summary>
    public string FilterActive = "";

    private SortMenu? mMenu;

    private string DirectionKey => MenuID + "#";
    private string FiltersKey => MenuID + "&";

    public void Activated(int pinID) { }

    public void OpenSortMenu()
    {
        FlowNode_GameObject.ActivateOutputLinks(this, PIN_OUT_OPEN);
        mMenu.OrNull()?.Open();
    }

    /// <summary>Reads the stored choice into the menu, without telling the list.</summary>
    public void ForceReloadFilter()
    {
        if (mMenu != null) Load(mMenu, emptyIsAllOff: false);
    }

    protected virtual void UpdateFilterState(bool active)
    {
        if (FilterActive != "") this.Get<Animator>()?.SetBool(FilterActive, active);
    }

    protected override void Awake()
    {
        base.Awake();
        if (Menu == null) return;
        mMenu = CreateMenuInstance ? Objects.Copy(Menu) : Menu;
        mMenu.OnAccept = OnSortChange;
        AddListener(_ => OpenSortMenu());
    }

    protected override void Start()
    {
        base.Start();
        if (mMenu != null) UpdateTarget(Load(mMenu, emptyIsAllOff: true), mMenu.IsAscending);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (mMenu != null) UpdateFilterState(mMenu.GetFilters() != null);
    }

    protected override void OnDestroy()
    {
        GameUtility.DestroyGameObject(mMenu);
        base.OnDestroy();
    }

    /// <returns>The stored order, also if the menu doesn't offer it.</returns>
    private string? Load(SortMenu menu, bool emptyIsAllOff)
    {
        string? method = null;
        if (MenuID != "")
        {
            method = PlayerPrefsUtility.GetString(MenuID, menu.SortMethod);
            menu.IsDescending = PlayerPrefsUtility.GetInt(DirectionKey, 0) == 0;
            if (menu.Contains(method)) menu.SortMethod = method;
            string? off = PlayerPrefsUtility.GetString(FiltersKey, null);
            if (off == "" && emptyIsAllOff) menu.SetAllFiltersOff();
            else if (off != null) menu.SetFilters(off.Split(Separator), invert: true);
        }
        menu.SaveState();
        GameUtility.SetText(Caption, menu.CurrentCaption);
        return method;
    }

    private void OnSortChange(SortMenu menu)
    {
        if (MenuID != "") Store(menu);
        GameUtility.SetText(Caption, menu.CurrentCaption);
        UpdateTarget(menu.SortMethod, menu.IsAscending);
        FlowNode_GameObject.ActivateOutputLinks(this, PIN_OUT_CLOSED);
    }

    // All filters on leave nothing out, and neither do all off, which is how they are kept.
    private void Store(SortMenu menu)
    {
        if (menu.GetFilters(invert: true) is null)
        {
            menu.SetAllFiltersOff();
            menu.SaveState();
        }
        PlayerPrefsUtility.SetString(MenuID, menu.SortMethod ?? "");
        PlayerPrefsUtility.SetInt(DirectionKey, menu.IsAscending ? 1 : 0);
        PlayerPrefsUtility.SetString(FiltersKey, string.Join(Separator, menu.GetFilters(invert: true) ?? []), true);
    }

    private void UpdateTarget(string? method, bool ascending)
    {
        string[]? filters = mMenu!.GetFilters();
        UpdateFilterState(filters != null);
        Target.OrNull()?.Get<ISortableList>()?.SetSortMethod(method, ascending, filters);
    }
}
