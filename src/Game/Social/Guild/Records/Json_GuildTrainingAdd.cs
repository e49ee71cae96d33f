/*
 * Names one thing by itype and iname, with its amount in num.
 */
namespace VIDA;

public partial class Json_GuildTrainingAdd
{
    public int itype;
    public string iname;
    public int num;
}
