namespace Art.Sound.Mixing;

/// <summary>
/// The room the band sits in. Every seat has its own first echoes from the six walls, computed from where
/// it stands; the long tail is common to all. The ear reads the place of a player from the former.
/// </summary>
internal sealed class Room(double tailSeconds, double tailLevel, double brightness)
{
    public static readonly Room Parlour = new(0.95, 0.20, 5200);
    public static readonly Room Courtyard = new(1.5, 0.24, 5600);
    public static readonly Room Kiln = new(3.0, 0.40, 3400);

    public static Room Named(string name) => name switch
    {
        "parlour" => Parlour,
        "courtyard" => Courtyard,
        "kiln" => Kiln,
        _ => throw new FormatException($"There is no room called \"{name}\"."),
    };

    public double TailSeconds => tailSeconds;

    private const double Width = 8, Depth = 6.5, Height = 3.4, Speed = 343;
    private const double ListenerX = Width / 2, ListenerY = 1.3, EarHeight = 1.4;

    /// <summary>Seats one player. Side runs from −1 (left) to 1 (right), distance from 0 (near) to 1.</summary>
    public void Seat(float[] player, double side, double distance, Stereo direct, float[] tailInput)
    {
        double x = ListenerX + side * 2.6, y = ListenerY + 1.6 + distance * 2.4, z = 1.1;
        double near = Path(x, y, z);
        AddPath(player, x, y, z, near, 1, direct);

        // A wall echoes like a second player behind it. Plaster swallows some treble.
        var dull = Filter.LowPass(4200, 0.5).Run((float[])player.Clone());
        AddPath(dull, -x, y, z, near, 0.62, direct);
        AddPath(dull, 2 * Width - x, y, z, near, 0.62, direct);
        AddPath(dull, x, 2 * Depth - y, z, near, 0.55, direct);
        AddPath(dull, x, -y, z, near, 0.4, direct);
        AddPath(dull, x, y, -z, near, 0.3, direct);
        AddPath(dull, x, y, 2 * Height - z, near, 0.5, direct);
        Tone.Mix(tailInput, player, Tone.Samples(0.014), 0.75 + distance * 0.5);
    }

    private static double Path(double x, double y, double z) =>
        Math.Sqrt(Math.Pow(x - ListenerX, 2) + Math.Pow(y - ListenerY, 2) + Math.Pow(z - EarHeight, 2));

    private static void AddPath(float[] sound, double x, double y, double z, double near, double level, Stereo target)
    {
        double length = Path(x, y, z);
        int late = Tone.Samples((length - near) / Speed);
        double turn = (Math.Clamp((x - ListenerX) / length, -1, 1) * 0.85 + 1) * Math.PI / 4;
        double gain = level * near / length * 1.41;
        Tone.Mix(target.Left, sound, late, gain * Math.Cos(turn));
        Tone.Mix(target.Right, sound, late, gain * Math.Sin(turn));
    }

    // Lengths without common factors, so that no echo falls on another.
    private static readonly int[] Lines = [1433, 1601, 1867, 2053, 2251, 2399, 2617, 2797];

    /// <summary>The tail: eight echoes that feed each other through a fixed mixture, losing treble on the way.</summary>
    public void AddTail(float[] input, Stereo target)
    {
        var line = Lines.Select(length => new float[length]).ToArray();
        var at = new int[8];
        var dull = new double[8];
        var heard = new double[8];
        var loss = Lines.Select(length => Math.Pow(10, -3.0 * length / Tone.Rate / tailSeconds)).ToArray();
        double keep = Math.Exp(-2 * Math.PI * brightness / Tone.Rate);
        var rumble = Filter.HighPass(160);
        for (int i = 0; i < target.Length; i++)
        {
            double fed = i < input.Length ? rumble.Next(input[i]) : 0, sum = 0;
            for (int k = 0; k < 8; k++)
            {
                dull[k] = line[k][at[k]] * (1 - keep) + dull[k] * keep;
                heard[k] = dull[k] * loss[k];
                sum += heard[k];
            }
            for (int k = 0; k < 8; k++)
            {
                // Householder mixture: each line hears all others, and no energy is made or lost.
                line[k][at[k]] = (float)(heard[k] - sum / 4 + (k % 2 == 0 ? fed : -fed) * 0.35);
                if (++at[k] == Lines[k]) at[k] = 0;
            }
            target.Left[i] += (float)(tailLevel * (heard[0] + heard[2] - heard[5] + heard[7]));
            target.Right[i] += (float)(tailLevel * (heard[1] - heard[3] + heard[4] - heard[6]));
        }
    }
}
