/*
 * Draws a whole number from 0 up to but not including DivValue, compares it with CompareValue and
 * fires the outputs that hold. The result is static, so CompareLastResult on one node judges the
 * number that the latest draw of any such node left, or 0 before the first draw.
 */
using Jx;

namespace VIDA;

/// <summary>Draws a number and fires every output whose comparison holds.</summary>
[NodeType("Common/Random", DefaultNodeColor)]
[Pin(PIN_IN_DRAW, "Do", PinTypes.Input, 100)]
[Pin(PIN_IN_COMPARE_LAST, "CompareLastResult", PinTypes.Input, 101)]
[Pin(PIN_OUT_EQUAL, "== CompareValue", PinTypes.Output, 1000)]
[Pin(PIN_OUT_UNEQUAL, "!= CompareValue", PinTypes.Output, 1001)]
[Pin(PIN_OUT_LESS, "< CompareValue", PinTypes.Output, 1002)]
[Pin(PIN_OUT_AT_MOST, "<= CompareValue", PinTypes.Output, 1003)]
[Pin(PIN_OUT_MORE, "> CompareValue", PinTypes.Output, 1004)]
[Pin(PIN_OUT_AT_LEAST, ">= CompareValue", PinTypes.Output, 1005)]
public class FlowNode_Random : FlowNode
{
    public const int PIN_IN_DRAW = 100, PIN_IN_COMPARE_LAST = 101;
    public const int PIN_OUT_EQUAL = 1000, PIN_OUT_UNEQUAL = 1001, PIN_OUT_LESS = 1002, PIN_OUT_AT_MOST = 1003, PIN_OUT_MORE = 1004;
    public const int PIN_OUT_AT_LEAST = 1005;

    private static uint sLastResult; // shared, so that one node can draw and others look

    /// <summary>The draw lies below it.</summary>
    public int DivValue = 100;
    public int CompareValue = 50;
    private RandXorshift? mRand;

    public override void OnActivate(int pinID)
    {
        if (pinID is not (PIN_IN_DRAW or PIN_IN_COMPARE_LAST)) return;
        if (pinID == PIN_IN_DRAW)
        {
            // The generator is made and seeded at the node's first draw, then kept, so later draws
            // continue its series.
            if (mRand is null)
            {
                mRand = new RandXorshift("fnr");
                mRand.Seed((uint)DateTime.Now.Ticks);
            }
            // A DivValue of zero or less counts as 1, which avoids a division by zero and gives 0.
            sLastResult = mRand.Get() % (uint)Math.Max(1, DivValue);
        }
        // Compared as long, which holds both a large uint and a negative CompareValue. The outcome
        // is kept in a local, so a linked node that draws again cannot change the tests below.
        int order = ((long)sLastResult).CompareTo(CompareValue);
        // With a CompareValue of 50, a draw of 50 fires ==, <= and >=, while 20 fires !=, < and
        // <=, in that order.
        ActivateOutputLinks(order == 0 ? PIN_OUT_EQUAL : PIN_OUT_UNEQUAL);
        if (order < 0) ActivateOutputLinks(PIN_OUT_LESS);
        if (order <= 0) ActivateOutputLinks(PIN_OUT_AT_MOST);
        if (order > 0) ActivateOutputLinks(PIN_OUT_MORE);
        if (order >= 0) ActivateOutputLinks(PIN_OUT_AT_LEAST);
    }
}
