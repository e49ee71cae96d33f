using System.Text.Json;

namespace Engine;

/// <summary>A still picture of a film. The view is its middle, from 0 to 1, and how much it is enlarged.</summary>
public sealed record FilmShot(string Picture, float Seconds)
{
    public Vector3 From { get; init; } = new(0.5f, 0.5f, 1);
    public Vector3 To { get; init; } = new(0.5f, 0.5f, 1);

    /// <summary>Seconds in which it comes out of black, and goes there.</summary>
    public float Fade { get; init; } = 0.5f;
    public string Caption { get; init; } = "";
}

/// <summary>
/// A film of still pictures over one piece of music (".film"): {"music": "SHEET/CUE", "shots": [{"picture": "path", "seconds": 4,
/// "from": [0.5, 0.5, 1], "to": [0.6, 0.5, 1.2], "fade": 0.5, "caption": "text"}]}.
/// </summary>
public sealed class Film : Asset
{
    public string Music { get; init; } = "";
    public FilmShot[] Shots { get; init; } = [];
    public float Seconds => Shots.Sum(static s => s.Seconds);

    /// <summary>The shot at a time, and how long it has run.</summary>
    public (FilmShot Shot, float Since) At(float time)
    {
        foreach (var shot in Shots.AsSpan(0, Shots.Length - 1))
        {
            if (time < shot.Seconds) return (shot, time);
            time -= shot.Seconds;
        }
        return (Shots[^1], MathF.Min(time, Shots[^1].Seconds));
    }

    internal static Film Read(byte[] file)
    {
        try
        {
            using var json = JsonDocument.Parse(file);
            var film = new Film
            {
                Music = Text(json.RootElement, "music"),
                Shots = [.. json.RootElement.GetProperty("shots").EnumerateArray().Select(ReadShot)],
            };
            return film.Shots.Length > 0 ? film : throw new InvalidDataException("The film has no pictures.");
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or KeyNotFoundException or FormatException)
        {
            throw new InvalidDataException($"The film file is broken: {e.Message}", e);
        }
    }

    private static FilmShot ReadShot(JsonElement shot)
    {
        var whole = new FilmShot(shot.GetProperty("picture").GetString() ?? "", MathF.Max(0.1f, shot.GetProperty("seconds").GetSingle()));
        return whole with
        {
            From = View(shot, "from") ?? whole.From,
            To = View(shot, "to") ?? View(shot, "from") ?? whole.To,
            Fade = shot.TryGetProperty("fade", out var fade) ? fade.GetSingle() : whole.Fade,
            Caption = Text(shot, "caption"),
        };
    }

    private static string Text(JsonElement from, string name) => from.TryGetProperty(name, out var text) ? text.GetString() ?? "" : "";

    private static Vector3? View(JsonElement from, string name) =>
        from.TryGetProperty(name, out var v) ? new(v[0].GetSingle(), v[1].GetSingle(), MathF.Max(1, v[2].GetSingle())) : null;
}
