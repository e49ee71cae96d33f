/*
 * Queues with the asset downloader what the Download flags and the name lists of a download node
 * ask for. AddAssets is the way in: it hands over the list gathered for a confirmation, then runs
 * the rows of Groups and QuestGroups whose bit is set, and last takes the single paths, units,
 * quests and artifacts. The rows lead to small helpers that read the game data and pass it on to
 * DownloadUtility, AssetManager or AssetDownloader. Fetch starts the download after AddAssets has
 * ended. A new flag needs a row in one of the two tables to have an effect here.
 */
using System.Collections;

namespace VIDA;

public partial class FlowNode_DownloadAssets
{
    /// <summary>
    /// Folder put before the file name of a music sheet: the first for files asked for through
    /// AssetManager, the second for those that AssetDownloader fetches by name.
    /// </summary>
    private const string MANAGED_BGM_ASSET_PATH = "StreamingAssets/", UNMANAGED_BGM_ASSET_PATH = "sound/";

    /// <summary>Groups of assets that a screen can ask for.</summary>
    [Flags]
    public enum DownloadAssets
    {
        /// <summary>All that isn't in the cache, once the player agreed to its size.</summary>
        Everything = -1,
        None = 0,
        Tutorial = 1,
        OwnUnits = 2,
        AllUnits = 4,
        ItemIcons = 8,
        Multiplay = 16,
        /// <summary>
        /// The artifacts that the player owns. All_Artifacts goes through the master data instead
        /// and keeps those of type Arms.
        /// </summary>
        Artifacts = 32,
        LoginBonus = 64,
        OwnConceptCard = 128,
        SkinConceptCard = 256,
        Town = 512,
        /// <summary>
        /// Chosen by a flag on the asset bundles, as HomeAssets is, and not by game data.
        /// </summary>
        iOSRequire = 1024,
        All_PlayableUnits = 2048,
        All_Artifacts = 4096,
        All_ConceptCards = 8192,
        ChallengableAllSectionQuests = 16384,
        Home_Raid = 32768,
        Home_Tower = 65536,
        Home_MultiTower = 131072,
        Home_MultiPlay = 262144,
        All_UnManagedAssets = 524288,
        Home_GuildRaid = 1048576,
        History_GuildRaid = 2097152,
        HomeAssets = 4194304,
        Home_JukeBox = 8388608,
        Home_AutoRepeatQuest = 16777216,
        /// <summary>
        /// Single groups have one bit each so that they can be combined: this is 1 &lt;&lt; 25, and
        /// the next free value is 67108864.
        /// </summary>
        Home_WorldRaid = 33554432,
    }

    /// <summary>What each group queues, in this order.</summary>
    private static readonly List<(DownloadAssets Group, Action<FlowNode_DownloadAssets> Queue)> Groups =
    [
        (DownloadAssets.Tutorial, static node => node.AddTutorial()),
        (DownloadAssets.OwnUnits, static _ => AddOwnUnits()),
        (DownloadAssets.AllUnits, static _ => AddUnits(GameManager.Instance.MasterParam.GetAllUnits())),
        (DownloadAssets.LoginBonus, static _ => AddLoginBonus()),
        (DownloadAssets.Artifacts, static _ => GameManager.Instance.Player.Artifacts.ForEach(static artifact => DownloadUtility.DownloadArtifact(artifact.ArtifactParam))),
        (DownloadAssets.OwnConceptCard, static _ => AddOwnCards()),
        (DownloadAssets.SkinConceptCard, static _ => GameManager.Instance.Player.SkinConceptCards.ForEach(static card => DownloadUtility.DownloadConceptCard(card.param))),
        (DownloadAssets.Town, static _ => AddAssets_Towns()),
        (DownloadAssets.iOSRequire, static _ => DownloadUtility.PrepareAssetByAssetBundleFlags(AssetBundleFlags.iOSRequire)),
        (DownloadAssets.All_PlayableUnits, static _ => AddAssets_All_PlayableUnits()),
        (DownloadAssets.All_Artifacts, static _ => AddAssets_All_Artifacts()),
        (DownloadAssets.All_ConceptCards, static _ => AddAssets_All_ConceptCards()),
        (DownloadAssets.Home_Raid, static _ => AddAssets_Home_Raid()),
        (DownloadAssets.Home_Tower, static _ => AddAssets_Home_Tower()),
        (DownloadAssets.All_UnManagedAssets, static _ => AddUnManagedAssets_All()),
        (DownloadAssets.Home_GuildRaid, static _ => AddAssets_Home_GuildRaid()),
        (DownloadAssets.History_GuildRaid, static _ => AddAssets_History_GuildRaid()),
        (DownloadAssets.HomeAssets, static _ => DownloadUtility.PrepareAssetByAssetBundleFlags(AssetBundleFlags.Home)),
        (DownloadAssets.Home_JukeBox, static _ => AddAssets_Home_JukeBox()),
        (DownloadAssets.Home_AutoRepeatQuest, static _ => AddAssets_Home_AutoRepeatQuest()),
        (DownloadAssets.Home_WorldRaid, static _ => AddAssets_Home_WorldRaid()),
    ];

