/*
 * Decides whether a unit may enter a match by testing it against lists of groups, sexes, elements,
 * birthplaces and single units. IsUnitCond passes the unit and the mode to each
 * VersusUnitCondData, and all of them must admit it. There, each list first gives a yes or no, the
 * AND or OR of the mode joins these, and the "condition" modes turn the outcome round.
 */
namespace VIDA;

/// <summary>
/// Rows give the mode as a number, so the order of the members is part of the data format.
/// </summary>
public enum UnitCondType { None, SallyPossibleAND, SallyPossibleOR, SallyConditionAND, SallyConditionOR, Max }

public enum LimitSex { None, Male, Female, Unknown }

/// <summary>Which units may take part in a match.</summary>
public class VersusUnitCondParam
{
    public string Id { get; private set; }
    public UnitCondType Mode { get; private set; }
    public List<VersusUnitCondData> Condition { get; private set; } = [];

    public static void Deserialize(ref ParamDictionary<string, VersusUnitCondParam>? table, JSON_VersusUnitCondParam[]? json) =>
        QuestRows.Index(ref table, json, static row => row.id, static (param, row) => param.Deserialize(row));

    public static VersusUnitCondParam? GetVersusUnitCondParam(string? id) => QuestRows.Find(QuestRows.Hub?.mVersusUnitCondParam, id);

    public void Deserialize(JSON_VersusUnitCondParam json)
    {
        (Id, Mode) = (json.id, (UnitCondType)json.mode);
        Condition = QuestRows.All(json.condition, static (VersusUnitCondData data, JSON_VersusUnitCondData row) => data.Deserialize(row));
    }

    /// <summary>
    /// With no conditions every unit passes, but a null unit never does.
    /// </summary>
    public bool IsUnitCond(UnitData? unit) => unit != null && Condition.TrueForAll(condition => condition.IsPossibleUnit(unit, Mode));
}

public class VersusUnitCondData
{
    public List<string> Group { get; private set; } = [];
    public List<LimitSex> Sex { get; private set; } = [];
    public List<EElement> Elem { get; private set; } = [];
    public List<EBirth> Birth { get; private set; } = [];
    public List<string> Unit { get; private set; } = [];

    public static bool IsAND(UnitCondType mode) => mode is UnitCondType.SallyPossibleAND or UnitCondType.SallyConditionAND;

    public void Deserialize(JSON_VersusUnitCondData json)
    {
        (Group, Unit) = ([.. json.group ?? []], [.. json.unit ?? []]);
        Sex = [.. (json.sex ?? []).Select(static sex => (LimitSex)sex)];
        Elem = [.. (json.elem ?? []).Select(static element => (EElement)element)];
        Birth = [.. (json.birth ?? []).Select(static birth => (EBirth)birth)];
    }

    /// <summary>
    /// Groups are looked up in the master data, so until the hub is there every unit is refused.
    /// </summary>
    public bool IsPossibleUnit(UnitData? unit, UnitCondType mode) =>
        unit != null && QuestRows.Hub is { } hub && IsPossibleUnit(unit.UnitParam, unit.Element, mode, hub.MasterParam);

    /// <summary>The "possible" modes admit whom the lists name, the "condition" modes everybody else.</summary>
    public bool IsPossibleUnit(UnitParam? unit, EElement element, UnitCondType mode, MasterParam master)
    {
        if (unit == null) return false;
        bool all = IsAND(mode);
        // Unknown is matched by name and the other values by number, so those must stay equal in
        // ESex and LimitSex.
        var sex = unit.sex == ESex.Unknown ? LimitSex.Unknown : (LimitSex)unit.sex;
        bool[] named =
        [
            Names(Group, id => master.GetUnitGroup(id)?.IsInGroup(unit.iname) == true), Names(Sex, one => one == sex),
            Names(Elem, one => one == element), Names(Birth, one => (int)one == unit.birthID), Names(Unit, one => one == unit.iname),
        ];
        // For a male fire unit, with Male and water listed, AND gives false and OR gives true.
        bool meant = all ? !named.Contains(false) : named.Contains(true);
        // The comparison negates the outcome for the two "condition" modes: in that example
        // SallyPossibleOR admits the unit and SallyConditionOR refuses it.
        return meant != mode is UnitCondType.SallyConditionAND or UnitCondType.SallyConditionOR;

        // An empty list must not sway the outcome, so it counts as true under AND and false under
        // OR.
        bool Names<T>(List<T> list, Predicate<T> fits) => list.Count == 0 ? all : list.Exists(fits);
    }
}
