/*
 * Works out what can be found in which quest. AddDrops joins the drop tables of foes with the foes
 * and chests placed in each quest, then turns the result round to list the quests for each item.
 */
namespace Content.Tables;

// What can be found where.
public sealed partial class World
{
    public JSON_QuestDropParam Drops { get; } = new();

    /// <summary>The table of what a foe leaves.</summary>
    public static string DropsOf(string foe) => "DR_" + foe;

    private void AddDrops()
    {
        Drops.simpleDropTable = [.. Sheet.Read("Drops").Rows.Select(static row =>
            new JSON_SimpleDropTableParam { iname = DropsOf(row["foe"]), droplist = row.List("things") })];
        // The name before the colon picks the table, and repeats fold into one.
        var places = Sheet.Read("Placements").Rows.ToDictionary(static row => row["quest"], static row => row.List("foes")
            .Concat(FieldOf(row["quest"], "things").Where(static thing => thing.StartsWith(Chest))).Select(static foe => DropsOf(foe.Split(':')[0])).Distinct().ToArray());
        // Coop quests with foes have a set file of their own and so need an entry here. Its list
        // is the field's, which must be in Placements.
        Drops.simpleLocalMaps = [.. places.Concat(CoopWithFoes.Select(row => KeyValuePair.Create(row["iname"], places[row["field"]])))
            .Select(static place => new JSON_SimpleLocalMapsParam { iname = SetOf(place.Key), droplist = place.Value })];

        var found = Drops.simpleDropTable.ToDictionary(static table => table.iname, static table => table.droplist);
        Drops.simpleQuestDrops =
        [
            .. places.SelectMany(place => place.Value.SelectMany(table => found[table]).Distinct().Select(item => (item, quest: place.Key)))
                .GroupBy(static drop => drop.item, static drop => drop.quest)
                .Select(static drop => new JSON_SimpleQuestDropParam { iname = drop.Key, questlist = [.. drop] }),
        ];
    }
}
