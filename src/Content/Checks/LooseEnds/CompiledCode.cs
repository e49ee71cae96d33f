using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;

namespace Content.Checks.LooseEnds;

/// <summary>
/// What built programs say about themselves: their types, and what each method calls, reads, writes and names. Nothing is loaded to
/// run. Types and members are known by name, so one program's calls find another's methods.
/// </summary>
public sealed class CompiledCode
{
    private readonly Dictionary<string, CompiledType> byName = [];

    /// <param name="programs">Files with their symbols beside them.</param>
    public CompiledCode(IEnumerable<string> programs)
    {
        foreach (string program in programs)
        {
            using var file = new PEReader(File.OpenRead(program));
            using var symbols = MetadataReaderProvider.FromPortablePdbStream(File.OpenRead(Path.ChangeExtension(program, ".pdb")));
            Types.AddRange(new ProgramReader(file, symbols.GetMetadataReader()).Types());
        }
        foreach (var type in Types) byName.TryAdd(type.Name, type);
    }

    public List<CompiledType> Types { get; } = [];

    public CompiledType? Find(string? name) => name is null ? null : byName.GetValueOrDefault(name);

    public CompiledType? Find(Type type) => Find((type.IsGenericType ? type.GetGenericTypeDefinition() : type).FullName!.Replace('+', '/'));

    /// <summary>The type of a field that is written as "Type::name".</summary>
    public string? TypeOf(string field) => field.Split("::") is [var owner, var name] ? Find(owner)?.Fields.Find(known => known.Name == name)?.Type : null;

    /// <summary>A type, then what it derives from, as far as these programs have it.</summary>
    public IEnumerable<CompiledType> Line(CompiledType type)
    {
        for (var t = type; t is not null; t = Find(t.Base)) yield return t;
    }

    public bool Derives(CompiledType type, string from) => Line(type).Any(t => t.Base == from);
}

public sealed class CompiledType(string name, TypeAttributes attributes)
{
    /// <summary>With its namespace; types within others stand behind a slash.</summary>
    public string Name { get; } = name;
    public bool IsAbstract { get; } = (attributes & TypeAttributes.Abstract) != 0;
    public string? Base { get; init; }

    /// <summary>The types that it gives to a generic base.</summary>
    public string[] GivenToBase { get; init; } = [];
    public string[] Interfaces { get; init; } = [];

    public List<CompiledMethod> Methods { get; } = [];
    public List<CompiledField> Fields { get; } = [];

    /// <summary>Its first source file that people wrote, such as "Game/Flow/Pin.cs".</summary>
    public string Source { get; set; } = "";

    /// <summary>Holds fields and does nothing.</summary>
    public bool IsRecord => Fields.Count > 0 && !IsAbstract && Methods.TrueForAll(static method => method.Name == ".ctor");

    /// <summary>The name as people write it: without its namespace, and with dots between types.</summary>
    public string Short => Name[(Name.Split('/')[0].LastIndexOf('.') + 1)..].Replace('/', '.');
}

public sealed record CompiledField(string Name, string Type, FieldAttributes Attributes);

public sealed partial class CompiledMethod(CompiledType owner, string name, string signature, MethodAttributes attributes)
{
    public CompiledType Owner { get; } = owner;
    public string Name { get; } = name;

    /// <summary>The same for every program that calls it.</summary>
    public string Key { get; } = $"{owner.Name}::{name}{signature}";
    public MethodAttributes Attributes { get; } = attributes;
    public int Parameters { get; init; }

    /// <summary>What it takes, such as "(String, Int32)"; nothing if it takes nothing.</summary>
    public string Taking => Parameters == 0 ? "" : Scopes().Replace(signature[signature.IndexOf('(')..(signature.LastIndexOf("):", StringComparison.Ordinal) + 1)], "").Replace(",", ", ");

    public string[] Takes { get; init; } = [];

    /// <summary>Types of its attributes, each with its first argument if that is a text.</summary>
    public (string Type, string? Text)[] Marks { get; init; } = [];
    public string Source { get; set; } = "";

    /// <summary>Methods that this one calls or hands on, as <see cref="Key"/>s.</summary>
    public List<string> Calls { get; } = [];

    /// <summary>Types that it gives to generic methods, with the method; an empty one stands for "typeof".</summary>
    public List<(string Type, string To)> Mentions { get; } = [];

    /// <summary>Fields, as "Type::name".</summary>
    public List<string> Reads { get; } = [];
    public List<string> Writes { get; } = [];

    /// <summary>Texts that it names, with the method that is called next: most often the one that gets them.</summary>
    public List<(string Text, string To)> Texts { get; } = [];

    // What stands before a type's own name, and the number of types that it takes.
    [GeneratedRegex(@"[\w.]+[./]|`\d+")]
    private static partial Regex Scopes();
}
