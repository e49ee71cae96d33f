namespace Engine;

/// <summary>Hides and makes untouchable what of the objects below lies outside this rectangle.</summary>
[Needs(typeof(RectTransform))]
public sealed class ClipArea : Component
{
    internal override void OnSwitched() => Canvases.Changed(Transform);
}
