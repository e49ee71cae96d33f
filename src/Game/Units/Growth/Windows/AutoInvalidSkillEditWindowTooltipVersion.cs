namespace VIDA;

/// <summary>The skills that a unit may use by itself, for the kind of battle whose party is being edited.</summary>
[Pin(PIN_IN_CREATE, "Create", PinTypes.Input)]
public class AutoInvalidSkillEditWindowTooltipVersion : Popup
{
    public const string PATH_INVALID_SKILL_WINDOW = "UI/AutoInvalidSkillEditWindow";
    public const int PIN_IN_CREATE = 1;

    public AutoInvalidSkillEditWindow Page;

    /// <summary>One of the player's.</summary>
    public long Unit { get; set; }

    public override void Activated(int pinID)
    {
        if (pinID != PIN_IN_CREATE) return;
        Page.IsPopupWindow = true;
        Page.Refresh(UnitOverWriteUtility.Apply(Player.FindUnitDataByUniqueID(Unit), GlobalVars.OverWritePartyType)!);
    }
}
