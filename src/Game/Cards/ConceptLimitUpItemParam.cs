/*
 * Turns the rows of limit up items into item objects and hangs each on the cards it serves. For a
 * row, cards are gathered from the all flag, then the groups, then the names, and the ignored
 * names are taken out last, so that an exclusion beats the other three.
 */
namespace VIDA;

/// <summary>An item that raises the limit of a card, and how many of it are needed. It hangs on every card that it serves.</summary>
public partial class ConceptLimitUpItemParam
{
    public string iname;
    public int num;

    public static bool Desirialize(
        JSON_ConceptLimitUpItem[]? json, Dictionary<string, ConceptCardParam> cards, Dictionary<string, List<ConceptCardParam>>? groups)
    {
        foreach (var row in json ?? [])
        {
            var chosen = new List<ConceptCardParam>();
            if (row.all == 1) chosen.AddRange(cards.Values);
            foreach (string group in row.cc_groups ?? [])
                foreach (var card in groups?.GetValueOrDefault(group) ?? [])
                    AddParamList(card, chosen);
            foreach (string name in row.cards ?? [])
                if (cards.TryGetValue(name, out var card)) AddParamList(card, chosen);
            foreach (string name in row.ignore ?? [])
                if (cards.TryGetValue(name, out var card)) RemoveParamList(card, chosen);

            if (chosen.Count == 0) continue;
            var item = new ConceptLimitUpItemParam { iname = row.iname, num = row.num };
            // One item object is shared by the chosen cards, so changing it through one card
            // changes it for the others.
            foreach (var card in chosen) (card.limit_up_items ??= []).Add(item);
        }
        return true;
    }

    public static void AddParamList(ConceptCardParam card, List<ConceptCardParam> list)
    {
        // Keeps a card that is reached by both a group and a name from getting the item twice.
        if (!list.Contains(card)) list.Add(card);
    }

    public static void RemoveParamList(ConceptCardParam card, List<ConceptCardParam> list) => list.Remove(card);
}
