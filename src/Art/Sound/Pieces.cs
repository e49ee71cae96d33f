/*
 * Renders one score per method, with all its players, into a table that holds a single looping
 * cue. Everything runs through Play, which takes sound and loop from the same Performance, as that
 * knows how far the loop is shifted past the intro.
 */
using Art.Sound.Music;

namespace Art.Sound;

/// <summary>Writes the music, each piece in a table of its own.</summary>
internal static class Pieces
{
    /// <summary>So many seconds before its end a piece tells the jukebox to go on to the next.</summary>
    private const float Fading = 3;

    [Makes("BGM/Title", Streams = true)]
    public static void Title(Output to) => Play(to, "title", "0001");

    [Makes("BGM/Calm", Streams = true)]
    public static void Calm(Output to) => Play(to, "story-calm", "0002");

    [Makes("BGM/Tense", Streams = true)]
    public static void Tense(Output to) => Play(to, "story-tense", "0003");

    [Makes("BGM/Battle", Streams = true)]
    public static void Battle(Output to) => Play(to, "battle", "0005");

    [Makes("BGM/Victory", Streams = true)]
    public static void Victory(Output to) => Play(to, "victory", "0006");

    [Makes("BGM/Boss", Streams = true)]
    public static void Boss(Output to) => Play(to, "boss", "0007");

    [Makes("BGM/Summon", Streams = true)]
    public static void Summon(Output to) => Play(to, "summon", "0010");

    [Makes("BGM/Home", Streams = true)]
    public static void Home(Output to) => Play(to, "home", "0027");

    private static void Play(Output to, string piece, string number)
    {
        var performance = new Performance(ScoreReader.Read(piece));
        string name = "BGM_" + number;
        var cue = Cues.Draft(0, name, performance.Play()) with { Loop = performance.Loop };
        // A loop's end is already counted per channel, while Samples holds all channels together,
        // hence the division. An end at 60 seconds puts the event at 57; a piece shorter than
        // Fading gets it at 0.
        float seconds = (float)(cue.Loop?.End ?? cue.Samples.Length / cue.Channels) / cue.Rate;
        to.Table(name, [cue with { Events = [(Math.Max(seconds - Fading, 0), ",,,,tag_end")] }]);
    }
}
