namespace VIDA.Tests;

public sealed class ScenarioTests : GameTest
{
    public static TheoryData<string> All => [.. Directory.GetFiles(Scenarios, "*.txt", SearchOption.AllDirectories)
        .Select(static file => Path.ChangeExtension(Path.GetRelativePath(Scenarios, file), null)).Order()];

    private static string Scenarios => Path.Combine(ScenarioWorld.Folder, "Scenarios");

    [Theory]
    [MemberData(nameof(All))]
    public void A_scenario_goes_as_written_and_alike_when_played_again(string name)
    {
        var world = new ScenarioWorld();
        var scenario = new Scenario(File.ReadAllText(Path.Combine(Scenarios, name + ".txt")), world);
        world.Load();
        using var play = new ScenarioPlay(scenario.Start());
        foreach (var step in scenario.Steps) step.Run(() => play.Take(step.Words));
        Assert.Null(play.Battle.Recording?.Replay());
        Assert.Empty(Errors);
    }
}
