namespace VIDA;

/// <summary>Kinds of summons as missions tell them apart.</summary>
public enum GachaTypes
{
    Normal = 0,
    Rare = 1,
    Vip = 2,
}
