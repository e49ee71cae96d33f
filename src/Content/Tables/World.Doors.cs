/*
 * Fills the Master tables for two ways to grow: doors, for units that have job sets, and bonds
 * between the units of a group. AddDoors makes each door's skill and lessons once, then crosses
 * units with doors and adds conditions and recipes; FriendOf, JobLesson and FullLead work out what
 * differs from unit to unit. AddBonds writes groups, buffs, pieces and recipes that find each
 * other by inames put together from group and level. Both need Master.Unit filled beforehand,
 * AddDoors also Master.Fix and abilities, and AddBonds also Master.UnitGroup.
 */
namespace Content.Tables;

// How units grow when levels and stars have run out: through doors, and together with their friends.
public sealed partial class World
{
    private const int BondLevels = 5;

    // Behind this door a unit learns to lead with more than it had.
    private const TobiraParam.Category Encore = TobiraParam.Category.Greed;

    private void AddDoors()
    {
        var rows = Sheet.Read("Doors").Rows;
        int levels = Master.Fix[0].tobira_lv_cap;
        // ConvertAll runs at once, so Passive is called a single time for a door and the units
        // share its skill. The order of the rows is kept and matters below, where it says which
        // door comes before which.
        var doors = rows.ConvertAll(row => (
            Category: (int)row.Enum<TobiraParam.Category>("category"),
            Name: row["name"],
            Skill: Passive("SK_DOOR_" + Id(row["name"]), row.List("effects"), row, flat: true, levels, growth: 3)));
        var everybody = Array.FindAll(Master.Unit, static unit => unit.jobsets is { Length: > 0 });
        // A category may stand in one row only, as ToDictionary throws on a second.
        var lessons = rows.ToDictionary(static row => row.Enum<TobiraParam.Category>("category"), row => DoorLessons(row, levels));
        var better = rows.FindAll(static row => row.Find("better") is not null).ConvertAll(static row => row.Enum<TobiraParam.Category>("category"));

        Master.TobiraCategories = [.. doors.Select(static door => new JSON_TobiraCategoriesParam { category = door.Category, name = door.Name })];
        Master.Tobira =
        [
            .. from unit in everybody
               from door in doors
               select new JSON_TobiraParam
               {
                   // The door's own lessons were made above and are shared; only a row with better
                   // adds one that depends on the unit's job. FullLead makes a skill, and it runs
                   // once for a unit because Encore can have one row at most.
                   unit_iname = unit.iname,
                   enable = 1,
                   category = door.Category,
                   recipe_id = "DR_USUAL",
                   skill_iname = door.Skill,
                   learn_abils = [.. lessons[(TobiraParam.Category)door.Category], .. better.Contains((TobiraParam.Category)door.Category) ? [JobLesson(unit, levels)] : Array.Empty<JSON_TobiraLearnAbilityParam>()],
                   overwrite_ls_iname = (TobiraParam.Category)door.Category == Encore ? FullLead(unit) : "",
                   priority = door.Category,
               },
        ];

        // The front door asks for a high level, every other one for some steps through the door before it. The last but one also asks for a friend, and the
        // last for a job that holds nothing new.
        Master.TobiraCondsUnit =
        [
            .. doors.Select((door, i) => i == 0
                ? new JSON_TobiraCondsUnitParam { id = "DC_0", lv = 60 }
                : new JSON_TobiraCondsUnitParam { id = $"DC_{i}", awake_lv = rows[i].Int("awake"), category = doors[i - 1].Category, tobira_lv = i == 1 ? 0 : 2 }),
            .. everybody.Select(unit => new JSON_TobiraCondsUnitParam { id = "DC_FRIEND_" + unit.iname, unit_iname = FriendOf(unit.iname), lv = 40 }),
            .. everybody.Select(static unit => new JSON_TobiraCondsUnitParam
            {
                id = "DC_TRADE_" + unit.iname, // a Setter may be something better by then, so it is his second job that counts
                jobs = [new() { job_iname = unit.jidx[unit.jidx[0] == "JB_" + Former ? 1 : 0], job_lv = LastRank }],
            }),
        ];
        // Ties the conditions above to unit and door by their ids, so ids must be changed in both
        // places. With six doors, each asks for its own DC_0 to DC_5, door 4 also for the unit's
        // DC_FRIEND_ and door 5 for its DC_TRADE_. A quest in the door's row comes on top of
        // these.
        Master.TobiraConds =
        [
            .. everybody.SelectMany(unit => doors.Select((door, i) => new JSON_TobiraCondsParam
            {
                unit_iname = unit.iname,
                category = door.Category,
                conds =
                [
                    .. new[] { $"DC_{i}", doors.Count - i == 2 ? "DC_FRIEND_" + unit.iname : "", doors.Count - i == 1 ? "DC_TRADE_" + unit.iname : "" }
                        .Where(static id => id.Length > 0).Select(static id => new JSON_TobiraConditionParam { conds_type = (int)TobiraConditionParam.ConditionType.Unit, conds_iname = id }),
                    .. rows[i].Find("quest") is { } quest ? [new JSON_TobiraConditionParam { conds_type = (int)TobiraConditionParam.ConditionType.Quest, conds_iname = quest }] : Array.Empty<JSON_TobiraConditionParam>(),
                ],
            })),
        ];
        // One recipe for each level below the cap, used by the doors through DR_USUAL. Level 0
        // costs 5000, 2 amber and the unlock numbers 10 and 1, but no pieces; level 3 costs 20000,
        // 5 amber, 6 unit pieces and 9 for piece_elem_num.
        Master.TobiraRecipe =
        [
            .. Enumerable.Range(0, levels).Select(static level => new JSON_TobiraRecipeParam
            {
                recipe_iname = "DR_USUAL",
                tobira_lv = level,
                cost = 5000 * (level + 1),
                unit_piece_num = 2 * level,
                piece_elem_num = 3 * level,
                unlock_elem_num = level == 0 ? 10 : 0,
                unlock_birth_num = level == 0 ? 1 : 0,
                mats = [new() { iname = "IT_MATERIAL_AMBER", num = 2 + level }],
            }),
        ];
    }

