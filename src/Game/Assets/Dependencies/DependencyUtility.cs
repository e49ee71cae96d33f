/*
 * Collects asset paths in m_Dependency, in the order in which they are first met and without
 * duplicates. The GetDependencies methods run a download walk through Follow, which hands each
 * path it hears to AddExternalDependencies, and that adds whatever the asset list says the path
 * needs. Initialize has to supply the list first, or only the heard paths themselves are
 * collected. Results pile up over several calls until ClearDependencies, so clear before asking
 * about something else.
 */
namespace VIDA;

/// <summary>
/// Lists the files that something needs, without fetching any. It listens to the very walks that queue downloads
/// (<see cref="DownloadUtility"/>), so the two can't disagree.
/// </summary>
public class DependencyUtility
{
    public const string MASTER_PARAM_PATH = GameManager.MasterParamPath, QUEST_PARAM_PATH = GameManager.QuestParamPath;

    /// <summary>
    /// Only the keys matter. The ordered dictionary serves as a set that remembers the order of
    /// insertion.
    /// </summary>
    private readonly OrderedDictionary<string, bool> m_Dependency = [];
    private AssetList? m_AssetList;
    private JSON_InitUnit[]? m_InitUnits;

    public static DependencyUtility Instance { get; } = new();

    public bool IsReadyToUseMasterParam => m_InitUnits != null && GameManager.Instance.MasterParam.Loaded;

    /// <summary>Tools read the files as they were made; the game reads what it has downloaded.</summary>
    public static string? LoadText(string path) => Application.IsPlaying ? AssetManager.LoadTextData(path) : Resources.Load<TextAsset>(path).OrNull()?.Text ?? "";

    public static void InitializeMaster()
    {
        // Repeated calls cost nothing once both the params and the first units are there.
        if (Instance.IsReadyToUseMasterParam) return;
        var master = Read<JSON_MasterParam>(MASTER_PARAM_PATH);
        // The game may have loaded the params already. They are then left alone, and the file is
        // read only for the first units.
        if (!GameManager.Instance.MasterParam.Loaded)
        {
            GameManager.Instance.Deserialize2(master);
            GameManager.Instance.Deserialize(Read<Json_QuestList>(QUEST_PARAM_PATH));
        }
        // A file without first units gives an empty array, not null, so that
        // IsReadyToUseMasterParam can become true.
        Instance.m_InitUnits ??= master.InitUnit ?? [];

        // Null and empty text are both treated as a missing file, since LoadText can return
        // either.
        static T Read<T>(string path) where T : class =>
            LoadText(path) is { Length: > 0 } text ? RecordJson.Read<T>(text) : throw new FileNotFoundException($"There is no {path}.");
    }

    public void Initialize(AssetList list) => m_AssetList = list;

    public void ClearDependencies() => m_Dependency.Clear();

    /// <returns>Whether the path is new. One that the list doesn't know is added all the same.</returns>
    public bool AddExternalDependencies(string path)
    {
        // A known path ends here, because its needs were added together with it. A path added
        // before Initialize therefore isn't expanded later, unless the collection is cleared.
        if (!m_Dependency.TryAdd(path, true)) return false;
        // The result holds the path itself too, which TryAdd passes over.
        foreach (string needed in GetDependenciesFromAssetList(path)) m_Dependency.TryAdd(needed, true);
        return true;
    }

    /// <summary>The path and all that it needs, depth first.</summary>
    public List<string> GetDependenciesFromAssetList(string path)
    {
        var found = new OrderedDictionary<string, bool>();
        Visit(path);
        return [.. found.Keys];

        void Visit(string? at)
        {
            // Adding the path before visiting its needs is what ends a circle: if A needs B and B
            // needs A, the second visit to A stops here. Without a list, or for a path the list
            // doesn't know, nothing is found.
            if (string.IsNullOrEmpty(at) || m_AssetList?.FindItemByPath(at) is not { } item || !found.TryAdd(at, true)) return;
            foreach (var needed in item.Dependencies.Concat(item.AdditionalDependencies).Concat(item.AdditionalStreamingAssets)) Visit(needed?.Path);
        }
    }

