/*
 * Checks a card against the player's filter switches. Filter goes through the categories that the
 * prefs don't disable as a whole, and the card must pass each; without master data it passes. For
 * each category Suits finds the conditions that fit the card, and Passes looks at their switches.
 */
namespace VIDA;

public partial class ConceptCardData
{
    /// <summary>Whether a list with these switches shows the card.</summary>
    public bool Filter(FilterConceptCardPrefs filter) => (MasterParam.Current?.FilterConceptCardParams ?? [])
        .Where(category => !filter.IsDisableFilterAll(category.iname))
        .All(category => Passes(category, filter));

    /// <summary>The category must know the card. Of the card's groups one that is on is enough.</summary>
    private bool Passes(FilterConceptCardParam category, FilterConceptCardPrefs filter)
    {
        var matching = (category.conditions ?? []).Where(condition => Suits(category, condition)).ToList();
        var off = matching.Count(condition => !filter.GetValue(category.iname, condition.cnds_iname));
        // For rarity and birth the limit is 1, so one matching switch that is off hides the card.
        // A card in three groups, all matched, still shows with two off (2 < 3) but not with
        // three.
        return matching.Count > 0 && off < (IsOfGroups(category) ? mConceptCardParam.concept_card_groups!.Length : 1);
    }

    private bool Suits(FilterConceptCardParam category, FilterConceptCardConditionParam condition)
    {
        if (category.IsEnableFilterType(eConceptCardFilterTypes.Rarity)) return Rarity == condition.rarity;
        if (category.IsEnableFilterType(eConceptCardFilterTypes.Birth))
            return mConceptCardParam.birth_id == (int)condition.birth || (mConceptCardParam.birth_id == 0 && condition.birth == EBirth.Other);
        return IsOfGroups(category) && mConceptCardParam.concept_card_groups?.Contains(condition.card_group) == true;
    }

    private static bool IsOfGroups(FilterConceptCardParam category) => category.IsEnableFilterType(eConceptCardFilterTypes.CardGroup);
}
