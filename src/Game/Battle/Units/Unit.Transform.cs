/*
 * Builds a unit as another form of an existing one and carries state between forms.
 * SetupDynamicTransform creates new unit data at the base unit's level of growth, shares its
 * equipment, picks the abilities and then sets up status, side, AI and position. DtuCopyTo and
 * DtuSkillUseCountCopyTo carry over what happened in battle, such as counters, shields, forced
 * targets and used skills. They read the other unit's lists and replace the contents of this
 * one's, so both units must already be set up.
 */
namespace VIDA;

/// <summary>Being another unit for a time, and what the forms of a unit hand on to each other.</summary>
public partial class Unit
{
    /// <summary>Makes this a form of another unit.</summary>
    /// <param name="is_no_equip">Leaves out artifacts, cards, runes and all that comes from them.</param>
    public bool SetupDynamicTransform(Unit? base_unit, DynamicTransformUnitParam? param, bool is_no_equip = false)
    {
        // Failing checks return false before anything on this unit has changed.
        if (base_unit is null || param is null || GameManager.GetInstanceIfInitialized() is not { } hub) return false;
        if (string.IsNullOrEmpty(param.TrUnitId) || !hub.MasterParam.ContainsUnitID(param.TrUnitId)) return false;
        var (from, form, record) = (base_unit.mUnitData, new UnitData(), hub.MasterParam.GetUnitParam(param.TrUnitId));
        // The form takes the job of its first job set; with none listed, the job stays null.
        string? job = record.jobsets is [{ Length: > 0 } first, ..] ? hub.MasterParam.GetJobSetParam(first)?.job : null;
        // The job rank is taken over from the base unit, or 1 if it has no current job. The
        // element is the form's own.
        if (!form.Setup(param.TrUnitId, from.Exp, from.Rarity, from.AwakeLv, job, from.CurrentJob?.Rank ?? 1, record.element)) return false;

        WearAsBefore(from.CurrentJob, form.CurrentJob);
        if (!is_no_equip) ShareEquipment(from, form);
        // Must come before TakeAbilities, which clears and fills the lists of mUnitData while it
        // reads those of the base unit.
        mUnitData = form;
        TakeAbilities(from, param);
        (form.AdvDataBaseList, form.BondDataList, form.BondFromUnitIname) = (from.AdvDataBaseList, from.BondDataList, from.UnitParam.iname);
        form.CopyDtuInvalidSkillDatas(from.InvalidSkill);
        form.AddUnitBattleAbilityTransform();
        // Calculated only now, when equipment, abilities and bonds are all in place; SetupStatus
        // below works on this data.
        form.CalcStatus();

        (mSearched, mUnitName) = (record.search, record.name);
        (mUniqueName, mParentUniqueName) = (base_unit.mUniqueName, base_unit.mParentUniqueName);
        SetupStatus();
        mSide = base_unit.mSide;
        // The job's AI is used if it names one, else the default.
        string mind = form.CurrentJob?.Param?.ai is { Length: > 0 } ofJob ? ofJob : UnitParam.AI_TYPE_DEFAULT;
        var ai = hub.MasterParam.GetAIParam(mind);
        DebugUtility.Assert(ai is not null, $"Unit/SetupDynamicTransform ai:{mind} not found");
        mAI.Add(ai);
        (mGridPosition, Direction) = (base_unit.mGridPosition, base_unit.Direction);
        FinishSetup();
        return true;
    }