    /// <summary>Groups that are whole quests, and wait for what those have in common.</summary>
    private static readonly List<(DownloadAssets Group, Func<GameManager, IEnumerator> Queue)> QuestGroups =
    [
        (DownloadAssets.ChallengableAllSectionQuests, AddAssets_ChallengableAllSectionQuests),
        (DownloadAssets.Home_MultiTower, AddAssets_Home_MultiTower),
        (DownloadAssets.Home_MultiPlay, AddAssets_Home_MultiPlay),
    ];

    /// <summary>
    /// Runs within the approval scope that Fetch opens. It is a task because the quest groups may
    /// have to wait for a load before they can queue.
    /// </summary>
    private IEnumerator AddAssets()
    {
        // The list that Confirm gathered is handed over once and then dropped, so that a later run
        // of the node doesn't queue it again.
        mQueue?.ForEach(static item => AssetDownloader.Add(item.IDStr));
        mQueue = null;
        // Everything is -1 and has all bits set, so each test below would match. What it stands
        // for is the list above, so the groups are left out.
        if (Download == DownloadAssets.Everything) yield break;
        var hub = GameManager.GetInstanceIfInitialized();
        // The groups read master data and the player, so they are passed over until the game
        // manager is initialized.
        if (hub is not null)
        {
            // A row runs when its bit is in Download: 34 is 2 + 32 and runs OwnUnits, then
            // Artifacts, in the order of the table.
            foreach (var (group, queue) in Groups)
                if ((Download & group) != 0) queue(this);
            // These are waited for one after another, so the next quest group starts when the last
            // one has queued its assets.
            foreach (var (group, queue) in QuestGroups)
                if ((Download & group) != 0) yield return queue(hub);
        }
        // Plain paths need no game data and are queued even without a game manager. The names
        // below have to be looked up in it.
        foreach (string path in AssetPaths) AssetManager.PrepareAssets(path);
        if (hub is null) yield break;
        // Ids that the master data doesn't know are dropped before the lookup.
        AddUnits(DownloadUnits.Where(hub.MasterParam.ContainsUnitID).Select(hub.MasterParam.GetUnitParam));
        foreach (string name in DownloadQuests.Where(static name => name.Length > 0))
        {
            // An unknown quest is logged and passed over, and the other names are still queued.
            if (hub.FindQuest(name) is { } quest) DownloadUtility.DownloadQuestBase(quest);
            else DebugUtility.LogError("Can't download " + name);
        }
        foreach (string name in DownloadArtifacts.Where(static name => name.Length > 0)) DownloadUtility.DownloadArtifact(hub.MasterParam.GetArtifactParam(name));
    }

    /// <summary>
    /// Needs the node itself, since it fires a pin and sets ProgressBar, which Fetch reads after
    /// AddAssets has ended.
    /// </summary>
    private void AddTutorial()
    {
        var hub = GameManager.Instance;
        // With background downloads on, a new player gets just what the current step can't do
        // without. The rest comes from BackgroundDownloader, so the method ends here.
        if (!IsTutorialComplete && BackgroundDownloader.Instance.IsEnabled)
        {
            ActivateOutputLinks(PIN_OUT_STARTED);
            // Overwrites what was set on the node: the bar shows if the step asks for one. Without
            // a next step the empty name is passed, which matches no case there.
            ProgressBar = BackgroundDownloader.Instance.GetRequiredAssets(hub.GetNextTutorialStep() ?? "");
            return;
        }
        if (hub.HasTutorialDLAssets()) hub.DownloadTutorialAssets();
        if (IsTutorialComplete)
        {
            AssetManager.PrepareAssets("BeginnerTop");
            return;
        }
        // Debug builds leave these three out.
        foreach (string path in Application.IsDebugBuild ? [] : (string[])["op0002exit", "op0005exit", "op0006exit"]) AssetManager.PrepareAssets(path);
        foreach (string path in (string[])["town001", UlmyHighlightObject.Guide, "UI/QuestAssets"]) AssetManager.PrepareAssets(path);
    }

