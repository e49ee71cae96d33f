/*
 * Works out which assets a battle unit can need and hands their paths to Prepare. The public
 * DownloadUnit overloads build or take a Unit and end in the private one, which picks a look with
 * GetCharacterData and then goes through movements, icons, skills, voice, conditions and weapons.
 * A unit that can turn into another leads through PrepareForm back into that private method. The
 * set of unit names passed along that path is shared by the whole recursion and is what ends it.
 */
namespace VIDA;

// What units need on the battle map.
public static partial class DownloadUtility
{
    /// <summary>
    /// The Unit exists only for this walk; when Setup returns false nothing is prepared.
    /// </summary>
    public static void DownloadUnit(UnitData unitData, bool dlStatusEffects)
    {
        var unit = new Unit();
        if (unit.Setup(unitData, new UnitSetting { side = 0 })) DownloadUnit(unit, dlStatusEffects);
    }

    /// <summary>
    /// Passes false for the status effects, so units made from a setting this way get no condition
    /// animations.
    /// </summary>
    public static void DownloadUnit(NPCSetting npc) => DownloadUnit(SetUp(npc), false);

    /// <summary>
    /// The set starts with the unit's own name, so a form that turns back into it is not walked
    /// again.
    /// </summary>
    public static void DownloadUnit(Unit unit, bool dlStatusEffects, bool dlUnitImage = false) =>
        DownloadUnit(unit, dlStatusEffects, dlUnitImage, [unit.UnitParam.iname]);

    /// <param name="forms">The units that have their things already: a unit may become another, and that one the first again.</param>
    private static void DownloadUnit(Unit unit, bool dlStatusEffects, bool dlUnitImage, HashSet<string> forms)
    {
        var (param, job, skin) = (unit.UnitParam, unit.Job?.Param, unit.UnitData.GetSelectedSkin());
        // GetCharacterData falls back to the first look, so null means an unknown model or one
        // without looks. Then even icons and voice are left out.
        if (GetCharacterData(param, job, skin) is not { } character) return;
        // The look can carry another JobID than the job's model, because a skin's asset was chosen
        // or the fallback was taken. With job model "a" and skin asset "b", character has "b" and
        // own is a copy with "a". The copy matters: setting JobID on character itself would change
        // the entry that CharacterDB hands out.
        bool borrows = job is not null && character.JobID != job.model;
        var own = borrows ? new CharacterDB.Job(character) { JobID = job!.model } : character;
        PrepareUnitAssets(character, job);
        if (borrows) PrepareUnitAssets(own, null);
        // A breakable object has its further looks in the entries after the first, and each is
        // prepared under its own JobID.
        if (unit.IsBreakObj)
            foreach (var stage in CharacterDB.FindCharacter(param.model)?.Jobs.Skip(1) ?? []) PrepareUnitAssets(stage, null);
        PrepareJobAssets(job);

        string jobName = unit.UnitData.CurrentJob?.JobID ?? "";
        Prepare(AssetPath.UnitSkinIconSmall(param, skin, jobName), AssetPath.UnitSkinIconMedium(param, skin, jobName), AssetPath.UnitSkinEyeImage(param, skin, jobName));
        if (dlUnitImage) Prepare(AssetPath.UnitSkinImage(param, skin, jobName));

        PrepareSkillAssets(character, unit.GetAttackSkill()?.SkillParam);
        var skills = SkillsOf(unit);
        foreach (var skill in skills)
        {
            PrepareSkillAssets(character, skill);
            // Only skills that change an ability go on. The list is filled first and then widened
            // by the unit's replacements, so the order of the two calls matters.
            if (string.IsNullOrEmpty(skill.AcToAbilId)) continue;
            List<SkillParam> changed = [];
            CreateAbilityChangeSkillList(ref changed, skill);
            ReplacementSkillAdd(unit, ref changed);
            changed.ForEach(other => PrepareSkillAssets(character, other));
        }
        // Distinct keeps two skills with the same transformation from preparing it twice.
        foreach (string id in skills.Select(static skill => skill.DynamicTransformUnitId).Where(static id => !string.IsNullOrEmpty(id)).Distinct())
            if (Master.GetDynamicTransformUnitParam(id) is { } form) PrepareForm(unit, form, skills, dlStatusEffects, forms);
        foreach (var ability in unit.BattleAbilitys)
            if (ability.Param is { } icon) Prepare(AssetPath.AbilityIcon(icon));
        PrepareUnitVoice(param);
        // Takes own, not character, so that conditions with a job version are asked for under the
        // job's model.
        if (dlStatusEffects) PrepareConditions(own);
        PrepareWeapons(unit);
        // Leaves early for looks without common animations, so steps meant for every unit belong
        // above this line.
        if (!character.IsUseCommonAnim) return;
        var settings = GameSettings.Instance.Quest;
        foreach (string name in (string[])[settings.UseCommonAnimName, settings.UseCommonAdditionalAnimName])
            if (SkillSequence.FindSequence($"{character.JobID}_{name}") is { } common) PrepareUnitAnimation(character, common.SkillAnimation.Name, false);
    }

