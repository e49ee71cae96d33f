namespace Content.Shops;

/// <summary>Keepers speak to whoever comes in.</summary>
internal static class Keepers
{
    private const float Undecided = 30;

    /// <summary>A greeting, for which some days have words of their own, and the time of day for whoever can't decide. Answers the voice, which may say more.</summary>
    public static FlowNode_ShopVoice2 Speaks(this Component room, FlowNode_ShopVoice2.EType house)
    {
        var (start, occasion, voice) = (room.Node<FlowNode_Startup>(), room.Node<FlowNode_ShopVoice2>(), room.Node<FlowNode_ShopVoice2>());
        start.Link(room.Node<FlowNode_ShopVoice2>(n => n.Type = house), FlowNode_ShopVoice2.SetHouse)
            .Link("Out", occasion, FlowNode_ShopVoice2.Occasion).Link("NotPlayed", voice, FlowNode_ShopVoice2.Greeting);
        start.Link(room.Node<FlowNode_ShopVoice2>(static n => n.WaitSecAfterPlayEnd = Undecided), FlowNode_ShopVoice2.Silence).Link("Out", voice, FlowNode_ShopVoice2.TimeOfDay);
        return voice;
    }

    /// <summary>The same for a tent, which may stand before a shop: whoever leaves it hears that shop's keeper again.</summary>
    public static void SpeaksInTent(this Component screen)
    {
        var voice = screen.Speaks(FlowNode_ShopVoice2.EType.yadoya);
        var leaving = screen.Event(screen.GameObject.Name.ToUpperInvariant() + "_CLOSED");
        leaving.Link("Triggered", voice, FlowNode_ShopVoice2.Farewell);
        leaving.Link("Triggered", screen.Node<FlowNode_ShopVoice2>(static n => n.Type = FlowNode_ShopVoice2.EType.shop), FlowNode_ShopVoice2.SetHouse);
    }
}
