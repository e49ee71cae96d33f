using System.Collections;

namespace VIDA;

/// <summary>
/// Makes costly rows one by one: as many at once as a frame has time for, the rest in the next ones. New ones take the place of those still to come.
/// A screen that is put away meanwhile has to make its rows anew when it shows again.
/// </summary>
internal sealed class Gradual(Component screen)
{
    private GameTask? mTask;

    /// <param name="then">Follows the last row.</param>
    public void Make<T>(IEnumerable<T> items, Action<T> row, Action? then = null)
    {
        mTask?.Stop();
        if (screen.GameObject.ActiveInHierarchy) mTask = screen.StartTask(Steps());
        else
        {
            foreach (var item in items) row(item); // without frames
            then?.Invoke();
        }

        IEnumerator Steps()
        {
            foreach (var item in items)
            {
                if (GameLoop.IsLate) yield return null;
                row(item);
            }
            then?.Invoke();
        }
    }
}
