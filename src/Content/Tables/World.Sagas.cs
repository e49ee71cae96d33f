/*
 * Builds the chapters, quests, prizes and boss maps of the special events from the sheets Sagas,
 * SagaQuests and SagaPrizes. AddSagas walks through the sagas, chains the quests of each and hands
 * them on: Points and DragonGod go to AddPoints, Advance and Genesis to AddMap, while an Ordeal
 * needs nothing more. Both helpers get their prizes from Prizes and append to the lists in Quests,
 * so what earlier sagas added stays. Genesis and points records are copied from their Advance
 * likeness by Twin, which matches fields by name.
 */
using System.Text.Json;

namespace Content.Tables;

// Events with rules of their own: maps that end in a boss, hunts for points, and ordeals.
public sealed partial class World
{
    private const string Writ = "IT_WRIT", LapBuff = "BUFF_BOSS_LAP";
    /// <summary>
    /// Sent as round_buff_max, the lap at which LapBuff is at its highest.
    /// </summary>
    private const int Laps = 20;

    /// <summary>
    /// The order counts: whatever stands from Points onwards loses auto repeat in AddSagas. The
    /// names count too, as the sheet is read by them and the section names are made from them.
    /// </summary>
    private enum SagaKind { Advance, Genesis, Points, Ordeal, DragonGod, Group }

    /// <summary>
    /// The end of the quest's name alone makes it a boss, capitals included. Types, costs, the
    /// chain of quests and the maps all depend on it.
    /// </summary>
    public static bool IsBoss(Sheet.Row quest) => quest["iname"].EndsWith("_BOSS", StringComparison.Ordinal);

    private void AddSagas()
    {
        Item(Writ, "Writ of Challenge", "Lets the bearer call out the boss of an event.", EItemType.Other, EItemTabType.Ticket, 2);
        // The maps name this buff for the boss and for its companions alike. Only the highest
        // values are given: 150 for attack and 100 for defence, both as a scale.
        buffs.Add(LapBuff, new JSON_BuffEffectParam
        {
            iname = LapBuff, rate = 100, timing = (int)EffectCheckTimings.Eternal,
            type1 = (int)ParamTypes.Atk, vmax1 = 150, calc1 = (int)SkillParamCalcTypes.Scale, type2 = (int)ParamTypes.Def, vmax2 = 100, calc2 = (int)SkillParamCalcTypes.Scale,
        });
        // The judges are on holiday in the last days of a year; what was earned can still be collected.
        Quests.DragonGod = [.. EachYear.Select(static year => new JSON_DragonGodParam
        {
            iname = $"DG_{year}", is_valid = 1, begin_at = $"{year}-01-01", end_at = $"{year}-12-28 23:59:59", exit_at = $"{year}-12-31 23:59:59",
        })];
        // The old days are being dusted in January.
        Master.Genesis = [.. EachYear.Select(static year => new JSON_GenesisParam { iname = $"GN_SETTERS_{year}", is_valid = 1, begin_at = $"{year}-02-01", end_at = $"{year}-12-31 23:59:59" })];
        foreach (var saga in Sheet.Read("Sagas").Rows)
        {
            var kind = saga.Enum<SagaKind>("kind");
            // A group is only a chapter for others to hang under by their group column. It has no
            // quests, prizes or map, so the rest is passed over.
            if (kind == SagaKind.Group)
            {
                AddChapter(saga["iname"], SectionParam.ADVANCE_SECTION_INAME, saga["name"], saga["about"]);
                continue;
            }
            string section = kind == SagaKind.Points ? SectionParam.POINTEVENT_SECTION_INAME : "WD_" + kind.ToString().ToUpperInvariant(); // as SectionParam names them
            // Several sagas can share a kind, so the section is made only for the first of them.
            if (!Array.Exists(Quests.worlds, known => known.iname == section)) AddSection(section, kind.ToString());
            var chapter = AddChapter(saga["iname"], section, saga["name"], saga["about"]);
            chapter.parent = saga.Find("group") ?? "";
            if (kind == SagaKind.Ordeal) chapter.hurl = "events/" + saga["iname"];
            // With minutes given, the chapter opens for one key and stays open that long. The time
            // is kept in seconds, so 30 minutes become 1800.
            if (saga.Find("minutes") is not null) (chapter.keyitem1, chapter.keynum1, chapter.keytime) = (SpareKey, 1, saga.Int("minutes") * 60);
            Sheet.Row[] rows = [.. Sheet.Read("SagaQuests").Rows.Where(row => row["chapter"] == saga["iname"])];
            // The first quest waits for what the saga names here, or for nothing. After that each
            // quest waits for the last one that was no boss.
            string? before = saga.Find("after");
            foreach (var row in rows)
            {
                var quest = AddFieldQuest(row, TypeOf(kind, row), saga["iname"], section, saga["name"], before);
                quest.mode = (int)row.Enum<QuestDifficulties>("mode");
                // A boss costs and teaches nothing and is no link in the chain. If a second stage
                // is followed by its boss and then by a stage of the next mode, both of these wait
                // for the second stage, so nobody has to beat the boss to go on.
                if (IsBoss(row)) (quest.pt, quest.pexp, quest.notcon) = (0, 0, 1);
                else before = quest.iname;
                quest.hide = saga.Find("weeks") is null ? 0 : 1; // the server says when it is open
                // Relies on the order of SagaKind: points, ordeals and dragon gods are left out as
                // well as the bosses.
                if (IsBoss(row) || kind >= SagaKind.Points) quest.is_auto_repeat_quest = 0;
                if (kind == SagaKind.Ordeal) quest.ticket = "";
                if (IsBoss(row)) quest.sprt = 1;
                // Has to come after AddFieldQuest, which was given the quest before. The number it
                // waits for instead is liberation_qno in AddMap.
                if (IsBoss(row) && kind == SagaKind.Genesis) quest.cond_quests = []; // it waits for a stage by its number
            }
            // Only Advance and Genesis get as far as AddMap, since groups have left the loop
            // already.
            if (kind is SagaKind.Points or SagaKind.DragonGod) AddPoints(saga, rows);
            else if (kind != SagaKind.Ordeal) AddMap(saga, rows, kind == SagaKind.Genesis);
        }

        // The event quests of the week stand among the maps too, and lead to their own list.
        foreach (var row in Sheet.Read("SideChapters").Rows.Where(static row => row["kind"] == "Limited"))
        {
            var way = new JSON_AdvanceEventParam
            {
                iname = "EV" + row["iname"][2..], area_id = row["iname"], name = row["name"], trans_type = (int)AdvanceEventParam.eTransType.EventList, mode_info = [], box_iname = "",
            };
            // Unlike AddMap, this has no empty list to fall back on, so Quests.AdvanceEvent must
            // exist by now. An Advance saga in the loop above sees to that.
            Quests.AdvanceEvent = [.. Quests.AdvanceEvent, way];
            Say<AdvanceEventParam>(questTexts, way.iname, way.name, row["about"]);
        }
    }

