namespace Engine;

/// <summary>The sheet that graphics are drawn on. One at the top fills the screen; one inside another draws in its place.</summary>
public sealed class Canvas : UiBehaviour
{
    [Stored] private int sortingOrder;
    [Stored] private bool overrideSorting;
    private float scaleFactor = 1;
    private bool fitted;

    /// <summary>Higher ones lie on top; of equal ones the younger.</summary>
    public int SortingOrder
    {
        get => sortingOrder;
        set
        {
            sortingOrder = value;
            Canvases.Resort();
        }
    }

    /// <summary>Lets a nested canvas take its own place in the order.</summary>
    public bool OverrideSorting
    {
        get => overrideSorting;
        set
        {
            overrideSorting = value;
            Canvases.Changed(Transform);
        }
    }

    /// <summary>Picture units per unit of this canvas.</summary>
    public float ScaleFactor => Root.scaleFactor;

    /// <summary>What the canvas covers of the picture.</summary>
    public Rect PixelRect => new(Vector2.Zero, Viewport.Size);

    /// <summary>The topmost canvas above this one, or itself.</summary>
    public Canvas Root
    {
        get
        {
            var root = this;
            for (var t = Transform.Parent; t is not null; t = t.Parent)
                if (t.Get<Canvas>() is { } above) root = above;
            return root;
        }
    }

    /// <summary>What it draws, if it has its own place in the order.</summary>
    internal DrawList? Drawn { get; set; }

    /// <summary>Something on this screen canvas looks different from what was drawn last.</summary>
    internal bool Stale { get; set; } = true;

    protected internal override void Awake() => FitScreen();

    internal override void OnSwitched()
    {
        if (Running) FitScreen();
        Canvases.Switched(this);
    }

    /// <summary>Gives a screen canvas the size and scale of the picture. What moves it afterwards, such as a quake, holds.</summary>
    internal void FitScreen()
    {
        if (!ReferenceEquals(Root, this)) return;
        var screen = Viewport.Size;
        var scaler = this.Get<CanvasScaler>();
        float scale = scaler is { Enabled: true } ? scaler.Scale(screen) : 1;
        var rect = (RectTransform)Transform;
        if (fitted && scale == scaleFactor && rect.SizeDelta == screen / scale) return;
        (fitted, scaleFactor) = (true, scale);
        rect.Drive(screen, scale);
    }

    /// <summary>It hangs elsewhere now, perhaps on another canvas or no longer on one.</summary>
    internal void Moved()
    {
        Drawn = null;
        Stale = true;
        fitted = false;
        Canvases.Resort();
    }
}
