using System.Collections;

namespace VIDA;

// From a chosen quest to a battle that can begin.
public partial class SceneBattle
{
    private const string GuidedQuest = "QE_OP_0002";

    internal int mStartPlayerLevel;
    internal QuestStates mStartQuestState;
    internal bool mIsFirstPlay;
    internal bool mIsFirstWin;

    /// <summary>Whoever gives up before the battle begins has not played the quest.</summary>
    internal bool mRevertQuestNewIfRetire;

    public bool IsFirstPlay => mIsFirstPlay;
    public bool IsFirstWin => mIsFirstWin;

    /// <summary>The guide explains the commands, so they bear their plain names.</summary>
    public bool IsFirstLesson => mNavigation && mIsFirstWin;

    /// <summary>The story after the quest is due.</summary>
    public bool IsPlayLastDemo => mIsFirstWin && mBattle?.GetQuestResult() == BattleCore.QuestResult.Win && !string.IsNullOrEmpty(mCurrentQuest?.event_clear);

    /// <summary>Begins a quest, from the server's start record if it gave one. The scene may still be waking up.</summary>
    public void StartQuest(string questID, Json_Battle? json)
    {
        mStartQuestCalled = true;
        StartTask(StartQuestAsync(questID, json));
    }

    public IEnumerator StartQuestAsync(string questID, Json_Battle? jsonBtl)
    {
        while (!mStartCalled) yield return WaitFor.EndOfFrame;
        if (questID == GuidedQuest && Hub.BattleGuidanceComplete()) Hub.RemoveBattleTutorial(); // once is enough
        var quest = TakeQuest(questID, jsonBtl);
        if (!Hub.AudienceMode) PayFor(quest);
        var record = StartRecord.For(this, quest, jsonBtl);
        yield return null; // this one has also removed the scene before
        if (GameUtility.Config_UseAssetBundles) yield return DownloadQuestAsync(quest);
        Sweep.Young();
        yield return null; // the whole battle is made in the next frame
        if (quest.IsScenario)
        {
            Core.SetBattleID(record?.btlid ?? 0);
        }
        else
        {
            ShowNavigation(quest);
            PrepareAutoBattle(quest, record);
            if (!(HasSeveralSides ? SetUpSeveral(questID, record) : Core.Deserialize(questID, record, 0, null, null)))
            {
                DebugUtility.LogError("BattleCore::Deserialize Failed");
                yield break;
            }
            yield return null;
            if (!quest.IsPreCalcResult && !Core.IsMultiPlay) Core.Recording = new BattleRecording(BattleStart.Of(Core, record!));
        }
        yield return null;
        FirstThoughts.Prepare();
        GotoState<State_Start>();
    }

    /// <summary>Fetches what this quest opens, since the player will likely go on there.</summary>
    public IEnumerator DownloadNextQuestAsync()
    {
        if (!AssetManager.UseDLC || !GameUtility.Config_UseAssetBundles || AssetManager.AssetRevision < 1 || mCurrentQuest is not { } won) yield break;
        foreach (var next in Hub.Quests.Where(quest => quest.IsTargetOfConditionQuests(won.iname)).ToArray()) yield return DownloadQuestAsync(next);
    }

    /// <summary>Fetches what the quest shows. Others than the current one have time.</summary>
    public IEnumerator DownloadQuestAsync(QuestParam quest)
    {
        bool current = quest == mCurrentQuest;
        var priority = current ? ThreadPriority.Normal : ThreadPriority.Lowest;
        while (!AssetDownloader.isDone) yield return null;
        DownloadUtility.DownloadQuestBase(quest);
        AssetDownloader.StartDownload(false, current, priority);
        while (!AssetDownloader.isDone) yield return null;
        yield return DownloadUtility.PrepareStoryStreams(quest);
        AssetDownloader.StartDownloadUnmanagedData();
        do yield return null; // each part asks for much
        while (!AssetDownloader.isDone);
        DownloadUtility.DownloadQuestMaps(quest, false);
        DownloadUtility.DownloadQuestResult(quest);
        AssetDownloader.StartDownload(false, current, priority);
        while (!AssetDownloader.isDone) yield return null;
        yield return null;
    }

