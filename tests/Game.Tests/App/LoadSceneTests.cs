/*
 * Writes a tiny scene to a temporary data folder and has FlowNode_LoadScene load it, watching the
 * order of its outputs, the critical section and the scene's life until it is unloaded. The
 * constructor wires the node to listeners that put their names into the events list. Dispose
 * clears the static listeners that the tests leave behind.
 */
namespace VIDA.Tests.App;

public sealed class LoadSceneTests : GameTest
{
    private readonly string installed = Paths.Data;
    private readonly FlowNode_LoadScene node;
    private readonly List<string> events = [];

    public LoadSceneTests()
    {
        Paths.Data = Directory.CreateTempSubdirectory("tessaril").FullName;
        Directory.CreateDirectory(Paths.Data + "/Resources/Scenes");
        Application.IsPlaying = false;
        File.WriteAllBytes(Paths.Data + "/Resources/Scenes/Town.scene", ObjectFileWriter.Write([new GameObject("town", typeof(SceneRoot))], Assert.Fail));
        Application.IsPlaying = true;
        node = new GameObject("host").Add<FlowNode_LoadScene>();
        foreach (var (pin, name) in new[] { (20, "started"), (1, "finished") })
        {
            var listener = node.GameObject.Add<FlowNode_TriggerButtonEvent>();
            listener.EventName = name;
            // Pin 20 leads to the "started" listener and pin 1 to "finished". Both enter at pin
            // 100, which raises the button event that adds the name.
            node.OutputLinks = [.. node.OutputLinks, new() { Dest = listener, SrcPinID = pin, DestPinID = 100 }];
            ButtonEvent.AddListener(name, (_, _) => events.Add(name));
        }
    }

    public override void Dispose()
    {
        ButtonEvent.Reset();
        SceneAwakeObserver.ClearListeners();
        base.Dispose();
        // The folder is found through Paths.Data, so the old path can only be put back after this.
        Directory.Delete(Paths.Data, recursive: true);
        Paths.Data = installed;
    }

    [Fact]
    public void A_scene_comes_no_earlier_than_asked_and_buttons_rest_until_then()
    {
        GameObject? root = null;
        SceneAwakeObserver.AddListener(o => root = o);
        (node.SceneName, node.WaitTime) = ("Town", 1);

        node.Activate(100);
        // The second activation must change nothing, since each event is expected once.
        node.Activate(100);
        Frame(8);
        Assert.Null(root);
        Assert.True(CriticalSection.IsActive);
        // The loop ends as soon as both events are in; the limit turns a load that never finishes
        // into a failed check instead of a hang.
        for (int i = 0; i < 5000 && events.Count < 2; i++)
        {
            Frame();
            Thread.Sleep(1); // the file is read beside the game
        }

        Assert.Equal("town", root!.Name);
        Assert.Equal(["started", "finished"], events);
        Assert.False(CriticalSection.IsActive);
        AssetManager.UnloadScene("Town", force: false);
        Frame();
        Assert.False(root.Exists());
    }

    [Fact]
    public void Without_a_name_nothing_begins()
    {
        node.Activate(100);

        Assert.Contains("No Scene to load", Assert.Single(Errors));
        Assert.Empty(events);
        Assert.False(CriticalSection.IsActive);
    }
}
