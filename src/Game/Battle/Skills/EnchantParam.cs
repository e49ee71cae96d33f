/*
 * Keeps one short for each EnchantTypes member in the values of its StatusBlock. The same entry
 * can be reached by type, by a named property or, for some, by a condition flag. For a flag,
 * HasEntry turns the single set bit into its position and checks it against ConditionsWithEntry.
 * That mask covers positions 0 to 12, 16 to 24 and 41 to 44, so these entries must stay at the bit
 * numbers of their flags.
 */
using System.Numerics;

namespace VIDA;

/// <summary>How well a unit inflicts, or withstands, each condition and each special kind of attack.</summary>
public partial class EnchantParam() : StatusBlock<EnchantParam>(MAX_ENCHANT)
{
    /// <summary>
    /// Sizes the block, so a new member of EnchantTypes adds an entry; its number must follow on
    /// without a gap to stay in range.
    /// </summary>
    public static readonly int MAX_ENCHANT = Enum.GetNames<EnchantTypes>().Length;
    /// <summary>
    /// Both tables are indexed by the number of the type, like values.
    /// </summary>
    public static readonly ParamTypes[] ConvertAssistParamTypes = ParamTypesOf<EnchantTypes>("Assist_");
    public static readonly ParamTypes[] ConvertResistParamTypes = ParamTypesOf<EnchantTypes>("Resist_");

    // The conditions that have an entry stand at the bit number of their flag.
    private const ulong ConditionsWithEntry = 0b1_1110_0000_0000_0000_0001_1111_1111_0001_1111_1111_1111;

    /// <summary>
    /// Reaches all entries, also those that have no condition flag.
    /// </summary>
    public short this[EnchantTypes type] { get => values[(int)type]; set => values[(int)type] = value; }

    /// <summary>The entry of a condition; a condition without one reads 0 and ignores what is written.</summary>
    public short this[EUnitCondition condition]
    {
        // The index may be used only when HasEntry gives true; for no flag at all it would be 64,
        // beyond the end.
        get => HasEntry(condition, out var index) ? values[index] : (short)0;
        set
        {
            if (HasEntry(condition, out var index)) values[index] = value;
        }
    }

    /// <summary>
    /// The fixed positions below must agree with the numbers in EnchantTypes, or a name and its
    /// type would reach different entries.
    /// </summary>
    public short poison { get => values[0]; set => values[0] = value; }
    public short paralyse { get => values[1]; set => values[1] = value; }
    public short stun { get => values[2]; set => values[2] = value; }
    public short sleep { get => values[3]; set => values[3] = value; }
    public short charm { get => values[4]; set => values[4] = value; }
    public short stone { get => values[5]; set => values[5] = value; }
    public short blind { get => values[6]; set => values[6] = value; }
    public short notskl { get => values[7]; set => values[7] = value; }
    public short notmov { get => values[8]; set => values[8] = value; }
    public short notatk { get => values[9]; set => values[9] = value; }
    public short zombie { get => values[10]; set => values[10] = value; }
    public short death { get => values[11]; set => values[11] = value; }
    public short berserk { get => values[12]; set => values[12] = value; }
    /// <summary>
    /// Positions 13 to 15 are not in the mask: a condition whose flag is bit 13 reads 0 and not
    /// this value.
    /// </summary>
    public short knockback { get => values[13]; set => values[13] = value; }
    public short resist_buff { get => values[14]; set => values[14] = value; }
    public short resist_debuff { get => values[15]; set => values[15] = value; }
    /// <summary>
    /// From here to notheal, 16 to 24, the condition indexer works again.
    /// </summary>
    public short stop { get => values[16]; set => values[16] = value; }
    public short fast { get => values[17]; set => values[17] = value; }
    public short slow { get => values[18]; set => values[18] = value; }
    public short auto_heal { get => values[19]; set => values[19] = value; }
    public short donsoku { get => values[20]; set => values[20] = value; }
    public short rage { get => values[21]; set => values[21] = value; }
    public short good_sleep { get => values[22]; set => values[22] = value; }
    public short auto_jewel { get => values[23]; set => values[23] = value; }
    public short notheal { get => values[24]; set => values[24] = value; }
    /// <summary>
    /// Positions 25 to 40 are outside the mask, so they are reached by name or by type.
    /// </summary>
    public short single_attack { get => values[25]; set => values[25] = value; }
    public short area_attack { get => values[26]; set => values[26] = value; }
    public short dec_ct { get => values[27]; set => values[27] = value; }
    public short inc_ct { get => values[28]; set => values[28] = value; }
    /// <summary>
    /// The six elements follow the order of EElement without None, at 28 plus the element's number:
    /// Fire, 1, is at 29 and Dark, 6, at 34.
    /// </summary>
    public short esa_fire { get => values[29]; set => values[29] = value; }
    public short esa_water { get => values[30]; set => values[30] = value; }
    public short esa_wind { get => values[31]; set => values[31] = value; }
    public short esa_thunder { get => values[32]; set => values[32] = value; }
    public short esa_shine { get => values[33]; set => values[33] = value; }
    public short esa_dark { get => values[34]; set => values[34] = value; }
    public short max_damage_hp { get => values[35]; set => values[35] = value; }
    public short max_damage_mp { get => values[36]; set => values[36] = value; }
    public short side_attack { get => values[37]; set => values[37] = value; }
    public short back_attack { get => values[38]; set => values[38] = value; }
    public short obst_reaction { get => values[39]; set => values[39] = value; }
    public short forced_targeting { get => values[40]; set => values[40] = value; }
    /// <summary>
    /// The last four, 41 to 44, are in the mask once more.
    /// </summary>
    public short notsup { get => values[41]; set => values[41] = value; }
    public short bomb { get => values[42]; set => values[42] = value; }
    public short slip { get => values[43]; set => values[43] = value; }
    public short freeze { get => values[44]; set => values[44] = value; }

    /// <summary>
    /// The index is the number of an EnchantTypes member, from 0 to MAX_ENCHANT - 1; others throw.
    /// </summary>
    public ParamTypes GetAssistParamTypes(int index) => ConvertAssistParamTypes[index];

    public ParamTypes GetResistParamTypes(int index) => ConvertResistParamTypes[index];

    /// <summary>
    /// Gives the position of a lone flag: bit 16 leads to index 16, which is stop.
    /// </summary>
    private static bool HasEntry(EUnitCondition condition, out int index)
    {
        var bits = (ulong)condition;
        index = BitOperations.TrailingZeroCount(bits);
        // IsPow2 is false for 0 and for several flags combined, so neither is taken for a single
        // condition.
        return BitOperations.IsPow2(bits) && (bits & ConditionsWithEntry) != 0;
    }
}
