using System.Diagnostics;

namespace Visits.Tests;

/// <summary>Plays every script of src/Content/Visits without a window. Each has a process of its own, so that several run side by side.</summary>
public abstract class VisitTests
{
    private const int Lanes = 3;
    private static readonly TimeSpan Longest = TimeSpan.FromMinutes(8);

    private static TheoryData<string> In(int lane) => [.. Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Visits"))
        .Order(StringComparer.Ordinal).Where((_, i) => i % Lanes == lane).Select(static file => Path.GetFileNameWithoutExtension(file))];

    private static async Task Play(string visit)
    {
        string program = Path.Combine(AppContext.BaseDirectory, "Tessaril.dll");
        using var game = Process.Start(new ProcessStartInfo("dotnet", [program, "visit", visit]) { RedirectStandardError = true })!;
        using var limit = new CancellationTokenSource(Longest);
        await using var end = limit.Token.Register(game.Kill);
        string complaint = await game.StandardError.ReadToEndAsync();
        await game.WaitForExitAsync();
        Assert.True(game.ExitCode == 0, complaint);
    }

    public sealed class First
    {
        public static TheoryData<string> Scripts => In(0);

        [Theory, MemberData(nameof(Scripts))]
        public Task Reaches_its_end(string visit) => Play(visit);
    }

    public sealed class Second
    {
        public static TheoryData<string> Scripts => In(1);

        [Theory, MemberData(nameof(Scripts))]
        public Task Reaches_its_end(string visit) => Play(visit);
    }

    public sealed class Third
    {
        public static TheoryData<string> Scripts => In(2);

        [Theory, MemberData(nameof(Scripts))]
        public Task Reaches_its_end(string visit) => Play(visit);
    }
}
