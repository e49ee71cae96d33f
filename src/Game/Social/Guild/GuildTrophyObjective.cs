namespace VIDA;

/// <summary>What a guild mission asks for.</summary>
public partial class GuildTrophyObjective : TrophyObjective
{
    public new GuildTrophyConditionTypes type;
}
