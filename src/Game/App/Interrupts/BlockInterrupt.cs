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

    public static bool IsBlocked(EType type) => mInstances.Exists(block => block.mType == type || block.mType == EType.ALL);

    public void Destroy()
    {
        if (!mActive) return;
        mActive = false;
        mInstances.Remove(this);
    }
}

[NodeType("BlockInterrupt", DefaultNodeColor)]
[Pin(0, "Destroy", PinTypes.Input)]
[Pin(5, "Create", PinTypes.Input)]
[Pin(10, "OnDestroy", PinTypes.Output)]
[Pin(20, "OnCreate", PinTypes.Output)]
public class FlowNode_BlockInterrupt : FlowNode
{
    public BlockInterrupt.EType Type;
    private BlockInterrupt? mBlock;

    public override void OnActivate(int pinID)
    {
        if (pinID == 5)
        {
            mBlock ??= BlockInterrupt.Create(Type);
            ActivateOutputLinks(20);
        }
        else if (pinID == 0)
        {
            Release();
            ActivateOutputLinks(10);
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
