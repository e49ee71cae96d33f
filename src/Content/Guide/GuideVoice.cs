namespace Content.Guide;

/// <summary>Where the guide says a word as the player comes in. The numbers are inputs of the node that speaks.</summary>
internal enum Greeting { Party = 103, Units, Kiln, Presents, Bag, Help, Options, Invitations, LevelUp }

/// <summary>The guide's voice, with which he greets in many rooms, and passes the time when nothing happens in town.</summary>
internal static class GuideVoice
{
    public static void Greets(this EngineObject screen, Greeting room) =>
        screen.Node<FlowNode_Startup>().Link(screen.Node<FlowNode_NaviVoice>(), (int)room);

    /// <param name="rested">Fires when the player is at home and has been told everything.</param>
    /// <param name="leaves">Fires when the player goes.</param>
    public static void PassesTheTime(FlowNode pins, PinRef rested, PinRef leaves)
    {
        var voice = pins.Link(rested, pins.Node<FlowNode_NaviVoice>(), FlowNode_NaviVoice.IdleOn);
        pins.Link(leaves, voice, FlowNode_NaviVoice.IdleOff);
    }

    public static void CanBeSwitchedOff(EngineObject window, Toggle toggle)
    {
        const int on = 1, off = 2, ask = 3, isOn = 11, isOff = 12;
        var shows = window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_OptionNaviVoice>(), ask);
        var mark = window.Node<FlowNode_ToggleChange>(n => n.Target = toggle);
        shows.Link(isOn, mark, on);
        shows.Link(isOff, mark, off);
        toggle.Click("OPTIONS_GUIDE");
        var turns = window.Event("OPTIONS_GUIDE").Link(window.Node<FlowNode_OptionNaviVoice>(), ask);
        turns.Link(isOn, turns, off);
        turns.Link(isOff, turns, on);
    }
}
