/*
 * Adds the towers to the quest tables: each tower as a quest and as a tower, then its floors,
 * tasks and rewards. The Towers sheet describes the towers and the Tower sheet their floors,
 * joined by the name in a tower's "floors" column. Floors, objectives and rewards find each other
 * by names made from the floor's iname, so those names must be built alike in each place. Floor
 * also writes texts and weather sets while the floors are being listed.
 */
using Content.Tool;
using Prize = VIDA.TowerRewardItem.RewardType;

namespace Content.Tables;

// The towers for one player.
public sealed partial class World
{
    private const int LowestClimber = 5;

    private void AddTower()
    {
        var (rows, towers) = (Sheet.Read("Tower").Rows, Sheet.Read("Towers").Rows);
        // The towers go behind the quests that are there already, so Quests.quests must not be
        // null by now; the conditions below may be.
        Quests.quests = [.. Quests.quests, .. towers.Select(static row => new JSON_QuestParam { iname = row["iname"], name = row["name"], type = (int)QuestTypes.Tower, i_lyt = "", not_search = 1, map = [] })];
        // Floor picks one of these two by name. The second sets five element flags and leaves fire
        // out.
        Quests.conditions =
        [
            .. Quests.conditions ?? [], new JSON_QuestCondParam { iname = "QC_TOWER", ulvmin = LowestClimber },
            new JSON_QuestCondParam { iname = "QC_TOWER_NOFIRE", ulvmin = LowestClimber, el_watr = 1, el_wind = 1, el_thdr = 1, el_lit = 1, el_drk = 1 },
        ];
        Quests.towers = [.. towers.Select(static row => new JSON_TowerParam
        {
            iname = row["iname"], name = row["name"], expr = row["about"], bg = row["ground"], floor_bg_open = row["look"] + "_open",
            floor_bg_close = row["look"] + "_shut", eventURL = "towers/" + row["iname"], url = "grades", is_down = (byte)(row["leads"] == "down" ? 1 : 0),
            unit_recover_minute = 240, unit_recover_coin = 80, can_unit_recover = 1, is_view_ranking = 1, floor_reset_coin = (short)row.Int("fresh"), score_iname = "TW_SCORE",
            unlock_level = (short)row.Int("level"), unlock_quest = row.Find("after") ?? "",
        })];
        // A tower stands in both tables under one iname, so its texts are entered for both types.
        foreach (var tower in Quests.towers)
        {
            Say<QuestParam>(questTexts, tower.iname, tower.name, tower.expr);
            Say<TowerParam>(questTexts, tower.iname, tower.name, tower.expr);
        }
        // Sheet order decides the climb: it gives each floor its number and the floor that must be
        // beaten before it.
        Quests.towerFloors = [.. towers.SelectMany(tower => Floors(tower["iname"], [.. rows.Where(row => row["tower"] == tower["floors"])]))];
        // "TURNS:10" becomes a LimitedTurn task with val "10", kept as text. A word other than
        // TURNS and DEATHS counts as a limit on challenges, and a task without a colon throws.
        Quests.towerObjectives = [.. rows.Where(static row => row.Find("tasks") is not null).Select(static row => new JSON_ObjectiveParam
        {
            iname = "MO_" + row["iname"], objective = [.. row.List("tasks").Select(static task => task.Split(':')).Select(static task => new JSON_InnerObjective
            {
                type = (int)(task[0] switch { "TURNS" => EMissionType.LimitedTurn, "DEATHS" => EMissionType.DeathCountMax, _ => EMissionType.ChallengeCountMax }),
                val = task[1], item = "", item_type = (int)RewardType.Nothing, is_takeover_progress = 1,
            })],
        })];
        // Every floor gets a reward under its own iname, which is what Floor puts in reward_id.
        Quests.towerRewards = [.. rows.Select(static row => new JSON_TowerRewardParam { iname = row["iname"], rewards = [.. Prizes(row)] })];

        // Gems and gear come once.
        Quests.towerRoundRewards = [.. rows.Select(static row => new JSON_TowerRoundRewardParam
        {
            iname = row["iname"], rewards = [.. Prizes(row).Where(static prize => (Prize)prize.type is Prize.Item or Prize.Gold)
                .Select(static prize => new JSON_TowerRoundRewardItem { round_num = 1, iname = prize.iname, num = prize.num, type = prize.type, visible = 1 })],
        })];
    }

