/*
 * Lets players browse the units of a season's draft decks, shows the season's period and its draft
 * map, and lets the host of a friend room pick a deck. In the popup, Awake makes the tabs and
 * loads the first deck without drawing it. A pin or a tap on a tab then leads to Show, which draws
 * one page and reports its position through output pins. The smaller classes read Hub as they
 * start. The popup, the period and the deck menu all look up the season by Hub.mVersusEnableId, so
 * it has to be set before they open.
 */
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>All units that the decks of these weeks hold, deck by deck and page by page.</summary>
[Pin(PIN_INPUT_GENERATE_LIST, "Generate List", Input), Pin(PIN_INPUT_PAGE_PREV, "Page Prev", Input), Pin(PIN_INPUT_PAGE_NEXT, "Page Next", Input)]
[Pin(PIN_OUTPUT_GENERATED, "Generated", Output), Pin(PIN_OUTPUT_FIRST_PAGE, "Is First Page", Output), Pin(PIN_OUTPUT_LAST_PAGE, "Is Last Page", Output)]
public class VersusDraftPopupList : Screen
{
    public const int UNIT_COUNT_PER_PAGE = 28, PIN_INPUT_GENERATE_LIST = 1, PIN_INPUT_PAGE_PREV = 2, PIN_INPUT_PAGE_NEXT = 3;
    public const int PIN_OUTPUT_GENERATED = 11, PIN_OUTPUT_FIRST_PAGE = 21, PIN_OUTPUT_LAST_PAGE = 22;

    /// <summary>The template of a tab. Its part "cursor" shows on the chosen deck.</summary>
    public GameObject? TabTemplate;
    public GameObject? UnitTemplate;
    public Label? PageNow, PageMax;

    private readonly Gradual mUnits;
    private VersusDraftDeckParam? mNowDeck;
    /// <summary>
    /// Starts as one empty page, so a request that comes before any deck is loaded still passes the
    /// range check for page 0.
    /// </summary>
    private VersusDraftUnitParam[][] mPages = [[]];
    private int mPage;

    public VersusDraftPopupList() => mUnits = new(this);

    public override void Activated(int pinID)
    {
        // Pins other than the two paging ones ask for page 0. With three pages and mPage at 2,
        // Next gives 3 and is dropped; Prev on page 0 gives -1 and is dropped too.
        int page = pinID switch { PIN_INPUT_PAGE_PREV => mPage - 1, PIN_INPUT_PAGE_NEXT => mPage + 1, _ => 0 };
        if (page >= 0 && page < mPages.Length) Show(page);
    }

    protected override void Awake()
    {
        var decks = Hub.GetVersusDraftDecksNow(Hub.mVersusEnableId) ?? [];
        foreach (var (tab, deck) in TabTemplate.Choices(decks, Choose).Zip(decks)) tab.InChildren<Label>()!.Text = deck.Name;
        // The tabs have to exist by now, because Turn walks the copies to set their cursors.
        if (decks.Count > 0) Turn(decks[0]);
    }

    private void Choose(VersusDraftDeckParam deck)
    {
        // A tap on the open deck keeps the page that is showing.
        if (deck == mNowDeck) return;
        Turn(deck);
        Show(0);
    }

    private void Turn(VersusDraftDeckParam deck)
    {
        mNowDeck = deck;
        // Sixty units make pages of 28, 28 and 4, while a deck without units makes no page at all.
        // mPage keeps its old value until Show sets it.
        mPages = [.. Hub.GetVersusDraftUnits(deck.Id).Chunk(UNIT_COUNT_PER_PAGE)];
        foreach (var tab in TabTemplate.Copies()) tab.Transform.Find("cursor")?.GameObject.SetActive(DataSource.FindDataOfClass<VersusDraftDeckParam>(tab, null) == deck);
    }

    private void Show(int page)
    {
        mPage = page;
        UnitTemplate.ClearCopies();
        mUnits.Make(mPages.ElementAtOrDefault(page) ?? [], AddUnit);
        GameUtility.SetText(PageNow, page + 1);
        GameUtility.SetText(PageMax, mPages.Length);
        Fire(PIN_OUTPUT_GENERATED);
        if (page == 0) Fire(PIN_OUTPUT_FIRST_PAGE);
        // With a single page, both the first and the last pin fire.
        if (page + 1 >= mPages.Length) Fire(PIN_OUTPUT_LAST_PAGE);
    }

    private void AddUnit(VersusDraftUnitParam param)
    {
        // Paging has counted this entry already, so a page can show fewer than 28 units.
        if (param.GetJson_Unit() is not { } json) return;
        var unit = new UnitData();
        unit.Deserialize(json);
        UnitTemplate!.AddCopy(unit);
    }
}

/// <summary>From when to when these decks are dealt.</summary>
public class VersusDraftInfo : Widget
{
    public Label? Period;

    protected override void Start()
    {
        if (Hub.VSDraftType != VersusDraftType.Draft || Hub.GetVersusEnableTime(Hub.mVersusEnableId) is not { } season) return;
        GameUtility.SetText(Period, LocalizedText.Get("sys.DRAFT_PERIOD", Written.Moment(season.BeginAt), Written.End(season.EndAt)));
    }
}

/// <summary>The ground on which drafted crews meet.</summary>
public class VersusDraftMapWindow : Widget
{
    protected override void Start()
    {
        if (Hub.FindQuest(Hub.VSDraftQuestId) is not { } quest) return;
        DataSource.Bind(GameObject, quest);
        GameParameter.UpdateAll(GameObject);
    }
}

/// <summary>Has the host of a room for a friend choose from which deck it deals.</summary>
[Pin(PIN_OUTPUT_SELECTED, "Selected", Output)]
public class VersusFriendMatchDraft : Screen
{
    public const int PIN_OUTPUT_SELECTED = 101;

    public Pulldown? Decks;

    protected override void Start()
    {
        var decks = Hub.GetVersusDraftDecksNow(Hub.mVersusEnableId) ?? [];
        foreach (var deck in decks) Decks!.AddItem(deck.Name, deck.Id);
        // FindIndex gives -1 when the current deck isn't on offer, and Max turns that into the
        // first entry. The delegate is assigned afterwards, so this first choice doesn't run
        // SelectDeck.
        Decks!.Selection = Math.Max(decks.FindIndex(static deck => deck.Id == Hub.VSDraftId), 0);
        Decks.OnSelectionChangeDelegate = SelectDeck;
    }

    private void SelectDeck(int deck)
    {
        Hub.VSDraftId = deck;
        // Without a room the choice is kept in Hub alone, and the pin fires all the same.
        if (PhotonManager.Instance.GetCurrentRoom()?.data is { } room)
        {
            room.draftDeckId = deck;
            PhotonManager.Instance.SetRoomData(room);
        }
        Fire(PIN_OUTPUT_SELECTED);
    }
}
