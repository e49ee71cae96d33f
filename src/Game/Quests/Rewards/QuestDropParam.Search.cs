/*
 * Answers two questions from the loaded drop data: which quests bring a given item, and whether a
 * quest's finds differ between two times. The searches read mSimpleQuestDrops directly, so they
 * call CompleteLoading first. They then turn quest names into quests and let IsIgnoreDropQuest
 * test each against the quest's finds at the given time.
 */
namespace VIDA;

// From a thing to where it is found, and whether finds have changed.
public partial class QuestDropParam
{
    /// <summary>
    /// DateTime.MinValue on either side counts as equal. Otherwise names are compared in order, so
    /// a, b against b, a is a difference.
    /// </summary>
    public bool IsEqualsDropList(string questID, DateTime time1, DateTime time2) =>
        time1 == DateTime.MinValue || time2 == DateTime.MinValue ||
        GetQuestDropItemParamList(questID, time1).Select(static drop => drop.Iname)
            .SequenceEqual(GetQuestDropItemParamList(questID, time2).Select(static drop => drop.Iname));

    /// <summary>Whether the quest brings other things than when the player looked at it.</summary>
    public bool IsChangedQuestDrops(QuestParam quest) =>
        (quest.IsQuestDrops || quest.type is QuestTypes.GenesisStory or QuestTypes.AdvanceStory or QuestTypes.UnitRental or QuestTypes.DragonGod or QuestTypes.PointEvent) &&
        !IsEqualsDropList(quest.iname, GlobalVars.GetDropTableGeneratedDateTime(), TimeManager.ServerTime);

    public List<QuestParam> GetItemDropQuestList(ItemParam item, DateTime time)
    {
        CompleteLoading();
        // An item without a row gives an empty list, since QuestsOf accepts null.
        return [.. QuestsOf(mSimpleQuestDrops.Find(drop => drop.item_iname == item.iname)).Where(quest => !IsIgnoreDropQuest(quest, item, time))];
    }

    /// <summary>Where runes are found: by set, then by slot.</summary>
    public Dictionary<int, Dictionary<byte, List<QuestParam>>> GetRuneDropQuestTable(DateTime time)
    {
        CompleteLoading();
        var table = new Dictionary<int, Dictionary<byte, List<QuestParam>>>();
        var master = GameManager.Instance.MasterParam;
        var runes = master.CreateRuneParamTable_KeyItemIname();
        foreach (var drop in mSimpleQuestDrops)
        {
            if (master.GetItemParam(drop.item_iname, false) is not { type: EItemType.Rune } item || !runes.TryGetValue(item.iname, out var rune)) continue;
            // Set and slot are entered before their quests are tested, so a list in the table can
            // be empty.
            if (!table.TryGetValue(rune.seteff_type, out var slots)) table[rune.seteff_type] = slots = [];
            if (!slots.TryGetValue(rune.slot_index, out var quests)) slots[rune.slot_index] = quests = [];
            // Several runes can share a set and slot, so a quest already listed is skipped.
            foreach (var quest in QuestsOf(drop))
                if (!quests.Contains(quest) && quest.IsAvailable() && !IsIgnoreDropQuest(quest, item, time)) quests.Add(quest);
        }
        return table;
    }

    /// <summary>
    /// A row in mSimpleQuestDrops only names candidates; the item must also be among the quest's
    /// finds at this time.
    /// </summary>
    public bool IsIgnoreDropQuest(QuestParam? quest, ItemParam target, DateTime time) =>
        quest is null or { notSearch: true } || !IsSearched(quest.type) || !GetQuestDropList(quest.iname, time).Contains(target);

    private static bool IsSearched(QuestTypes type) => type is QuestTypes.Story or QuestTypes.Free or QuestTypes.Event or QuestTypes.Gps or QuestTypes.StoryExtra
        or QuestTypes.Beginner or QuestTypes.GenesisStory or QuestTypes.AdvanceStory or QuestTypes.DragonGod or QuestTypes.PointEvent;

    private static IEnumerable<QuestParam> QuestsOf(SimpleQuestDropParam? drop) =>
        (drop?.questlist ?? []).Select(GameManager.Instance.FindQuest).OfType<QuestParam>();
}
