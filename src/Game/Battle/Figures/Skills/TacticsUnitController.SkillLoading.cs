/*
 * Prepares a skill before it is performed: finds its sequence, loads its unit and camera clips,
 * the equipment it is shown with, and its effect with the buff effects that go with it.
 * LoadSkillSequence makes the SkillVars that the rest fills in, so it has to come before
 * LoadSkillEffect, which does nothing without them. The work runs in tasks that share the load
 * thread count: it is raised before a load begins and lowered once on every way out. A missing
 * sequence drops the skill, while a missing effect or equipment only sets the load error and lets
 * the skill go on.
 */
using System.Collections;

namespace VIDA;

// What must be there before a skill can be shown.
public partial class TacticsUnitController
{
    public const string CameraAnimationDir = "Camera/";

    /// <summary>
    /// Null means that no skill is prepared. It is filled by LoadSkillSequence and emptied again
    /// when the sequence can't be found or when ResetSkill clears up.
    /// </summary>
    private SkillVars? mSkillVars;

    // The skill wants other things in the figure's hands, which show once it begins.
    private bool mIsReqVisibleEquipmentsPlaySkill;

    public SkillEffect? LoadedSkillEffect => mSkillVars?.mSkillEffect.OrNull();

    /// <summary>
    /// True as soon as LoadSkillSequence was called, so it doesn't tell that loading is over or
    /// that the figure is performing.
    /// </summary>
    public bool IsStartSkill() => mSkillVars is not null;

    /// <summary>
    /// Stays null until the loading task has looked the sequence up; TakeAim tests for just that
    /// before it lets a skill start.
    /// </summary>
    public SkillSequence? GetSkillSequence() => mSkillVars?.mSkillSequence;

    /// <summary>An effect that can't be had doesn't hold the skill up.</summary>
    public bool IsFinishedLoadSkillEffect() => !IsLoading;

    /// <summary>Begins to prepare a skill.</summary>
    public void LoadSkillSequence(SkillParam skillParam, SkillMotion? skill_motion, bool loadJobAnimation, bool useBattleScene, bool is_cs = false, bool is_cs_sub = false)
    {
        // A new object takes the place of the old one, so nothing of an earlier skill, such as
        // targets or clips, carries over.
        mSkillVars = new()
        {
            UseBattleScene = useBattleScene,
            Skill = skillParam,
            mIsCollaboSkill = is_cs,
            mIsCollaboSkillSub = is_cs_sub,
            mSkillMotion = skill_motion,
        };
        // Counted before the task starts, so there is no moment in which the load is wanted but
        // not yet counted. LoadSkillSequenceAsync gives the count back.
        AddLoadThreadCount();
        StartTask(LoadSkillSequenceAsync(mSkillVars, loadJobAnimation));
    }

    public void LoadSkillEffect(string? skillEffectName, bool is_cs_sub = false)
    {
        if (mSkillVars is null) return;
        // The old effect goes first, so an empty name leaves the skill with no effect instead of
        // the last one.
        mSkillVars.mSkillEffect = null;
        // The second partner of a collaboration has effects of its own under a suffixed name. The
        // test for an empty name keeps the suffix from becoming a name by itself.
        if (is_cs_sub && !string.IsNullOrEmpty(skillEffectName)) skillEffectName += COLLABO_SKILL_NAME_SUB;
        DebugUtility.Log("LoadSkillEffect: " + skillEffectName);
        if (string.IsNullOrEmpty(skillEffectName)) return;
        AddLoadThreadCount();
        StartTask(LoadSkillEffectAsync(mSkillVars, skillEffectName));
    }

