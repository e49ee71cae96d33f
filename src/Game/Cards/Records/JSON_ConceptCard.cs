/*
 * Carries one owned card, identified by iid, as the server reports it.
 */
namespace VIDA;

[Wire]
public partial class JSON_ConceptCard
{
    public long iid;
    public string iname;
    public int exp;
    public int trust;
    public int fav;
    public int trust_bonus;
    public int plus;
    public int leaderskill;
}
