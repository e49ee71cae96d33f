/*
 * Prepares what menus show of a unit and holds the helpers that the battle code uses as well.
 * DownloadUnit walks the unit's job sets through PrepareJobSet, then all its looks, its skins and
 * its voice. GetCharacterData decides which look belongs to a job or skin, and PrepareUnitModels
 * and PrepareUnitAnimation turn a look into paths. A change to these three therefore reaches menus
 * and battle alike.
 */
namespace VIDA;

// What units need in menus.
public static partial class DownloadUtility
{
    /// <summary>Everything that menus show of a unit, in each of its jobs.</summary>
    public static void DownloadUnit(UnitParam? unit, JobData?[]? jobs)
    {
        // An unknown model ends this without a log entry.
        if (unit is null || CharacterDB.FindCharacter(unit.model) is not { } character) return;
        if (unit.jobsets is { } sets)
        {
            for (int i = 0; i < sets.Length; i++)
            {
                // A job that became a higher one can still be worn.
                HashSet<JobSetParam> seen = [];
                // Follows jobchange from set to set and stops at an empty name, an unknown set or
                // one already seen, so a circle X, Y, X ends after Y. The whole chain shares the
                // look at index i, or null if there are fewer looks than sets.
                for (var set = Master.GetJobSetParam(sets[i]); set is not null && seen.Add(set); set = string.IsNullOrEmpty(set.jobchange) ? null : Master.GetJobSetParam(set.jobchange))
                    PrepareJobSet(unit, set, jobs, character.Jobs.ElementAtOrDefault(i));
            }
            // Class change sets have no look by position, so PrepareJobSet uses the one found for
            // the job.
            foreach (var set in Master.GetClassChangeJobSetParam(unit.iname) ?? []) PrepareJobSet(unit, set, null, null);
        }
        foreach (var clothes in character.Jobs)
        {
            PrepareUnitModels(clothes);
            PrepareShow(clothes);
        }
        Prepare($"CHM/Home_{unit.model}_walk0");
        foreach (string name in unit.skins ?? [])
            if (ArtifactNamed(name) is { } skin) PrepareSkin(unit, skin);
        PrepareUnitVoice(unit);
    }

    /// <summary>
    /// No skin is passed, so the look is that of the current job.
    /// </summary>
    public static void PrepareAutoRepeatQuestUnitAssets(UnitData? unit)
    {
        if (unit is null || GetCharacterData(unit.UnitParam, unit.CurrentJob?.Param, null) is not { } character) return;
        PrepareShow(character);
        if (character.Movable) PrepareUnitAnimation(character, "runfield0", true);
    }

    /// <summary>What a unit wears in a job or skin.</summary>
    public static CharacterDB.Job? GetCharacterData(UnitParam? unit, JobParam? job, ArtifactParam? skin)
    {
        if (unit is null) return null;
        if (CharacterDB.FindCharacter(unit.model) is not { } character)
        {
            DebugUtility.LogError($"Unknown character '{unit.model}'");
            return null;
        }
        // A skin's asset goes before the job's model. With asset "s" and model "j" the result is
        // "s", with an empty asset "j", and with neither skin nor job "none".
        string wanted = !string.IsNullOrEmpty(skin?.asset) ? skin.asset : job?.model ?? "none";
        if (character.Jobs.Find(one => one.JobID == wanted) is { } found) return found;
        DebugUtility.LogError($"Invalid Character {unit.model}@{wanted}");
        // Callers may get a look whose JobID is not the wanted one, and have to compare it if the
        // name matters. Null comes back only if there are no looks at all.
        return character.Jobs.FirstOrDefault();
    }

    public static void PrepareUnitModels(CharacterDB.Job character)
    {
        // Folder and name are joined as they are, and parts that the look does not have are
        // skipped.
        foreach (var (folder, name) in new[]
                 {
                     (CharacterDB.BodyPath, character.BodyName), (CharacterDB.BodyAttachmentPath, character.BodyAttachmentName),
                     (CharacterDB.BodyTexturePath, character.BodyTextureName), (CharacterDB.HeadPath, character.HeadName),
                     (CharacterDB.HeadAttachmentPath, character.HeadAttachmentName), (CharacterDB.HairPath, character.HairName),
                     (AssetPath.EquipmentDir, character.ToolName),
                 })
            if (!string.IsNullOrEmpty(name)) Prepare(folder + name);
    }

    public static void PrepareUnitAnimation(CharacterDB.Job character, string animationName, bool addJobName, bool is_collabo_skill = false, JobParam? param = null)
    {
        // With prefix "P" and JobID "k", "runfield0" gives "CHM/P_k_runfield0", or
        // "CHM/P_runfield0" without the job name. The model of param replaces the JobID, but only
        // when addJobName is true; a joint skill puts "D" in place of the prefix.
        string job = addJobName ? (param?.model ?? character.JobID) + "_" : "";
        Prepare($"CHM/{(is_collabo_skill ? "D" : character.AssetPrefix)}_{job}{animationName}");
    }

