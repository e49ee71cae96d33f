namespace VIDA;

/// <summary>The buttons that turn pages, which show only where there are several.</summary>
public class PagerLine : Component
{
    /// <summary>Says how many pages there are, alone or behind the number of this one: "1/3".</summary>
    public Label Last;

    protected override void Update()
    {
        var group = this.Get<CanvasGroup>()!;
        (group.Alpha, group.BlocksRaycasts) = Last.Text.AsSpan(Last.Text.LastIndexOf('/') + 1).Trim() is "" or "0" or "1" ? (0, false) : (1, true);
    }
}
