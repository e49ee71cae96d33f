using System.Collections;

namespace VIDA;

/// <summary>
/// A window on a canvas of its own. It is made when it opens, and goes once it has closed or its owner is gone: the component whose
/// code opened it, or a node in a graph. A task waits for that with <c>yield return window.Gone()</c>, anybody else with <see cref="OnClosed"/>.
/// </summary>
public class Popup : Screen
{
    public WindowController Window;
    public VIDA_Button[] CloseButtons = [];

    /// <summary>Seconds after which it closes by itself; with 0 it waits for the player.</summary>
    public float Lifetime;

    private Component? mOwner;
    private bool mHasOwner, mIsClosing;

    public Action? OnClosed { get; set; }

    public static T? Open<T>(string? path, Component owner) where T : Popup
    {
        if (string.IsNullOrEmpty(path) || AssetManager.Load<GameObject>(path)?.Get<T>() is not { } template) return null;
        var popup = Objects.Copy(template);
        (popup.mOwner, popup.mHasOwner) = (owner, true);
        popup.Get<CanvasStack>()?.LieOver(owner);
        return popup;
    }

    /// <summary>Reads windows beside the game that a screen may open soon. They stay ready as long as it keeps the answer.</summary>
    public static LoadRequest[] Expect(params string[] paths) => Array.ConvertAll(paths, static path => AssetManager.LoadAsync<GameObject>(path)!);

    /// <summary>Tells the player why something can't be done.</summary>
    public static void Refuse(string key, params object[] values) => UIUtility.NegativeSystemMessage("", LocalizedText.Get(key, values), null);

    /// <summary>Has a button do something while it can be used.</summary>
    public static void Bind(VIDA_Button? button, Action action) => button.OrNull()?.AddListener(pressed =>
    {
        if (pressed.Interactable) action();
    });

    /// <summary>Has a button close the window, and then do something.</summary>
    protected void BindClosing(VIDA_Button? button, Action action) => Bind(button, () =>
    {
        Close();
        action();
    });

    /// <summary>Lasts until the window has gone. What the player chose stands in it until then.</summary>
    public IEnumerator Gone()
    {
        while (this) yield return null;
    }

    public void Close()
    {
        if (mIsClosing) return;
        mIsClosing = true;
        Window.Get<CanvasGroup>()!.BlocksRaycasts = false;
        this.Get<CanvasStack>()?.LetGo();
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
        if (mHasOwner && !mOwner) Objects.Destroy(GameObject);
        else if (Lifetime > 0 && (Lifetime -= Clock.UnscaledDelta) <= 0) Close();
    }
}
