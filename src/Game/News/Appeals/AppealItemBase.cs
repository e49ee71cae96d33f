using System.Collections;

namespace VIDA;

/// <summary>A picture on a door at home that tells of something behind it.</summary>
public class AppealItemBase : Component
{
    public Image? AppealObject;

    public Sprite? AppealSprite { get; set; }

    public virtual void Refresh() => Show(AppealObject, AppealSprite);

    protected static void Show(Image? image, Sprite? picture)
    {
        image.OrNull()?.Sprite = picture;
        GameUtility.SetGameObjectActive(image, picture is not null);
    }

    protected static IEnumerator Load<T>(string path, Action<T> take) where T : DataAsset
    {
        var load = AssetManager.LoadAsync<T>(path);
        while (load is { isDone: false }) yield return null;
        if (load?.asset is T table) take(table);
    }

    protected override void Awake() => GameUtility.SetGameObjectActive(AppealObject, false);
}
