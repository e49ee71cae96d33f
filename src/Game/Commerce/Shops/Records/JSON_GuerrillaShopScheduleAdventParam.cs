/*
 * Carries an id and a whole-number coef as plain fields.
 */
namespace VIDA;

public partial class JSON_GuerrillaShopScheduleAdventParam
{
    public int id;
    public int coef;
}
