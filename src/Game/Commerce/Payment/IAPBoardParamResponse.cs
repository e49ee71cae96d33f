namespace VIDA;

/// <summary>The notice board of the coin shop.</summary>
public partial class IAPBoardParamResponse
{
}
