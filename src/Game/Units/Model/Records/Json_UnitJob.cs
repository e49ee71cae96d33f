/*
 * Pairs a qtype text with a jiid number.
 */
namespace VIDA;

[Wire]
public partial class Json_UnitJob
{
    public string qtype;
    public long jiid;
}
