/*
 * Looks up records of the quest document by name, kind or state, and hands out its lists. Most
 * names go through Last, which searches from the end; map effects and weather go through Noted,
 * which searches from the start and logs a miss. FindQuest asks the dictionary first, then the
 * floors of the towers. The answers come from the lists that ReadQuestList fills, so a record
 * obtained earlier may no longer belong to them after a reload.
 */
namespace VIDA;

// Finding things in the quest document. Where a name stands twice, the later record counts.
public partial class GameManager
{
    /// <summary>
    /// Hands out the live list, so a caller that changes it changes the map. The array properties
    /// below build a new array at each call, though with the same records in it; in a loop, take
    /// the array once.
    /// </summary>
    public List<SectionParam> GetWorldAll() => mWorlds;
    public SectionParam[] Sections => [.. mWorlds];
    public ArchiveParam[] Archives => [.. mArchives];
    public ChapterParam[] Chapters => [.. mAreas];
    public QuestParam[] Quests => [.. mQuests];
    public ObjectiveParam[] Objectives => [.. mObjectives];
    public List<MapEffectParam>? MapEffectParam => mMapEffectParam;

    public SectionParam? FindWorld(string? iname) => Last(mWorlds, iname, static world => world.iname);
    public ChapterParam? FindArea(string? iname) => Last(mAreas, iname, static area => area.iname);
    public ArchiveParam? FindArchive(string? iname) => Last(mArchives, iname, static archive => archive.iname);
    public ObjectiveParam? FindObjective(string? iname) => Last(mObjectives, iname, static set => set.iname);
    public ObjectiveParam? FindTowerObjective(string? iname) => Last(mTowerObjectives, iname, static set => set.iname);
    public MagnificationParam? FindMagnification(string? iname) => Last(mMagnifications, iname, static rates => rates.iname);
    public QuestPartyParam? FindQuestParty(string? iname) => Last(mParties, iname, static party => party.iname);
    public QuestCondParam? FindQuestCond(string? iname) => Last(mConditions, iname, static condition => condition.iname);
    public MapEffectParam? GetMapEffectParam(string? iname) => Noted(mMapEffectParam, iname, static effect => effect.Iname);
    public WeatherSetParam? GetWeatherSetParam(string? iname) => Noted(mWeatherSetParam, iname, static set => set.Iname);

    /// <summary>
    /// An archive can claim an area by either of two fields, and the last archive that matches
    /// counts.
    /// </summary>
    public ArchiveParam? FindArchiveByArea(string? area_iname) =>
        string.IsNullOrEmpty(area_iname) ? null : mArchives.FindLast(archive => archive.area_iname == area_iname || archive.area_iname_multi == area_iname);

    /// <summary>The floors of towers count as quests.</summary>
    public QuestParam? FindQuest(string? iname) => string.IsNullOrEmpty(iname)
        ? null
        : mQuestsDict.GetValueOrDefault(iname) ?? FindTowerFloor(iname)?.GetQuestParam() ?? FindMultiTowerFloorParam(iname)?.GetQuestParam();

    public QuestParam? FindQuest(QuestTypes type) => mQuests.FindLast(quest => quest.type == type);

    /// <param name="difficulty"><see cref="QuestDifficulties.MAX"/> for any.</param>
    public List<QuestParam> GetQuestTypeList(QuestTypes type, string? area_iname, QuestDifficulties difficulty, bool is_no_check_unlock = false) =>
        FindArea(area_iname)?.quests.FindAll(quest =>
            quest.type == type && (difficulty == QuestDifficulties.MAX || quest.difficulty == difficulty) && (is_no_check_unlock || quest.IsDateUnlock())) ?? [];

    /// <summary>
    /// An empty list can mean that the dragon god is closed, that the area is unknown or that it
    /// holds no such quest.
    /// </summary>
    public List<QuestParam> GetDragonGodQuestTypeList(string? area_iname) =>
        DragonGodParam.IsOpenDragonGod() ? FindArea(area_iname)?.quests.FindAll(static quest => quest.IsDragonGodQuest) ?? [] : [];

    /// <summary>
    /// Depends on gps_enable, which DeserializeGps switches on and ResetGpsQuests switches off, so
    /// the answer changes between server replies.
    /// </summary>
    public List<string> GetMultiAreaQuestList() => [.. mQuests.Where(static quest => quest.gps_enable && quest.IsMultiAreaQuest).Select(static quest => quest.iname)];

    /// <summary>
    /// Judges by kind and date only. A quest can count here although gps_enable is off, that is,
    /// before the server has named it for the player's position.
    /// </summary>
    public bool IsValidAreaQuest() => mQuests.Exists(static quest => quest.IsGps && quest.IsDateUnlock());

    public bool IsValidMultiAreaQuest() => mQuests.Exists(static quest => quest.IsMultiAreaQuest && quest.IsDateUnlock());

    /// <summary>
    /// Chapters are measured against server time, which is passed in here.
    /// </summary>
    public bool IsCombatPowerQuestHold() => mAreas.Exists(static area => area.IsCombatPowerQuest() && area.IsDateUnlock(Network.GetServerTime()));

    /// <summary>The worlds that hold story quests, by name.</summary>
    public List<SectionParam> GetAllStorySelctionParams(bool isAvailableOnly) =>
    [
        .. (isAvailableOnly ? mPlayer.AvailableQuests : Quests).Where(static quest => quest.IsStory && !quest.hidden)
            .Select(quest => FindWorld(quest.world)).OfType<SectionParam>().Distinct().OrderBy(static world => world.iname, StringComparer.Ordinal),
    ];

    /// <summary>The story of all worlds that the player has reached, for fetching its files ahead of time.</summary>
    public List<QuestParam> GetAllQuestParamsInChallengeableStorySelctions()
    {
        // One available story quest is enough to reach a world. If a world has ten story quests
        // and one is available, all ten are returned, including hidden ones.
        var reached = GetAllStorySelctionParams(isAvailableOnly: true);
        return mQuests.FindAll(quest => quest.IsStory && reached.Exists(world => world.iname == quest.world));
    }

    /// <summary>
    /// An empty key gives null before the search, so a record whose own iname is empty cannot be
    /// found this way.
    /// </summary>
    private static T? Last<T>(List<T> table, string? key, Func<T, string> keyOf) where T : class
    {
        if (string.IsNullOrEmpty(key)) return null;
        // Walking backwards makes the later of two equal names win without having to read the
        // rest.
        for (int i = table.Count - 1; i >= 0; i--)
            if (keyOf(table[i]) == key) return table[i];
        return null;
    }

    /// <summary>The first record of a key. A miss is noted in the log.</summary>
    private static T? Noted<T>(List<T>? table, string? key, Func<T, string> keyOf, string kind = "iname") where T : class
    {
        // An empty key means that nothing was asked for, so it is not logged.
        if (string.IsNullOrEmpty(key)) return null;
        // A table that is not there at all gets its own log entry, to tell it from a name missing
        // in a loaded table.
        if (table == null) return QuestRows.NoData<T>("Get" + typeof(T).Name);
        return table.Find(record => keyOf(record) == key) ?? QuestRows.Missing<T>($"Get{typeof(T).Name} data not found! {kind}={key}</color>");
    }
}
