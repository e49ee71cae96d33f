namespace VIDA;

/// <summary>
/// A node of a screen's graph. Something activates it on an input pin; when its work is done, at once or frames later, it
/// fires an output pin, which activates the linked nodes. Activation is a plain nested call. A node is disabled unless its
/// work spans frames, so "enabled" means "busy".
/// </summary>
public abstract partial class FlowNode : Component
{
    public const int DefaultNodeColor = 0x007FE5;
    public const int ListenerNodeColor = 0x00E57F;
    public const int NativeNodeColor = 0xFF9600;

    [Stored] private string[] mLastKnownSimpleLines = [];
    [Stored] private string[] mLastKnownDetailedLines = [];

    /// <summary>Outgoing links, in the order in which they are followed.</summary>
    public Link[] OutputLinks = [];

    public void Activate(int pinID) => OnActivate(pinID);

    /// <summary>The node's reaction to an input pin. Numbers it doesn't know do nothing.</summary>
    public abstract void OnActivate(int pinID);

    /// <summary>Follows the links of an output, each to its end before the next.</summary>
    public void ActivateOutputLinks(int pinID)
    {
        // Read anew at each step: a destination may add links that belong to this same walk.
        for (int i = 0; i < OutputLinks.Length; i++)
        {
            var link = OutputLinks[i];
            if (link.SrcPinID == pinID && link.Dest) link.Dest!.OnActivate(link.DestPinID);
        }
    }

    protected override void Awake() => Enabled = false;

    protected override void OnDestroy()
    {
    }

    /// <summary>Pins that depend on the node's settings rather than on its class.</summary>
    public virtual Pin[] GetDynamicPins() => [];
}
