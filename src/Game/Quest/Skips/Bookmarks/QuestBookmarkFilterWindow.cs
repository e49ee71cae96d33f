/*
 * Keeps and edits the filter that decides which units' bookmarks are seen. BookmarkFilter loads,
 * saves and applies the conditions and elements. The window loads its own copy in Start and makes
 * a box for each condition. Ticking changes only the boxes; the execute pin copies them into the
 * filter and stores it before closing, while the close pin leaves the stored filter alone.
 */
namespace VIDA;

/// <summary>Whose shards the player wants to see.</summary>
public sealed class BookmarkFilter
{
    public required FilterUtility.FilterPrefs Conditions { get; init; }
    public required HashSet<EElement> Elements { get; init; }

    /// <summary>
    /// Without a chosen element and with all conditions disabled nothing is filtered, and Passes
    /// lets everything through.
    /// </summary>
    public bool IsOn => Elements.Count > 0 || !Conditions.IsDisableFilterAll();

    /// <summary>
    /// Elements are stored as numbers with commas between them. A piece that can't be read becomes
    /// None and is dropped, so damaged text does no more than lose an element.
    /// </summary>
    public static BookmarkFilter Load() => new()
    {
        Conditions = FilterUtility.Load_UnitFilter(PlayerPrefsUtility.PREFS_KEY_BOOKMARK_FILTER_UNIT),
        Elements = [.. (PlayerPrefsUtility.GetString(PlayerPrefsUtility.PREFS_KEY_BOOKMARK_FILTER_ELEMENT) ?? "").Split(',')
            .Select(static text => int.TryParse(text, out int number) ? (EElement)number : EElement.None).Where(static element => element != EElement.None)],
    };

    public void Save()
    {
        FilterUtility.FilterPrefs.Save(Conditions, true);
        // Compares the count with Dark's number, which relies on the elements being numbered from
        // 1 up to Dark without gaps.
        bool isAll = Elements.Count == (int)EElement.Dark;
        PlayerPrefsUtility.SetString(PlayerPrefsUtility.PREFS_KEY_BOOKMARK_FILTER_ELEMENT, isAll ? "" : string.Join(',', Elements.Select(static e => (int)e)), true);
    }

    /// <summary>
    /// An unknown unit passes only while the filter is off. Otherwise element and conditions must
    /// both fit, and an empty set of elements stands for any element.
    /// </summary>
    public bool Passes(UnitParam? unit) =>
        !IsOn || unit is not null && (Elements.Count == 0 || Elements.Contains(unit.element)) && UnitListFilterWindow.MatchCondition(unit, Conditions);
}

/// <summary>Chooses the filter of the bookmarks. Nothing is kept before the player says so.</summary>
[Pin(PIN_INPUT_FILTER_ALL, "All on", PinTypes.Input, 22)]
[Pin(PIN_INPUT_FILTER_CLEAR, "All off", PinTypes.Input, 23)]
[Pin(PIN_INPUT_EXECUTE_FILTER, "Keep", PinTypes.Input, 31)]
[Pin(PIN_INPUT_CLOSE, "Cancel", PinTypes.Input, 32)]
[Pin(PIN_OUTPUT_CLOSE, "Closed", PinTypes.Output, 101)]
public class QuestBookmarkFilterWindow : Screen
{
    public const int PIN_INPUT_FILTER_ALL = 22, PIN_INPUT_FILTER_CLEAR = 23, PIN_INPUT_EXECUTE_FILTER = 31, PIN_INPUT_CLOSE = 32, PIN_OUTPUT_CLOSE = 101;

    /// <summary>A heading, and a box to tick, for each group and condition.</summary>
    public Label HeadingTemplate;
    public GameObject GroupTemplate, ToggleTemplate;

    /// <summary>From fire to dark.</summary>
    public Toggle[] ElementToggles = [];
    public VIDA_Button? QuestCheckAllClearButton;

    /// <summary>
    /// Ties each box to its group and condition, so that Save knows where its tick belongs.
    /// </summary>
    private readonly List<(FilterUnitParam Group, FilterUnitConditionParam Condition, Toggle Box)> m_Toggles = [];
    private BookmarkFilter mFilter;

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_FILTER_ALL: FilterToggleSetup(true); break;
            case PIN_INPUT_FILTER_CLEAR: FilterToggleSetup(false); break;
            case PIN_INPUT_EXECUTE_FILTER:
                Save();
                Fire(PIN_OUTPUT_CLOSE);
                break;
            case PIN_INPUT_CLOSE: Fire(PIN_OUTPUT_CLOSE); break;
        }
    }

    /// <summary>
    /// Clears the bookmarks themselves, not the filter, and only after the player agrees. The
    /// button is then disabled, as nothing is left to clear.
    /// </summary>
    public void ClearMarks() => UIUtility.ConfirmBox(LocalizedText.Get("sys.QUEST_BOOK_MARK_FILTER_UNIT_CHECK_ALL_CLEAR_COMENT"), _ =>
    {
        QuestBookmarkWindow.Instance?.UnitCheckClear();
        GameUtility.SetButtonIntaractable(QuestCheckAllClearButton, false);
    }, null);

    protected override void Start()
    {
        mFilter = BookmarkFilter.Load();
        // The place in the array gives the element: index 0 is fire, index 1 the one numbered
        // after it. The boxes must therefore stand in the order of the enum.
        foreach (var (i, box) in ElementToggles.Index()) box.IsOn = mFilter.Elements.Contains(EElement.Fire + (byte)i);
        foreach (var group in GameManager.Instance.MasterParam.FilterUnitParams ?? [])
        {
            // Heading and group are added in turn beside their templates, so each heading comes
            // before its boxes if both share a parent.
            Shown(HeadingTemplate.GameObject, HeadingTemplate.Transform.Parent).Get<Label>()!.Text = group.name;
            var boxes = Shown(GroupTemplate, GroupTemplate.Transform.Parent).Transform;
            foreach (var condition in group.conditions ?? [])
            {
                var line = Shown(ToggleTemplate, boxes);
                var box = line.InChildren<Toggle>()!;
                (line.InChildren<Label>()!.Text, box.IsOn) = (condition.name, mFilter.Conditions.GetValue(group.iname, condition.cnds_iname));
                m_Toggles.Add((group, condition, box));
            }
        }
        // Can be pressed only if the bookmark window exists and says that it has a saved list.
        GameUtility.SetButtonIntaractable(QuestCheckAllClearButton, QuestBookmarkWindow.Instance?.IsSaveListPossession() == true);
    }

    /// <summary>
    /// Sets condition and element boxes alike but leaves mFilter untouched, so the close pin still
    /// discards it.
    /// </summary>
    private void FilterToggleSetup(bool check)
    {
        foreach (var box in m_Toggles.Select(static toggle => toggle.Box).Concat(ElementToggles)) box.IsOn = check;
    }

    private static GameObject Shown(GameObject template, Transform? parent)
    {
        var copy = Objects.Copy(template, parent);
        copy.SetActive(true);
        return copy;
    }

    private void Save()
    {
        foreach (var (group, condition, box) in m_Toggles) mFilter.Conditions.SetValue(group.iname, condition.cnds_iname, box.IsOn);
        // The old elements have to go first, as UnionWith only adds and an unticked one would
        // stay.
        mFilter.Elements.Clear();
        mFilter.Elements.UnionWith(ElementToggles.Index().Where(static box => box.Item.IsOn).Select(static box => EElement.Fire + (byte)box.Index));
        mFilter.Save();
    }
}
