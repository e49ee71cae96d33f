/*
 * Ties a unit and a door category to the conditions that open that door, read from one master row.
 */
namespace VIDA;

/// <summary>What opens a door of a unit.</summary>
public partial class TobiraCondsParam
{
    internal string mUnitIname;
    internal TobiraParam.Category mCategory;
    private readonly List<TobiraConditionParam> mConditions = [];

    public string UnitIname => mUnitIname;
    public TobiraParam.Category TobiraCategory => mCategory;
    /// <summary>
    /// Builds a new array on each call, so changing it leaves the door's conditions alone.
    /// </summary>
    public TobiraConditionParam[] Conditions => [.. mConditions];

    public void Deserialize(JSON_TobiraCondsParam? json)
    {
        if (json == null) return;
        mUnitIname = json.unit_iname;
        mCategory = (TobiraParam.Category)json.category;
        // Lets a second Deserialize replace the conditions instead of adding to them.
        mConditions.Clear();
        mConditions.AddRange(MasterRows.Each(json.conds, static (TobiraConditionParam condition, JSON_TobiraConditionParam row) => condition.Deserialize(row)));
    }
}
