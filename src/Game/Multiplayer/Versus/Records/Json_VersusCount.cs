/*
 * Carries the wins and losses of one named type.
 */
namespace VIDA;

[Wire]
public partial class Json_VersusCount
{
    public string type;
    public int win;
    public int lose;
}
