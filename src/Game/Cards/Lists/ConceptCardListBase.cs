using static VIDA.Showing;

namespace VIDA;

/// <summary>What the paged and the scrolling list of the card screen have in common: their totals, and the switch for copies.</summary>
public abstract class ConceptCardListBase : Screen
{
    public const int PIN_CLEAR = 1, PIN_REFRESH = 2, PIN_REGISTER = 3, PIN_REVERT = 4, PIN_BACKUP = 5, PIN_FILTER = 10;
    private const string SameCardKey = "TOGGLE_SAME_CARD";

    public int MAX_MULTI_SELECT = 10;
    public GameObject? EmptyMessage;
    public FilterNote? Filtered;
    public Label? SortTypeText, CurrSelectedNum, MaxSelectedNum, TextSellZeny, TextSellCoin, TextMixCost, TextExp, TextTrust;
    public Label? CurrentConceptCardNum, MaxConceptCardNum;
    public ImageArray? FilterBgImages;
    public Button[] SelectedInteractableButton = [];

    /// <summary>Shows only copies of the selected card.</summary>
    public Toggle? mIgnoreSelectSameConceptCardToggle;

    protected readonly MultiConceptCard mBackupSelectedMaterials = new();

    protected ConceptCardManager mCCManager => ConceptCardManager.Of(this)!;
    protected ConceptCardData? Selected => mCCManager.SelectedConceptCardData;
    protected bool ShowsOnlyCopies => mIgnoreSelectSameConceptCardToggle != null && mIgnoreSelectSameConceptCardToggle.IsOn && Selected != null;

    public static bool GetToggleSameSelect() => LoadSwitch(SameCardKey);

    public abstract void OnChangeIgnoreSameCardToggle(bool isOn);

    public void SaveSameConceptCardToggle() => SaveSwitch(SameCardKey, mIgnoreSelectSameConceptCardToggle);

    protected static bool LoadSwitch(string key) => bool.TryParse(PlayerPrefsUtility.GetString(key), out bool isOn) && isOn;

    protected static void SaveSwitch(string key, Toggle? toggle)
    {
        if (toggle != null) PlayerPrefsUtility.SetString(key, toggle.IsOn.ToString(), true);
    }

    /// <summary>A favourite, or one that somebody wears in any loadout.</summary>
    protected static bool IsKept(ConceptCardData card) => card.Favorite || card.IsWorn();

    /// <summary>What to say of a card that can't be chosen.</summary>
    /// <param name="isFull">As many are chosen as may be.</param>
    protected string WhyNot(ConceptCardData card, bool isFull) =>
        card.Favorite ? "sys.CARD_IS_FAVOURITE"
        : card.IsWorn() ? "sys.CARD_IS_WORN"
        : isFull ? Words("sys.CARD_ENOUGH", MAX_MULTI_SELECT) : "sys.CARD_OF_NO_USE";

    protected void InitSameCardToggle()
    {
        if (mIgnoreSelectSameConceptCardToggle == null) return;
        GameUtility.SetToggle(mIgnoreSelectSameConceptCardToggle, mCCManager.ToggleSameSelectCard = GetToggleSameSelect());
        mIgnoreSelectSameConceptCardToggle.Changed.Add(OnChangeIgnoreSameCardToggle);
    }

    protected List<ConceptCardData> Sorted(IEnumerable<ConceptCardData> cards) =>
        ConceptCardListSortWindow.Sorted(mCCManager.SortType, mCCManager.SortOrderType, cards);

    /// <summary>What the selected card can still take after a choice of materials.</summary>
    protected (bool Exp, bool Trust, bool Awakening) RoomAfter(MultiConceptCard choice)
    {
        if (Selected is not { } card) return (true, true, true);
        ConceptCardManager.CalcTotalExpTrust(card, choice, out int exp, out int trust, out _);
        return (exp < card.GetExpToLevelMax(), trust < card.GetTrustToLevelMax() && card.GetReward() != null, card.AwakeCount < card.AwakeCountCap);
    }

    protected void RefreshSortFilterObjects()
    {
        Put(SortTypeText, Words(ConceptCardListSortWindow.GetTypeString(mCCManager.SortType)));
        Put(FilterBgImages, FilterConceptCardPrefs.Load().IsDisableFilterAll() ? 0 : 1);
    }

    protected void RefreshParameter(MultiConceptCard choice)
    {
        ConceptCardManager.CalcTotalExpTrust(Selected, choice, out int exp, out int trust, out _);
        Put(CurrentConceptCardNum, PlayerNow.ConceptCardNum);
        Put(MaxConceptCardNum, PlayerNow.ConceptCardCap);
        Put(CurrSelectedNum, choice.Count);
        Put(MaxSelectedNum, MAX_MULTI_SELECT);
        Put(TextSellZeny, ConceptCardManager.GalcTotalSellZeny(choice));
        Put(TextSellCoin, ConceptCardManager.CalcTotalSellCoin(choice));
        Put(TextMixCost, ConceptCardManager.GalcTotalMixZeny(choice));
        Put(TextExp, exp);
        Put(TextTrust, ConceptCardManager.ParseTrustFormat(Selected, trust));
        foreach (var button in SelectedInteractableButton) Allow(button, choice.Count > 0);
    }
}
