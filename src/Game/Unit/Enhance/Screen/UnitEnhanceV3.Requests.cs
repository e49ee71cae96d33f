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
            then?.Invoke();
            mKeepWindowLocked = false;
            UnlockWindow();
        }
    }

    /// <summary>Sends a request after whatever waits, and ends once its answer is applied. After a failure it never ends: the game starts anew.</summary>
    /// <param name="swallowed">Refusals that only mean that the screen was out of date.</param>
    public IEnumerator Ask(Func<ResponseCallback, WebAPI> request, params EErrCode[] swallowed)
    {
        yield return WaitForKyokaRequestAsync();
        BeginStatusChangeCheck();
        bool isAnswered = false;
        RequestAPI(request(www => isAnswered = GrowthAnswer.Swallow(swallowed) || Apply(www)));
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
        if (IsRefused)
        {
            FlowNode_Network.Failed(); // the screen has shown the outcome already
            return false;
        }
        if (!GrowthAnswer.Apply(www)) return false;
        mLastSyncTime = Clock.Real;
        return true;
    }

    /// <summary>Sends the steps that waited, with the progress of missions that they made.</summary>
    /// <param name="undoing">A refusal after which the steps are taken back, and the player goes on.</param>
    private void Submit(Func<ResponseCallback, string, string, WebAPI> request, (EErrCode Code, Action Undo)? undoing = null)
    {
        Hub.ServerSyncTrophyExecStart(out string trophies, out string bingo);
        RequestAPI(request(www =>
        {
            if (IsError && ErrCode == undoing?.Code)
            {
                string refusal = ErrMsg ?? "";
                FlowNode_Network.Back();
                undoing.Value.Undo();
                GrowthAnswer.RefreshPurse();
                if (!this) return;
                UIUtility.NegativeSystemMessage("", refusal, null);
                RebuildUnitData();
                RefreshUnitDetail();
                FinishKyokaRequest();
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
