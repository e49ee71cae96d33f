/*
 * Reads and writes single bits of box, id 0 being the lowest: with box at 5, ids 0 and 2 are set.
 */
namespace VIDA;

/// <summary>32 flags in one number.</summary>
[Serializable]
public partial struct FlagManager
{
    public int box;

    public readonly bool Is(int id) => (box >> id & 1) != 0;

    public void Set(int id, bool value)
    {
        if (id >= 32) DebugUtility.LogError($"BoolManager: over is max id [{id}]");
        else if (value) box |= 1 << id;
        else box &= ~(1 << id);
    }
}
