namespace VIDA;

/// <summary>The rows of a list of map effects: copies of a hidden template beside it.</summary>
internal sealed class MapEffectRows(GameObject parent, GameObject template)
{
    /// <summary>None for a window that lacks either.</summary>
    public static MapEffectRows? Emptied(GameObject? parent, GameObject? template)
    {
        if (!parent || !template) return null;
        template!.SetActive(false);
        for (int i = parent!.Transform.ChildCount - 1; i >= 0; i--)
            if (parent.Transform.Child(i).GameObject is var child && child != template) Objects.Destroy(child);
        return new(parent, template);
    }

    public static IEnumerable<SkillParam> Known(IEnumerable<string?> skills) =>
        skills.Where(static iname => !string.IsNullOrEmpty(iname) && GameManager.Instance.MasterParam.ContainsSkillID(iname))
            .Select(static iname => GameManager.Instance.MasterParam.GetSkillParam(iname!));

    public void Add<T>(T subject, SkillParam skill)
    {
        var row = Objects.Copy(template);
        row.Transform.SetParent(parent.Transform, keepWorld: false);
        row.Transform.LocalScale = Vector3.One;
        DataSource.Bind(row, subject);
        DataSource.Bind(row, skill);
        row.SetActive(true);
    }
}
