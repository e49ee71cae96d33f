namespace VIDA;

/// <summary>Takes touches and draws nothing.</summary>
public class NullGraphic : Graphic
{
    public override void BuildMesh(UiMesh mesh)
    {
    }

}

/// <summary>The same as a rectangle of no colour.</summary>
public class NullGraphic2 : Image
{
    protected override void Start() => Color = Color.Clear;
}
