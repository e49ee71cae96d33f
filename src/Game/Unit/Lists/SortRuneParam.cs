namespace VIDA;

public partial class SortRuneParam
{
}
