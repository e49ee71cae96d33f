namespace VIDA;

// The player's progress in quests, and when those of events are open.
public partial class GameManager
{
    /// <summary>Closes event quests, all or those of some kinds, until the server opens them again.</summary>
    public void ResetJigenQuests(bool is_genesis = false, bool is_advance = false, bool is_pointquest = false, bool resetKeyQuest = false)
    {
        foreach (var quest in mQuests)
        {
            if ((is_genesis && !quest.IsGenesis) || (is_advance && !quest.IsAdvance) || (is_pointquest && !quest.IsPointEventQuest)) continue;
            quest.start = quest.end = 0;
            if (resetKeyQuest && quest.IsKeyQuest && quest.Chapter is { } chapter) chapter.key_end = 0;
            quest.gps_enable = false;
        }
    }

    public bool Deserialize(JSON_QuestProgress[]? json)
    {
        foreach (var progress in json ?? []) Deserialize(progress);
        return true;
    }

    public bool Deserialize(JSON_QuestProgress? json)
    {
        if (json == null || FindQuest(json.i) is not { } quest) return true;
        (quest.clear_missions, quest.state) = (json.m, (QuestStates)json.t);
        (quest.start, quest.end, quest.key_end, quest.key_cnt) = (json.s, json.e, json.n, json.c);
        if (quest.Chapter is { } chapter) Open(chapter, json);
        if (json.d != null) (quest.dailyCount, quest.dailyReset) = ((short)json.d.num, (short)json.d.reset);
        quest.best_clear_time = json.b;
        return true;
    }

    public bool Deserialize(JSON_QuestCombatPowers? json)
    {
        if (json == null) return false;
        foreach (var area in json.areas ?? [])
            if (FindArea(area.i) is { } found) found.CombatPowerValue = area.c_pow;
        foreach (var quest in json.quests ?? [])
            if (FindQuest(quest.i) is { } found) found.CombatPowerValue = quest.c_pow;
        return true;
    }

    /// <summary>A chapter is open while any of its quests is.</summary>
    private static void Open(ChapterParam chapter, JSON_QuestProgress json)
    {
        chapter.start = chapter.start > 0 ? Math.Min(chapter.start, json.s) : json.s;
        chapter.end = Math.Max(chapter.end, json.e);
        if (chapter.IsKeyQuest()) chapter.key_end = Math.Max(chapter.key_end, json.e != 0 ? Math.Min(json.e, json.n) : json.n);
    }
}
