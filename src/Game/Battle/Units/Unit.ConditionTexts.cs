namespace VIDA;

public partial class Unit
{
    // States that are shown like conditions.
    private static readonly string[] OtherStates = ["SHIELD", "FORCED_TARGETING", "BE_FORCED_TARGETED", "PROTECT", "GUARD"];

    /// <summary>Text keys of the names of all conditions, by their bits, then of the states that are shown like them.</summary>
    public static readonly string[] StrNameUnitConds = ConditionKeys("quest.BUD_COND_");
    public static readonly string[] StrDescUnitConds = ConditionKeys("quest.BUD_COND_DESC_");

    /// <summary>The place of a single condition in these lists, and among icons for them.</summary>
    public static int CondIndexOf(EUnitCondition condition) => BitOperations.TrailingZeroCount((ulong)condition);

    private static string[] ConditionKeys(string start) =>
        [.. Enum.GetNames<EUnitCondition>().Concat(OtherStates).Select(name => start + name.ToUpperInvariant())];
}
