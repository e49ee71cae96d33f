/*
 * Passes the current shop's type through the graph in GlobalVars.ShopType and handles two side
 * jobs of the shop scenes. FlowNode_SetShopType turns the input pin it was called on into a type
 * and stores it; FlowNode_GetShopType reads that type later and leaves by the matching output.
 * Both use the same pin table, the second through PinOf, so the pin numbers on the two nodes have
 * to agree. FlowNode_LoadShopBG copies a backdrop under a parent, and the last node clears the
 * player's flag for the surprise shop.
 */
namespace VIDA;

[NodeType("System/Shop/SetShopType", DefaultNodeColor)]
[Pin(1, "Success", PinTypes.Output, 1)]
[Pin(100, "Normal", PinTypes.Input, 100)]
[Pin(101, "Tabi", PinTypes.Input, 101)]
[Pin(102, "Kimagure", PinTypes.Input, 102)]
[Pin(103, "Monozuki", PinTypes.Input, 103)]
[Pin(104, "Arena", PinTypes.Input, 104)]
[Pin(105, "Tour", PinTypes.Input, 105)]
[Pin(106, "Multi", PinTypes.Input, 106)]
[Pin(107, "AwakePiece", PinTypes.Input, 107)]
[Pin(108, "Artifact", PinTypes.Input, 108)]
[Pin(109, "Limited", PinTypes.Input, 109)]
[Pin(110, "Gurrilla", PinTypes.Input, 110)]
[Pin(PIN_IN_SHOP_PORT, "Port", PinTypes.Input, 111)]
[Pin(PIN_IN_SHOP_DUEL, "Duel", PinTypes.Input, 112)]
[Pin(113, "Event", PinTypes.Input, 113)]
[Pin(Kakera, "Kakera", PinTypes.Input, 211)]
public class FlowNode_SetShopType : FlowNode
{
    public const int PIN_IN_SHOP_PORT = 111, PIN_IN_SHOP_DUEL = 112;

    private const int First = 100, Kakera = 211;

    /// <summary>
    /// The place in this table is the pin number less First, so Event at place 13 belongs to pin
    /// 113. A type put in the middle would shift the later ones away from the pins declared above.
    /// Kakera stands outside the run and is handled by itself.
    /// </summary>
    private static readonly EShopType[] ByPin =
    [
        EShopType.Normal, EShopType.Tabi, EShopType.Kimagure, EShopType.Monozuki, EShopType.Arena, EShopType.Tour, EShopType.Multi,
        EShopType.AwakePiece, EShopType.Artifact, EShopType.Limited, EShopType.Guerrilla, EShopType.Port, EShopType.Duel, EShopType.Event,
    ];

    /// <summary>
    /// IndexOf gives -1 for a type that is not in the table, and Max lifts that to 0, so such a
    /// type answers with pin 100, Normal.
    /// </summary>
    public static int PinOf(EShopType type) => type == EShopType.Kakera ? Kakera : First + Math.Max(Array.IndexOf(ByPin, type), 0);

    public override void OnActivate(int pinID)
    {
        // Pin 112 gives place 12, Duel. A pin outside the table gives the enum's zero value
        // instead of throwing.
        GlobalVars.ShopType = pinID == Kakera ? EShopType.Kakera : ByPin.ElementAtOrDefault(pinID - First);
        Enabled = false;
        // The type is stored in either case; Success fires only once the lowest bit of the
        // tutorial flags is set.
        if ((GameManager.Instance.Player.TutorialFlags & 1) != 0) ActivateOutputLinks(1);
    }
}

[NodeType("System/Shop/GetShopType", DefaultNodeColor)]
[Pin(1, "Test", PinTypes.Input, 1)]
[Pin(100, "Normal", PinTypes.Output, 100)]
[Pin(101, "Tabi", PinTypes.Output, 101)]
[Pin(102, "Kimagure", PinTypes.Output, 102)]
[Pin(103, "Monozuki", PinTypes.Output, 103)]
[Pin(104, "Arena", PinTypes.Output, 104)]
[Pin(105, "Tour", PinTypes.Output, 105)]
[Pin(106, "Multi", PinTypes.Output, 106)]
[Pin(107, "AwakePiece", PinTypes.Output, 107)]
[Pin(108, "Artifact", PinTypes.Output, 108)]
[Pin(109, "Limited", PinTypes.Output, 109)]
[Pin(PIN_OUT_SHOP_PORT, "Port", PinTypes.Output, 111)]
[Pin(113, "Event", PinTypes.Output, 113)]
[Pin(211, "Kakera", PinTypes.Output, 211)]
public class FlowNode_GetShopType : FlowNode
{
    public const int PIN_OUT_SHOP_PORT = 111;

    public override void OnActivate(int pinID)
    {
        var type = GlobalVars.ShopType;
        // This node declares no outputs 110 and 112, so Guerrilla and Duel leave by Normal.
        if (pinID == 1) ActivateOutputLinks(FlowNode_SetShopType.PinOf(type is EShopType.Guerrilla or EShopType.Duel ? EShopType.Normal : type));
    }
}

/// <summary>Puts a backdrop in place: a named one, or that of the part of the world where the player is.</summary>
[NodeType("Shop/LoadShopBG", DefaultNodeColor)]
[Pin(0, "Load", PinTypes.Input, 0)]
[Pin(1, "Done", PinTypes.Output, 1)]
public class FlowNode_LoadShopBG : FlowNode
{
    public Sources Type;
    /// <summary>
    /// Read in two ways: as the resource's name for DirectResourcePath, as the name of a
    /// SectionParam field for SectionParamMemberName. The other sources ignore it.
    /// </summary>
    public string TypeString = "";
    public string BasePath = "ShopBG";
    public Transform? Parent;
    public bool WorldPositionStays;

    public enum Sources
    {
        SectionParamBar = 0,
        SectionParamShop = 1,
        SectionParamInn = 2,
        DirectResourcePath = 3,
        SectionParamMemberName = 4,
    }

    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        // With no parent, no name or no asset nothing is placed, yet Done still fires below, so
        // the graph goes on. An empty BasePath uses the name alone; otherwise "x" is loaded as
        // "ShopBG/x".
        if (Parent && Backdrop() is { } name && AssetManager.Load<GameObject>(BasePath == "" ? name : $"{BasePath}/{name}").OrNull() is { } template)
            Objects.Copy(template).Transform.SetParent(Parent, WorldPositionStays);
        ActivateOutputLinks(1);
    }

    /// <summary>
    /// The direct path is settled before the section is asked for, so it works without one. The
    /// member lookup finds public fields only, and an unknown name or a value that is no string
    /// gives null.
    /// </summary>
    private string? Backdrop() => Type == Sources.DirectResourcePath ? TypeString
        : GameManager.Instance.GetCurrentSectionParam() is not { } section ? null
        : Type switch
        {
            Sources.SectionParamBar => section.bar,
            Sources.SectionParamShop => section.shop,
            Sources.SectionParamInn => section.inn,
            Sources.SectionParamMemberName => typeof(SectionParam).GetField(TypeString)?.GetValue(section) as string,
            _ => null,
        };
}

[NodeType("System/Shop/ResetGuerrillaShopStartedFlag", DefaultNodeColor)]
[Pin(0, "Reset", PinTypes.Input, 0)]
[Pin(1000, "Exit", PinTypes.Output, 1000)]
public class FlowNode_ResetGuerrillaShopStartedFlag : FlowNode
{
    public override void OnActivate(int pinID)
    {
        if (pinID != 0) return;
        GameManager.Instance.Player.IsGuerrillaShopStarted = false;
        ActivateOutputLinks(1000);
    }
}
