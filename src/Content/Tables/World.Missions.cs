namespace Content.Tables;

// Missions and their groups.
public sealed partial class World
{
    private void AddMissions()
    {
        Master.TrophyCategory = Sheet.Records<JSON_TrophyCategoryParam>("MissionGroups");
        foreach (var group in Master.TrophyCategory) (group.begin_at, group.end_at) = ("2026-01-01 00:00:00", "2099-12-31 23:59:59");
        foreach (var group in Master.TrophyCategory) Say<TrophyCategoryParam>(group.iname, group.name);
        Master.Trophy = [.. Sheet.Read("Missions").Rows.Select(Mission)];
    }

    private JSON_TrophyParam Mission(Sheet.Row row)
    {
        Say<TrophyParam>(row["iname"], row["name"]);
        return new JSON_TrophyParam
        {
            iname = row["iname"],
            name = row["name"],
            category = row["group"],
            type = (int)row.Enum<TrophyConditionTypes>("condition"),
            sval = row.List("of"),
            ival = row.Int("goal"),
            flg_quests = row.List("after"),
            reward_gold = row.Int("gold"),
            reward_coin = row.Int("coin"),
            reward_item1_iname = row.Find("item") ?? "",
            reward_item1_num = row.Int("number"),
        };
    }
}
