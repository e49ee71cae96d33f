/*
 * Reads the rule of a day and sorts units by whether their birth lets them fight under it.
 * IsEnableUnit makes the decision, and the two list methods split a list by it, so each unit lands
 * in exactly one of the two results.
 */
namespace VIDA;

/// <summary>The rule of one day of war: how many units a member may use, and from where.</summary>
public class GvGRuleParam : GvGMasterParam<JSON_GvGRuleParam>
{
    public string Iname { get; private set; }
    public string Name { get; private set; }
    public int UnitCount { get; private set; }
    public int DefUnitCount { get; private set; }
    public int UnitCoolTime { get; private set; }
    public List<EBirth> CndsBirth { get; private set; } = [];
    public bool IsExistConditions => CndsBirth.Count > 0;

    public override bool Deserialize(JSON_GvGRuleParam? json)
    {
        if (json == null) return false;
        Iname = json.iname;
        Name = json.name;
        UnitCount = json.unit_cnt;
        DefUnitCount = json.def_unit_cnt;
        UnitCoolTime = json.unit_cool_time;
        CndsBirth = [.. (json.cnds_birth ?? []).Select(static birth => (EBirth)birth)];
        return true;
    }

    /// <summary>
    /// The order matters: the text is looked up by Iname, which the first step fills in. The text
    /// found then replaces the name from the row.
    /// </summary>
    public bool Deserialize(JSON_GvGRuleParam? json, string language)
    {
        if (!Deserialize(json)) return false;
        localizeFields(language);
        return true;
    }

    public void localizeFields(string language) => Name = QuestRows.Text(language, typeof(GvGRuleParam), Iname);

    /// <summary>
    /// An empty list of births lets every unit in.
    /// </summary>
    public bool IsEnableUnit(UnitData unit) => !IsExistConditions || CndsBirth.Contains((EBirth)unit.UnitParam.birthID);

    public List<UnitData> GetEnableUnits(List<UnitData> units) => units.FindAll(IsEnableUnit);

    public List<UnitData> GetDisableUnits(List<UnitData> units) => units.FindAll(unit => !IsEnableUnit(unit));
}
