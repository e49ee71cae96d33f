namespace VIDA;

/// <summary>Short words for screens that fill many widgets, any of which their template may lack.</summary>
internal static class Showing
{
    public static PlayerData PlayerNow => GameManager.Instance.Player;
    public static MasterParam MasterNow => GameManager.Instance.MasterParam;
    public static FixParam FixRules => MasterNow.FixParam;

    public static string Words(string key, params object[] values) => values.Length == 0 ? LocalizedText.Get(key) : LocalizedText.Get(key, values);

    public static void Put(Label? label, string? text) => GameUtility.SetText(label, text ?? "");

    public static void Put(Label? label, long number) => Put(label, Written.Number(number));

    public static void Put(Label? label, long number, Color color) => GameUtility.SetText(label, Written.Number(number), true, color);

    public static void Put(ImageArray? images, int index)
    {
        if (images != null && images.Images.Length > 0) images.ImageIndex = Math.Clamp(index, 0, images.Images.Length - 1);
    }

    /// <summary>Binds a thing to an object and has all that shows it drawn anew.</summary>
    public static void Rebind<T>(GameObject? on, T data)
    {
        if (on == null) return;
        DataSource.Bind(on, data);
        GameParameter.UpdateAll(on);
    }

    public static void Reveal(GameObject? part, bool shown) => GameUtility.SetGameObjectActive(part, shown);

    public static void Reveal(Component? part, bool shown) => GameUtility.SetGameObjectActive(part, shown);

    public static void Allow(Selectable? control, bool allowed)
    {
        if (control != null) control.Interactable = allowed;
    }

    /// <summary>Asks for a picture, unless it is the one on show.</summary>
    public static void LoadPicture(RawImage? image, string? path)
    {
        if (image != null && (image.Texture == null || image.Texture.Name != Path.GetFileName(path))) GameManager.Instance.ApplyTextureAsync(image, path);
    }
}
