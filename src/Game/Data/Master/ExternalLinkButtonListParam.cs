namespace VIDA;

/// <summary>The films from which a button lets the player choose.</summary>
public partial class ExternalLinkButtonListParam
{
    public List<ExternalVideoLinkParam> ExternalVideoLinkParamList = new();
}
