using Content.Checks;
using Content.Checks.LooseEnds;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Content.Tests;

public sealed class ContentTests
{
    private static readonly Report Loading = new();
    private static readonly Lazy<BakedContent> Baked = new(static () => new BakedContent(Loading).Load());

    [Fact]
    public void The_content_is_sound()
    {
        IContentCheck.RunAll(Baked.Value, Loading);
        Assert.Empty(Loading.Errors);
    }

    /// <summary>Windows leaves out files whose paths exceed 259 signs, and players unpack the game deep in folders of their own.</summary>
    [Fact]
    public void No_file_has_a_long_path() =>
        Assert.DoesNotContain(Directory.EnumerateFiles(Paths.Data, "*", SearchOption.AllDirectories), static file => file.Length - Paths.Data.Length > 110);

    [Fact]
    public void Whatever_hangs_loose_is_listed()
    {
        var loose = LooseEndSearch.Run(Baked.Value);
        // Two people may have mended the same thing: that is no mistake, so "./test" only tells of it.
        File.WriteAllLines(Path.Combine(Paths.Data, "..", "mended.txt"), LooseEndSearch.Known.Outdated(loose).Select(static end => $"{end.Feature}: {end.Text}"));
        Assert.Empty(LooseEndSearch.Known.Missing(loose));
        Assert.Empty(LooseEndSearch.Known.Unexplained);
    }
}
