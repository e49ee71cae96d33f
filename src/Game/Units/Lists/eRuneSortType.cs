/*
 * Numbers the orders for runes; Default and Time share 0, so they are the same value and a switch
 * can't list both.
 */
namespace VIDA;

public enum eRuneSortType
{
    Default = 0,
    Time = 0,
    Rarity = 1,
    Enhance = 2,
    Evolution = 3,
    Hp = 4,
    Mp = 5,
    MpIni = 6,
    Atk = 7,
    Def = 8,
    Mag = 9,
    Mnd = 10,
    Rec = 11,
    Dex = 12,
    Spd = 13,
    Cri = 14,
    Luk = 15,
    Mov = 16,
    Jmp = 17,
}
