using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;

namespace Content.Checks;

/// <summary>All texts that stand in the game's code, such as names of events that it listens to.</summary>
internal static class CodeTexts
{
    private static readonly Lazy<HashSet<string>> Known = new(Read);

    public static bool Has(string text) => Known.Value.Contains(text);

    private static HashSet<string> Read()
    {
        using var file = new PEReader(File.OpenRead(typeof(FlowNode).Assembly.Location));
        var reader = file.GetMetadataReader();
        var texts = new HashSet<string>();
        for (var at = MetadataTokens.UserStringHandle(0); !at.IsNil || texts.Count == 0; at = reader.GetNextHandle(at))
            texts.Add(reader.GetUserString(at));
        return texts;
    }
}