    /// <summary>
    /// The first floor has an empty name below it, the others the iname of the row before. The
    /// sequence is lazy and Floor has side effects, so list it only once, or weather sets are added
    /// twice.
    /// </summary>
    private IEnumerable<JSON_TowerFloorParam> Floors(string tower, Sheet.Row[] rows) => rows.Select((row, i) => Floor(tower, row, i + 1, i == 0 ? "" : rows[i - 1]["iname"]));

    private JSON_TowerFloorParam Floor(string tower, Sheet.Row row, int number, string below)
    {
        string iname = row["iname"];
        // The job level rises every third floor: 1 for floors 1 and 2, 2 for floors 3 to 5, 3 from
        // floor 6. NOFIRE is looked for anywhere in the rules, but HELP must be all they say. The
        // level in the sheet is raised by 3 and must still fit a byte, so 252 is the highest that
        // does.
        var floor = new JSON_TowerFloorParam
        {
            iname = iname, title = row["name"], name = $"Floor {number}", expr = row["about"], cond = "Beat every foe", tower_id = tower, cond_quest = below,
            rdy_cnd = row.Find("rules") is { } rule && rule.Contains("NOFIRE") ? "QC_TOWER_NOFIRE" : "QC_TOWER", can_help = (byte)(row.Find("rules") == "HELP" ? 1 : 0),
            reward_id = iname, floor = (byte)number, hp_recover_rate = (byte)row.Int("heal"), lv = (byte)(row.Int("level") + 3),
            joblv = (byte)(1 + number / 3), is_unit_chg = 1, mission = row.Find("tasks") is null ? "" : "MO_" + iname,
            map = [new JSON_MapParam { scn = row["ground"], set = SetOf(iname), btl = "", bgm = Content.World.Fields.Of(row).Music, ev = "" }],
        };
        if (FieldOf(iname, "weather").Length > 0)
        {
            // Sky takes a quest, so the floor is handed over as one that has only its iname. The
            // new set goes last, and the next line reads its name from there; nothing may be added
            // in between.
            Quests.WeatherSet = [.. Quests.WeatherSet, Sky(new JSON_QuestParam { iname = iname })];
            floor.wth_set_id = Quests.WeatherSet[^1].iname;
        }
        Say<TowerFloorParam>(questTexts, iname, floor.name, floor.expr);
        // Say is given only the name and the description, so the title and the condition are
        // entered under their own keys.
        questTexts[typeof(TowerFloorParam).GenerateLocalizedID(iname, "TITLE")] = floor.title;
        questTexts[typeof(TowerFloorParam).GenerateLocalizedID(iname, "COND")] = floor.cond;
        return floor;
    }

    /// <summary>
    /// Gold is added to whatever the sheet lists, 300 for each level: a floor of level 10 gives
    /// 3000. Both reward tables read this, and the round rewards keep just items and gold.
    /// </summary>
    private static IEnumerable<JSON_TowerRewardItem> Prizes(Sheet.Row row) => row.List("prize").Append($"GOLD:{row.Int("level") * 300}").Select(static word =>
    {
        string[] parts = word.Split(':');
        // The fixed words are currencies and need no iname. A word that starts with "AF_" is an
        // artifact's full name, and the rest are items without their prefix, so "ORE:5" gives five
        // of IT_ORE.
        var (type, iname) = parts[0] switch
        {
            "COIN" => (Prize.Coin, ""),
            "GOLD" => (Prize.Gold, ""),
            "ARENA" => (Prize.ArenaCoin, ""),
            "CREW" => (Prize.MultiCoin, ""),
            "SHARDS" => (Prize.KakeraCoin, ""),
            ['A', 'F', '_', ..] => (Prize.Artifact, parts[0]),
            _ => (Prize.Item, "IT_" + parts[0]),
        };
        return new JSON_TowerRewardItem { iname = iname, num = int.Parse(parts[1]), type = (byte)type, visible = 1 };
    });
}
