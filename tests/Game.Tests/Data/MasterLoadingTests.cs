/*
 * Runs the flow nodes that load master data and report changes to it. The data path leads to a
 * folder that doesn't exist, so a load that does start must fail, and the tests check that the
 * flow goes on regardless. Recorder notes the pins that fire.
 */
namespace VIDA.Tests.Data;

public sealed class MasterLoadingTests : GameTest
{
    private readonly string data = Paths.Data;

    public MasterLoadingTests()
    {
        Recorder.Seen.Clear();
        Paths.Data = Path.Combine(Paths.Persistent, "no-such-folder");
    }

    public override void Dispose()
    {
        Paths.Data = data;
        base.Dispose();
    }

    [Fact]
    public void Nothing_is_loaded_unless_settings_name_a_source()
    {
        // With no source chosen the node still fires its pin, or the flow would stop here.
        Graphs.Node<FlowNode_LoadMasterParam>(100).Activate(0);

        Assert.Equal(["100:1"], Recorder.Seen);
        Assert.False(GameManager.Instance.MasterParam.Loaded);
    }

    [Fact]
    public void A_load_that_fails_ends_lets_the_player_go_on_and_leaves_a_message()
    {
        GameUtility.Config_UseLocalData.Value = true;
        var node = Graphs.Node<FlowNode_LoadMasterParam>(100);

        node.Activate(0);
        // A second start during the load must not make the pin fire twice.
        node.Activate(0);
        Assert.True(CriticalSection.IsActive);
        for (int i = 0; i < 20_000 && Recorder.Seen.Count == 0; i++) // a thread of its own loads, and a busy machine lets it wait
        {
            Thread.Sleep(1);
            // The thread's result is taken up in a frame, so sleeping alone wouldn't end the wait.
            Frame();
        }

        Assert.Equal(["100:1"], Recorder.Seen);
        Assert.False(CriticalSection.IsActive);
        Assert.Contains("MASTER_DATA_OTHER_ERROR", GameManager.Instance.MasterDataLoadErrorMessage);
    }

    [Fact]
    public void Only_changed_data_is_reported_and_the_digests_are_forgotten()
    {
        GameManager.Instance.InitAlterHash("abc", "def");

        Graphs.Node<FlowNode_SendAlterMaster>(10).Activate(0);

        Assert.Equal(["10:1"], Recorder.Seen);
        // DigestHash is cleared once reported, while QuestDigestHash keeps its value.
        Assert.Equal((null, "def"), (GameManager.Instance.DigestHash, GameManager.Instance.QuestDigestHash));
    }
}
