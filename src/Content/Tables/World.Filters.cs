namespace Content.Tables;

// What the list of units can be narrowed by.
public sealed partial class World
{
    private void AddUnitFilters()
    {
        Master.JobGroup = [.. Master.JobGroup ?? [], .. Master.Job.Select(static job => new JSON_JobGroupParam { iname = "JG_" + job.iname, name = job.name, jobs = [job.iname] })];
        var rarities = units.Select(static unit => unit.Int("rare")).Distinct().Order();
        Master.FilterUnit =
        [
            Filter("Jobs", "Can learn the job", eFilterUnitTypes.JobGroup, Master.Job.Select(static job => new JSON_FilterUnitConditionParam { name = job.name, job_groups = ["JG_" + job.iname] })),
            Filter("Person", "Born in", eFilterUnitTypes.Birth, Places.Select(static (place, i) => new JSON_FilterUnitConditionParam { name = place, birth = i + 1 })),
            Filter("Person", "First rarity", eFilterUnitTypes.RarityIni, rarities.Select(static rare => new JSON_FilterUnitConditionParam { name = $"{rare + 1} diamonds", rarity_ini = rare })),
        ];
    }

    private JSON_FilterUnitParam Filter(string tab, string name, eFilterUnitTypes type, IEnumerable<JSON_FilterUnitConditionParam> conditions)
    {
        var group = new JSON_FilterUnitParam { iname = "FU_" + Id(name), name = name, tab_name = tab, filter_type = (int)type, cnds = [.. conditions] };
        Say<FilterUnitParam>(group.iname, name);
        texts[typeof(FilterUnitParam).GenerateLocalizedID(group.iname, "TAB")] = group.tab_name;
        foreach (var condition in group.cnds)
        {
            condition.cnds_iname = Id(condition.name);
            Say<FilterUnitConditionParam>($"{condition.cnds_iname}_{condition.name}", condition.name);
        }
        return group;
    }
}
