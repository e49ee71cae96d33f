namespace VIDA;

public class AppealSprites : DataAsset
{
    public Item[] Items = [];

    public Sprite? GetSprite(string? id) => Array.Find(Items, item => item.ID == id).Sprite;

    [Serializable]
    public struct Item
    {
        public string ID;
        public Sprite? Sprite;
    }
}

/// <summary>Somebody with a balloon at each side.</summary>
public class AppealBallonSprites : DataAsset
{
    public Item[] Items = [];

    public Item GetSprites(string? id) => Array.Find(Items, item => item.ID == id);

    [Serializable]
    public struct Item
    {
        public string ID;
        public Sprite? CharSprite, TextLSprite, TextRSprite;
    }
}
