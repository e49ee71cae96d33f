/*
 * Holds one master row of a boss, which raids refer to by its Iname. Deserialize copies the ids as
 * they are, and UnitParam and QuestParam resolve theirs when read.
 */
namespace VIDA;

public class WorldRaidBossParam
{
    public string Iname { get; private set; }
    public string Name { get; private set; }
    /// <summary>
    /// Health before a raid's buff; CalcMaxHP in WorldRaidParam.BossInfo works out what the boss
    /// has in a raid.
    /// </summary>
    public long Hp { get; private set; }
    public string UnitId { get; private set; }
    public string QuestId { get; private set; }
    public string DetailUrl { get; private set; }
    public string DetailTitle { get; private set; }

    public UnitParam? UnitParam => QuestRows.Linked(ref field, UnitId, static (hub, id) => hub.FindUnitParam(id));
    public QuestParam? QuestParam => QuestRows.Linked(ref field, QuestId, static (hub, id) => hub.FindQuest(id));

    public static void Deserialize(ref List<WorldRaidBossParam>? list, JSON_WorldRaidBossParam[]? json) =>
        QuestRows.Fill(ref list, json, static (boss, row) => boss.Deserialize(row));

    /// <summary>
    /// Searches by Iname and gives null while the hub or its list is missing, or when no row
    /// matches.
    /// </summary>
    public static WorldRaidBossParam? GetParam(string? iname) => QuestRows.Hub?.WorldRaidBossParamList?.Find(boss => boss.Iname == iname);

    public void Deserialize(JSON_WorldRaidBossParam json)
    {
        Iname = json.iname;
        Name = json.name;
        Hp = json.hp;
        UnitId = json.unit_id;
        QuestId = json.quest_id;
        (DetailUrl, DetailTitle) = (json.detail_url, json.detail_title);
    }
}
