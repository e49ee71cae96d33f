/*
 * Collects, job by job, the skills that a player may exclude from automatic battle.
 * CreateInvalidSkillList sets up one copy of the unit and passes it to SkillsOfJob for each job,
 * so the unit itself keeps its job and slots. SkillsOfJob equips the copy, gathers its abilities
 * with the derived ones and sorts their skills into three lists. AddSkillSetList follows
 * replacements and derivations of a skill, while AddDynamic gathers skills that arise from others.
 * The jobs must be handled one after another, because each one reconfigures the same copy.
 */
namespace VIDA;

// What the player can choose from when automatic battle is to leave skills out.
public partial class UnitData
{
    /// <summary>The skills of every job that a player could switch off.</summary>
    public partial class InvalidSkillList
    {
        /// <summary>One for each job.</summary>
        public Data[] SkillSet = [];

        public partial class Data
        {
            /// <summary>Of abilities that always stay in their slot.</summary>
            public List<SkillSet> FixSkillList = [];

            /// <summary>Of the other active abilities.</summary>
            public List<SkillSet> BaseSkillList = [];

            /// <summary>Skills that others lead to.</summary>
            public List<SkillSet> OtherSkillList = [];

            /// <summary>
            /// A missing list counts as one that holds nothing.
            /// </summary>
            public static bool IsExistSkillList(List<SkillSet>? skill_set, SkillParam skill_param) =>
                skill_set != null && skill_set.Exists(set => set.SkillParam == skill_param);

            public bool IsExistFixSkillList(SkillParam skill_param) => IsExistSkillList(FixSkillList, skill_param);

            public bool IsExistBaseSkillList(SkillParam skill_param) => IsExistSkillList(BaseSkillList, skill_param);

            public bool IsExistOtherSkillList(SkillParam skill_param) => IsExistSkillList(OtherSkillList, skill_param);

            public bool IsExistAllSkillList(SkillParam skill_param) =>
                IsExistFixSkillList(skill_param) || IsExistBaseSkillList(skill_param) || IsExistOtherSkillList(skill_param);

            public partial class SkillSet
            {
                private readonly SkillParam mSkillParam;
                private readonly bool mIsLock;
                private readonly int mRank = 1;

                public SkillSet()
                {
                }

                public SkillSet(SkillParam skill_param, bool is_lock, int rank = 1) => (mSkillParam, mIsLock, mRank) = (skill_param, is_lock, rank);

                public SkillParam SkillParam => mSkillParam;

                /// <summary>The unit would not use it as it is set up now.</summary>
                public bool IsLock => mIsLock;

                /// <summary>That of the ability which teaches it. The skill grows with it.</summary>
                public int Rank => mRank;
            }
        }
    }

    /// <summary>Costly: it tries every job on a copy of the unit.</summary>
    public InvalidSkillList CreateInvalidSkillList()
    {
        var list = new InvalidSkillList();
        // Without master data or jobs the caller gets a list with an empty SkillSet, not null.
        if (MasterParam.Current is not { } master || JobCount == 0) return list;
        var copy = new UnitData();
        copy.Setup(this);
        // Only this unit's skill unlocks matter, and they are the same for every job, so they are
        // filtered once before the jobs are walked.
        List<QuestClearUnlockUnitDataParam> unlocks =
        [
            .. (master.GetAllUnlockUnitDatas() ?? []).Where(unlock =>
                unlock.type == QuestClearUnlockUnitDataParam.EUnlockTypes.Skill && unlock.uid == copy.UnitParam.iname),
        ];
        // The position in SkillSet is the job's index in the copy.
        list.SkillSet = [.. Enumerable.Range(0, copy.JobCount).Select(job => SkillsOfJob(copy, job, unlocks))];
        return list;
    }

    /// <summary>Adds a skill, then all that can take its place.</summary>
    public bool AddSkillSetList(
        UnitData? unit,
        List<InvalidSkillList.Data.SkillSet>? skill_set,
        SkillParam? skill_param,
        List<SkillData>? initial_skills,
        List<SkillDeriveParam>? derives,
        int rank = 1)
    {
        if (unit == null || skill_set == null || skill_param == null || initial_skills == null || MasterParam.Current is not { } master)
            return false;
        // Only skills that are actively used can be switched off. A skill refused here also ends
        // its branch: its replacements and derivations are not looked for.
        if (skill_param.timing != ESkillTiming.Used || skill_param.IsNoDispInvalid()) return false;
        // Keeps entries unique and also ends the recursion when skills lead back to each other.
        if (InvalidSkillList.Data.IsExistSkillList(skill_set, skill_param)) return false;

        // Has to be added before the recursion below, since the duplicate check relies on it. The
        // entry is locked when the unit lacks the skill among its battle skills.
        skill_set.Add(new InvalidSkillList.Data.SkillSet(skill_param, !unit.IsExistBattleSkills(skill_param), rank));
        // The replacement goes through the same steps, so if A is replaced by B and C derives from
        // B, the list becomes A, B, C. They take over the rank of the first skill. Refusals
        // further down do not alter the result for this one.
        if (unit.SearchReplacementSkill(skill_param.iname, initial_skills) is { Length: > 0 } replacement)
            AddSkillSetList(unit, skill_set, master.FindSkillParam(replacement), initial_skills, derives, rank);
        foreach (var derive in (derives ?? []).Where(derive => derive.BaseSkillIname == skill_param.iname))
            AddSkillSetList(unit, skill_set, derive.m_DeriveParam, initial_skills, derives, rank);
        return true;
    }

