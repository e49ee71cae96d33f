namespace VIDA;

// Who leads a party, and what the others get from it.
public static partial class PartyUtility
{
    /// <summary>Whoever leads, and the skill that all get from it. A quest's hero leads while nobody else does.</summary>
    /// <param name="units">By place.</param>
    /// <param name="slots">The places.</param>
    /// <param name="guest">The quest's hero, who comes by himself.</param>
    /// <param name="isHeroOnly">The quest is his alone.</param>
    internal static (UnitData? Leader, SkillParam? Skill) FindLeader(UnitData?[] units, List<PartySlotData> slots, UnitData? guest, bool isHeroOnly)
    {
        if (!isHeroOnly && units.FirstOrDefault() is { } first) return (first, first.CurrentLeaderSkill?.SkillParam);
        if (!isHeroOnly && slots.FirstOrDefault() is { IsNpc: true, UnitName: { } npc })
            return (null, GameManager.Instance.MasterParam.GetUnitParam(npc).leader_skills.ElementAtOrDefault(4) is { Length: > 0 } skill ? GameManager.Instance.MasterParam.GetSkillParam(skill) : null);
        return guest is null || (!isHeroOnly && guest.CurrentLeaderSkill is null) ? default
            : (Player.FindUnitDataByUniqueID(guest.UniqueID), guest.CurrentLeaderSkill?.SkillParam);
    }

    /// <summary>How much a friend's card strengthens a skill that the leader has from a card. Null where it doesn't.</summary>
    internal static float? FindCardBonus(UnitData? leader, SupportData? friend) =>
        friend is { IsFriend: true, Unit.MainConceptCard: { } card } && leader?.IsEquipConceptLeaderSkill() == true && leader.MainConceptCard is { } own &&
        GameManager.Instance.MasterParam.IsContainsConceptCardLeaderSkill(own.Param.leader_skill, card.Param)
            ? GameManager.Instance.MasterParam.GetConceptCardLsBuffFriendCoef(card.Rarity, card.AwakeCount)
            : null;
}
