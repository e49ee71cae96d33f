/*
 * Creates units from a few values, from another unit or from master data for display. The first
 * way sets the fields itself, then updates jobs, learned abilities, battle abilities and stats in
 * the same order as Deserialize. The other two go through Deserialize, the copy with the source's
 * own serialized record and the display unit with one made up on the spot.
 */
namespace VIDA;

// Units that no server record stands behind.
public partial class UnitData
{
    /// <summary>Builds the unit from a few values. It has no cards, runes, doors or abilities of its own.</summary>
    public bool Setup(
        string unit_iname, int exp, int rare, int awake, string? job_iname = null, int jobrank = 1, EElement elem = EElement.None, int unlockTobiraNum = 0)
    {
        mUnitParam = Master.GetUnitParam(unit_iname);
        mRarity = Math.Min(Math.Max(rare, mUnitParam.rare), mUnitParam.raremax);
        mAwakeLv = Math.Min(awake, GetAwakeLevelCap());
        mUnlockTobiraNum = unlockTobiraNum;
        mElement = (int)elem;
        mExp = exp;
        mLv = CalcLevel();
        mJobs = null;
        mJobIndex = 0;
        // Only the first job set name is tested: if it is missing or empty, the unit gets no jobs
        // and fights with its normal attack.
        if (string.IsNullOrEmpty(mUnitParam.jobsets?.FirstOrDefault())) SetupNormalAttack();
        else SetupJobs(job_iname, jobrank);

        UpdateAvailableJobs();
        foreach (var job in PresentJobs) job.UnlockSkillAll();
        UpdateUnitLearnAbilityAll();
        UpdateUnitBattleAbilityAll();
        NumberBattleAbilities();
        mLeaderSkill = null;
        if (GetLeaderSkillIname(mRarity) is { Length: > 0 } leader)
        {
            mLeaderSkill = new SkillData();
            mLeaderSkill.Setup(leader, 1);
        }
        mAdvDataBaseList = [];
        mBondDataList = [];
        CalcStatus();
        return true;
    }

    /// <summary>Makes this a copy that shares nothing with the source.</summary>
    public void Setup(UnitData src)
    {
        Deserialize(RecordJson.Read<Json_Unit>(src.Serialize()));
        // The record can come back without a list that the source does have. Such a list is set to
        // empty rather than left null, and the stats are calculated again because the lists have
        // changed.
        var expeditions = mAdvDataBaseList == null && src.mAdvDataBaseList != null;
        var bonds = mBondDataList == null && src.mBondDataList != null;
        if (!expeditions && !bonds) return;
        if (expeditions) mAdvDataBaseList = [];
        if (bonds) mBondDataList = [];
        CalcStatus();
    }

    public static UnitData? CreateUnitDataForDisplay(string? iname)
    {
        if (!string.IsNullOrEmpty(iname)) return CreateUnitDataForDisplay(Master.GetUnitParam(iname));
        DebugUtility.LogError("inameが指定されていません.");
        return null;
    }

    public static UnitData? CreateUnitDataForDisplay(UnitParam? param)
    {
        if (param == null)
        {
            DebugUtility.LogError("UnitParamが指定されていません.");
            return null;
        }
        var unit = new UnitData();
        // Job sets missing from the master data are dropped, and the others get job IDs from 1 up.
        // The empty selection matches none of these, so ReadJobs falls back to the first job.
        unit.Deserialize(new Json_Unit
        {
            iid = 1,
            iname = param.iname,
            lv = 1,
            select = new Json_UnitSelectable(),
            jobs = param.jobsets?.Select(Master.GetJobSetParam).OfType<JobSetParam>()
                .Select((set, i) => new Json_Job { iid = i + 1, iname = set.job }).ToArray()!,
        });
        unit.SetUniqueID(1);
        unit.JobRankUp(0);
        return unit;
    }

    /// <summary>Jobs that cannot be built are left out, and the places behind the last one stay empty.</summary>
    private void SetupJobs(string? job_iname, int jobrank)
    {
        mJobs = new JobData[mUnitParam.jobsets!.Length];
        var count = 0;
        foreach (var iname in mUnitParam.jobsets)
        {
            if (Master.GetJobSetParam(iname) is not { job: { Length: > 0 } id }) continue;
            var record = new Json_Job { iname = id, rank = 1 };
            if (id == job_iname)
            {
                record.rank = jobrank;
                // Uses the place in mJobs, not in jobsets: if the first set is skipped, the job of
                // the second sits at index 0.
                mJobIndex = count;
            }
            try
            {
                var job = new JobData();
                job.Deserialize(this, record);
                // The count rises only after Deserialize has succeeded, so a job that throws is
                // logged and leaves no gap before the next.
                mJobs[count++] = job;
            }
            catch (Exception e)
            {
                DebugUtility.LogException(e);
            }
        }
    }

    private void NumberBattleAbilities()
    {
        for (var i = 0; i < mBattleAbilitys.Count; i++)
        {
            var ability = mBattleAbilitys[i];
            // Gives the battle abilities the IDs 1, 2, 3 and so on in list order. The skills are
            // added after this, so that they come from the renumbered ability.
            ability.Setup(this, i + 1, ability.AbilityID, ability.Exp);
            AddSkills(mBattleSkills, ability);
        }
    }
}
