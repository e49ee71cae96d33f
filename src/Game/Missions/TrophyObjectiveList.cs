/*
 * Shows a mission's objectives as rows when the component starts. Start finds the bound
 * TrophyParam, compares each counter with RequiredCount and picks the matching template, so the
 * mission must be bound beforehand. TrophyObjectiveBox changes only how templates are hidden and
 * how a row is made from one.
 */
namespace VIDA;

/// <summary>A row for each objective of the bound mission.</summary>
public class TrophyObjectiveList : Component
{
    public GameObject? Item_Complete;
    public GameObject? Item_Incomplete;

    protected override void Start()
    {
        HideTemplates();
        if (DataSource.FindDataOfClass<TrophyParam>(GameObject, null) is not { } trophy) return;
        int[] counts = trophy.GetTrophyCounter().Count;
        foreach (var objective in trophy.Objectives)
        {
            var data = new TrophyObjectiveData
            {
                Objective = objective, Description = objective.GetDescription(), Count = counts.ElementAtOrDefault(objective.index), CountMax = objective.RequiredCount,
            };
            // The index check matters where RequiredCount is 0: a missing counter also reads as 0
            // and would pass as complete.
            var template = objective.index < counts.Length && data.Count >= data.CountMax ? Item_Complete : Item_Incomplete;
            if (!template) continue;
            var row = RowFrom(template!);
            DataSource.Bind(row, data);
            row.Transform.SetParent(Transform, false);
            row.SetActive(true);
        }
    }

    protected virtual void HideTemplates()
    {
        Item_Complete.OrNull()?.SetActive(false);
        Item_Incomplete.OrNull()?.SetActive(false);
    }

    protected virtual GameObject RowFrom(GameObject template) => Objects.Copy(template);
}

/// <summary>The same with room for one objective: the templates are the rows.</summary>
public class TrophyObjectiveBox : TrophyObjectiveList
{
    protected override void HideTemplates()
    {
    }

    /// <summary>
    /// Start binds and switches on the template itself, so a later objective with the same outcome
    /// would take over that row.
    /// </summary>
    protected override GameObject RowFrom(GameObject template) => template;
}
