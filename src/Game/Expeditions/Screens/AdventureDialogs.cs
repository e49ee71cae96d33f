/*
 * Runs the smaller expedition windows: the start question, the common notice, the choice of a
 * time-saving item and the history. They share state through AdventureManager.Instance, above all
 * CurrentAdvData and AdvTimeReduceItem, which have to be set before a window opens. The common
 * window learns what to say from an integer that FlowNode_AdventureCommonWindow writes into its
 * value list. Screens report back to the flow by firing output pins.
 */
using WindowType = VIDA.FlowNode_AdventureCommonWindow.eAdventureWindowType;

namespace VIDA;

/// <summary>Asks before a party leaves, and whether to remind of its return.</summary>
[Pin(PIN_INPUT_CHECK_TOGGLE, "Read the toggle", PinTypes.Input)]
[Pin(PIN_OUTPUT_CHECK_TOGGLE, "Read", PinTypes.Output)]
public class AdventureStart : Screen
{
    public const int PIN_INPUT_CHECK_TOGGLE = 1, PIN_OUTPUT_CHECK_TOGGLE = 101;

    public Label? AdventureTimeText, AdventureStartDesc;
    public Toggle? LocalNotificationToggle;

    /// <summary>
    /// Stores the answer twice, in the manager for this departure and in the preferences for the
    /// next time the window opens, and only then fires, so the flow goes on with both in place. A
    /// missing toggle counts as off.
    /// </summary>
    public override void Activated(int pinID)
    {
        bool reminds = LocalNotificationToggle.OrNull() is { IsOn: true };
        AdventureManager.Instance?.IsLocalPush = reminds;
        PlayerPrefsUtility.SetInt(PlayerPrefsUtility.PREFS_KEY_ADVENTURE_REMINDS, reminds ? 1 : 0);
        Fire(PIN_OUTPUT_CHECK_TOGGLE);
    }

    /// <summary>
    /// The preference defaults to 1, so the toggle starts out on for a player who has never
    /// answered.
    /// </summary>
    protected override void Start()
    {
        GameUtility.SetToggle(LocalNotificationToggle, PlayerPrefsUtility.GetInt(PlayerPrefsUtility.PREFS_KEY_ADVENTURE_REMINDS, 1) != 0);
        // With no current area, or no next quest in it, the texts stay as they are.
        if (AdventureManager.Instance?.CurrentAdvData is not { NextQuest: { } quest } area) return;
        // The campaign rate is a percentage: 100 leaves the time alone and 50 halves it.
        GameUtility.SetText(AdventureTimeText, AdventureManager.TimeText(quest.AdvTime * AdventureCampaignParam.CalcAdvTimeRate(area.AreaIname) / 100));
        GameUtility.SetText(AdventureStartDesc, LocalizedText.Get("sys.ADVENTURE_QUEST_START_DESC", area.AreaParam!.AreaName));
    }
}

[NodeType("Adventure/AdventureCommonWindow", DefaultNodeColor)]
public class FlowNode_AdventureCommonWindow : FlowNode_GUIEx
{
    public eAdventureWindowType WindowType;

    /// <summary>
    /// Travels as an int from the node to the window, which casts it back. NONE has no case in
    /// Show, so it leaves the window unchanged.
    /// </summary>
    public enum eAdventureWindowType
    {
        NONE,
        CHECK_SAVE_ITEM,
        ADVENTURE_START,
        ADVENTURE_END_ADD_AREA,
        ADVENTURE_END_ADD_PARTY,
        ADVENTURE_CANCEL_CHECK,
        ADVENTURE_CANCEL_CONNECT_END,
        ADVENTURE_NOT_START,
        ADVENTURE_RECOMMEND_CHECK,
    }

    /// <summary>
    /// Writes the type into the new window's value list, where the window's Type property looks it
    /// up. Without an instance or a value list nothing is written.
    /// </summary>
    protected override void OnInstanceCreate()
    {
        base.OnInstanceCreate();
        Instance?.InChildren<SerializeValueBehaviour>()?.m_List.SetField(AdventureCommonWindow.SVB_ADVENTURE_TYPE, (int)WindowType);
    }
}

/// <summary>Every notice and question about expeditions.</summary>
[Pin(PIN_OUTPUT_DELAY_OKBUTTON, "Delay the OK button", PinTypes.Output)]
public class AdventureCommonWindow : Screen
{
    public const string WINDOW_RESOURCE_PATH = "UI/Adventure/AdventureCommonWindow";
    public const string SVB_ADVENTURE_TYPE = "adventure_type", SVB_ADVENTURE_ADD_AREA_NAME = "adventure_add_area_name";
    public const int PIN_OUTPUT_DELAY_OKBUTTON = 101;

