namespace Content.Kit;

/// <summary>Links that many screens need.</summary>
public static class Wiring
{
    /// <summary>The button sends what a field holds, as Enter does, and rests while that is nothing.</summary>
    public static T Sends<T>(this T button, VIDA_InputField field) where T : Button
    {
        (field.Sender, button.GameObject.Add<UIValidator>().Input) = (button, field);
        return button;
    }

    /// <summary>Lets a button work an input of a node in its own template.</summary>
    public static T Leads<T>(this T button, FlowNode to, PinRef input = default) where T : Button => button.Click(to.Activate, input.Of(to, PinTypes.Input));

    /// <summary>The button leaves a window by one of its exits.</summary>
    public static T Leaves<T>(this T button, Component window, string exit = "Closed") where T : Button => button.Leads(window.Exit(exit));

    /// <summary>An output shows or hides a part. The answer's output 1 follows.</summary>
    public static FlowNode_ToggleGameObject Switches(this FlowNode from, PinRef output, Component part, bool on) =>
        from.Link(output, from.Node<FlowNode_ToggleGameObject>(n => n.Target = part.GameObject), on ? "Enable" : "Disable");

    /// <summary>Shows a part only where it works. What else shows or hides something belongs on another object.</summary>
    public static T Only<T>(this T part, Hosting where) where T : Component
    {
        part.GameObject.Add<OnlyWhere>().Works = where;
        return part;
    }

    /// <summary>Begins what a screen does as soon as it is there.</summary>
    public static FlowNode_Startup AtStart(this Component on) => on.Node<FlowNode_Startup>();

    /// <summary>Begins a room in which units wear outfits of their own.</summary>
    public static FlowNode AtDressedStart(this Component on, FlowNode next) => on.AtStart().Dressed(default, next);

    /// <summary>
    /// Goes on when units can be shown in such outfits. These only name cards and runes, which the game doesn't know before somebody asks for them:
    /// without these the crew would stand there, and fight, undressed.
    /// </summary>
    public static FlowNode Dressed(this FlowNode from, PinRef output, FlowNode next, PinRef input = default) =>
        from.Link(output, from.Node<FlowNode_ReqConceptCard>()).Link(FlowNode_ReqConceptCard.PIN_OUT_FETCHED, from.Node<FlowNode_ReqRune>())
            .Link(RuneRequestNode.PIN_OUT_SUCCESS, next, input);

    /// <summary>
    /// Opens the screen on which such a party is formed. Windows with a priority lie below those without: the party's list of units comes between it and
    /// the dialogs.
    /// </summary>
    public static FlowNode_PartyWindow PartyWindow(this EngineObject on, PartyWindow2.EditPartyTypes type)
    {
        var party = on.Node<FlowNode_PartyWindow>();
        (party.PartyType, party.Modal) = (type, true);
        (party.OverridePriority, party.Priority) = (true, 10);
        return party;
    }

    /// <summary>Tells those who count that somebody has come this far. <see cref="AnalyticsManager"/> lists the steps.</summary>
    public static FlowNode_AnalyticsTracker Reports(this EngineObject on, string step) => on.Node<FlowNode_AnalyticsTracker>(n => n._trackingTag = step);

    public static void Removes(this FlowNode from, PinRef output, Component part) =>
        from.Link(output, from.Node<FlowNode_DestroyObject>(n => n.Target = part.GameObject));

    /// <summary>Has a button raise an event, and answers the node that hears it.</summary>
    public static FlowNode_ButtonEvent Heard(this Selectable button, Component by, string name)
    {
        button.Click(name);
        return by.Event(name);
    }

    /// <summary>An event's name for a piece that several trees have, so that none of them hears another's buttons.</summary>
    public static string Own(this Component piece, string name) => piece.Transform.Parent is { } parent ? parent.Own(name) : $"{name}_{piece.GameObject.Name}";

    /// <summary>The button by which a window that asks something leaves as agreed.</summary>
    public static VIDA_Button Agrees(this VIDA_Button button, Component window)
    {
        button.Heard(window, window.GameObject.Name.ToUpperInvariant() + "_AGREED").Link(window.Exit("Agreed"));
        return button;
    }

    /// <summary>Lays a screen or window over all of another, hidden until its time comes.</summary>
    public static T Over<T>(this T part, Component top, bool shown = false) where T : Component
    {
        part.Transform.SetParent(top.Transform, false);
        return shown ? part : part.Hidden();
    }
}
