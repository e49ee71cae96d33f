namespace Art.Sound.Instruments;

/// <summary>
/// One note as a player reads it. Pitch counts semitones (69 is the A at 440); strength runs from 0 to 1;
/// a slurred note joins the one before without a new attack.
/// </summary>
internal readonly record struct Note(double Pitch, double Seconds, double Strength, bool Slurred = false)
{
    public double Hertz => Tone.Hertz(Pitch);
}

internal abstract class Instrument
{
    /// <summary>The sound of one note, as long as it rings.</summary>
    public abstract float[] Play(Note note, Chance chance);

    /// <summary>Resonances of the wooden body. They hold for all notes alike, so they run once over the whole line.</summary>
    public (double Hertz, double Q, double Decibels)[] Body { get; init; } = [];
}
