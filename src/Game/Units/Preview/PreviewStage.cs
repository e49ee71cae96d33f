namespace VIDA;

/// <summary>Shows in a picture what stands on a stage aside. A screen may give camera and picture a texture of its own instead.</summary>
public class PreviewStage : Component
{
    /// <summary>How wide a picture has to be for its height to hold what figures have in their hands. In a narrower one they are smaller.</summary>
    private const float Roomy = 0.8f;

    public RawImage? Picture;
    public Camera? Camera;

    /// <summary>Figures hang under it.</summary>
    public Transform? Place;
    public GameObject? Floor;

    /// <summary>A unit that stands there from the start.</summary>
    public string UnitID = "";

    private RenderTexture? film;
    private UnitPreview? figure;

    /// <summary>Puts a unit in the place of the one that was shown before.</summary>
    public UnitPreview? Show(UnitData? unit)
    {
        Objects.Destroy(figure.OrNull()?.GameObject);
        if (unit is null) return figure = null;
        var o = new GameObject("Unit");
        o.SetActive(false);
        figure = o.Add<UnitPreview>();
        figure.DefaultLayer = GameUtility.LayerCH;
        figure.SetupUnit(unit);
        o.Transform.SetParent(Place, keepWorld: false);
        o.SetActive(true);
        return figure;
    }

    protected override void Start()
    {
        if (UnitID != "") Show(GameManager.Instance.Player.FindUnitDataByUnitID(UnitID) ?? UnitData.CreateUnitDataForDisplay(UnitID));
    }

    protected override void LateUpdate()
    {
        if (!Camera || !Picture) return;
        var size = ((RectTransform)Picture!.Transform).Rect.Size;
        if (!Camera!.Target && size is { X: >= 1, Y: >= 1 })
        {
            Camera.Target = film = new RenderTexture((int)size.X, (int)size.Y, 16);
            float narrow = Roomy * size.Y / size.X;
            if (narrow > 1) Camera.FieldOfView = float.RadiansToDegrees(2 * MathF.Atan(MathF.Tan(float.DegreesToRadians(Camera.FieldOfView / 2)) * narrow));
        }
        if (Picture.Texture != Camera.Target) Picture.Texture = Camera.Target;

        // Without a texture the camera would draw over the whole window, and the picture would be a white plate.
        Picture.Enabled = Camera.Enabled = Camera.Target.Exists();
    }

    protected override void OnDisable()
    {
        if (Camera) Camera!.Enabled = false;
    }

    protected override void OnDestroy() => Objects.Destroy(film);
}
