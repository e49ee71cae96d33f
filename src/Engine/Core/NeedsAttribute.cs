namespace Engine;

/// <summary>Components that must stand beside this one; they are attached first. A kind of transform replaces the plain one.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class NeedsAttribute(params Type[] types) : Attribute
{
    public Type[] Types { get; } = types;
}
