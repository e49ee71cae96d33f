namespace VIDA;

/// <summary>Says which backgrounds take turns with a second picture.</summary>
public class GachaTopBGAnimationSettings : DataAsset
{
    public const string RESOURCE_PATH = "UI/Gacha/GachaTopBGAnimationSettings";

    public GachaImageSettings[] GachaImages = [];

    public static LoadRequest? LoadAsync() => AssetManager.LoadAsync<GachaTopBGAnimationSettings>(RESOURCE_PATH);

    /// <returns>Whether the name is known here.</returns>
    public bool IsAnimation(string name, out bool isAnim)
    {
        var entry = name == "" ? null : Array.Find(GachaImages, image => image.ImageName == name);
        isAnim = entry is { IsAnim: true };
        return entry is not null;
    }

    [Serializable]
    public class GachaImageSettings
    {
        public string ImageName = "";
        public bool IsAnim;
    }
}
