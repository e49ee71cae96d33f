namespace Art.Sound.Instruments;

/// <summary>
/// Blown, bowed and rubbed instruments: a row of partials over one shared phase. They get brighter as they get
/// louder, drift a little, and carry some breath: those three keep them from sounding like an organ stop.
/// </summary>
internal sealed class HeldTone : Instrument
{
    /// <summary>Loudness of partial 1, 2, 3 … of a note.</summary>
    public required Func<double, int, double> Partial { get; init; }

    public double Attack { get; init; } = 0.05;
    public double Release { get; init; } = 0.08;

    /// <summary>Vibrato in cents. It comes in late, on held notes only.</summary>
    public double Vibrato { get; init; } = 5;

    /// <summary>Loudness of breath or bow hair beside the tone.</summary>
    public double Breath { get; init; } = 0.02;

    /// <summary>How many play together, each slightly apart in pitch and time.</summary>
    public int Players { get; init; } = 1;

    /// <summary>How strongly high partials fall away in soft notes.</summary>
    public double Shading { get; init; } = 0.12;

    /// <summary>Above this frequency partials fall off steeply, whatever the note.</summary>
    public double Treble { get; init; } = 2200;

    private const int Step = 32, MostPartials = 28;

    public override float[] Play(Note note, Chance chance)
    {
        var sound = new float[Tone.Samples(note.Seconds + Release * 2.5)];
        for (int player = 0; player < Players; player++)
            AddPlayer(sound, note, Players == 1 ? 0 : (player - (Players - 1) / 2.0) * 5, chance);
        return sound;
    }

    private void AddPlayer(float[] sound, Note note, double cents, Chance chance)
    {
        int partials = Math.Clamp((int)(9000 / note.Hertz), 2, MostPartials);
        var level = new double[partials];
        var slope = new double[partials];
        var wander = new double[partials];
        var color = Enumerable.Range(1, partials)
            .Select(number => Partial(note.Pitch, number) / (1 + Math.Pow(note.Hertz * number / Treble, 2.4)) / Players)
                .ToArray();
        double attack = (note.Slurred ? 0.022 : Attack) * (1.1 - 0.3 * note.Strength) * (1 + chance.Slip() * 0.15);
        double rate = 4.7 + chance.Slip() * 0.4, phase = chance.Next(), vibrato = chance.Next() * 6, drift = 0;
        var breath = Filter.Band(Math.Clamp(note.Hertz * 3, 900, 3200), 0.8);

        for (int start = 0; start < sound.Length; start += Step)
        {
            double time = start / (double)Tone.Rate;
            double loud = Loudness(time + Step / (double)Tone.Rate, note.Seconds, attack);
            double blow = loud * note.Strength;
            for (int i = 0; i < partials; i++)
            {
                wander[i] += (chance.Noise() * 2.4 - wander[i]) * 0.004;
                double shade = Math.Exp(-Shading * i * (1.25 - blow));
                double target = color[i] * blow * shade * (1 + wander[i]);
                slope[i] = (target - level[i]) / Step;
            }

            // Pitch: a slow drift, and a vibrato that grows after a third of a second.
            drift += (chance.Noise() * 55 - drift) * 0.003;
            double depth = Vibrato * Math.Clamp((time - 0.3) / 0.5, 0, 1);
            double bend = cents + drift + depth * Math.Sin(vibrato += 2 * Math.PI * rate * Step / Tone.Rate);
            double turn = note.Hertz * Math.Pow(2, bend / 1200) / Tone.Rate;

            for (int i = start; i < Math.Min(start + Step, sound.Length); i++)
            {
                phase += turn;
                if (phase >= 1) phase--;
                // Each partial's sine follows from the two before it, so one sine and cosine serve them all.
                var (now, cos) = Math.SinCos(2 * Math.PI * phase);
                double before = 0, sum = 0;
                for (int k = 0; k < partials; k++)
                {
                    level[k] += slope[k];
                    sum += level[k] * now;
                    (before, now) = (now, 2 * cos * now - before);
                }
                double air = breath.Next(chance.Noise()) * Breath * blow * (1.3 + sum);
                sound[i] += (float)(sum + air / Players);
            }
        }
    }

    private double Loudness(double time, double held, double attack)
    {
        if (time >= held + Release * 2) return 0;
        double rise = time < attack ? 0.5 - 0.5 * Math.Cos(Math.PI * time / attack) : 1;
        // Notes swell and settle: a flat top sounds like a machine.
        double shape = 0.86 + 0.14 * Math.Sin(Math.PI * Math.Min(1, time / Math.Max(held, 0.3)));
        double fall = time < held ? 1 : 0.5 + 0.5 * Math.Cos(Math.PI * (time - held) / (Release * 2));
        return rise * shape * fall;
    }
}
