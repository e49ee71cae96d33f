/*
 * Carries a named group as an array of card names.
 */
namespace VIDA;

[Wire]
public partial class JSON_ConceptCardGroup
{
    public string iname;
    public string[] cards;
}
