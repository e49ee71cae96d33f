/*
 * Pairs the number of a tobira category with its name.
 */
namespace VIDA;

[Wire]
public partial class JSON_TobiraCategoriesParam
{
    public int category;
    public string name;
}
