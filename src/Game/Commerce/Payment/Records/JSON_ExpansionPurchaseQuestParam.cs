/*
 * Holds an expansion's name beside a second name, both as plain text.
 */
namespace VIDA;

public partial class JSON_ExpansionPurchaseQuestParam
{
    public string expansion_name;
    public string name;
}
