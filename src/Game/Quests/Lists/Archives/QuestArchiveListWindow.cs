/*
 * Lists past events of one kind at a time and reports through output pins where a tap on one
 * should lead. The refresh pin or a tab change rebuilds the rows from the archives that are
 * available now; each row gets its chapter and is set up by its QuestArchiveListItem, which
 * follows the player's opened record from then on. A tap goes through Choose, which leaves the
 * choice in GlobalVars before it fires a pin, so that whoever handles the pin can read it.
 */
namespace VIDA;

/// <summary>Past events that can be opened again, by kind.</summary>
[Pin(INPUT_PIN_REFRESH, "Refresh", PinTypes.Input, 1)]
[Pin(OUTPUT_PIN_QUEST_OPEN_CONFIRM, "Ask whether to open", PinTypes.Output, 100)]
[Pin(OUTPUT_PIN_QUEST_OPENED_GO_CHALLENGE, "Play", PinTypes.Output, 110)]
[Pin(OUTPUT_PIN_QUEST_CLOSED_ALREADY, "Closed", PinTypes.Output, 120)]
[Pin(OUTPUT_PIN_QUEST_OPEN_EVENT_DETAILS, "Details", PinTypes.Output, 130)]
public class QuestArchiveListWindow : Screen
{
    public const int INPUT_PIN_REFRESH = 1, OUTPUT_PIN_QUEST_OPEN_CONFIRM = 100, OUTPUT_PIN_QUEST_OPENED_GO_CHALLENGE = 110;
    public const int OUTPUT_PIN_QUEST_CLOSED_ALREADY = 120, OUTPUT_PIN_QUEST_OPEN_EVENT_DETAILS = 130;

    public GameObject QuestArchiveTemplate;

    /// <summary>Shows the key that archives take, and how many the player has.</summary>
    public GameObject? KeyItemCount;

    /// <summary>One for each kind of archive.</summary>
    public Toggle[] Tabs = [];

    /// <summary>
    /// Holds the position of the toggle that is on, cast to the enum, so Tabs must stand in the
    /// order of the ArchiveTypes numbers.
    /// </summary>
    private ArchiveTypes mCurrentTab;

    /// <summary>
    /// The second area is looked up only when the first finds no chapter. The result is null when
    /// neither does, which callers have to allow for.
    /// </summary>
    public static ChapterParam? ChapterOf(ArchiveParam? archive) => Hub.FindArea(archive?.area_iname) ?? Hub.FindArea(archive?.area_iname_multi);

    public override void Activated(int pinID)
    {
        if (pinID != INPUT_PIN_REFRESH) return;
        if (Hub.FindArchiveByArea(GlobalVars.SelectedChapter) is { } sought) // the player comes back from it, or was sent to it
        {
            // Used up at once, so that a later refresh stays on the tab the player has picked
            // since.
            GlobalVars.SelectedChapter.Set("");
            Tabs[(int)sought.type].IsOn = true;
        }
        RefreshList();
    }

    public void ChangeTab(ArchiveTypes tab)
    {
        // Without this, a toggle that reports the current tab again would rebuild the whole list.
        if (tab == mCurrentTab) return;
        mCurrentTab = tab;
        RefreshList();
    }

    public void RefreshList()
    {
        // The loop below only adds rows, so the former ones have to go first.
        QuestArchiveTemplate.ClearCopies();
        var archives = Hub.mArchives.FindAll(static archive => archive.IsAvailable());
        // The key comes from the first available archive of any kind, not from the current tab. If
        // that archive takes no key, the counter keeps what it showed before.
        if (KeyItemCount && archives is [{ keys: [var key, ..] }, ..])
        {
            DataSource.Bind(KeyItemCount!, new GiftRecieveItemData(key.iname, GiftTypes.Item, 0, Hub.Player.GetItemAmount(key.iname)));
            GameParameter.UpdateAll(KeyItemCount!);
        }
        foreach (var archive in archives.Where(archive => archive.type == mCurrentTab))
            QuestArchiveTemplate.AddChoice(ChapterOf(archive), _ => Choose(archive)).Get<QuestArchiveListItem>()?.SetupParams(archive);
    }

