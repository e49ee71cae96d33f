namespace VIDA;

public partial class SceneBattle
{
    public Canvas? OverlayCanvas => throw new NotImplementedException();

    private bool isScreenMirroring => throw new NotImplementedException();
}
