/*
 * Lets the player choose how many of each material to spend on a card, on tabs for level, trust
 * and awakening. Start takes the card from ConceptCardManager, builds the rows for all tabs and
 * opens the stored one. Rows, Room and Gained follow mTabState, so the same code serves each tab.
 * Sliders, Clear and Max change row counts and then call Refresh, which derives the buttons and
 * the forecast from them. The enhance pin writes the counts of the present tab to the manager
 * before the flow goes on.
 */
using System.Globalization;
using static VIDA.Showing;

namespace VIDA;

/// <summary>Chooses materials for the manager's selected card, and hands them to the manager. Each tab keeps its own choice.</summary>
[Pin(PIN_INPUT_PUSH_ENHANCE_BUTTON, "Decide", PinTypes.Input)]
[Pin(PIN_INPUT_PUSH_ENHANCE_TOGGLE_BUTTON, "Level tab", PinTypes.Input)]
[Pin(PIN_INPUT_PUSH_TRUST_TOGGLE_BUTTON, "Trust tab", PinTypes.Input)]
[Pin(PIN_INPUT_PUSH_CLEAR_BUTTON, "Clear", PinTypes.Input)]
[Pin(PIN_INPUT_PUSH_MAX_BUTTON, "Max", PinTypes.Input)]
[Pin(PIN_INPUT_PUSH_LIMIT_TOGGLE_BUTTON, "Awakening tab", PinTypes.Input)]
[Pin(PIN_OUTPUT_PUSH_ENHANCE_BUTTON, "Materials handed over", PinTypes.Output)]
[Pin(PIN_OUTPUT_PUSH_ENHANCE_TAB, "Level tab shown", PinTypes.Output)]
[Pin(PIN_OUTPUT_PUSH_TRUST_TAB, "Trust tab shown", PinTypes.Output)]
[Pin(PIN_OUTPUT_PUSH_LIMIT_TAB, "Awakening tab shown", PinTypes.Output)]
[Pin(PIN_OUTPUT_PUSH_LIMITUP_BUTTON, "Items handed over", PinTypes.Output)]
public partial class ConceptCardLevelUpWindow : ConceptCardDetailBase, IFlowInterface
{
    public const int PIN_INPUT_PUSH_ENHANCE_BUTTON = 0, PIN_INPUT_PUSH_ENHANCE_TOGGLE_BUTTON = 1, PIN_INPUT_PUSH_TRUST_TOGGLE_BUTTON = 2;
    public const int PIN_INPUT_PUSH_CLEAR_BUTTON = 3, PIN_INPUT_PUSH_MAX_BUTTON = 4, PIN_INPUT_PUSH_LIMIT_TOGGLE_BUTTON = 5;
    public const int PIN_OUTPUT_PUSH_ENHANCE_BUTTON = 10, PIN_OUTPUT_PUSH_ENHANCE_TAB = 11, PIN_OUTPUT_PUSH_TRUST_TAB = 12;
    public const int PIN_OUTPUT_PUSH_LIMIT_TAB = 21, PIN_OUTPUT_PUSH_LIMITUP_BUTTON = 31;

    public ConceptCardIcon SelectedCardIcon;
    public ConceptCardLevelUpListItem TrustEnhanceListItemTemplate;
    public ConceptCardLimitUpListItem LimitUpItemTemplate;
    public Label CurrentLevel, FinishedLevel, MaxLevel, NextExp, GetAllExp, TrustValueTxt, TrustPredictValueTxt, FillHint;
    public Slider CardLvSlider, AddLevelGauge;
    public Button DecideBtn, MaxBtn;
    public GameObject MainLevelup, MainTrust, MainLimit, ItemNoneText, mAwakeCountAfterIconsParent;
    public Toggle TabEnhanceToggle, TabTrustToggle, TabLimitToggle;
    public ConceptCardTrustRewardView TrustMasterReward;

    /// <summary>
    /// Filled once by InitListItem. The counts live in the rows, and switching tabs merely hides
    /// them, which is how a tab keeps its choice.
    /// </summary>
    private readonly List<ConceptCardLevelUpListItem> mCCExpListItem = [], mCCTrustListItem = [];
    private readonly List<ConceptCardLimitUpListItem> mCCLimitUpListItem = [];
    private TabState mTabState;

