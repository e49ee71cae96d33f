namespace VIDA;

/// <summary>Skills that act without being used, and the leaders' gifts to their parties.</summary>
public sealed partial class BattleCore
{
    /// <summary>A unit under a card leader's skill, with the share its own card gives, 10000 for all of it.</summary>
    public readonly record struct UnitCoef(Unit mUnit, int mCoef);

    private const int FullShare = 10000;

    public void BeginBattlePassiveSkill()
    {
        foreach (var unit in mUnits) unit.ClearPassiveBuffEffects();
        if (IsMultiTower) LeadTower();
        else if (Leader is { } leader) Lead(leader);
        if (Friend is { } friend && mFriendStates == FriendStates.Friend && !IsConceptCardLsSkill(Leader))
            InternalBattlePassiveSkill(friend, friend.LeaderSkill, true, null);
        if (EnemyLeader is { } enemy) Lead(enemy);
        foreach (var unit in mAllUnits)
            if (IsInPlay(unit)) ApplyOwnPassives(unit, false);
        foreach (var unit in mPlayer) unit.CalcCurrentStatus(mMapIndex == 0, false);
        foreach (var unit in Enemys ?? []) unit.CalcCurrentStatus(true, false);
    }

    /// <summary>Lays the passive skills of a unit again that came back or became another.</summary>
    public void BeginBattlePassiveSkill(Unit? unit)
    {
        if (unit is null || unit.IsDead) return;
        ApplyOwnPassives(unit, true);
        foreach (var other in Everybody)
            if (!other.IsDead) other.CalcCurrentStatus(false, false);
    }

    /// <summary>Renews the passive skills that aim at others, whose reach changes as units move.</summary>
    public void UpdateBattlePassiveSkill()
    {
        foreach (var unit in mAllUnits)
        {
            if (!IsInPlay(unit)) continue;
            foreach (var skill in EquipmentSkills(unit).Concat(unit.BattleSkills))
                if (skill is { Timing: ESkillTiming.Passive } && skill.IsPassiveSkill() && skill.Target != ESkillTarget.Self)
                    InternalBattlePassiveSkill(unit, skill, false, null);
        }
        foreach (var unit in Everybody) unit.CalcCurrentStatus(false, false);
    }

    public void InternalBattlePassiveSkill(Unit unit, SkillData? skill, bool is_duplicate, BuffEffect[]? buff_effects)
    {
        if (skill is null || !skill.IsPassiveSkill()) return;
        if (skill.Condition == ESkillCondition.MapEffect &&
            GameManager.Instance.GetMapEffectParam(mQuestParam?.MapEffectId)?.IsValidSkill(skill.SkillID) != true) return;
        foreach (var target in Everybody)
            if (skill.Condition != ESkillCondition.CardSkill || ConceptCardUtility.IsEnableCardSkillForUnit(target, skill))
                InternalBattlePassiveSkill(unit, target, skill, is_duplicate, buff_effects);
    }

    public void InternalBattlePassiveSkill(Unit? unit, Unit? target, SkillData? skill, bool is_duplicate, BuffEffect[]? buff_effects)
    {
        if (unit is null || target is null || skill is null || !skill.IsPassiveSkill()) return;
        if (target.IsGimmick && !target.IsBreakObj || target.IsUnitFlag(EUnitFlag.OtherTeam)) return;
        if (unit.IsSub && !skill.IsSubActuate() || !CheckSkillTarget(unit, target, skill)) return;
        if (!is_duplicate && target.ContainsSkillBuffAttachment(skill)) return;
        if (skill.EffectType is not (SkillEffectTypes.Equipment or SkillEffectTypes.Buff or SkillEffectTypes.Debuff
            or SkillEffectTypes.FailCondition or SkillEffectTypes.DisableCondition)) return;

        // What a unit always does for itself alone is already part of its status.
        bool reaches = skill.Target != ESkillTarget.Self || skill.Condition != ESkillCondition.None || !string.IsNullOrEmpty(skill.SkillParam.tokkou) ||
                       skill.GetBuffEffect()?.param is { } buff && (buff.mAppType != 0 || buff.mEffRange != 0 || buff.mIsUpBuff);
        if (reaches) BuffSkill(ESkillTiming.Passive, unit, target, skill, true, null, SkillEffectTargets.Target, is_duplicate, buff_effects);
        CondSkill(ESkillTiming.Passive, unit, target, skill, true, null, SkillEffectTargets.Target, false);
        JudgeInspSkill(unit, [target.UnitData], skill);
    }

