/*
 * Loads the master data in the background while the game keeps running. OnActivate enters the
 * critical section and starts the thread, the thread hands its result to Store, and Update looks
 * for it on each call and finishes the node. The mutex guards mResult, and its presence also marks
 * a load under way. Each load leaves the critical section once, in Update or, if the node goes
 * first, in OnDestroy.
 */
namespace VIDA;

/// <summary>Loads master data from files on a thread of its own. It finishes in any case; see <see cref="FlowNode_CheckMasterDataLoadError"/>.</summary>
[NodeType("System/Master/LoadMasterParam")]
[Pin(0, "Start", PinTypes.Input, 0)]
[Pin(100, "Finished", PinTypes.Output, 100)]
public class FlowNode_LoadMasterParam : FlowNode
{
    private volatile Mutex? mMutex; // there while a load goes on
    private GameManager.LoadMasterDataResult mResult;

    public override void OnActivate(int pinID)
    {
        // Enabled also means that a load is running, so a second Start in the meantime is ignored.
        if (pinID != 0 || Enabled) return;
        // With neither source switched on there is nothing to load, so the node finishes at once,
        // without thread or critical section.
        if (!GameUtility.Config_UseAssetBundles && !GameUtility.Config_UseLocalData)
        {
            Enabled = false;
            ActivateOutputLinks(100);
            return;
        }

        Enabled = true;
        CriticalSection.Enter(CriticalSections.Default);
        var hub = GameManager.Instance;
        if (hub.mMasterParam is { } store) store.mDeserializeTime = TimeManager.ServerTime;
        DebugUtility.Log("Starting Thread");
        var start = new ThreadStartParam
        {
            self = this,
            GameManager = hub,
            Language = GameUtility.Config_Language,
            IsUseSerialized = GameUtility.Config_UseSerializedParams,
            IsUseEncryption = GameUtility.Config_UseEncryption,
        };
        // Without asset bundles the files are read here, before the thread exists; with them, Load
        // leaves the reading to the thread.
        if (!GameUtility.Config_UseAssetBundles) start.ReadFiles();
        // Result and mutex must be ready before the thread starts, since Store drops a result when
        // it finds no mutex.
        mResult = default;
        mMutex = new Mutex();
        new Thread(LoadMasterDataThread) { IsBackground = true, Name = "Master data" }.Start(start);
    }

    protected override void Update()
    {
        if (mMutex is not { } mutex) return;
        // The wait is short, as Store holds the mutex only while it copies the result.
        mutex.WaitOne();
        var result = mResult;
        mutex.ReleaseMutex();
        if (result.Result == GameManager.ELoadMasterDataResult.NOT_YET_MATE) return;

        mutex.Close();
        // Cleared before anything else happens, so that neither a later Update nor OnDestroy
        // leaves the critical section a second time.
        mMutex = null;
        // Errors go out through the same pin as success; the flag says that a node will show the
        // message.
        GameManager.HandleAnyLoadMasterDataErrors(result, flowNodeWillDisplayAnyErrorMessages: true);
        Enabled = false;
        CriticalSection.Leave(CriticalSections.Default);
        ActivateOutputLinks(100);
    }

    protected override void OnDestroy()
    {
        if (mMutex is { } mutex)
        {
            // Waits for a Store in progress. The thread itself is not stopped, but without the
            // mutex its late result is dropped.
            mutex.WaitOne();
            mMutex = null;
            mutex.ReleaseMutex();
            CriticalSection.Leave(CriticalSections.Default); // or nobody could press a button any more
        }
        base.OnDestroy();
    }

    private static void LoadMasterDataThread(object? param)
    {
        EngineLog.Info("LoadMasterDataThread START");
        var start = (ThreadStartParam)param!;
        GameManager.LoadMasterDataResult result;
        try
        {
            result = start.Load();
        }
        catch (Exception e)
        {
            // An exception becomes a result as well; otherwise Update would wait for ever and the
            // critical section would stay entered.
            EngineLog.Exception(e);
            result = new GameManager.LoadMasterDataResult { Exception = e, Result = GameManager.ELoadMasterDataResult.ERROR_OTHER };
        }
        EngineLog.Info("LoadMasterDataThread END");
        start.self.Store(result);
        // Comes after Store, so that Update need not wait for it.
        Rehearsal.Run();
    }

    private void Store(GameManager.LoadMasterDataResult result)
    {
        if (mMutex is not { } mutex) return;
        mutex.WaitOne();
        mResult = result;
        mutex.ReleaseMutex();
    }

    /// <summary>What the thread works with. Files that are there already were read before it started.</summary>
    private sealed class ThreadStartParam
    {
        public FlowNode_LoadMasterParam self;
        public GameManager GameManager;
        public string? Language;
        public string? mp;
        public string? qp;
        public bool IsUseSerialized;
        public bool IsUseEncryption;
        public GameManager.MasterDataInBinary? mdBin;

        /// <summary>
        /// Either flag alone is enough to choose the binary form over the two texts.
        /// </summary>
        private bool IsPacked => IsUseSerialized || IsUseEncryption;

        public void ReadFiles()
        {
            if (IsPacked) mdBin = new GameManager.MasterDataInBinary().Load(IsUseSerialized, IsUseEncryption);
            else (mp, qp) = (AssetManager.LoadTextData("Data/MasterParam"), AssetManager.LoadTextData("Data/QuestParam"));

            // Asked for here, so that the thread finds the tables loaded.
            string language = Language ?? GameUtility.Lang_en;
            LocalizedText.UlmyGet(language, GameUtility.LocalizedMasterParamFileName, "VIDA_UnitParam_UN_V2_RENN_NAME");
            LocalizedText.UlmyGet(language, GameUtility.LocalizedQuestParamFileName, "VIDA_SectionParam_WD_01_NAME");
        }

        public GameManager.LoadMasterDataResult Load()
        {
            // Texts read beforehand are used only if both are there. Otherwise unpacked data is
            // asked for with nulls, and packed data comes from mdBin or, if that was not filled,
            // is read now on the thread.
            if (mp != null && qp != null) return GameManager.ReloadMasterDataWithLanguage(Language, mp, qp, null);
            if (!IsPacked) return GameManager.ReloadMasterDataWithLanguage(Language, null, null, null);
            return GameManager.ReloadMasterDataWithLanguage(
                Language, mdBin ?? new GameManager.MasterDataInBinary().Load(IsUseSerialized, IsUseEncryption));
        }
    }
}
