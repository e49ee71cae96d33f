namespace Engine;

/// <summary>Hides and makes untouchable what lies outside this rectangle.</summary>
[Needs(typeof(RectTransform))]
public sealed class ClipArea : Component;
