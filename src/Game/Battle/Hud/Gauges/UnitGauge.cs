namespace VIDA;

/// <summary>The gauge over a unit's head.</summary>
public partial class UnitGauge : Component
{
    public GradientGauge? MainGauge;

    /// <summary>How much of the maximum is left.</summary>
    public GradientGauge? MaxGauge;

    public int Mode { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public void SetOwner(Unit unit) => throw new NotImplementedException();
    public void SetChangeIcon() => throw new NotImplementedException();
    public void UpdateCondIcon(EUnitCondition locked) => throw new NotImplementedException();
    public void ActivateElementIcon(bool resetOverlay) => throw new NotImplementedException();
    public void DeactivateElementIcon() => throw new NotImplementedException();

    public void Focus(SkillData skill, int skillElement, int skillElementValue, int attackerElement, int attackerElementValue) =>
        throw new NotImplementedException();

    public void OnAttack(SkillData skill, int skillElement, int skillElementValue, int attackerElement, int attackerElementValue) =>
        throw new NotImplementedException();
}
