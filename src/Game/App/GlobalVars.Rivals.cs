/*
 * Keeps the rival, the parties and the results of arena and guild battles for the screens around
 * them.
 */
namespace VIDA;

// Arena, duel, raids and guilds.
public static partial class GlobalVars
{
    public static GlobalVar<ArenaPlayer?> SelectedArenaPlayer = new();
    public static ArenaBattleResponse? ResultArenaBattleResponse;
    public static Json_ArenaAward? ArenaAward;
    public static GlobalVar<GvGParty?> GvGOffenseParty = new();
    public static GlobalVar<GvGParty?> GvGDefenseParty = new();
    /// <summary>
    /// Self is given outright, so Reset returns to it whatever the enum's 0 means.
    /// </summary>
    public static GlobalVar<RaidOwnerType> RestoreOwnerType = new(RaidOwnerType.Self);
}
