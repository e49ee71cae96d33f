/*
 * Reads the master and quest tables as plain JSON, takes the latest end found in the rows of each
 * array, and demands that none of these lies before the last month.
 */
using System.Text.Json;
using VIDA;

namespace Content.Tests;

public sealed class CalendarTests
{
    private const string LastMonth = "2065-12";

    /// <summary>These come once.</summary>
    private static readonly string[] Single = ["ReplaceSprite", "UnitUnlockTime"];

    /// <summary>Nobody may be left to lengthen a table that ends earlier.</summary>
    [Fact]
    public void Whatever_has_seasons_has_them_until_the_last_year()
    {
        Dictionary<string, string> ends = [];
        foreach (string path in new[] { GameManager.MasterParamPath, GameManager.QuestParamPath })
        {
            using var tables = JsonDocument.Parse(AssetManager.LoadTextData(path)!);
            foreach (var table in tables.RootElement.EnumerateObject().Where(static table => table.Value.ValueKind == JsonValueKind.Array && !Single.Contains(table.Name)))
                if (table.Value.EnumerateArray().Select(EndOf).Max() is { } last) ends[table.Name] = last;
        }

        // Guards the next check, which would pass on an empty list if the rows' date fields were
        // renamed.
        Assert.True(ends.Count > 20, string.Join(", ", ends.Keys));
        Assert.DoesNotContain(ends, static table => string.CompareOrdinal(table.Value, LastMonth) < 0);
    }

    /// <summary>
    /// A row without a date gives null, which Max passes over; a table of such rows alone is not
    /// recorded.
    /// </summary>
    private static string? EndOf(JsonElement row) =>
        row.ValueKind == JsonValueKind.Object && (row.TryGetProperty("end_at", out var end) || row.TryGetProperty("event_day", out end)) && end.GetString() is { Length: > 0 } text ? text : null;
}
