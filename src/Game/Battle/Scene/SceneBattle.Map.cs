/*
 * Starts a map and builds what is seen of it. GotoMapStart prepares the battle's core, restores a
 * saved state if there is one, and enters the loading state; BeginLoadMapAsync then runs
 * LoadMapAsync as a task. That downloads, loads the ground, places the figures, and adds close-up
 * scenes, weather and story, in this order, since later steps use the figures and ground of
 * earlier ones. A null mTacticsSceneRoot after LoadGround means failure and ends the loading.
 * mMapReady turns true only when the last step is done.
 */
using System.Collections;

namespace VIDA;

// One map after the other is loaded and peopled.
public partial class SceneBattle
{
    /// <summary>
    /// In seconds.
    /// </summary>
    private const float PauseBeforeLoading = 0.5f;

    internal float mLoadProgress_Scene;
    internal float mLoadProgress_Animation;
    /// <summary>
    /// False from BeginLoadMapAsync to the end of LoadMapAsync. It stays false if the ground fails
    /// to load, and LoadStage doesn't touch it.
    /// </summary>
    internal bool mMapReady;

    /// <summary>The map goes on from a saved state. A file alone doesn't mean that: it may be of an earlier map, or refused.</summary>
    private bool mIsResumed;

    /// <summary>
    /// Chooses the state that follows. Arena, duel and guild battles leave before MapStart is
    /// called, as their course is calculated; other battles start the map here and go on to load
    /// it.
    /// </summary>
    public void GotoMapStart()
    {
        var battle = Core;
        ArenaActionCountEnable(IsPlayingPreCalcResultQuest || battle.IsMultiVersus);
        RankingQuestActionCountEnable(battle.IsRankingQuest);
        // Both counters go off first, so that the early exits below don't leave those of a former
        // map standing.
        RemainingActionCountEnable(false, false);
        if (IsPlayingArenaOrDuelQuest)
        {
            GotoState<State_ArenaCalc>();
            return;
        }
        if (IsPlayingGvGQuest)
        {
            GotoState<State_GvGCalc>();
            return;
        }
        if (battle.IsMultiVersus) ArenaActionCountSet(battle.RemainVersusTurnCount);
        if (battle.IsRankingQuest) RankingQuestActionCountSet((uint)battle.ActionCountTotal);
        battle.MapStart();
        // Only after MapStart, as the saved state is laid over the started map. The load is tried
        // only if the check allows it, and a refused load leaves the flag false.
        mIsResumed = battle.CheckEnableSuspendStart() && battle.LoadSuspendData();
        if (mIsResumed) battle.RelinkTrickGimmickEvents();
        RemainingActionCountEnable(Counts(battle.CurrentMap?.WinMonitorCondition), Counts(battle.CurrentMap?.LoseMonitorCondition));
        TellActionsLeft();
        GotoState<State_LoadMapV2>();

        // Only -1 means that there is nothing to count: a condition with 0 actions left still
        // shows its counter.
        bool Counts(QuestMonitorCondition? condition) => battle.CheckEnableRemainingActionCount(condition) && battle.GetRemainingActionCount(condition) != -1;
    }

    /// <summary>
    /// The flag falls before the task starts, so that nobody who waits on it takes the readiness of
    /// the former map for that of this one.
    /// </summary>
    public void BeginLoadMapAsync()
    {
        mMapReady = false;
        StartTask(LoadMapAsync());
    }

    public IEnumerator LoadMapAsync()
    {
        DebugUtility.Log("////////////////////////////////////////////////////////");
        yield return WaitFor.Seconds(PauseBeforeLoading);
        while (!AssetDownloader.isDone) yield return null;
        // One large unit is enough. The answer also decides whether LoadCloseUpScenes fetches the
        // scenes for large units.
        bool big = Core.Units.Exists(static unit => !unit.IsNormalSize);
        if (big) yield return BadStatusEffects.LoadBigUnitEffects();
        yield return DownloadWhatUnitsNeed();
        yield return LoadGround();
        // LoadGround has already told the player and offered the way out, so this only stops.
        if (!mTacticsSceneRoot) yield break;

        // Read once, so that all steps below follow the same answer although frames pass between
        // them.
        bool resumed = mIsResumed;
        yield return Populate(resumed);
        yield return LoadCloseUpScenes(big);
        foreach (var figure in mTacticsUnits) ShowFirst(figure, resumed);
        // Must come before ShowFirstWeather, which may refresh the conditions of all figures and
        // would show those still to be told.
        LockConditionsToCome();
        RefreshJumpSpots();
        if (GameObjectID.FindGameObject(mBattleUI.OrNull()?.QuestStatusID) is { } status) GameParameter.UpdateAll(status);
        // In a restored state units may already stand on chests or gems.
        if (resumed) OnGimmickUpdate();
        yield return ShowFirstWeather(resumed);
        TrickData.UpdateMarker();
        yield return LoadStory(resumed);
        yield return AssetManager.UnloadUnusedAssets();
        // Last of all: whoever waits for it may use figures, weather and story.
        mMapReady = true;
    }

