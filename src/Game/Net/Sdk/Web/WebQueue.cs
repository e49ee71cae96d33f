/*
 * Schedules web tasks as one enumerator that RootObject steps. Add puts a task on a lane and Start
 * begins a run if none is active. Each step first sees to the access token, then hands over to the
 * serial lane, and steps the parallel lane only when there is no such subroutine. Finished tasks
 * are judged in OnCompleted, which may ask for a new token, or pause the queue and report to the
 * observer; Pause(false) starts it again.
 */
using System.Collections;
using Engine;
using Vrn.Auth;
using Vrn.Core;

namespace Vrn.Network;

/// <summary>
/// Runs the requests: one after another on the serial lane, side by side on the parallel one. It refreshes the access token
/// before the first and whenever one reports that it expired, and hands failures that nobody took to its observer.
/// </summary>
public sealed partial class WebQueue : IEnumerator
{
    private static bool _sceneLoaded;

    /// <summary>Never sent again for an expired token: it is the question whether the token still holds.</summary>
    private readonly Type execludRetryType = typeof(Auth.Orvauth.Orvauth.API.Request.AccessTokenVerify);

    private readonly List<IWebTask> executedTasks = [];
    private readonly SerialQueue serialQueue;
    private readonly ParallelQueue parallelQueue;
    private IEnumerator? subroutine;
    private IRefreshTokenTask? authTask;
    /// <summary>
    /// True from the start, so the first run after initialization begins with a token refresh.
    /// </summary>
    private bool needAuthorization = true;
    /// <summary>
    /// running guards against a second run of this same enumerator; activeStarted notes that the
    /// observer was told OnStart and is still owed OnFinish.
    /// </summary>
    private bool _lazyStarted, pause, running, activeStarted;

    private WebQueue()
    {
        serialQueue = new SerialQueue(this);
        parallelQueue = new ParallelQueue(this);
    }

    public static WebQueue? defaultQueue { get; private set; }

    public IWebQueueObserver? Observer { get; private init; }
    public bool isPause => pause;
    public bool isRunning => HasVisibleTasks;
    public bool HasVisibleTasks => serialQueue.isRunning || parallelQueue.isRunning;
    /// <summary>
    /// A missing token counts as work, so a run can start for the refresh alone.
    /// </summary>
    public bool HasNext => needAuthorization || serialQueue.HasNext || parallelQueue.HasNext;

    object? IEnumerator.Current => subroutine;

    public static void Init(IWebQueueObserver? observer) => defaultQueue = new WebQueue { Observer = observer };

    /// <summary>The first scene stands; before that nothing is sent.</summary>
    public static void SceneLoaded() => _sceneLoaded = true;

    /// <summary>
    /// Joins the result bits of all tasks: a success and an expired token give both bits, an empty
    /// list gives None.
    /// </summary>
    public static WebTaskResult GetTaskResults(IEnumerable<IWebTask> tasks) =>
        tasks.Aggregate(WebTaskResult.None, static (all, task) => all | task.Result);

    /// <summary>
    /// While the queue is paused, the task is only stored and waits for Pause(false).
    /// </summary>
    public void Add(IWebTask task)
    {
        if (task.HasAttributes(WebTaskAttribute.Parallel)) parallelQueue.Add(task);
        else serialQueue.Add(task);
        Start();
    }

    public void Pause(bool state)
    {
        pause = state;
        if (!state) Start();
    }

    /// <summary>
    /// Leaves the token state alone and starts nothing. It also lifts the pause, so a caller that
    /// wants one must set it afterwards.
    /// </summary>
    public void Reset()
    {
        serialQueue.Reset();
        parallelQueue.Reset();
        executedTasks.Clear();
        pause = false;
    }

    public void Notify(List<IWebTask> tasks)
    {
        if (tasks.Count > 0) Observer?.OnReceiveUnhandledTasks(new WebTaskBundle(tasks));
    }

