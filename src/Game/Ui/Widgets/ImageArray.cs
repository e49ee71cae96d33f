namespace VIDA;

/// <summary>A picture that is one of several.</summary>
public class ImageArray : Image
{
    public Sprite[] Images = [];
    [Stored] private int mImageIndex;

    public int ImageIndex
    {
        get => mImageIndex;
        set
        {
            if (value < 0 || value >= Images.Length)
            {
                EngineLog.Error("範囲外のインデックスが指定されました。");
                return;
            }
            Sprite = Images[value];
            mImageIndex = value;
        }
    }

    // Without a picture a plain image would be a coloured rectangle.
    public override void BuildMesh(UiMesh mesh)
    {
        if (Sprite.Exists()) base.BuildMesh(mesh);
    }
}