    /// <summary>
    /// The last case stands for ordeals; a group never comes here.
    /// </summary>
    private static QuestTypes TypeOf(SagaKind kind, Sheet.Row row) => kind switch
    {
        SagaKind.Advance => IsBoss(row) ? QuestTypes.AdvanceBoss : QuestTypes.AdvanceStory,
        SagaKind.Genesis => IsBoss(row) ? QuestTypes.GenesisBoss : QuestTypes.GenesisStory,
        SagaKind.Points => QuestTypes.PointEvent,
        SagaKind.DragonGod => QuestTypes.DragonGod,
        _ => QuestTypes.Ordeal,
    };

    /// <summary>
    /// Finds the prizes of one saga and track, in the order of the sheet. At is the number that
    /// earns the prize: stars, a lap, points or a place, depending on the track. It is also part of
    /// the name, so two rows with the same saga, track and number would clash.
    /// </summary>
    private static (int At, JSON_AdvanceRewardParam Set)[] Prizes(Sheet.Row saga, string track) =>
    [
        .. Sheet.Read("SagaPrizes").Rows.Where(row => row["chapter"] == saga["iname"] && row["track"] == track).Select(row => (row.Int("at"), new JSON_AdvanceRewardParam
        {
            iname = $"{saga["iname"]}_{track}_{row["at"]}",
            rewards =
            [
                .. from thing in Things(row)
                   let kind = PrizeOf(thing.Iname)
                   select new JSON_AdvanceRewardDataParam { item_type = (int)kind.Type, item_iname = kind.Iname, item_num = thing.Num },
            ],
        })),
    ];

    /// <summary>
    /// Only the part before the first underscore is looked at. Gold and coins need no name, as the
    /// amount says enough; a name with any other beginning is taken for an item and gets IT_ put
    /// before it.
    /// </summary>
    private static (RaidRewardType Type, string Iname) PrizeOf(string name) => name.Split('_')[0] switch
    {
        "Gold" => (RaidRewardType.Gold, ""),
        "Coin" => (RaidRewardType.Coin, ""),
        "AWARD" => (RaidRewardType.Award, name),
        "UN" => (RaidRewardType.Unit, name),
        "CC" => (RaidRewardType.ConceptCard, name),
        "AF" => (RaidRewardType.Artifact, name),
        "ge" => (RaidRewardType.GuildEmblem, name),
        _ => (RaidRewardType.Item, "IT_" + name),
    };

