namespace VIDA;

public static class TemplateRows
{
    /// <summary>Shows a copy of a hidden template for each item, beside the template and in place of the copies made before.</summary>
    public static List<T> Repeat<T, TItem>(this T template, IEnumerable<TItem> items, Action<T, TItem> fill) where T : Component
    {
        template.ClearCopies();
        return [.. items.Select(item => template.AddCopy(row => fill(row, item)))];
    }

    public static T AddCopy<T>(this T template, Action<T> fill) where T : Component
    {
        var row = Objects.Copy(template, template.Transform.Parent);
        fill(row);
        row.GameObject.SetActive(true);
        GameParameter.UpdateAll(row.GameObject);
        return row;
    }

    /// <summary>Takes away all that shows beside the template.</summary>
    public static void ClearCopies(this Component template)
    {
        var list = template.Transform.Parent!;
        for (int i = list.ChildCount - 1; i >= 0; i--)
        {
            if (list.Child(i).GameObject is not { Active: true } row) continue;
            row.SetActive(false);
            Objects.Destroy(row);
        }
    }
}
