namespace VIDA;

/// <summary>The rows that a list made of its template. They stand beside the template, and go together.</summary>
public sealed class RowCopies
{
    private readonly List<GameObject> mRows = [];

    public IReadOnlyList<GameObject> All => mRows;

    public void Clear()
    {
        foreach (var row in mRows.Where(static row => row))
        {
            row.SetActive(false); // it is removed only at the end of the frame
            Objects.Destroy(row);
        }
        mRows.Clear();
    }

    /// <summary>Adds a row that shows something.</summary>
    public GameObject Add<T>(GameObject template, T data, ListItemEvents.ListItemEvent? select = null)
    {
        template.SetActive(false);
        var row = Objects.Copy(template, template.Transform.Parent);
        DataSource.Bind(row, data);
        if (select is not null) row.RequireComponent<ListItemEvents>().OnSelect = select;
        row.SetActive(true);
        GameParameter.UpdateAll(row);
        mRows.Add(row);
        return row;
    }

    /// <summary>Shows these instead of what was there.</summary>
    public void Show<T>(GameObject? template, IEnumerable<T> things, Action<T>? select = null)
    {
        Clear();
        if (!template) return;
        template!.SetActive(false);
        foreach (var thing in things) Add(template, thing, select is null ? null : _ => select(thing));
    }
}
