/*
 * Keeps a short for each EElement in the values of its StatusBlock, at the position of the
 * element's number. The indexer and the named properties reach the same entries, so fire and
 * this[EElement.Fire] are both values[1].
 */
namespace VIDA;

/// <summary>One value for each element, the entry of "no element" included.</summary>
public partial class ElementParam() : StatusBlock<ElementParam>(MAX_ELEMENT)
{
    /// <summary>
    /// Counts None too, which makes 7 entries; this works as a size because the numbers run from 0
    /// without gaps.
    /// </summary>
    public static readonly int MAX_ELEMENT = Enum.GetNames<EElement>().Length;
    public static readonly ParamTypes[] ConvertAssistParamTypes = ParamTypesOf<EElement>("Assist_");
    public static readonly ParamTypes[] ConvertResistParamTypes = ParamTypesOf<EElement>("Resist_");

    public short this[EElement element] { get => values[(int)element]; set => values[(int)element] = value; }

    public short fire { get => values[1]; set => values[1] = value; }
    public short water { get => values[2]; set => values[2] = value; }
    public short wind { get => values[3]; set => values[3] = value; }
    public short thunder { get => values[4]; set => values[4] = value; }
    public short shine { get => values[5]; set => values[5] = value; }
    public short dark { get => values[6]; set => values[6] = value; }

    public ParamTypes GetAssistParamTypes(int index) => ConvertAssistParamTypes[index];

    public ParamTypes GetResistParamTypes(int index) => ConvertResistParamTypes[index];

    /// <summary>The element of a word in data files. "LIGHT" is an old name of <see cref="EElement.Shine"/>.</summary>
    public static int GetElementFromString(string? value)
    {
        // Handled before parsing, because the enum has no such name and Enum.Parse would throw.
        if (value == "LIGHT") return (int)EElement.Shine;
        try
        {
            // Case is ignored, so "fire" gives 1. Null becomes "", which throws like an unknown
            // word and ends as None, with a log entry.
            return (int)Enum.Parse<EElement>(value ?? "", ignoreCase: true);
        }
        catch (ArgumentException e)
        {
            DebugUtility.LogException(e);
            return (int)EElement.None;
        }
    }
}
