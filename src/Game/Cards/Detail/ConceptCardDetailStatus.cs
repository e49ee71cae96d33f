/*
 * Works out what a card gives its wearer and lists it in rows. SetParam stores the card and, in a
 * preview, the predicted level; Refresh then rebuilds the rows, the one without a condition first.
 * Each row asks ValuesOf for the values now and at the predicted level. ConceptCardSkillValues
 * does a similar sum for a card skill at a given level and awakening, and the skill rows use it
 * for their preview.
 */
using static VIDA.Showing;

namespace VIDA;

/// <summary>What a card adds to its wearer: a row for what it always does, and one for each condition.</summary>
public class ConceptCardDetailStatus : ConceptCardDetailBase
{
    public ConceptCardDetailStatusItems mStatusBaseItem;

    /// <summary>The level that the chosen materials would bring, while that is shown.</summary>
    private int? mPredictLv;

    public override void SetParam(ConceptCardData card_data, int addExp = 0, int addTrust = 0, int addAwakeLv = 0)
    {
        mConceptCardData = card_data;
        mPredictLv = ConceptCardDescription.IsEnhance ? new ConceptCardDescription.ConceptCardEnhanceInfo(card_data, addExp, addTrust, addAwakeLv).predictLv : null;
    }

    public override void Refresh()
    {
        mStatusBaseItem.ClearCopies();
        // This row is added even if the card has no such effect; Show then gets null and the
        // values stay zero.
        mStatusBaseItem.AddCopy(row => row.Show(Words("sys.CONCEPT_CARD_STATUS_DEFAULT_TITLE"), mConceptCardData, GetBaseEffectParam(), mPredictLv));
        // Emptiness is judged at the card's present level, not the predicted one.
        foreach (var effect in Effects(isConditional: true).Where(effect => !ConceptCardDetailStatusItems.IsValueEmpty(mConceptCardData, effect)))
        {
            string title = MasterNow.FindSkillParam(effect.statusup_skill)?.expr + Words("sys.CONCEPT_CARD_STATUS_ADDPARAM_TITLE");
            mStatusBaseItem.AddCopy(row => row.Show(title, mConceptCardData, effect, mPredictLv));
        }
    }

    private ConceptCardEffectsParam? GetBaseEffectParam()
    {
        var effects = Effects(isConditional: false).ToList();
        if (effects.Count > 1) DebugUtility.LogError("基準パラメータが２つ以上設定されています");
        // With several effects without a condition an error is logged and the last one wins.
        return effects.LastOrDefault();
    }

    /// <summary>
    /// One comparison serves both cases: true keeps effects whose cnds_iname is filled, false keeps
    /// those where it is empty. Effects without a statusup_skill are left out either way.
    /// </summary>
    private IEnumerable<ConceptCardEffectsParam> Effects(bool isConditional) =>
        (mConceptCardData.Param.effects ?? []).Where(effect => !string.IsNullOrEmpty(effect.statusup_skill) && string.IsNullOrEmpty(effect.cnds_iname) != isConditional);
}

public class ConceptCardDetailStatusItems : Component
{
    public Label? mGroupNameField;
    public StatusList mStatusList;

    public static bool IsValueEmpty(ConceptCardData card, ConceptCardEffectsParam effect)
    {
        var (add, mul) = ValuesOf(card, effect, card.Lv);
        return StatusList.Kinds.All(kind => add[kind] == 0 && mul[kind] == 0);
    }

    public void Show(string title, ConceptCardData card, ConceptCardEffectsParam? effect, int? predictLv)
    {
        Put(mGroupNameField, title);
        // Without a predicted level both sides are taken at the present one and come out equal.
        var (now, later) = (ValuesOf(card, effect, card.Lv), ValuesOf(card, effect, predictLv ?? card.Lv));
        mStatusList.SetValuesAfterOnly(now.Add, now.Mul, later.Add, later.Mul, use_bonus_color: true);
    }

    private static (BaseStatus Add, BaseStatus Mul) ValuesOf(ConceptCardData card, ConceptCardEffectsParam? effect, int lv)
    {
        var (add, mul) = (new BaseStatus(), new BaseStatus());
        if (effect != null) ConceptCardParam.GetSkillStatus(effect.statusup_skill, card.LvCap, lv, add, mul);
        return (add, mul);
    }
}

/// <summary>What a card skill gives at some level and awakening: by itself, and as the card's bonus to it.</summary>
public sealed class ConceptCardSkillValues
{
    /// <summary>
    /// Needs an effect with a card skill. The bonus from awakening is written first, and the one
    /// for the highest level is worked out apart and added to it, unless includeMax is false.
    /// </summary>
    public ConceptCardSkillValues(ConceptCardEquipEffect effect, ConceptCardData card, int lv, int awake, bool includeMax = true)
    {
        ConceptCardParam.GetSkillAllStatus(effect.CardSkill!.SkillID!, card.LvCap, lv, Add, Mul);
        effect.GetAddCardSkillBuffStatusAwake(awake, card.AwakeCountCap, BonusAdd, BonusMul);
        if (!includeMax) return;
        var (add, mul) = (new BaseStatus(), new BaseStatus());
        effect.GetAddCardSkillBuffStatusLvMax(lv, card.LvCap, awake, add, mul);
        BonusAdd.Add(add);
        BonusMul.Add(mul);
    }

    public BaseStatus Add { get; } = new();
    public BaseStatus Mul { get; } = new();
    public BaseStatus BonusAdd { get; } = new();
    public BaseStatus BonusMul { get; } = new();
}