    public SerializeValueBehaviour SVBWindow;
    public Label? TitleText, MainText;
    public GameObject? DecideButtonObj, YesNoButtonObj;

    private WindowType Type => (WindowType)SVBWindow.m_List.GetInt(SVB_ADVENTURE_TYPE);

    /// <summary>
    /// Hours come from the total, so a day and two hours reads as 26 hours, and minutes are added
    /// only when there are some: 90 minutes gives 1 and 30, 120 minutes gives just 2 hours.
    /// </summary>
    public static string ReductionText(TimeSpan time) => LocalizedText.Get("sys.ADVENTURE_QUEST_SAVETIME_ITEM_HOURS", (int)time.TotalHours) +
        (time.Minutes > 0 ? LocalizedText.Get("sys.ADVENTURE_QUEST_SAVETIME_ITEM_MINUTES", time.Minutes) : "");

    /// <summary>No more can be saved than is left.</summary>
    private static string SavedText(TimeSpan reduction, AdventureData? party)
    {
        // The time left is rounded up to whole minutes, so 20 minutes 30 seconds counts as 21.
        // Without a party there is no limit and the full reduction stands.
        var left = party is null ? reduction : TimeSpan.FromMinutes(Math.Ceiling((party.EndTime - TimeManager.ServerTime).TotalMinutes));
        // For a two-hour item, 90 minutes left reads as 1 hour 30, and 21 minutes left as minutes
        // only. A party a few minutes overdue still shows 1 minute, never zero or less. The
        // minutes text normally follows the hours, so it is trimmed when it stands alone.
        return left >= reduction ? ReductionText(reduction) : left.Hours > 0 ? ReductionText(left) : LocalizedText.Get("sys.ADVENTURE_QUEST_SAVETIME_ITEM_MINUTES", Math.Max(left.Minutes, 1)).Trim();
    }

    protected override void Start() => Show();

    /// <summary>
    /// Only this question depends on the clock; the other texts are set once by Start.
    /// </summary>
    protected override void Update()
    {
        if (Type == WindowType.CHECK_SAVE_ITEM) Show(); // less and less can be saved
    }

    private void Show()
    {
        if (AdventureManager.Instance is not { } manager) return;
        switch (Type)
        {
            // Needs the item that AdventureSaveTimeItem.SetSelectItem stored. Without one no case
            // matches, and the texts are left alone.
            case WindowType.CHECK_SAVE_ITEM when manager.AdvTimeReduceItem is { } item:
                Say("SAVETIME_ITEM", asks: true, item.ItemParam!.name, SavedText(item.ReduceMin, manager.CurrentAdvData));
                break;
            case WindowType.ADVENTURE_START: Say("START", asks: false, manager.CurrentAdvData!.AreaParam!.AreaName); break;
            // The area's name comes through the window's own value list, not from the manager; a
            // missing name becomes an empty text.
            case WindowType.ADVENTURE_END_ADD_AREA: Say("ADD_AREA", asks: false, SVBWindow.m_List.GetString(SVB_ADVENTURE_ADD_AREA_NAME) ?? ""); break;
            case WindowType.ADVENTURE_END_ADD_PARTY: Say("ADD_PARTY", asks: false, manager.AdvMaxCount); break;
            case WindowType.ADVENTURE_CANCEL_CONNECT_END: Say("CANCEL_CONNECT_END", asks: false); break;
            case WindowType.ADVENTURE_NOT_START: Say("NOT_START", asks: false); break;
            // The wording changes when a party is already set.
            case WindowType.ADVENTURE_RECOMMEND_CHECK: Say(manager.CurrentPartyList.Count > 0 ? "RECOMMEND_CHECK_SET_PARTY" : "RECOMMEND_CHECK", asks: true); break;
            case WindowType.ADVENTURE_CANCEL_CHECK:
                Say("CANCEL_CHECK", asks: true);
                // Runs after Say has switched the yes and no buttons on, and reaches inactive
                // looks as well.
                foreach (var answer in YesNoButtonObj!.AllInChildren<OtherLook>(inactive: true)) answer.Wear(true); // they would lose something
                Fire(PIN_OUTPUT_DELAY_OKBUTTON);
                break;
        }
    }

    /// <summary>
    /// Builds both text keys from one word: START leads to sys.ADVENTURE_QUEST_START_TITLE and
    /// sys.ADVENTURE_QUEST_START_MAIN. The figures go into the main text only. A question shows the
    /// yes and no buttons, a notice the single one, and never both.
    /// </summary>
    private void Say(string what, bool asks, params object[] figures)
    {
        GameUtility.SetText(TitleText, LocalizedText.Get($"sys.ADVENTURE_QUEST_{what}_TITLE"));
        GameUtility.SetText(MainText, LocalizedText.Get($"sys.ADVENTURE_QUEST_{what}_MAIN", figures));
        GameUtility.SetGameObjectActive(DecideButtonObj, !asks);
        GameUtility.SetGameObjectActive(YesNoButtonObj, asks);
    }
}

