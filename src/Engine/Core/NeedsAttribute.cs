using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>Components that must stand beside this one; they are attached first. A kind of transform replaces the plain one.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class NeedsAttribute(params Type[] types) : Attribute
{
    private static readonly ConcurrentDictionary<Type, Type[]> Known = new();

    public Type[] Types { get; } = types;

    /// <summary>All that a class needs, its base classes' needs included.</summary>
    internal static Type[] Of(Type type) =>
        Known.GetOrAdd(type, static type => [.. type.GetCustomAttributes<NeedsAttribute>(inherit: true).SelectMany(static need => need.Types)]);
}
