/*
 * Searches a class and then its bases, one level at a time, for the first method whose parameters
 * accept the given arguments. Asking each level for its own members also reaches private methods
 * of base classes and lets a derived match win.
 */
using System.Reflection;

namespace Engine;

/// <summary>Finds methods that data names.</summary>
internal static class MethodBinding
{
    private const BindingFlags Own =
        BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>The nearest method of that name that takes the arguments.</summary>
    public static MethodInfo? Find(Type type, string name, params object?[] arguments)
    {
        for (var t = type; t != null; t = t.BaseType)
        {
            foreach (var member in t.GetMember(name, MemberTypes.Method, Own))
            {
                var method = (MethodInfo)member;
                var parameters = method.GetParameters();
                if (parameters.Length != arguments.Length) continue;
                if (parameters.Zip(arguments).All(static p => Fits(p.First.ParameterType, p.Second))) return method;
            }
        }
        return null;
    }

    /// <summary>
    /// Nothing is converted: an int 5 fits an int or object parameter, but not a float.
    /// </summary>
    private static bool Fits(Type parameter, object? value) =>
        value is null ? !parameter.IsValueType : parameter.IsInstanceOfType(value);
}
