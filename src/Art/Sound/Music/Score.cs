namespace Art.Sound.Music;

/// <summary>A chord: its tones as steps above C, with the one the bass plays.</summary>
internal sealed record Chord(string Name, int Root, int[] Tones, int Bass);

/// <summary>What one player does during one section. Bars hold words that share the bar's time evenly.</summary>
internal sealed record Line(string Player, double Start, double End, string[][] Bars);

/// <summary>Some bars of music. Tune names the player who leads; the checks listen to that one first.</summary>
internal sealed record Section(string Name, string Tune, List<(double Beat, Chord Chord)> Chords, int Bars, Dictionary<string,
    Line> Lines);

/// <summary>A piece as written in its file; sound.md explains the notation.</summary>
internal sealed class Score
{
    public string Title = "", Key = "C";
    public string Room = "parlour";
    public double Tempo = 100;
    public int Beats = 4;
    public List<Section> Intro = [], Loop = [];

    /// <summary>Louder or softer than the player's usual place in the mix, in decibels.</summary>
    public Dictionary<string, double> Levels = [];

    /// <summary>Players that only join at high intensity.</summary>
    public HashSet<string> Later = [];

    public double BarSeconds => Beats * 60 / Tempo;

    public IEnumerable<string> Players => Intro.Concat(Loop).SelectMany(section => section.Lines.Keys).Distinct();
}
