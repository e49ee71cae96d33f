/*
 * Holds the page count that accompanies a list of raid mail.
 */
namespace VIDA;

public partial class JSON_GuildRaidMailOption
{
    public int totalPage;
}
