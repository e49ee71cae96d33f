/*
 * Copies the running totals of a battle into its saved form and back. DescribeProgress writes
 * counters, clocks, random seeds, killstreaks and gimmick events, and RestoreProgress puts them
 * into a battle that already has its units and gimmick events, since it finds these by index and
 * position. A value added to one method needs its counterpart in the other, or it is lost on
 * resuming.
 */
namespace VIDA;

/// <summary>What a battle that is put away remembers beside its units.</summary>
public sealed partial class BattleCore
{
    internal void DescribeProgress(BattleSuspend.Data data)
    {
        // Without a record the list is saved empty, not null, so RestoreProgress can walk it.
        data.itl = [.. (mRecord?.used_items ?? []).Select(static used => new BattleSuspend.Data.UsedItem { iti = used.Key, num = used.Value })];
        data.sel = [.. mSkillExecLogs.Select(static log => new BattleSuspend.Data.SkillExecLogInfo { inm = log.Key, ucnt = log.Value.use_count, kcnt = log.Value.kill_count })];
        var var = data.var;
        var.map = mMapIndex;
        (var.wtc, var.ltc, var.act) = (mWinTriggerCount, mLoseTriggerCount, [.. mActionCounts]);
        (var.kls, var.mks) = (mKillstreak, mMaxKillstreak);
        (var.tkk, var.tkv) = ([.. mTargetKillstreakDict.Keys], [.. mTargetKillstreakDict.Values]);
        (var.mtk, var.mtv) = ([.. mMaxTargetKillstreakDict.Keys], [.. mMaxTargetKillstreakDict.Values]);
        (var.pbm, var.uam) = (mPlayByManually, mIsUseAutoPlayMode);
        var.thl = mTotalHeal;
        var.tdt = mTotalDamagesTaken;
        var.tdm = mTotalDamages;
        var.tdc = mTotalDamagesTakenCount;
        var.mdm = mMaxDamage;
        var.nui = mNumUsedItems;
        var.nus = mNumUsedSkills;
        var.coc = mContinueCount;
        var.fns = mFinisherIname ?? "";
        (var.ctm, var.ctt, var.abt) = (mClockTime, mClockTimeTotal, AddBtlTrun);
        (var.rsd, var.rdd, var.ris) = (mSeed, mSeedDamage, [.. mRand.GetSeed()]);
        // The starter is saved as its index among all units, since a reference cannot be stored;
        // the order of units must be the same on return.
        var.gsl =
        [
            .. mGimmickEvents.Select(own => new BattleSuspend.Data.GimmickEvent
                { ctr = own.count, cmp = own.IsCompleted ? 1 : 0, sta = BattleSuspend.GetIdxFromAllUnits(this, own.starter) }),
        ];
        (var.ctd, var.mtd, var.dld) = (mCurrentTeamId, mMaxTeamId, [.. mDamageList]);
    }

    internal void RestoreProgress(BattleSuspend.Data data)
    {
        foreach (var used in data.itl)
        {
            // The saved number replaces the one in the record and is not added to it.
            if (mRecord is not null) mRecord.used_items[used.iti] = used.num;
            FindInventoryByItemID(used.iti)?.Used(used.num);
        }
        mSkillExecLogs.Clear();
        foreach (var log in data.sel) mSkillExecLogs[log.inm] = new SkillExecLog { skill_iname = log.inm, use_count = log.ucnt, kill_count = log.kcnt };
        var var = data.var;
        (mWinTriggerCount, mLoseTriggerCount) = (var.wtc, var.ltc);
        // The shorter length counts: with 3 saved and 5 present, the last two keep their values,
        // and surplus saved ones are dropped.
        var.act.AsSpan(0, Math.Min(var.act.Length, mActionCounts.Length)).CopyTo(mActionCounts);
        (mKillstreak, mMaxKillstreak) = (var.kls, var.mks);
        mTotalHeal = var.thl;
        mTotalDamagesTaken = var.tdt;
        mTotalDamages = var.tdm;
        mTotalDamagesTakenCount = var.tdc;
        mMaxDamage = var.mdm;
        mNumUsedItems = var.nui;
        mNumUsedSkills = var.nus;
        mContinueCount = var.coc;
        mFinisherIname = var.fns;
        (mClockTime, mClockTimeTotal, AddBtlTrun) = (var.ctm, var.ctt, var.abt);
        (mSeed, mSeedDamage) = (var.rsd, var.rdd); // a cast or a bomb may go off before a turn draws the next
        (mPlayByManually, mIsUseAutoPlayMode) = (var.pbm, var.uam);
        // The generator's inner state goes back piece by piece, so that the draws continue where
        // they stopped.
        for (int i = 0; i < var.ris.Length; i++) SetRandSeed(i, var.ris[i]);
        // Events are matched by position alone, so when the numbers differ, say 3 saved against 4
        // present, none is touched.
        if (var.gsl.Count == mGimmickEvents.Count)
            foreach (var (own, saved) in mGimmickEvents.Zip(var.gsl))
                (own.count, own.IsCompleted, own.starter) = (saved.ctr, saved.cmp != 0, BattleSuspend.GetUnitFromAllUnits(this, saved.sta));
        // An empty list leaves the present triggers in place.
        if (var.ssl.Count > 0) EventTriggers = [.. var.ssl.Select(static told => told.trg)];
        // Keys and values were saved as two lists in the same order, and Zip pairs them again.
        mTargetKillstreakDict = var.tkk.Zip(var.tkv).ToDictionary();
        mMaxTargetKillstreakDict = var.mtk.Zip(var.mtv).ToDictionary();
        (mCurrentTeamId, mMaxTeamId) = (var.ctd, var.mtd);
        RestoreDamageList(var.dld);
    }
}
