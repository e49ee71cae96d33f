namespace VIDA;

/// <summary>Takes touches and draws nothing.</summary>
public class NullGraphic : Graphic
{
    public override void BuildMesh(UiMesh mesh)
    {
    }
}
