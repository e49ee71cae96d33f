namespace VIDA;

public partial class DrawCardParam
{
}