    /// <summary>Where the signs of what a skill strengthens lie; large units may have their own.</summary>
    public string? CreateLoadBuffEffectPath(string effect_name, bool is_big_unit)
    {
        var settings = GameSettings.Instance.Quest;
        if (string.IsNullOrEmpty(settings.BuffEffectDirectory)) return null;
        string path = settings.BuffEffectDirectory + effect_name;
        if (!is_big_unit || string.IsNullOrEmpty(settings.BuffEffectNameForBigUnit)) return path;
        // With directory "D/", effect "up" and suffix "_L", a large unit gets "D/up_L" if that
        // file exists and "D/up" if not.
        string large = path + settings.BuffEffectNameForBigUnit;
        return AssetManager.IsExistResourcesFile(large, AssetFiles.Tree) ? large : path;
    }

    /// <summary>Whether the figure performs the skill with the clip that its job has for many.</summary>
    public bool IsUseCommonAnim(SkillParam? skill_param)
    {
        var settings = GameSettings.Instance.Quest;
        if (CharacterData is not { IsUseCommonAnim: true } character || skill_param is null || mUnit is null) return false;
        if (string.IsNullOrEmpty(settings.UseCommonAnimName) || string.IsNullOrEmpty(settings.UseCommonAdditionalAnimName)) return false;
        if (skill_param.type == ESkillType.Additional)
        {
            // An additional skill is judged by the battle skill that brings it along. If no battle
            // skill names it, this test doesn't rule the common clip out.
            var source = mUnit.BattleSkills.Find(skill => skill.SkillAdditional?.SkillId == skill_param.iname);
            if (source is not null && !IsOfNoAbility(source)) return false;
        }
        else if (skill_param.type != ESkillType.Item)
        {
            // Other skills must be the unit's own, not a collaboration, and come from an ability
            // without category. Items skip this test altogether.
            if (mUnit.GetSkillData(skill_param.iname) is not { IsCollabo: false } own || !IsOfNoAbility(own)) return false;
        }
        var sequence = SkillSequence.FindSequence(skill_param.motion);
        if (sequence is null) return true;
        // With IsIgnoreExistFile the sequence's own flag decides and no file is looked for.
        if (character.IsIgnoreExistFile) return !sequence.IgnoreComAnim;
        // Otherwise the common clip only stands in where the figure has no clip file of its own
        // for this motion.
        return !AssetManager.IsExistResourcesFile(CharacterAnimationDir + character.AssetPrefix + "_" + sequence.SkillAnimation.Name, AssetFiles.Data);

        // A skill without an owner ability fails here too, since the pattern doesn't match null.
        static bool IsOfNoAbility(SkillData skill) => skill.OwnerAbiliy is { IsNoneCategory: true };
    }

