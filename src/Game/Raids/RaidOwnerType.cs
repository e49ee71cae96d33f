namespace VIDA;

public enum RaidOwnerType
{
    Self = 0,
    Rescue = 1,
    Rescue_Temp = 2, // picked, but not taken on yet
    Self_Cleared = 3,
}
