/*
 * Holds two integers of score data under their JSON field names.
 */
namespace VIDA;

public partial class JSON_GuildRaidScoreDataParam
{
    public int roud;
    public int scale;
}
