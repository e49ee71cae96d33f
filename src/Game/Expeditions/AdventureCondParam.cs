/*
 * Holds named sets of conditions for expeditions and tests units and parties against them.
 * IsUnitCond tests one unit against the whole set, IsPartyCond tests a party against a single
 * condition, and the two IsCondOnly methods compare a given power with the minimums alone. The
 * first two rely on Cond.Admits, which lets pass any type that says nothing about a single unit,
 * so the party's total power has to be checked apart.
 */
namespace VIDA;

/// <summary>Who may go on an expedition.</summary>
public class AdventureCondParam
{
    /// <summary>
    /// The wire's cond_type is cast straight to these values, so their order must not change.
    /// </summary>
    public enum eCondType { None, Level, UnitGroup, Element, Birth, Gender, CombatPower, AllCombatPower }

    public string Iname { get; private set; }
    public List<Cond> CondList { get; private set; } = [];

    public static void Deserialize(ref List<AdventureCondParam>? list, JSON_AdventureCondParam[]? json) =>
        QuestRows.Fill(ref list, json, static (set, row) => set.Deserialize(row));

    public static AdventureCondParam? GetParam(string? iname) => QuestRows.Hub?.AdventureCondParamList?.Find(set => set.Iname == iname);

    public void Deserialize(JSON_AdventureCondParam json) =>
        (Iname, CondList) = (json.iname, QuestRows.All(json.conds, static (Cond cond, JSON_AdventureCondParam.Cond row) => cond.Deserialize(row)));

    /// <summary>
    /// Every condition must hold, and an empty set admits anyone. With the flag off, a unit's power
    /// is left out; the party's total never refuses a unit here.
    /// </summary>
    public bool IsUnitCond(UnitData unit, bool is_check_combat_power) =>
        CondList.TrueForAll(cond => (cond.CondType == eCondType.CombatPower && !is_check_combat_power) || cond.Admits(unit));

    /// <summary>Only a full party can meet a condition.</summary>
    public bool IsPartyCond(PartyData? party, Cond cond)
    {
        // Comes before the type is looked at, so a party with a free place fails even a condition
        // of type None.
        if (party == null || party.Num < party.MAX_UNIT) return false;
        // The total belongs to the party as a whole, so it can't be asked of each unit as below.
        if (cond.CondType == eCondType.AllCombatPower) return party.CombatPower >= cond.AllCombatPowerMin;
        return party.ToUnits().All(unit => unit != null && cond.Admits(unit));
    }

    /// <summary>
    /// Compares the number handed in and ignores other types. The highest minimum decides: with
    /// 1000 and 1500, a power of 1200 fails and 1500 passes.
    /// </summary>
    public bool IsCondOnlyCombatPower(UnitData? unit, int combat_power) =>
        !CondList.Exists(cond => cond.CondType == eCondType.CombatPower && cond.CombatPowerMin > combat_power);

    /// <summary>
    /// The same test for the party's total; a set without such a condition passes.
    /// </summary>
    public bool IsCondOnlyAllCombatPower(long combat_power) =>
        !CondList.Exists(cond => cond.CondType == eCondType.AllCombatPower && cond.AllCombatPowerMin > combat_power);

    public class Cond
    {
        /// <summary>
        /// Only the id is stored; the group is looked up through UnitGroupParam.
        /// </summary>
        private string mUnitGroupId;

        public eCondType CondType { get; private set; }
        public string CondText { get; private set; }
        public int Level { get; private set; }
        public UnitGroupParam? UnitGroupParam => QuestRows.Linked(ref field, mUnitGroupId, static (hub, id) => hub.MasterParam.GetUnitGroup(id));
        public List<EElement> ElementList { get; private set; } = [];
        public List<EBirth> BirthList { get; private set; } = [];
        public ESex Gender { get; private set; }
        public int CombatPowerMin { get; private set; }
        public int AllCombatPowerMin { get; private set; }

        public void Deserialize(JSON_AdventureCondParam.Cond json)
        {
            // The cast isn't checked; a number outside the enum ends in the last case of Admits,
            // which passes.
            CondType = (eCondType)json.cond_type;
            CondText = json.cond_text;
            Level = json.level;
            mUnitGroupId = json.unit_group;
            (Gender, CombatPowerMin, AllCombatPowerMin) = ((ESex)json.gender, json.cp_min, json.all_cp_min);
            // A missing array becomes an empty list, and an element condition with an empty list
            // admits nobody. Births work alike.
            ElementList = [.. (json.elems ?? []).Select(static element => (EElement)element)];
            BirthList = [.. (json.births ?? []).Select(static birth => (EBirth)birth)];
        }

        /// <summary>
        /// Minimums are inclusive. A group that can't be found gives null, which differs from
        /// false, so the unit passes; only a clear no from the group refuses it.
        /// </summary>
        internal bool Admits(UnitData unit) => CondType switch
        {
            eCondType.Level => unit.CalcLevel() >= Level,
            eCondType.UnitGroup => UnitGroupParam?.IsInGroup(unit.UnitParam.iname) != false,
            eCondType.Element => ElementList.Contains(unit.Element),
            eCondType.Birth => BirthList.Contains((EBirth)unit.UnitParam.birthID),
            eCondType.Gender => unit.UnitParam.sex == Gender,
            eCondType.CombatPower => unit.CalcTotalParameter() >= CombatPowerMin,
            _ => true,
        };
    }
}
