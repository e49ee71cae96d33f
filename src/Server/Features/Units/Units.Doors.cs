/*
 * Opens and raises the doors of a unit, takes the payment and hands out what the doors teach. Open
 * checks the conditions of a door and sets it to level 1, Pay charges the recipes between two
 * levels, and SetDoor writes the level. Every change of a level goes through SetDoor, because it
 * also rebuilds the abilities learnt from doors. The front door is kept in unit.doors like the
 * others, so code that means only the others has to leave it out by its category.
 */
using Server.Calls;
using Server.Players;
using static VIDA.Network;

namespace Server.Features;

// The doors of a unit: the front door lets it to the seven others, each of which is opened once and then raised.
internal static partial class Units
{
    private const int FrontDoor = (int)TobiraParam.Category.Unlock;

    [Answers("unit/door/release")]
    public static object OpenFrontDoor(Call call)
    {
        var unit = Call.Need(call.Player.Units.Change(call.Number("unit_iid")), EErrCode.IllegalParam);
        // Only a unit at its highest rarity can open its front door.
        Call.Check(unit.rare >= About(unit).raremax, EErrCode.IllegalParam);
        Open(call, unit, FrontDoor);
        // Going from 0 to 1 charges the recipes with tobira_lv 0.
        Pay(call, unit, Door(unit, FrontDoor), from: 0, to: 1);
        return Answer(call);
    }

    /// <summary>The other doors cost nothing to open, only to raise.</summary>
    [Answers("unit/door/open")]
    public static object OpenDoor(Call call)
    {
        var request = call.Read<DoorChoice>();
        var unit = Call.Need(call.Player.Units.Change(request.unit_iid), EErrCode.IllegalParam);
        Call.Check(request.category != FrontDoor && LevelOf(unit, FrontDoor) > 0, EErrCode.not_open_door);
        Open(call, unit, request.category);
        return Answer(call);
    }

    [Answers("unit/door/lvup")]
    public static object RaiseDoor(Call call)
    {
        var request = call.Read<DoorChoice>();
        var unit = Call.Need(call.Player.Units.Change(request.unit_iid), EErrCode.IllegalParam);
        int level = LevelOf(unit, request.category);
        Call.Check(request.category != FrontDoor && level > 0, EErrCode.not_open_door);
        // A raise may cover several levels but must end at the cap or below: with a cap of 5 and a
        // door at 2, lvup_count can be 1 to 3.
        Call.Check(request.lvup_count > 0 && request.lvup_count <= Rules.tobira_lv_cap - level, EErrCode.ForceMax);
        Pay(call, unit, Door(unit, request.category), level, level + request.lvup_count);
        SetDoor(call, unit, request.category, level + request.lvup_count);
        return Answer(call);
    }

    /// <summary>A key opens all doors as wide as they go, whatever they ask for.</summary>
    [Answers("unit/door/max_all")]
    public static object OpenAllDoors(Call call)
    {
        var unit = Call.Need(call.Player.Units.Change(call.Number("iid")), EErrCode.IllegalParam);
        Call.Check(LevelOf(unit, FrontDoor) > 0, EErrCode.not_open_door);
        string key = call.Text("item_iname");
        // The same key may be listed for several unit groups, so the entry has to match both the
        // key and this unit. It also says how many keys are used up.
        var use = Call.Need(Array.Find(Master.TobiraEnhanceMaxItem, use => use.iname == key && IsIn(use.unit_group, unit)), EErrCode.IllegalParam);
        Call.Check(IsCurrent(call, Call.Need(Tables.World.Find<JSON_ItemParam>(key), EErrCode.IllegalParam)), EErrCode.not_in_period);
        // Doors that were never opened count as level 0 and are included, and their conditions are
        // not asked. With a cap of 5, doors at 0, 3 and 5 leave the first two.
        int[] narrow = [.. Master.Tobira.Where(door => door.unit_iname == unit.iname && door.enable == 1 && door.category != FrontDoor)
            .Select(static door => door.category).Where(door => LevelOf(unit, door) < Rules.tobira_lv_cap)];
        // Checked before the key is spent, so a unit with nothing left to open does not cost the
        // player one.
        Call.Check(narrow.Length > 0, EErrCode.all_mastered);
        call.SpendItem(key, use.num, EErrCode.MaterialShort);
        foreach (int door in narrow) SetDoor(call, unit, door, Rules.tobira_lv_cap);
        return new ReqTobiraFullMaster.Response { player = call.Player.Data.Now };
    }

    /// <summary>How many levels more a unit can reach for its open doors.</summary>
    public static int LevelsBehindDoors(Json_Unit unit) => (unit.doors ?? []).Count(static door => door.category != FrontDoor && door.lv > 0) * Rules.tobira_unit_lv_cap;

