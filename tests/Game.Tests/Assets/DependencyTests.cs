/*
 * Checks two ways to find what an asset needs: DependencyGraph, which reads a table of nodes, and
 * DependencyUtility, which walks an AssetList for a quest without starting downloads.
 */
namespace VIDA.Tests.Assets;

public class DependencyTests : GameTest
{
    [Fact]
    public void A_graph_completes_nodes_that_were_named_before_their_line()
    {
        var graph = new DependencyGraph();
        // Node a names b and c before either has a line. The line of b fills in its node later,
        // while c never gets one and keeps a null path. The line of two columns is skipped, and
        // FFFFFFFF is read as a signed number, -1.
        graph.LoadGraphFromMemory("head\na\tHero\tCH/hero\tb//c\t10\tFFFFFFFF\t17\nshort\tline\nb\tHat\tCH/hat\t\t2\t000000FF\t0");

        var hero = graph.FindNodeByName("Hero")!;
        Assert.Equal(["a", "b", "c"], graph.Nodes.Select(static node => node.UniqueID));
        Assert.Equal((-1, true, true, false), (hero.Hash, hero.IsRequired, hero.IsCompressed, hero.IsScene));
        Assert.Equal(["CH/hat", null], hero.Dependencies.Select(static node => node.Path));
        // A line with five columns isn't skipped like the one with two, but throws.
        Assert.Throws<FormatException>(() => graph.LoadGraphFromMemory("head\na\tHero\tCH/hero\t\t10"));
    }

    [Fact]
    public void What_a_walk_names_is_listed_with_all_it_needs_and_not_queued()
    {
        var list = new AssetList(1);
        var (field, stone, moss) = (Entry(1, "field"), Entry(2, "stone"), Entry(3, "moss"));
        (field.Dependencies, stone.AdditionalDependencies) = ([stone], [moss, field]);
        var utility = new DependencyUtility();
        utility.Initialize(list);

        var paths = utility.GetDependencies_Quest(new QuestParam { map = [new MapParam { mapSceneName = "field" }] });

        Assert.Equal(["field", "stone", "moss", "LocalMaps/field"], paths.Take(4));
        // Moss is already listed by the walk, so adding it again reports false.
        Assert.False(utility.AddExternalDependencies("moss"));
        Assert.False(AssetDownloader.HasRequests);

        AssetList.Item Entry(uint id, string path)
        {
            var item = list.AddItem(id);
            list.SetPath(item, path);
            return item;
        }
    }
}
