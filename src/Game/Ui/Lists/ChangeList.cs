using System.Globalization;

namespace VIDA;

/// <summary>Lists what changed, each value before and after.</summary>
public class ChangeList : Component
{
    public GameObject? List;

    /// <summary>A row to copy for each kind of change.</summary>
    public ChangeListItem[] ListItems = [];

    public void SetData(ChangeListData[] changes)
    {
        foreach (var change in changes)
        {
            if (Array.Find(ListItems, one => one.ID == change.ItemID) is not { } template) continue;
            var row = Objects.Copy(template);
            if (change is { MetaData: { } data, MetaDataType: { } type }) DataSource.Bind(row.GameObject, type, data);
            Fill(row.ValNew, Grouped(change.ValNew));
            Fill(row.ValOld, Grouped(change.ValOld));
            Fill(row.Label, change.Label);
            if (Number(change.ValNew) is { } after && Number(change.ValOld) is { } before) Fill(row.Diff, Written.Number(after - before));
            row.GameObject.SetActive(true);
            row.Transform.SetParent(List!.Transform, keepWorld: false);
        }
    }

    protected override void Awake() => List = List.OrNull() ?? GameObject;

    protected override void Start()
    {
        foreach (var item in ListItems)
            if (item.GameObject.ActiveInHierarchy) item.GameObject.SetActive(false);
    }

    private static long? Number(string? text) => long.TryParse(text, CultureInfo.InvariantCulture, out long value) ? value : null;

    private static string? Grouped(string? value) => Number(value) is { } number ? Written.Number(number) : value;

    private static void Fill(Label? label, string? text)
    {
        if (label && !string.IsNullOrEmpty(text)) label!.Text = text;
    }
}

public class ChangeListItem : Component
{
    public int ID;
    public Label? Label, ValOld, ValNew, Diff;
}

/// <summary>One change to be listed, with a thing for widgets of the row to show.</summary>
public class ChangeListData
{
    public int ItemID;
    public Type? MetaDataType;
    public object? MetaData;
    public string? Label, ValOld, ValNew;
}
