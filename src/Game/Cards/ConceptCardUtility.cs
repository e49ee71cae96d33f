namespace VIDA;

/// <summary>Helpers of the card screens and of card skills in battle.</summary>
public static partial class ConceptCardUtility
{
    /// <summary>The slots after a card was placed. A card that was in another slot changes places.</summary>
    public static ConceptCardData?[] SetConceptCardData(ConceptCardData?[] cards, int index, ConceptCardData? cardData)
    {
        var placed = cards.ToArray();
        if ((uint)index >= (uint)placed.Length) return placed;
        var before = cardData == null ? -1 : Array.FindIndex(cards, card => card?.UniqueID == cardData.UniqueID);
        if (before >= 0) placed[before] = placed[index];
        placed[index] = cardData;
        return placed;
    }

    /// <summary>Whether the card comes with the first of a unit.</summary>
    public static bool IsGetUnitConceptCard(string? iname) => !string.IsNullOrEmpty(iname)
        && !string.IsNullOrEmpty(GameManager.Instance.MasterParam.GetConceptCardParam(iname)?.first_get_unit);

    public static void GetExpParameter(int rarity, int exp, int current_lvcap, out int lv, out int nextExp, out int expTbl)
    {
        (lv, nextExp, expTbl) = (1, 0, 1);
        if (MasterParam.Current is not { } master) return;
        lv = master.CalcConceptCardLevel(rarity, exp, current_lvcap);
        if (lv >= current_lvcap) return;
        expTbl = master.GetConceptCardNextExp(rarity, lv + 1);
        nextExp = master.GetConceptCardLevelExp(rarity, lv) + expTbl - exp;
    }

    /// <summary>Somebody in the story's party keeps it, and the materials that the player can pay for would raise it by a level.</summary>
    public static bool CanGrow(ConceptCardData card)
    {
        var player = GameManager.Instance.Player;
        if (card.Lv >= card.CurrentLvCap || !player.StoryParty.Any(unit => unit.IsEquipConceptCard(card.UniqueID))) return false;
        GetExpParameter(card.Rarity, card.Exp, card.CurrentLvCap, out _, out int missing, out _);
        return missing <= player.ConceptCardExpMaterials.Sum(stack => (long)stack.Param!.en_exp * Math.Min(stack.Num, player.Gold / Math.Max(stack.Param.en_cost, 1)));
    }

    public static List<ConceptCardSkillDatailData> CreateConceptCardSkillDatailData(AbilityData? abilityData) => abilityData == null
        ? []
        : [.. DetailsOf(ConceptCardEquipEffect.CreateFromAbility(abilityData), abilityData).DistinctBy(d => d.skill_data.SkillID)];

    public static ConceptCardSkillDatailData? CreateConceptCardSkillDatailData(SkillData? groupSkill) => groupSkill == null
        ? null
        : new ConceptCardSkillDatailData(
            ConceptCardEquipEffect.CreateFromGroupSkill(groupSkill), groupSkill, ConceptCardDetailAbility.ShowType.Skill);

    /// <summary>Whether a card skill can act on a unit in battle.</summary>
    public static bool IsEnableCardSkillForUnit(Unit? target, SkillData? card_skill)
    {
        if (target == null || card_skill?.SkillParam is not { condition: ESkillCondition.CardSkill } param) return false;
        var buff = BuffEffect.CreateBuffEffect(
            GameManager.Instance.MasterParam.GetBuffEffectParam(param.target_buff_iname), card_skill.Rank, card_skill.GetRankCap());
        return buff?.CheckEnableBuffTarget(target) == true;
    }

    public static void SetDecreaseEffectRateText(Label? text, int decreaseEffectRate)
    {
        if (text.OrNull() is { } label)
            label.Text = LocalizedText.Get("sys.CONCEPT_CARD_EQUIP_DETAIL_DECREASE_EFFECT_RATE", 100 - decreaseEffectRate);
    }

    /// <summary>All skills of an ability; those not learned yet are shown at their first rank.</summary>
    internal static IEnumerable<ConceptCardSkillDatailData> DetailsOf(ConceptCardEquipEffect effect, AbilityData ability)
    {
        foreach (var learning in ability.LearningSkills ?? [])
        {
            if (learning == null) continue;
            if (ability.Skills?.Find(s => s.SkillID == learning.iname) is { } learned)
            {
                yield return new ConceptCardSkillDatailData(effect, learned, ConceptCardDetailAbility.ShowType.Ability, learning);
                continue;
            }
            var locked = new SkillData();
            locked.Setup(learning.iname, 1);
            yield return new ConceptCardSkillDatailData(effect, locked, ConceptCardDetailAbility.ShowType.LockSkill, learning);
        }
    }
}
