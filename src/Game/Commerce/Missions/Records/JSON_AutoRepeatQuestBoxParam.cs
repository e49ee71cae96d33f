/*
 * Holds two plain numbers, size and coin, both 0 until filled.
 */
namespace VIDA;

public partial class JSON_AutoRepeatQuestBoxParam
{
    public int size;
    public int coin;
}
