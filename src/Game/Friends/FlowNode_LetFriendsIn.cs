namespace VIDA;

/// <summary>Opens the player's game to friends elsewhere, and says how they come in or what stands in the way.</summary>
[NodeType("System/LetFriendsIn")]
[Pin(1, "Open", PinTypes.Input)]
public class FlowNode_LetFriendsIn : FlowNode
{
    /// <summary>Put in by the program around the client, which runs the server. Answers what the player must know.</summary>
    public static Func<string>? Opens { get; set; }

    public override void OnActivate(int pinID)
    {
        if (pinID == 1 && Opens is { } opens) UIUtility.SystemMessage(opens(), null);
    }
}
