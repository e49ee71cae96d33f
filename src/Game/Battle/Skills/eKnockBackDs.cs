namespace VIDA;

public enum eKnockBackDs : byte
{
    Target,
    Self,
    Grid,
}
