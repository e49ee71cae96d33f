/*
 * Pairs rare with a gauge value; enhancement answers bring a list of these.
 */
namespace VIDA;

[Wire]
public partial class Json_RuneEnforceGaugeData
{
    public int rare;
    public int val;
}
