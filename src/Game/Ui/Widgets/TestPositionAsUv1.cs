namespace VIDA;

/// <summary>Tells a material where each corner of the graphic beside it lies.</summary>
public class TestPositionAsUv1 : UiBehaviour, IMeshChange
{
    public void Change(UiMesh mesh)
    {
        for (int i = 0; i < mesh.Count; i++) mesh[i] = mesh[i] with { Uv2 = mesh[i].Position };
    }
}
