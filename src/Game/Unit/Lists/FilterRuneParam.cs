namespace VIDA;

public partial class FilterRuneParam
{
}
