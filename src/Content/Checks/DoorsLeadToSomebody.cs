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
        var ways = new Ways(content);
        foreach (var hosting in new[] { Hosting.Operated, Hosting.Alone, Hosting.Open, Hosting.AtFriends })
        {
            var walk = new Walk(ways, hosting);
            foreach (var (file, node) in content.All<FlowNode>())
            {
                if (node.GetType().GetCustomAttribute<ReachesOnly>() is { } only && !only.Works.HasFlag(hosting) && walk.Reaches(node))
                    report.Error(file, node, $"is offered where the server is {hosting}, and reaches nobody there");
            }
        }
    }

    private static IEnumerable<string> OpenedBy(FlowNode_ScreenBase node) =>
        (node is FlowNode_GUISelect select ? select.AddResourcePath : []).Append(node.ResourcePath).Where(static path => path != "");

    /// <summary>What there is on each screen, and where it leads, whatever the server is.</summary>
    private sealed class Ways
    {
        private static readonly StringComparer SamePath = StringComparer.OrdinalIgnoreCase;

        private readonly ILookup<string, FlowNode_ButtonEvent> listeners;

        public Ways(BakedContent content)
        {
            (string Screen, FlowNode Node)[] nodes = [.. content.All<FlowNode>().Select(static node => (PathOf(node.File), node.Component))];
            listeners = content.All<FlowNode_ButtonEvent>().ToLookup(static node => node.Component.EventName, static node => node.Component);
            Buttons = On<Button>(content).Concat(On<ButtonEvent>(content)).ToLookup(static button => button.Screen, static button => button.Part, SamePath);
            Beginnings = FindBeginnings(nodes);
            Entrances = [.. content.Trees.Select(static tree => PathOf(tree.File)).Except(nodes.Select(static node => node.Node).OfType<FlowNode_ScreenBase>().SelectMany(OpenedBy), SamePath)];
        }

        /// <summary>By the screen on which they are.</summary>
        public ILookup<string, Component> Buttons { get; }

        /// <summary>Nodes to which no button and no other node leads, by their screen. Code starts them as soon as that is there.</summary>
        public ILookup<string, FlowNode> Beginnings { get; }

        /// <summary>Screens that no other opens.</summary>
        public string[] Entrances { get; }

        public IEnumerable<FlowNode> From(Component button) => button is ButtonEvent sender
            ? sender.events.SelectMany(sent => listeners[sent.eventName])
            : ((Button)button).Clicked.Calls.Select(static call => call.Target).OfType<FlowNode>();

        private static string PathOf(string file) => Path.ChangeExtension(file, null);

        private static IEnumerable<(string Screen, Component Part)> On<T>(BakedContent content) where T : Component =>
            content.All<T>().Select(static part => (PathOf(part.File), (Component)part.Component));

        private ILookup<string, FlowNode> FindBeginnings((string Screen, FlowNode Node)[] nodes)
        {
            var led = nodes.SelectMany(static node => node.Node.OutputLinks).Select(static link => link.Dest).OfType<FlowNode>()
                .Concat(Buttons.SelectMany(static screen => screen).SelectMany(From)).ToHashSet<FlowNode>(ReferenceEqualityComparer.Instance);
            return nodes.Where(node => !led.Contains(node.Node) || node.Node is FlowNode_GameObject).ToLookup(static node => node.Screen, static node => node.Node, SamePath);
        }
    }

    /// <summary>Where a player can get on such a server.</summary>
    private sealed class Walk
    {
        private readonly HashSet<FlowNode> reached = new(ReferenceEqualityComparer.Instance);
        private readonly HashSet<string> screens = new(StringComparer.OrdinalIgnoreCase);
        private readonly Ways ways;
        private readonly Hosting hosting;

        public Walk(Ways ways, Hosting hosting)
        {
            this.ways = ways;
            this.hosting = hosting;
            Array.ForEach(ways.Entrances, Enter);
        }

        public bool Reaches(FlowNode node) => reached.Contains(node);

        private void Enter(string screen)
        {
            if (!screens.Add(screen)) return;
            foreach (var node in ways.Buttons[screen].Where(IsThere).SelectMany(ways.From).Concat(ways.Beginnings[screen])) Follow(node);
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
                foreach (string path in OpenedBy(opener)) Enter(path);
            foreach (var link in node.OutputLinks)
                if (link.Dest is { } next) Follow(next);
        }
    }
}
