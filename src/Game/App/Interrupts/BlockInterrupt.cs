/*
 * Keeps a static list of the blocks in force, which IsBlocked searches. A block counts from Create
 * until Destroy, and the list itself keeps it alive, so whoever creates one must destroy it.
 * FlowNode_BlockInterrupt does both for a graph, and lets go of its block when the node is
 * destroyed.
 */
namespace VIDA;

/// <summary>Holds back events that would tear the player out of something, until it is destroyed.</summary>
public sealed class BlockInterrupt
{
    private static readonly List<BlockInterrupt> mInstances = [];

    private readonly EType mType;
    private bool mActive = true;

    private BlockInterrupt(EType type) => mType = type;

    public enum EType
    {
        NOP = 0,
        ALL = 1,
        PHOTON_DISCONNECTED = 2,
        URL_SCHEME_LAUNCH = 3,
        NUM = 4,
    }

    public static BlockInterrupt Create(EType type)
    {
        var block = new BlockInterrupt(type);
        mInstances.Add(block);
        return block;
    }

    /// <summary>
    /// A block of type ALL answers for every type, but not the other way round: with only a
    /// PHOTON_DISCONNECTED block in the list, asking for ALL gives false.
    /// </summary>
    public static bool IsBlocked(EType type) => mInstances.Exists(block => block.mType == type || block.mType == EType.ALL);

    public void Destroy()
    {
        if (!mActive) return;
        mActive = false;
        mInstances.Remove(this);
    }
}

[NodeType("BlockInterrupt", DefaultNodeColor)]
[Pin(PIN_IN_DESTROY, "Destroy", PinTypes.Input)]
[Pin(PIN_IN_CREATE, "Create", PinTypes.Input)]
[Pin(PIN_OUT_DESTROYED, "OnDestroy", PinTypes.Output)]
[Pin(PIN_OUT_CREATED, "OnCreate", PinTypes.Output)]
public class FlowNode_BlockInterrupt : FlowNode
{
    public const int PIN_IN_DESTROY = 0, PIN_IN_CREATE = 5, PIN_OUT_DESTROYED = 10, PIN_OUT_CREATED = 20;

    public BlockInterrupt.EType Type;
    private BlockInterrupt? mBlock;

    public override void OnActivate(int pinID)
    {
        if (pinID == PIN_IN_CREATE)
        {
            // A second Create keeps the block that is there, so one Destroy is enough to lift it.
            // The output fires either way.
            mBlock ??= BlockInterrupt.Create(Type);
            ActivateOutputLinks(PIN_OUT_CREATED);
        }
        else if (pinID == PIN_IN_DESTROY)
        {
            Release();
            ActivateOutputLinks(PIN_OUT_DESTROYED);
        }
    }

    protected override void OnDestroy()
    {
        Release();
        base.OnDestroy();
    }

    private void Release()
    {
        mBlock?.Destroy();
        mBlock = null;
    }
}
