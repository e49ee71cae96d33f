namespace VIDA;

/// <summary>Fills the picture on its object with an asset, by path.</summary>
public class IconLoader : Component
{
    private string? mPath;
    private LoadRequest? mResourceReq;
    private Texture? mIcon;

    /// <summary>The picture empties until the new one has come.</summary>
    public string? ResourcePath
    {
        set
        {
            if (mPath == value && IconTexture == mIcon) return;
            mPath = value;
            IconTexture = null;
            mResourceReq = string.IsNullOrEmpty(value) ? null : GameUtility.LoadResourceAsyncChecked<Texture2D>(value);
            Enabled = mResourceReq is not null;
            if (Enabled) Take();
        }
    }

    public Texture? IconTexture
    {
        get => this.Get<RawImage>()?.Texture;
        set
        {
            mIcon = value;
            if (this.Get<RawImage>() is { } image) (image.Texture, image.Enabled) = (value, value is not null); // a picture without a texture is a white square
        }
    }

    protected override void Update() => Take();

    private void Take()
    {
        if (mResourceReq is { isDone: false }) return;
        if (mResourceReq?.asset is Texture icon) IconTexture = icon;
        mResourceReq = null;
        Enabled = false;
    }
}
