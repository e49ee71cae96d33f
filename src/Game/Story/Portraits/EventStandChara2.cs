namespace VIDA;

/// <summary>One emotion of a portrait: a body, and perhaps a face that lies over it.</summary>
public class EventStandChara2 : Component
{
    public GameObject? FaceObject, BodyObject;

    public RawImage? Face => FaceObject.OrNull()?.Get<RawImage>();
    public RawImage? Body => BodyObject.OrNull()?.Get<RawImage>();
    public IEnumerable<RawImage> Images => new[] { Body, Face }.OfType<RawImage>();

    /// <summary>Of face and body alike.</summary>
    public Color Color
    {
        get => Images.FirstOrDefault()?.Color ?? Color.White;
        set
        {
            foreach (var image in Images) image.Color = value;
        }
    }

    /// <summary>A second factor, which leaves <see cref="Color"/> as it is.</summary>
    public Color Tint
    {
        set
        {
            foreach (var image in Images) image.Tint = value;
        }
    }

    /// <summary>Lets the body draw the face too, so that the two don't show through each other while they fade.</summary>
    public void MergeFace()
    {
        if (Body is not { } body || Shader.Find(UiShaders.Portrait) is not { } shader) return;
        var material = body.Material = new Material(shader);
        if (Face is not { } face) return;
        var (whole, part) = (AreaOf(body), AreaOf(face));
        bool empty = MathF.Abs(part.Width * part.Height) < 1e-6f;
        var (scale, offset) = empty ? (Vector2.Zero, new Vector2(2)) : (whole.Size / part.Size, (whole.Min - part.Min) / part.Size);
        material.SetTexture("_FaceTex", face.Texture);
        material.SetFloat("_ScaleX", scale.X);
        material.SetFloat("_ScaleY", scale.Y);
        material.SetFloat("_OffsetX", offset.X);
        material.SetFloat("_OffsetY", offset.Y);
        FaceObject!.SetActive(false);

        static Rect AreaOf(RawImage image)
        {
            var rect = (RectTransform)image.Transform;
            var size = rect.Rect.Size * rect.LocalScale.AsVector2();
            return new(rect.LocalPosition.AsVector2() - size * rect.Pivot, size);
        }
    }
}