    /// <summary>Gives a form an ability at a rank, unless it has it as high already.</summary>
    public void SetupDynamicTransformEntryAbilityAndSkill(string? abil_id, int rank)
    {
        // Unknown abilities and those without skills are ignored, so an empty id in the parameters
        // does no harm.
        if (GameManager.Instance.MasterParam.GetAbilityParam(abil_id) is not { skills.Length: > 0 }) return;
        var (abilities, skills) = (mUnitData.BattleAbilitys, mUnitData.BattleSkills);
        // Setup takes experience, which is one below the rank: rank 5 gives 4, and ranks 1 and 0
        // both give 0.
        int experience = Math.Max(rank - 1, 0);
        var ability = abilities.Find(held => held.AbilityID == abil_id);
        if (ability is null)
        {
            abilities.Add(ability = new AbilityData());
            // The id is the place in the list, so the first ability gets 0.
            ability.Setup(mUnitData, abilities.Count - 1, abil_id, experience);
        }
        else if (ability.Rank >= rank) return;
        else ability.Setup(mUnitData, ability.UniqueID, abil_id, experience);
        // Has to run before the skills are read below, so that those learnt at the new rank are
        // among them.
        ability.UpdateLearningsSkill(true);
        // A raised ability may still hold skills that are listed already; these aren't added a
        // second time.
        skills.AddRange((ability.Skills ?? []).Where(skill => !skills.Contains(skill)));
    }

    /// <summary>Goes on where another form left off.</summary>
    public void DtuCopyTo(Unit from_unit, bool is_cancel)
    {
        (mActionCount, mDeathCount, mAutoJewel) = (from_unit.mActionCount, from_unit.mDeathCount, from_unit.mAutoJewel);
        (mRageTarget, mKillCount) = (from_unit.mRageTarget, from_unit.mKillCount);
        // The skin passes on only when the form is being taken on, not when it is cancelled, and
        // only if both units have a job.
        if (!is_cancel && mDtuParam is { IsInheritSkin: true } && Job is { } job && from_unit.Job is { } worn)
            (job.SelectedSkin, job.SelectSkinData) = (worn.SelectedSkin, worn.SelectSkinData);
        (mShields, mMhmDamageLists) = (from_unit.mShields, [.. from_unit.mMhmDamageLists]);
        TakeForcedTargets(from_unit);
        // The earlier forms get the list as well, so a skill already used at an HP threshold is
        // noted on whichever form comes back.
        for (var former = from_unit.mDtuFromUnit; former is not null; former = former.mDtuFromUnit)
            former.AutoHpJudgeSkillListCopyTo(from_unit.mSkillAutoHpJudgeList);
        AutoHpJudgeSkillListCopyTo(from_unit.mSkillAutoHpJudgeList);
        Replace(mSkillManipulateList, from_unit.CopyToManipulate());
        // Sets the passive flag entry by entry, which relies on the copy having the same order as
        // its source.
        for (int i = 0; i < mSkillManipulateList.Count; i++) mSkillManipulateList[i].passive = from_unit.mSkillManipulateList[i].passive;
        Replace(mSkillManipulatePierceSaveList, [.. from_unit.mSkillManipulatePierceSaveList]);
    }

    /// <summary>Skills that both forms have stay as used up as they are.</summary>
    public void DtuSkillUseCountCopyTo(Unit from_unit)
    {
        // The forms hold different skill objects, so they are matched by id. If the other form has
        // an id twice, with 1 and 3 uses left, the last one counts and gives 3. The keys are
        // copied because the loop writes to the dictionary.
        foreach (var skill in mSkillUseCount.Keys.ToArray())
            if (from_unit.mSkillUseCount.Keys.LastOrDefault(other => other.SkillID == skill.SkillID) is { } same)
                mSkillUseCount[skill] = from_unit.mSkillUseCount[same];
    }

    /// <summary>
    /// The inner lists are copied too, so a skill noted later on one form doesn't appear on the
    /// other.
    /// </summary>
    public void AutoHpJudgeSkillListCopyTo(List<UnitAutoHpJudge> list) =>
        Replace(mSkillAutoHpJudgeList, [.. list.Select(static used => new UnitAutoHpJudge { skillId = used.skillId, usedSkills = [.. used.usedSkills] })]);

