using Vrn.App;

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
        SocialLogin.Service = new SocialLogin();
        base.Dispose();
    }

    [Fact]
    public void A_player_is_made_named_and_signed_in()
    {
        Boot();
        GameManager.Instance.ReloadMasterDataWithLanguage("english", new GameManager.MasterDataInBinary().Load(serialized: true, encrypted: false));

        Assert.Equal(1, Run<FlowNode_Login>(10, 1, 2, 3, 4)); // nobody is here yet
        string[] marks = ["JPTutorial", "TUT_SKIP_FLAG"];
        Array.ForEach(marks, static mark => PlayerPrefsUtility.SetInt(mark, 1)); // an earlier crew on this device has had its opening
        Assert.Equal(1, Run<FlowNode_PlayNew>(10, 1, 2));
        Assert.DoesNotContain(marks, PlayerPrefsUtility.HasKey);
        Assert.Equal(2, Run<FlowNode_Login>(10, 1, 2, 3, 4)); // somebody without a name
        Ask(new ReqSetName("The \"Tiler\"", null!));
        Assert.Equal(3, Run<FlowNode_Login>(10, 1, 2, 3, 4));

        var player = GameManager.Instance.Player;
        Assert.Equal(("The \"Tiler\"", 10000, 4), (player.Name, player.Gold, player.Units!.Count));
        Assert.Equal("UN_V2_RENN", player.GetPartyCurrent().ToUnits()[0]!.UnitParam.iname);
        Assert.Equal(3, player.GetItemAmount("IT_KILN_TICKET"));

        Assert.Equal(10, Run<FlowNode_ReqLoginPack>(1, 10, 10007, 10002));
        var greeting = GameManager.Instance.MasterParam.GetTrophy("MS_DAILY_LOGIN")!;
        Assert.True(player.TrophyData.GetTrophyCounter(greeting).IsCompleted);
    }

    [Fact]
    public void A_screen_that_goes_while_it_signs_in_holds_nothing_up()
    {
        SignIn();
        Ask(new ReqSetName("Maren", null!));
        var screen = new GameObject("title");
        screen.Add<FlowNode_Login>().OnActivate(10);
        Objects.DestroyNow(screen);

        Assert.Contains("Maren", Ask("login"));
    }

    [Fact]
    public void A_social_account_takes_a_player_to_another_device()
    {
        const int moves = 12, nobody = 13, free = 14, own = 16, other = 17, left = 18;
        SignIn();
        Ask(new ReqSetName("Maren", null!));
        Ask("test/gift");

        Assert.Equal(nobody, SignInAs(null));
        Assert.Equal(free, SignInAs("Otto Quill"));
        Assert.Equal(2, Run<FlowNode_RegisterFacebook>(1, 2, 3));
        Assert.Equal(left, SignInAs("Otto Quill"));
        Assert.Equal(own, SignInAs("Otto Quill"));
        PlayerPrefsUtility.SetInt("AccountLinked", 0);
        Assert.Equal(other, SignInAs("Wren Tallow"));

        GameManager.Instance.ResetAuth();
        BootLoader.Reboot();
        Ask("login"); // registers the device
        Assert.Equal(moves, SignInAs("Otto Quill"));
        Assert.Equal(("Maren", "1"), (GlobalVars.NewPlayerName, GlobalVars.NewPlayerLevel));
        Assert.Equal(1, Run<FlowNode_MigrateAccount>(0, 1, 2));
        BootLoader.Reboot();
        Assert.Contains("Maren", Ask("login"));

        Assert.Equal(VIDA.Network.EErrCode.AcheiveMigrateAuthorize, OutcomeOf("orvauth/facebook/sso/device", "'access_token':'guessed'"));
    }

    [Fact]
    public void The_server_can_close_features()
    {
        Boot();
        Server.Options.BlockedFeatures = [nameof(BlockedFeatures.ARENA), "THE_MOON"];

        Assert.Equal(1, Run<FlowNode_ReqBlockFeature>(0, 1, 2));

        Assert.Equal([BlockedFeatures.ARENA], Enum.GetValues<BlockedFeatures>().Where(GameManager.Instance.CheckBlockedFeature));
        Assert.Equal(VIDA.Network.EErrCode.ServerNotifyAndGoToHome, OutcomeOf("btl/colo"));
    }

    /// <summary>Presses the button, and answers where that leads.</summary>
    private int SignInAs(string? who)
    {
        SocialLogin.Service = new SignedIn(who is null ? null : global::Server.Http.SampleNetwork.TokenOf(who));
        Run<FlowNode_CheckFacebookID>(1, 2, 3);
        return Run<FlowNode_LoginMethod>(1, 12, 13, 14, 15, 16, 17, 18);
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

    private sealed class SignedIn(string? token) : SocialLogin
    {
        public override void LogInWithReadPermissions(string[] permissions, Action<Result?> done) => done(new Result(token));
    }

    public sealed class End : FlowNode
    {
        public List<int> Fired = [];

        public override void OnActivate(int pinID) => Fired.Add(pinID);
    }
}
