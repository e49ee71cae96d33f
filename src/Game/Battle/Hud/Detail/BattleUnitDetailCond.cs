/*
 * Fills one row with the icon and text of a state. Real conditions come through SetCond, which can
 * add numbers from an attachment; shields and the other states go through Set, which uses icons
 * and names placed after those of the conditions.
 */
namespace VIDA;

/// <summary>One condition, shield or other state of a unit.</summary>
public class BattleUnitDetailCond : Component
{
    /// <summary>
    /// Indexed by ShieldTypes; the empty first entry is for None, which SetCondShield handles
    /// without looking here.
    /// </summary>
    private static readonly string[] mStrShieldDesc =
        ["", "quest.BUD_COND_SHIELD_DETAIL_COUNT", "quest.BUD_COND_SHIELD_DETAIL_HP", "quest.BUD_COND_SHIELD_DETAIL_LIMIT"];

    public ImageArray? ImageCond;
    public Label? TextValue;

    public void SetCond(EUnitCondition cond, CondAttachment? attachment)
    {
        int index = Unit.CondIndexOf(cond);
        BattleUnitDetail.SetImage(ImageCond, index);
        if (ImageCond && attachment is not null) DataSource.Bind(ImageCond!.GameObject, attachment); // for its tooltip
        // A null attachment matches neither pattern and gets the condition's plain name, as does
        // one of another condition. A bomb's turns are not shown below zero, so -1 reads as 0.
        GameUtility.SetText(TextValue, attachment switch
        {
            { Condition: EUnitCondition.Slip } => LocalizedText.Get("quest.BUD_COND_SLIP_DETAIL", attachment.HealCount),
            { Condition: EUnitCondition.Bomb } => LocalizedText.Get("quest.BUD_COND_BOMB_DETAIL", Math.Max(attachment.turn, 0), attachment.CostJewel),
            _ => LocalizedText.Get(Unit.StrNameUnitConds[index]),
        });
    }

    public void SetCondShield(ShieldTypes type, int value)
    {
        // This is only the inner part, what is left of the shield; it is then put into the general
        // shield text.
        string left = type == ShieldTypes.None ? "" : LocalizedText.Get(mStrShieldDesc[(int)type], value);
        Set(StatusEffect.eOtherStatus.SHIELD, LocalizedText.Get("quest.BUD_COND_SHIELD_DETAIL", left));
    }

    public void SetCondForcedTargeting() => Set(StatusEffect.eOtherStatus.FORCED_TARGETING);

    public void SetCondBeForcedTargeted() => Set(StatusEffect.eOtherStatus.BE_FORCED_TARGETED);

    public void SetCondProtect() => Set(StatusEffect.eOtherStatus.PROTECT);

    public void SetCondGuard() => Set(StatusEffect.eOtherStatus.GUARD);

    private void Set(StatusEffect.eOtherStatus status, string? text = null)
    {
        // Conditions take the indices below MAX_UNIT_CONDITION and other states follow, in the
        // images as in the names.
        int index = Unit.MAX_UNIT_CONDITION + (int)status;
        BattleUnitDetail.SetImage(ImageCond, index);
        GameUtility.SetText(TextValue, text ?? LocalizedText.Get(Unit.StrNameUnitConds[index]));
    }
}
