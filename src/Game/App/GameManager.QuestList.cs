namespace VIDA;

// The quest document: the map of sections, chapters and quests, and what they refer to. It replaces the one before.
public partial class GameManager
{
    public List<SectionParam> mWorlds = [];
    public List<ArchiveParam> mArchives = [];
    public List<ChapterParam> mAreas = [];
    public List<QuestParam> mQuests = [];
    public List<ObjectiveParam> mObjectives = [];
    public List<ObjectiveParam> mTowerObjectives = [];
    public List<MagnificationParam> mMagnifications = [];
    public ParamDictionary<string, DragonGodParam>? mDragonGodParam;

    private readonly Dictionary<string, QuestParam> mQuestsDict = [];

    public QuestParam[] Quests => [.. mQuests];

    public void Deserialize(string language, Json_QuestList json)
    {
        ClearQuestList();
        Read(json.worlds, mWorlds, (world, source) => world.Deserialize(language, source));
        ReadQuestList(json, json.areas, json.objectives);
    }

    public void Deserialize(Json_QuestList json)
    {
        ClearQuestList();
        Read(json.worlds ?? [], mWorlds, (world, source) => world.Deserialize(source));
        ReadQuestList(json, json.areas ?? [], json.objectives ?? []);
    }

    public SectionParam? FindWorld(string? iname) => string.IsNullOrEmpty(iname) ? null : mWorlds.FindLast(world => world.iname == iname);

    public ChapterParam? FindArea(string? iname) => string.IsNullOrEmpty(iname) ? null : mAreas.FindLast(area => area.iname == iname);

    public ArchiveParam? FindArchiveByArea(string? area_iname) =>
        string.IsNullOrEmpty(area_iname) ? null : mArchives.FindLast(archive => archive.area_iname == area_iname || archive.area_iname_multi == area_iname);

    public QuestParam? FindQuest(string? iname) => string.IsNullOrEmpty(iname) ? null : mQuestsDict.GetValueOrDefault(iname);

    private void ClearQuestList()
    {
        mWorlds.Clear();
        mArchives.Clear();
        mAreas.Clear();
        mQuests.Clear();
        mQuestsDict.Clear();
        mObjectives.Clear();
        mTowerObjectives.Clear();
        mMagnifications.Clear();
    }

    private void ReadQuestList(Json_QuestList json, JSON_ChapterParam[] areas, JSON_ObjectiveParam[] objectives)
    {
        Read([.. (json.archives ?? []).Where(static source => !string.IsNullOrEmpty(source.area_iname) || !string.IsNullOrEmpty(source.area_iname_multi))],
            mArchives, static (archive, source) => archive.Deserialize(source));
        Read(areas, mAreas, (area, source) =>
        {
            area.Deserialize(source);
            area.sectionParam = FindWorld(source.world);
            area.m_IsArchiveQuest = FindArchiveByArea(area.iname) is not null;
        });
        foreach (var source in areas)
        {
            if (FindArea(source.parent) is not { } parent || FindArea(source.iname) is not { } area) continue;
            area.parent = parent;
            parent.children.Add(area);
        }
        Read(objectives, mObjectives, (objective, source) => objective.Deserialize(source));
        Read(json.towerObjectives ?? [], mTowerObjectives, (objective, source) => objective.Deserialize(source));
        Read(json.magnifications ?? [], mMagnifications, (magnification, source) => magnification.Deserialize(source));
        mQuestConditions.Clear();
        Read(json.conditions ?? [], mQuestConditions, (condition, source) => condition.Deserialize(source));
        mQuestParties.Clear();
        Read(json.parties ?? [], mQuestParties, (party, source) => party.Deserialize(source));
        Read(json.quests, mQuests, (quest, source) =>
        {
            quest.Deserialize(source);
            mQuestsDict.Add(quest.iname, quest);
            quest.Chapter = FindArea(source.area);
            quest.Chapter?.quests.Add(quest);
        });
        Read(json.MapEffect ?? [], mMapEffectParam = [], (effect, source) => effect.Deserialize(source));
        Read(json.WeatherSet ?? [], mWeatherSetParam = [], (set, source) => set.Deserialize(source));
        CombatPowerQuestParam.Deserialize(ref mCombatPowerQuestParam, json.CombatPowerQuest);
        DragonGodParam.Deserialize(ref mDragonGodParam, json.DragonGod);
    }

    private static void Read<TRecord, TParam>(TRecord[] from, List<TParam> to, Action<TParam, TRecord> read) where TParam : new()
    {
        foreach (var source in from)
        {
            var param = new TParam();
            read(param, source);
            to.Add(param);
        }
    }
}