    // A new player's own units come step by step in the background.
    private static bool WantsUnitsNow => IsTutorialComplete || !BackgroundDownloader.Instance.IsEnabled;

    private static void AddOwnUnits()
    {
        // Leaves the units to BackgroundDownloader while the tutorial runs and background
        // downloads are on.
        if (!WantsUnitsNow) return;
        foreach (var unit in GameManager.Instance.Player.Units ?? [])
        {
            DownloadUtility.DownloadUnit(unit.UnitParam, unit.Jobs);
            // A unit may have no card list, and a place in the list may be empty.
            foreach (var card in unit.ConceptCards ?? []) DownloadUtility.DownloadConceptCard(card?.Param);
        }
    }

    private static void AddLoginBonus()
    {
        // Without a 28 day bonus or its unit list nothing is queued. Ids unknown to the master
        // data are filtered out before the lookup.
        if (WantsUnitsNow && GameManager.Instance.Player.LoginBonus28days?.bonus_units is { } units)
            AddUnits(units.Where(GameManager.Instance.MasterParam.ContainsUnitID).Select(GameManager.Instance.MasterParam.GetUnitParam));
    }

    private static void AddOwnCards()
    {
        var player = GameManager.Instance.Player;
        // Joins the cards themselves with the two kinds of card material, which have a card's
        // Param too. A card found in several of them is passed on several times.
        foreach (var card in player.ConceptCards.Select(static card => card.Param)
                     .Concat(player.ConceptCardExpMaterials.Concat(player.ConceptCardTrustMaterials).Select(static material => material.Param)))
            DownloadUtility.DownloadConceptCard(card);
    }

    private static void AddAssets_Towns() =>
        GameManager.Instance.GetAllStorySelctionParams(isAvailableOnly: false).ForEach(DownloadUtility.PrepareHomeBGAssets);

    private static void AddAssets_All_PlayableUnits() => AddUnits(GameManager.Instance.MasterParam.GetAllPlayableUnitParams());

    private static void AddAssets_All_ConceptCards() => GameManager.Instance.MasterParam.GetConceptCardParams()?.ForEach(DownloadUtility.DownloadConceptCard);

    private static void AddAssets_All_Artifacts()
    {
        // Other types of artifact are left out here, although the group is named for all of them.
        foreach (var artifact in GameManager.Instance.MasterParam.Artifacts ?? [])
            if (artifact.type == ArtifactTypes.Arms) DownloadUtility.DownloadArtifact(artifact);
    }

    private static void AddAssets_Home_Raid()
    {
        if (RaidManager.Instance is { } raid) GameManager.Instance.MasterParam.GetRaidBossAll(raid.RaidPeriodId).ForEach(DownloadUtility.PrepareRaidBossAsset);
    }

    /// <summary>
    /// Reads the selected tower at the moment of queueing, so the selection must be made before the
    /// node runs.
    /// </summary>
    private static void AddAssets_Home_Tower() => DownloadUtility.DownloadTowerQuests(GameManager.Instance.FindTowerFloors(GlobalVars.SelectedTowerID));

    private static void AddAssets_Home_GuildRaid() => AddGuildRaid(seasonsAgo: 0);

    private static void AddAssets_History_GuildRaid() => AddGuildRaid(seasonsAgo: 1);

    /// <summary>
    /// Counts back from the season whose reward period is active: with Id 12, 0 asks for the bosses
    /// of 12 and 1 for those of 11. This relies on season ids being consecutive. Without an active
    /// period the history isn't queued either.
    /// </summary>
    private static void AddGuildRaid(int seasonsAgo)
    {
        var hub = GameManager.Instance;
        if (hub.GetActiveGuildRaidRewardPeriod() is { } season) hub.GetRaidBossParamAll(season.Id - seasonsAgo).ForEach(DownloadUtility.PrepareGuildRaidBossAsset);
    }

