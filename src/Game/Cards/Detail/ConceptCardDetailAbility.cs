/*
 * Shows one skill of a card as a list row and, in a second component, as a window. SetCardSkill
 * chooses the parts of the row by the entry's type and fills in the values for card skills; a
 * click passes the stored entry to whatever SetAbilityDetailParent was given. The window can be
 * filled from such an entry, from a card skill's buff or from an ability, and the last two ways
 * leave it untouched when the effect lacks what they need.
 */
using static VIDA.Showing;

namespace VIDA;

/// <summary>The list entry that shows a skill of a card.</summary>
public class ConceptCardDetailAbility : Component
{
    public GameObject? mCardAbilityNameObject, mCardSkillNameObject, mLock, mDecreaseEffectObject;
    public Label? mName, mCardAbilityDescription, mDecreaseEffectText;
    public StatusList mCardSkillStatusList;

    /// <summary>Marks a skill that has taken the place of the one above.</summary>
    public GameObject? mDerived;

    private ConceptCardSkillDatailData mShowData;
    private Action<ConceptCardSkillDatailData>? mClickDetail;

    public enum ShowType { None, Skill, Ability, LockSkill }

    public void SetCardSkill(ConceptCardSkillDatailData data, bool isSubSlot, int decreaseEffectRate)
    {
        mShowData = data;
        Reveal(mCardSkillNameObject, data.type == ShowType.Skill);
        // A locked skill counts as an ability here, so it gets the ability's name object and the
        // lock together.
        Reveal(mCardAbilityNameObject, data.type != ShowType.Skill);
        Reveal(mLock, data.type == ShowType.LockSkill);
        Put(mName, data.skill_data.Name);
        Put(mCardAbilityDescription, data.skill_data.SkillParam!.expr);
        Reveal(mCardSkillStatusList, data.skill_data.Condition == ESkillCondition.CardSkill);
        if (data.skill_data.Condition == ESkillCondition.CardSkill) ShowValues(data);
        // The rate only goes into the notice; the values above are not reduced by it.
        ConceptCardUtility.ShowDecrease(mDecreaseEffectObject, mDecreaseEffectText, isSubSlot && data.effect.IsDecreaseEffectOnSub, decreaseEffectRate);
    }

    public void SetAbilityDetailParent(Action<ConceptCardSkillDatailData> detail) => mClickDetail = detail;

    public void OnClickDetail() => mClickDetail?.Invoke(mShowData);

    private void ShowValues(ConceptCardSkillDatailData data)
    {
        var (add, mul, bonusAdd, bonusMul) = (new BaseStatus(), new BaseStatus(), new BaseStatus(), new BaseStatus());
        SkillData.GetPassiveBuffStatus(data.skill_data, EElement.None, add, mul);
        // OfType drops whichever buff is missing. Each is read into a fresh pair and summed, so
        // awakening and highest level show as one bonus.
        foreach (var buff in new[] { data.effect.AddCardSkillBuffEffectAwake, data.effect.AddCardSkillBuffEffectLvMax }.OfType<BuffEffect>())
        {
            var (moreAdd, moreMul) = (new BaseStatus(), new BaseStatus());
            buff.GetBaseStatus(moreAdd, moreMul);
            bonusAdd.Add(moreAdd);
            bonusMul.Add(moreMul);
        }
        // With no preview, later is null and the present values stand in for the predicted ones,
        // so before and after are equal.
        var later = ConceptCardDescription.EnhanceInfo is { } info ? new ConceptCardSkillValues(data.effect, info.Target, info.predictLv, info.predictAwake) : null;
        mCardSkillStatusList.SetValues_TotalAndBonus(
            add, mul, later?.Add ?? add, later?.Mul ?? mul, bonusAdd, bonusMul, later?.BonusAdd ?? bonusAdd, later?.BonusMul ?? bonusMul);
    }
}

/// <summary>The window about one skill of a card.</summary>
public class ConceptCardAbilityDetail : Component
{
    public Label? mAbilityName, mDescriptionText;

    public void SetData(ConceptCardSkillDatailData data)
    {
        var skill = data.skill_data.SkillParam!;
        Put(mAbilityName, data.skill_data.Name);
        // A locked skill tells the level that opens it. Otherwise ConceptDesc is preferred, and
        // expr is used when that is empty.
        Put(mDescriptionText, data is { type: ConceptCardDetailAbility.ShowType.LockSkill, learning_skill: { } learning }
            ? Words("sys.CONCEPT_CARD_SKILL_DESCRIPTION_LV", learning.locklv)
            : string.IsNullOrEmpty(skill.ConceptDesc) ? skill.expr : skill.ConceptDesc);
    }

    /// <summary>A card skill in the words of its buff.</summary>
    public void SetSkillData(ConceptCardEquipEffect effect)
    {
        if (effect.CardSkill?.GetBuffEffect() is not { } buff) return;
        string text = string.Concat((buff.targets ?? []).Select(target => effect.GetBufText(buff, target)));
        // The group line is added only if the buff's group is found and has a name that is not
        // empty.
        if (MasterNow.GetUnitGroup(buff.param?.un_group) is { } group && group.GetName() is { Length: > 0 } name)
            text += Words("sys.CONCEPT_CARD_SKILL_DESCRIPTION_NEW_LINE") + Words("sys.CONCEPT_CARD_SKILL_DESCRIPTION_GROUP", name, group.GetGroupUnitAllNameText());
        Put(mAbilityName, effect.CardSkill.Name);
        Put(mDescriptionText, text);
    }

    public void SetAbilityData(ConceptCardEquipEffect effect)
    {
        if (effect.Ability?.Param is not { } ability) return;
        Put(mAbilityName, ability.name);
        Put(mDescriptionText, ability.expr);
    }
}