    private InvalidSkillList.Data SkillsOfJob(UnitData copy, int job, List<QuestClearUnlockUnitDataParam> unlocks)
    {
        // The job has to be chosen first: TakeSupportAbilities compares the slots of the copy's
        // current job, and the skill list after it is built from what is then equipped.
        copy.SetJobIndex(job);
        copy.SetCurrentBaseAbility();
        TakeSupportAbilities(copy, job);

        List<AbilityData>? abilities = [];
        List<SkillData>? initial = [];
        copy.CreateInitialSkillList(job, ref abilities, ref initial);
        var derive = DeriveDataOf(copy.GetJobData(job)?.JobID);
        var derives = derive?.GetAvailableSkillDeriveParams();
        // A separate list, because it grows while abilities is walked below; adding to the walked
        // list would throw. Derivations are sought only for the abilities gathered before the slot
        // call.
        List<AbilityData>? all = [.. abilities!];
        copy.SetSlotSupportReactionAbility(ref all, ref initial);
        foreach (var ability in abilities!)
        {
            foreach (var param in (derive?.GetAvailableAbilityDeriveParams() ?? []).Where(param => param.BaseAbilityIname == ability.AbilityID))
            {
                var derived = ability.CreateDeriveAbility(param);
                // Two abilities can derive into the same one, which should be listed once.
                if (!all!.Exists(held => held.Param == derived.Param)) all.Add(derived);
            }
        }

        var data = new InvalidSkillList.Data();
        foreach (var ability in all!.Where(ability => ability is { Param: not null, Skills: not null })) AddSkillsOf(ability);
        // AddDynamic sees only what was sorted in before it. If the first ability leads to a skill
        // that a later one teaches itself, the skill stands in both lists until it is dropped from
        // the others here.
        data.OtherSkillList.RemoveAll(set => data.IsExistFixSkillList(set.SkillParam) || data.IsExistBaseSkillList(set.SkillParam));
        return data;

        void AddSkillsOf(AbilityData ability)
        {
            var skills = WithReplaced(ability, unlocks);
            // Comes before the check of the type, so support and reaction abilities contribute
            // these skills too, though none of their own.
            foreach (var added in skills.SelectMany(skill => skill.SkillAutoHpJudge?.GetAddSkillParamList() ?? [])) AddDynamic(added);
            if (ability.AbilityType != EAbilityType.Active) return;
            // A derived ability is judged by the one it came from, as the job knows only that one
            // as its own. The job's own abilities are fixed in their slot.
            var target = copy.CurrentJob!.IsOwnAbility((ability.DeriveBaseAbility ?? ability).Param!) ? data.FixSkillList : data.BaseSkillList;
            foreach (var skill in skills.Where(skill => skill.SkillParam != null))
            {
                // Further skills are looked for from the replacement where there is one, since
                // that is what the unit would use. AddSkillSetList below still gets the taught
                // skill, because it follows replacements itself.
                var origin = copy.SearchReplacementSkill(skill.SkillID, initial) is { Length: > 0 } replacement
                    ? Master.FindSkillParam(replacement)
                    : skill.SkillParam;
                AddDynamic(origin);
                AddDynamic(origin?.SkillAdditional?.Skill);
                // Abilities without a category add only the skills that they lead to.
                if (!ability.IsNoneCategory) AddSkillSetList(copy, target, skill.SkillParam, initial, derives, skill.Rank);
            }
        }

        void AddDynamic(SkillParam? origin)
        {
            List<SkillParam>? found = [];
            CreateDynamicSkillParam(copy, initial, derives, origin, ref found);
            foreach (var skill in found!)
            {
                // Entries made here are not locked and have rank 1.
                if (!data.IsExistAllSkillList(skill)) data.OtherSkillList.Add(new InvalidSkillList.Data.SkillSet(skill, false));
            }
        }
    }

    /// <summary>Every job is listed with the support and reaction abilities of the current one.</summary>
    private void TakeSupportAbilities(UnitData copy, int job)
    {
        // Called on the real unit, whose current job is the pattern; the copy is what changes.
        // Without a job on either side the slots stay.
        if (CurrentJob is not { } current || copy.CurrentJob is not { } other) return;
        // The first two slots belong to the job itself and are left alone. The other job needs at
        // least as many slots as the current one.
        for (var slot = 2; slot < current.AbilitySlots.Length; slot++)
        {
            if (other.AbilitySlots[slot] != current.AbilitySlots[slot]) copy.SetEquipAbility(job, slot, current.AbilitySlots[slot]);
        }
    }

    /// <summary>The ability's skills, with those that quests replaced standing before their successors.</summary>
    private static List<SkillData> WithReplaced(AbilityData ability, List<QuestClearUnlockUnitDataParam> unlocks)
    {
        // A new list, so that the insertions do not reach the ability's own skills.
        List<SkillData> skills = [.. ability.Skills!];
        foreach (var unlock in unlocks.Where(unlock => unlock.parent_id == ability.AbilityID))
        {
            var successor = skills.FindIndex(skill => skill.SkillID == unlock.new_id);
            // Nothing to restore when the ability lacks the successor or already has the old
            // skill.
            if (successor < 0 || skills.Exists(skill => skill.SkillID == unlock.old_id)) continue;
            var replaced = new SkillData();
            replaced.Setup(unlock.old_id, ability.Rank, ability.GetRankCap());
            // Inserting at the successor's place moves it back by one: if A was replaced by B, the
            // skills X, B become X, A, B.
            skills.Insert(successor, replaced);
        }
        return skills;
    }
}
