namespace VIDA;

/// <summary>A view that scrolls, from which the game's own ones derive. It begins at the top.</summary>
public class VIDA_ScrollRect : ScrollView
{
    public void ResetHorizontalPosition() => HorizontalPosition = 0;

    public void ResetVerticalPosition(bool reverse)
    {
        if (reverse) HorizontalPosition = 0;
        else VerticalPosition = 0;
    }

    protected override void Awake()
    {
        base.Awake();
        if (VerticalBar.OrNull() is { } bar) bar.Value = 1;
    }
}