    /// <summary>Ground and figures alone: on them stands the result of a battle that nobody has watched.</summary>
    private IEnumerator LoadStage()
    {
        // GotoMapStart leaves before its own MapStart when a battle is calculated, so the map is
        // started here.
        Core.MapStart();
        yield return DownloadWhatUnitsNeed();
        yield return LoadGround();
        if (!mTacticsSceneRoot) yield break;
        yield return Populate(resumed: false);
        foreach (var figure in mTacticsUnits) ShowFirst(figure, resumed: false);
    }

    /// <summary>
    /// Queues the assets of all units first and then starts one download for the lot. If nothing is
    /// left to fetch, it ends without starting one.
    /// </summary>
    private IEnumerator DownloadWhatUnitsNeed()
    {
        var hub = GameManager.Instance;
        bool images = hub.AudienceMode || Core.IsRankMatch;
        DownloadUtility.PrepareInventoryAssets(null);
        foreach (var unit in Core.Units) Prepare(unit, images);
        if (Core.CurrentMap!.InfinitySpawnMgr is { } spawns)
        {
            // Units that may appear later are created here only to learn what they need. Entries
            // that give no unit are passed over. Unlike the units above, they get images only in
            // audience mode, not in a ranked match.
            foreach (var entry in spawns.Deck)
            {
                if (Core.CreateInfinitySpawnUnit("", entry.x, entry.y, entry.dir, entry.tag, spawns.GetDeckIndex(entry), true) is { } unit)
                    Prepare(unit, hub.AudienceMode);
            }
        }
        if (AssetDownloader.isDone) yield break;
        AssetDownloader.StartDownload(false);
        while (!AssetDownloader.isDone) yield return null;

        void Prepare(Unit unit, bool image)
        {
            DownloadUtility.DownloadUnit(unit, true, image);
            if (Core.SearchTransformUnit(unit) is { } other) DownloadUtility.DownloadTransformAnimation(other, unit);
        }
    }

    /// <summary>
    /// OnLoadTacticsScene sets the root while the loader runs. It is cleared first, so that a null
    /// afterwards can only mean that this load failed, not that an old ground is still there.
    /// </summary>
    private IEnumerator LoadGround()
    {
        var map = Core.CurrentMap!;
        mTacticsSceneRoot = null;
        yield return GroundLoader.Load(map, OnLoadTacticsScene, progress =>
        {
            mLoadProgress_Scene = progress;
            UpdateLoadProgress();
        });
        if (!mTacticsSceneRoot)
        {
            DebugUtility.LogError($"シーンのロードに失敗しました : QuestIname = {mCurrentQuest!.iname},QuestScene = {map.MapSceneName}");
            GiveUpLoading();
            yield break;
        }
        // The camera starts over the middle: a map of 10 by 8 gives 5 and 4.
        SetCameraTarget(map.Width * 0.5f, map.Height * 0.5f);
        CalcGridHeights();
    }

    // A new start mends the files, and the server offers the battle again.
    private static void GiveUpLoading()
    {
        ProgressWindow.SetDestroyDelay(0);
        ProgressWindow.Close();
        EmbedSystemMessage.Create(LocalizedText.Get("embed.NO_FIELD"), static _ => FlowNode_LoadScene.LoadBootScene());
    }

    /// <summary>
    /// Called by the loader with the finished ground. The yaw limits change only if the map brings
    /// its own.
    /// </summary>
    private void OnLoadTacticsScene(TacticsSceneSettings map)
    {
        mTacticsSceneRoot = map;
        if (map.OverrideCameraSettings) (m_DefaultCameraYawMin, m_DefaultCameraYawMax) = (map.CameraYawMin, map.CameraYawMax);
    }

