/*
 * Pairs the level of a tobira with its category number.
 */
namespace VIDA;

[Wire]
public partial class Json_Tobira
{
    public int lv;
    public int category;
}
