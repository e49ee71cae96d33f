/*
 * Rebuilds the quest lists from one Json_QuestList. Both Deserialize methods end in ReadQuestList,
 * which refuses a document without its required tables and then runs the readers one by one; with
 * a language, the document is translated first. ReadMap precedes ReadQuests because quests attach
 * themselves to chapters, and chapters to worlds and archives. The records are new objects after
 * each load, so progress written into the old ones does not carry over.
 */
namespace VIDA;

// The quest document: the map of sections, chapters and quests, and what they refer to. It replaces the one before.
// Records look each other up while they are read, so the order matters. Without a language, texts stay as they stand in the file.
public partial class GameManager
{
    public List<SectionParam> mWorlds = [];
    public List<ArchiveParam> mArchives = [];
    public List<ChapterParam> mAreas = [];
    public List<QuestParam> mQuests = [];
    public List<ObjectiveParam> mObjectives = [];
    public List<ObjectiveParam> mTowerObjectives = [];
    public List<MagnificationParam> mMagnifications = [];
    public List<QuestCondParam> mConditions = [];
    public List<QuestPartyParam> mParties = [];
    /// <summary>
    /// This list and the next may be null, which the lookups report differently from a name that is
    /// not found.
    /// </summary>
    public List<MapEffectParam>? mMapEffectParam;
    public List<WeatherSetParam>? mWeatherSetParam;
    public List<GuerrillaShopAdventQuestParam> mGuerrillaShopAdventQuest = [];
    public List<GuerrillaShopScheduleParam> mGuerrillaShopScheduleParam = [];
    public List<QuestLobbyNews> mQuestLobbyNews = [];

    /// <summary>
    /// The quests of mQuests by iname. ReadQuests refills both together, and they must stay in
    /// step. Tower floors are not in here; FindQuest looks for those separately.
    /// </summary>
    private readonly Dictionary<string, QuestParam> mQuestsDict = [];

    public void Deserialize(string language, Json_QuestList json)
    {
        Words.Translate(json);
        ReadQuestList(language, json);
    }

    public void Deserialize(Json_QuestList json) => ReadQuestList(null, json);

    /// <summary>
    /// The list is complete before the caller assigns it. A lookup made by read in the very table
    /// being built would therefore still search the previous list.
    /// </summary>
    private static List<T> Rows<T, TRow>(TRow[]? rows, Action<T, TRow> read) where T : new() => [.. MasterRows.Each(rows, read)];

    private void ReadQuestList(string? language, Json_QuestList json)
    {
        // Without a language only the quests are required. The check stands before the first
        // reader, so a refused document leaves the earlier lists untouched.
        if (json.quests == null || (language != null && (json.worlds == null || json.areas == null || json.objectives == null))) throw new InvalidJSONException();
        ReadMap(language, json);
        ReadQuests(language, json);
        ReadCampaigns(json);
        ReadTowers(language, json);
        ReadFields(language, json);
        ReadRankingQuests(json);
        ReadVersus(language, json);
        ReadNotices(json);
        ReadEvents(language, json);
        ReadGuildRaid(language, json);
        ReadGuildWar(language, json);
        ReadContests(json);
        ReadAdventures(language, json);
    }