    // The records of the two kinds differ in their names only.
    private static T Twin<T>(object record) => JsonSerializer.Deserialize<T>(JsonSerializer.Serialize(record, WithFields), WithFields)!;

    /// <summary>
    /// The records keep their data in public fields, which the serializer passes over unless told
    /// otherwise. Without this, Twin would give back empty records.
    /// </summary>
    private static JsonSerializerOptions WithFields { get; } = new() { IncludeFields = true };

    private void AddMap(Sheet.Row saga, Sheet.Row[] rows, bool genesis)
    {
        var map = new JSON_AdvanceEventParam { iname = "EV" + saga["iname"][2..], area_id = saga["iname"], name = saga["name"], trans_type = 1, mode_info = [], box_iname = saga.Find("box") ?? "", boss_hint_url = "events/" + saga["iname"], event_detail_url = "sagas/" + saga["iname"] };
        List<JSON_AdvanceStarParam> stars = [];
        List<JSON_AdvanceRewardParam> rewards = [];
        List<JSON_AdvanceLapBossParam> laps = [];
        // Each boss stands for one mode of the map, and the modes keep the order of the sheet.
        foreach (var boss in rows.Where(IsBoss))
        {
            // The mode's own name is the track of the star prizes, and the name with Boss after it
            // that of the boss prizes: Normal goes with NormalBoss. At least one boss prize is
            // needed, because the first is read below without asking.
            var (steps, spoils) = (Prizes(saga, boss["mode"]), Prizes(saga, boss["mode"] + "Boss"));
            string name = boss["iname"];
            rewards.AddRange(steps.Concat(spoils).Select(static prize => prize.Set));
            stars.Add(new() { iname = "ST_" + name, stars = [.. steps.Select(static step => new JSON_AdvanceStarRewardParam { need = step.At, reward_id = step.Set.iname })] });
            // A single prize means a boss that is beaten once. Only with more of them is there a
            // record of laps, and otherwise lap_boss_id stays empty.
            if (spoils.Length > 1)
            {
                laps.Add(new()
                {
                    iname = "LAP_" + name, round_buff_max = Laps, boss_bid = LapBuff, other_bid = LapBuff,
                    lap_info = [.. spoils.Select(static lap => new JSON_AdvanceLapBossParam.LapInfo { round = lap.At, reward_id = lap.Set.iname })],
                });
            }
            // The star and lap records must be added before this, as it takes the last of each.
            // liberation_qno counts the mode's quests without the boss, so ten stages and one boss
            // give 10, provided that a mode has one boss. The price in writs is read before the
            // list grows: 1 for the first mode, 2 for the second, and so on.
            map.mode_info =
            [
                .. map.mode_info,
                new()
                {
                    star_id = stars[^1].iname, boss_unit_id = "UN_V2_" + boss.List("foes")[0], boss_hp = boss.Int("health"), boss_ch_item_id = Writ,
                    liberation_qno = rows.Count(row => row["mode"] == boss["mode"]) - 1, boss_ch_item_num = map.mode_info.Length + 1,
                    boss_reward_id = spoils[0].Set.iname, lap_boss_id = spoils.Length > 1 ? laps[^1].iname : "",
                },
            ];
        }
        if (genesis)
        {
            Say<GenesisChapterParam>(questTexts, map.iname, map.name, saga["about"]);
            var chapter = Twin<JSON_GenesisChapterParam>(map);
            // Copied by hand because the two fields have different names and Twin drops what it
            // cannot match.
            chapter.chapter_detail_url = map.event_detail_url;
            Quests.GenesisChapter = [.. Quests.GenesisChapter ?? [], chapter];
            Quests.GenesisStar = [.. Quests.GenesisStar ?? [], .. stars.Select(Twin<JSON_GenesisStarParam>)];
            Quests.GenesisReward = [.. Quests.GenesisReward ?? [], .. rewards.Select(Twin<JSON_GenesisRewardParam>)];
            Quests.GenesisLapBoss = [.. Quests.GenesisLapBoss ?? [], .. laps.Select(Twin<JSON_GenesisLapBossParam>)];
            return;
        }
        Say<AdvanceEventParam>(questTexts, map.iname, map.name, saga["about"]);
        (Quests.AdvanceEvent, Quests.AdvanceStar) = ([.. Quests.AdvanceEvent ?? [], map], [.. Quests.AdvanceStar ?? [], .. stars]);
        (Quests.AdvanceReward, Quests.AdvanceLapBoss) = ([.. Quests.AdvanceReward ?? [], .. rewards], [.. Quests.AdvanceLapBoss ?? [], .. laps]);
    }

