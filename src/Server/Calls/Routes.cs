using System.Reflection;

namespace Server.Calls;

/// <summary>
/// Marks the method that answers a path. It takes a <see cref="Call"/> and returns the body of the answer, or nothing; see
/// <see cref="Call"/> for what it can ask and do.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
internal sealed class AnswersAttribute(string path) : Attribute
{
    public string Path { get; } = path;

    /// <summary>Anybody may ask, signed in or not.</summary>
    public bool Guest { get; set; }

    /// <summary>The answer is the same for everybody and always, so nobody waits for it.</summary>
    public bool Fixed { get; set; }
}

/// <summary>
/// Marks what is done before a path is answered. Nobody else waits for it, so it may take long; and what it writes down stays, even if the call
/// is refused.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
internal sealed class PreparesAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}

internal sealed record Route(AnswersAttribute About, Func<Call, object?> Answer, Action<Call>? Prepare);

internal static class Routes
{
    /// <summary>All marked methods of this server.</summary>
    public static IReadOnlyDictionary<string, Route> All { get; } = In(typeof(Routes).Assembly);

    public static Dictionary<string, Route> In(Assembly assembly)
    {
        var before = Marked<PreparesAttribute>(assembly).ToDictionary(static m => m.Mark.Path, static m => m.Method.CreateDelegate<Action<Call>>());
        return Marked<AnswersAttribute>(assembly).ToDictionary(
            static m => m.Mark.Path, m => new Route(m.Mark, ToFunction(m.Method), before.GetValueOrDefault(m.Mark.Path)));
    }

    public static IEnumerable<(MethodInfo Method, T Mark)> Marked<T>(Assembly assembly) where T : Attribute
    {
        const BindingFlags own = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        return assembly.GetTypes().SelectMany(static type => type.GetMethods(own))
            .SelectMany(static method => method.GetCustomAttributes<T>().Select(mark => (method, mark)));
    }

    private static Func<Call, object?> ToFunction(MethodInfo method)
    {
        if (method.ReturnType != typeof(void)) return method.CreateDelegate<Func<Call, object?>>();
        var act = method.CreateDelegate<Action<Call>>();
        return call =>
        {
            act(call);
            return null;
        };
    }
}