    /// <summary>
    /// A door that is missing counts as level 0, so a single unopened one makes this false.
    /// </summary>
    public static bool HasAllDoors(Json_Unit unit) => Enumerable.Range(1, TobiraParam.MAX_TOBIRA_COUNT - 1).All(door => LevelOf(unit, door) >= Rules.tobira_lv_cap);

    /// <summary>Two of the crew have come as far as their doors, and one of them through the first. His first trade has nothing left to teach him.</summary>
    [When(Moment.Seasoned)]
    public static void SeasonDoors(Call call)
    {
        // Veteran does more than look: it raises the unit it finds. The order matters, since
        // without the first unit the second is neither looked for nor raised.
        if (Veteran("UN_V2_ZAHRI", awakenings: 0) is null || Veteran("UN_V2_PELL", awakenings: 10) is not { } unit) return;
        foreach (int door in new[] { FrontDoor, (int)TobiraParam.Category.Envy }) SetDoor(call, unit, door, 1);
        // Rank is exp + 1, so the highest rank is reached at cap - 1.
        foreach (var ability in unit.jobs[0].abils ?? []) ability.exp = (Tables.World.Find<JSON_AbilityParam>(ability.iname)?.cap ?? 1) - 1;

        Json_Unit? Veteran(string iname, int awakenings)
        {
            // Null when the player lacks the unit, which ends the whole step.
            if (call.Player.Units.All.FirstOrDefault(unit => unit.iname == iname) is not { } known || call.Player.Units.Change(known.iid) is not { } veteran) return null;
            (veteran.rare, veteran.plus) = (About(veteran).raremax, awakenings);
            call.GainExp(veteran, int.MaxValue);
            return veteran;
        }
    }

    /// <summary>
    /// 0 stands for a door that was never opened, and an opened one starts at 1.
    /// </summary>
    private static int LevelOf(Json_Unit unit, int door) => unit.doors?.FirstOrDefault(own => own.category == door)?.lv ?? 0;

    /// <summary>
    /// Refuses the request when the unit has no such door or the door is not enabled, so callers
    /// never get null.
    /// </summary>
    private static JSON_TobiraParam Door(Json_Unit unit, int category) =>
        Call.Need(Array.Find(Master.Tobira, door => door.unit_iname == unit.iname && door.category == category && door.enable == 1), EErrCode.IllegalParam);

    /// <summary>
    /// An unknown group holds nobody.
    /// </summary>
    private static bool IsIn(string group, Json_Unit unit) => Tables.World.Find<JSON_UnitGroupParam>(group)?.units.Contains(unit.iname) == true;

    private static bool IsCurrent(Call call, JSON_ItemParam item) => Store.IsNow(call, item.begin_at, item.end_at);

    private static void Open(Call call, Json_Unit unit, int door)
    {
        // Called only for its check that the door exists and is enabled. The result is not needed
        // here.
        Door(unit, door);
        Call.Check(LevelOf(unit, door) == 0, EErrCode.ForceMax);
        // Even a door without conditions needs an entry here. Its list may be null, which counts
        // as met.
        var conditions = Call.Need(Array.Find(Master.TobiraConds, one => one.unit_iname == unit.iname && one.category == door), EErrCode.IllegalParam);
        Call.Check((conditions.conds ?? []).All(IsMet), EErrCode.IllegalParam);
        SetDoor(call, unit, door, 1);

        // A unit condition whose id is not found counts as met, and so does a condition of any
        // other type. An empty unit_iname means the unit whose door is opened. That unit must
        // reach the level, the awakenings and the door level together, but of the listed jobs one
        // at the wanted rank is enough.
        bool IsMet(JSON_TobiraConditionParam condition) => (TobiraConditionParam.ConditionType)condition.conds_type switch
        {
            TobiraConditionParam.ConditionType.Quest => HasWon(call, condition.conds_iname),
            TobiraConditionParam.ConditionType.Unit => Array.Find(Master.TobiraCondsUnit, wanted => wanted.id == condition.conds_iname) is not { } wanted
                || call.Player.Units.All.FirstOrDefault(other => other.iname == (string.IsNullOrEmpty(wanted.unit_iname) ? unit.iname : wanted.unit_iname)) is { } other
                && other.lv >= wanted.lv && other.plus >= wanted.awake_lv && LevelOf(other, wanted.category) >= wanted.tobira_lv
                && (wanted.jobs is not { Length: > 0 } jobs || jobs.Any(job => other.jobs.Any(own => own.iname == job.job_iname && own.rank >= job.job_lv))),
            _ => true,
        };
    }

