/*
 * Carries the arena's quest name and its end as a number.
 */
namespace VIDA;

public partial class Json_ArenaEnemies
{
    public string quest_iname;
    public long end_at;
}