/// <summary>The player's items that bring a party home sooner.</summary>
[Pin(PIN_OUTPUT_CONNECT_START, "Chosen", PinTypes.Output)]
public class AdventureSaveTimeItem : Screen
{
    public const int PIN_OUTPUT_CONNECT_START = 101;

    public Label? AdventureTimeText;
    public AdventureTimeItem TimeItemTempleate;

    /// <summary>Shown when there are none.</summary>
    public GameObject? Nothing;

    /// <summary>
    /// The item has to be stored before the pin fires, because the question that follows reads it
    /// from the manager.
    /// </summary>
    public void SetSelectItem(AdventureItemParam item)
    {
        AdventureManager.Instance?.AdvTimeReduceItem = item;
        Fire(PIN_OUTPUT_CONNECT_START);
    }

    protected override void Start()
    {
        // Time can only be saved while a party is out; a missing manager or area ends here too.
        if (AdventureManager.Instance?.CurrentAdvData?.CalcAdventureStatus() != eAdventureStatus.During) return;
        var hub = GameManager.Instance;
        // An item the player has never had yields null, and null > 0 is false, so it drops out
        // just as one with a count of zero does.
        var owned = (hub.AdventureItemParamList ?? []).FindAll(item => hub.Player.FindItemDataByItemParam(item.ItemParam)?.Num > 0);
        TimeItemTempleate.Repeat(owned, (row, item) => row.SetUp(this, item));
        GameUtility.SetGameObjectActive(Nothing, owned.Count == 0);
    }

    protected override void Update() => AdventureManager.DisplayRemainTime(AdventureTimeText, AdventureManager.Instance?.CurrentAdvData);
}

public class AdventureTimeItem : Component
{
    public Label? AdventureItemEffectText;
    public Button ItemButton;

    /// <summary>
    /// Binds both the item's definition and the player's own stock of it to the row. The click
    /// handler keeps the window and the item, so the row needs no fields for them.
    /// </summary>
    public void SetUp(AdventureSaveTimeItem window, AdventureItemParam item)
    {
        DataSource.Bind(GameObject, item.ItemParam);
        DataSource.Bind(GameObject, GameManager.Instance.Player.FindItemDataByItemParam(item.ItemParam));
        GameUtility.SetText(AdventureItemEffectText, AdventureCommonWindow.ReductionText(item.ReduceMin));
        ItemButton.Clicked.Add(() => window.SetSelectItem(item));
    }
}

/// <summary>The expeditions that came back from the current area.</summary>
[Pin(PIN_IN_INIT, "Init", PinTypes.Input)]
public class AdventureHistoryWindow : Screen
{
    public const int PIN_IN_INIT = 1;

    public AdventureHistoryItem TemplateItem;
    public GameObject? Nothing;

    /// <summary>
    /// Lists what AdvHistoryList holds at that moment, so the history must have been received
    /// before the pin is triggered. Without a current area the window stays as it was.
    /// </summary>
    public override void Activated(int pinID)
    {
        if (AdventureManager.Instance is not { CurrentAdvData.AreaParam: { } area } manager) return;
        TemplateItem.Repeat(manager.AdvHistoryList, (row, entry) => row.Setup(area, entry));
        GameUtility.SetGameObjectActive(Nothing, manager.AdvHistoryList.Count == 0);
    }
}

public class AdventureHistoryItem : Component
{
    public Label? TextAreaName, TextAdvDate, TextAllCombatPower, TextAreaLevelNum;
    public UnitIcon TemplateUnit;
    public RewardIcon TemplateReward;

    /// <summary>
    /// The area's name comes from the area because a history entry does not carry it, while the
    /// level shown is the entry's own.
    /// </summary>
    public void Setup(AdventureAreaParam area, AdventureHistory entry)
    {
        GameUtility.SetText(TextAreaName, area.AreaName);
        GameUtility.SetText(TextAreaLevelNum, entry.Level);
        GameUtility.SetText(TextAdvDate, Written.Date(entry.CompleteTime));
        GameUtility.SetText(TextAllCombatPower, entry.CombatPower);
        TemplateUnit.Repeat(entry.UnitList, static (tile, unit) => DataSource.Bind(tile.GameObject, unit));
        TemplateReward.Repeat(entry.DropList, static (icon, drop) => icon.Initialize(drop.ItemType, drop.ItemIname, drop.ItemNum));
    }
}
