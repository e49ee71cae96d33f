namespace VIDA;

/// <summary>A text whose letters change their colour from top to bottom, and may lean.</summary>
public class RichBitmapText : BitmapText
{
    public Color32 TopColor = new(255, 255, 255);
    public Color32 BottomColor = new(0, 0, 0);

    /// <summary>How far the letters lean, as a part of their size.</summary>
    public float Shear;

    public static Color32 Multiply(Color32 a, Color32 b) =>
        new((byte)(a.R * b.R / 255), (byte)(a.G * b.G / 255), (byte)(a.B * b.B / 255), (byte)(a.A * b.A / 255));

    public override void BuildMesh(UiMesh mesh)
    {
        base.BuildMesh(mesh);
        var lean = new Vector2(Shear * Size, 0);
        for (int i = 0; i < mesh.Count; i++)
        {
            // Four corners a letter: the upper two, then the lower two.
            bool top = i % 4 < 2;
            var corner = mesh[i];
            mesh[i] = corner with
            {
                Color = Multiply(corner.Color, top ? TopColor : BottomColor),
                Position = corner.Position + (top ? lean : -lean),
            };
        }
    }
}
