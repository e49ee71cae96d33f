namespace VIDA;

/// <summary>One land of the world map, seen from near. It holds its pictures only while it shows.</summary>
public class AreaMapController : Component
{
    public string MapID = "";
    public RawImage?[] Images = [];

    /// <summary>The paths of the pictures, one for each of the images.</summary>
    public string[] ImageNames = [];

    private bool wanted;

    public void SetVisible(bool visible)
    {
        wanted = visible;
        GameObject.SetActive(visible);
    }

    public void SetOpacity(float opacity)
    {
        opacity = Math.Clamp(opacity, 0, 1);
        SetVisible(opacity > 0);
        this.RequireComponent<CanvasGroup>().Alpha = opacity;
    }

    // One that its author left hidden wakes only when it is to be seen.
    protected override void Awake() => GameObject.SetActive(wanted);

    protected override void OnEnable() => Paint(static path => AssetManager.Load<Texture2D>(path));

    protected override void OnDisable() => Paint(static _ => null);

    private void Paint(Func<string, Texture2D?> picture)
    {
        foreach (var (image, path) in Images.Zip(ImageNames))
            if (image && path.Length > 0) image!.Texture = picture(path);
    }
}
