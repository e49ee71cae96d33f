using static VIDA.Showing;

namespace VIDA;

/// <summary>What is about to be sold, the rarest first, and what it fetches.</summary>
[Pin(PIN_IN_REFRESH, "表示設定", PinTypes.Input)]
public class ConceptCardSellCheckList : Screen
{
    public const int PIN_IN_REFRESH = 1;

    public ConceptCardSellRarityList mCardObjectTemplate;
    public Label? TextSellZeny, TextSellCoin;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_REFRESH) RefreshList();
    }

    public void Init() => Reveal(mCardObjectTemplate, false);

    public void RefreshList()
    {
        if (ConceptCardManager.Of(this) is not { } manager) return;
        var cards = ConceptCardListSortWindow.Sorted(manager.SortType, manager.SortOrderType, manager.SelectedMaterials.GetList(), is_rarity: true);
        mCardObjectTemplate.Repeat(cards.GroupBy(static card => card.Rarity), static (row, group) => row.Init([.. group]));
        ConceptCardUtility.ScrollToTop(this);
        Put(TextSellZeny, ConceptCardManager.GalcTotalSellZeny(manager.SelectedMaterials));
        Put(TextSellCoin, ConceptCardManager.CalcTotalSellCoin(manager.SelectedMaterials));
    }
}

/// <summary>The cards of one rarity in a sale.</summary>
public class ConceptCardSellRarityList : Component
{
    public Image RarityObj;
    public Label Rank;
    public ConceptCardIcon ConceptCardObj;

    public void Init(List<ConceptCardData> group)
    {
        RarityObj.Sprite = GameSettings.Instance.ConceptCardIcon_Rarity.ElementAtOrDefault(group[0].Rarity);
        Rank.Text = Written.Number(group[0].Rarity + 1);
        ConceptCardObj.Repeat(group, static (icon, card) => icon.Setup(card));
    }
}

/// <summary>Warns of the rare ones among the chosen cards.</summary>
public class ConceptCardRarityCheck : Component
{
    public ConceptCardIcon mCardObjectTemplate;
    public Label mLText;
    public string Message = "";
    public GameObject? mButtonEnhance, mButtonSell;

    protected override void Start()
    {
        if (ConceptCardManager.Instance.OrNull() is not { } manager) return;
        Put(mLText, Words(Message, manager.CostConceptCardRare));
        if (!manager.IsDetailActive && !manager.IsSellListActive)
        {
            DebugUtility.LogWarning("Must be from Sell or Enhance");
            return;
        }
        Reveal(mButtonEnhance, manager.IsDetailActive);
        Reveal(mButtonSell, !manager.IsDetailActive);
        mCardObjectTemplate.Repeat(manager.SelectedMaterials.GetList().Where(card => card.Rarity + 1 >= manager.CostConceptCardRare),
            static (icon, card) => icon.Setup(card));
    }
}

/// <summary>Shows those of the chosen cards that nobody buys.</summary>
public class ConceptCardNotSaleCheck : Component
{
    public ConceptCardIcon mCardObjectTemplate;

    protected override void Start() => mCardObjectTemplate.Repeat(
        ConceptCardManager.Instance.OrNull()?.SelectedMaterials.GetList().Where(static card => card.Param.not_sale) ?? [], static (icon, card) => icon.Setup(card));
}
