namespace VIDA;

public partial class ExternalVideoLinkParam
{
}