    /// <summary>Who the unit is while it is somebody else, and how it gets there and back.</summary>
    private static void PrepareForm(Unit unit, DynamicTransformUnitParam form, List<SkillParam> skills, bool dlStatusEffects, HashSet<string> forms)
    {
        // Stands before the check below, so the cancel effect is prepared even when the target
        // unit was handled already.
        Prepare(form.CancelEffect);
        var other = new Unit();
        // Add returns false for a name already in the set. If A becomes B and B becomes A, the set
        // grows from {A} to {A, B}, and the third step stops here.
        if (!forms.Add(form.TrUnitId) || !other.SetupDynamicTransform(unit, form, is_no_equip: true)) return;
        DownloadUnit(other, dlStatusEffects, false, forms);
        var skin = form.IsInheritSkin ? unit.UnitData.GetSelectedSkin() : other.UnitData.GetSelectedSkin();
        // The call above used the other unit's own skin, so the voice of an inherited skin has to
        // be asked for separately.
        if (form.IsInheritSkin) PrepareDownloadUnitVoice(other.UnitParam, skin);
        if (GetCharacterData(other.UnitParam, other.Job?.Param, skin) is not { } character) return;
        // The skills are those of the unit that changes, but the movement is played in the look of
        // the one it becomes.
        foreach (var skill in skills.Where(static skill => skill.IsDynamicTransformSkill())) PrepareChange(character, skill);
    }

    /// <summary>How a unit looks while it becomes another.</summary>
    public static void DownloadTransformAnimation(Unit? unit, Unit? skill_unit)
    {
        // The look comes from unit and the transform skills from skill_unit; if either is null
        // nothing happens.
        if (unit is null || skill_unit is null || GetCharacterData(unit.UnitParam, unit.Job?.Param, unit.UnitData.GetSelectedSkin()) is not { } character) return;
        foreach (var skill in skill_unit.BattleSkills)
            if (skill.IsTransformSkill()) PrepareChange(character, skill.SkillParam);
    }

    private static void PrepareChange(CharacterDB.Job character, SkillParam skill)
    {
        // The change movements are the skill's own names with "_chg" added and no job name: "jump"
        // gives "jump_chg".
        if (SkillSequence.FindSequence(skill.motion) is not { } sequence) return;
        foreach (string name in (string[])[sequence.SkillAnimation.Name, sequence.StartAnimation])
            if (!string.IsNullOrEmpty(name)) PrepareUnitAnimation(character, name + "_chg", false);
    }