    /// <summary>
    /// Takes a name and a whole rate, which stood in the sheet with a colon between them. Cards
    /// keep their name, while units are written without UN_V2_ and get it here.
    /// </summary>
    private static JSON_PointQuestEventBonuses Favourite(string[] one) => IsCard(one[0])
        ? new() { type = (int)PointQuestBonusPartyType.ConceptCard, iname = one[0], rate = int.Parse(one[1]) }
        : new() { type = (int)PointQuestBonusPartyType.Unit, iname = "UN_V2_" + one[0], rate = int.Parse(one[1]) };

    private void AddPoints(Sheet.Row saga, Sheet.Row[] rows)
    {
        // At means points in the first two tracks and a rank in the third. Without places the
        // event names no ranking prize, and no ranking record is made below.
        var (iname, steps, guild, places) = (saga["iname"], Prizes(saga, "Points"), Prizes(saga, "Guild"), Prizes(saga, "Place"));
        Quests.PointQuestEvent =
        [
            .. Quests.PointQuestEvent ?? [],
            new()
            {
                iname = iname, total_point_limit = 9_999_999, total_reward_iname = "PT_" + iname, guild_total_point_limit = 99_999_999,
                guild_total_reward_iname = "PG_" + iname, ranking_reward_iname = places.Length > 0 ? "PR_" + iname : "",
                webview_url = "events/" + iname, webview_title = saga["name"], shop_iname = "EventFair",
                bonuses = [.. saga.List("favourites").Select(static one => Favourite(one.Split(':')))],
            },
        ];
        // Prizes of all three tracks go into one list, and the records below refer to them by
        // name.
        Quests.PointQuestEventReward = [.. Quests.PointQuestEventReward ?? [], .. steps.Concat(guild).Concat(places).Select(static step => Twin<JSON_PointQuestEventRewardParam>(step.Set))];
        if (places.Length > 0)
        {
            Quests.PointQuestRankingReward =
            [
                .. Quests.PointQuestRankingReward ?? [],
                new() { iname = "PR_" + iname, rewards = [.. places.Select(static place => new JSON_PointQuestRankingRewardData { ranking = place.At, reward = place.Set.iname })] },
            ];
        }
        // These names have to match the ones in the event record above. The guild's entry is made
        // even when it has no prizes, because the event names it regardless.
        Quests.PointQuestTotalReward =
        [
            .. Quests.PointQuestTotalReward ?? [],
            new() { iname = "PT_" + iname, rewards = [.. steps.Select(static step => new JSON_PointQuestTotalRewardData { point = step.At, reward = step.Set.iname })] },
            new() { iname = "PG_" + iname, rewards = [.. guild.Select(static step => new JSON_PointQuestTotalRewardData { point = step.At, reward = step.Set.iname })] },
        ];
        // One set of missions serves all quests of the event: 100 points if nobody falls and 200
        // for the limit of 12 turns.
        Quests.PointQuestMission =
        [
            .. Quests.PointQuestMission ?? [],
            new() { iname = "PM_" + iname, missions = [new() { type = (int)EMissionType.NoDeath, val = "", point = 100 }, new() { type = (int)EMissionType.LimitedTurn, val = "12", point = 200 }] },
        ];
        // The quests differ only in the constant for the battle's result, 50 for each level: a
        // quest of level 40 has 2000.
        Quests.PointQuest =
        [
            .. Quests.PointQuest ?? [],
            .. rows.Select(row => new JSON_PointQuestParam
            {
                quest_iname = row["iname"], mission_iname = "PM_" + iname, action_num_method = (int)PointQuestActionCountType.AllPlayer,
                variables =
                [
                    Term(PointQuestPointType.BattleResult, 50 * row.Int("level"), 0, 0, 9999), Term(PointQuestPointType.ActionCount, 60, -3, 0, 50),
                    Term(PointQuestPointType.DeadUnitCount, 0, -10, -50, 0), Term(PointQuestPointType.UnitPartyCount, 60, -10, 0, 50),
                    Term(PointQuestPointType.Elemnt, 0, 25, 0, 25), Term(PointQuestPointType.Weapon, 0, 20, 0, 20),
                    Term(PointQuestPointType.Sex, 0, 10, 0, 10), Term(PointQuestPointType.Birth, 0, 15, 0, 15),
                ],
            }),
        ];

        // Mind the order of the four numbers: constant, amount for each, lowest, highest. The
        // compiler would not notice two of them changing places.
        static JSON_PointQuestVariables Term(PointQuestPointType type, int constant, int each, int min, int max) =>
            new() { id = (int)type, constant = constant, coefficient = each, min = min, max = max, element = [] };
    }
}