    public void ShowDetails(ChapterParam chapter)
    {
        FlowNode_Variable.Set("ARCHIVE_AREA_URL", chapter.helpURL);
        Fire(OUTPUT_PIN_QUEST_OPEN_EVENT_DETAILS);
    }

    protected override void Awake()
    {
        foreach (var (i, tab) in Tabs.Index())
            tab.Changed.Add(on =>
            {
                if (on) ChangeTab((ArchiveTypes)i);
            });
    }

    /// <summary>
    /// The order of the cases matters: an archive that is already open goes straight to play,
    /// without a look at its prerequisites. Availability is asked again because an archive can
    /// lapse while the list is on screen.
    /// </summary>
    private void Choose(ArchiveParam archive)
    {
        if (!archive.IsAvailable())
        {
            Fire(OUTPUT_PIN_QUEST_CLOSED_ALREADY);
        }
        else if (Hub.Player.IsQuestArchiveOpen(archive.iname))
        {
            // Activated reads this too: on the way back it finds the archive by this chapter and
            // turns to its tab.
            GlobalVars.SelectedChapter.Set(ChapterOf(archive)?.iname);
            Fire(OUTPUT_PIN_QUEST_OPENED_GO_CHALLENGE);
        }
        else if (archive.ArePrerequsiteQuestsCleared())
        {
            // Must be set before the pin fires, since QuestArchiveOpenPopup looks the archive up
            // by this ID in its Start.
            GlobalVars.SelectedArchiveID = archive.iname;
            Fire(OUTPUT_PIN_QUEST_OPEN_CONFIRM);
        }
        else
        {
            UIUtility.NegativeSystemMessage("", LocalizedText.Get("sys.DISABLE_QUEST_CHALLENGE"), null);
        }
    }
}

/// <summary>An archive in the list: whom and what it is known for, and whether it is open.</summary>
public class QuestArchiveListItem : Component
{
    private const int MostRewards = 4;

    public GameObject? Lock, OpenButton, ChallengeButton, UnitTemplate, RewardTemplate;

    /// <summary>Opens the event's page, if it has one.</summary>
    public VIDA_Button? DetailsButton;
    public QuestTimeLimit? TimeRemaining;

    private ArchiveParam? mArchiveParam;

    public void SetupParams(ArchiveParam archive)
    {
        var master = GameManager.Instance.MasterParam;
        mArchiveParam = archive;
        // Units that aren't found are dropped by OfType, so the row shows two faces, one or none.
        UnitTemplate.Repeat(new[] { archive.unit1, archive.unit2 }.Select(master.FindUnitParam).OfType<UnitParam>());
        RewardTemplate.Repeat((archive.items ?? []).Take(MostRewards).Select(static item => new GiftRecieveItemData(item.id, item.type switch
        {
            ArchiveItemTypes.Artifact => GiftTypes.Artifact,
            ArchiveItemTypes.ConceptCard => GiftTypes.ConceptCard,
            _ => GiftTypes.Item,
        }, 0, 1)));
        // When the timer reports its end, the row looks at the record again and swaps its buttons
        // without a rebuild of the list.
        if (TimeRemaining) TimeRemaining!.mOnTimeLimit = RefreshUIState;
        GameUtility.SetGameObjectActive(DetailsButton, QuestArchiveListWindow.ChapterOf(archive) is { helpURL.Length: > 0 });
        RefreshUIState();
    }

    /// <summary>
    /// The details button shows only where ChapterOf finds a chapter with a help address, so a
    /// chapter is taken for granted here.
    /// </summary>
    public void OnDetails() => this.InParents<QuestArchiveListWindow>()?.ShowDetails(QuestArchiveListWindow.ChapterOf(mArchiveParam)!);

    public void RefreshUIState()
    {
        // Null means that the archive isn't open for this player; the lock and both buttons follow
        // from that alone.
        var opened = GameManager.Instance.Player.GetOpenedQuestArchive(mArchiveParam?.iname);
        GameUtility.SetGameObjectActive(Lock, opened is null);
        GameUtility.SetGameObjectActive(OpenButton, opened is null);
        GameUtility.SetGameObjectActive(ChallengeButton, opened is not null);
        // Bound before the timer is updated, so that a timer reading the record sees the current
        // one.
        DataSource.Bind(GameObject, opened);
        TimeRemaining.OrNull()?.UpdateValue();
    }
}
