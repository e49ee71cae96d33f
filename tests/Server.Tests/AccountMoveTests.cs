using System.Text.RegularExpressions;
using Vrn.App;

namespace Server.Tests;

public class AccountMoveTests : ClientTest
{
    [Fact]
    public void A_passcode_takes_a_player_to_another_device_once()
    {
        Boot();
        Ask("test/gift");
        string code = Regex.Match(Ask(new ReqOrvauthPasscode(Hub.SecretKey, Hub.DeviceId, _ => { })), "\"passcode\":\"(.+?)\"").Groups[1].Value;
        Hub.ResetAuth();
        BootLoader.Reboot();
        Assert.Contains("\"stat\":2802", Ask("test/spend", "\"gold\":30")); // a new player has nothing

        Assert.Equal("done", Move(code));
        BootLoader.Reboot();
        Assert.Contains("\"gold\":70", Ask("test/spend", "\"gold\":30"));

        Assert.Equal("back", Move(code));
    }

    [Fact]
    public void So_does_the_older_token()
    {
        Boot();
        Ask("test/gift");
        string token = Read<Json_Hikkoshi>(Ask(new ReqHikkoshiToken(_ => { }))).id;
        Hub.ResetAuth();
        BootLoader.Reboot();
        Ask("test/gift");
        Ask("test/gift");
        Ask(new ReqHikkoshiExec(token, _ => { }));
        Assert.Contains("\"gold\":70", Ask("test/spend", "\"gold\":30"));
        Assert.Equal(VIDA.Network.EErrCode.HikkoshiNoToken, OutcomeOf("hikkoshi/exec", $"'token':'{token}'"));

        Hub.ResetAuth();
        BootLoader.Reboot();
        Assert.Contains("\"stat\":2802", Ask("test/spend", "\"gold\":30")); // the next newcomer is nobody's heir
    }

    private static GameManager Hub => GameManager.Instance;

    /// <summary>Types the code and presses the button, as a screen does.</summary>
    private string Move(string code)
    {
        string outcome = "";
        var field = new GameObject("Field", typeof(RectTransform), typeof(GameObjectID));
        field.Get<GameObjectID>()!.ID = "code";
        field.Add<InputField>().Text = code;
        var screen = new GameObject("Screen");
        var node = screen.Add<FlowNode_ReqHikkoshi>();
        node.HikkoshiCodeInputFieldID = "code";
        node.OutputLinks = [Lead(2, "done"), Lead(node.OnBackPinIndex, "back"), Lead(node.OnRetryPinIndex, "retry")];
        VIDA.Network.Mode = VIDA.Network.EConnectMode.Online;
        node.Activate(0);
        Until(() => outcome.Length > 0);
        Objects.DestroyNow(field);
        return outcome;

        FlowNode.Link Lead(int pin, string name)
        {
            var end = screen.Add<End>();
            end.Reached = () => outcome = name;
            return new FlowNode.Link { SrcPinID = pin, Dest = end };
        }
    }

    public sealed class End : FlowNode
    {
        [NonSerialized] public Action? Reached;

        public override void OnActivate(int pinID) => Reached?.Invoke();
    }
}
