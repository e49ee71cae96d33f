using Content.Tool;
using VIDA;

namespace Content.Tests;

public sealed class BakerTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("tessaril").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Authored_things_become_files_once_and_go_with_their_author()
    {
        File.WriteAllText(folder + "/list", "Old.tree\n");
        File.WriteAllText(folder + "/Old.tree", "");

        var (first, again) = (Bake(), Bake());

        string[] files = File.ReadAllLines(folder + "/list");
        Assert.Equal((files.Length, 0), (first.Written, again.Written));
        Assert.Superset(new HashSet<string>(["Facts/One.asset", "Facts/Two.asset", "Note.txt", "Top.tree"]), files.ToHashSet());
        Assert.False(File.Exists(folder + "/Old.tree"));
    }

    [Fact]
    public void Mistakes_of_authors_are_named()
    {
        var problems = string.Join('\n', Bake().Problems);

        Assert.Contains("top (Sign) has a value in Passing, which is not stored", problems);
        Assert.Contains("top (Sign).Other refers to stranger", problems);
        Assert.Contains("top (FlowNode_SetName) leads nowhere from 2 (", problems);
        Assert.DoesNotContain("3 (Rename)", problems);
        Assert.Contains("BakerTests.Failing: System.InvalidOperationException: no idea", problems);
        Assert.Contains("\nFoes, line 3: LATE is nobody.", '\n' + problems);
    }

    private Baker Bake()
    {
        var baker = new Baker(folder);
        baker.Bake(typeof(BakerTests).Assembly);
        baker.Finish(folder + "/list");
        return baker;
    }

    [Tree("Top")]
    private static GameObject Top()
    {
        var top = new GameObject("top").Add<Sign>();
        top.Passing = 3;
        top.Other = new GameObject("stranger");
        top.Node<FlowNode_SetName>().Ignores(3).Link(1, top.Message("Done"), 10);
        return top!;
    }

    [Data("Facts")]
    private static IEnumerable<(string, DataAsset)> Facts() => [("One", new Fact { Text = "1" }), ("Two", new Fact())];

    [File("Note.txt")]
    private static string Note() => "hello";

    [Tree("Failing")]
    private static GameObject Failing() => throw new InvalidOperationException("no idea");

    // Runs only when its files are asked for.
    [File("Late")]
    private static IEnumerable<(string, byte[])> Late()
    {
        yield return ("One", []);
        throw new InvalidDataException("Foes, line 3: LATE is nobody.");
    }

    private sealed class Sign : Component
    {
        public GameObject? Other;
        [NonSerialized] public int Passing;
    }

    private sealed class Fact : DataAsset
    {
        public string Text = "";
    }
}
