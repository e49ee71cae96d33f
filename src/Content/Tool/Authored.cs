using System.Reflection;

namespace Content.Tool;

/// <summary>Marks functions whose results are baked into files that the game loads.</summary>
[AttributeUsage(AttributeTargets.Method)]
public abstract class AuthoredAttribute(string path, string extension) : Attribute
{
    public string Extension { get; } = extension;

    /// <summary>
    /// The load path. A function that gives several results, each with a name, has the path of their folder here.
    /// </summary>
    public string Path { get; } = path;
}

/// <summary>A template: <c>static GameObject Help()</c>.</summary>
public sealed class TreeAttribute(string path) : AuthoredAttribute(path, AssetFiles.Tree);

/// <summary>A scene by its name: <c>static GameObject Home()</c>, or an array of top objects. Several scenes with names of their own need none here.</summary>
public sealed class SceneAttribute(string name) : AuthoredAttribute(name == "" ? "Scenes" : "Scenes/" + name, AssetFiles.Scene);

/// <summary>A data asset: <c>static SkillSequence Slash()</c>.</summary>
public sealed class DataAttribute(string path) : AuthoredAttribute(path, AssetFiles.Data);

/// <summary>Any other file, named with its extension: <c>static byte[] Cells()</c>, or a text.</summary>
public sealed class FileAttribute(string path) : AuthoredAttribute(path, "");

/// <summary>A result of an authored function on its way to a file.</summary>
public sealed record AuthoredFile(string Path, string Extension, object Content, string Author)
{
    /// <summary>Runs all marked functions of an assembly, in order of their names.</summary>
    public static IEnumerable<AuthoredFile> In(Assembly assembly, Action<string> problem)
    {
        const BindingFlags statics = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var marked =
            from type in assembly.GetTypes()
            from method in type.GetMethods(statics)
            let mark = method.GetCustomAttribute<AuthoredAttribute>()
            where mark is not null
            orderby mark.Path
            select (method, mark);
        foreach (var (method, mark) in marked)
        {
            string author = $"{method.DeclaringType!.Name}.{method.Name}";
            (string Name, object Content)[]? made;
            try
            {
                made = method.Invoke(null, null) is { } result ? [.. Spread(result)] : null; // many only work when their files are asked for
            }
            catch (Exception e)
            {
                var cause = e is TargetInvocationException { InnerException: { } thrown } ? thrown : e;
                while (cause is TypeInitializationException { InnerException: { } inner }) cause = inner;
                problem(cause is InvalidDataException ? cause.Message : $"{author}: {cause}"); // wrong data says itself where it stands
                continue;
            }
            if (made is null)
            {
                problem($"{author} gives nothing.");
                continue;
            }
            foreach (var (name, content) in made) yield return new AuthoredFile(mark.Path + name, mark.Extension, content, author);
        }
    }

    private static IEnumerable<(string Name, object Content)> Spread(object result) => result switch
    {
        Component component => [("", component.GameObject)],
        IEnumerable<(string Name, GameObject Tree)> trees => trees.Select(static t => ("/" + t.Name, (object)t.Tree)),
        IEnumerable<(string Name, DataAsset Asset)> assets => assets.Select(static a => ("/" + a.Name, (object)a.Asset)),
        IEnumerable<(string Name, byte[] Bytes)> files => files.Select(static f => ("/" + f.Name, (object)f.Bytes)),
        _ => [("", result)],
    };
}
