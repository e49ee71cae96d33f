/*
 * Holds the mission progress entries of an answer in one array.
 */
namespace VIDA;

public partial class JSON_TrophyResponse
{
    public JSON_TrophyProgress[] trophyprogs;
}
