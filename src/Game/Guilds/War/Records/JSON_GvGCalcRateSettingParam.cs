namespace VIDA;

[Wire]
public partial class JSON_GvGCalcRateSettingParam : JSON_GvGMasterParam
{
    public int enum1;
    public int enum2;
    public int enum3;
    public int enum4;
}
