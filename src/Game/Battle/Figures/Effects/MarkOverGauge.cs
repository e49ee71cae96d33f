namespace VIDA;

/// <summary>Keeps a mark right above the gauge of the unit that bears it, however tall that is; else one would take it for that of somebody behind.</summary>
public class MarkOverGauge : Component
{
    /// <summary>From where the unit's signs float.</summary>
    private const float Gap = 1;

    protected override void LateUpdate()
    {
        if (this.InParents<UnitController>() is { } figure) Transform.Position = figure.UIDispPosition + Vector3.UnitY * Gap;
    }
}
