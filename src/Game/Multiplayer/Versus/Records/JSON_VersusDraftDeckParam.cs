/*
 * Carries a draft deck; VersusDraftDeckParam translates the name when given a language.
 */
namespace VIDA;

[Wire]
public partial class JSON_VersusDraftDeckParam
{
    public int id;
    public string name;
    public int secret_max;
}
