/*
 * Carries one recipe material as an iname and a number.
 */
namespace VIDA;

public partial class JSON_TobiraRecipeMaterialParam
{
    public string iname;
    public int num;
}
