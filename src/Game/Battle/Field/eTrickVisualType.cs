namespace VIDA;

/// <summary>Who sees a trap.</summary>
public enum eTrickVisualType
{
    NONE = 0,
    PLAYER = 1,
    ALL = 2,
}
