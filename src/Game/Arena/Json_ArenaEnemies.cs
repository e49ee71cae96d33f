/*
 * Carries arena opponents from the server, which GameManager stores as ArenaPlayers.
 */
namespace VIDA;

public partial class Json_ArenaEnemies
{
    public Json_ArenaPlayer[] coloenemies;
    public string quest_iname;
    public long end_at;
}