    private static void AddAssets_Home_JukeBox()
    {
        // The track list is read only while the window exists, as it tells which tracks the player
        // has unlocked.
        if (JukeBoxWindow.Instance is null) return;
        foreach (string sheet in JukeBoxWindow.JukeBoxDataList.Where(static track => track.is_unlock).Select(static track => track.param.Sheet))
        {
            // A sheet consists of two files. BGM_0001 gives StreamingAssets/BGM_0001.acb and .awb
            // if managed, or the same names under sound/ if not. The test takes the sheet's name,
            // so both files go the same way.
            foreach (string file in (string[])[sheet + ".acb", sheet + ".awb"])
            {
                if (EventAction.IsUnManagedAssets(sheet, isBGM: true)) AssetDownloader.AddUnManagedData(UNMANAGED_BGM_ASSET_PATH + file);
                else AssetManager.PrepareAssets(MANAGED_BGM_ASSET_PATH + file);
            }
        }
    }

    private static void AddAssets_Home_AutoRepeatQuest() => AutoRepeatQuestTop.PrepareAssets();

    /// <summary>
    /// Takes the first raid that is within its period. Without one, the null-conditional calls end
    /// the chain and nothing is queued.
    /// </summary>
    private static void AddAssets_Home_WorldRaid() =>
        GameManager.Instance.WorldRaidParamList?.Find(static raid => raid.IsWithinPeriod())?.BossInfoList.ForEach(DownloadUtility.PrepareWorldRaidBossAsset);

    private static void AddUnManagedAssets_All()
    {
        // Files whose path starts with "movies" in exactly this lower case are left out.
        foreach (var file in AssetManager.UnManagedAsset.Assets)
            if (!file.Path.StartsWith("movies", StringComparison.Ordinal)) AssetDownloader.AddUnManagedData(file.Path);
    }

    /// <summary>
    /// Passes null for the jobs, unlike AddOwnUnits, which passes the jobs of the player's unit.
    /// </summary>
    private static void AddUnits(IEnumerable<UnitParam?> units)
    {
        foreach (var unit in units) DownloadUtility.DownloadUnit(unit, null);
    }

    private static IEnumerator AddAssets_ChallengableAllSectionQuests(GameManager hub) => AddQuests(hub.GetAllQuestParamsInChallengeableStorySelctions());

    private static IEnumerator AddAssets_Home_MultiTower(GameManager hub) =>
        AddQuests(hub.GetMTAllFloorParam(GlobalVars.SelectedMultiTowerID).Select(static floor => floor.GetQuestParam()));

    private static IEnumerator AddAssets_Home_MultiPlay(GameManager hub) => AddQuests(hub.Quests.Where(IsOpenTogether));

    /// <summary>
    /// Shared end of the three quest groups. The body runs when the returned task is stepped, so
    /// callers have to yield it; a bare call queues nothing.
    /// </summary>
    private static IEnumerator AddQuests(IEnumerable<QuestParam?> quests)
    {
        // Drops missing quests and takes a copy, so that the filter runs once and the wait below
        // can't change what is looped over.
        QuestParam[] all = [.. quests.OfType<QuestParam>()];
        // The status effects must be there before the quests are prepared. They are loaded once,
        // and not at all for an empty list.
        if (all.Length > 0 && !BadStatusEffects.IsLoaded()) yield return BadStatusEffects.LoadQuestAssetEffects();
        foreach (var quest in all) DownloadUtility.PrepareQuestAllAssets(quest, true);
    }

    /// <summary>
    /// Tells if a quest can be played with others now: it must be of the multiplayer kind, match
    /// the chosen event or normal list, and have a known chapter.
    /// </summary>
    private static bool IsOpenTogether(QuestParam quest)
    {
        if ((quest.type != QuestTypes.Multi && !quest.IsMultiAreaQuest) || quest.IsMultiEvent != GlobalVars.SelectedMultiPlayQuestIsEvent) return false;
        if (GameManager.Instance.FindArea(quest.ChapterID) is not { } chapter) return false;
        // Archive chapters go by what the player has opened and ignore dates. Others need both the
        // quest's date and the chapter's period, the latter checked against server time.
        return chapter.m_IsArchiveQuest
            ? !quest.hidden && GameManager.Instance.Player.IsQuestArchiveOpenByArea(quest.ChapterID)
            : quest.IsDateUnlock(-1) && chapter.IsAvailable(TimeManager.ServerTime);
    }
}
