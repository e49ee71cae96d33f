namespace VIDA;

/// <summary>Whether a party is out on an expedition, or back with something to fetch.</summary>
public enum eAdventureStatus
{
    Not = 0,
    During = 1,
    Done = 2,
}
