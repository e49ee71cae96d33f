/*
 * Carries a raw pair of texts, a name and its convert value.
 */
namespace VIDA;

[Wire]
public partial class JSON_BuyCoinProductConvertParam
{
    public string name;
    public string convert;
}
