namespace VIDA;

public partial class WorldRaidManager
{
    /// <summary>Whether a world raid can be fought now. Their tables are not read yet, so there is none.</summary>
    public static bool IsWithinChallenge() => false;
}
