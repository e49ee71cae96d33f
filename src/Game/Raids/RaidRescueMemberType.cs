namespace VIDA;

/// <summary>What somebody who asks for help is to the player.</summary>
public enum RaidRescueMemberType
{
    None = 0,
    Guild = 1,
    Friend = 2,
    Other = 3,
}