    /// <summary>A form wears its own equipment in the slots that were filled before.</summary>
    private static void WearAsBefore(JobData? from, JobData? form)
    {
        // Slots are paired by position, so nothing is worn unless both jobs have the same number
        // of them.
        if (from is null || form is null || from.Equips.Length != form.Equips.Length) return;
        // The rank is capped by what the form's own item allows: worn at 5 with a cap of 3, it
        // gets the experience for rank 3.
        foreach (var (worn, own) in from.Equips.Zip(form.Equips))
            if (worn.IsEquiped() && own.ItemID is { } item) own.Equip(item, worn.UniqueID, own.GetNeedExp(Math.Min(worn.Rank, own.GetRankCap())));
    }

    private static void ShareEquipment(UnitData from, UnitData form)
    {
        // Goes only as far as the shorter row of slots: from 3 to 2, the third artifact is left
        // out.
        if (from.CurrentJob is { } worn && form.CurrentJob is { } job)
            for (int slot = 0; slot < Math.Min(worn.Artifacts.Length, job.Artifacts.Length); slot++)
                job.SetEquipArtifact(slot, worn.ArtifactDatas[slot], is_force: true);
        (form.ConceptCards, form.EquipRunes) = (from.ConceptCards, from.EquipRunes);
        form.DtuTobiraCopyTo(from);
        form.DtuSetupSkillAbilityDerive();
        form.DtuTruthEquipmentCopy(from);
    }

    /// <summary>
    /// The three abilities named in the parameters take over the ranks of their counterparts on the
    /// base unit, and its support abilities follow unchanged.
    /// </summary>
    private void TakeAbilities(UnitData from, DynamicTransformUnitParam param)
    {
        // Whatever Setup gave the form is dropped, so only the abilities entered below count.
        mUnitData.BattleAbilitys.Clear();
        mUnitData.BattleSkills.Clear();
        SetupDynamicTransformEntryAbilityAndSkill(param.UpperToAbId, RankOf(static own => own is { slot: EAbilitySlot.Action, is_fixed: true }));
        SetupDynamicTransformEntryAbilityAndSkill(param.LowerToAbId, RankOf(static own => own is { slot: EAbilitySlot.Action, is_fixed: false }));
        SetupDynamicTransformEntryAbilityAndSkill(param.ReactToAbId, RankOf(static own => own.slot == EAbilitySlot.Reaction));
        foreach (var support in from.BattleAbilitys.Where(static ability => ability.SlotType == EAbilitySlot.Support).ToArray())
            SetupDynamicTransformEntryAbilityAndSkill(support.AbilityID, support.Rank);

        // The first ability of the kind decides; without one the rank is 1.
        int RankOf(Predicate<AbilityParam> kind) => from.BattleAbilitys.Find(own => own.Param is { } held && kind(held))?.Rank ?? 1;
    }

    /// <summary>
    /// Takes over both directions of forced targeting: whom the other form forces and who forces
    /// it.
    /// </summary>
    private void TakeForcedTargets(Unit from)
    {
        // New entries are made, so changes to this unit's list don't reach the other form's.
        Replace(mFtgtTargetList, [.. from.mFtgtTargetList.Select(static taunt => new UnitForcedTargeting(taunt.mUnit, taunt.mTurn))]);
        Replace(mFtgtFromList, [.. from.mFtgtFromList.Select(static taunt => new UnitForcedTargeting(taunt.mUnit, taunt.mTurn))]);
        // Each link is also held by the unit at its other end. Those entries still name the old
        // form and are turned to this one, or the two sides would disagree.
        foreach (var back in mFtgtTargetList.SelectMany(static taunt => taunt.mUnit.mFtgtFromList)
                     .Concat(mFtgtFromList.SelectMany(static taunt => taunt.mUnit.mFtgtTargetList)))
            if (back.mUnit == from) back.mUnit = this;
    }

    /// <summary>
    /// Keeps the list object and swaps its contents, as the fields are readonly. The values must be
    /// a separate list, because the target is cleared first.
    /// </summary>
    private static void Replace<T>(List<T> list, List<T> values)
    {
        list.Clear();
        list.AddRange(values);
    }
}
