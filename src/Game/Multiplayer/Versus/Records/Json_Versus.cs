/*
 * Carries points together with win and loss counts by type.
 */
namespace VIDA;

[Wire]
public partial class Json_Versus
{
    public int point;
    public Json_VersusCount[] counts;
}
