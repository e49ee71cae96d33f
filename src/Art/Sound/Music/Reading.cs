namespace Art.Sound.Music;

/// <summary>
/// One thing a player does: when and for how long (in beats), which pitches, and which share of its time it is
/// really held: short notes about half, and a little less than all before a breath.
/// </summary>
internal sealed record Played(double Beat, double Beats, int[] Pitches, double Strength, double Held, bool Slurred, int? Grace,
    Chord Chord);

/// <summary>Turns the words of a score into things to play. Chord words ("x", "1" to "9", "b", "f") become pitches here.</summary>
internal static class Reading
{
    public static List<Played> Read(IEnumerable<Section> sections, Seat seat, int beatsInBar)
    {
        var played = new List<Played>();
        int[]? hand = null;
        int bass = seat.BassAround, sectionBeat = 0;
        foreach (var section in sections)
        {
            var hands = new List<(double Beat, Chord Chord, int[] Hand, int Bass)>();
            foreach (var (beat, chord) in section.Chords)
            {
                if (!seat.IsDrum) hand = Harmony.Voice(chord, hand, seat.HandLow, seat.HandHigh, seat.Voices);
                bass = NearestBass(chord.Bass, bass, seat.BassAround);
                hands.Add((beat, chord, hand ?? [], bass));
            }
            if (section.Lines.TryGetValue(seat.Name, out var line)) AddLine(played, section, line, seat, hands, sectionBeat,
                beatsInBar);
            sectionBeat += section.Bars * beatsInBar;
        }
        return played;
    }

    private static void AddLine(List<Played> played, Section section, Line line, Seat seat,
        List<(double Beat, Chord Chord, int[] Hand, int Bass)> hands, int start, int beatsInBar)
    {
        bool sounding = false;
        for (int bar = 0; bar < section.Bars; bar++)
        {
            var words = line.Bars[bar % line.Bars.Length];
            double length = beatsInBar / (double)words.Length;
            for (int i = 0; i < words.Length; i++)
            {
                double beat = bar * beatsInBar + i * length;
                string word = words[i];
                if (word == ".") sounding = false;
                else if (word == "-" && sounding) played[^1] = played[^1] with { Beats = played[^1].Beats + length };
                else if (word != "-")
                {
                    var (_, chord, hand, bass) = hands.Last(change => change.Beat <= beat + 0.001);
                    double along = beat / (section.Bars * beatsInBar);
                    double strength = line.Start + (line.End - line.Start) * along;
                    if (word.Contains('!')) strength = Math.Min(1, strength * 1.25);
                    var (pitches, grace) = Pitches(word.TrimEnd('!', '\'', ','), seat, hand, bass, chord);
                    bool joined = sounding && played[^1].Held == 1 && !played[^1].Pitches.SequenceEqual(pitches);
                    played.Add(new(start + beat, length, pitches, strength, word.Contains('\'') ? 0.45 : word.Contains(',')
                        ? 0.86 : 1, joined, grace, chord));
                    sounding = true;
                }
            }
        }
    }

    private static (int[] Pitches, int? Grace) Pitches(string word, Seat seat, int[] hand, int bass, Chord chord)
    {
        if (seat.IsDrum) return ([word switch { "o" => 0, "x" => 1, "X" => 2, "~" => 3, _ =>
            throw new FormatException($"\"{word}\" is no stroke.") }], null);
        if (word == "x") return (hand, null);
        int? grace = null;
        if (word.Split('/') is [var small, var main]) (grace, word) = (Harmony.Pitch(small), main);
        return ([.. word.Split('+').Select(One)], grace);

        int One(string name) => name switch
        {
            "b" => bass,
            "u" => bass + 12,
            "f" => NearestBass(Fifth(chord), bass, seat.BassAround),
            [>= '1' and <= '9'] => Climb(hand, chord, name[0] - '1'),
            _ => Harmony.Pitch(name),
        };
    }

    /// <summary>Counts up through the hand's notes and, above them, through the chord's next ones.</summary>
    private static int Climb(int[] hand, Chord chord, int steps)
    {
        if (steps < hand.Length) return hand[steps];
        int pitch = hand[^1];
        for (int i = hand.Length; i <= steps; i++)
            do pitch++; while (!chord.Tones.Contains(pitch % 12));
        return pitch;
    }

    /// <summary>The chord's fifth, or its root when the fifth already lies in the bass.</summary>
    private static int Fifth(Chord chord)
    {
        int fifth = chord.Tones.FirstOrDefault(tone => (tone - chord.Root + 12) % 12 is 6 or 7, chord.Root);
        return fifth == chord.Bass ? chord.Root : fifth;
    }

    /// <summary>The bass takes the shorter way, but keeps coming home to its comfortable middle.</summary>
    private static int NearestBass(int tone, int last, int around) =>
        Enumerable.Range(around - 6, 16).Where(pitch => pitch % 12 == tone)
            .MinBy(pitch => Math.Abs(pitch - last) + Math.Abs(pitch - around) * 0.9);
}
