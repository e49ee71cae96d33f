/*
 * Advances each added task by one step a frame and drops it when it ends; what a task yields is
 * ignored.
 */
using System.Collections;
using Engine;

namespace Vrn.Tasks;

/// <summary>Steps several tasks side by side, once a frame, for as long as it lives.</summary>
public sealed class ParallelWorker : Component
{
    private readonly List<IEnumerator> tasks = [];

    public int TaskCount => tasks.Count;

    public void AddTask(IEnumerator task) => tasks.Add(task);

    public void AddTask(ITask task) => tasks.Add(Whole(task));

    protected override void Start() => StartTask(Work());

    private IEnumerator Work()
    {
        while (true)
        {
            yield return null;
            // A copy, since a task may add others while it is stepped; those begin in the next
            // frame.
            foreach (var task in tasks.ToArray())
                if (!task.MoveNext()) tasks.Remove(task);
        }
    }

    /// <summary>
    /// OnStart runs at the first step, not when the task is added.
    /// </summary>
    private static IEnumerator Whole(ITask task)
    {
        task.OnStart();
        for (var steps = task.Run(); steps.MoveNext();) yield return null;
        task.OnFinish();
    }
}
