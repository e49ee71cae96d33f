/*
 * Holds a rolled value and derives its quality, its saved form and its stats from the Lottery that
 * the subclass supplies.
 */
namespace VIDA;

/// <summary>A value that a rune rolled.</summary>
public abstract partial class RuneBuffData
{
    public short val;
    public short slot;

    protected abstract RuneLotteryState? Lottery { get; }

    /// <summary>How good the roll was, from above 0 to 1.</summary>
    public float PowerPercentage()
    {
        if (Lottery is not { } lottery || lottery.type == ParamTypes.None) return 0;
        // Both ends count: for 10 to 19 the range is 10, so a 10 gives 0.1 and a 19 gives 1.
        var range = (short)(lottery.lot_max - lottery.lot_min + 1);
        return range == 0 ? 1 : (float)(short)(val - lottery.lot_min + 1) / range;
    }

    /// <summary>
    /// Null without a lottery name, as Deserialize couldn't find the lottery again.
    /// </summary>
    public Json_RuneBuffData? Serialize() =>
        string.IsNullOrEmpty(Lottery?.iname) ? null : new Json_RuneBuffData { iname = Lottery.iname, val = val, slot = slot };

    protected void AddValue(int value, EElement element, ref BaseStatus? add, ref BaseStatus? scale, bool isDraw)
    {
        if (Lottery is { } lottery) RuneUtility.CreateBaseStatus(value, lottery.type, lottery.calc, element, ref add, ref scale, isDraw);
    }
}
