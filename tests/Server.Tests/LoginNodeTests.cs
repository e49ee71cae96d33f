namespace Server.Tests;

/// <summary>The screens' own way in: from a device without a player to one with a crew and missions under way.</summary>
public class LoginNodeTests : ClientTest
{
    private readonly List<int> fired = [];
    private readonly VIDA.Network.EConnectMode mode = VIDA.Network.Mode;

    public LoginNodeTests() => VIDA.Network.Mode = VIDA.Network.EConnectMode.Online;

    public override void Dispose()
    {
        VIDA.Network.Mode = mode;
        base.Dispose();
    }

    [Fact]
    public void A_player_is_made_named_and_signed_in()
    {
        Boot();
        GameManager.Instance.ReloadMasterDataWithLanguage("english", new GameManager.MasterDataInBinary().Load(serialized: true, encrypted: false));

        Assert.Equal(1, Run<FlowNode_Login>(10, 1, 2, 3, 4)); // nobody is here yet
        Ask("playnew", "\"permanent_id\":\"x\"");
        Assert.Equal(2, Run<FlowNode_Login>(10, 1, 2, 3, 4)); // somebody without a name
        Ask(new ReqSetName("The \"Tiler\"", null!));
        Assert.Equal(3, Run<FlowNode_Login>(10, 1, 2, 3, 4));

        var player = GameManager.Instance.Player;
        Assert.Equal(("The \"Tiler\"", 10000, 4), (player.Name, player.Gold, player.Units!.Count));
        Assert.Equal("UN_V2_RENN", player.GetPartyCurrent().ToUnits()[0]!.UnitParam.iname);
        Assert.Equal(10, player.GetItemAmount("IT_KILN_TICKET"));

        Assert.Equal(10, Run<FlowNode_ReqLoginPack>(1, 10, 10007, 10002));
        var greeting = GameManager.Instance.MasterParam.GetTrophy("MS_DAILY_LOGIN")!;
        Assert.True(player.TrophyData.GetTrophyCounter(greeting).IsCompleted);
    }

    /// <summary>Activates a node and waits for one of its outputs.</summary>
    private int Run<T>(int input, params int[] outputs) where T : FlowNode
    {
        var o = new GameObject(typeof(T).Name);
        var node = o.Add<T>();
        var end = o.Add<End>();
        end.Fired = fired;
        node.OutputLinks = [.. outputs.Select(pin => new FlowNode.Link { SrcPinID = pin, Dest = end, DestPinID = pin })];
        fired.Clear();
        node.Activate(input);
        Until(() => fired.Count > 0);
        return Assert.Single(fired);
    }

    public sealed class End : FlowNode
    {
        public List<int> Fired = [];

        public override void OnActivate(int pinID) => Fired.Add(pinID);
    }
}
