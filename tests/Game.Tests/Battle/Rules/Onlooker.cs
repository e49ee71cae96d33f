namespace VIDA.Tests;

/// <summary>Knows who stands on the map only from the log, as the scene does: whoever comes or goes untold would be a ghost there, or unseen.</summary>
internal sealed class Onlooker(BattleCore battle)
{
    private readonly Queue<string> story = new();
    private HashSet<Unit>? shown;

    private HashSet<Unit> Present => [.. battle.Units.Where(static unit => unit.CheckExistMap() && (!unit.IsGimmick || unit.IsBreakObj))];

    public void Hear(BattleLog log)
    {
        story.Enqueue(log is LogSkill { skill: var skill } ? skill.SkillID! : log.GetType().Name);
        if (story.Count > 12) story.Dequeue();
        switch (log)
        {
            case LogDead dead: Change([.. dead.list_normal.Concat(dead.list_sentence).Select(static entry => entry.self)], []); break;
            case LogUnitWithdraw { self: var gone }: Change([gone], []); break;
            case LogUnitEntry { self: var come, kill_unit: var gone }: Change(gone is null ? [] : [gone], [come]); break;
            case LogCancelTransform { self: var gone, next_unit: var come }: Change([gone], [come]); break;
            case LogSkill use when use.skill.IsTransformSkill() && use.targets.Count > 0: Change([use.self], [use.targets[0].target]); break;
            case LogSkill use when use.skill.IsSetBreakObjSkill(): Change([], [.. use.targets.Select(static entry => entry.target)]); break;
        }
    }

    /// <summary>Whom the log has forgotten since the last time, if anybody.</summary>
    public string? Missed()
    {
        var (told, present) = (shown, Present);
        shown = present;
        return told is null || told.SetEquals(present) ? null
            : $"Nobody told of {string.Join(", ", told.Except(present).Concat(present.Except(told)).Select(static unit => unit.UnitName))} in {string.Join(' ', story)}";
    }

    private void Change(Unit[] gone, Unit[] come)
    {
        shown?.ExceptWith(gone);
        shown?.UnionWith(come.Where(static unit => !unit.IsGimmick || unit.IsBreakObj));
    }
}
