namespace VIDA;

/// <summary>Backgrounds of summons in one file.</summary>
public class GachaBGTextures : DataAsset
{
    public Texture2D[] Textures = [];

    public Texture2D? Find(string name) => Array.Find(Textures, texture => texture && texture.Name == name);
}
