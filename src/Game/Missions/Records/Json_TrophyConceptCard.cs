/*
 * A card from a mission; an empty unit means it brings none.
 */
namespace VIDA;

[Wire]
public partial class Json_TrophyConceptCard
{
    public string iname;
    public string unit;
}
