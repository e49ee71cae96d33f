/*
 * Converts a unit's placement record into a typed setting, on top of what the base constructor
 * takes from the same record. Number flags become booleans, and abilities, skills and lock
 * conditions become objects of their own. The parameterless constructors leave the fields to be
 * filled by the caller.
 */
namespace VIDA;

/// <summary>A unit that the map brings along: its make-up, its AI and where it starts.</summary>
public sealed partial class NPCSetting : UnitSetting
{
    public string iname;
    public int lv;
    public int rare;
    public int awake;
    public int elem;
    public int exp;
    public int gems;
    public int gold;
    public int search;
    public bool control;
    /// <summary>
    /// Stays null when the record lists no abilities, unlike acttbl and patrol, which start as
    /// empty tables.
    /// </summary>
    public EquipAbilitySetting[]? abilities;
    public AIActionTable acttbl = new();
    public AIPatrolTable patrol = new();
    public string fskl;
    public int notice_damage;
    public List<string> notice_members = [];
    public MapBreakObj? break_obj;
    public bool is_raid_boss;
    public bool need_dead;
    public bool withdraw_drop;
    public string drop;

    public NPCSetting()
    {
    }

    public NPCSetting(JSON_MapEnemyUnit json) : base(json)
    {
        iname = json.iname;
        side = json.side;
        // A level of zero or less is raised to 1.
        lv = Math.Max(json.lv, 1);
        rare = json.rare;
        awake = json.awake;
        elem = json.elem;
        exp = json.exp;
        gems = json.gems;
        gold = json.gold;
        search = json.search;
        control = json.ctrl != 0;
        fskl = json.fskl;
        notice_damage = json.notice_damage;
        // Null and empty names are dropped, and a missing list becomes an empty one.
        notice_members = [.. (json.notice_members ?? []).Where(static name => !string.IsNullOrEmpty(name))];
        if (json.abils is { Length: > 0 }) abilities = [.. json.abils.Select(static a => new EquipAbilitySetting(a))];
        if (json.acttbl is { actions.Length: > 0 }) acttbl = new AIActionTable(json.acttbl);
        // The record has another type, so its values pass through a temporary table whose CopyTo
        // fills the existing patrol.
        if (json.patrol is { routes.Length: > 0 })
            new AIPatrolTable { routes = json.patrol.routes, looped = json.patrol.looped, keeped = json.patrol.keeped }.CopyTo(patrol);
        // Cloned so that the unit gets its own rest_hps array, apart from the record's.
        break_obj = json.break_obj?.Clone();
        // Only exactly 1 counts here and for need_dead, whereas ctrl and withdraw_drop accept any
        // nonzero value: 2 sets control but not is_raid_boss.
        is_raid_boss = json.is_raid_boss == 1;
        need_dead = json.need_dead == 1;
        withdraw_drop = json.withdraw_drop != 0;
    }
}

public sealed partial class EquipAbilitySetting
{
    public string iname;
    public int rank;
    public EquipSkillSetting[]? skills;

    public EquipAbilitySetting()
    {
    }

    public EquipAbilitySetting(JSON_EquipAbility json)
    {
        (iname, rank) = (json.iname, json.rank);
        // A missing skill list stays null, and a lock condition of type 0 becomes null through
        // ToCondition.
        skills = json.skills?.Select(static s => new EquipSkillSetting
        {
            iname = s.iname,
            rate = s.rate,
            check_cnt = s.check_cnt,
            cond = s.cond?.ToCondition(),
        }).ToArray();
    }
}

public sealed partial class EquipSkillSetting
{
    public string iname;
    public int rate;
    public SkillLockCondition? cond;
    public int check_cnt;
}
