/*
 * Ties a quest's name to the comfort that applies to it. The rows can be read one by one, or
 * gathered into a dictionary from expansion name to quest names.
 */
namespace VIDA;

/// <summary>A quest that a paid comfort gives more attempts at.</summary>
public partial class ExpansionPurchaseQuestParam
{
    private string mExpansionName;
    private string mName;

    public string ExpansionName => mExpansionName;
    public string Name => mName;

    public bool Deserialize(JSON_ExpansionPurchaseQuestParam? json)
    {
        if (json == null) return false;
        mExpansionName = json.expansion_name;
        mName = json.name;
        return true;
    }

    /// <summary>Gathers the quests of every comfort.</summary>
    public static void Deserialize(ref Dictionary<string, List<string>>? ref_params, JSON_ExpansionPurchaseQuestParam[]? json)
    {
        // A null table keeps what was gathered before, while an empty one clears it.
        if (json == null) return;
        ref_params ??= new Dictionary<string, List<string>>();
        ref_params.Clear();
        foreach (var row in json)
        {
            // The first row of a comfort creates its list. Rows (A, q1), (B, q2), (A, q3) give A
            // the quests q1 and q3, and B only q2; a repeated row is listed twice.
            if (!ref_params.TryGetValue(row.expansion_name, out var quests)) ref_params[row.expansion_name] = quests = [];
            quests.Add(row.name);
        }
    }
}
