namespace Content.Checks.LooseEnds;

/// <summary>Components, windows and nodes that no scene or screen carries and no code adds to one.</summary>
internal static class IdleComponents
{
    public static IEnumerable<LooseEnd> Find(GameParts parts)
    {
        var shown = parts.Gallery.Select(static c => c.Component.GetType()).Distinct().Select(parts.Code.Find).ToHashSet();
        return parts.Idle.Select(type => new LooseEnd(type, shown.Contains(type) ? $"only the gallery has {type.Short}" : $"no screen has {type.Short}"));
    }

    public static IEnumerable<CompiledType> TypesIn(GameParts parts)
    {
        var code = parts.Code;
        var carried = parts.Components.Select(static c => c.Component.GetType()).Distinct().Select(type => code.Find(type)?.Name).Concat(AddedByCode(parts)).ToHashSet();
        var bases = code.Types.Select(static type => type.Base).ToHashSet();
        return
            from type in code.Types
            where !type.IsAbstract && !bases.Contains(type.Name) && !carried.Contains(type.Name) && code.Derives(type, typeof(Component).FullName!)
            select type;
    }

    private static IEnumerable<string> AddedByCode(GameParts parts)
    {
        var adds = parts.Code.Find(typeof(GameObject))?.Methods.Where(static m => m.Name == nameof(GameObject.Add)).Select(static m => m.Key).ToHashSet() ?? [];
        // Generic methods that hand their own type on to one that adds it.
        for (int known = -1; known != adds.Count;)
        {
            known = adds.Count;
            adds.UnionWith(parts.Program.Where(m => m.Mentions.Exists(type => type.Type.StartsWith("!!", StringComparison.Ordinal) && adds.Contains(type.To)))
                .Select(static m => m.Key).ToArray());
        }
        var mentions = parts.Program.SelectMany(static m => m.Mentions.Select(mention => (By: m.Owner.Name, mention.Type, mention.To)))
            .Where(type => type.To == "" || adds.Contains(type.To)).ToArray();

        // Generic classes that add whoever derives from them, such as those of which there is one.
        var makers = mentions.Where(static type => type.Type == "!0").Select(static type => type.By).ToHashSet();
        return mentions.Select(static type => type.Type)
            .Concat(parts.Code.Types.Where(type => parts.Code.Line(type).Any(t => t.Base is not null && makers.Contains(t.Base))).Select(static type => type.Name));
    }
}
