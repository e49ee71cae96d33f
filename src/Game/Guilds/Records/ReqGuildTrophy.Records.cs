/*
 * Declares the answer to asking for guild trophies: their progress.
 */
namespace VIDA;

public partial class ReqGuildTrophy
{
    [Wire]
    public partial class Response
    {
        public JSON_TrophyProgress[] guild_trophies;
    }
}
