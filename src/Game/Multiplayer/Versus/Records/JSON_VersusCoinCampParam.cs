/*
 * Carries a coin campaign; VersusCoinCampParam lifts rates below 1 to 1.
 */
namespace VIDA;

[Wire]
public partial class JSON_VersusCoinCampParam
{
    public string iname;
    public string begin_at;
    public string end_at;
    public int rate;
}
