/*
 * Carries raw step-up progress for one product, with soldout as a number.
 */
namespace VIDA;

[Wire]
public partial class Json_BuyCoinSteps
{
    public string id;
    public string product_id;
    public int step;
    public int loop;
    public int soldout;
}
