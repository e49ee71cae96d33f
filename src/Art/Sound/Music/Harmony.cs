namespace Art.Sound.Music;

/// <summary>Names of notes and chords, and how a player's hand moves from one chord to the next.</summary>
internal static class Harmony
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10], ["maj7"] = [0, 4, 7, 11],
        ["6"] = [0, 4, 7, 9], ["m6"] = [0, 3, 7, 9], ["add9"] = [0, 2, 4, 7], ["m9"] = [0, 2, 3, 7], ["sus4"] = [0, 5, 7],
        ["sus2"] = [0, 2, 7],
        ["7sus4"] = [0, 5, 7, 10], ["dim"] = [0, 3, 6], ["dim7"] = [0, 3, 6, 9], ["m7b5"] = [0, 3, 6, 10], ["5"] = [0, 7],
        ["7b9"] = [1, 4, 7, 10],
    };

    /// <summary>"f#4" gives 66, "c" alone gives 0.</summary>
    public static int Pitch(string name)
    {
        int step = name[0] switch
        {
            'c' => 0,
            'd' => 2,
            'e' => 4,
            'f' => 5,
            'g' => 7,
            'a' => 9,
            'b' => 11,
            _ =>
            throw new FormatException($"\"{name}\" is no note.")
        };
        int at = 1;
        for (; at < name.Length && name[at] is '#' or 'b'; at++) step += name[at] == '#' ? 1 : -1;
        if (at == name.Length) return (step + 12) % 12;
        return int.TryParse(name[at..], out int octave) ? step + 12 * (octave + 1)
            : throw new FormatException($"\"{name}\" is no note.");
    }

    /// <summary>"Am7/G": root, kind, and the bass note if it isn't the root.</summary>
    public static Chord Parse(string name)
    {
        var halves = name.Split('/');
        int length = halves[0].Length > 1 && halves[0][1] is '#' or 'b' ? 2 : 1;
        int root = Pitch(halves[0][..length].ToLowerInvariant());
        if (!Kinds.TryGetValue(halves[0][length..],
            out var kind)) throw new FormatException($"\"{name}\" is no chord known here.");
        int bass = halves.Length > 1 ? Pitch(halves[1].ToLowerInvariant()) : root;
        return new(name, root, [.. kind.Select(step => (root + step) % 12)], bass);
    }

    /// <summary>
    /// Four voices within the player's reach, moving as little as possible from the last chord: common tones stay,
    /// the others step. Parallel fifths and octaves cost extra, and so does leaving out a tone that gives the chord its colour.
    /// </summary>
    public static int[] Voice(Chord chord, int[]? last, int low, int high, int voices = 4)
    {
        var tones = Enumerable.Range(low, high - low + 1).Where(pitch => chord.Tones.Contains(pitch % 12)).ToArray();
        int[] best = [];
        double least = double.MaxValue;
        foreach (var hand in Choose(tones, voices))
        {
            double cost = chord.Tones.Count(tone => hand.All(pitch => pitch % 12 != tone)) * 9;
            if (last == null) cost += Math.Abs(hand.Average() - (low + high) / 2.0);
            else
            {
                for (int i = 0; i < voices; i++) cost += Math.Abs(hand[i] - last[i]);
                for (int i = 0; i < voices; i++)
                    for (int k = i + 1; k < voices; k++)
                        if (hand[i] != last[i] && (hand[k] - hand[i]) % 12 is 0 or 7
                            && hand[k] - hand[i] == last[k] - last[i]) cost += 4;
                cost += Math.Abs(hand.Average() - (low + high) / 2.0) * 0.5;
            }
            // An octave and a half step grates whoever plays it.
            for (int i = 0; i < voices; i++)
                for (int k = i + 1; k < voices; k++)
                    if (hand[k] - hand[i] == 13) cost += 8;
            for (int i = 1; i < voices; i++)
                if (hand[i] - hand[i - 1] < 3) cost += hand[i] < 60 ? 5 : 2;
            // Close thirds turn to mud below the staff: the two lowest want a fourth or more between them.
            if (hand[0] < 54 && hand[1] - hand[0] < 5) cost += 6;
            if (cost < least) (least, best) = (cost, hand);
        }
        return best;
    }

    private static IEnumerable<int[]> Choose(int[] tones, int count, int from = 0)
    {
        if (count == 0) { yield return []; yield break; }
        for (int i = from; i <= tones.Length - count; i++)
            foreach (var rest in Choose(tones, count - 1, i + 1)) yield return [tones[i], .. rest];
    }
}