    /// <summary>Body, clothes and the movements that everybody has.</summary>
    public static void PrepareUnitAssets(CharacterDB.Job character, JobParam? job)
    {
        PrepareUnitModels(character);
        // Only this call passes job, so the idle movement is named after the job's model even when
        // the look's JobID differs.
        PrepareUnitAnimation(character, "idlefield0", true, param: job);
        PrepareUnitAnimation(character, "cmn_demo_talk_idle0", true);
        if (character.Movable)
        {
            PrepareUnitAnimation(character, "runfield0", true);
            // The flag decides whether the JobID goes into the name: for JobID "k" it is
            // "k_cmn_step0" when true, "cmn_step0" when false.
            PrepareUnitAnimation(character, "cmn_step0", character.IsJobStep);
            PrepareUnitAnimation(character, "cmn_fallloop0", character.IsJobFallloop);
            PrepareUnitAnimation(character, "cmn_jumploop0", character.IsJobJumploop);
            PrepareUnitAnimation(character, "cmn_freeze0", character.IsJobFreeze);
        }
        PrepareUnitAnimation(character, "cmn_pickup0", character.IsJobPickup);
        PrepareUnitAnimation(character, "cmn_downstand0", character.IsJobDownstand);
        PrepareUnitAnimation(character, "cmn_dodge0", character.IsJobDodge);
        PrepareUnitAnimation(character, "cmn_damage0", character.IsJobDamage);
        foreach (string name in (string[])["cmn_down0", "itemuse0", "cmn_toss_lift0", "cmn_toss_throw0"]) PrepareUnitAnimation(character, name, false);
        PrepareUnitAnimation(character, "idleBattleScene0", true);
        PrepareUnitAnimation(character, "damageBattleScene0", true);
    }

    private static Unit SetUp(NPCSetting npc)
    {
        var unit = new Unit();
        unit.Setup(null, npc);
        return unit;
    }

    /// <summary>
    /// Joins the battle skills of the unit and of its UnitData with the skills that revival and HP
    /// checks can add, each once.
    /// </summary>
    private static List<SkillParam> SkillsOf(Unit unit)
    {
        List<SkillParam> skills = [];
        foreach (var skill in unit.BattleSkills)
        {
            skills.Add(skill.SkillParam);
            if (skill.SkillParam.SkillRevival?.GetAddSkillParam() is { } again) skills.Add(again);
            skills.AddRange(skill.SkillParam.SkillAutoHpJudge?.GetAddSkillParamList() ?? []);
        }
        return [.. skills.Concat(unit.UnitData.BattleSkills.Select(static skill => skill.SkillParam)).Distinct()];
    }

    private static void PrepareConditions(CharacterDB.Job character)
    {
        // While Effects is null there is nothing to walk, so it has to be loaded before.
        foreach (var effect in BadStatusEffects.Effects ?? [])
        {
            if (string.IsNullOrEmpty(effect.AnimationName)) continue;
            // Two animations can have a job version; other names are asked for without the JobID.
            bool own = effect.AnimationName switch { "cmn_freeze0" => character.IsJobFreeze, "cmn_groggy0" => character.IsJobGroggy, _ => false };
            PrepareUnitAnimation(character, effect.AnimationName, own);
        }
    }

    private static void PrepareWeapons(Unit unit)
    {
        // Without a job list the current job's standard artifact is taken, and a missing one is
        // not logged.
        if (unit.UnitData.Jobs is not { } jobs)
        {
            DownloadArtifact(Master.GetArtifactParam(unit.Job?.Param.artifact, showLogError: false));
            return;
        }
        foreach (var job in jobs)
        {
            if (job is null) continue;
            // Goes through all jobs, not just the current one, and takes both the equipped weapon
            // and the job's standard one, if they are of type Arms.
            foreach (var weapon in new[] { job.ArtifactDatas[JobData.GetArtifactSlotIndex(ArtifactTypes.Arms)]?.ArtifactParam, ArtifactNamed(job.Param.artifact) })
                if (weapon?.type == ArtifactTypes.Arms) DownloadArtifact(weapon);
        }
    }
}
