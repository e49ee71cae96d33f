using System.Globalization;
using Track = VIDA.TrophyStarMissionParam.eStarMissionType;

namespace Content.Tables;

// Missions and their groups, the handbook, and the treasures that stars open.
public sealed partial class World
{
    private const string Handbook = "HANDBOOK", Cellar = "CELLAR", TitleGroup = "TITLES";
    private const string Growth = "BUNDLE_A_MILESTONE", GrowthGroup = "GROWTH_GROUP", GrowthStep = "GROWTH_STEP";
    private const int GrowthSteps = 6;

    private void AddMissions()
    {
        Master.TrophyCategory = Sheet.Records<JSON_TrophyCategoryParam>("MissionGroups");
        foreach (var group in Master.TrophyCategory) Say<TrophyCategoryParam>(group.iname, group.name);
        Master.Trophy = [.. Sheet.Read("Missions").Rows.Select(Mission)];
        Master.ChallengeCategory = [new JSON_ChallengeCategoryParam { iname = Handbook, prio = 2 }, new JSON_ChallengeCategoryParam { iname = Cellar, prio = 1 }];
        Master.Challenge = [.. Sheet.Read("Challenges").Rows.Select(Mission)];
        foreach (var challenge in Master.Challenge)
        {
            string page = challenge.category == "" ? challenge.iname : challenge.category;
            (challenge.parent_iname, challenge.category) = (challenge.category, page.StartsWith(Cellar, StringComparison.Ordinal) ? Cellar : Handbook);
        }
        // Their "Go" would lead nowhere: the handbook doesn't know the way to the kiln, and the lists look for extra quests among the events.
        foreach (var mission in Master.Challenge.Where(static one => one.type == (int)TrophyConditionTypes.collectunits)
                     .Concat(Master.Trophy.Where(static one => ((TrophyConditionTypes)one.type).IsExtraClear()))) mission.disp = (int)TrophyDispType.HideChallenge;
        (texts[GrowthGroup], texts[GrowthStep]) = ("The Growing Room", "Room for another shelf");
        AddMilestones("FIRST_WEEK");
        AddMilestones("ROUNDS");
        AddTreasures();
        AddSeason();
    }

    /// <summary>The levels at which a bundle goes on paying, for the screen of missions.</summary>
    public static JSON_BundleTrophy GrowingRoom() => new()
    {
        categories = [new() { iname = Growth, name = GrowthGroup, category = (int)TrophyCategorys.Other }],
        trophies = [.. Enumerable.Range(1, GrowthSteps).Select(static step => new JSON_TrophyParam
        {
            iname = $"{Growth}_{step}", name = GrowthStep, category = Growth, type = (int)TrophyConditionTypes.playerlv, ival = 1, expr = "",
        })],
    };

    private JSON_TrophyParam Mission(Sheet.Row row)
    {
        Say<TrophyParam>(row["iname"], row["name"], row.Find("about"));
        var mission = new JSON_TrophyParam
        {
            iname = row["iname"],
            name = row["name"],
            expr = row.Find("about") is null ? "" : $"{GameUtility.LocalizedMasterParamFileName}.{typeof(TrophyParam).GenerateLocalizedID(row["iname"], "EXPR")}",
            category = row.Find("group") ?? "",
            disp = (int)DisplayOf(row.Find("group")),
            type = (int)row.Enum<TrophyConditionTypes>("condition"),
            sval = row.List("of"),
            ival = row.Int("goal"),
            flg_quests = row.List("after"),
            star_num = row.Int("stars"),
            reward_gold = row.Int("gold"),
            reward_coin = row.Int("coin"),
            is_ended = row.Find("group") == "DAILY" ? 1 : 0, // stays in the day's list when it is paid
        };
        var things = Things(row).ToLookup(static thing => thing.Iname.Split('_')[0]);
        (mission.reward_exp, mission.reward_stamina) = (things["EXP"].FirstOrDefault().Num, things["STAMINA"].FirstOrDefault().Num);
        (mission.reward_artifact1_iname, mission.reward_artifact1_num) = things["AF"].ElementAtOrDefault(0);
        (mission.reward_cc_1_iname, mission.reward_cc_1_num) = things["CC"].ElementAtOrDefault(0);
        (string, int)[] items = [.. things.Where(static kind => kind.Key is not ("EXP" or "STAMINA" or "AF" or "CC")).SelectMany(static kind => kind)];
        (mission.reward_item1_iname, mission.reward_item1_num) = items.ElementAtOrDefault(0);
        (mission.reward_item2_iname, mission.reward_item2_num) = items.ElementAtOrDefault(1);
        (mission.reward_item3_iname, mission.reward_item3_num) = items.ElementAtOrDefault(2);
        return mission;
    }

