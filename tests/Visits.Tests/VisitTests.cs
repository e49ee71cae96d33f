namespace Visits.Tests;

/// <summary>Plays every script of src/Content/Visits without a window, in a few games side by side.</summary>
public abstract class VisitTests(Guest guest)
{
    private const int Lanes = 4;

    private static TheoryData<string> In(int lane) => [.. Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Visits"))
        .Order(StringComparer.Ordinal).Where((_, i) => i % Lanes == lane).Select(static file => Path.GetFileNameWithoutExtension(file))];

    private void Play(string visit)
    {
        string complaint = guest.Play(visit, out bool arrived);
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
}
