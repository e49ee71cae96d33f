/*
 * Carries one stack of material with its id, name and count.
 */
namespace VIDA;

public partial class JSON_ConceptCardMaterial
{
    public long id;
    public string iname;
    public int num;
}
