namespace Content.Tables;

// How units grow when levels and stars have run out: through doors, and together with their friends.
public sealed partial class World
{
    private const int BondLevels = 5;

    private void AddDoors()
    {
        var rows = Sheet.Read("Doors").Rows;
        int levels = Master.Fix[0].tobira_lv_cap + 1;
        var doors = rows.ConvertAll(row => (
            Category: (int)row.Enum<TobiraParam.Category>("category"),
            Name: row["name"],
            Skill: Passive("SK_DOOR_" + Id(row["name"]), row.List("effects"), row, flat: true, levels, growth: 3)));
        var everybody = Array.FindAll(Master.Unit, static unit => unit.jobsets is { Length: > 0 });

        Master.TobiraCategories = [.. doors.Select(static door => new JSON_TobiraCategoriesParam { category = door.Category, name = door.Name })];
        Master.Tobira =
        [
            .. from unit in everybody
               from door in doors
               select new JSON_TobiraParam
               {
                   unit_iname = unit.iname,
                   enable = 1,
                   category = door.Category,
                   recipe_id = "DR_USUAL",
                   skill_iname = door.Skill,
                   priority = door.Category,
               },
        ];

        // The front door asks for a high level, every other one for some steps through the door before it.
        Master.TobiraCondsUnit =
        [
            .. doors.Select((door, i) => i == 0
                ? new JSON_TobiraCondsUnitParam { id = "DC_0", lv = 60 }
                : new JSON_TobiraCondsUnitParam { id = $"DC_{i}", category = doors[i - 1].Category, tobira_lv = i == 1 ? 0 : 2 }),
        ];
        Master.TobiraConds =
        [
            .. everybody.SelectMany(unit => doors.Select((door, i) => new JSON_TobiraCondsParam
            {
                unit_iname = unit.iname,
                category = door.Category,
                conds = [new() { conds_type = (int)TobiraConditionParam.ConditionType.Unit, conds_iname = $"DC_{i}" }],
            })),
        ];
        Master.TobiraRecipe =
        [
            .. Enumerable.Range(0, levels).Select(static level => new JSON_TobiraRecipeParam
            {
                recipe_iname = "DR_USUAL",
                tobira_lv = level,
                cost = 20000 * (level + 1),
                unit_piece_num = 5 * level,
                piece_elem_num = 5 * level,
                unlock_elem_num = level == 0 ? 10 : 0,
                unlock_birth_num = level == 0 ? 1 : 0,
                mats = [new() { iname = "IT_MATERIAL_AMBER", num = 2 + level }],
            }),
        ];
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
        Master.BondPiece =
        [
            .. from row in rows
               from level in levels
               select new Json_BondPieceParam
               {
                   iname = $"BP_{row["group"]}_{level}",
                   mats = [.. Friends(row).units.Select(unit => new Json_BondPieceMatsParam { unit_iname = unit, num = 5 * level, sub_materials_iname = "BS_USUAL" })],
               },
        ];
        Master.BondRecipe =
            [.. levels.Select(static level => new Json_BondRecipeParam { iname = $"BR_{level}", mats = [new() { item_iname = "IT_POSTCARD", num = 10 * level }] })];
    }

    private JSON_UnitGroupParam Friends(Sheet.Row row) =>
        Array.Find(Master.UnitGroup, group => group.iname == "UG_" + row["group"]) ?? throw row.Wrong("is no group of units");

    private Json_BondGroupParam Bond(Sheet.Row row)
    {
        var bond = new Json_BondGroupParam
        {
            iname = "BG_" + row["group"],
            name = row["name"],
            group_name = Friends(row).name,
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
        string[] effect = row["effect"].Split('+');
        string buff = Buff($"BF_BOND_{row["group"]}_{level}", [$"{effect[0]}+{int.Parse(effect[1]) * level}"], row, flat: false, growth: 1);
        Say<BondGroupBuffDetaillParam>(buff, row["name"], row["about"]);
        return new Json_BondGroupBuffParamDetail
        {
            level = level,
            name = row["name"],
            expr = row["about"],
            buff_iname = buff,
            mats_piece_iname = $"BP_{row["group"]}_{level}",
            mats_recipe_iname = $"BR_{level}",
            need_gold_num = 10000 * level,
            unit_group_iname = Friends(row).iname,
        };
    }
}
