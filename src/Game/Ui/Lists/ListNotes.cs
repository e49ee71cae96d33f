namespace VIDA;

/// <summary>A line that shows while a list has no rows.</summary>
public class EmptyNote : Component
{
    public RectTransform List;

    protected override void Update()
    {
        bool isEmpty = true;
        for (int i = 0; isEmpty && i < List.ChildCount; i++) isEmpty = !List.Child(i).GameObject.Active;
        this.Get<Label>()!.Enabled = isEmpty;
    }
}

/// <summary>The buttons that turn pages, which show only where there are several.</summary>
public class PagerLine : Component
{
    /// <summary>Says how many pages there are.</summary>
    public Label Last;

    protected override void Update()
    {
        var group = this.Get<CanvasGroup>()!;
        (group.Alpha, group.BlocksRaycasts) = Last.Text is "" or "0" or "1" ? (0, false) : (1, true);
    }
}
