namespace VIDA;

/// <summary>
/// What tells players how a unit is: the gauge over its head, marks around it, and the effects of what ails or shields it. Signs hang on
/// a figure, but know only its unit and where it is; how the figure itself looks and moves is its own affair.
/// </summary>
public sealed partial class UnitSigns(TacticsUnitController figure)
{
    private Unit? Unit => figure.Unit;
    private Transform Transform => figure.Transform;

    public void Update() => UpdateGauges();

    /// <summary>Takes away what doesn't lie below the figure, and so wouldn't go with it.</summary>
    public void Destroy() => Objects.Destroy(mHPGauge.OrNull()?.GameObject);
}
