/*
 * Turns the growth of concept cards into trophy progress. OnMixedConceptCard passes one card's
 * values from before and after a mix to the Update methods, which add the gain to a running count
 * and hand the value reached to the target objectives. The CheckAll methods have no earlier values
 * to compare, so they read the owned cards in mConceptCards and raise objectives from those alone,
 * leaving the running counts of gains as they are.
 */
using Deed = VIDA.TrophyConditionTypes;

namespace VIDA;

// Cards that grow.
public partial class PlayerData
{
    public void OnMixedConceptCard(string conceptCardID, int beforeLevel, int afterLevel, int beforeAwake, int afterAwake, int beforeTrust, int afterTrust)
    {
        UpdateConceptCardLevelupTrophy(conceptCardID, beforeLevel, afterLevel);
        UpdateConceptCardLimitBreakTrophy(conceptCardID, beforeAwake, afterAwake);
        UpdateConceptCardTrustUpTrophy(conceptCardID, beforeTrust, afterTrust);
        UpdateConceptCardTrustMaxTrophy(conceptCardID, afterTrust);
    }

    /// <summary>
    /// Going from level 3 to 7 adds 4 to the running count and raises the target objectives with 7.
    /// Without a gain the level is still handed to Raise.
    /// </summary>
    public void UpdateConceptCardLevelupTrophy(string conceptCardID, int before, int after)
    {
        if (after > before) Add(Deed.up_conceptcard_level, after - before);
        Raise(Deed.up_conceptcard_level_target, after, Listing(conceptCardID));
    }

    public void UpdateConceptCardLimitBreakTrophy(string conceptCardID, int before, int after)
    {
        // A card without any limit break has nothing to report, not even to the target objectives.
        if (after < 1) return;
        if (after > before) Add(Deed.limitbreak_conceptcard, after - before);
        Raise(Deed.limitbreak_conceptcard_target, after, Listing(conceptCardID));
    }

    public void UpdateConceptCardTrustUpTrophy(string conceptCardID, int before, int after)
    {
        if (after == 0) return;
        if (after > before) Add(Deed.up_conceptcard_trust, after - before);
        Raise(Deed.up_conceptcard_trust_target, after, Listing(conceptCardID));
    }

    public void UpdateConceptCardTrustMaxTrophy(string conceptCardID, int trust)
    {
        if (trust >= Fix.CardTrustMax) Add(Deed.max_conceptcard_trust, 1, For(conceptCardID));
    }

    /// <summary>Counts all cards anew.</summary>
    public void UpdateConceptCardTrophyAll()
    {
        CheckAllConceptCardLevelupTrophy();
        CheckAllConceptCardLimitBreakTrophy();
        CheckAllConceptCardTrustUpTrophy();
        CheckAllConceptCardTrustMaxTrophy();
    }

    public void CheckAllConceptCardLevelupTrophy() => RaiseByCard(Deed.up_conceptcard_level_target, static card => card.Lv);

    public void CheckAllConceptCardLimitBreakTrophy() => RaiseByCard(Deed.limitbreak_conceptcard_target, static card => card.AwakeCount);

    public void CheckAllConceptCardTrustUpTrophy() => RaiseByCard(Deed.up_conceptcard_trust_target, static card => card.Trust);

    public void CheckAllConceptCardTrustMaxTrophy()
    {
        // The full cards are gathered once and then counted for each objective. With three full
        // cards of which an objective names two, an open objective gets 3 and that one gets 2.
        var full = mConceptCards.FindAll(static card => card.Trust >= Fix.CardTrustMax);
        foreach (var objective in ObjectivesOf(Deed.max_conceptcard_trust))
        {
            Raise(objective, IsOpen(objective) ? full.Count : full.Count(card => objective.ContainsSval(card.Param.iname)));
        }
    }

    /// <summary>
    /// Each matching card's value goes to Raise by itself and is not summed: cards at 10 and 25
    /// give two calls, with 10 and with 25. An objective without a matching card is left alone.
    /// </summary>
    private void RaiseByCard(Deed deed, Func<ConceptCardData, int> value)
    {
        foreach (var objective in ObjectivesOf(deed))
            foreach (var card in mConceptCards.Where(card => objective.ContainsSval(card.Param.iname)))
                Raise(objective, value(card));
    }
}
