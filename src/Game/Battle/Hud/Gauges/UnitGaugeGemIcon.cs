namespace VIDA;

/// <summary>The sign of a gem on the map, one picture for each kind.</summary>
public class UnitGaugeGemIcon : Component
{
    public ImageArray? IconImages;
}
