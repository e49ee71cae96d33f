using Content.Checks;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Content.Tests;

public sealed class ContentTests
{
    [Fact]
    public void The_content_is_sound() => Assert.Empty(IContentCheck.RunAll().Errors);
}
