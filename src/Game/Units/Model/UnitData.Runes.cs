/*
 * Keeps the worn runes by slot, null where a slot is empty, and answers lookups by index or unique
 * ID.
 */
namespace VIDA;

// The runes in the six slots.
public partial class UnitData
{
    internal RuneData?[] mEquipRunes = new RuneData?[RuneSlotIndex.MaxCount];

    public RuneData?[] EquipRunes
    {
        get => mEquipRunes;
        set => mEquipRunes = value;
    }

    public RuneData? EquipRune(int index)
    {
        if ((uint)index < (uint)mEquipRunes.Length) return mEquipRunes[index];
        DebugUtility.LogError($"EquipRune の index が{index}で範囲外です");
        return null;
    }

    /// <summary>0 stands for an empty slot.</summary>
    public long[] CreateRuneIds() => [.. mEquipRunes.Select(rune => rune?.UniqueID ?? 0)];

    /// <summary>
    /// An empty slot yields null, which equals no number, so 0 finds nothing.
    /// </summary>
    public bool IsEquipRune(long iid) => mEquipRunes.Any(rune => rune?.UniqueID == iid);
}
