/*
 * Fills the master tables that hold for the whole game: fixed rules, level curves, player limits,
 * tips, awards and what a new player begins with. AddRules runs the steps in order and ends with
 * AddTips; most rows come straight from sheets, while the curves are reckoned here. Rarities are
 * loaded and then changed in place, and the rune costs later count them, so they have to be there
 * first.
 */
namespace Content.Tables;

// Constants, levels and what features need.
public sealed partial class World
{
    private const int LastPlayerLevel = 100;

    // What the most stars, all awakenings and all doors allow together.
    private const int LastUnitLevel = 125;

    // From this level on, units learn in smaller steps: their doors should be weeks away, not seasons.
    private const int Settled = 50;
    private const double Later = 1.05;

    // The first quest gives a little less, so that nothing stands between its victory and the second one.
    private const int SecondLevel = 20;

    /// <summary>
    /// Level 1 has 82 and level 100 has 280. A new player's starting ap uses the same formula, so
    /// both stay equal.
    /// </summary>
    private static int Energy(int level) => 80 + 2 * level;

    private void AddRules()
    {
        Master.Fix = [Rules()];
        Master.Rarity = Sheet.Records<JSON_RarityParam>("Rarities");
        // This changes the record itself and puts a rank in front, so it may run only once for
        // each rarity.
        foreach (var rarity in Master.Rarity) AddPolishing(rarity);
        Master.Unlock = Sheet.Records<JSON_UnlockParam>("Unlocks");
        Master.AI = Sheet.Records<JSON_AIParam>("Minds");
        Master.Geo = Sheet.Records<JSON_GeoParam>("Ground");
        foreach (var ground in Master.Geo) Say<GeoParam>(ground.iname, ground.name);

        // One entry for each player level: 0, then 20, then 58 for the third level, up to 19652
        // for the hundredth.
        Master.PlayerLvTbl = [0, SecondLevel, .. Enumerable.Range(2, LastPlayerLevel - 2).Select(static level => 50 + 2 * level * level)];
        Master.UnitLvTbl = Curve(Settled, 100, 1.09);
        // Continues from the last step of the table above, so that one must be set first. The
        // second curve asks for 76 entries and drops its first; the other 75 join the 50 to reach
        // level 125.
        Master.UnitLvTbl = [.. Master.UnitLvTbl, .. Curve(LastUnitLevel - Settled + 1, Master.UnitLvTbl[^1] * Later, Later).Skip(1)];
        Master.ArtifactLvTbl = Curve(50, 50, 1.12);
        Master.AbilityRank = Curve(21, 100, 1.3);
        // The whole-number division comes first, so the price rises every five steps: 10 for 0 to
        // 4, 20 for 5 to 9, and 60 for 25.
        Master.AwakePieceTbl = [.. Enumerable.Range(0, 26).Select(static level => 10 + level / 5 * 10)];
        Master.MultilimitUnitLv = [30, 40, 50, 60, 70, 80, 90, 100];
        (Master.ConceptCardLvTbl1, Master.ConceptCardLvTbl2, Master.ConceptCardLvTbl3) = (CardLevels(0), CardLevels(1), CardLevels(2));
        (Master.ConceptCardLvTbl4, Master.ConceptCardLvTbl5, Master.ConceptCardLvTbl6) = (CardLevels(3), CardLevels(4), CardLevels(5));
        Master.ConceptCardSellCoinRate = [100, 120, 140, 160, 180, 200];
        // Entries run from level 1 upwards. fcap gains one every second level and stops at 50,
        // which it reaches at level 80.
        Master.Player =
        [
            .. Enumerable.Range(1, LastPlayerLevel).Select(static level => new JSON_PlayerParam
            {
                pt = Energy(level),
                ucap = 50 + level,
                icap = 200,
                ecap = 200,
                fcap = Math.Min(10 + level / 2, 50),
            }),
        ];
        Master.Vip = [new JSON_VipParam { buy_coin_num = 10, buy_stmn_num = 10, reset_elite = 3, reset_arena = 5 }];
        Master.Grow = [new JSON_GrowParam { type = "STEADY", curve = [Whole(LastUnitLevel)] }];
        Master.StatusCoefficient =
        [
            new JSON_StatusCoefficientParam
            {
                hp = 0.2f, atk = 1, def = 1, matk = 1, mdef = 1, dex = 0.5f, spd = 2, cri = 0.5f, luck = 0.5f, cmb = 1, move = 10, jmp = 10,
            },
        ];
        AddTips();
    }

