/*
 * Gives a loaded common clip the events of one skill. The loading loop calls RewriteAnimDef while
 * common_skill_id is set; once the clip is there, the skill's teleport or effect type picks the
 * events to append, and both fields are cleared so that this happens once per load. Marker events
 * already in the clip supply the times.
 */
namespace VIDA;

// Clips that all skills of a job share only mark when something may happen; what does is up to the skill.
public partial class AnimationPlayer
{
    private string? common_skill_id;
    private SkillParam? skill_param;

    private void RewriteAnimDef()
    {
        // Until the clip has loaded, the fields stay set and the next pass tries again.
        if (mLoadedAnimations.GetValueOrDefault(common_skill_id!).OrNull() is not { } clip) return;
        if (skill_param is { TeleportType: not eTeleportType.None }) SetEventTeleport(clip, skill_param);
        else if (skill_param?.effect_type == SkillEffectTypes.Changing) SetEventChanging(clip, skill_param);
        else SetEventHitFrame(clip, skill_param, UseCommonAnimHitFrame.HitCase.Normal, -1);
        (common_skill_id, skill_param) = (null, null);
    }

    private static void SetEventTeleport(AnimDef clip, SkillParam? skill)
    {
        if (skill is null) return;
        var (start, end) = WindowOf<UseCommonAnimTeleport>(clip);
        Append(clip, start, end, new ToggleTeleport(), new ToggleUnitDisp());
        // Hits before the move come no later than the teleport's start; -1 means no such limit.
        if (skill.TeleportType == eTeleportType.AfterSkill) SetEventHitFrame(clip, skill, UseCommonAnimHitFrame.HitCase.MoveBefore, start);
        else if (skill.TeleportType == eTeleportType.BeforeSkill) SetEventHitFrame(clip, skill, UseCommonAnimHitFrame.HitCase.MoveAfter, -1);
    }

    private static void SetEventChanging(AnimDef clip, SkillParam? skill)
    {
        if (skill is null) return;
        var (start, end) = WindowOf<UseCommonAnimChanging>(clip);
        Append(clip, start, end, new ToggleChanging(), new ToggleUnitDisp(), new ToggleTargetDisp());
    }

    private static void SetEventHitFrame(AnimDef clip, SkillParam? skill, UseCommonAnimHitFrame.HitCase hit_case, float limit_time)
    {
        if (skill is null) return;
        var mark = Array.Find(clip.GetAnimationEvents<UseCommonAnimHitFrame>(), e => e.HitType == hit_case);
        // Without a mark, every hit falls on the clip's end. With a mark at 0.5, interval 0.2 and
        // ComboNum 3, hits come at 0.5, 0.7 and 0.9; a limit of 0.8 pulls the last to 0.8.
        float first = mark?.Start ?? clip.Length, interval = mark?.ComboInterval ?? 0;
        for (int i = 0; i < Math.Max(skill.ComboNum, 1); i++)
        {
            float time = first + interval * i;
            Append(clip, limit_time >= 0 ? Math.Min(time, limit_time) : time, 0, new HitFrame());
        }
    }

    private static (float Start, float End) WindowOf<T>(AnimDef clip) where T : AnimEvent =>
        clip.GetAnimationEvents<T>() is [var mark, ..] ? (mark.Start, mark.End) : (clip.Length, clip.Length);

    /// <summary>
    /// Changes the clip itself, so pass a copy such as CreateInstance makes, not the shared asset.
    /// </summary>
    private static void Append(AnimDef clip, float start, float end, params AnimEvent[] events)
    {
        foreach (var e in events) (e.Start, e.End) = (start, end);
        clip.events = [.. clip.events, .. events];
    }
}
