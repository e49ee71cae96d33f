/*
 * Keeps the elements an extra quest was won with, converted from raw numbers by Deserialize.
 */
namespace VIDA;

/// <summary>The elements with which an extra quest was won.</summary>
public class ExtraQuestClearElementProgress
{
    private string mIname;
    private readonly List<TrophyConditionTypes> mTypes = [];

    public string Iname => mIname;
    public List<TrophyConditionTypes> Types => mTypes;

    /// <summary>
    /// Returns false and changes nothing without a types array. Otherwise it appends, so a second
    /// call keeps the earlier elements.
    /// </summary>
    public bool Deserialize(JSON_ExtraQuestClearElementProgress? json)
    {
        if (json?.types is null) return false;
        mIname = json.iname;
        mTypes.AddRange(json.types.Select(static type => (TrophyConditionTypes)type));
        return true;
    }
}
