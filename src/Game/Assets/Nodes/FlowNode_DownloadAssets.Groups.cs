using System.Collections;

namespace VIDA;

public partial class FlowNode_DownloadAssets
{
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
        Artifacts = 32,
        LoginBonus = 64,
        OwnConceptCard = 128,
        SkinConceptCard = 256,
        Town = 512,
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
        Home_WorldRaid = 33554432,
    }

    /// <summary>
    /// What each group queues, in this order. Groups of a mode that has no manager, and so nothing to show, aren't here; the mode
    /// brings its own.
    /// </summary>
    private static readonly List<(DownloadAssets Group, Action<FlowNode_DownloadAssets> Queue)> Groups =
    [
        (DownloadAssets.Tutorial, static node => node.AddTutorial()),
        (DownloadAssets.OwnUnits, static _ => AddOwnUnits()),
        (DownloadAssets.AllUnits, static _ => AddUnits(GameManager.Instance.MasterParam.GetAllUnits())),
        (DownloadAssets.LoginBonus, static _ => AddLoginBonus()),
        (DownloadAssets.Artifacts, static _ => GameManager.Instance.Player.Artifacts.ForEach(static artifact => DownloadUtility.DownloadArtifact(artifact.ArtifactParam))),
        (DownloadAssets.OwnConceptCard, static _ => AddOwnCards()),
        (DownloadAssets.SkinConceptCard, static _ => GameManager.Instance.Player.SkinConceptCards.ForEach(static card => DownloadUtility.DownloadConceptCard(card.param))),
        (DownloadAssets.Town, static _ => GameManager.Instance.mWorlds.ForEach(DownloadUtility.PrepareHomeBGAssets)),
        (DownloadAssets.iOSRequire, static _ => DownloadUtility.PrepareAssetByAssetBundleFlags(AssetBundleFlags.iOSRequire)),
        (DownloadAssets.All_PlayableUnits, static _ => AddUnits(GameManager.Instance.MasterParam.GetAllPlayableUnitParams())),
        (DownloadAssets.All_Artifacts, static _ => AddAllArtifacts()),
        (DownloadAssets.All_ConceptCards, static _ => GameManager.Instance.MasterParam.GetConceptCardParams()?.ForEach(DownloadUtility.DownloadConceptCard)),
        (DownloadAssets.All_UnManagedAssets, static _ => AddUnManagedAssets_All()),
        (DownloadAssets.HomeAssets, static _ => DownloadUtility.PrepareAssetByAssetBundleFlags(AssetBundleFlags.Home)),
    ];

    private IEnumerator AddAssets()
    {
        mQueue?.ForEach(static item => AssetDownloader.Add(item.IDStr));
        mQueue = null;
        if (Download == DownloadAssets.Everything) yield break;
        var hub = GameManager.GetInstanceIfInitialized();
        if (hub is not null)
        {
            foreach (var (group, queue) in Groups)
                if ((Download & group) != 0) queue(this);
            if ((Download & DownloadAssets.Home_MultiPlay) != 0) yield return AddQuests(hub.Quests.Where(IsOpenTogether));
        }
        foreach (string path in AssetPaths) AssetManager.PrepareAssets(path);
        if (hub is null) yield break;
        AddUnits(DownloadUnits.Select(hub.MasterParam.GetUnitParam));
        foreach (string name in DownloadQuests.Where(static name => name.Length > 0))
        {
            if (hub.FindQuest(name) is { } quest) DownloadUtility.DownloadQuestBase(quest);
            else DebugUtility.LogError("Can't download " + name);
        }
        foreach (string name in DownloadArtifacts.Where(static name => name.Length > 0)) DownloadUtility.DownloadArtifact(hub.MasterParam.GetArtifactParam(name));
    }

    private void AddTutorial()
    {
        var hub = GameManager.Instance;
        if (!IsTutorialComplete && BackgroundDownloader.Instance.IsEnabled)
        {
            ActivateOutputLinks(10);
            ProgressBar = BackgroundDownloader.Instance.GetRequiredAssets(hub.GetNextTutorialStep() ?? "");
            return;
        }
        if (hub.HasTutorialDLAssets()) hub.DownloadTutorialAssets();
        if (IsTutorialComplete)
        {
            AssetManager.PrepareAssets("BeginnerTop");
            return;
        }
        foreach (string path in Application.IsDebugBuild ? [] : (string[])["op0002exit", "op0005exit", "op0006exit"]) AssetManager.PrepareAssets(path);
        foreach (string path in (string[])["town001", "PortraitsM/urob", "UI/QuestAssets"]) AssetManager.PrepareAssets(path);
    }

    // A new player's own units come step by step in the background.
    private static bool WantsUnitsNow => IsTutorialComplete || !BackgroundDownloader.Instance.IsEnabled;

    private static void AddOwnUnits()
    {
        if (!WantsUnitsNow) return;
        foreach (var unit in GameManager.Instance.Player.Units ?? [])
        {
            DownloadUtility.DownloadUnit(unit.UnitParam, unit.Jobs);
            foreach (var card in unit.ConceptCards ?? []) DownloadUtility.DownloadConceptCard(card?.Param);
        }
    }

    private static void AddLoginBonus()
    {
        if (WantsUnitsNow && GameManager.Instance.Player.LoginBonus28days?.bonus_units is { } units) AddUnits(units.Select(GameManager.Instance.MasterParam.GetUnitParam));
    }

    private static void AddOwnCards()
    {
        var player = GameManager.Instance.Player;
        foreach (var card in player.ConceptCards.Select(static card => card.Param)
                     .Concat(player.ConceptCardExpMaterials.Concat(player.ConceptCardTrustMaterials).Select(static material => material.Param)))
            DownloadUtility.DownloadConceptCard(card);
    }

    private static void AddAllArtifacts()
    {
        foreach (var artifact in GameManager.Instance.MasterParam.Artifacts ?? [])
            if (artifact.type == ArtifactTypes.Arms) DownloadUtility.DownloadArtifact(artifact);
    }

    private static void AddUnManagedAssets_All()
    {
        foreach (var file in AssetManager.UnManagedAsset.Assets)
            if (!file.Path.StartsWith("movies", StringComparison.Ordinal)) AssetDownloader.AddUnManagedData(file.Path);
    }

    private static void AddUnits(IEnumerable<UnitParam?> units)
    {
        foreach (var unit in units) DownloadUtility.DownloadUnit(unit, null);
    }

    private static IEnumerator AddQuests(IEnumerable<QuestParam> quests)
    {
        QuestParam[] all = [.. quests];
        if (all.Length > 0 && !BadStatusEffects.IsLoaded()) yield return BadStatusEffects.LoadQuestAssetEffects();
        foreach (var quest in all) DownloadUtility.PrepareQuestAllAssets(quest, true);
    }

    private static bool IsOpenTogether(QuestParam quest)
    {
        if ((quest.type != QuestTypes.Multi && !quest.IsMultiAreaQuest) || quest.IsMultiEvent != GlobalVars.SelectedMultiPlayQuestIsEvent) return false;
        if (GameManager.Instance.FindArea(quest.ChapterID) is not { } chapter) return false;
        return chapter.m_IsArchiveQuest
            ? !quest.hidden && GameManager.Instance.Player.IsQuestArchiveOpenByArea(quest.ChapterID)
            : quest.IsDateUnlock(-1) && chapter.IsAvailable(TimeManager.ServerTime);
    }
}