    /// <summary>Equipment has its first rank for nothing, and gives half of its polish back when the job moves on.</summary>
    private static void AddPolishing(JSON_RarityParam rarity)
    {
        const int PointsForOneBack = 20;
        // The free first rank goes in before the sums below, which need the lists to be equally
        // long.
        rarity.eq_points = [0, .. rarity.eq_points];
        rarity.eq_item1 = "IT_POLISH";
        // Each rank gives back for all the points up to it, rounded down: points of 0, 100 and 200
        // give 0, 5 and 15.
        rarity.eq_num1 = [.. rarity.eq_points.Select((_, rank) => rarity.eq_points[..(rank + 1)].Sum() / PointsForOneBack)];
        rarity.eq_num2 = rarity.eq_num3 = new int[rarity.eq_points.Length];
    }

    private static int[] CardLevels(int rarity) => Curve(70, 40 + 20 * rarity, 1.05);

    private static JSON_FixParam Rules()
    {
        var rules = new JSON_FixParam();
        foreach (var row in Sheet.Read("Rules").Rows) row.Fill(rules, row["rule"], "value");
        return rules;
    }

    /// <summary>A unit's first and last status differ; at this point of the curve all of the difference is there.</summary>
    private static JSON_GrowCurve Whole(int level)
    {
        var point = new JSON_GrowCurve();
        // Sets each public field to 100, lv among them, so the true level has to be written
        // afterwards. A new field that cannot hold a whole number would make this throw.
        foreach (var field in typeof(JSON_GrowCurve).GetFields()) field.SetValue(point, 100);
        point.lv = level;
        return point;
    }

    private void AddTips()
    {
        Master.Tips = Sheet.Records<JSON_TipsParam>("Tips");
        foreach (var tip in Master.Tips)
        {
            texts[typeof(TipsParam).GenerateLocalizedID(tip.iname, "TITLE")] = tip.title;
            if (tip.cond_text is { } hint) texts[typeof(TipsParam).GenerateLocalizedID(tip.iname, "COND")] = hint;
        }
        // Pictures stop at the fifth medal: an award of grade 7 shows medal_5 but keeps 7 as its
        // grade.
        Master.Award =
        [
            .. Sheet.Read("Awards").Rows.Select(row => new JSON_AwardParam
            {
                id = row.Int("id"),
                iname = row["iname"],
                name = row["name"],
                expr = row["about"],
                icon = "Titles/medal_" + Math.Min(row.Int("grade"), 5),
                bg = row.Find("picture") ?? "",
                grade = row.Int("grade"),
                tab = row.Int("tab"),
                start_at = "2026-01-01 00:00:00",
            }),
        ];
        foreach (var award in Master.Award) Say<AwardParam>(award.iname, award.name, award.expr);

        // A kind without rows gives an empty list, not an error.
        var beginning = Sheet.Read("Beginning").Rows.ToLookup(static row => row["kind"]);
        Master.InitPlayer = [new JSON_InitPlayer { gold = 10000, coin = 500, ap = Energy(1) }];
        Master.InitItem = [.. beginning["item"].Select(static row => new JSON_InitItem { iname = row["iname"], num = row.Int("number") })];
        // The place in the party is the row's position among the units, from 0, so the order in
        // the sheet decides it.
        Master.InitUnit = [.. beginning["unit"].Select(static (row, i) => new JSON_InitUnit { iname = row["iname"], party = [i] })];
    }
}
