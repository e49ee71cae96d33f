namespace VIDA;

public enum eTrickSetType : byte
{
    GridNoUnit,
    GridAll,
}
