/*
 * Writes what the server reports about the player into the quest and chapter records. The
 * overloads for quests and chapters find their record by iname and pass over unknown names, so the
 * quest document has to be loaded first. ResetJigenQuests closes event quests, the progress
 * entries set their times again, and Open stretches the chapter around its quests. Archives and
 * extra quest progress are kept in lists instead.
 */
namespace VIDA;

// The player's progress in quests, and when those of events are open.
public partial class GameManager
{
    public List<ExtraQuestClearElementProgress> mExQuestClearElementProgress = [];

    public List<ExtraQuestClearElementProgress> ExQuestClearElementProgress => mExQuestClearElementProgress;

    /// <summary>Closes event quests, all or those of some kinds, until the server opens them again.</summary>
    public void ResetJigenQuests(bool is_genesis = false, bool is_advance = false, bool is_pointquest = false, bool resetKeyQuest = false)
    {
        foreach (var quest in mQuests)
        {
            // With no flag set, every quest is reset. Flags narrow the choice together: with
            // is_genesis and is_advance both set, only a quest that is both is closed.
            if ((is_genesis && !quest.IsGenesis) || (is_advance && !quest.IsAdvance) || (is_pointquest && !quest.IsPointEventQuest)) continue;
            quest.start = quest.end = 0;
            if (resetKeyQuest && quest.IsKeyQuest && quest.Chapter is { } chapter) chapter.key_end = 0;
            quest.gps_enable = false;
        }
    }

    public void ResetGpsQuests() => mQuests.ForEach(static quest => quest.gps_enable = false);

    /// <summary>Opens quests that depend on where the player is.</summary>
    public bool DeserializeGps(JSON_QuestProgress[]? json)
    {
        // This only switches quests on. Those opened for an earlier position stay open unless
        // ResetGpsQuests runs before.
        foreach (var progress in json ?? [])
            if (FindQuest(progress?.i) is { } quest && (quest.IsGps || quest.IsMultiAreaQuest)) quest.gps_enable = true;
        // Tells whether there was an answer, not whether a quest was opened.
        return json != null;
    }

    public bool Deserialize(JSON_QuestProgress[]? json)
    {
        // No progress counts as handled, but then the updates below do not run either.
        if (json == null) return true;
        foreach (var progress in json) Deserialize(progress);
        // Done once after all entries. The overload for a single entry leaves both steps to its
        // caller.
        mPlayer.SetQuestListDirty();
        mPlayer.UpdateUnlocks(); // some features wait for a quest
        return true;
    }

    public bool Deserialize(JSON_QuestProgress? json)
    {
        // An unknown quest is no failure, so one stale name does not disturb the rest.
        if (json == null || FindQuest(json.i) is not { } quest) return true;
        (quest.clear_missions, quest.state) = (json.m, (QuestStates)json.t);
        quest.start = json.s;
        quest.end = json.e;
        quest.key_end = json.n;
        quest.key_cnt = json.c;
        if (quest.Chapter is { } chapter) Open(chapter, json);
        // Without daily data the earlier counts stay.
        if (json.d != null) (quest.dailyCount, quest.dailyReset) = ((short)json.d.num, (short)json.d.reset);
        quest.best_clear_time = json.b;
        return true;
    }

    public void Deserialize(JSON_ExtraQuestClearElementProgress[]? json) => mExQuestClearElementProgress =
        QuestRows.Kept(json, static (ExtraQuestClearElementProgress progress, JSON_ExtraQuestClearElementProgress row) => progress.Deserialize(row));

    /// <summary>No counts at all mean that every chapter begins anew.</summary>
    public void Deserialize(JSON_ChapterCount[]? json)
    {
        // A list with entries changes just the chapters it names; the others keep their counts.
        if (json is not { Length: > 0 }) mAreas.ForEach(static area => area.challengeCount = 0);
        foreach (var count in json ?? []) Deserialize(count);
    }

    public void Deserialize(JSON_ChapterCount? json)
    {
        if (json != null && FindArea(json.i) is { } area) area.challengeCount = json.num;
    }

    public bool Deserialize(JSON_QuestCombatPowers? json)
    {
        Deserialize(json?.areas);
        Deserialize(json?.quests);
        return json != null;
    }

    public bool Deserialize(JSON_AreaCombatPower[]? json)
    {
        // Nothing is assigned when the area is unknown, as the null-conditional access skips the
        // whole assignment.
        foreach (var power in json ?? []) FindArea(power.i)?.CombatPowerValue = power.c_pow;
        return json != null;
    }

    public bool Deserialize(JSON_QuestCombatPower[]? json)
    {
        foreach (var power in json ?? []) FindQuest(power.i)?.CombatPowerValue = power.c_pow;
        return json != null;
    }

    public bool Deserialize(JSON_OpenedQuestArchivesListResponse? json)
    {
        if (json == null) return false;
        mPlayer.QuestArchivesFreeEndTime = json.free_end;
        // The free end time is already taken at this point, while an empty list leaves the opened
        // archives as they were.
        if (json.archives is not { Length: > 0 }) return true;
        mPlayer.OpenedQuestArchives.Clear();
        mPlayer.OpenedQuestArchives.AddRange(json.archives.Select(Opened));
        return true;
    }

    public bool Deserialize(JSON_QuestArchiveOpenResponse? json)
    {
        if (json?.archive == null) return false;
        // The old entry goes first, so an archive opened again stands once in the list, with its
        // new times.
        mPlayer.OpenedQuestArchives.RemoveAll(archive => archive.iname == json.archive.iname);
        mPlayer.OpenedQuestArchives.Add(Opened(json.archive));
        if (json.items != null) Deserialize(json.items);
        mPlayer.QuestArchivesFreeEndTime = json.free_end;
        return true;
    }

    private static OpenedQuestArchive Opened(JSON_OpenedQuestArchive json) =>
        new() { iname = json.iname, begin_at = TimeManager.FromUnixTime(json.begin_at), end_at = TimeManager.FromUnixTime(json.end_at) };

    /// <summary>A chapter is open while any of its quests is. Only the server's plan for the common tower can bring its end forward.</summary>
    private static void Open(ChapterParam chapter, JSON_QuestProgress json)
    {
        bool planned = GlobalVars.MultiTowerCMS is { use_cms: 1, multi_tower_list: { } towers } && towers.Any(tower => tower.tower_id == json.i && tower.is_valid == 1);
        // A start of zero counts as not yet set. Quests running 100 to 200 and then 50 to 300 give
        // a chapter from 50 to 300; if the second is planned and ends at 150, the chapter ends at
        // 150.
        chapter.start = chapter.start > 0 ? Math.Min(chapter.start, json.s) : json.s;
        chapter.end = planned ? json.e : Math.Max(chapter.end, json.e);
        // The key cannot outlast the quest: end 300 and key end 500 give 300. With an end of 0
        // there is no such limit, and 500 stands. An earlier, later key end of the chapter is
        // kept.
        if (chapter.IsKeyQuest()) chapter.key_end = Math.Max(chapter.key_end, json.e != 0 ? Math.Min(json.e, json.n) : json.n);
    }
}
