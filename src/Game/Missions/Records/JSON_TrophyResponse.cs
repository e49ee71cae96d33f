/*
 * Mission progress as a list, one row for each mission.
 */
namespace VIDA;

[Wire]
public partial class JSON_TrophyResponse
{
    public JSON_TrophyProgress[] trophyprogs;
}
