namespace VIDA;

/// <summary>Keeps a mark right above the unit that bears it, however tall that is, and above its gauge while that shows; else one would take it for that of somebody behind.</summary>
public class MarkOverGauge : Component
{
    /// <summary>From where the unit's signs float.</summary>
    private const float OverGauge = 1, OverHead = 0.7f;

    protected override void LateUpdate()
    {
        if (this.InParents<UnitController>() is not { } figure) return;
        bool isGaugeShown = figure is TacticsUnitController { HPGaugeTransform.GameObject.Active: true };
        Transform.Position = figure.UIDispPosition + Vector3.UnitY * (isGaugeShown ? OverGauge : OverHead);
    }
}
