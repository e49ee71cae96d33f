namespace Content.Tables;

// Matches are fought on the arena's grounds.
public sealed partial class World
{
    private const int TurnsOfAMatch = 40, CoinsForAMatch = 20;

    private void AddVersus()
    {
        foreach (var (i, arena) in Quests.quests.Where(static quest => quest.type == (int)QuestTypes.Arena).DistinctBy(static quest => quest.map[0].scn).ToArray().Index())
        {
            var quest = new JSON_QuestParam
            {
                iname = $"QE_VS_{i + 1:00}", name = arena.name, title = arena.title, expr = arena.expr, cond = arena.cond, map = arena.map, type = (int)QuestTypes.VersusFree,
                pnum = 1, unum = 3, vsmovecnt = TurnsOfAMatch, mcoin = CoinsForAMatch, i_lyt = "", sprt = 1, hide = 1, notitm = 1, notcon = 1,
            };
            Quests.quests = [.. Quests.quests, quest];
            Say<QuestParam>(questTexts, quest.iname, quest.name, quest.expr);
            questTexts[typeof(QuestParam).GenerateLocalizedID(quest.iname, "TITLE")] = quest.title;
            questTexts[typeof(QuestParam).GenerateLocalizedID(quest.iname, "COND")] = quest.cond;
        }
    }
}
