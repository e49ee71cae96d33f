/*
 * Carries one tobira as two plain numbers, lv and category.
 */
namespace VIDA;

public partial class Json_Tobira
{
    public int lv;
    public int category;
}
