using System.Collections;
using static VIDA.Network;

namespace VIDA;

// Telling the server. Many small steps, such as experience items, wait and go out as one request before anything else is done.
public partial class UnitEnhanceV3
{
    private Action? mDefferedCallFunc;
    private bool mSendingKyokaRequest;

    // A step of growth is under way, from its request to its last window.
    private bool mKeepWindowLocked;
    private bool mAppPausing;

    // What was last waited for was refused, and the player knows why.
    private bool mWasRefused;

    private void QueueKyokaRequest(Action job) => mDefferedCallFunc = job;

    /// <summary>Sends what waits, unless it is this job.</summary>
    /// <returns>Whether a request is on its way.</returns>
    public bool ExecQueuedKyokaRequest(Action? job = null)
    {
        if (mDefferedCallFunc is not { } waiting || waiting == job) return mSendingKyokaRequest;
        LockWindow();
        (mDefferedCallFunc, mSendingKyokaRequest) = (null, true);
        waiting();
        return true;
    }

    /// <summary>Keeps the player's hands off the screen until a task has ended.</summary>
    public void Run(IEnumerator task, Action? then = null)
    {
        if (mKeepWindowLocked) return;
        mKeepWindowLocked = true;
        LockWindow();
        CloseTooltipIfOpened();
        StartTask(Steps());

        IEnumerator Steps()
        {
            yield return task;
            if (mSceneChanging) yield break;
            if (!mWasRefused) then?.Invoke();
            mKeepWindowLocked = false;
            UnlockWindow();
        }
    }

    /// <summary>Sends a request after whatever waits, unless that is refused, and ends once its answer is applied or its steps are taken back.</summary>
    /// <param name="swallowed">Refusals that only mean that the screen was out of date.</param>
    public IEnumerator Ask(Func<ResponseCallback, WebAPI> request, params EErrCode[] swallowed)
    {
        yield return WaitForKyokaRequestAsync();
        if (mWasRefused) yield break;
        BeginStatusChangeCheck();
        bool isAnswered = false;
        RequestAPI(request(www =>
        {
            if (IsRefused && !swallowed.Contains(ErrCode)) TakeBack(() => isAnswered = true);
            else isAnswered = GrowthAnswer.Swallow(swallowed) || Apply(www);
        }));
        while (!isAnswered) yield return null;
    }

    protected override void OnAppPause(bool paused)
    {
        if (!paused) return;
        mAppPausing = true;
        ExecQueuedKyokaRequest();
        mAppPausing = false;
    }

    protected override void OnAppFocus(bool focused) => OnAppPause(!focused);

    private void RequestAPI(WebAPI request)
    {
        if (mAppPausing) RequestAPIImmediate(request, true);
        else Network.RequestAPI(request);
        SetUnitDirty();
    }

    private bool Apply(WWWResult www)
    {
        if (!GrowthAnswer.Apply(www)) return false;
        mLastSyncTime = Clock.Real;
        return true;
    }

    /// <summary>The server refused what the screen has shown already. The player hears why, and sees the unit as it was.</summary>
    /// <param name="then">Follows once gold and lessons are known again: steps were paid for ahead of the answer, and the server may have counted otherwise.</param>
    private void TakeBack(Action then, Action? undo = null)
    {
        if (IsImmediateMode) return; // it goes out again the normal way
        mWasRefused = true;
        FlowNode_Network.TellWhy();
        FlowNode_Network.Back();
        undo?.Invoke();
        Hub.Recount(() =>
        {
            Hub.NotifyAbilityRankUpCountChanged();
            if (!this) return;
            mSendingKyokaRequest = false; // so the items come back too
            if (mCurrentUnit != null)
            {
                OnSkinWindowClose(); // takes off what was only tried on
                RebuildUnitData();
                RefreshEXPImmediate();
                RefreshUnitDetail();
            }
            then();
        });
    }

    /// <summary>Sends the steps that waited, with the progress of missions that they made.</summary>
    /// <param name="undo">Takes back what the steps changed besides the screen's copy of the unit, should they be refused.</param>
    private void Submit(Func<ResponseCallback, string, string, WebAPI> request, Action? undo = null)
    {
        Hub.ServerSyncTrophyExecStart(out string trophies, out string bingo);
        RequestAPI(request(www =>
        {
            if (IsRefused)
            {
                TakeBack(FinishKyokaRequest, undo);
                return;
            }
            if (!Apply(www)) return;
            Hub.ServerSyncTrophyExecEnd(www);
            if (this) FinishKyokaRequest();
        }, trophies, bingo));
    }

    private void FinishKyokaRequest()
    {
        mSendingKyokaRequest = false;
        RefreshSortedUnits();
        if (mKeepWindowLocked) return;
        if (WindowSelf.IsOpened) UnlockWindow();
        CheckPlayBackUnlock();
    }

    private IEnumerator WaitForKyokaRequestAsync()
    {
        mWasRefused = false;
        while (ExecQueuedKyokaRequest()) yield return null;
    }

    private bool OnSceneCHange()
    {
        if (!mSceneChanging) Hub.RegisterImportantJob(StartTask(Flush()));
        return mSceneChanging = true;

        IEnumerator Flush()
        {
            while (ExecQueuedKyokaRequest() || IsConnecting) yield return null;
            yield return null;
        }
    }
}
