/*
 * Carries the start and end of a period as 64-bit numbers.
 */
namespace VIDA;

public partial class Json_GuerrillaShopPeriod
{
    public long time_start;
    public long time_end;
}
