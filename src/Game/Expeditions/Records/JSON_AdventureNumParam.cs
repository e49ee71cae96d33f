/*
 * Carries a base number and the additions tied to clear counts.
 */
namespace VIDA;

[Wire]
public partial class JSON_AdventureNumParam
{
    public int adv_num;
    public AdvCond[] adv_conds;

    [Wire]
    public partial class AdvCond
    {
        public int adv_add;
        public int clear_num;
    }
}
