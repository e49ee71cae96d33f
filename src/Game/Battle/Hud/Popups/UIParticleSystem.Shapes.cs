namespace VIDA;

public partial class UIParticleSystem
{
    private static readonly Vector2[] Corners = [new(-1, 1), new(1, 1), new(1, -1), new(-1, -1)];

    // Particles leave the rectangle as they like. It is far beyond any screen, but still a number that can be doubled.
    protected override float Overhang => 1_000_000;

    public override void BuildMesh(UiMesh mesh)
    {
        mesh.Clear();
        for (int i = mParticles.Count - 1; i >= 0; i--) Draw(mesh, mParticles[i]);
    }

    private void Draw(UiMesh mesh, Particle particle)
    {
        float age = AgeOf(particle);
        float size = particle.size * (sizeOverLifetimeEnable ? sizeOverLifetime!.Evaluate(age) : 1);
        Color32 color = colorOverLifetimeEnable ? (Color)particle.color * colorOverLifetime!.Evaluate(age) : particle.color;
        var uv = TileOf(particle, age);
        var at = new Vector2(particle.position.X, particle.position.Y);
        int first = mesh.Count;
        if (RenderMode == ParticleRenderMode.Billboard)
        {
            var (sin, cos) = MathF.SinCos(particle.rotation * MathF.PI / 180);
            for (int i = 0; i < 4; i++)
            {
                var (x, y) = (Corners[i].X, Corners[i].Y);
                mesh.Add(at + new Vector2(x * cos - y * sin, x * sin + y * cos) * size, color, CornerOf(uv, i));
            }
        }
        else
        {
            var (side, back) = (Vector2.UnitX, Vector2.UnitY);
            if (particle.visualVelocity != default)
            {
                var way = Vector2.Normalize(particle.visualVelocity);
                float length = m_StretchBillboard.LengthScale * (particle.velocity.Length() * m_StretchBillboard.SpeedScale + 1) * 2 * size;
                (side, back) = (new Vector2(way.Y, -way.X) * size, way * length);
            }
            mesh.Add(at - side, color, CornerOf(uv, 0));
            mesh.Add(at + side, color, CornerOf(uv, 1));
            mesh.Add(at + side - back, color, CornerOf(uv, 2));
            mesh.Add(at - side - back, color, CornerOf(uv, 3));
        }
        mesh.Triangle(first, first + 1, first + 2);
        mesh.Triangle(first + 2, first + 3, first);
    }

    private static Vector2 CornerOf(Rect uv, int corner) =>
        new(corner is 0 or 3 ? uv.XMin : uv.XMax, corner < 2 ? uv.YMax : uv.YMin);

    private Rect TileOf(Particle particle, float age)
    {
        if (!textureSheetAnimationEnable) return new(0, 0, 1, 1);
        var sheet = textureSheetAnimation;
        bool whole = sheet.Animation == TextureSheetAnimation.AnimationRow.WholeSheet;
        int frames = sheet.TilesX * (whole ? sheet.TilesY : 1);
        int frame = (int)(frames * sheet.FrameOverTime.Evaluate(age)) * sheet.Cycles % frames;
        int column = frame % sheet.TilesX, row = whole ? frame / sheet.TilesX : particle.randomSeed % sheet.TilesY;
        float width = 1f / sheet.TilesX, height = 1f / sheet.TilesY;
        return new(width * column, 1 - height * (row + 1), width, height);
    }
}