    /// <summary>The first units, and each step of the tutorial: a quest, or else a path.</summary>
    public List<string> GetDependencies_Tutorial()
    {
        // Has to come first, since the loop below reads the first units and the steps look up
        // quests.
        InitializeMaster();
        foreach (var first in Instance.m_InitUnits!)
        {
            var unit = new UnitData();
            unit.Setup(first.iname, first.exp, first.rare, 0);
            GetDependencies_UnitData(unit);
        }
        foreach (string step in GameSettings.Instance.Tutorial_Steps.Where(static step => !string.IsNullOrEmpty(step)))
        {
            if (GameManager.Instance.FindQuest(step) is { } quest) GetDependencies_Quest(quest);
            else AddExternalDependencies(step);
        }
        // The copy holds everything collected since the last clearing, not just the tutorial.
        return [.. m_Dependency.Keys];
    }

    public List<string> GetDependencies_Quest(QuestParam quest)
    {
        GetDependencies_QuestBase(quest);
        GetDependencies_QuestMap(quest);
        return [.. m_Dependency.Keys];
    }

    public void GetDependencies_QuestBase(QuestParam? quest) => Follow(() => DownloadUtility.DownloadQuestBase(quest));

    /// <summary>
    /// Status effects are left out of this walk, as they are for UnitData below;
    /// GetDependencies_Unit lets its caller decide.
    /// </summary>
    public void GetDependencies_QuestMap(QuestParam? quest) => Follow(() => DownloadUtility.DownloadQuestMaps(quest, dlStatusEffects: false));

    public void GetDependencies_WeatherAsset(string? id) => Follow(() => DownloadUtility.WeatherPrepareAsset(id));

    public void GetDependencies_UnitData(UnitData unit) => Follow(() => DownloadUtility.DownloadUnit(unit, dlStatusEffects: false));

    public void GetDependencies_NPCSetting(NPCSetting npc) => Follow(() => DownloadUtility.DownloadUnit(npc));

    public void GetDependencies_Unit(Unit unit, bool dlStatusEffects, bool dlUnitImage) => Follow(() => DownloadUtility.DownloadUnit(unit, dlStatusEffects, dlUnitImage));

    public void GetDependencies_UnitTransformAnimation(Unit? unit, Unit? skill_unit) => Follow(() => DownloadUtility.DownloadTransformAnimation(unit, skill_unit));

    public void GetDependencies_UnitVoice(UnitParam? unit) => Follow(() => DownloadUtility.PrepareUnitVoice(unit));

    public void GetDependencies_ArtifactParam(ArtifactParam? artifact) => Follow(() => DownloadUtility.DownloadArtifact(artifact));

    public void GetDependencies_JobParam(JobParam? job) => Follow(() => DownloadUtility.PrepareJobAssets(job));

    public void GetDependencies_SkillParam(CharacterDB.Job? character, SkillParam? skill) => Follow(() => DownloadUtility.PrepareSkillAssets(character, skill));

    public void GetDependencies_UnitModel(CharacterDB.Job character) => Follow(() => DownloadUtility.PrepareUnitAssets(character, null));

    public void GetDependencies_UnitJobModel(CharacterDB.Job character) => Follow(() => DownloadUtility.PrepareUnitModels(character));

    public void GetDependencies_UnitAnimation(CharacterDB.Job character, string animationName, bool addJobName, bool is_collabo_skill = false) =>
        Follow(() => DownloadUtility.PrepareUnitAnimation(character, animationName, addJobName, is_collabo_skill));

    private void Follow(Action walk) => DownloadUtility.Overhear(walk, path => AddExternalDependencies(path));
}
