using System.Runtime.CompilerServices;

namespace VIDA;

/// <summary>How lists get their rows: copies of a hidden template, beside it.</summary>
public static class TemplateRows
{
    private static readonly ConditionalWeakTable<GameObject, List<GameObject>> Made = [];

    /// <summary>
    /// Shows a copy for each item, in place of those made before. A copy is bound to its item before it wakes, and its bound widgets
    /// are drawn once it is filled. Without a template there is nothing to show.
    /// </summary>
    /// <param name="into">Where the copies go, if not beside the template.</param>
    public static List<T> Repeat<T, TItem>(this T? template, IEnumerable<TItem>? items, Action<T, TItem>? fill = null, Transform? into = null)
        where T : EngineObject
    {
        if (template.OrNull() is null) return [];
        ObjectOf(template!).SetActive(false); // also if there is nothing to copy it for
        template!.ClearCopies();
        var rows = new List<T>();
        foreach (var item in items ?? [])
        {
            try
            {
                rows.Add(template!.AddCopy(row =>
                {
                    DataSource.Bind(ObjectOf(row), item);
                    fill?.Invoke(row, item);
                }, into));
            }
            catch (KeyNotFoundException e)
            {
                // A name that the tables lack costs its own row, not all that follow.
                DebugUtility.LogException(e);
                template!.DropLastCopy();
            }
        }
        return rows;
    }

    /// <summary>The same for as many as have room. Where there are more, the last place tells how many.</summary>
    public static void RepeatWithin<T, TItem>(this T? template, int most, Component? more, IReadOnlyCollection<TItem> items, Action<T, TItem>? fill = null) where T : EngineObject
    {
        int shown = items.Count > most ? most - 1 : items.Count;
        template.Repeat(items.Take(shown), fill);
        if (more.OrNull() is not { } rest) return;
        GameUtility.SetText(rest.InChildren<Label>(inactive: true), $"+{items.Count - shown}");
        rest.GameObject.SetActive(items.Count > shown);
        rest.Transform.SiblingIndex = int.MaxValue;
    }

    /// <summary>The same with rows that can be chosen.</summary>
    public static List<GameObject> Choices<TItem>(this GameObject? template, IEnumerable<TItem>? items, Action<TItem> chosen) =>
        template.Repeat(items, (row, item) => row.RequireComponent<ListItemEvents>().OnSelect = _ => chosen(item));

    /// <summary>The copies that a template has now.</summary>
    public static IReadOnlyList<GameObject> Copies(this GameObject? template) => template.OrNull() is not null && Made.TryGetValue(template!, out var rows) ? rows : [];

    /// <summary>Adds one copy more, for lists whose rows come from several templates.</summary>
    /// <param name="look">Copied instead, for a row that looks unlike the others.</param>
    public static T AddCopy<T>(this T template, Action<T> fill, Transform? into = null, T? look = null) where T : EngineObject
    {
        var original = ObjectOf(template);
        original.SetActive(false);
        var row = Objects.Copy(look.OrNull() ?? template, into.OrNull() ?? original.Transform.Parent);
        var o = ObjectOf(row);
        Made.GetOrCreateValue(original).Add(o);
        fill(row);
        o.SetActive(true);
        GameParameter.UpdateAll(o);
        return row;
    }

    /// <summary>The same for a copy that only shows what it is bound to.</summary>
    public static T AddCopy<T, TItem>(this T template, TItem item, Transform? into = null) where T : EngineObject =>
        template.AddCopy(row => DataSource.Bind(ObjectOf(row), item), into);

    /// <summary>Adds one that can be chosen.</summary>
    public static GameObject AddChoice<TItem>(this GameObject template, TItem item, ListItemEvents.ListItemEvent chosen, GameObject? look = null) => template.AddCopy(row =>
    {
        DataSource.Bind(row, item);
        row.RequireComponent<ListItemEvents>().OnSelect = chosen;
    }, look: look);

    /// <summary>Takes away all copies that a template has.</summary>
    public static void ClearCopies(this EngineObject? template)
    {
        if (template.OrNull() is null || !Made.TryGetValue(ObjectOf(template!), out var rows)) return;
        foreach (var row in rows.Where(static row => row))
        {
            row.SetActive(false); // it is removed only at the end of the frame
            Objects.Destroy(row);
        }
        rows.Clear();
    }

    private static void DropLastCopy(this EngineObject template)
    {
        var rows = Made.GetOrCreateValue(ObjectOf(template));
        if (rows.Count == 0) return;
        Objects.Destroy(rows[^1]);
        rows.RemoveAt(rows.Count - 1);
    }

    private static GameObject ObjectOf(EngineObject o) => o as GameObject ?? ((Component)o).GameObject;
}