    /// <summary>The next in the circle of friends that a unit belongs to.</summary>
    private string FriendOf(string unit)
    {
        // Takes the first group of two or more that holds the unit, so the order of groups counts
        // for a unit that is in several. Without such a group the error names the unit's own row.
        string[] friends = Sheet.Read("Plain/UnitGroup").Rows.Select(static group => group.List("units")).FirstOrDefault(units => units.Length > 1 && units.Contains(unit))
            ?? throw units.First(row => "UN_V2_" + row["id"] == unit).Wrong("is in no group of Plain/Units/UnitGroup.txt that has others in it, whom the unit's doors ask for");
        // The last friend is followed by the first: in a group of three, index 2 leads to (2 + 1)
        // % 3 = 0.
        return friends[(Array.IndexOf(friends, unit) + 1) % friends.Length];
    }

    /// <summary>
    /// A row without teaches gives no lesson. Otherwise Knack makes the ability, and it is learnt
    /// at the level handed in, which AddDoors sets to the cap of the doors.
    /// </summary>
    private JSON_TobiraLearnAbilityParam[] DoorLessons(Sheet.Row row, int level)
    {
        if (row.Find("teaches") is not { } name) return [];
        // A value of 0 adds the ability, while another category makes it replace the lesson of
        // that door. The replaced iname is put together by hand below, so it must match what Knack
        // returns for the other door.
        var instead = row.Enum<TobiraParam.Category>("instead");
        return
        [
            new()
            {
                abil_iname = Knack("DOOR_" + row["category"].ToUpperInvariant(), name, row.List("gives"), row, row["icon"], row["about"]).iname,
                learn_lv = level,
                add_type = (int)(instead == 0 ? TobiraLearnAbilityParam.AddType.MasterAdd : TobiraLearnAbilityParam.AddType.MasterOverwrite),
                abil_overwrite = instead == 0 ? "" : "AB_KNACK_DOOR_" + instead.ToString().ToUpperInvariant(),
            },
        ];
    }

    private JSON_TobiraLearnAbilityParam JobLesson(JSON_UnitParam unit, int level)
    {
        string job = unit.jidx[0];
        // Support abilities belong to a job by the start of their iname: JB_X looks for AB_X_.
        // Their order in abilities matters, because the second takes the place of the first.
        string[] always = [.. abilities.Where(ability => ability.slot == (int)EAbilitySlot.Support && ability.iname.StartsWith($"AB_{job[3..]}_")).Select(static ability => ability.iname)];
        if (always.Length < 2) throw Sheet.Read("Jobs").Rows.First(row => "JB_" + row["id"] == job).Wrong("has fewer than two abilities that support, of which a door puts the second in the place of the first");
        return new() { abil_iname = always[1], learn_lv = level, add_type = (int)TobiraLearnAbilityParam.AddType.JobOverwrite, target_job = job, abil_overwrite = always[0] };
    }

