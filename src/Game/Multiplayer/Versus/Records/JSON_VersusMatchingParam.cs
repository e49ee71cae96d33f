/*
 * Carries one matching figure: a key and its points.
 */
namespace VIDA;

[Wire]
public partial class JSON_VersusMatchingParam
{
    public string key;
    public int point;
}
