namespace VIDA;

/// <summary>The skills that a unit may use by itself, for the kind of battle whose party is being edited.</summary>
public class AutoInvalidSkillEditWindowTooltipVersion : Popup
{
    public const string PATH_INVALID_SKILL_WINDOW = "UI/AutoInvalidSkillEditWindow";

    public AutoInvalidSkillEditWindow Page;

    public void Setup(long unit)
    {
        eOverWritePartyType party = GlobalVars.OverWritePartyType;
        Page.SelectApplyType = party switch
        {
            eOverWritePartyType.Arena or eOverWritePartyType.ArenaDef => EInvalidSkillApplyType.DUEL,
            eOverWritePartyType.GvGPreset or eOverWritePartyType.GvGTemp => EInvalidSkillApplyType.GvG,
            _ => EInvalidSkillApplyType.COMMON,
        };
        Page.OnChanged = Refresh;
        Refresh();

        void Refresh() => Page.Refresh(UnitOverWriteUtility.Apply(Player.FindUnitDataByUniqueID(unit), party)!);
    }
}
