/*
 * Lists the player's cards for one slot of a unit and shows a chosen card in full. Init builds the
 * rows from the window's unit, slot and sort order and from the saved filter, and
 * SetSelectedCardData then moves the selection mark among those rows. ConceptCardEquipDetail
 * stands apart from the list: it takes the card from the global selection and the unit and slot
 * from static fields, all of which must be set before it starts.
 */
using static VIDA.Showing;

namespace VIDA;

/// <summary>The cards for a slot, after an entry for none. Those that are meant for the unit come first, the closest before the others.</summary>
public class ConceptCardEquipScrollList : Component
{
    public ContentController mContentController;
    public Label? mCardEmptyMessageText;
    public FilterNote Filtered;

    private List<ConceptCardIconParam> mIconParams = [];

    /// <summary>
    /// Kept in the player's preferences as 0 or 1, so the choice outlasts the window. Init reads it
    /// once, and a change shows only after the next Init.
    /// </summary>
    public static bool IsIgnoreEquipedConceptCard
    {
        get => PlayerPrefsUtility.GetInt(PlayerPrefsUtility.CONCEPTCARD_EXCLUDE_EQUIPED) != 0;
        set => PlayerPrefsUtility.SetInt(PlayerPrefsUtility.CONCEPTCARD_EXCLUDE_EQUIPED, value ? 1 : 0);
    }

    public void Init(ConceptCardEquipWindow window, Predicate<ConceptCardData> isExcluded)
    {
        var (unit, filter, hidesWorn) = (window.SelectedUnit, FilterConceptCardPrefs.Load(), IsIgnoreEquipedConceptCard);
        // Worn cards are dropped before the filter, so they don't count as filtered out. Of 50
        // cards with 10 hidden as worn and 25 passing the filter, the note is told 25 of 40.
        var listed = PlayerNow.ConceptCards.Where(card => !(hidesWorn && card.GetOwnerId() != null)).ToList();
        var cards = listed.FindAll(card => card.Filter(filter));
        // A fit of 0 means no match and goes last: fits 2, 0, 1 come out as 1, 2, 0. The ordering
        // is stable, so cards of equal fit keep the order the player chose; for a unit with
        // IsNoRecommended that order holds throughout.
        mIconParams =
        [
            new() { IsEmpty = true },
            .. from card in ConceptCardListSortWindow.Sorted(window.SortType, window.SortOrderType, cards)
               let fit = unit.UnitParam.IsNoRecommended ? 0 : MasterNow.FindUnitConceptCardConditions(unit, card, false)
               orderby fit == 0, fit
               select new ConceptCardIconParam
               {
                   // Excluded cards stay in the list but are disabled, with a reason to show.
                   ConceptCard = card, Enable = !isExcluded(card), WhyNot = static () => "sys.CARD_COPY_IS_WORN", IsRecommend = fit > 0, DecreaseEffectRate = card.CurrentDecreaseEffectRate,
                   IsEnableDecreaseEffect = !ConceptCardData.IsMainSlot(window.SelectedCardIndex) && card.Param.effects?.Any(static effect => effect.is_decrease_eff) == true,
               },
        ];
        ConceptCardIconParam.Fill(mContentController, mIconParams, default);
        // Judged by the cards, since the rows always contain the empty entry.
        Reveal(mCardEmptyMessageText, cards.Count == 0);
        Filtered.Tell(cards.Count, listed.Count);
    }

    public void SetSelectedCardData(ConceptCardData? card_data)
    {
        foreach (var row in mIconParams)
        {
            // Null clears the mark everywhere. The empty entry has no card, so it is never marked,
            // and only rows whose state changes are redrawn.
            bool isSelected = card_data != null && row.ConceptCard?.UniqueID == card_data.UniqueID;
            if (row.Select == isSelected) continue;
            row.Select = isSelected;
            row.Refresh();
        }
    }
}

/// <summary>A card in full, outside the card screen: the one in <see cref="GlobalVars.SelectedConceptCardData"/>.</summary>
public class ConceptCardEquipDetail : Component
{
    public ConceptCardFace Face;
    public ConceptCardDescription mConceptCardDescription;
    public Transform mConceptCardDescriptionRoot;
    public Label? mConceptCardNum;
    public int mConceptCardNumDigits = 99999;

    /// <summary>Tells of the unit that comes with the card.</summary>
    public bool ShowsFirstGetUnit;

    /// <summary>
    /// Static, so the values stay until the next call and also reach details opened later.
    /// </summary>
    private static UnitData? s_UnitData;
    private static int s_SelectedSlotIndex;

    /// <summary>Tells for whom, and for which slot, the player is choosing a card.</summary>
    public static void SetSelectedUnitData(UnitData? mUnitData, int selectedSlotIndex) => (s_UnitData, s_SelectedSlotIndex) = (mUnitData, selectedSlotIndex);

    protected override void Start()
    {
        if (GlobalVars.SelectedConceptCardData.Get() is not { } card) return;
        Face.Show(card.Param);
        // Despite its name the field is the highest number shown, not a count of digits: 120000
        // copies read 99999.
        Put(mConceptCardNum, Math.Min(mConceptCardNumDigits, PlayerNow.GetConceptCardNum(card.Param.iname)));
        // Without a chosen unit the card's owner stands in. The last argument is true when the
        // slot is not the main one.
        Objects.Copy(mConceptCardDescription, mConceptCardDescriptionRoot).SetConceptCardData(
            card, false, ShowsFirstGetUnit && ConceptCardUtility.IsGetUnitConceptCard(card.Param.iname), s_UnitData ?? card.GetOwner(), !ConceptCardData.IsMainSlot(s_SelectedSlotIndex));
    }
}
