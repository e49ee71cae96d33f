/*
 * Checks the animators of windows for the states their code waits for and for a rule on the
 * parameter that moves them. Run finds two kinds, WindowController components and windows stored
 * in the fields of flow nodes, and hands both to Check. The first kind names its states and
 * parameter itself; the second goes by "opened", "closed" and "close".
 */
namespace Content.Checks;

/// <summary>
/// Windows have the states that their code waits for, and something that leads there. Without them they would
/// hang, half open and without an error.
/// </summary>
internal sealed class WindowsMove : IContentCheck
{
    public void Run(BakedContent content, Report report)
    {
        foreach (var (file, window) in content.All<WindowController>())
        {
            // StateInt goes before StateBool when both are set.
            string parameter = window.StateInt != "" ? window.StateInt : window.StateBool;
            Check(file, window, window.GameObject.Get<Animator>(), [window.OpenedState, window.ClosedState], parameter, report);
        }
        foreach (var (file, host) in content.All<FlowNode>())
        {
            foreach (var window in StoredValues.Of<FlowWindowBase.SerializeParamBase>(host))
                if (window.window.OrNull() is { } o) Check(file, host, o.Get<Animator>(), ["opened", "closed"], "close", report);
        }
    }

    private static void Check(string file, Component window, Animator? animator, string[] states, string parameter, Report report)
    {
        // A flow node's window may do without an animator; only a WindowController is reported for
        // lacking one.
        if (animator?.Graph.OrNull() is not { } graph)
        {
            if (window is WindowController) report.Error(file, window, "has no motion, and so would never open");
            return;
        }
        foreach (string state in states.Where(static state => state != ""))
            if (graph.IndexOf(state) < 0) report.Error(file, window, $"waits for the motion state {state}, which its animator lacks");
        if (!graph.Rules.Exists(rule => rule.Parameter == parameter)) report.Error(file, window, $"moves by {parameter}, which its animator doesn't know");
    }
}
