/*
 * Cards sorted by how they arrive; either list may be null.
 */
namespace VIDA;

[Wire]
public partial class Json_TrophyConceptCards
{
    public Json_TrophyConceptCard[] mail;
    public Json_TrophyConceptCard[] direct;
}
