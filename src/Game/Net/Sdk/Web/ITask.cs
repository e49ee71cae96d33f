using System.Collections;

namespace Vrn.Tasks
{
    /// <summary>Work that is prepared, stepped once a frame until it ends, and then finished.</summary>
    public interface ITask
    {
        bool isDone { get; }
        void OnStart();
        IEnumerator Run();
        void OnFinish();
    }
}

namespace Vrn.Network
{
    public interface IWebTaskBase
    {
        bool isBreak { get; }
        void Break();
    }

    /// <summary>A queued request, as the queue sees it. A task of the engine can wait for it by yielding it.</summary>
    public interface IWebTask : Tasks.ITask, IWebTaskBase, IEnumerator
    {
        /// <summary>Its callback took the result.</summary>
        bool handled { get; }
        WebTaskResult Result { get; }
        byte[]? error { get; }
        void Retry();
        bool IsAcceptResult(WebTaskResult result);
        bool HasAttributes(WebTaskAttribute attributes);
        WebInternalTask? GetInternalTask();
        Type GetRequestType();
    }

    public interface IWebQueueObserver
    {
        void OnStart();
        void OnFinish();
        void OnReceiveUnhandledTasks(WebTaskBundle bundle);
        void Reset();
    }
}
