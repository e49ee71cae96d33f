/*
 * Holds a period's start and end as two whole numbers.
 */
namespace VIDA;

[Wire]
public partial class Json_GuerrillaShopPeriod
{
    public long time_start;
    public long time_end;
}
