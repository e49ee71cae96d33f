namespace Engine;

/// <summary>Lets the graphics of its canvas be touched while it is enabled.</summary>
[Needs(typeof(Canvas))]
public sealed class Raycaster : Component
{
    internal override void OnSwitched() => Canvases.Changed(Transform);
}
