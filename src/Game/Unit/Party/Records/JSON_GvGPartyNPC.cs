/*
 * Pairs an iid with hp, both as public integers.
 */
namespace VIDA;

public partial class JSON_GvGPartyNPC
{
    public int iid;
    public int hp;
}
