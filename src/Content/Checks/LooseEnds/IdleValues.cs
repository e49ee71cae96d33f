namespace Content.Checks.LooseEnds;

/// <summary>Values that a screen shows and no code fills, and the other way round.</summary>
internal static class IdleValues
{
    public static IEnumerable<LooseEnd> Find(GameParts parts)
    {
        var shown = parts.Components.Select(static c => c.Component).OfType<GameParameter>().ToLookup(static widget => widget.ParameterType);
        var widget = parts.Code.Find(typeof(GameParameter));
        foreach (var type in Enum.GetValues<ParameterTypes>().Distinct())
        {
            if (GameParameter.Fills(type) == shown.Contains(type)) continue;
            yield return new(widget, shown.Contains(type) ? $"nothing fills the value {type}" : $"no screen shows the value {type}");
        }
    }
}
