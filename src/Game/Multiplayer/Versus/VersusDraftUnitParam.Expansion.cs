/*
 * Builds a full Json_Unit from a draft unit's few figures and the master data. GetJson_Unit makes
 * the jobs first, because quest unlocks and doors then rename abilities inside them through
 * Learnt. Ids are derived from mDummyIID, and the selected job refers to its artifacts and
 * abilities by these ids, so the formulas in Job, Trained and Select have to agree.
 */
namespace VIDA;

// From the few figures to a whole unit, as the server would send it. What names no record is left out.
public partial class VersusDraftUnitParam
{
    private const int AbilitySlots = 5, ArtifactSlots = 3, CardSlots = 2;

    /// <summary>
    /// Gives null while there is no master data or when it doesn't know the unit. The argument can
    /// switch the first card's leader skill on, but not off.
    /// </summary>
    public Json_Unit? GetJson_Unit(bool isEnableConceptCardLS = false)
    {
        if (QuestRows.Hub?.MasterParam is not { } master || !master.ContainsUnitID(mUnitIName)) return null;
        var unit = new Json_Unit
        {
            iid = DraftUnitId, iname = mUnitIName, rare = mRare, plus = mAwake, lv = mLevel, exp = master.GetUnitLevelExp(mLevel),
            select = new Json_UnitSelectable(), jobs = new Json_Job[mVersusDraftUnitJobs.Count], concept_cards = new JSON_ConceptCard[CardSlots],
            quest_clear_unlocks = mClearQuestIName!,
            adv_dbs = [AdventureDataBase.CreateDummyData().Serialize()], bonds = [BondData.CreateDummyData().Serialize()],
        };
        foreach (var (index, described) in mVersusDraftUnitJobs.Index())
        {
            // A job without a record, or with a rank beyond its table, leaves null at its index,
            // so the other jobs keep their places. With 12 ranks, 11 is the last accepted.
            if (Array.Find(master.GetAllJobs(), job => job.iname == described.IName) is not { } param || described.Rank >= param.ranks.Length) continue;
            // With a dummy id of 7, the job at index 2 gets 72, its first equipment 720 and, if
            // selected, its first artifact 7200.
            unit.jobs[index] = Job(mDummyIID * 10 + index, described, param);
            if (index == mSelectJobIndex) Select(unit, unit.jobs[index]);
        }
        foreach (string quest in mClearQuestIName ?? [])
        {
            if (master.GetUnlockUnitData(quest) is not { type: QuestClearUnlockUnitDataParam.EUnlockTypes.Ability or QuestClearUnlockUnitDataParam.EUnlockTypes.MasterAbility } unlock) continue;
            // Only abilities that the deck sets are exchanged. The name alone changes, so the
            // deck's id and level from Trained remain and the selection still finds the ability.
            if (mAbilities.Exists(ability => ability.IName == unlock.old_id)) Learnt(unit, unlock.old_id).ForEach(ability => ability.iname = unlock.new_id);
        }
        if (!string.IsNullOrEmpty(mMasterAbilityIName)) unit.abil = new Json_MasterAbility { iid = mDummyIID, iname = mMasterAbilityIName };
        AddCards(unit, master, mIsSelectConceptCardLS || isEnableConceptCardLS);
        AddDoors(unit, master);
        return unit;
    }

    /// <summary>
    /// Skipped jobs are null and are passed over. The list holds the unit's own ability objects, so
    /// changing them changes the unit.
    /// </summary>
    private static List<Json_Ability> Learnt(Json_Unit unit, string iname) =>
        [.. unit.jobs.SelectMany(static job => job?.abils ?? []).Where(ability => ability.iname == iname)];

