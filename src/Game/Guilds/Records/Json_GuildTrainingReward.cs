/*
 * Carries one reward of guild training: type, item and number.
 */
namespace VIDA;

[Wire]
public partial class Json_GuildTrainingReward
{
    public int itype;
    public string iname;
    public int num;
}
