/*
 * Loads the quest drop data and holds the lists and lookup caches that the queries of this class
 * use. LoadJson reads the text and creates the DeserializeAsync enumerator, which is either
 * stepped by StartTask over several frames or run to its end by CompleteLoading. Both step the
 * same enumerator, so a query that comes in mid-load finishes the work already begun. Methods that
 * touch the lists or caches must call CompleteLoading first.
 */
using System.Collections;
using Jx;

namespace VIDA;

/// <summary>Knows what can be found in quests. It loads beside the game; who asks earlier waits for the rest.</summary>
public partial class QuestDropParam : Component
{
    private static QuestDropParam? mInstance;

    public bool IsWarningPopupDisable = true;
    public string MASTER_PATH = "Data/QuestDropParam";

    /// <summary>Seconds of a frame that loading may take.</summary>
    public float LOAD_ASYNC_OWN_TIME_LIMIT = 0.033333335f;

    private readonly List<SimpleLocalMapsParam> mSimpleLocalMaps = [];
    private readonly Dictionary<string, EnemyDropList> mSimpleLocalMapsDict = [];
    private readonly List<SimpleDropTableParam> mSimpleDropTables = [];
    private readonly Dictionary<string, SimpleDropTableList> mSimpleDropTableDict = [];
    private readonly List<SimpleQuestDropParam> mSimpleQuestDrops = [];
    private bool mIsLoaded;
    private IEnumerator? mStartLoadAsyncIEnumerator;

    public static QuestDropParam? Instance => mInstance.OrNull();

    public bool Load() => LoadJson(MASTER_PATH, false);
    public void LoadAsync() => LoadJson(MASTER_PATH, true);

    /// <summary>
    /// For an async load, true means only that it has begun; a parse failure is then logged in
    /// DeserializeAsync and mIsLoaded stays false. A synchronous parse failure is caught here and
    /// gives false, as does a call after loading.
    /// </summary>
    public bool LoadJson(string path, bool isAsync)
    {
        if (mIsLoaded || string.IsNullOrEmpty(path)) return false;
        try
        {
            if (AssetManager.LoadTextData(path) is not { Length: > 0 } text) return false;
            mStartLoadAsyncIEnumerator = DeserializeAsync(isAsync ? Task.Run(Parse) : Task.FromResult(Parse()));
            if (isAsync) StartTask(mStartLoadAsyncIEnumerator);
            else CompleteLoading();

            JSON_QuestDropParam Parse() => JSONParser.parseJSONObject<JSON_QuestDropParam>(text) ?? throw new InvalidJSONException();
            return true;
        }
        catch (Exception e)
        {
            DebugUtility.LogException(e);
            return false;
        }
    }

    public void CompleteLoading()
    {
        // Stops also when the enumerator ends, so a failed parse does not loop forever. While a
        // background parse runs, this spins and blocks the caller.
        while (!mIsLoaded && mStartLoadAsyncIEnumerator?.MoveNext() == true)
        {
        }
    }

    protected override void Awake() => mInstance = this;

    protected override void Start() => LoadAsync();

    protected override void OnDestroy()
    {
        // Another instance may have taken the place in its Awake; only the current one clears it.
        if (ReferenceEquals(mInstance, this)) mInstance = null;
    }

    private IEnumerator DeserializeAsync(Task<JSON_QuestDropParam> parsing)
    {
        mIsLoaded = false;
        while (!parsing.IsCompleted) yield return null;
        if (parsing.Exception is { } broken)
        {
            DebugUtility.LogException(broken);
            yield break;
        }
        // A lookup made before loading starts caches an empty list for its key, so the caches are
        // emptied along with the lists.
        mSimpleLocalMaps.Clear();
        mSimpleLocalMapsDict.Clear();
        mSimpleDropTables.Clear();
        mSimpleDropTableDict.Clear();
        mSimpleQuestDrops.Clear();
        double start = Clock.Real;
        foreach (var read in Readers(parsing.Result))
        {
            read();
            // Time is checked after each row, so a step reads at least one and a slow row can pass
            // the limit.
            if (Clock.Real - start <= LOAD_ASYNC_OWN_TIME_LIMIT) continue;
            yield return null;
            start = Clock.Real;
        }
        mIsLoaded = true;
    }

    private IEnumerable<Action> Readers(JSON_QuestDropParam json)
    {
        foreach (var row in json.simpleLocalMaps ?? [])
            yield return () => Add(mSimpleLocalMaps, param => param.Deserialize(row));
        foreach (var row in json.simpleDropTable ?? [])
            yield return () => Add(mSimpleDropTables, param => param.Deserialize(row));
        foreach (var row in json.simpleQuestDrops ?? [])
            yield return () => Add(mSimpleQuestDrops, param => param.Deserialize(row));

        static void Add<T>(List<T> to, Func<T, bool> read) where T : new()
        {
            // A row whose Deserialize returns false is left out.
            var param = new T();
            if (read(param)) to.Add(param);
        }
    }
}
