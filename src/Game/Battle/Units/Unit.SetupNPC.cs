namespace VIDA;

public partial class Unit
{
    private const int NpcDoors = TobiraParam.MAX_TOBIRA_COUNT - 1;

    private bool SetupNPC(NPCSetting npc, DropItem? dropitem, DropItem? stealitem)
    {
        if (!GameManager.Instance.MasterParam.ContainsUnitID(npc.iname)) return false;
        mUnitData = new UnitData();
        int exp = GameManager.Instance.MasterParam.GetUnitLevelExp(npc.lv);
        if (!mUnitData.Setup(npc.iname, exp, npc.rare, npc.awake, null, 1, (EElement)npc.elem, NpcDoors)) return false;
        if (npc.abilities is not null)
        {
            foreach (var ability in npc.abilities) OverrideAbility(ability, npc.control);
            mUnitData.CalcStatus();
            SetupQuestBuffs(npc);
            npc.acttbl.CopyTo(mAIActionTable);
            npc.patrol.CopyTo(mAIPatrolTable);
            if (!string.IsNullOrEmpty(npc.fskl)) mAIForceSkill = mUnitData.BattleSkills.Find(skill => skill.SkillID == npc.fskl);
        }
        if (dropitem is not null) mDrop.items = [dropitem];
        mDrop.exp = npc.exp;
        mDrop.gems = npc.gems;
        mDrop.gold = npc.gold;
        mDrop.gained = false;
        if (UnitType == EUnitType.Gem) mDrop.gems = FixParam.GemsGainValue;
        if (stealitem is not null) mSteal.items = [stealitem];
        (mSteal.is_item_steeled, mSteal.is_gold_steeled) = (false, false);
        mSearched = npc.search;
        SetUnitFlag(EUnitFlag.DamagedActionStart, npc.notice_damage != 0);
        if (npc.notice_members is not null) mNotifyUniqueNames = [.. npc.notice_members];
        if (npc.side == (int)EUnitSide.Player) IsPartyMember = npc.control;
        mBreakObj = npc.break_obj?.Clone() ?? new MapBreakObj();
        (mNeedDead, mIsWithdrawDrop, mSettingNPC) = (npc.need_dead, npc.withdraw_drop, npc);
        return true;
    }

    /// <summary>Gives the unit an ability of the map, or raises its own, and sets how its skills may be used.</summary>
    private void OverrideAbility(EquipAbilitySetting setting, bool control)
    {
        if (string.IsNullOrEmpty(setting.iname)) return;
        if (GameManager.Instance.MasterParam.GetAbilityParam(setting.iname) is not { } param) return;
        var abilities = mUnitData.BattleAbilitys;
        if (param.skills is { Length: > 0 })
        {
            var ability = abilities.Find(a => a.Param == param);
            if (ability is not null && ability.Rank >= setting.rank) return;
            long iid = ability?.UniqueID ?? abilities.Count;
            if (ability is null) abilities.Add(ability = new AbilityData());
            ability.Setup(mUnitData, iid, param.iname, Math.Max(setting.rank - 1, 0));
            ability.UpdateLearningsSkill(locked: false);
            foreach (var learning in param.skills)
            {
                var skill = mUnitData.BattleSkills.Find(s => s.SkillID == learning.iname);
                if (skill is null) mUnitData.BattleSkills.Add(skill = new SkillData());
                skill.Setup(learning.iname, setting.rank, ability.GetRankMaxCap());
            }
        }
        var owned = abilities.Find(a => a.AbilityID == setting.iname);
        foreach (var use in setting.skills ?? [])
        {
            if (use is null || mUnitData.BattleSkills.Find(s => s.SkillID == use.iname) is not { } skill) continue;
            Restrict(skill);
            if (owned?.Skills?.Find(s => s.SkillID == use.iname) is { } same) Restrict(same);

            void Restrict(SkillData s) => (s.UseRate, s.UseCondition, s.CheckCount) = (use.rate, use.cond, use.check_cnt > 0 || control);
        }
    }

    /// <summary>Bosses grow with the rounds that were played and with the players who fight them.</summary>
    private void SetupQuestBuffs(NPCSetting npc)
    {
        if (CurrentQuest is not { } quest) return;
        if (quest.type is QuestTypes.Raid or QuestTypes.GuildRaid) SetupRaidBuffStatus(npc);
        else if (quest.IsGenAdvBoss)
        {
            mIsRaidBoss |= npc.is_raid_boss;
            SetupGenAdvLapBossBuff(quest, npc);
        }
        else if (quest.IsGvG) SetupGvGBuffStatus(GvGWinNum(EUnitSide.Enemy));
        else if (quest.IsWorldRaid && npc.is_raid_boss)
        {
            mIsRaidBoss = true;
            SetupWorldRaidBossBuff(quest, npc);
        }
    }

    private static int GvGWinNum(EUnitSide side) => side switch
    {
        EUnitSide.Player => GlobalVars.GvGOffenseParty.Get()?.WinNum ?? 0,
        EUnitSide.Enemy => GlobalVars.GvGDefenseParty.Get()?.WinNum ?? 0,
        _ => 0,
    };
}
