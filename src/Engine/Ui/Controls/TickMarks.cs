/*
 * Draws a quad at each inner border between the parts; the outer edges get none, and Parts below 2
 * draws nothing.
 */
namespace Engine;

/// <summary>Thin upright lines that divide a rectangle into equal parts.</summary>
public sealed class TickMarks : Graphic
{
    [Stored] private int parts = 10;
    [Stored] private float thickness = 1.5f;

    public int Parts
    {
        get => parts;
        set
        {
            parts = value;
            MarkDirty();
        }
    }

    public override void BuildMesh(UiMesh mesh)
    {
        var area = Rectangle.Rect;
        for (int i = 1; i < parts; i++)
        {
            // Half the thickness centres the line: width 200, 4 parts and thickness 2 give 49, 99
            // and 149 from the left.
            float x = area.XMin + area.Width * i / parts - thickness / 2;
            mesh.Quad(new Rect(x, area.YMin, thickness, area.Height), new(0, 0, 1, 1), Color * Tint);
        }
    }
}
