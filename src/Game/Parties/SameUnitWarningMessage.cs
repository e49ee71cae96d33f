namespace VIDA;

/// <summary>A button that tells with whom the unit bound above it can't go, since they are the same person.</summary>
public class SameUnitWarningMessage : Component
{
    public VIDA_Button button;

    public static void SameUnitWarningMessageDialog(UnitData unit)
    {
        string others = GameManager.Instance.MasterParam.GetUnitSameGroup(unit.UnitParam.iname)?.GetGroupUnitOtherNameText(unit.UnitParam.iname) ?? "";
        if (others.Length > 0) UIUtility.NegativeSystemMessage("", LocalizedText.Get("sys.PARTYEDITOR_SAMEUNIT_INPARTY", others), null);
    }

    protected override void Awake() => Popup.Bind(button, () =>
    {
        if (DataSource.FindDataOfClass<UnitData>(GameObject, null) is { } unit) SameUnitWarningMessageDialog(unit);
    });
}