    /// <summary>
    /// Weighs the gift of a leader whose skill comes from a card: each unit it reaches lowers or raises it for all, by the card it
    /// carries itself.
    /// </summary>
    public void ApplyConceptCardLS(Unit? leader_unit, SkillData? leader_skill)
    {
        if (leader_unit is null || leader_skill is not { Condition: ESkillCondition.CardLsSkill } || !leader_skill.IsPassiveSkill()) return;
        var shares = Everybody
            .Where(unit => unit.IsAttachConceptCardLS(leader_unit, leader_skill))
            .Select(unit => new UnitCoef(unit, ShareOf(unit, leader_unit)))
            .ToArray();
        int combined = shares.Aggregate(FullShare, static (all, share) => (int)((long)all * share.mCoef / FullShare));
        foreach (var share in shares) share.mUnit.ApplyConceptCardLS(leader_unit, leader_skill, combined);
    }

    /// <summary>
    /// The party and then its foes. Both players of a match see themselves as the party, so there all go in the order that the two share:
    /// else each would draw for somebody else.
    /// </summary>
    private IEnumerable<Unit> Everybody => IsMultiVersus ? mAllUnits : mPlayer.Concat(Enemys ?? []);

    public static bool IsConceptCardLsSkill(Unit? unit) => unit?.LeaderSkill is { Condition: ESkillCondition.CardLsSkill };

    private static bool IsInPlay(Unit? unit) => unit is not null && !unit.IsDead && !unit.IsUnitFlag(EUnitFlag.OtherTeam);

    private static IEnumerable<SkillData?> EquipmentSkills(Unit unit) =>
        (unit.CurrentEquips ?? []).Where(static equip => equip is not null && equip.IsValid() && equip.IsEquiped()).Select(static equip => equip!.Skill);

    private void Lead(Unit leader)
    {
        InternalBattlePassiveSkill(leader, leader.LeaderSkill, true, null);
        ApplyConceptCardLS(leader, leader.LeaderSkill);
    }

    private void LeadTower()
    {
        mMtLeaderIndexList.Clear();
        int players = PhotonManager.Instance.StartedPlayers.Count;
        for (int i = 0; i < players; i++)
        {
            int index = mPlayer.FindIndex(unit => unit.OwnerPlayerIndex == i + 1);
            if (index >= 0) Lead(mPlayer[index]);
            mMtLeaderIndexList.Add(index);
        }
    }

    private void ApplyOwnPassives(Unit unit, bool again)
    {
        foreach (var skill in EquipmentSkills(unit)) InternalBattlePassiveSkill(unit, skill, false, null);
        foreach (var skill in unit.BattleSkills.ToArray()) InternalBattlePassiveSkill(unit, skill, false, null);
        foreach (var card in unit.UnitData.ConceptCards)
        {
            foreach (var skill in card?.GetEnableCardSkills(unit.UnitData) ?? [])
                if (!again || !skill.IsSubActuate())
                    InternalBattlePassiveSkill(unit, skill, true, [.. card!.GetEnableCardSkillAddBuffs(unit.UnitData, skill.SkillParam)]);
        }
    }

    private int ShareOf(Unit unit, Unit leader)
    {
        if (unit == leader || unit.IsUnitFlag(EUnitFlag.IsDynamicTransform) || unit.UnitData.MainConceptCard is not { } card) return FullShare;
        var master = GameManager.Instance.MasterParam;
        if (unit != Friend) return master.GetConceptCardLsBuffCoefInt(card.Rarity, card.AwakeCount);
        return mFriendStates == FriendStates.Friend ? master.GetConceptCardLsBuffFriendCoefInt(card.Rarity, card.AwakeCount) : FullShare;
    }
}
