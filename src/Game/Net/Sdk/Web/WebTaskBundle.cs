using System.Collections;

namespace Vrn.Network;

/// <summary>Failed tasks that wait for a decision.</summary>
public sealed class WebTaskBundle : IEnumerable<IWebTask>, IEnumerator
{
    public WebTaskBundle() => Tasks = [];
    public WebTaskBundle(List<IWebTask> tasks) => Tasks = tasks;
    public WebTaskBundle(IEnumerable<IWebTask> tasks) => Tasks = [.. tasks];

    public event Action? OnFinish;

    public List<IWebTask> Tasks { get; }
    public bool isDone { get; private set; }
    object? IEnumerator.Current => null;

    public T Add<T>(T task) where T : IWebTask
    {
        Tasks.Add(task);
        return task;
    }

    /// <summary>Whether some task ended with exactly this.</summary>
    public bool HasResult(WebTaskResult result) => Tasks.Exists(t => t.Result == result);

    public void Retry()
    {
        foreach (var task in Tasks.ToArray()) task.Retry();
    }

    bool IEnumerator.MoveNext()
    {
        if (isDone) return false;
        if (Tasks.Exists(static t => !t.isDone)) return true;
        isDone = true;
        OnFinish?.Invoke();
        return false;
    }

    void IEnumerator.Reset()
    {
    }

    public IEnumerator<IWebTask> GetEnumerator() => Tasks.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
