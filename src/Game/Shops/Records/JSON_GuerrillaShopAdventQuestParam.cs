/*
 * Pairs a numeric id with a text qid.
 */
namespace VIDA;

[Wire]
public partial class JSON_GuerrillaShopAdventQuestParam
{
    public int id;
    public string qid;
}
