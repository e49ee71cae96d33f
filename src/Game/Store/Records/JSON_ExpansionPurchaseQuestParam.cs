/*
 * Carries a raw pair of texts that ties a name to an expansion_name.
 */
namespace VIDA;

[Wire]
public partial class JSON_ExpansionPurchaseQuestParam
{
    public string expansion_name;
    public string name;
}
