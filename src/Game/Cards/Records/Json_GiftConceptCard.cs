/*
 * Carries a gifted card's name and count, with unit and plus.
 */
namespace VIDA;

[Wire]
public partial class Json_GiftConceptCard
{
    public string iname;
    public int num;
    public string get_unit;
    public int plus;
}
