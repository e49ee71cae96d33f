/*
 * Sets the event names that baked components and compiled code raise against those that something
 * waits for, and yields a loose end for a name with only one end. Components give their names
 * through typed flow nodes, code gives them as string literals paired with the call that follows.
 * A literal that goes to one of the Senders counts as raised; another literal may be either end,
 * so in doubt nothing is reported.
 */
namespace Content.Checks.LooseEnds;

/// <summary>Events that are raised and never heard, or waited for and never raised.</summary>
internal static class LoneEvents
{
    /// <summary>
    /// Beginnings of calls as ProgramReader writes them. The open bracket ends the method's name,
    /// so StartsWith covers its overloads but no longer name. A nested type wouldn't match:
    /// FullName puts a plus where ProgramReader puts a slash.
    /// </summary>
    private static readonly string[] Senders =
        [Sender<FlowNode_TriggerLocalEvent>(nameof(FlowNode_TriggerLocalEvent.TriggerLocalEvent)), Sender<ButtonEvent>("Invoke"), Sender<ButtonEvent>("ForceInvoke"),
            typeof(GlobalEvent).FullName + "::Invoke("];

    public static IEnumerable<LooseEnd> Find(GameParts parts)
    {
        var heard = parts.Components.Select(static c => (c.File, c.Component, Event: HeardBy(c.Component))).Where(static c => c.Event is { Length: > 0 }).ToArray();
        var known = heard.Select(static c => c.Event!).ToHashSet();

        // Elsewhere a name may mean that somebody raises it or that somebody hears it: either way it has two ends.
        var stored = parts.Components.Where(static c => HeardBy(c.Component) is null).SelectMany(static c => StoredValues.Of<string>(c.Component)).ToHashSet();
        var texts = parts.Program.SelectMany(static m => m.Texts.Select(text => (Method: m, text.Text, IsSent: Senders.Any(text.To.StartsWith)))).ToArray();
        stored.UnionWith(texts.Select(static text => text.Text));
        stored.UnionWith(parts.Code.Types.Where(static t => t.Base == typeof(Enum).FullName && t.Name.EndsWith("Events", StringComparison.Ordinal))
            .SelectMany(static t => t.Fields).Select(static field => field.Name));
        // Several nodes of one file that wait for the same event give one finding, but two files
        // give two.
        foreach (var (file, component, name) in heard.Where(c => !stored.Contains(c.Event!)).DistinctBy(static c => (c.File, c.Event)))
            yield return new(parts.Code.Find(component.GetType()), $"nothing raises the event {name}, for which {file} waits");

        // Code may start to listen through a call that isn't among the Senders, so a literal that
        // goes elsewhere counts as heard.
        var listened = texts.Where(static text => !text.IsSent).Select(static text => text.Text).Concat(known).ToHashSet();
        foreach (var (method, name, _) in texts.Where(text => text.IsSent && !listened.Contains(text.Text)).DistinctBy(static text => text.Text))
            yield return new(method, $"nothing hears the event {name}");
        foreach (var (file, component) in parts.Components)
        {
            string? raised = component switch
            {
                FlowNode_TriggerLocalEvent local => local.EventName,
                FlowNode_TriggerGlobalEvent global => global.EventName,
                _ => null,
            };
            if (raised is { Length: > 0 } && !listened.Contains(raised)) yield return new(parts.Code.Find(component.GetType()), $"{file} raises the event {raised}, which nothing hears");
        }
    }

    private static string? HeardBy(Component component) => component switch
    {
        FlowNode_LocalEvent local => local.EventName,
        FlowNode_GlobalEvent global => global.EventName,
        FlowNode_ButtonEvent button => button.EventName,
        _ => null,
    };

    private static string Sender<T>(string method) => $"{typeof(T).FullName}::{method}(";
}
