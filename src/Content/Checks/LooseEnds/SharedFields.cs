namespace Content.Checks.LooseEnds;

/// <summary>What screens leave for others in <see cref="GlobalVars"/>. Nobody sees there who fills it and when, so it is listed, and shall not grow.</summary>
internal static class SharedFields
{
    public static IEnumerable<LooseEnd> Find(GameParts parts) =>
        parts.Code.Find(typeof(GlobalVars)) is { } shared ? shared.Fields.Select(field => new LooseEnd(shared, $"everybody shares {shared.Short}.{field.Name}")) : [];
}