    public enum TabState { Enhance, Trust, LimitUp }

    private ConceptCardData Card => mConceptCardData;
    private IEnumerable<ConceptCardMaterialRow> Rows => RowsOf(mTabState);

    /// <summary>How much the card can take on this tab: experience, trust up to its next step, or awakenings.</summary>
    private int Room => mTabState switch
    {
        TabState.Enhance => Card.GetExpToLevelMax(),
        TabState.Trust => GetNextTrustExp(Card.Trust) - Card.Trust,
        _ => Card.AwakeCountCap - Card.AwakeCount,
    };

    /// <summary>
    /// Counted in the same unit as Room on the same tab, so the two can be compared directly.
    /// </summary>
    private int Gained => Rows.Sum(static row => row.Count * row.Worth);

    /// <summary>
    /// Missing or unreadable text gives the level tab. Any number other than 0 or 1 gives the
    /// awakening tab, so Start still has to check that the card allows it.
    /// </summary>
    public static TabState LoadTabState() =>
        !int.TryParse(PlayerPrefsUtility.GetString(PlayerPrefsUtility.CONCEPT_CARD_LEVELUP_PAGE_CHECKS), CultureInfo.InvariantCulture, out int tab) ? TabState.Enhance
        : tab is 0 or 1 ? (TabState)tab : TabState.LimitUp;

    public void Activated(int pinID)
    {
        switch (pinID)
        {
            case PIN_INPUT_PUSH_ENHANCE_BUTTON:
                // The manager must have the materials before the pin fires, since the next screen
                // reads them there.
                SetSelectMaterials();
                Fire(mTabState == TabState.LimitUp ? PIN_OUTPUT_PUSH_LIMITUP_BUTTON : PIN_OUTPUT_PUSH_ENHANCE_BUTTON);
                break;
            case PIN_INPUT_PUSH_ENHANCE_TOGGLE_BUTTON: SetTab(TabState.Enhance); Fire(PIN_OUTPUT_PUSH_ENHANCE_TAB); break;
            case PIN_INPUT_PUSH_TRUST_TOGGLE_BUTTON: SetTab(TabState.Trust); Fire(PIN_OUTPUT_PUSH_TRUST_TAB); break;
            case PIN_INPUT_PUSH_LIMIT_TOGGLE_BUTTON: SetTab(TabState.LimitUp); Fire(PIN_OUTPUT_PUSH_LIMIT_TAB); break;
            case PIN_INPUT_PUSH_CLEAR_BUTTON: OnClear(); break;
            case PIN_INPUT_PUSH_MAX_BUTTON: OnMax(); break;
        }

        void Fire(int pin) => FlowNode_GameObject.ActivateOutputLinks(this, pin);
    }

    /// <summary>
    /// Whole-number division finds the next full step above the present trust, capped at the card's
    /// own maximum. With a step of 100, 250 leads to 300, and 200 also leads to 300, not to itself.
    /// If the card's maximum is 250, the result is 250.
    /// </summary>
    public int GetNextTrustExp(int trust) => Math.Min(FixRules.CardTrustMax * (trust / FixRules.CardTrustMax + 1), MasterNow.GetConceptCardTrustMax(Card));

    public override void Refresh()
    {
        int gained = Gained, room = Room;
        // Rows are told both the whole room and whether any of it is left, so that no row can go
        // on rising once the choice fills it.
        foreach (var row in Rows) row.Refresh(room, canRise: gained < room);
        Allow(DecideBtn, gained > 0);
        // The order matters: a full card comes first, then rows with nothing chosen, and last a
        // tab without rows.
        DecideBtn.Get<WhyNot>()?.Reason = room <= 0 ? "sys.CARD_HAS_ALL" : Rows.Any() ? "sys.CARD_NONE_CHOSEN" : "sys.CARD_NOTHING_HELPS";
        bool canFill = Marked(Rows).Any();
        Allow(MaxBtn, canFill);
        // The hint to mark materials appears when there are rows that could be marked, but none is
        // marked and nothing is chosen yet.
        FillHint.Text = canFill || gained > 0 || mTabState == TabState.LimitUp || !Rows.Any() ? "" : LocalizedText.Get("sys.TICK_TO_FILL");
        if (mTabState == TabState.Enhance) RefreshFinishedExpStatus(gained);
        else if (mTabState == TabState.Trust) RefreshFinishedTrustStatus(gained);
        else ConceptCardUtility.ShowAwakeStars(mAwakeCountAfterIconsParent, Card.AwakeCount, gained);
    }

