namespace VIDA;

// Words and numbers that rise from units.
public partial class SceneBattle
{
    public bool HasCriticalPopup => throw new NotImplementedException();
    public bool HasBackstabPopup => throw new NotImplementedException();
    public bool HasWeakPopup => throw new NotImplementedException();
    public bool HasResistPopup => throw new NotImplementedException();
    public bool HasGuardPopup => throw new NotImplementedException();
    public bool HasAbsorbPopup => throw new NotImplementedException();
    public bool HasGutsPopup => throw new NotImplementedException();

    public void PopupMiss(Vector3 position, float yOffset) => throw new NotImplementedException();
    public void PopupPefectAvoid(Vector3 position, float yOffset) => throw new NotImplementedException();
    public void PopupGuard(Vector3 position, float yOffset) => throw new NotImplementedException();
    public void PopupAbsorb(Vector3 position, float yOffset) => throw new NotImplementedException();
    public void PopupCritical(Vector3 position, float yOffset) => throw new NotImplementedException();
    public void PopupBackstab(Vector3 position, float yOffset) => throw new NotImplementedException();
    public void PopupWeak(Vector3 position, float yOffset) => throw new NotImplementedException();
    public void PopupResist(Vector3 position, float yOffset) => throw new NotImplementedException();
    public void PopupGuts(Vector3 position, float yOffset) => throw new NotImplementedException();
    public GameObject? PopupDamageNumber(TacticsUnitController tuc, int number, float offs_y) => throw new NotImplementedException();
    public GameObject? PopupDamageDsgNumber(TacticsUnitController tuc, int number, eDamageDispType ddt) => throw new NotImplementedException();
    public GameObject? PopupHpHealNumber(TacticsUnitController tuc, int number, float offs_y) => throw new NotImplementedException();
    public GameObject? PopupMpHealNumber(TacticsUnitController tuc, int number) => throw new NotImplementedException();
    public void PopupParamChange(Vector3 position, BuffBit buff, BuffBit debuff, int ct_change_val) => throw new NotImplementedException();
}
