namespace VIDA;

public static partial class GlobalVars
{
    /// <summary>The unit of another player that comes along.</summary>
    public static GlobalVar<SupportData?> SelectedSupport = new();

    /// <summary>The same for each team of an ordeal.</summary>
    public static List<SupportData?>? OrdealSupports = [];

    public static GlobalVar<GuildRaidBattleType> CurrentBattleType = new(GuildRaidBattleType.Main);
}
