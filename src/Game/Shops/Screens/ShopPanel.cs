namespace VIDA;

/// <summary>A part of a shop's screen that takes part in its graph.</summary>
public abstract class ShopPanel : Screen
{
    public void ActivateOutputLinks(int pinID) => Fire(pinID);

    protected static void Show(GameObject? part, bool shown) => GameUtility.SetGameObjectActive(part, shown);

    protected static void Say(Label? label, string key, params object[] values) => GameUtility.SetText(label, LocalizedText.Get(key, values));
}

/// <summary>A shop's window with its keeper. It says so when the player leaves the room.</summary>
[Pin(PIN_OUT_EXIT, "退店", PinTypes.Output, 11)]
public abstract class ShopFront : ShopPanel
{
    public const int PIN_OUT_EXIT = 11;

    public RawImage? ImgNPC;

    /// <summary>The path of the keeper's picture, if there is one.</summary>
    protected abstract string? Keeper { get; }

    public bool OnGoOutShop()
    {
        ActivateOutputLinks(PIN_OUT_EXIT);
        return true;
    }

    protected override void Start()
    {
        if (ImgNPC && Keeper is { } path) ImgNPC!.Texture = AssetManager.Load<Texture2D>(path);
        GameManager.Instance.OnSceneChange += OnGoOutShop;
    }

    protected override void OnDestroy()
    {
        if (GameManager.GetInstanceIfInitialized() is { } hub) hub.OnSceneChange -= OnGoOutShop;
    }
}
