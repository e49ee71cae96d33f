using System.Reflection;

namespace Content.Tool;

/// <summary>
/// Builds flow graphs. All receivers may be an object or one of its components; nodes go to that object. <c>Link</c> answers
/// the node that it leads to, so that a chain reads as one line.
/// </summary>
public static class Graph
{
    // Above the numbers of all pins that such nodes have themselves.
    private const int FirstSubPin = 300;

    private static readonly List<(FlowNode_ExternalLink Host, string Path)> Hosts = [];

    /// <summary>Adds a node and fills it.</summary>
    public static T Node<T>(this EngineObject on, Action<T>? fill = null) where T : FlowNode
    {
        var node = ObjectOf(on).Add<T>();
        fill?.Invoke(node);
        return node;
    }

    /// <summary>Leads from an output of this node to an input of another, which needs no name if it is the only one.</summary>
    public static T Link<T>(this FlowNode from, PinRef output, T to, PinRef input = default) where T : FlowNode
    {
        from.OutputLinks =
        [
            .. from.OutputLinks,
            new FlowNode.Link { Dest = to, SrcPinID = output.Of(from, PinTypes.Output), DestPinID = input.Of(to, PinTypes.Input) },
        ];
        return to;
    }

    /// <summary>The same from the one output that this node has.</summary>
    public static T Link<T>(this FlowNode from, T to, PinRef input = default) where T : FlowNode => from.Link(default(PinRef), to, input);

    /// <summary>The same from several outputs.</summary>
    public static T Link<T>(this FlowNode from, PinRef[] outputs, T to, PinRef input = default) where T : FlowNode
    {
        foreach (var output in outputs) from.Link(output, to, input);
        return to;
    }

    /// <summary>The node that stands for a screen's own component.</summary>
    public static FlowNode_GameObject Pins(this Component screen) =>
        Existing<FlowNode_GameObject>(screen, n => n.Target == screen) ?? screen.Node<FlowNode_GameObject>(n => n.Target = screen);

    /// <summary>The way into this template, by name.</summary>
    public static FlowNode_Input Entry(this EngineObject template, string name) =>
        Existing<FlowNode_Input>(template, n => n.PinName == name) ?? template.Node<FlowNode_Input>(n => n.PinName = name);

    /// <summary>The way out of this template, by name.</summary>
    public static FlowNode_Output Exit(this EngineObject template, string name) =>
        Existing<FlowNode_Output>(template, n => n.PinName == name) ?? template.Node<FlowNode_Output>(n => n.PinName = name);

    /// <summary>
    /// Hears a button's event. The whole program shares these names, so one that the code doesn't give begins with the screen's.
    /// </summary>
    public static FlowNode_ButtonEvent Event(this EngineObject on, string name) =>
        Existing<FlowNode_ButtonEvent>(on, n => n.EventName == name) ?? on.Node<FlowNode_ButtonEvent>(n => n.EventName = name);

    /// <summary>Hears an event of that name that is raised on this object or above it.</summary>
    public static FlowNode_LocalEvent Local(this EngineObject on, string name) => on.Node<FlowNode_LocalEvent>(n => n.EventName = name);

    /// <summary>Hears a global event, wherever it is raised.</summary>
    public static FlowNode_GlobalEvent Hearing(this EngineObject on, string name) => on.Node<FlowNode_GlobalEvent>(n => n.EventName = name);

    /// <summary>Its input 100 raises a global event.</summary>
    public static FlowNode_TriggerGlobalEvent Raising(this EngineObject on, string name) => on.Node<FlowNode_TriggerGlobalEvent>(n => n.EventName = name);

    /// <summary>Its input 100 shows anew what this screen shows of the game's values.</summary>
    public static FlowNode_UpdateParameter Updates(this EngineObject screen) => screen.Node<FlowNode_UpdateParameter>(n => n.Target = ObjectOf(screen));

    /// <summary>
    /// A window with a text, over everything. Input 10 opens it; output 1 follows when the player has read it. Each has a node of its own, since
    /// something else may follow the same words.
    /// </summary>
    public static FlowNode_EmbedSystemMessage Message(this EngineObject on, string text) => on.Node<FlowNode_EmbedSystemMessage>(n => n.m_Msg = text);

    /// <summary>
    /// Says that these answers of a request lead nowhere on purpose. The baker refuses answers that were just forgotten, also those that
    /// a request gets later.
    /// </summary>
    public static T Ignores<T>(this T request, params PinRef[] outputs) where T : FlowNode_Network
    {
        LostAnswers.Allow(request, Array.ConvertAll(outputs, output => output.Of(request, PinTypes.Output)));
        return request;
    }

    /// <summary>Gives the node that opens a template pins for its entries and exits.</summary>
    public static T SubPins<T>(this T host, Func<GameObject> template, params string[] pins) where T : FlowNode_ExternalLink
    {
        string path = template.Method.GetCustomAttribute<TreeAttribute>()?.Path ??
                      throw new ArgumentException($"{template.Method.Name} is not marked as a tree.");
        if (host is FlowNode_ScreenBase { ResourcePath: "" } screen) screen.ResourcePath = path;
        host.SubPins = [.. pins.Select(static (name, i) => new FlowNode_ExternalLink.PinData { PinID = FirstSubPin + i, PinName = name })];
        Hosts.Add((host, path));
        return host;
    }

    /// <summary>
    /// Finds out which of the pins are entries and which are exits. Screens open each other, so this waits until all are built.
    /// </summary>
    internal static void Connect(IReadOnlyDictionary<string, GameObject> templates, Action<string> problem)
    {
        foreach (var (host, path) in Hosts)
        {
            var top = templates.GetValueOrDefault(path);
            for (int i = 0; i < host.SubPins.Length; i++)
            {
                ref var pin = ref host.SubPins[i];
                string name = pin.PinName;
                if (top is not null && Existing<FlowNode_Input>(top, n => n.PinName == name) is not null) pin.PinType = PinTypes.Input;
                else if (top is not null && Existing<FlowNode_Output>(top, n => n.PinName == name) is not null) pin.PinType = PinTypes.Output;
                else problem($"{host} expects {path} to have an entry or exit {name}.");
            }
        }
        Hosts.Clear();
    }

    private static T? Existing<T>(EngineObject on, Func<T, bool> match) where T : FlowNode =>
        ObjectOf(on).GetAll<T>().FirstOrDefault(match);

    private static GameObject ObjectOf(EngineObject on) => on as GameObject ?? ((Component)on).GameObject;
}
