/*
 * Describes what is rolled, with lot_min and lot_max both within the range.
 */
namespace VIDA;

[Wire]
public partial class RuneLotteryState
{
    public string iname;
    public ParamTypes type;
    public SkillParamCalcTypes calc;
    public short lot_min;
    public short lot_max;
}
