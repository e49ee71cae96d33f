/*
 * Draws pictures from free four-cornered pieces, or not at all when there is no picture.
 * PolyImage, RawPolyImage and GradientImage gather their quads, frame, picture area and tint, and
 * leave the mesh to Quad.Draw. The two classes with Transparent in their names only decide whether
 * the base class may draw.
 */
namespace VIDA;

/// <summary>Four corners, each with a place in the picture's frame (0 to 1) and a colour.</summary>
[Serializable]
public struct Quad
{
    public Vector2 v0;
    public Color32 c0;
    public Vector2 v1;
    public Color32 c1;
    public Vector2 v2;
    public Color32 c2;
    public Vector2 v3;
    public Color32 c3;

    /// <summary>Draws a list of them, the first on top.</summary>
    internal static void Draw(UiMesh mesh, Quad[] quads, Rect place, Rect uv, Color32 tint)
    {
        // Goes backwards because triangles added later are painted over earlier ones, which puts
        // the first quad on top.
        for (int i = quads.Length - 1; i >= 0; i--)
        {
            var quad = quads[i];
            // Triangles count from here, so the mesh may already hold corners, as it does from the
            // second quad on.
            int first = mesh.Count;
            Corner(quad.v0, quad.c0);
            Corner(quad.v1, quad.c1);
            Corner(quad.v2, quad.c2);
            Corner(quad.v3, quad.c3);
            // Both triangles share the line from v0 to v2, so the corners have to be given in
            // order round the edge.
            mesh.Triangle(first, first + 1, first + 2);
            mesh.Triangle(first + 2, first + 3, first);
        }

        void Corner(Vector2 at, Color32 color)
        {
            // A corner can't leave the frame: 1.2 becomes 1.
            at = Vector2.Clamp(at, Vector2.Zero, Vector2.One);
            // One fraction picks both the place and the spot in the picture: 0.25 in a frame 200
            // wide is 50 from its left, and a quarter into the picture's area.
            mesh.Add(place.Min + at * place.Size, RichBitmapText.Multiply(color, tint), uv.Min + at * uv.Size);
        }
    }
}

/// <summary>A picture cut into free pieces.</summary>
public class PolyImage : Image
{
    public Quad[] Quads = [];

    /// <summary>Shows nothing without a picture.</summary>
    public bool Transparent;

    public override void BuildMesh(UiMesh mesh)
    {
        if (Color.A <= 0 || (Transparent && !Sprite)) return;
        // Without a sprite the whole area from 0 to 1 stands in, and the pieces show in their
        // plain colours.
        Quad.Draw(mesh, Quads, ((RectTransform)Transform).Rect, Sprite.OrNull()?.Uv ?? new Rect(0, 0, 1, 1), Color * Tint);
    }
}

public class RawPolyImage : RawImage
{
    public Quad[] Quads = [];
    public bool Transparent;

    public override void BuildMesh(UiMesh mesh)
    {
        // Transparent matters only while the texture is missing; with one, the pieces are drawn
        // either way.
        if (Color.A <= 0 || (Transparent && !Texture)) return;
        Quad.Draw(mesh, Quads, ((RectTransform)Transform).Rect, Uv, Color * Tint);
    }
}

/// <summary>A picture with a colour for each corner.</summary>
public class GradientImage : Image
{
    public Color32 TopLeft = new(255, 255, 255), TopRight = new(255, 255, 255), BottomLeft = new(255, 255, 255), BottomRight = new(255, 255, 255);

    public override void BuildMesh(UiMesh mesh)
    {
        // Four corners can only replace the simple kind. Other kinds are left to the base class,
        // and the corner colours have no effect.
        if (Kind != ImageKind.Simple)
        {
            base.BuildMesh(mesh);
            return;
        }
        // Runs bottom left, top left, top right, bottom right, the round order that Draw needs.
        var quad = new Quad { v0 = Vector2.Zero, c0 = BottomLeft, v1 = Vector2.UnitY, c1 = TopLeft, v2 = Vector2.One, c2 = TopRight, v3 = Vector2.UnitX, c3 = BottomRight };
        Quad.Draw(mesh, [quad], ((RectTransform)Transform).Rect, Sprite.OrNull()?.Uv ?? new Rect(0, 0, 1, 1), Color * Tint);
    }
}

/// <summary>Shows nothing as long as it has no picture.</summary>
public class Image_Transparent : Image
{
    public override void BuildMesh(UiMesh mesh)
    {
        if (Sprite.Exists()) base.BuildMesh(mesh);
    }
}

public class RawImage_Transparent : RawImage
{
    public override void BuildMesh(UiMesh mesh)
    {
        if (Texture.Exists()) base.BuildMesh(mesh);
    }
}
