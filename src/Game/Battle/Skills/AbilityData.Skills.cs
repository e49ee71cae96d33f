namespace VIDA;

// Building the list of skills.
public partial class AbilityData
{
    /// <param name="locked">Leaves out what the rank does not teach yet.</param>
    /// <param name="sd_lists">Skills to use again instead of making new ones.</param>
    public void UpdateLearningsSkill(bool locked, List<SkillData>? sd_lists = null)
    {
        if (mSkills == null) return;
        mSkills.Clear();
        if (mAbilityParam?.skills is not { Length: > 0 } learnings) return;

        var unlocks = (mOwner?.UnlockedSkills ?? []).Where(u => u.parent_id == mAbilityParam.iname).ToList();
        foreach (var learning in learnings)
        {
            if (locked && mRank < learning.locklv) continue;
            var unlock = unlocks.Find(u => u.old_id == learning.iname);
            mSkills.Add(ReuseOrMake(unlock is { add: false } ? unlock.new_id : learning.iname));
        }
        foreach (var unlock in unlocks.Where(u => u.add))
        {
            if (!mSkills.Exists(s => s.SkillID == unlock.new_id)) mSkills.Add(ReuseOrMake(unlock.new_id));
        }
        foreach (var skill in mSkills) skill.SetOwnerAbility(this);

        SkillData ReuseOrMake(string id) => sd_lists?.Find(s => s.SkillID == id) ?? MakeSkill(id, m_ConceptCardEffectDecreaseInfo);
    }

    /// <summary>An ability that two units share has only the skills that the unit's record names.</summary>
    public void UpdateLearningsSkillCollabo(Json_CollaboSkill[]? skills)
    {
        if (mSkills == null) return;
        mSkills.Clear();
        if (mAbilityParam?.skills is not { } learnings) return;
        foreach (var learned in skills ?? [])
        {
            if (string.IsNullOrEmpty(learned?.iname) || !learnings.Any(l => l.iname == learned.iname)) continue;
            var skill = MakeSkill(learned.iname, null);
            skill.IsCollabo = true;
            skill.SetOwnerAbility(this);
            mSkills.Add(skill);
        }
    }

    /// <summary>Puts skill objects that the caller already has in the place of equal ones.</summary>
    public void ReplaceSkills(List<SkillData>? rpl_lists)
    {
        ReplaceSkills(mSkills, rpl_lists);
        ReplaceSkills(m_DeriveSkills, rpl_lists);
    }

    public static void ReplaceSkills(List<SkillData>? org_lists, List<SkillData>? rpl_lists)
    {
        if (org_lists == null || rpl_lists == null) return;
        for (var i = 0; i < org_lists.Count; i++)
            org_lists[i] = rpl_lists.Find(s => s.SkillID == org_lists[i].SkillID) ?? org_lists[i];
    }

    private SkillData MakeSkill(string iname, ConceptCardEffectDecreaseInfo? decreaseInfo)
    {
        var skill = new SkillData();
        skill.Setup(iname, mRank, mRankCap, null, decreaseInfo);
        return skill;
    }
}
