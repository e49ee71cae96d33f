namespace Engine;

/// <summary>One buffer that drawing goes into: the colours or the depths of a texture. The default is the window's picture.</summary>
public readonly record struct Surface(RenderTexture? Texture);
