namespace VIDA;

/// <summary>Progress in the guild's missions.</summary>
public partial class GuildTrophyData : TrophyBase
{
}
