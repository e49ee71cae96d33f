namespace VIDA;

public enum eAbsorbAndGive : byte
{
    None,
    Absorb,
    Give,
    GiveDiv,
    Same,
    SameDiv,
}
