/*
 * Runs the searches in Kinds over one GameParts and drops equal findings. Run makes these parts
 * from baked content and the programs' built files, while In takes parts that are ready. Run looks
 * for the programs below the source folder, so they must have been built there in the
 * configuration that is running now.
 */
namespace Content.Checks.LooseEnds;

/// <summary>Looks through the built programs and the baked content of this work tree for what leads nowhere.</summary>
public static class LooseEndSearch
{
    private static readonly string[] Programs = ["Art", "Content", "Engine", "Engine.Window", "Game", "Server", "Tessaril"];

    private static readonly Func<GameParts, IEnumerable<LooseEnd>>[] Kinds =
    [
        EmptyFields.Find, IdleComponents.Find, IdleMembers.Find, IdleOperations.Find, IdlePins.Find, IdleValues.Find, LoneEvents.Find, LostPaths.Find, LostRequests.Find,
        SharedFields.Find,
    ];

    private static string Sources => Path.GetFullPath(Path.Combine(Paths.Data, "..", "..", "src"));

    public static KnownEnds Known => new(Path.Combine(Sources, "Content", "LooseEnds"), Path.Combine(Sources, "Content", "Vocabulary"));

    public static LooseEnd[] Run(BakedContent content)
    {
        // The base directory ends in the framework's folder: from bin/Debug/net10.0 the parent is
        // Debug.
        string way = new DirectoryInfo(AppContext.BaseDirectory).Parent!.Name; // such as "Debug"
        return In(new GameParts(content, new CompiledCode(Programs.Select(name => Path.Combine(Sources, name, "bin", way, "net10.0", name + ".dll")))));
    }

    public static LooseEnd[] In(GameParts parts) => [.. Kinds.SelectMany(find => find(parts)).Distinct()];
}
