using System.Collections;

namespace Engine;

/// <summary>All running tasks, in the order in which they were started.</summary>
internal static class TaskRunner
{
    private static readonly List<GameTask> Running = [];
    private static readonly List<GameTask> Ending = [];

    public static GameTask Start(Component owner, IEnumerator steps)
    {
        var task = new GameTask(owner, steps);
        if (owner.Gone || !owner.Owner.ActiveInHierarchy || !owner.Owner.Live)
        {
            EngineLog.Error($"{owner} can't start a task: its object is not active.");
            task.Stop();
            return task;
        }
        (owner.Tasks ??= []).Add(task);
        Running.Add(task);
        task.Run();
        return task;
    }

    public static void Step()
    {
        int count = Running.Count;
        for (int i = 0; i < count; i++)
            if (!Running[i].IsDone && Running[i].Ready()) Running[i].Run();
        Running.RemoveAll(static task =>
        {
            if (task.IsDone) task.Owner.Tasks?.Remove(task);
            return task.IsDone;
        });
    }

    /// <summary>Goes on with tasks that wait for the finished picture. Who asks again now waits for the next one.</summary>
    public static void EndOfFrame()
    {
        foreach (var task in Running)
            if (!task.IsDone && task.AtEndOfFrame) Ending.Add(task);
        foreach (var task in Ending)
            if (!task.IsDone) task.Run();
        Ending.Clear();
    }

    public static void StopAll(Component owner)
    {
        if (owner.Tasks is not { Count: > 0 } tasks) return;
        owner.Tasks = null;
        foreach (var task in tasks) task.Stop();
    }

    public static void Reset() => Running.Clear();
}
