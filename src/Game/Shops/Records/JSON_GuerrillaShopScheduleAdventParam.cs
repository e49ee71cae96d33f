/*
 * Pairs an id with a whole-number coefficient for schedule entries.
 */
namespace VIDA;

[Wire]
public partial class JSON_GuerrillaShopScheduleAdventParam
{
    public int id;
    public int coef;
}
