/*
 * Describes how a quest's points are reckoned: the terms of the formula, the name of its missions
 * and whose actions are counted. Quests are found by quest_iname, not by a name of their own. On
 * the client, GetActionNum applies ActionNumMethod to a running battle, and BattlePointData
 * reports the count to the server. The terms are only loaded and kept here, with their elements
 * packed into bits.
 */
namespace VIDA;

public enum PointQuestPointType { None, BattleResult, SelectElement, Elemnt, Weapon, Sex, Birth, DeadUnitCount, UnitPartyCount, ActionCount, MAX }

public enum PointQuestActionCountType { None, SelectEnemy, SelectPlayer, AllEnemy, AllPlayer, All, MAX }

/// <summary>A quest that earns points. The server reckons them from what the battle reports.</summary>
public class PointQuestParam
{
    public string QuestIname { get; private set; }
    public int SkipRate { get; private set; }
    public List<PointQuestVariables>? Variables { get; private set; }
    public string MissionIname { get; private set; }
    public PointQuestActionCountType ActionNumMethod { get; private set; }

    /// <summary>Whose actions count, where it is one unit's.</summary>
    public string Unit { get; private set; }

    public static void Deserialize(ref ParamDictionary<string, PointQuestParam>? table, JSON_PointQuestParam[]? json) =>
        QuestRows.Index(ref table, json, static row => row.quest_iname, static (quest, row) => quest.Deserialize(row));

    public static PointQuestParam? GetPointQuestParam(string? quest_iname) => QuestRows.Find(QuestRows.Hub?.mPointQuestParam, quest_iname);

    public void Deserialize(JSON_PointQuestParam json)
    {
        QuestIname = json.quest_iname;
        SkipRate = json.skip_rate;
        MissionIname = json.mission_iname;
        Unit = json.unit;
        ActionNumMethod = (PointQuestActionCountType)json.action_num_method;
        // Variables stays null when the data has no terms, so a reader must allow for that. The
        // lambda spells out its parameter types because the compiler infers from them what kind of
        // list to build.
        if (json.variables is { Length: > 0 }) Variables = QuestRows.All(json.variables, static (PointQuestVariables term, JSON_PointQuestVariables row) => term.Deserialize(row));
    }

    /// <summary>
    /// Gives 0 without a battle, and also for None or a method number outside the enum, since
    /// Deserialize casts that number unchecked.
    /// </summary>
    public int GetActionNum(BattleCore? battle, List<Unit>? units)
    {
        return battle == null ? 0 : ActionNumMethod switch
        {
            PointQuestActionCountType.SelectEnemy => OfOne(EUnitSide.Enemy),
            PointQuestActionCountType.SelectPlayer => OfOne(EUnitSide.Player),
            PointQuestActionCountType.AllEnemy => battle.GetMonitorAllActionCount(EUnitSide.Enemy, all: false),
            PointQuestActionCountType.AllPlayer => battle.GetMonitorAllActionCount(EUnitSide.Player, all: false),
            PointQuestActionCountType.All => battle.GetMonitorAllActionCount(EUnitSide.Player, all: true),
            _ => 0,
        };

        // Only the first unit of that side and name is asked, so a second one of the same name
        // adds nothing. A missing list, null entries and no match all come to 0.
        int OfOne(EUnitSide side) => units?.Find(unit => unit?.Side == side && unit.UnitParam.iname == Unit)?.ActionCount ?? 0;
    }
}

/// <summary>A term of the server's formula.</summary>
public class PointQuestVariables
{
    public PointQuestPointType Id { get; private set; }
    public int Constant { get; private set; }
    public int Coefficient { get; private set; }
    public int Min { get; private set; }
    public int Max { get; private set; }

    /// <summary>A bit for each element that it is about.</summary>
    public int Elems { get; private set; }

    public void Deserialize(JSON_PointQuestVariables json)
    {
        Id = (PointQuestPointType)json.id;
        Constant = json.constant;
        Coefficient = json.coefficient;
        Min = json.min;
        Max = json.max;
        // Each element adds its bit to Elems: 1 and 3 give 2 | 8 = 10. An element listed twice
        // changes nothing.
        foreach (int element in json.element ?? []) SetElemFlag((EElement)element, true);
    }

    /// <summary>
    /// The shift binds tighter than | and &amp;, so the bit is formed first. An int has 32 bits and
    /// C# wraps the shift count, so elements must lie within 0 to 31 to stay distinct.
    /// </summary>
    public void SetElemFlag(EElement element, bool on) => Elems = on ? Elems | 1 << (int)element : Elems & ~(1 << (int)element);

    public bool IsElemFlag(EElement element) => (Elems & 1 << (int)element) != 0;
}