    /// <summary>A unit's shards of the second kind pay for what its own don't.</summary>
    private static void Pay(Call call, Json_Unit unit, JSON_TobiraParam door, int from, int to)
    {
        var about = About(unit);
        // The lower level is included and the upper is not: raising a door from 2 to 4 charges the
        // recipes at 2 and 3.
        foreach (var recipe in Master.TobiraRecipe.Where(recipe => recipe.recipe_iname == door.recipe_id && recipe.tobira_lv >= from && recipe.tobira_lv < to))
        {
            call.SpendGold(recipe.cost, EErrCode.MaterialShort);
            // With 50 shards wanted and 30 in the bag, 30 are taken from the first kind and 20
            // from the second. A unit without a second kind is asked for all 50 of the first, so
            // that the shortage is noticed there and not skipped by Spend.
            int own = string.IsNullOrEmpty(about.sub_piece) ? recipe.unit_piece_num : Math.Min(recipe.unit_piece_num, call.Player.Items.Find(about.piece)?.num ?? 0);
            Spend(about.piece, own);
            Spend(about.sub_piece, recipe.unit_piece_num - own);
            Spend(ShardOf((EElement)about.elem), recipe.piece_elem_num);
            // Elements count from 1 and the table from 0. An element outside the table gives null,
            // which Spend passes over.
            Spend(Rules.tobira_unlock_elem.ElementAtOrDefault(about.elem - 1), recipe.unlock_elem_num);
            // A birth_id past the end of the table uses its last entry, where an element would get
            // none.
            Spend(about.birth_id > Rules.tobira_unlock_birth.Length ? Rules.tobira_unlock_birth[^1] : Rules.tobira_unlock_birth.ElementAtOrDefault(about.birth_id - 1), recipe.unlock_birth_num);
            foreach (var material in recipe.mats ?? []) Spend(material.iname, material.num);
        }

        void Spend(string? item, int num)
        {
            // A recipe leaves out a material with a number of 0, and an item without a name costs
            // nothing.
            if (num > 0 && !string.IsNullOrEmpty(item)) call.SpendItem(item, num, EErrCode.MaterialShort);
        }
    }

    private static void SetDoor(Call call, Json_Unit unit, int category, int level)
    {
        // The old entry of this door is replaced, so each category stands in the list once, and
        // the list stays sorted by category.
        unit.doors = [.. (unit.doors ?? []).Where(door => door.category != category).Append(new() { category = category, lv = level }).OrderBy(static door => door.category)];

        // An ability that took the place of another stays in it, whichever door was finished first.
        var known = unit.door_abils ?? [];
        // Lessons that change a job are kept out, as they do not become abilities of their own.
        // The others are worked out anew from all doors, not just the one that was set.
        var learnt = DoorLessonsOf(unit).Where(static lesson => !ChangesJob(lesson)).ToList();
        // An ability is dropped while another learnt lesson overwrites it. Those already known are
        // taken over as they are, because job slots refer to their iid and their exp holds the
        // rank. Only new ones get an id.
        unit.door_abils =
        [
            .. from lesson in learnt
               where !learnt.Exists(other => other.abil_overwrite == lesson.abil_iname)
               select Array.Find(known, own => own.iname == lesson.abil_iname) ?? new Json_Ability { iid = call.Player.NextId(), iname = lesson.abil_iname },
        ];
        // This door at its cap also grants the unit's truth equipment at level 1. Max keeps a
        // higher level when the door is set again.
        if (category == (int)TobiraParam.Category.Pride && level >= Rules.tobira_lv_cap && !string.IsNullOrEmpty(About(unit).truth_equipment_iname))
            unit.truth_equip_lv = Math.Max(unit.truth_equip_lv, 1);
        Teach(call, unit);
    }

    /// <summary>
    /// A door at level 3 gives its lessons with a learn_lv of 3 or less, so a raise by several
    /// levels skips none. A unit without doors has no lessons.
    /// </summary>
    private static IEnumerable<JSON_TobiraLearnAbilityParam> DoorLessonsOf(Json_Unit unit) => unit.doors is not { Length: > 0 } ? []
        : Master.Tobira.Where(door => door.unit_iname == unit.iname).SelectMany(door => (door.learn_abils ?? []).Where(lesson => lesson.learn_lv <= LevelOf(unit, door.category)));

    /// <summary>Whether the unit does something of a job differently from then on.</summary>
    private static bool ChangesJob(JSON_TobiraLearnAbilityParam lesson) => lesson.add_type == (int)TobiraLearnAbilityParam.AddType.JobOverwrite;

    /// <summary>
    /// A request to open a door carries no lvup_count. It is then 0, which RaiseDoor refuses.
    /// </summary>
    private sealed record DoorChoice(long unit_iid, int category, int lvup_count = 0);
}
