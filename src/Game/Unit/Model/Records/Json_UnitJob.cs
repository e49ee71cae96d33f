/*
 * Pairs a qtype string with a jiid in public fields.
 */
namespace VIDA;

public partial class Json_UnitJob
{
    public string qtype;
    public long jiid;
}