    public static void PrepareJobAssets(JobParam? job)
    {
        if (job is null) return;
        Prepare(AssetPath.JobIconMedium(job), AssetPath.JobIconSmall(job));
        if (!string.IsNullOrEmpty(job.wepmdl)) DownloadJobEquipment(job);
    }

    public static void DownloadJobEquipment(JobParam? job)
    {
        if (job is not null) Prepare(AssetPath.JobEquipment(job));
    }

    public static void DownloadArtifact(ArtifactParam? artifact)
    {
        if (artifact is not null) Prepare(AssetPath.Artifacts(artifact));
    }

    public static void PrepareUnitVoice(UnitParam? unit)
    {
        // Without a voice of its own the unit gets no skin voices from here either.
        if (string.IsNullOrEmpty(unit?.voice)) return;
        Prepare(Streamed(MySound.VoiceCueSheetFileName(unit.voice)));
        foreach (string name in unit.skins ?? []) PrepareDownloadUnitVoice(unit, ArtifactNamed(name));
    }

    public static void PrepareDownloadUnitVoice(UnitParam? unit, ArtifactParam? skin)
    {
        if (unit is null || string.IsNullOrEmpty(skin?.voice)) return;
        Prepare(Streamed(MySound.VoiceCueSheetFileName(AssetPath.UnitVoiceFileName(unit, skin, ""))));
    }

    private static void PrepareJobSet(UnitParam unit, JobSetParam set, JobData?[]? jobs, CharacterDB.Job? worn)
    {
        if (Master.FindJobParam(set.job) is not { } job) return;
        var clothes = GetCharacterData(unit, job, null);
        // The look from the unit's list goes first; the one found for the job is used when that is
        // null.
        PrepareAttack(AttackSkillOf(unit, job), worn ?? clothes);
        PrepareJobAssets(job);
        // PrepareJobAssets asks for the equipment only if wepmdl is set; this call does so in
        // either case.
        DownloadJobEquipment(job);
        DownloadArtifact(Master.GetArtifactParam(job.artifact));
        foreach (var own in jobs ?? [])
        {
            if (own is null) continue;
            if (own.ArtifactDatas[JobData.GetArtifactSlotIndex(ArtifactTypes.Arms)]?.ArtifactParam is { type: ArtifactTypes.Arms } weapon) DownloadArtifact(weapon);
            // The look is searched by the owned job's JobResourceID; if none matches,
            // PrepareAttack gets null and does nothing.
            PrepareAttack(own.GetAttackSkill()?.SkillParam, CharacterDB.FindCharacter(unit.model)?.Jobs.Find(one => one.JobID == own.JobResourceID));
        }
        Prepare(AssetPath.UnitImage(unit, set.job), AssetPath.UnitImage2(unit, set.job), AssetPath.UnitIconSmall(unit, set.job),
            AssetPath.UnitIconMedium(unit, set.job), AssetPath.UnitEyeImage(unit, set.job));
        // The JobID differs when GetCharacterData fell back to another look. The animations are
        // then asked for under the job's own model, on a copy so that the shared entry keeps its
        // JobID.
        if (clothes is not null && clothes.JobID != job.model) PrepareShow(new CharacterDB.Job(clothes) { JobID = job.model });
    }

    private static SkillParam? AttackSkillOf(UnitParam unit, JobParam job)
    {
        // A first entry that is not empty applies to every element; otherwise the element's number
        // is the index. With ["", "f", "w"] and element 2 the skill is "w", and an index past the
        // end gives null.
        string? name = string.IsNullOrEmpty(job.atkskill?.FirstOrDefault()) ? job.atkskill?.ElementAtOrDefault((int)unit.element) : job.atkskill[0];
        return string.IsNullOrEmpty(name) ? null : Master.FindSkillParam(name);
    }

    private static void PrepareAttack(SkillParam? skill, CharacterDB.Job? clothes)
    {
        if (skill is null || clothes is null) return;
        // An unknown motion is logged and skipped; an attack movement is named without the job.
        if (SkillSequence.FindSequence(skill.motion) is not { } sequence) DebugUtility.LogError($"NORMAL_ATK_MOTION => {skill.motion} is not in SkillSequence!!");
        else if (!string.IsNullOrEmpty(sequence.SkillAnimation.Name)) PrepareUnitAnimation(clothes, sequence.SkillAnimation.Name, false);
    }

    private static void PrepareShow(CharacterDB.Job clothes)
    {
        PrepareUnitAnimation(clothes, "unit_info_idle0", true);
        PrepareUnitAnimation(clothes, "unit_info_act0", true);
    }

    /// <summary>
    /// The job name is left empty in all five paths, so a skin has one set of pictures for all
    /// jobs.
    /// </summary>
    public static void PrepareSkin(UnitParam unit, ArtifactParam skin) => Prepare(AssetPath.UnitSkinImage(unit, skin, ""), AssetPath.UnitSkinImage2(unit, skin, ""),
        AssetPath.UnitSkinIconSmall(unit, skin, ""), AssetPath.UnitSkinIconMedium(unit, skin, ""), AssetPath.UnitSkinEyeImage(unit, skin, ""));
}
