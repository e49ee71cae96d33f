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
    public VIDA_FixedList Pages;

    protected override void Update()
    {
        var group = this.Get<CanvasGroup>()!;
        (group.Alpha, group.BlocksRaycasts) = Pages.MaxPage > 1 ? (1, true) : (0, false);
    }
}