    public void GotoQuestStart()
    {
        mRevertQuestNewIfRetire = false;
        GotoState_WaitSignal<State_QuestStartV2>();
    }

    /// <summary>Waits for orders: the scene was opened without a quest.</summary>
    private class State_ReqBtlComReq : State<SceneBattle>;

    private QuestParam TakeQuest(string questID, Json_Battle? record)
    {
        var hub = GameManager.Instance;
        mStartPlayerLevel = hub.Player.Lv;
        hub.Player.TrophyData.ResetMissionClearAt();
        GlobalVars.SelectedQuestID = questID;
        if (mCurrentQuest is not null) GlobalVars.LastQuestState.Set(mCurrentQuest.state);
        GlobalVars.LastPlayedQuest.Set(questID);
        HomeBgSection.SetSection_QuestId(questID);
        if (record?.btlinfo?.quest_ranking is { } ranking)
        {
            GlobalVars.SelectedRankingQuestParam =
                RankingQuestParam.FindRankingQuestParam(questID, ranking.schedule_id, (RankingQuestType)ranking.type);
        }
        var quest = mCurrentQuest = hub.FindQuest(questID)!;
        mIsFirstPlay = mRevertQuestNewIfRetire = quest.state == QuestStates.New;
        mIsFirstWin = quest.state != QuestStates.Cleared;
        return quest;
    }

    private void PayFor(QuestParam quest)
    {
        var player = GameManager.Instance.Player;
        int stamina = quest.RequiredApWithPlayerLv(player.Lv);
        player.ConsumeStamina(stamina);
        AnalyticsManager.TrackNonPremiumCurrencyUse(AnalyticsManager.NonPremiumCurrencyType.AP, stamina, "Quest");
        ProgressWindow.SetQuestText(quest, quest.IsTower ? $"{quest.name}: {quest.title}" : quest.name, null);
        GlobalVars.IsSkipQuestDemo = false;
        player.MarkQuestChallenged(quest.iname);
        mStartQuestState = quest.state;
    }

    private void ShowNavigation(QuestParam quest)
    {
        if (mNavigation || string.IsNullOrEmpty(quest.navigation)) return;
        if (AssetManager.Load<GameObject>(AssetPath.Navigation(quest)) is not { } template) return;
        mNavigation = Objects.Copy(template);
        mTutorialTriggers = mNavigation.AllInChildren<FlowNode_TutorialTrigger>(inactive: true);
    }

    /// <summary>The quest could repeat itself if its time were known, and the crew has fought from the beginning without a borrowed unit.</summary>
    private bool IsFirstLap => !mIsResumed && mCurrentQuest is { IsAutoRepeatQuestFlag: true, best_clear_time: <= 0 } && !Core.Units.Exists(static unit => unit.IsUnitFlag(EUnitFlag.IsHelp));

    private void PrepareAutoBattle(QuestParam quest, Json_Battle? record)
    {
        var player = GameManager.Instance.Player;
        if (Hub.AudienceMode) return;
        if (quest.CheckAllowedAutoBattle())
        {
            Core.RequestAutoBattle = quest.type switch
            {
                QuestTypes.Multi or QuestTypes.MultiGps => GameUtility.Config_UseAutoPlayMulti,
                QuestTypes.Tutorial => false,
                QuestTypes.VersusFree => GlobalVars.IsVersusDraftMode ? GameUtility.Config_UseAutoPlayDraft : GameUtility.Config_UseAutoPlayVS,
                QuestTypes.RankMatch => GameUtility.Config_UseAutoPlayRM,
                _ => quest.BeginsOnAuto || player.IsAutoRepeatQuestMeasuring,
            };
        }
        else if (IsPlayingPreCalcResultQuest && record is not null)
        {
            GameUtility.SetNeverSleep();
            Core.ArenaKeepQuestData(quest.iname, record, IsPlayingGvGQuest ? player.GvGMaxActionNum : IsPlayingDuelQuest ? DuelTop.MAX_ACTION_NUM : player.ArenaMaxActionNum);
        }
    }
}
