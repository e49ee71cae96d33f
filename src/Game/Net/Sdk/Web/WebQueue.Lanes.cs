/*
 * Holds the two lanes of the queue. The serial lane starts a task only when the one before has
 * finished, while the parallel lane starts all that wait and steps them together. Both put
 * finished tasks into the queue's executedTasks and then call OnCompleted, which may clear or
 * refill the lanes.
 */
using System.Collections;

namespace Vrn.Network;

public sealed partial class WebQueue
{
    private static bool IsVisible(IWebTask task) => !task.HasAttributes(WebTaskAttribute.Silent);

    /// <summary>One task at a time. Stepped as a nested task until it is empty or the access token must be refreshed.</summary>
    private sealed class SerialQueue(WebQueue queue) : IEnumerator
    {
        private readonly LinkedList<IWebTask> queuedTasks = [];
        private IWebTask? currentTask;

        public bool HasNext => currentTask is not null || queuedTasks.Count > 0;
        /// <summary>
        /// Silent tasks do not count here, yet through HasNext they still keep the lane going.
        /// </summary>
        public bool isRunning => currentTask is { } current && IsVisible(current) || queuedTasks.Any(IsVisible);
        public object? Current => currentTask?.Run();

        public void Add(IWebTask task)
        {
            // Goes ahead of the waiting tasks but not of the current one. With A waiting,
            // interrupts B and then C give the order C, B, A.
            if (task.HasAttributes(WebTaskAttribute.Interrupt)) queuedTasks.AddFirst(task);
            else queuedTasks.AddLast(task);
        }

        public bool MoveNext()
        {
            // Only a change during this step stops the lane, so that the queue can fetch a token.
            // Before the SDK is initialized the flag is already set, and the lane runs on without
            // one.
            bool authorized = !queue.needAuthorization;
            Update();
            return HasNext && !(authorized && queue.needAuthorization);
        }

        public void Reset()
        {
            queuedTasks.Clear();
            currentTask = null;
        }

        private void Update()
        {
            if (currentTask is null && queuedTasks.First is { } first)
            {
                currentTask = first.Value;
                queuedTasks.RemoveFirst();
                currentTask.OnStart();
            }
            if (currentTask?.GetInternalTask() is not { isDone: true }) return;
            var done = currentTask;
            done.OnFinish();
            queue.executedTasks.Add(done);
            // Cleared before OnCompleted, so that the finished task no longer counts as current
            // when the queue judges it.
            currentTask = null;
            queue.OnCompleted();
        }
    }

    /// <summary>All tasks at once, each stepped every frame.</summary>
    private sealed class ParallelQueue(WebQueue queue)
    {
        private readonly List<IWebTask> queuedTasks = [], runningTasks = [];

        public bool HasNext => queuedTasks.Count + runningTasks.Count > 0;
        public bool isRunning => queuedTasks.Exists(IsVisible) || runningTasks.Exists(IsVisible);

        public void Add(IWebTask task) => queuedTasks.Add(task);

        public void Update()
        {
            foreach (var task in queuedTasks.ToArray())
            {
                task.OnStart();
                runningTasks.Add(task);
            }
            queuedTasks.Clear();
            // Walks a copy, because finished tasks are removed from the list inside the loop.
            // Tasks started above get their first step here.
            foreach (var task in runningTasks.ToArray())
            {
                if (task.GetInternalTask() is not { } transport || transport.MoveNext() || !transport.isDone) continue;
                runningTasks.Remove(task);
                task.OnFinish();
                queue.executedTasks.Add(task);
            }
            // Called once after the loop, so that all tasks that finished in this step are judged
            // together.
            queue.OnCompleted();
        }

        /// <summary>Starts all over, with a fresh token.</summary>
        public void CancelAndRequeueAll()
        {
            // Finished tasks have already left this list. The others go back to waiting, so the
            // next Update calls their OnStart again.
            foreach (var task in runningTasks)
            {
                task.GetInternalTask()?.Reset();
                queuedTasks.Add(task);
            }
            runningTasks.Clear();
        }

        /// <summary>
        /// Tasks dropped here get no OnFinish.
        /// </summary>
        public void Reset()
        {
            queuedTasks.Clear();
            runningTasks.Clear();
        }
    }
}
