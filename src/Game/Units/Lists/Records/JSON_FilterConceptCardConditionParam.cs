/*
 * Carries one condition of a concept card filter as plain data.
 */
namespace VIDA;

[Wire]
public partial class JSON_FilterConceptCardConditionParam
{
    public string cnds_iname;
    public string name;
    public int rarity;
    public int birth;
    public string card_group;
}
