/*
 * Carries a number of friends and a list of follower strings.
 */
namespace VIDA;

public partial class Json_Friends
{
    public int friendnum;
    public string[] follower;
}
