using System.Collections;

namespace VIDA;

// Changes that screens hear of, and what a change of scene waits for.
public partial class GameManager
{
    /// <summary>A global event: midnight has passed. Graphs fetch anew what was only for the day before.</summary>
    public const string NewDay = "NEW_DAY";

    public Action? OnDayChange, OnStaminaChange, OnPlayerCurrencyChange, OnMissionDone;
    public Action<int>? OnAbilityRankUpCountChange, OnAbilityRankUpCountPreReset;

    /// <summary>Asked before the player leaves a room; whoever says no keeps him there.</summary>
    public Func<bool>? OnSceneChange;

    /// <summary>Set by events that may skip frames of animations; it counts for one frame.</summary>
    public bool EnableAnimationFrameSkipping;

    private readonly List<GameTask> mImportantJobs = [];
    private GameTask? mImportantJobWaiter;
    private DateTime mLastUpdateTime;
    private int mLastCoin;

    /// <summary>Something is being saved that a change of scene would lose.</summary>
    public bool IsImportantJobRunning => mImportantJobs.Count > 0;

    public void RegisterImportantJob(GameTask job)
    {
        mImportantJobs.Add(job);
        mImportantJobWaiter ??= StartTask(AsyncWaitForImportantJobs());
    }

    public bool PrepareSceneChange()
    {
        foreach (var agrees in Delegate.EnumerateInvocationList(OnSceneChange))
            if (!agrees()) return false;
        return true;
    }

    /// <summary>Lets go of what belongs to the session, for a login during the run.</summary>
    public void ResetData()
    {
        Release();
        GlobalEvent.AddListener("TOU_AGREE", OnAgreeTermsOfUse);
    }

    protected override void Release()
    {
        GlobalEvent.RemoveListener("TOU_AGREE", OnAgreeTermsOfUse);
        SceneAwakeObserver.ClearListeners();
        CriticalSection.ForceReset();
        ButtonEvent.Reset();
        CharacterDB.UnloadAll();
        AssetManager.UnloadAll();
        AssetDownloader.Reset();
        SkillSequence.UnloadAll();
        HomeWindow.ForgetRooms();
        MySound.GetInstanceIfInitialized()?.StopBGM();
        Objects.Destroy(mNotifyList);
        mNotifyList = null;
        mTutorialDLAssets.Clear();
        mScannedTutorialAssets = false;
    }

    protected override void Update()
    {
        if (mHasLoggedIn) TellChanges();
        if (mHasLoggedIn) UpdateTrophy();
        mAudienceManager?.Update();
        if (mHasLoggedIn && mPlayer.GetNeedPromoCodeNotification()) ShowGPPFeedback();
        EnableAnimationFrameSkipping = false;
        AnimationPlayer.MaxUpdateTime = long.MaxValue;
        UpdateTextureLoadRequests();
    }

    private void TellChanges()
    {
        var now = TimeManager.ServerTime;
        bool newDay = mLastUpdateTime != default && now.Date != mLastUpdateTime.Date;
        mLastUpdateTime = now;
        if (newDay)
        {
            OnDayChange?.Invoke();
            GlobalEvent.Invoke(NewDay, this);
        }
        mPlayer.UpdateStamina(); // also where no bar shows it
        if (mPlayer.Stamina != mLastStamina)
        {
            mLastStamina = mPlayer.Stamina;
            OnStaminaChange?.Invoke();
        }
        mPlayer.UpdateAbilityRankUpCount();
        int rankUps = mPlayer.AbilityRankUpCountNum;
        if (rankUps != mLastAbilityRankUpCount)
        {
            OnAbilityRankUpCountChange?.Invoke(rankUps);
            mLastAbilityRankUpCount = rankUps; // not before: who raises it again from within still tells a change
        }
        if (mPlayer.Coin != mLastCoin)
        {
            mLastCoin = mPlayer.Coin;
            GameParameter.UpdateValuesOfType(ParameterTypes.GLOBAL_PLAYER_COIN);
        }
        if (mPlayer.Gold == mLastGold) return;
        mLastGold = mPlayer.Gold;
        GameParameter.UpdateValuesOfType(ParameterTypes.GLOBAL_PLAYER_GOLD);
        OnPlayerCurrencyChange?.Invoke();
    }

    public void NotifyAbilityRankUpCountChanged()
    {
        mLastAbilityRankUpCount = mPlayer.AbilityRankUpCountNum;
        OnAbilityRankUpCountChange?.Invoke(mLastAbilityRankUpCount);
    }

    // What the player may do so many times a day begins anew.
    private void DayChanged()
    {
        mPlayer.ResetStaminaRecoverCount();
        mPlayer.ResetBuyGoldNum();
        mPlayer.ResetQuestChallengeResets();
        mPlayer.ResetQuestChallenges();
        mPlayer.ResetChallengeNums();
        mPlayer.ResetPrevCheckHour(); // who comes back at the same hour has not been seen today
        mPlayer.Deserialize(new JSON_StoryExChallengeCount());
        GlobalVars.IsNeedRequestBtlCom.Set(true);
        RequestUpdateBadges(BadgeTypes.All); // renews the missions, too
    }

    private IEnumerator AsyncWaitForImportantJobs()
    {
        for (int i = 0; i < mImportantJobs.Count; i++)
            while (!mImportantJobs[i].IsDone) yield return null;
        mImportantJobs.Clear();
        mImportantJobWaiter = null;
    }
}
