using System.Globalization;

namespace VIDA;

/// <summary>Shows how high a cell lies: the one under a unit, or whatever it is told.</summary>
public class MapHeight : Component
{
    public BitmapText? MapHeightText;
    [NonSerialized] public int Height;

    private int oldHeight;
    private Unit? mFocusUnit;

    public Unit? FocusUnit { set => mFocusUnit = value; }

    protected override void Start() => Show();

    protected override void Update()
    {
        if (mFocusUnit is not null && SceneBattle.Instance.OrNull() is { } scene) Height = scene.GetDisplayHeight(mFocusUnit);
        if (Height != oldHeight) Show();
    }

    private void Show()
    {
        oldHeight = Height;
        if (MapHeightText) MapHeightText!.Text = Height.ToString(CultureInfo.InvariantCulture);
    }
}