    private IEnumerator LoadCloseUpScenes(bool big)
    {
        // The copy of the former map must go before the field is overwritten, or nothing would
        // hold it any more.
        GameUtility.DestroyGameObject(mCloseUpGround);
        var ground = AssetManager.LoadAsync<GameObject>(AssetPath.SkillGround(Core.CurrentMap!.MapSceneName));
        while (ground is { isDone: false }) yield return null;
        mCloseUpGround = (ground?.asset as GameObject).OrNull() is { } model ? Objects.Copy(model) : null;
        GameUtility.SetGameObjectActive(mCloseUpGround, false);

        var names = new List<string>();
        foreach (var unit in Core.Units)
        {
            foreach (var skill in unit.BattleSkills)
            {
                Note(skill?.SkillParam.SceneName);
                // In addition to the usual scene, not in its place.
                if (big) Note(skill?.SkillParam.SceneNameBigUnit);
            }
        }
        // All requests start here, before the first is waited for, so they can load side by side.
        var requests = names.ConvertAll(static name => (name, load: AssetManager.LoadAsync<GameObject>(AssetPath.SkillScene(name))));
        foreach (var (name, load) in requests)
        {
            while (load is { isDone: false }) yield return null;
            if ((load?.asset as GameObject).OrNull() is not { } template) continue;
            var copy = Objects.Copy(template);
            copy.SetActive(false);
            // A scene without settings can't be used, so its copy is thrown away.
            if (copy.Get<BattleSceneSettings>() is not { } scene)
            {
                Objects.Destroy(copy);
                continue;
            }
            // Note compares by this name. Without it, the next map would load and add the same
            // scene again.
            copy.Name = name;
            mBattleScenes.Add(scene);
        }
        yield return WaitFor.EndOfFrame;

        void Note(string? name)
        {
            // Takes a name once, and only if no scene of that name is left from an earlier map.
            if (!string.IsNullOrEmpty(name) && !names.Contains(name) && !mBattleScenes.Exists(scene => scene.GameObject.Name == name)) names.Add(name);
        }
    }

    // Conditions that the log is still to tell of must not show before.
    private void LockConditionsToCome()
    {
        for (int i = 0; i < Core.Logs.Num; i++)
        {
            if (Core.Logs[i] is not LogFailCondition log || FindUnitController(log.self) is not { } figure) continue;
            // Lock first, then refresh: the other way round, the refresh would still show the
            // condition.
            figure.LockUpdateBadStatus(log.condition, true);
            figure.UpdateBadStatus();
        }
    }

    // Weather that nobody conjured is simply there from the start.
    private IEnumerator ShowFirstWeather(bool resumed)
    {
        var weather = resumed ? WeatherData.CurrentWeatherData : null;
        // The index stands still after a removal, because the next log moves into the gap: with
        // log 2 removed, the former 3 is the new 2. Weather with a motion stays in the log, to be
        // played in its turn. If several match, the last one counts, even over restored weather.
        for (int i = 0; i < Core.Logs.Num;)
        {
            if (Core.Logs[i] is LogWeather log && string.IsNullOrEmpty(log.SkillData?.SkillParam.motion))
            {
                weather = log.WeatherData;
                Core.Logs.RemoveLogOffs(i);
            }
            else i++;
        }
        if (weather is null) yield break;
        ReflectWeatherInfo(weather);
        if (weather.CondEffectLists.Count > 0)
            foreach (var figure in mTacticsUnits) figure.UpdateBadStatus();
        // The old effect ends before the new one starts.
        yield return StopWeatherEffect(true);
        yield return SetWeatherEffect(weather);
    }

    private IEnumerator LoadStory(bool resumed)
    {
        // Cleared first, so that a map without a story, or with one that fails to load, doesn't
        // keep the former one.
        mEventScript = null;
        string name = Core.CurrentMap!.EventSceneName;
        if (string.IsNullOrEmpty(name)) yield break;
        var request = GameUtility.LoadResourceAsyncChecked<EventScript>("Events/" + name);
        while (request is { isDone: false }) yield return null;
        mEventScript = request?.asset as EventScript;
        if (mEventScript.OrNull() is not { } story) yield break;
        story.ResetTriggers();
        // Saved triggers are matched by index, so they count only if their number fits: 5 saved
        // for 6 sequences leaves all as reset.
        if (!resumed || Core.EventTriggers is not { } told || told.Length != story.mSequences.Length) yield break;
        for (int i = 0; i < told.Length; i++) story.mSequences[i].Triggered = told[i];
    }
}
