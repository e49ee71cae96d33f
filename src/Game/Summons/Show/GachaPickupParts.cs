namespace VIDA;

/// <summary>Holds the picture of a featured unit that is about to appear.</summary>
public class GachaPickupParts : Component
{
    public RawImage? Image;

    protected override void OnDestroy() => Image.OrNull()?.Texture = null;
}