    protected override void Start()
    {
        if (ConceptCardManager.Instance is not { SelectedConceptCardData: { } card } manager) return;
        // Card reads mConceptCardData, so this assignment has to precede all that follows.
        SelectedCardIcon.Setup(mConceptCardData = card);
        TrustMasterReward.Show(card.GetReward());
        InitListItem();
        Reveal(TabLimitToggle, card.IsEnableAwake);
        // The stored tab may come from another card. If this one cannot awaken, the level tab
        // opens instead. The rows must exist by now, as SetTab shows and counts them.
        SetTab(LoadTabState() is var tab && tab == TabState.LimitUp && !card.IsEnableAwake ? TabState.Enhance : tab);
        // Drops what an earlier choice may have left in the manager.
        manager.BulkSelectedMaterialList.Clear();
        manager.SelectedAwakeMaterialList.Clear();
    }

    /// <summary>
    /// The limit is tested before the gain. With a limit of 20, going from 10 to 20 gives the limit
    /// colour, 10 to 12 the gain colour, and 10 to 10 white.
    /// </summary>
    private static Color Shade(int before, int after, int most) => after >= most ? Tints.Limit : after > before ? Tints.Gain : Color.White;

    private IEnumerable<ConceptCardMaterialRow> RowsOf(TabState tab) =>
        tab switch { TabState.Enhance => mCCExpListItem, TabState.Trust => mCCTrustListItem, _ => mCCLimitUpListItem };

    private void InitListItem()
    {
        // The names of the marked materials, joined by RefreshUseMaxItems with the same separator.
        string[] marks = PlayerPrefsUtility.GetString(PlayerPrefsUtility.CONCEPT_CARD_LEVELUP_EXPITEM_CHECKS)!.Split('|');
        // Trust materials are offered only for a card that has a reward.
        var materials = PlayerNow.ConceptCardExpMaterials.Concat(Card.GetReward() == null ? [] : PlayerNow.ConceptCardTrustMaterials);
        foreach (var material in materials.Where(static material => material.Num > 0))
        {
            var row = TrustEnhanceListItemTemplate.AddCopy(row => row.Init(material, marks.Contains(material.IName), RefreshUseMaxItems));
            // Each new row goes to the front, so materials A, B, C are displayed as C, B, A.
            row.Transform.SiblingIndex = 0;
            (material.Param!.type == eCardType.Enhance_exp ? mCCExpListItem : mCCTrustListItem).Add(row);
        }
        foreach (var price in Card.IsEnableAwake ? Card.Param.limit_up_items ?? [] : [])
        {
            // Holding one piece is enough for a row to appear, even if the price is higher.
            if (price.num > 0 && PlayerNow.FindItemDataByItemID(price.iname) is { Num: > 0 } item)
                mCCLimitUpListItem.Add(LimitUpItemTemplate.AddCopy(row => row.Init(item, price.num)));
        }
        foreach (var row in Enum.GetValues<TabState>().SelectMany(RowsOf)) row.Slider.OnChange = count => OnCheck(row, count);
    }

    private void SetTab(TabState tab)
    {
        // Set first, because Rows and Refresh below already work on the new tab.
        mTabState = tab;
        if (tab == TabState.LimitUp) ConceptCardManager.Instance.OrNull()?.BulkSelectedMaterialList.Clear();
        foreach (var (i, (panel, toggle)) in new[] { (MainLevelup, TabEnhanceToggle), (MainTrust, TabTrustToggle), (MainLimit, TabLimitToggle) }.Index())
        {
            panel.SetActive(i == (int)tab);
            GameUtility.SetToggle(toggle, i == (int)tab);
            // Experience and trust rows are copies of one template, so switching the panels is not
            // relied on to separate them.
            foreach (var row in RowsOf((TabState)i)) Reveal(row, i == (int)tab);
        }
        ItemNoneText.SetActive(!Rows.Any());
        Reveal(MaxBtn, tab != TabState.LimitUp); // nothing can be marked there
        ConceptCardUtility.ScrollToTop(this);
        PlayerPrefsUtility.SetString(PlayerPrefsUtility.CONCEPT_CARD_LEVELUP_PAGE_CHECKS, ((int)tab).ToString(CultureInfo.InvariantCulture), true);
        Refresh();
    }

