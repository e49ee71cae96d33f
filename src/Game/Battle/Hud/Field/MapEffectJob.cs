namespace VIDA;

/// <summary>Lists the map effects that the job bound above it answers, each with its skill, the newest first.</summary>
public class MapEffectJob : Component
{
    public GameObject? GoMapEffectParent;
    public GameObject? GoMapEffectBaseItem;

    public void Setup()
    {
        if (DataSource.FindDataOfClass<JobParam>(GameObject, null) is not { } job || GameManager.GetInstanceIfInitialized() is not { } hub) return;
        var rows = MapEffectRows.Emptied(GoMapEffectParent, GoMapEffectBaseItem);
        DataSource.Clear(GameObject);
        DataSource.Bind(GameObject, job);
        if (rows is null || string.IsNullOrEmpty(job.MapEffectAbility)) return;
        var skills = MapEffectRows.Known((hub.MasterParam.GetAbilityParam(job.MapEffectAbility)?.skills ?? []).Select(static learned => learned.iname));
        var answers = skills.SelectMany(static skill => MapEffectParam.GetHaveMapEffectLists(skill.iname), static (skill, effect) => new MeSkill(effect, skill));
        foreach (var (effect, skill) in answers.Distinct().OrderByDescending(static answer => answer.mMapEffectParam.Index)) rows.Add(effect, skill);
    }

    /// <summary>A skill, and a map effect that brings it to life.</summary>
    public sealed record MeSkill(MapEffectParam mMapEffectParam, SkillParam mSkillParam)
    {
        public bool Equals(MapEffectParam effect, SkillParam skill) => mMapEffectParam == effect && mSkillParam == skill;
    }
}
