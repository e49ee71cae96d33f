/*
 * Shows a leader's own skill beside that of its main card and reports whether the player switched.
 * INIT loads the leader, fills both rows and remembers which skill was in force. Each switch goes
 * through Choose, and OK fires one of two output pins by comparing the choice with the remembered
 * one. Nothing is saved here, so the flow behind the pins has to carry the switch out.
 */
using static VIDA.Showing;

namespace VIDA;

/// <summary>Lets the player choose between a leader's own skill and that of its main card.</summary>
[Pin(INIT, "Init", PinTypes.Input)]
[Pin(OUTPUT_INITIALIZED, "Initialized", PinTypes.Output)]
[Pin(OUTPUT_SWITCHED_LEADERSKILL, "リーダースキルを切り替えた", PinTypes.Output)]
[Pin(OUTPUT_NOT_SWITCHED_LEADERSKILL, "リーダースキルを切り替えなかった", PinTypes.Output)]
public class UnitSwitchLeaderSkillConfirm : Screen
{
    public const int INIT = 1, OUTPUT_INITIALIZED = 5, OUTPUT_SWITCHED_LEADERSKILL = 10, OUTPUT_NOT_SWITCHED_LEADERSKILL = 20;

    public GrowthRow UnitLeaderSkillObject, CCLeaderSkillObject;
    public Button UnitLeaderSkillButton, CCLeaderSkillButton, ButtonOK;

    /// <summary>
    /// The first is the present choice, the second the state found at INIT against which it is
    /// compared.
    /// </summary>
    private bool mEquipConceptCardLeaderSkill, mWasCardSkill;

    /// <summary>The leader as it stands in the present party, if its main card passes a test.</summary>
    public static UnitData? Leader(Predicate<ConceptCardData> serves)
    {
        // The party type's changes are applied first, because the main card may differ from one
        // party type to another.
        var unit = UnitOverWriteUtility.Apply(PlayerNow.FindUnitDataByUniqueID(GlobalVars.SelectedLSChangeUnitUniqueID), GlobalVars.OverWritePartyType);
        if (unit?.MainConceptCard is { } card && serves(card)) return unit;
        DebugUtility.LogError("ユニットIDが不正、もしくは真理想札のデータが不正です。");
        return null;
    }

    public override void Activated(int pinID)
    {
        if (pinID != INIT) return;
        // If no leader fits, the rows stay unfilled, but the window still reports that it is
        // initialized.
        if (Leader(static card => card.LeaderSkill != null) is { } unit)
        {
            // The unit may have no skill of its own. The card's skill needs no such check, as the
            // test given to Leader requires it.
            if (unit.LeaderSkill?.SkillParam is { } own) UnitLeaderSkillObject.Show(own);
            CCLeaderSkillObject.Show(unit.MainConceptCard!.LeaderSkill!.SkillParam!);
            mWasCardSkill = unit.IsEquipConceptLeaderSkill();
        }
        // Must follow the assignment of mWasCardSkill, which Choose compares with. Both are equal
        // here, so OK starts out disabled.
        Choose(mWasCardSkill);
        Fire(OUTPUT_INITIALIZED);
    }

    public void OnSwitchLeaderSkill() => Choose(!mEquipConceptCardLeaderSkill);

    public void OnButtonClickOK() =>
        Fire(mEquipConceptCardLeaderSkill != mWasCardSkill ? OUTPUT_SWITCHED_LEADERSKILL : OUTPUT_NOT_SWITCHED_LEADERSKILL);

    private void Choose(bool cardSkill)
    {
        mEquipConceptCardLeaderSkill = cardSkill;
        // The button shown is the one for the skill not chosen, as it leads to the other, while
        // the mark sits on the chosen one.
        Reveal(UnitLeaderSkillButton, cardSkill);
        Reveal(CCLeaderSkillButton, !cardSkill);
        Reveal(UnitLeaderSkillObject.Mark, !cardSkill);
        Reveal(CCLeaderSkillObject.Mark, cardSkill);
        Allow(ButtonOK, cardSkill != mWasCardSkill);
    }
}
