using Jx;

namespace VIDA;

/// <summary>Draws a number and fires every output whose comparison holds.</summary>
[NodeType("Common/Random", DefaultNodeColor)]
[Pin(100, "Do", PinTypes.Input, 100)]
[Pin(101, "CompareLastResult", PinTypes.Input, 101)]
[Pin(1000, "== CompareValue", PinTypes.Output, 1000)]
[Pin(1001, "!= CompareValue", PinTypes.Output, 1001)]
[Pin(1002, "< CompareValue", PinTypes.Output, 1002)]
[Pin(1003, "<= CompareValue", PinTypes.Output, 1003)]
[Pin(1004, "> CompareValue", PinTypes.Output, 1004)]
[Pin(1005, ">= CompareValue", PinTypes.Output, 1005)]
public class FlowNode_Random : FlowNode
{
    private static uint sLastResult; // shared, so that one node can draw and others look

    /// <summary>The draw lies below it.</summary>
    public int DivValue = 100;
    public int CompareValue = 50;
    private RandXorshift? mRand;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (100 or 101)) return;
        if (pinID == 100)
        {
            if (mRand is null)
            {
                mRand = new RandXorshift("fnr");
                mRand.Seed((uint)DateTime.Now.Ticks);
            }
            sLastResult = mRand.Get() % (uint)Math.Max(1, DivValue);
        }
        int order = ((long)sLastResult).CompareTo(CompareValue);
        ActivateOutputLinks(order == 0 ? 1000 : 1001);
        if (order < 0) ActivateOutputLinks(1002);
        if (order <= 0) ActivateOutputLinks(1003);
        if (order > 0) ActivateOutputLinks(1004);
        if (order >= 0) ActivateOutputLinks(1005);
    }
}
