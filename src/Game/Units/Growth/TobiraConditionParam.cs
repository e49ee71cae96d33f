/*
 * Holds one condition of a door: its kind, and the id of a quest or unit condition. Deserialize
 * reads only these; SetCondUnit must attach the unit condition afterwards, or
 * TobiraConditionsCheck passes over it.
 */
namespace VIDA;

public partial class TobiraConditionParam
{
    internal ConditionType mCondType;
    internal string mCondIname;
    internal TobiraCondsUnitParam? mCondUnit;

    public enum ConditionType { None, Unit, Quest }

    public ConditionType CondType => mCondType;

    /// <summary>The id of the unit condition, or the quest.</summary>
    public string CondIname => mCondIname;

    public TobiraCondsUnitParam? CondUnit => mCondUnit;

    public void Deserialize(JSON_TobiraConditionParam? json)
    {
        if (json == null) return;
        mCondType = (ConditionType)json.conds_type;
        mCondIname = json.conds_iname;
    }

    public void SetCondUnit(TobiraCondsUnitParam? cond_unit) => mCondUnit = cond_unit;
}
