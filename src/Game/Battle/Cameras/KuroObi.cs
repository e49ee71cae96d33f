namespace VIDA;

/// <summary>Fills the bands above and below the picture on tall screens, and keeps touches there from what lies below.</summary>
public class KuroObi : Graphic
{
    internal const float Aspect = 1334f / 750, Height = 750;

    internal static float ScreenAspect => Viewport.Width / (float)Viewport.Height;
    internal static bool HasBands => VIDA_CanvasScaler.UseKuroObi && ScreenAspect < Aspect;

    /// <summary>How high one band is, in units of the canvas.</summary>
    public static float CalcObiSize() => HasBands ? (Height / (ScreenAspect / Aspect) - Height) * 0.5f : 0;

    public override void BuildMesh(UiMesh mesh)
    {
        float band = CalcObiSize();
        if (band <= 0) return;
        var r = ((RectTransform)Transform).Rect;
        mesh.Quad(new(r.XMin, r.YMax - band, r.Width, band), default, Color);
        mesh.Quad(new(r.XMin, r.YMin, r.Width, band), default, Color);
    }

    public override bool HitTest(Vector2 pointer)
    {
        var rect = (RectTransform)Transform;
        float band = CalcObiSize();
        return rect.ToLocal(pointer, out var local) && (local.Y < rect.Rect.YMin + band || local.Y > rect.Rect.YMax - band);
    }
}
