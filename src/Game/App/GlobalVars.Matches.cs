/*
 * Holds the chosen versus type, its computer opponent and the season's rank rewards.
 */
namespace VIDA;

// Multiplayer rooms and versus.
public static partial class GlobalVars
{
    public static VERSUS_TYPE SelectedMultiPlayVersusType;
    /// <summary>
    /// Readonly fixes the holder, not its value: change it with Set, and listeners stay attached.
    /// </summary>
    public static readonly GlobalVar<VersusCpuData?> VersusCpu = new();
    public static List<List<VersusRankReward>> RankMatchSeasonReward = [];
}