    private Json_Job Job(long id, VersusDraftUnitJob described, JobParam param)
    {
        var job = new Json_Job
        {
            iid = id, iname = described.IName, rank = described.Rank, equips = new Json_Equip[JobRankParam.MAX_RANKUP_EQUIPS],
            select = new Json_JobSelectable { abils = new long[AbilitySlots], artifacts = new long[ArtifactSlots] },
        };
        // Without the Equip flag the array keeps its full length, but its places stay null.
        for (int i = 0; described.Equip && i < job.equips.Length; i++)
            job.equips[i] = new Json_Equip { iid = id * 10 + i, iname = param.GetRankupItemID(described.Rank, i)! };
        // The fixed ability comes first, then those learnt from rank 1 up to the job's rank.
        // Math.Max is needed because Enumerable.Range throws on a negative count.
        var names = Enumerable.Range(1, Math.Max(described.Rank, 0)).SelectMany(rank => param.GetLearningAbilitys(rank) ?? []).Prepend(param.fixed_ability);
        job.abils = [.. names.Select((name, i) => Trained(new Json_Ability { iid = id * 10 + i, iname = name }))];
        return job;
    }

    /// <summary>An ability that the deck sets has the deck's id and level.</summary>
    private Json_Ability Trained(Json_Ability ability)
    {
        int index = mAbilities.FindIndex(set => set.IName == ability.iname);
        // Experience is one less than the level, so level 1 gives 0 and level 20 gives 19. An
        // ability the deck doesn't set keeps its values.
        if (index >= 0) (ability.iid, ability.exp) = (mDummyIID * 10 + index, mAbilities[index].Level - 1);
        return ability;
    }

    private void Select(Json_Unit unit, Json_Job job)
    {
        (unit.select.job, job.cur_skin, job.artis) = (job.iid, mSkinIName!, new Json_Artifact[ArtifactSlots]);
        foreach (var (slot, artifact) in mVersusDraftUnitArtifacts.Index())
        {
            // The same id goes into the selection and the artifact itself, which ties the two
            // together. More than three artifacts would overrun the arrays.
            long id = job.select.artifacts[slot] = job.iid * 100 + slot;
            job.artis[slot] = new Json_Artifact { iid = id, iname = artifact.IName, rare = artifact.Rare, exp = ArtifactData.StaticCalcExpFromLevel(artifact.Level) };
        }
        // Repeats the id formula of Trained; change both or neither. At most five abilities fit.
        for (int slot = 0; slot < mAbilities.Count; slot++) job.select.abils[slot] = mDummyIID * 10 + slot;
    }

    private void AddCards(Json_Unit unit, MasterParam master, bool leads)
    {
        foreach (var (slot, card) in mVersusDraftUnitConceptCards.Index())
        {
            // An unknown card leaves its slot null and doesn't move the next one up.
            if (master.GetConceptCardParam(card.IName) is not { } param) continue;
            // The awake count is the highest its rarity allows, or 0 without a rarity record. Only
            // slot 0 can lead.
            unit.concept_cards[slot] = new JSON_ConceptCard
            {
                iid = mDummyIID + slot, iname = card.IName, plus = master.GetRarityParam(param.rare)?.ConceptCardAwakeCountMax ?? 0,
                exp = master.GetConceptCardLevelExp(param.rare, card.Level), leaderskill = slot == 0 && leads ? 1 : 0,
            };
        }
    }

    private void AddDoors(Json_Unit unit, MasterParam master)
    {
        unit.doors = [.. mVersusDraftUnitDoors.Select(static door => new Json_Tobira { category = (int)door.Category, lv = door.Level })];
        var added = new List<Json_Ability>();
        foreach (var (number, door) in mVersusDraftUnitDoors.Index())
        {
            foreach (var (i, lesson) in (master.GetTobiraParam(mUnitIName, door.Category)?.LeanAbilityParam ?? []).Index())
            {
                // A lesson counts from its own level on: level 3 is skipped behind a door at 2 and
                // taken at 3.
                if (lesson.Level > door.Level) continue;
                if (lesson.AbilityAddType == TobiraLearnAbilityParam.AddType.MasterAdd)
                    added.Add(new Json_Ability { iid = mDummyIID * 100 + number * 10 + i, iname = lesson.AbilityIname });
                if (lesson.AbilityAddType != TobiraLearnAbilityParam.AddType.JobOverwrite) continue;
                foreach (var ability in Learnt(unit, lesson.AbilityOverwrite))
                {
                    ability.iname = lesson.AbilityIname;
                    // The new name may be one that the deck sets, so its id and level are looked
                    // up again; if not, the old ones stay.
                    Trained(ability);
                }
            }
        }
        unit.door_abils = [.. added];
    }
}