    /// <summary>The unit's own lead, half as strong again.</summary>
    private string FullLead(JSON_UnitParam unit)
    {
        if (units.Find(row => "UN_V2_" + row["id"] == unit.iname) is not { } row) return "";
        // The leader column holds two words, the second an effect with a whole number after its
        // plus. Multiplying before dividing keeps the half as far as whole numbers can: 20 becomes
        // 30, and 15 becomes 45 / 2 = 22.
        string[] leader = row["leader"].Split(' '), effect = leader[1].Split('+');
        return Leader(row, leader[0], $"{effect[0]}+{int.Parse(effect[1]) * 3 / 2}", "SK_FULL_LEAD_" + row["id"], $"{row["name"]} Takes Over");
    }

    private void AddBonds()
    {
        var rows = Sheet.Read("Bonds").Rows;
        var levels = Enumerable.Range(1, BondLevels);
        Master.BondGroup = [.. rows.Select(Bond)];
        Master.BondGroupBuff =
        [
            .. rows.Select(row => new Json_BondGroupBuffParam { bond_group_iname = "BG_" + row["group"], buffs = [.. levels.Select(level => BondLevel(row, level))] }),
        ];
        // A level takes pieces of every unit in the group, so level 3 asks for 15 of each.
        // BondLevel puts together the same BP_ iname to point here.
        Master.BondPiece =
        [
            .. from row in rows
               from level in levels
               select new Json_BondPieceParam
               {
                   iname = $"BP_{row["group"]}_{level}",
                   mats = [.. Friends(row).units.Select(unit => new Json_BondPieceMatsParam { unit_iname = unit, num = 5 * level, sub_materials_iname = StandIns(unit) })],
               },
        ];
        // Recipes depend on the level alone and are shared by the groups: BR_3 takes 30 postcards.
        Master.BondRecipe =
            [.. levels.Select(static level => new Json_BondRecipeParam { iname = $"BR_{level}", mats = [new() { item_iname = "IT_POSTCARD", num = 10 * level }] })];
    }

    /// <summary>
    /// The name follows the unit's element, in capitals. The unit must be in Master.Unit, since a
    /// miss gives null and reading elem then throws.
    /// </summary>
    private string StandIns(string unit) => "BS_" + ((EElement)Array.Find(Master.Unit, other => other.iname == unit)!.elem).ToString().ToUpperInvariant();

    private JSON_UnitGroupParam Friends(Sheet.Row row) =>
        Array.Find(Master.UnitGroup, group => group.iname == "UG_" + row["group"]) ?? throw row.Wrong("is no group of units");

    private Json_BondGroupParam Bond(Sheet.Row row)
    {
        var bond = new Json_BondGroupParam
        {
            iname = "BG_" + row["group"],
            name = row["name"],
            group_name = Friends(row).name,
            bg_image = row["group"].ToLowerInvariant(),
            begin_at = "2026-01-01",
            end_at = "2099-12-31",
            modified_at = "2026-01-01",
        };
        Say<BondGroupParam>(bond.iname, bond.name);
        texts[typeof(BondGroupParam).GenerateLocalizedID(bond.iname, "GROUPNAME")] = bond.group_name;
        return bond;
    }

    private Json_BondGroupBuffParamDetail BondLevel(Sheet.Row row, int level)
    {
        // The levels column must hold exactly five names parted by a comma and a space, which is
        // checked before one is picked by level. An effect that ends in +3 gives +3 at level 1 and
        // +15 at level 5.
        string[] effect = row["effect"].Split('+'), names = row["levels"].Split(", ");
        if (names.Length != BondLevels) throw row.Wrong($"names {names.Length} of its {BondLevels} levels");
        string sum = $"{effect[0]}+{int.Parse(effect[1]) * level}"; // of all levels that are reached, only the strongest counts
        string buff = Buff($"BF_BOND_{row["group"]}_{level}", [sum], row, growth: 1), gives = Capital($"{Gives([sum])} for all of them");
        Say<BondGroupBuffDetaillParam>(buff, names[level - 1], gives);
        // Only level 5 counts as a MasterAbility. Gold rises with the level, from 10000 to 50000.
        return new Json_BondGroupBuffParamDetail
        {
            level = level,
            name = names[level - 1],
            expr = gives,
            type_detail = (int)(level == BondLevels ? EAbilityTypeDetail.MasterAbility : EAbilityTypeDetail.Job_Support),
            buff_iname = buff,
            mats_piece_iname = $"BP_{row["group"]}_{level}",
            mats_recipe_iname = $"BR_{level}",
            need_gold_num = 10000 * level,
            unit_group_iname = Friends(row).iname,
        };
    }
}
