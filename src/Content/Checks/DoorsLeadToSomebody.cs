using System.Reflection;

namespace Content.Checks;

/// <summary>
/// No screen offers what reaches nobody: a passcode, a friend's code or a letter works only on some kinds of server (<see cref="ReachesOnly"/>), and the
/// buttons that lead there have to stay away elsewhere (<see cref="OnlyWhere"/>). Follows the graphs from all scenes on, through the windows they open.
/// </summary>
internal sealed class DoorsLeadToSomebody : IContentCheck
{
    public void Run(BakedContent content, Report report)
    {
        foreach (var hosting in new[] { Hosting.Operated, Hosting.Alone, Hosting.Open, Hosting.AtFriends })
        {
            var walk = new Walk(content, hosting);
            foreach (var (file, node) in content.All<FlowNode>())
            {
                if (node.GetType().GetCustomAttribute<ReachesOnly>() is { } only && !only.Works.HasFlag(hosting) && walk.Reaches(node))
                    report.Error(file, node, $"is offered where the server is {hosting}, and reaches nobody there");
            }
        }
    }

    /// <summary>Where a player can get on such a server. Nodes to which no button and no other node leads are started by code, as soon as their screen is there.</summary>
    private sealed class Walk
    {
        private readonly HashSet<FlowNode> reached = new(ReferenceEqualityComparer.Instance);
        private readonly Dictionary<string, FlowNode[]> beginnings;
        private readonly ILookup<string, FlowNode_ButtonEvent> listeners;
        private readonly ILookup<string, Component> buttons;
        private readonly HashSet<string> screens = new(StringComparer.OrdinalIgnoreCase);
        private readonly Hosting hosting;

        public Walk(BakedContent content, Hosting hosting)
        {
            this.hosting = hosting;
            (string File, FlowNode Component)[] nodes = [.. content.All<FlowNode>()];
            listeners = content.All<FlowNode_ButtonEvent>().ToLookup(static n => n.Component.EventName, static n => n.Component);
            buttons = content.All<Button>().Select(static b => (b.File, (Component)b.Component)).Concat(content.All<ButtonEvent>().Select(static b => (b.File, (Component)b.Component)))
                .ToLookup(static b => PathOf(b.File), static b => b.Item2, StringComparer.OrdinalIgnoreCase);
            var led = nodes.SelectMany(static n => n.Component.OutputLinks).Select(static link => link.Dest)
                .Concat(buttons.SelectMany(static group => group).SelectMany(LeadsTo)).OfType<FlowNode>().ToHashSet<FlowNode>(ReferenceEqualityComparer.Instance);
            beginnings = nodes.GroupBy(static n => PathOf(n.File), StringComparer.OrdinalIgnoreCase)
                .ToDictionary(static group => group.Key, group => group.Select(static n => n.Component).Where(node => !led.Contains(node) || node is FlowNode_GameObject).ToArray(), StringComparer.OrdinalIgnoreCase);
            var opened = nodes.Select(static n => n.Component).OfType<FlowNode_ScreenBase>().SelectMany(Screens).ToHashSet(StringComparer.OrdinalIgnoreCase);
            foreach (string path in content.Trees.Select(static tree => PathOf(tree.File)).Where(path => !opened.Contains(path)).ToArray()) Enter(path);
        }

        public bool Reaches(FlowNode node) => reached.Contains(node);

        private static string PathOf(string file) => Path.ChangeExtension(file, null);

        private static IEnumerable<string> Screens(FlowNode_ScreenBase node) =>
            (node is FlowNode_GUISelect select ? select.AddResourcePath : []).Append(node.ResourcePath).Where(static path => path != "");

        private IEnumerable<FlowNode> LeadsTo(Component button) => button is ButtonEvent sender
            ? sender.events.SelectMany(sent => listeners[sent.eventName])
            : ((Button)button).Clicked.Calls.Select(static call => call.Target).OfType<FlowNode>();

        private void Enter(string path)
        {
            if (!screens.Add(path)) return;
            foreach (var button in buttons[path].Where(IsThere))
                foreach (var node in LeadsTo(button)) Follow(node);
            foreach (var node in beginnings.GetValueOrDefault(path, [])) Follow(node);
        }

        private bool IsThere(Component button)
        {
            for (var part = button.Transform; part is not null; part = part.Parent)
                if (part.GameObject.Get<OnlyWhere>() is { } only && !only.Works.HasFlag(hosting)) return false;
            return true;
        }

        private void Follow(FlowNode node)
        {
            if (!reached.Add(node)) return;
            if (node is FlowNode_ScreenBase opener)
                foreach (string path in Screens(opener)) Enter(path);
            foreach (var link in node.OutputLinks)
                if (link.Dest is { } next) Follow(next);
        }
    }
}