    bool IEnumerator.MoveNext()
    {
        if (!SDK.Initialized)
        {
            // Before initialization only the serial lane runs, and no token is fetched; parallel
            // tasks wait.
            subroutine = serialQueue.HasNext ? serialQueue : null;
            return running = subroutine is not null;
        }
        subroutine = NextSubroutine();
        if (subroutine is not null) return true;
        if (!pause) parallelQueue.Update();
        // Has to be stored before OnFinish is called: if the observer adds a task there, Start
        // must see that this run has ended.
        bool goesOn = running = !pause && HasNext;
        // Silent tasks may still be going when the observer hears that the visible ones are done.
        if (activeStarted && !HasVisibleTasks)
        {
            activeStarted = false;
            Observer?.OnFinish();
        }
        return goesOn; // the observer may have started a new run
    }

    void IEnumerator.Reset()
    {
    }

    private void Start()
    {
        if (!_sceneLoaded)
        {
            // One waiting task is enough, as it calls Start for whatever has been added by then.
            if (_lazyStarted) return;
            _lazyStarted = true;
            RootObject.Instance.StartTask(StartLater());
            return;
        }
        if (pause) return;
        if (!running && HasNext)
        {
            running = true;
            RootObject.Instance.StartTask(this);
        }
        // The observer hears OnStart once for each stretch of visible work, however many tasks
        // join it.
        if (activeStarted || Observer is null || !HasVisibleTasks) return;
        activeStarted = true;
        Observer.OnStart();
    }

    private IEnumerator StartLater()
    {
        while (!_sceneLoaded) yield return null;
        Start();
    }

    /// <summary>
    /// Works over two steps: the first returns the refresh task to be run, the next reads its
    /// result. Session.DefaultSession must be set by then.
    /// </summary>
    private IEnumerator? NextSubroutine()
    {
        if (needAuthorization && authTask is null)
        {
            authTask = Session.DefaultSession!.GetRefreshTokenTask();
            return authTask.Run();
        }
        if (needAuthorization)
        {
            var result = authTask!.Result;
            authTask = null;
            needAuthorization = result != WebTaskResult.Success;
            if (needAuthorization)
            {
                // needAuthorization stays true, so the next run tries the refresh again.
                pause = true;
                Notify([new AuthDummyWebTask(result)]);
                return null;
            }
        }
        return serialQueue.HasNext ? serialQueue : null;
    }

    /// <summary>Judges finished tasks: forgets successes, sends again what only lacked a fresh token, reports the rest.</summary>
    private void OnCompleted()
    {
        if (executedTasks.Count == 0) return;
        // The joined result equals Success only if no task brought any other bit; then there is
        // nothing to sort out.
        var unhandled = GetTaskResults(executedTasks) == WebTaskResult.Success ? [] : executedTasks.FindAll(IsUnhandled);
        executedTasks.Clear();
        var results = GetTaskResults(unhandled);
        if ((results & (WebTaskResult.kUnableToContinue | WebTaskResult.kCreticalError)) != 0)
        {
            Reset();
            // Set after Reset, which clears it, and before Notify, so that an observer that calls
            // Pause(false) at once is not overruled.
            pause = true;
            // Only results above the low 24 bits are reported: 0x1000000 passes, 0xFFFFFF does
            // not.
            Notify(unhandled.FindAll(static t => t.Result > (WebTaskResult)0xFFFFFF));
            return;
        }
        if ((results & WebTaskResult.InternalExpiredTokenError) != 0)
        {
            needAuthorization = true;
            // The result must be exactly this one; with further bits the task is not retried and
            // stays in the list to be reported.
            foreach (var task in unhandled)
                if (task.Result == WebTaskResult.InternalExpiredTokenError && task.GetRequestType() != execludRetryType) task.Retry();
            parallelQueue.CancelAndRequeueAll();
            // A task that was sent again has no result any more.
            unhandled.RemoveAll(static t => t.Result is WebTaskResult.InternalExpiredTokenError or WebTaskResult.None);
        }
        // Nothing is left to report, so the queue goes on without a pause.
        if (GetTaskResults(unhandled) == 0) return;
        pause = true;
        Notify(unhandled);
    }

    /// <summary>
    /// A task without Reliable, such as one sent by Cast, is left out, so its failure neither
    /// pauses the queue nor triggers a token refresh.
    /// </summary>
    private static bool IsUnhandled(IWebTask task) =>
        !task.handled && !task.IsAcceptResult(task.Result) && task.HasAttributes(WebTaskAttribute.Reliable) &&
        (task.Result & WebTaskResult.kLocalResult) == 0;
}