    /// <summary>
    /// Sequence and clips are written to the vars handed in, not to whatever mSkillVars holds by
    /// the time the loads are done.
    /// </summary>
    private IEnumerator LoadSkillSequenceAsync(SkillVars vars, bool loadJobAnimation)
    {
        bool common = IsUseCommonAnim(vars.Skill);
        var settings = GameSettings.Instance.Quest;
        // The motion of the SkillMotion goes before the one of the skill, and a common clip
        // replaces both: job "J" and common name "C" give the motion "J_C".
        string motion = vars.mSkillMotion?.MotionId ?? vars.Skill.motion;
        if (common)
            motion = CharacterData!.JobID + "_" + (vars.Skill.type == ESkillType.Additional ? settings.UseCommonAdditionalAnimName : settings.UseCommonAnimName);
        if (SkillSequence.FindSequence(motion) is not { } sequence)
        {
            mSkillVars = null; // nothing would ever end this skill
            SetLoadError();
            // This early way out must also give back the count taken in LoadSkillSequence, or it
            // would stay raised for good.
            RemoveLoadThreadCount();
            yield break;
        }
        vars.mSkillSequence = sequence;
        yield return LoadSkillEquipments(vars.Skill);

        string sub = vars.mIsCollaboSkillSub ? COLLABO_SKILL_NAME_SUB : "";
        // A phase without a name is skipped, so a sequence may leave out its chant, start or end.
        void Load(string id, string? name)
        {
            if (!string.IsNullOrEmpty(name)) LoadUnitAnimationAsync(id, name + sub, loadJobAnimation, vars.mIsCollaboSkill);
        }
        Load(ID_BATTLE_CHANT, sequence.ChantAnimation.Name);
        // A transform skill that has a start clip doesn't load a main clip. Without a start clip
        // it is loaded like any other skill.
        if (!vars.Skill.IsTransformSkill() || sequence.StartAnimation.Length == 0)
        {
            if (common && !string.IsNullOrEmpty(sequence.SkillAnimation.Name))
                LoadUnitCommonAnimAsync(ID_BATTLE_SKILL, sequence.SkillAnimation.Name + sub, vars.Skill);
            else Load(ID_BATTLE_SKILL, sequence.SkillAnimation.Name);
        }
        Load(ID_BATTLE_BACKSTEP, sequence.EndAnimation.Name);
        Load(ID_BATTLE_PRESKILL, sequence.StartAnimation);
        while (LoadingAnimationCount > 0) yield return WaitFor.EndOfFrame;

        // The clips can be fetched only now, after the wait for LoadingAnimationCount to reach
        // zero.
        vars.mSkillChantAnimation = Loaded(ID_BATTLE_CHANT, "Chant");
        vars.mSkillAnimation = Loaded(ID_BATTLE_SKILL, "Skill");
        vars.mSkillEndAnimation = Loaded(ID_BATTLE_BACKSTEP, "End");
        vars.mSkillStartAnimation = Loaded(ID_BATTLE_PRESKILL, "Start");
        vars.mSkillChantCameraClip = CameraClip(sequence.ChantAnimation, vars.mSkillChantAnimation, sequence.ChantCameraClipName);
        vars.mSkillCameraClip = CameraClip(sequence.SkillAnimation, vars.mSkillAnimation, sequence.MainCameraClipName);
        vars.mSkillEndCameraClip = CameraClip(sequence.EndAnimation, vars.mSkillEndAnimation, sequence.EndCameraClipName);
        RemoveLoadThreadCount();

        AnimDef? Loaded(string id, string phase)
        {
            // An invalid clip is logged but still handed on, so it doesn't stop the load.
            var clip = GetAnimation(id);
            if (clip is { IsValid: false }) DebugUtility.LogError($"Invalid {phase} Animation");
            return clip;
        }

        static AnimationClip? CameraClip(SkillSequence.AnimationSettings settings, AnimDef? clip, string name)
        {
            // The unit's clip can carry the camera itself. If it should but wasn't loaded, the
            // separately named camera clip is tried, and without a name there is none.
            if (settings.UseCamera && clip is not null) return clip.animation;
            return string.IsNullOrEmpty(name) ? null : AssetManager.Load<AnimationClip>(CameraAnimationDir + name);
        }
    }

