/*
 * Shares the scripts out over six lanes by their line counts and plays each lane in a nested class
 * of its own. xUnit runs these classes in parallel but the cases within one in turn, which suits a
 * Guest that talks to one game at a time. The class fixture hands the same Guest to every case of
 * a class.
 */
namespace Visits.Tests;

/// <summary>Plays every script of src/Content/Visits without a window, in a few games side by side.</summary>
public abstract class VisitTests(Guest guest)
{
    /// <summary>The first hour is played in each language.</summary>
    private static readonly string[] Translated = ["Guide french", "Guide german", "Guide spanish"];

    /// <summary>
    /// Must stay below Translated: static fields are set in textual order, and ShareOut reads that
    /// one.
    /// </summary>
    private static readonly List<(string Visit, int Steps)>[] Lanes = ShareOut();

    private static TheoryData<string> In(int lane) => [.. Lanes[lane].Select(static one => one.Visit)];

    /// <summary>The longest first, each to whoever has least to do.</summary>
    private static List<(string, int)>[] ShareOut()
    {
        var lanes = Enumerable.Range(0, 6).Select(static _ => new List<(string Visit, int Steps)>()).ToArray();
        // A translated visit counts as many steps as its plain one, so Guide yields four entries
        // of equal length. Sorting by name first settles ties, as the later sort is stable, and
        // keeps the lanes the same from run to run. With steps 90, 80, 70, 60, 50, 40 and 30, the
        // first six fill a lane each and the 30 joins the 40.
        foreach (var one in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Visits")).Order(StringComparer.Ordinal)
            .Select(static file => (Visit: Path.GetFileNameWithoutExtension(file), Steps: File.ReadLines(file).Count()))
            .SelectMany(static one => Translated.Where(name => name.StartsWith(one.Visit + " ", StringComparison.Ordinal)).Select(name => one with { Visit = name }).Prepend(one)).OrderByDescending(static one => one.Item2))
            lanes.MinBy(static lane => lane.Sum(static one => one.Steps))!.Add(one);
        return lanes;
    }

    private void Play(string visit)
    {
        string complaint = guest.Play(visit, out bool arrived);
        // The complaint serves as the failure message, so the report shows what the game wrote.
        Assert.True(arrived, complaint);
    }

    public sealed class First(Guest guest) : VisitTests(guest), IClassFixture<Guest>
    {
        public static TheoryData<string> Scripts => In(0);

        [Theory, MemberData(nameof(Scripts))]
        public void Reaches_its_end(string visit) => Play(visit);
    }

    public sealed class Second(Guest guest) : VisitTests(guest), IClassFixture<Guest>
    {
        public static TheoryData<string> Scripts => In(1);

        [Theory, MemberData(nameof(Scripts))]
        public void Reaches_its_end(string visit) => Play(visit);
    }

    public sealed class Third(Guest guest) : VisitTests(guest), IClassFixture<Guest>
    {
        public static TheoryData<string> Scripts => In(2);

        [Theory, MemberData(nameof(Scripts))]
        public void Reaches_its_end(string visit) => Play(visit);
    }

    public sealed class Fourth(Guest guest) : VisitTests(guest), IClassFixture<Guest>
    {
        public static TheoryData<string> Scripts => In(3);

        [Theory, MemberData(nameof(Scripts))]
        public void Reaches_its_end(string visit) => Play(visit);
    }

    public sealed class Fifth(Guest guest) : VisitTests(guest), IClassFixture<Guest>
    {
        public static TheoryData<string> Scripts => In(4);

        [Theory, MemberData(nameof(Scripts))]
        public void Reaches_its_end(string visit) => Play(visit);
    }

    public sealed class Sixth(Guest guest) : VisitTests(guest), IClassFixture<Guest>
    {
        public static TheoryData<string> Scripts => In(5);

        [Theory, MemberData(nameof(Scripts))]
        public void Reaches_its_end(string visit) => Play(visit);
    }
}
