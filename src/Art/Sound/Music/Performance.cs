using Art.Sound.Instruments;
using Art.Sound.Mixing;

namespace Art.Sound.Music;

/// <summary>The band plays a score: notes with small human slips, each player seated in the room.</summary>
internal sealed class Performance(Score score, bool intense = true)
{
    private readonly Room room = Room.Named(score.Room);

    private int IntroLength => Tone.Samples(score.Intro.Sum(section => section.Bars) * score.BarSeconds);
    private int LoopLength => Tone.Samples(score.Loop.Sum(section => section.Bars) * score.BarSeconds);

    /// <summary>
    /// A piece can't loop to its first note, for by then the last ones still ring. So the loop begins a little later, and the
    /// file goes on by that much into the second round.
    /// </summary>
    private int Overlap => Math.Min(LoopLength, Tone.Samples(room.TailSeconds + 5));

    public (int Start, int End) Loop => (IntroLength + Overlap, IntroLength + Overlap + LoopLength);

    public IEnumerable<string> Players => score.Players.Where(name => intense || !score.Later.Contains(name));

    public Stereo Play()
    {
        var mix = Mix(Players);
        // The calm mix is softer by what its missing players would add. So those who play on stay as loud as they
        // were when the game fades from one mix to the other.
        double below = intense ? 0 : Loudness.Of(Mix(score.Players)) - Loudness.Of(mix);
        Master.Finish(mix, Master.MusicLoudness - below);
        CloseLoop(mix);
        return mix;
    }

    /// <summary>Bowls ring longer than anybody waits. So the end of the loop glides into what stands before its beginning.</summary>
    private void CloseLoop(Stereo mix)
    {
        int length = Tone.Samples(0.5);
        foreach (var channel in new[] { mix.Left, mix.Right })
            for (int i = 0; i < length; i++)
                channel[Loop.End - length + i] += (channel[Loop.Start - length + i] - channel[Loop.End - length + i]) * (i + 1) / length;
    }

    public Stereo Mix(IEnumerable<string> players)
    {
        int tail = Tone.Samples(room.TailSeconds + 5), length = Loop.End + tail;
        var seated = players.AsParallel().AsOrdered().Select(name =>
        {
            var direct = new Stereo(length);
            var tailInput = new float[length];
            var seat = Band.Find(name);
            room.Seat(PlayAlone(seat, length), seat.Side, seat.Distance, direct, tailInput);
            return (Direct: direct, TailInput: tailInput);
        }).ToList();
        var mix = new Stereo(length);
        var input = new float[length];
        foreach (var (direct, tailInput) in seated)
        {
            mix.Add(direct);
            Tone.Mix(input, tailInput, 0);
        }
        room.AddTail(input, mix);
        return mix.Cut(0, Loop.End);
    }

    private float[] PlayAlone(Seat seat, int length)
    {
        var sound = new float[length];
        var chance = Chance.For(score.Title + seat.Name);
        PlaySections(sound, score.Intro, seat, chance, [0]);
        PlaySections(sound, score.Loop, seat, chance, [IntroLength, IntroLength + LoopLength]);
        double gain = seat.Gain * Tone.Gain(score.Levels.GetValueOrDefault(seat.Name));
        for (int i = 0; i < length; i++) sound[i] *= (float)gain;
        return Band.ThroughBody(seat.Instrument, sound);
    }

    private void PlaySections(float[] sound, List<Section> sections, Seat seat, Chance chance, int[] places)
    {
        foreach (var played in Reading.Read(sections, seat, score.Beats))
        {
            double strength = played.Strength * Stress(played.Beat) * (1 + chance.Slip() * 0.07);
            double start = played.Beat * 60 / score.Tempo + chance.Slip() * 0.009 - Lilt(played.Beat);
            double seconds = played.Beats * 60 / score.Tempo * played.Held;
            if (played.Grace is { } grace) Place(new(grace, 0.07, strength * 0.7), start - 0.07);
            for (int i = 0; i < played.Pitches.Length; i++)
                Place(new(played.Pitches[i], seconds, strength * (seat.Voices > 1 && played.Pitches.Length > 2 ? 0.75 : 1),
                    played.Slurred || played.Grace != null),
                    start + i * seat.Strum * (1 + chance.Slip() * 0.3));
        }

        void Place(Note note, double at)
        {
            var heard = seat.Instrument.Play(note, chance);
            foreach (int place in places) Tone.Mix(sound, heard, Math.Max(0, place + Tone.Samples(at)));
        }
    }

    /// <summary>Waltz players reach the second beat a little early; it makes the bar swing instead of count.</summary>
    private double Lilt(double beat) => score.Beats == 3 && Math.Abs(beat % 3 - 1) < 0.01 ? 0.016 : 0;

    /// <summary>First beats carry weight, offbeats less; four bars make one breath that swells and settles.</summary>
    private double Stress(double beat)
    {
        double inBar = beat % score.Beats;
        double weight = inBar < 0.01 ? 1.07 : Math.Abs(inBar - Math.Round(inBar)) > 0.01 ? 0.9 : score.Beats == 4
            && Math.Abs(inBar - 2) < 0.01 ? 1.02 : 0.96;
        return weight * (0.95 + 0.09 * Math.Sin(Math.PI * (beat / score.Beats % 4) / 4));
    }
}
