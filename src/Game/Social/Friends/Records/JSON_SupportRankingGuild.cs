/*
 * Identifies a guild in the support ranking by id and name.
 */
namespace VIDA;

[Wire]
public partial class JSON_SupportRankingGuild
{
    public int id;
    [Words] public string name;
}
