namespace VIDA;

public partial class BreakObjParam
{
}
