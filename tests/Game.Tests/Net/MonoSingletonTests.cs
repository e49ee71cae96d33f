using Jx;

namespace VIDA.Tests.Net;

public class MonoSingletonTests : GameTest
{
    private static readonly List<string> Seen = [];

    public MonoSingletonTests() => Seen.Clear();

    [Fact]
    public void A_manager_is_made_on_first_use_and_a_second_one_removes_itself()
    {
        Assert.Null(Manager.GetInstanceIfInitialized());
        var first = Manager.Instance;
        var second = new GameObject("Other", typeof(Manager));
        Frame(2);

        Assert.Equal(("Manager", first), (first.GameObject.Name, Manager.Instance));
        Assert.Null(second.Get<Manager>());
        Assert.Equal(["Initialize", "Release"], Seen);
    }

    [Fact]
    public void None_is_made_once_the_program_ends()
    {
        Assert.NotNull(Ending.Instance);
        Application.Quit();
        Frame();

        Assert.Null(Ending.Instance);
        Assert.Contains(Errors, static line => line.Contains("mDestroyedBySystem is set"));
    }

    private sealed class Manager : MonoSingleton<Manager>
    {
        protected override void Initialize() => Seen.Add("Initialize");
        protected override void Release() => Seen.Add("Release");
    }

    private sealed class Ending : MonoSingleton<Ending>;
}
