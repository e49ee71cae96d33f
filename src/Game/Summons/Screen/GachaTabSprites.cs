namespace VIDA;

/// <summary>Pictures of tabs, each under the name in the same place.</summary>
public class GachaTabSprites : DataAsset
{
    public string FolderPath = "";
    public string[] SpriteNames = [];
    public Sprite[] Sprites = [];
}
