namespace VIDA;

public partial class HighlightParam
{
}
