/*
 * Queues changes to artifacts and sends them to the server one at a time. Each new entry restarts
 * a countdown; when that runs out, or a flush or finalize pin comes, mSendingRequests goes up and
 * Update sends the head of the queue whenever no connection is open. Finalizing drains the queue
 * first and fires its end pin only once IsBusy is false. Pausing or losing focus tries to send at
 * once, and a scene change registers a task that waits until the queue is empty.
 */
using System.Collections;
using static VIDA.Network;

namespace VIDA;

// Levels and rarities wait in a queue of the window's own, so that many taps travel as one request.
[Pin(PIN_IN_FLUSH, "Flush Requests", PinTypes.Input)]
[Pin(PIN_IN_FINALIZE, "Finalize", PinTypes.Input)]
[Pin(PIN_OUT_FINALIZE_BEGIN, "Finalize Begin", PinTypes.Output)]
[Pin(PIN_OUT_FINALIZE_END, "Finalize End", PinTypes.Output)]
[Pin(PIN_IN_RESET_SENDING, "Reset Sending Request", PinTypes.Input)]
public partial class ArtifactWindow
{
    public const int PIN_IN_FLUSH = 10, PIN_IN_FINALIZE = 100, PIN_OUT_FINALIZE_BEGIN = 101, PIN_OUT_FINALIZE_END = 102, PIN_IN_RESET_SENDING = 700;

    /// <summary>Seconds after the last tap at which the queue leaves by itself.</summary>
    public float AutoFlushRequests = 1;

    private readonly List<Request> mRequests = [];
    private float mFlushTimer;
    private bool mFinalizing, mSendingRequests, mSceneChanging;

    // A higher rarity was agreed to, and the server has not answered yet.
    private bool mBusy;

    // Requests of the queue that have left and are not answered.
    private int mUnanswered;

    public bool IsBusy => mSceneChanging || mBusy;

    public static bool IsConnectableNetwork => Application.Reachability != Reachability.None;

    /// <summary>
    /// TakeRequest moves an entry from the first count to the second, so the copy still counts as
    /// ahead between sending and answer.
    /// </summary>
    private bool IsAhead => mRequests.Count + mUnanswered > 0;

    /// <summary>
    /// Looks only at the head of the queue, so an empty queue gives false and so does a T that
    /// waits further back.
    /// </summary>
    public bool IsRequestPending<T>() where T : Request => mRequests is [T, ..];

    protected override void Update()
    {
        if (mSendingRequests)
        {
            if (IsConnecting) return;
            if (mRequests.Count > 0)
            {
                // In any mode but Online the entry stays queued and the flag stays up, so the next
                // frame tries again.
                if (Mode == EConnectMode.Online) RequestAPI(TakeRequest());
                return;
            }
            mSendingRequests = false;
        }
        if (mFinalizing)
        {
            if (IsBusy) return;
            mFinalizing = false;
            Fire(PIN_OUT_FINALIZE_END);
        }
        else if (mFlushTimer > 0 && (mFlushTimer -= Clock.UnscaledDelta) <= 0)
        {
            FlushRequests(immediate: false);
        }
    }

    protected override void OnAppPause(bool paused)
    {
        if (paused) FlushRequests(immediate: true);
    }

    protected override void OnAppFocus(bool focused) => OnAppPause(!focused);

    private void AddAsyncRequest(Request request)
    {
        mRequests.Add(request);
        // Starts the countdown afresh: with 1 second, taps at 0.0 and 0.8 leave at about 1.8.
        mFlushTimer = AutoFlushRequests;
    }

    private WebAPI TakeRequest()
    {
        var first = mRequests[0];
        mRequests.RemoveAt(0);
        mUnanswered++;
        return first.Compose();
    }

    private void FlushRequests(bool immediate)
    {
        // Raised before the early return below, so that whatever can't leave at once is left to
        // Update.
        mSendingRequests |= mRequests.Count > 0;
        if (!immediate || !IsConnectableNetwork || Mode != EConnectMode.Online) return;
        while (mRequests.Count > 0 && !IsConnecting) RequestAPIImmediate(TakeRequest(), autoRetry: true);
    }

    private void BeginFinalize()
    {
        // The sending flag goes up even for an empty queue, so that Update waits for an open
        // connection to close before it ends the finalizing.
        mFinalizing = mSendingRequests = true;
        Fire(PIN_OUT_FINALIZE_BEGIN);
    }

    private bool OnSceneCHange()
    {
        mSceneChanging = true;
        FlushRequests(immediate: false);
        if (GameObject.ActiveInHierarchy) Hub.RegisterImportantJob(StartTask(OnSceneChangeAsync()));
        return true;
    }

    private IEnumerator OnSceneChangeAsync()
    {
        while (mRequests.Count > 0 || IsConnecting) yield return null;
        yield return null;
    }

    public abstract class Request
    {
        public long UniqueID;
        public ResponseCallback Callback;

        public abstract WebAPI Compose();
    }

    public class RequestAddExp : Request
    {
        /// <summary>An entry for each item that was used.</summary>
        public List<ItemParam> Items = [];

        /// <summary>
        /// Equal items are merged by iname: two of A and one of B become A with 2 and B with 1.
        /// </summary>
        public override WebAPI Compose() => new ReqArtifactEnforce(UniqueID, Items.CountBy(static item => item.iname), Callback);
    }

    public class RequestAddRare : Request
    {
        public string? trophyprog, bingoprog;

        public override WebAPI Compose() => new ReqArtifactAddRare(UniqueID, Callback, trophyprog, bingoprog);
    }
}
