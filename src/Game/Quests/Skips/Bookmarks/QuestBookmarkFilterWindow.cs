/*
 * Adds six element switches to the unit filter and stores them apart from it, under a preference
 * of their own. LoadPrefs joins both sets for the switches, Store splits them again, and
 * QuestBookmarkWindow reads them through the two static loaders. Clearing the marks is separate:
 * it acts on the bookmark window as soon as the player confirms.
 */
namespace VIDA;

/// <summary>Chooses whose shards are shown: the conditions of the unit list, with the elements on the last tab. Nothing is kept before the player says so.</summary>
[Pin(PIN_INPUT_FILTER_ALL, "All on", PinTypes.Input, 22)]
[Pin(PIN_INPUT_FILTER_CLEAR, "All off", PinTypes.Input, 23)]
[Pin(PIN_INPUT_EXECUTE_FILTER, "Keep", PinTypes.Input, 31)]
public class QuestBookmarkFilterWindow : UnitFilterSwitches
{
    public const int PIN_INPUT_FILTER_ALL = 22, PIN_INPUT_FILTER_CLEAR = 23, PIN_INPUT_EXECUTE_FILTER = 31;
    private const string ElementGroup = "Element";

    /// <summary>In the order in which they are kept.</summary>
    private static readonly EElement[] Elements = [EElement.Fire, EElement.Water, EElement.Thunder, EElement.Wind, EElement.Shine, EElement.Dark];

    public VIDA_Button? QuestCheckAllClearButton;

    protected override IEnumerable<Group> Groups
    {
        get
        {
            // The elements borrow the tab name of the last base group and so share its tab; with
            // no base group, the heading names a tab of its own.
            Group[] groups = [.. base.Groups];
            string heading = LocalizedText.Get("sys.BOOKMARK_ELEMENT");
            var names = Elements.Select(static one => ($"{one}", new FilterUtility.FilterBindData(LocalizedText.Get($"sys.RECOMMEND_TEAM_ELEMENT_{one.ToString().ToUpperInvariant()}_TEXT"))));
            return [.. groups, new(ElementGroup, groups.LastOrDefault()?.TabName ?? heading, heading, [.. names])];
        }
    }

    public static FilterUtility.FilterPrefs LoadFilterPrefs() => FilterUtility.Load_UnitFilter(PlayerPrefsUtility.PREFS_KEY_BOOKMARK_FILTER_UNIT);

    /// <summary>None stands for all.</summary>
    public static EElement[] LoadElementFilterPrefs() =>
        [.. (PlayerPrefsUtility.GetString(PlayerPrefsUtility.PREFS_KEY_BOOKMARK_FILTER_ELEMENT) ?? "").Split(',')
            .Select(static text => int.TryParse(text, out int number) ? (EElement)number : EElement.None).Where(static element => element != EElement.None)];

    public override void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_FILTER_ALL: FilterAllSet(); break;
            case PIN_INPUT_FILTER_CLEAR: FilterAllClr(); break;
            case PIN_INPUT_EXECUTE_FILTER:
                SavePrefs();
                Close();
                break;
        }
    }

    protected override FilterUtility.FilterPrefs LoadPrefs() => WithElements(LoadFilterPrefs(), LoadElementFilterPrefs());

    protected override void Store(FilterUtility.FilterPrefs prefs)
    {
        var chosen = Array.FindAll(Elements, element => prefs.GetValue(ElementGroup, $"{element}"));
        // All six are stored as none, since an empty choice lets every element through.
        // WithElements below then enters all six as off.
        if (chosen.Length == Elements.Length) chosen = [];
        PlayerPrefsUtility.SetString(PlayerPrefsUtility.PREFS_KEY_BOOKMARK_FILTER_ELEMENT, string.Join(',', chosen.Select(static element => (int)element)), true);
        // The element keys are taken out so that base.Store does not get them with the unit
        // filter, and are put back afterwards for the switches.
        prefs.RemoveKeys(static one => one.MajorKey == ElementGroup);
        base.Store(prefs);
        WithElements(prefs, chosen);
    }

    protected override void Start()
    {
        base.Start();
        // Greyed out while nothing is marked, and also when there is no bookmark window, since
        // null == true is false.
        GameUtility.SetButtonIntaractable(QuestCheckAllClearButton, QuestBookmarkWindow.Instance?.IsSaveListPossession() == true);
        Bind(QuestCheckAllClearButton, () => UIUtility.ConfirmBox(LocalizedText.Get("sys.QUEST_BOOK_MARK_FILTER_UNIT_CHECK_ALL_CLEAR_COMENT"), OnCheckUnitClear, null));
    }

    private static FilterUtility.FilterPrefs WithElements(FilterUtility.FilterPrefs prefs, EElement[] chosen)
    {
        // Every element gets an entry, chosen or not; the returned value is not needed. The minor
        // key has to be spelled as in Groups and Store.
        foreach (var element in Elements) prefs.GetValue(ElementGroup, $"{element}", chosen.Contains(element));
        return prefs;
    }

    private void OnCheckUnitClear(GameObject? _)
    {
        QuestBookmarkWindow.Instance?.UnitCheckClear();
        GameUtility.SetButtonIntaractable(QuestCheckAllClearButton, false);
    }
}
