namespace Art.Tests;

public class FigureTests
{
    // It stands where jobs do, but its wearers keep the stance of their job.
    private const string Costume = "fair";

    private static readonly string[][] People =
        [.. File.ReadLines(Path.Combine(Paths.Data, "Resources/Data/CHDB.txt")).Select(static line => line.Split('\t'))];

    private static IEnumerable<string> Bodies => People.Skip(1).Select(static row => row[2]).Distinct();

    [Fact]
    public void Everything_named_in_the_table_of_figures_is_there()
    {
        string[] tools = [.. File.ReadLines(Path.Combine(Paths.Data, "Resources/Equipments/sets.tsv")).Select(static line => line.Split('\t')[0])];
        Assert.NotEmpty(People.Skip(1));
        (string Folder, int Column)[] parts = [("CH/BODY/", 2), ("CH/HEAD/", 5), ("CH/HEADOPT/", 6), ("CH/HAIR/", 7)];
        foreach (string[] row in People.Skip(1))
        {
            foreach (var (folder, column) in parts)
                if (row[column] != "") Assert.True(Resources.Load<Mesh>(folder + row[column]).Exists(), folder + row[column]);
            if (row[1] != Costume) Assert.True(Resources.Load<AnimationClip>($"CHM/{row[10]}_{row[1]}_idlefield0").Exists(), row[0] + " can't stand as " + row[1]);
            Assert.True(Resources.Load<AnimationClip>($"CHM/{row[10]}_cmn_damage0").Exists(), row[0]);
            if (row[12] != "") Assert.Contains(row[12], tools);
        }
    }

    [Fact]
    public void Figures_stand_on_the_ground()
    {
        foreach (string body in Bodies)
        {
            float lowest = Resources.Load<Mesh>("CH/BODY/" + body)!.Bounds.Min.Y;
            bool floats = body is "Creatures/dazzler" or "Creatures/prima" or "Creatures/snuffer" or "Creatures/nightcap" or "Creatures/gem";
            Assert.True(floats ? lowest > 0 : lowest is > -0.03f and < 0.03f, $"{body} stands {lowest} above the ground.");
        }
    }

    [Fact]
    public void Loops_end_where_they_begin()
    {
        int loops = 0;
        foreach (string file in Directory.GetFiles(Path.Combine(Paths.Data, "Resources/CHM"), "*.clip"))
        {
            var clip = Resources.Load<AnimationClip>("CHM/" + Path.GetFileNameWithoutExtension(file))!;
            if (clip.Wrap != WrapMode.Loop) continue;
            loops++;
            float[] first = new float[4], last = new float[4];
            foreach (var track in clip.Tracks)
            {
                track.Evaluate(0, first);
                track.Evaluate(clip.Length, last);
                // A turn and its negative are the same.
                float away = MathF.Min(Away(first, last, 1), Away(first, last, -1));
                Assert.True(away < 0.01f, $"{clip.Name}: {track.Path} jumps by {away}.");
            }
        }
        Assert.True(loops > 100);
    }

    private static float Away(float[] a, float[] b, float sign) => a.Zip(b, (x, y) => MathF.Abs(x - sign * y)).Max();
}
