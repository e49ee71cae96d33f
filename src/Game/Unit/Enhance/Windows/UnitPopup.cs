namespace VIDA;

/// <summary>A window of the crew's room, on a canvas of its own. It is made when it opens, and goes once it has closed or its owner is gone.</summary>
public class UnitPopup : Component
{
    public WindowController Window;
    public VIDA_Button[] CloseButtons = [];

    /// <summary>Seconds after which it closes by itself; with 0 it waits for the player.</summary>
    public float Lifetime;

    private Component? mOwner;
    private bool mIsClosing;

    public Action? OnClosed { get; set; }

    protected static GameManager Hub => GameManager.Instance;
    protected static PlayerData Player => Hub.Player;

    public static T? Open<T>(string? path, Component owner) where T : UnitPopup
    {
        if (string.IsNullOrEmpty(path) || AssetManager.Load<GameObject>(path)?.Get<T>() is not { } template) return null;
        var popup = Objects.Copy(template);
        popup.mOwner = owner;
        return popup;
    }

    /// <summary>Tells the player why something can't be done.</summary>
    public static void Refuse(string key) => UIUtility.NegativeSystemMessage("", LocalizedText.Get(key), null);

    /// <summary>Has a button do something while it can be used.</summary>
    public static void Bind(VIDA_Button? button, Action action) => button.OrNull()?.AddListener(pressed =>
    {
        if (pressed.Interactable) action();
    });

    public void Close()
    {
        if (mIsClosing) return;
        mIsClosing = true;
        Window.Get<CanvasGroup>()!.BlocksRaycasts = false;
        Window.ForceClose();
    }

    protected override void Awake()
    {
        foreach (var button in CloseButtons) Bind(button, Close);
        Window.OnWindowStateChange = (_, isOpen) =>
        {
            if (isOpen) return;
            Objects.Destroy(GameObject);
            OnClosed?.Invoke();
        };
    }

    protected override void Update()
    {
        if (!mOwner) Objects.Destroy(GameObject);
        else if (Lifetime > 0 && (Lifetime -= Clock.UnscaledDelta) <= 0) Close();
    }
}
