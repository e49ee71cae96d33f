/*
 * Follows a skill to the movements, effects, scenes, cards, traps, weather and breakable objects
 * it refers to, and hands their paths to Prepare. PrepareSkillAssets is the centre; it calls
 * itself for an additional skill and DownloadUnit for a thing the skill sets up.
 * CreateAbilityChangeSkillList and ReplacementSkillAdd prepare nothing: they extend a list whose
 * skills the battle code then sends through PrepareSkillAssets. Items have no character, so
 * PrepareInventoryAssets asks for effects but no movements.
 */
namespace VIDA;

// What a skill shows.
public static partial class DownloadUtility
{
    /// <summary>
    /// Ending of the second actor's movements and effects in a skill that two units perform
    /// together.
    /// </summary>
    private const string SecondActor = "_sub";

    public static void PrepareSkillAssets(CharacterDB.Job? character, SkillParam? skill)
    {
        if (character is null || skill is null) return;
        // A skill marked as additional is not followed further, which ends the recursion there.
        if (!skill.IsAdditionalSkill) PrepareSkillAssets(character, skill.SkillAdditional?.Skill);
        if (!string.IsNullOrEmpty(skill.CutInConceptCardId) && Master.GetConceptCardParam(skill.CutInConceptCardId) is { } card) Prepare(AssetPath.ConceptCard(card));
        PrepareTrick(skill.TrickId);
        WeatherPrepareAsset(skill.WeatherId);
        // The position 0, 0 has no meaning here; the setting only serves to find out what the
        // thing looks like.
        if (!string.IsNullOrEmpty(skill.BreakObjId) && CreateBreakObjNPC(Master.GetBreakObjParam(skill.BreakObjId), 0, 0) is { } thing) DownloadUnit(thing);
        // Card, trap, weather and object come before this check because a skill without a movement
        // can still have them. Everything below needs a sequence, including buff effects and
        // scenes.
        if ((string.IsNullOrEmpty(skill.motion) && string.IsNullOrEmpty(skill.effect)) || SkillSequence.FindSequence(skill.motion) is not { } sequence) return;

        bool together = !string.IsNullOrEmpty(skill.CollaboMainId);
        PrepareSequence(sequence);
        // Null stands for the skill's own effect, while the motion list below passes names of its
        // own.
        if (!string.IsNullOrEmpty(skill.effect)) PrepareEffect(null);
        DownloadBuffEffect(skill.buff_effect_iname);
        if (!string.IsNullOrEmpty(skill.SkillMotionId) && Master.GetSkillMotionParam(skill.SkillMotionId) is { } motions)
        {
            // A motion without a sequence gives null, which PrepareSequence ignores.
            foreach (string motion in motions.GetMotionList()) PrepareSequence(SkillSequence.FindSequence(motion));
            foreach (string effect in motions.GetEffectList()) PrepareEffect(effect);
        }
        if (!string.IsNullOrEmpty(skill.SceneName)) Prepare(AssetPath.SkillScene(skill.SceneName));
        if (!string.IsNullOrEmpty(skill.SceneNameBigUnit)) Prepare(AssetPath.SkillScene(skill.SceneNameBigUnit));

        void PrepareSequence(SkillSequence? one)
        {
            if (one is null) return;
            foreach (string name in (string[])[one.SkillAnimation.Name, one.ChantAnimation.Name, one.EndAnimation.Name, one.StartAnimation])
            {
                if (string.IsNullOrEmpty(name)) continue;
                PrepareUnitAnimation(character, name, false, together);
                // For a joint skill "slash" becomes "CHM/D_slash" and "CHM/D_slash_sub"; otherwise
                // there is one path with the character's prefix.
                if (together) PrepareUnitAnimation(character, name + SecondActor, false, together);
            }
        }

        void PrepareEffect(string? name)
        {
            string path = AssetPath.SkillEffect(skill, name);
            Prepare(path);
            if (together) Prepare(path + SecondActor);
        }
    }

    /// <summary>Adds the skills of the ability that a skill changes to, and of those that they change to.</summary>
    public static void CreateAbilityChangeSkillList(ref List<SkillParam> skills, SkillParam? skill)
    {
        // Ends the recursion at a skill that changes no ability, or whose ability is unknown or
        // has no skills.
        if (string.IsNullOrEmpty(skill?.AcToAbilId) || Master.GetAbilityParam(skill.AcToAbilId) is not { skills: { } learnt }) return;
        foreach (var next in learnt)
        {
            if (Master.FindSkillParam(next.iname) is not { } param || skills.Contains(param)) continue;
            // Added before going deeper, so the list also records what was visited. If S leads to
            // X and X back to S, the list becomes X, S and the next X is skipped.
            skills.Add(param);
            CreateAbilityChangeSkillList(ref skills, param);
        }
    }

    /// <summary>Adds what the unit has in place of these skills.</summary>
    public static void ReplacementSkillAdd(Unit unit, ref List<SkillParam> skills)
    {
        // Counts by index because the list grows during the loop, which a foreach would not allow.
        // Added skills get their turn too: with a replaced by b and b by c, the list [a] becomes
        // [a, b, c].
        for (int i = 0; i < skills.Count; i++)
        {
            // Replacements may replace each other in a circle.
            if (unit.UnitData.SearchReplacementSkill(skills[i].iname) is { } name && Master.FindSkillParam(name) is { } param && !skills.Contains(param)) skills.Add(param);
        }
    }

    public static void DownloadBuffEffect(string? iname)
    {
        if (string.IsNullOrEmpty(iname) || Master.GetSkillBuffEffect(iname) is not { } buff) return;
        // Every effect is asked for twice, in the usual form and in the one for big units.
        foreach (string name in (buff.TargetEffList ?? []).Concat(buff.SelfEffList ?? [])) Prepare(AssetPath.BuffDebuffEffect(name), AssetPath.BuffDebuffEffectForBigUnit(name));
    }

    public static void WeatherPrepareAsset(string? id)
    {
        if (string.IsNullOrEmpty(id) || Master.GetWeatherParam(id) is not { } weather) return;
        if (!string.IsNullOrEmpty(weather.Icon)) Prepare(AssetPath.WeatherIcon(weather.Icon));
        if (!string.IsNullOrEmpty(weather.Effect)) Prepare(AssetPath.WeatherEffect(weather.Effect));
    }

    /// <summary>Effects of what can be used in battle; of the player's own things when none are given.</summary>
    public static void PrepareInventoryAssets(ItemData?[]? items)
    {
        // Only null falls back to the player's inventory; an empty array prepares nothing.
        foreach (var item in items ?? GameManager.Instance.Player.Inventory)
        {
            if (string.IsNullOrEmpty(item?.Param?.skill) || Master.FindSkillParam(item.Param.skill) is not { } skill) continue;
            if (!string.IsNullOrEmpty(skill.effect)) Prepare(AssetPath.SkillEffect(skill, null));
            DownloadBuffEffect(skill.buff_effect_iname);
            PrepareTrick(skill.TrickId);
            WeatherPrepareAsset(skill.WeatherId);
        }
    }

    private static void PrepareTrick(string? id)
    {
        if (string.IsNullOrEmpty(id) || Master.GetTrickParam(id) is not { } trick) return;
        // The marker icon is asked for in any case, the effect only if the trap names one.
        Prepare(AssetPath.TrickIconUI(trick.MarkerName));
        if (!string.IsNullOrEmpty(trick.EffectName)) Prepare(AssetPath.TrickEffect(trick.EffectName));
    }
}
