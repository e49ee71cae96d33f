namespace Engine;

/// <summary>The sheet that graphics are drawn on. One at the top fills the screen; one inside another draws in its place.</summary>
public sealed class Canvas : UiBehaviour
{
    [Stored] private int sortingOrder;
    [Stored] private bool overrideSorting;
    private float scaleFactor = 1;
    private bool fitted;

    /// <summary>Its place before it filled the screen.</summary>
    private RectTransform.Shape? made;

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
        var rect = (RectTransform)Transform;
        if (!ReferenceEquals(Root, this))
        {
            // A window was copied first and hung on a canvas afterwards: so this part of it was the topmost one for a moment.
            if (made is { } shape) rect.Restore(shape);
            made = null;
            return;
        }
        var screen = Viewport.Size;
        var scaler = this.Get<CanvasScaler>();
        float scale = scaler is { Enabled: true } ? scaler.Scale(screen) : 1;
        if (fitted && scale == scaleFactor && rect.SizeDelta == screen / scale) return;
        made ??= rect.Save();
        (fitted, scaleFactor) = (true, scale);
        rect.Drive(screen, scale);
    }

    /// <summary>It hangs elsewhere now, perhaps on another canvas or no longer on one, and whoever moved it gives it its place.</summary>
    internal void Moved()
    {
        made = null;
        Drawn = null;
        Stale = true;
        fitted = false;
        Canvases.Resort();
    }
}