    // A skill of another job, or of a weapon, is performed with the things that belong to it.
    private IEnumerator LoadSkillEquipments(SkillParam skill)
    {
        mIsReqVisibleEquipmentsPlaySkill = false;
        if (UnitData is not { } data) yield break;
        var owner = data.FindJobDataBySkillData(skill);
        // A skill of the current job needs nothing but what the figure already holds.
        if (owner is not null && owner.JobID == data.CurrentJob?.JobID) yield break;
        // Without an owning job, the skill may come from an artifact, and that artifact is what
        // gets shown.
        var arms = owner is null ? data.FindArtifactDataBySkillParam(skill)?.ArtifactParam : ArmsOf(owner);
        if (owner is null && string.IsNullOrEmpty(arms?.asset)) yield break;
        var job = (owner ?? data.CurrentJob)?.Param;

        EquipmentSet? weapon = null, own = null;
        if (arms is { asset.Length: > 0 })
        {
            // A null request ends the wait at once, because the loop's pattern matches only a
            // request that exists and isn't done.
            var request = GameUtility.LoadResourceAsyncChecked<EquipmentSet>(AssetPath.Artifacts(arms));
            while (request is { isDone: false }) yield return null;
            weapon = request?.asset as EquipmentSet;
        }
        if (job is { artifact.Length: > 0 } && GameManager.Instance.MasterParam.GetArtifactParam(job.artifact) is { } usual)
        {
            var request = GameUtility.LoadResourceAsyncChecked<EquipmentSet>(AssetPath.Artifacts(usual));
            while (request is { isDone: false }) yield return null;
            own = request?.asset as EquipmentSet;
        }
        // The job's weapon model is the last resort, only for a skill of another job whose usual
        // artifact gave no set.
        if (!own && owner is not null && job is { wepmdl.Length: > 0 })
        {
            var request = GameUtility.LoadResourceAsyncChecked<EquipmentSet>(AssetPath.JobEquipment(job));
            while (request is { isDone: false }) yield return null;
            own = request?.asset as EquipmentSet;
        }
        // One of the two sets is enough, as Choose gets both for each place; only when both are
        // missing is it an error.
        if (!weapon && !own)
        {
            SetLoadError();
            yield break;
        }
        // For a jump the equipment is set but not marked to be shown when the skill begins.
        mIsReqVisibleEquipmentsPlaySkill = skill.cast_type != ECastTypes.Jump;
        SetSubEquipment(EquipmentSet.Choose(weapon, own, EquipmentSet.EquipmentPlace.PRIMARY),
            EquipmentSet.Choose(weapon, own, EquipmentSet.EquipmentPlace.SECONDARY),
            EquipmentSet.Choose(weapon, own, EquipmentSet.EquipmentPlace.TERTIARY), mIsReqVisibleEquipmentsPlaySkill);
    }

    private IEnumerator LoadSkillEffectAsync(SkillVars vars, string name)
    {
        var request = GameUtility.LoadResourceAsyncChecked<SkillEffect>("SkillEff/" + name);
        while (request is { isDone: false }) yield return null;
        vars.mSkillEffect = request?.asset as SkillEffect;
        if (!vars.mSkillEffect) SetLoadError();
        vars.mTargetEffectList.Clear();
        vars.mTargetEffectListForBigUnit.Clear();
        vars.mSelfEffectList.Clear();
        vars.mBuffEffectParam = null;
        if (!string.IsNullOrEmpty(vars.Skill.buff_effect_iname) &&
            (vars.mBuffEffectParam = GameManager.Instance.MasterParam.GetSkillBuffEffect(vars.Skill.buff_effect_iname)) is { } buff)
        {
            // Targets may be of either size, so each effect is loaded for both. The user's size is
            // known, so its effects are loaded once.
            foreach (string effect in buff.TargetEffList)
            {
                StartTask(LoadTargetBuffEffectAsync(effect, vars.mTargetEffectList, false));
                StartTask(LoadTargetBuffEffectAsync(effect, vars.mTargetEffectListForBigUnit, true));
            }
            foreach (string effect in buff.SelfEffList)
                StartTask(LoadTargetBuffEffectAsync(effect, vars.mSelfEffectList, mUnit is { IsNormalSize: false }));
        }
        // Given back only after the buff effect tasks were started, which keep counts of their
        // own.
        RemoveLoadThreadCount();
    }

    private IEnumerator LoadTargetBuffEffectAsync(string effect_name, List<GameObject> into, bool is_big_unit_effect)
    {
        // Leaves before the count is raised, so there is nothing to give back.
        if (CreateLoadBuffEffectPath(effect_name, is_big_unit_effect) is not { } path) yield break;
        AddLoadThreadCount();
        var request = GameUtility.LoadResourceAsyncChecked<GameObject>(path);
        while (request is { isDone: false }) yield return null;
        if (request?.asset is GameObject template) into.Add(template);
        else SetLoadError();
        RemoveLoadThreadCount();
    }
}
