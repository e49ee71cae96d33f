/*
 * Runs an iterator in slices: each call of Run advances it to its next wait, and Ready tells
 * whether that wait is over. Nested iterators lie on a stack, the innermost on top, and the one
 * below resumes when it finishes. Finishing, stopping and failing all lead to End, which disposes
 * whatever is left on the stack.
 */
using System.Collections;

namespace Engine;

/// <summary>Work that goes on once a frame until it ends, its component is destroyed or its object becomes inactive.</summary>
public sealed class GameTask
{
    private readonly Stack<IEnumerator> steps = new();
    private object? wait;
    private double due;
    private int since;
    private bool stepping, stopped;

    internal GameTask(Component owner, IEnumerator first)
    {
        Owner = owner;
        steps.Push(first);
    }

    /// <summary>Ended in any way: finished, stopped or failed.</summary>
    public bool IsDone { get; private set; }

    internal Component Owner { get; }

    internal bool AtEndOfFrame => wait is FrameEnd;

    /// <summary>Ends the task. Asked for by the task itself, it ends once its current step has returned.</summary>
    public void Stop()
    {
        if (IsDone) return;
        // The iterators are in use during a step, so only the flag is set and Run calls End
        // afterwards.
        if (stepping) stopped = true;
        else End();
    }

    /// <summary>
    /// A wait of zero seconds still lasts until a later frame, since both conditions must hold. A
    /// FrameEnd is never ready here; AtEndOfFrame reports it instead.
    /// </summary>
    internal bool Ready() => wait switch
    {
        null => Clock.Frame > since,
        TimedWait t => Clock.Frame > since && (t.Real ? Clock.ExactReal : Clock.ExactNow) >= due,
        GameTask task => task.IsDone,
        AsyncOperation operation => operation.IsDone,
        _ => false,
    };

    internal void Run()
    {
        stepping = true;
        try
        {
            while (steps.Count > 0 && !stopped)
            {
                var top = steps.Peek();
                if (!top.MoveNext())
                {
                    // Popped before it is disposed, so that End won't dispose it again if that
                    // throws.
                    steps.Pop();
                    (top as IDisposable)?.Dispose();
                    continue;
                }
                if (top.Current is not IEnumerator nested)
                {
                    WaitFor(top.Current);
                    break;
                }
                steps.Push(nested);
            }
        }
        catch (Exception e)
        {
            stopped = true;
            EngineLog.Exception(e, Owner);
        }
        stepping = false;
        if (stopped || steps.Count == 0) End();
    }

    private void WaitFor(object? what)
    {
        // Anything else that was yielded, such as a number, becomes null and waits for the next
        // frame.
        wait = what as TimedWait ?? what as FrameEnd ?? what as GameTask ?? (object?)(what as AsyncOperation);
        since = Clock.Frame;
        if (wait is TimedWait t) due = (t.Real ? Clock.ExactReal : Clock.ExactNow) + t.Seconds;
    }

    private void End()
    {
        IsDone = true;
        while (steps.TryPop(out var step))
        {
            try
            {
                (step as IDisposable)?.Dispose();
            }
            catch (Exception e)
            {
                EngineLog.Exception(e, Owner);
            }
        }
    }
}