    /// <summary>A row may always fall, and rise as far as the others leave room.</summary>
    private void OnCheck(ConceptCardMaterialRow row, int count)
    {
        // The row's own share is given back before asking how much it may take. With room for 100,
        // 80 gained and 60 of it from this row, MostFor gets 80. The present count is the lower
        // bound, because filling up may overshoot the room by one piece, and a touch of the slider
        // must not cut that off.
        int most = Math.Max(row.Count, row.MostFor(Room - Gained + row.Count * row.Worth));
        row.Count = Math.Clamp(count, 0, most);
        Refresh();
    }

    /// <summary>
    /// Affects the present tab alone. OnMax also calls it, so that filling up starts from zero.
    /// </summary>
    private void OnClear()
    {
        foreach (var row in Rows) row.Count = 0;
        Refresh();
    }

    private void RefreshFinishedExpStatus(int gained)
    {
        int cap = Card.CurrentLvCap;
        // Asked twice: for the card as it is, and with the gain added.
        ConceptCardUtility.GetExpParameter(Card.Rarity, Card.Exp, cap, out _, out int missing, out int width);
        ConceptCardUtility.GetExpParameter(Card.Rarity, Card.Exp + gained, cap, out int lv, out int nextExp, out _);
        Put(CurrentLevel, Card.Lv);
        Put(FinishedLevel, lv, Shade(Card.Lv, lv, cap));
        Put(MaxLevel, "/" + Written.Number(cap));
        Put(NextExp, nextExp);
        Put(GetAllExp, gained);
        CardLvSlider.Value = ConceptCardUtility.Progress(missing, width);
        // Stays within the present level. If 300 are missing, a gain of 100 leaves 200, and a gain
        // of 500 leaves 0, a full gauge, while the level label shows the levels beyond. Without a
        // gain the gauge is emptied.
        AddLevelGauge.Value = gained == 0 ? 0 : ConceptCardUtility.Progress(Math.Max(missing - gained, 0), width);
    }

    private void RefreshFinishedTrustStatus(int gained)
    {
        int trust = Math.Min(Card.Trust + gained, MasterNow.GetConceptCardTrustMax(Card));
        ConceptCardManager.SubstituteTrustFormat(Card, TrustValueTxt, Card.Trust);
        // The limit colour marks the next trust step, which is where Room ends, not the card's
        // overall maximum.
        GameUtility.SetText(TrustPredictValueTxt, ConceptCardManager.ParseTrustFormat(Card, trust), true, Shade(Card.Trust, trust, GetNextTrustExp(Card.Trust)));
        // Comes last, because it replaces the texts written just above.
        if (Card.GetReward() == null) TrustValueTxt.Text = TrustPredictValueTxt.Text = "-";
    }

    private void SetSelectMaterials()
    {
        if (ConceptCardManager.Instance.OrNull() is not { } manager) return;
        // Choices on the other tabs stay in their rows and are not handed over.
        var chosen = Rows.Where(static row => row.Count > 0).ToList();
        manager.BulkSelectedMaterialList = [.. chosen.OfType<ConceptCardLevelUpListItem>().Select(static row => row.Choice)];
        // Both lists are replaced each time, and the one that does not belong to this tab becomes
        // empty. Rows for the same item are merged first, since a repeated key would make
        // ToDictionary throw.
        manager.SelectedAwakeMaterialList = chosen.OfType<ConceptCardLimitUpListItem>().GroupBy(static row => row.IName)
            .ToDictionary(static rows => rows.Key, static rows => rows.Sum(static row => row.GetUseNum()));
    }
}
