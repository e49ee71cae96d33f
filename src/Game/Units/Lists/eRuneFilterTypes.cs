/*
 * Numbers the filters for runes; Max is one past the last, so they run from 1 to 4.
 */
namespace VIDA;

public enum eRuneFilterTypes
{
    None = 0,
    Slot = 1,
    Rarity = 2,
    SetEff = 3,
    EvoStatue = 4,
    Max = 5,
}
