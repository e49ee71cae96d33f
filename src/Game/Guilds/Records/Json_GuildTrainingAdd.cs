/*
 * Names one item and its number within the cost of adding training energy.
 */
namespace VIDA;

[Wire]
public partial class Json_GuildTrainingAdd
{
    public int itype;
    public string iname;
    public int num;
}
