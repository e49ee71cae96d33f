/*
 * Tells a chapter's kinds by searching its own quests first and then those of the chapters below,
 * at any depth. One match is enough, so a group can be of several kinds at once, and a chapter
 * with no quests anywhere below is of none. Holds does the search for tests on quests, IsIn the
 * one for sections.
 */
namespace VIDA;

/// <summary>What kinds of quests a chapter holds, itself or in the chapters below.</summary>
public partial class ChapterParam
{
    public bool IsGpsQuest() => Holds(static quest => quest.IsGps);
    public bool IsTowerQuest() => Holds(static quest => quest.IsTower || quest.IsMultiTower);
    public bool IsBeginnerQuest() => Holds(static quest => quest.type == QuestTypes.Beginner);
    public bool IsMultiGpsQuest() => Holds(static quest => quest.type == QuestTypes.MultiGps);
    public bool IsOrdealQuest() => Holds(static quest => quest.type == QuestTypes.Ordeal);
    public bool IsCombatPowerQuest() => Holds(static quest => quest.IsCombatPowerQuest);
    public bool IsDragonGodQuest() => Holds(static quest => quest.IsDragonGodQuest);
    public bool HasGpsQuest() => Holds(static quest => quest.gps_enable);
    public bool IsDailyAndEnhance() => Holds(static quest => quest.IsEvent && quest.subtype == SubQuestTypes.Normal);
    public bool IsSeiseki() => IsIn("WD_SEISEKI");
    public bool IsBabel() => IsIn("WD_BABEL");

    /// <summary>
    /// Follows only the first child at each level, down to the first chapter with quests; Normal if
    /// that path has none.
    /// </summary>
    public SubQuestTypes GetSubQuestType()
    {
        for (var chapter = this; chapter is not null; chapter = chapter.children.FirstOrDefault())
            if (chapter.quests.Count > 0) return chapter.quests[0].subtype;
        return SubQuestTypes.Normal;
    }

    private bool Holds(Predicate<QuestParam> suits) => quests.Exists(suits) || children.Exists(child => child.Holds(suits));

    private bool IsIn(string id) => quests.Count > 0 && section == id || children.Exists(child => child.IsIn(id));
}