    // Groups without a tab belong to the notice board, which alone knows on which day and how long their missions run.
    private TrophyDispType DisplayOf(string? group) =>
        group == TitleGroup ? TrophyDispType.Award :
        Array.Find(Master.TrophyCategory, other => other.iname == group) is { category: 0 } ? TrophyDispType.Hide : TrophyDispType.None;

    // The name of a mission tells its day. "ALL" are rewards for many of them, and "DAY" for those of one day.
    private void AddMilestones(string name)
    {
        const string overall = "ALL", daily = "DAY";
        var days = Master.Trophy.Where(mission => mission.category == name || mission.category == $"{name}_{daily}").ToLookup(static mission => mission.iname.Split('_')[2]);
        string[][] asked = [.. days.Where(static day => day.Key is not (overall or daily)).Select(static day => Names(day))];
        foreach (var reward in days[daily]) reward.sval = [.. asked.SelectMany(static day => day)];
        Master.EventMilestoneCategory = [.. Master.EventMilestoneCategory ?? [], new() { iname = name, overall_reward_id = Names(days[overall]), daily_overall_reward_id = Names(days[daily]) }];
        Master.EventMilestone =
        [
            .. Master.EventMilestone ?? [], .. asked.Select((day, i) => new JSON_EventMilestoneParam { iname = $"{name}_{i}", event_category_id = name, day_id = i, trophy_id = day }),
        ];

        static string[] Names(IEnumerable<JSON_TrophyParam> missions) => [.. missions.Select(static mission => mission.iname)];
    }

    private void AddTreasures()
    {
        var rows = Sheet.Read("Treasures").Rows;
        Master.TrophyStarMission =
        [
            .. rows.GroupBy(static row => row.Enum<Track>("track")).Select(static track => new JSON_TrophyStarMissionParam
            {
                iname = "STARS_" + track.Key,
                type = (int)track.Key,
                stars = [.. track.Select(static row => new JSON_TrophyStarMissionParam.StarSetParam { require_star = row.Int("stars"), reward_id = Name(row), icon = row.Int("icon") })],
            }),
        ];
        Master.TrophyStarMissionReward = [.. rows.Select(static row => new JSON_TrophyStarMissionRewardParam { iname = Name(row), rewards = [.. Contents(row)] })];

        static string Name(Sheet.Row row) => $"TREASURE_{row["track"]}_{row["stars"]}";

        static IEnumerable<JSON_TrophyStarMissionRewardParam.Data> Contents(Sheet.Row row)
        {
            if (row.Int("gold") > 0) yield return new() { item_type = TrophyStarMissionRewardParam.Gold, item_num = row.Int("gold") };
            if (row.Int("coin") > 0) yield return new() { item_type = TrophyStarMissionRewardParam.Coin, item_num = row.Int("coin") };
            foreach (var (iname, num) in Things(row)) yield return new() { item_iname = iname, item_num = num };
        }
    }

    private static (string Iname, int Num)[] Things(Sheet.Row row, string column = "things") =>
        [.. row.List(column).Chunk(2).Select(static pair => (pair[0], int.Parse(pair[1], CultureInfo.InvariantCulture)))];
}
