namespace VIDA;

/// <summary>The kinds of battles whose end is told alike. The names are part of the paths.</summary>
public enum BtlEndTypes
{
    com = 0,
    multi = 1,
    colo = 2,
    ordeal = 3,
}
