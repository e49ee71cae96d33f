namespace VIDA;

/// <summary>A picture chosen by name from a sheet.</summary>
public class ImageSpriteSheet : Image
{
    public string m_SpriteSheetPath = "", m_DefaultKey = "";
    public SpriteSheet? m_SpriteSheet;

    private bool m_IsInitialized;
    private string m_BeforeInitializationSetKey = "";

    public string DefaultKey => m_DefaultKey;

    /// <summary>Loads the sheet before the picture is shown first.</summary>
    public void ForceLoad()
    {
        if (m_SpriteSheetPath.Length == 0 || m_SpriteSheet) return;
        m_SpriteSheet = AssetManager.Load<SpriteSheet>(m_SpriteSheetPath);
        SetSprite(m_DefaultKey);
    }

    public void SetSprite(string key)
    {
        Sprite = GetSprite(key);
        if (!m_IsInitialized) m_BeforeInitializationSetKey = key;
    }

    public Sprite? GetSprite(string key) => m_SpriteSheet.OrNull()?.GetSprite(key);

    public override void BuildMesh(UiMesh mesh)
    {
        if (Sprite.Exists()) base.BuildMesh(mesh);
    }

    protected override void Start()
    {
        string wanted = m_BeforeInitializationSetKey;
        m_IsInitialized = true;
        ForceLoad();
        if (wanted.Length > 0) SetSprite(wanted);
    }
}
