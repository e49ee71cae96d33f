namespace VIDA;

public enum StatusTypes
{
    Hp,
    Mp,
    MpIni,
    Atk,
    Def,
    Mag,
    Mnd,
    Rec,
    Dex,
    Spd,
    Cri,
    Luk,
    Mov,
    Jmp,
}