    private void ReadMap(string? language, Json_QuestList json)
    {
        mWorlds = Rows(json.worlds, (SectionParam world, JSON_SectionParam row) =>
        {
            if (language == null) world.Deserialize(row);
            else world.Deserialize(language, row);
        });
        // An archive that names neither area could not be found by FindArchiveByArea, so such rows
        // are left out.
        mArchives = Rows(
            json.archives?.Where(static row => !string.IsNullOrEmpty(row.area_iname) || !string.IsNullOrEmpty(row.area_iname_multi)).ToArray(),
            static (ArchiveParam archive, JSON_ArchiveParam row) => archive.Deserialize(row));
        mAreas = Rows(json.areas, (ChapterParam area, JSON_ChapterParam row) =>
        {
            area.Deserialize(row);
            if (language != null) area.localizeFields(language);
            area.sectionParam = FindWorld(area.section);
            // Needs the archives read just above; with the old list the flag would describe the
            // previous document.
            area.m_IsArchiveQuest = FindArchiveByArea(area.iname) is not null;
        });
        // Parents are linked in a second pass, because FindArea sees the new chapters only once
        // mAreas is assigned, and a parent may stand after its child. A row "b" with parent "a"
        // sets b.parent to a and adds b to a.children; an empty or unknown parent leaves the
        // chapter at the top.
        foreach (var row in json.areas ?? [])
        {
            if (FindArea(row.parent) is not { } parent || FindArea(row.iname) is not { } area) continue;
            area.parent = parent;
            parent.children.Add(area);
        }
    }

    private void ReadQuests(string? language, Json_QuestList json)
    {
        mObjectives = Rows(json.objectives, static (ObjectiveParam set, JSON_ObjectiveParam row) => set.Deserialize(row));
        mTowerObjectives = Rows(json.towerObjectives, static (ObjectiveParam set, JSON_ObjectiveParam row) => set.Deserialize(row));
        mMagnifications = Rows(json.magnifications, static (MagnificationParam rates, JSON_MagnificationParam row) => rates.Deserialize(row));
        mConditions = Rows(json.conditions, static (QuestCondParam condition, JSON_QuestCondParam row) => condition.Deserialize(row));
        mParties = Rows(json.parties, static (QuestPartyParam party, JSON_QuestPartyParam row) => party.Deserialize(row));
        mQuests = [];
        mQuestsDict.Clear();
        foreach (var row in json.quests)
        {
            var quest = new QuestParam();
            quest.Deserialize(row);
            if (language != null) quest.localizeFields(language);
            // Add throws on a second quest of the same iname, and a load through Reload then ends
            // as ERROR_OTHER.
            mQuestsDict.Add(quest.iname, quest);
            mQuests.Add(quest);
            // A quest whose area is unknown keeps a null Chapter and is found only through the
            // quest lists, not through a chapter.
            quest.Chapter = FindArea(row.area);
            quest.Chapter?.quests.Add(quest);
        }
        mTowerBaseQuests = GetQuestTypeList(QuestTypes.Tower);
        // The quest records have just been replaced, so units must let go of what they derived
        // from the old ones.
        foreach (var unit in mPlayer.Units ?? []) unit.ResetCharacterQuestParams();
    }

    private void ReadFields(string? language, Json_QuestList json)
    {
        QuestRows.Fill(ref mMapEffectParam, json.MapEffect, (effect, row) => effect.Deserialize(language, row));
        // Runs only when this document brought map effects, and after they have been filled in.
        if (json.MapEffect != null) mMasterParam.MakeMapEffectHaveJobLists();
        QuestRows.Fill(ref mWeatherSetParam, json.WeatherSet, (set, row) =>
        {
            if (language == null) set.Deserialize(row);
            else set.Deserialize(language, row);
        });
    }

    /// <summary>
    /// The two shop tables stay as they are when the document lacks them, whereas the lobby news is
    /// read anew each time.
    /// </summary>
    private void ReadNotices(Json_QuestList json)
    {
        if (json.GuerrillaShopAdventQuest is { } quests)
            mGuerrillaShopAdventQuest = QuestRows.Kept(quests, static (GuerrillaShopAdventQuestParam quest, JSON_GuerrillaShopAdventQuestParam row) => quest.Deserialize(row));
        if (json.GuerrillaShopSchedule is { } times)
            mGuerrillaShopScheduleParam = QuestRows.Kept(times, static (GuerrillaShopScheduleParam time, JSON_GuerrillaShopScheduleParam row) => time.Deserialize(row));
        mQuestLobbyNews = QuestRows.Kept(json.questLobbyNews, static (QuestLobbyNews news, JSON_QuestLobbyNewsParam row) => news.Deserialize(row));
    }
}
