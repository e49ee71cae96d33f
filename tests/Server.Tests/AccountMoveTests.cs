/*
 * Plays through the ways in which a player reaches his account from another device: passcode,
 * older token, address with password, and a launcher's viewer id. Gold serves as the mark of the
 * account: one gift less 30 spent leaves 70, while a newcomer's attempt to spend gets stat 2802.
 * Hub.ResetAuth followed by BootLoader.Reboot stands for the new device. The helpers at the end
 * activate real flow nodes and wait until one of their outputs is reached.
 */
using System.Text.RegularExpressions;
using Vrn.App;
using Vrn.Auth;
using static VIDA.FlowNode_VrnChainData;

namespace Server.Tests;

public class AccountMoveTests : ClientTest
{
    [Fact]
    public void A_passcode_takes_a_player_to_another_device_once()
    {
        Boot();
        Ask("test/gift");
        // The code has to be fetched before ResetAuth, since the request is made with the secret
        // key and device id of the old device.
        string code = Regex.Match(Ask(new ReqOrvauthPasscode(Hub.SecretKey, Hub.DeviceId, _ => { })), "\"passcode\":\"(.+?)\"").Groups[1].Value;
        Hub.ResetAuth();
        BootLoader.Reboot();
        Assert.Contains("\"stat\":2802", Ask("test/spend", "\"gold\":30")); // a new player has nothing

        Assert.Equal("done", Move(code));
        BootLoader.Reboot();
        Assert.Contains("\"gold\":70", Ask("test/spend", "\"gold\":30"));

        // The code was used up by the first move, so the node leaves through its back pin and the
        // message of error 5100 is on a label.
        Assert.Equal("back", Move(code));
        Assert.Contains(Objects.All<Label>(), static label => label.Text == LocalizedText.Get("errorcode.5100_MESSAGE"));
    }

    [Fact]
    public void So_does_the_older_token()
    {
        Boot();
        Ask("test/gift");
        string token = Read<Json_Hikkoshi>(Ask(new ReqHikkoshiToken(_ => { }))).id;
        Hub.ResetAuth();
        BootLoader.Reboot();
        // The second device earns two gifts of its own. After the move, spending 30 still leaves
        // 70, so the account that was moved takes the place of the newcomer's and the two are not
        // added together.
        Ask("test/gift");
        Ask("test/gift");
        Ask(new ReqHikkoshiExec(token, _ => { }));
        Assert.Contains("\"gold\":70", Ask("test/spend", "\"gold\":30"));
        Assert.Equal(VIDA.Network.EErrCode.HikkoshiNoToken, OutcomeOf("hikkoshi/exec", $"'token':'{token}'"));

        Hub.ResetAuth();
        BootLoader.Reboot();
        Assert.Contains("\"stat\":2802", Ask("test/spend", "\"gold\":30")); // the next newcomer is nobody's heir
    }

    [Fact]
    public void An_address_and_its_password_take_a_player_to_another_device()
    {
        Boot();
        Ask("test/gift");
        // The address is judged before anything is registered: one without the form of an address
        // and an empty one lead to the email pin, and a good address with too short a password
        // leads to the password pin.
        Assert.Equal(PIN_REG_EMAIL, Chain(PIN_REGISTER, "the hill", Right));
        Assert.Equal(PIN_REG_EMAIL, Chain(PIN_REGISTER, "", Right));
        Assert.Equal(PIN_REG_PASSWORD, Chain(PIN_REGISTER, Address, "short"));
        Server.Options.IsPrivate = false; // whoever plays alone needs no address
        // The status is 2 before an address is registered and 3 afterwards.
        Assert.Contains("\"auth_status\":2", Ask(new ReqDravoAuth(_ => { })));
        Assert.Equal(PIN_SUCCESS, Chain(PIN_REGISTER, Address, Right));
        Assert.Contains("\"auth_status\":3", Ask(new ReqDravoAuth(_ => { })));

        Hub.ResetAuth();
        BootLoader.Reboot();
        Assert.Contains("\"stat\":2802", Ask("test/spend", "\"gold\":30"));
        // A known address cannot be registered again, even with the right password; the other
        // device has to come in through PIN_ADD_USER.
        Assert.Equal(PIN_REG_DUPLICATE, Chain(PIN_REGISTER, Address, Right));
        Assert.Equal(PIN_CHN_EMAIL, Chain(PIN_ADD_USER, Address, "guessed it"));
        Assert.Equal(PIN_SUCCESS, Chain(PIN_ADD_USER, " Tilda@Hill.example", Right));
        BootLoader.Reboot();
        Assert.Contains("\"gold\":70", Ask("test/spend", "\"gold\":30"));
    }

    [Fact]
    public void Whoever_a_launcher_names_plays_without_registering()
    {
        try
        {
            // Must come before Boot, so that the first session is already made with the viewer id
            // as its device id.
            Launch(12345);
            Boot();
            Assert.Equal("12345", Session.DefaultSession!.DeviceID);
            Assert.Equal(1001, OutputOf(new GameObject("Title").Add<FlowNode_CheckDeviceId>(), 101)); // known already
            Ask("test/gift");
            Assert.Equal(PIN_REG_PASSWORD, Chain(PIN_REGISTER, Address, "short"));
            Assert.Equal(PIN_SUCCESS, Chain(PIN_REGISTER, Address, Right));

            // Another viewer id is another player, who has nothing until PIN_ADD_USER joins him to
            // the first account.
            Launch(777);
            Assert.Contains("\"stat\":2802", Ask("test/spend", "\"gold\":30"));
            Assert.Equal(PIN_REG_DUPLICATE, Chain(PIN_REGISTER, Address, Right));
            Assert.Equal(PIN_CHN_EMAIL, Chain(PIN_ADD_USER, Address, "guessed it"));
            Assert.Equal(PIN_SUCCESS, Chain(PIN_ADD_USER, Address, Right));
            BootLoader.Reboot();
            Assert.Contains("\"gold\":70", Ask("test/spend", "\"gold\":30"));

            // The store gives a new token for each start, and its word for one player counts for no other.
            Launch(777);
            // Viewer 777 keeps the account over a new start: 70 less another 30 is 40.
            Assert.Contains("\"gold\":40", Ask("test/spend", "\"gold\":30"));
            // The token was made out for 777 but is shown together with 12345, so the refresh is
            // refused, just as for a made-up token.
            Start(12345, GameServer.Launch(777, Server.Options));
            Assert.Equal(Vrn.Network.WebTaskResult.InvalidDeviceError, Refresh());
            Start(12345, "guessed");
            Assert.Equal(Vrn.Network.WebTaskResult.InvalidDeviceError, Refresh());

            // It holds as long as the game keeps it.
            string token = GameServer.Launch(777, Server.Options);
            Start(777, token);
            // Two refreshes 23 hours apart succeed, the second 46 hours after the launch, so each
            // success starts the time anew. A gap of 25 hours is too long.
            Calendar.Ahead += TimeSpan.FromHours(23);
            Assert.Equal(Vrn.Network.WebTaskResult.Success, Refresh());
            Calendar.Ahead += TimeSpan.FromHours(23);
            Assert.Equal(Vrn.Network.WebTaskResult.Success, Refresh());
            Calendar.Ahead += TimeSpan.FromHours(25);
            Assert.Equal(Vrn.Network.WebTaskResult.InvalidDeviceError, Refresh());
        }
        finally
        {
            // Made only for its effect on static state: a device without arguments takes away the
            // launcher's viewer id, which would otherwise stay for later tests.
            _ = new Vrn.Auth.Orvauth.DMMGamesStore.Device([]);
        }

        void Launch(int viewer) => Start(viewer, GameServer.Launch(viewer, Server.Options));

        static void Start(int viewer, string token)
        {
            _ = new Vrn.Auth.Orvauth.DMMGamesStore.Device(["/viewer_id=" + viewer, "/onetime_token=" + token]);
            // Before the first boot there is nothing to restart, and the test calls Boot itself.
            // Later a new viewer id only counts after a reboot.
            if (BootLoader.BootStates == BootState.SUCCESS) BootLoader.Reboot();
        }

        // Runs the refresh as a coroutine of the root object. The result is read only after the
        // coroutine has set ended, because it has no meaning before.
        Vrn.Network.WebTaskResult Refresh()
        {
            var task = Session.DefaultSession!.GetRefreshTokenTask();
            bool ended = false;
            Vrn.Core.RootObject.Instance.StartTask(Try());
            Until(() => ended);
            return task.Result;

            System.Collections.IEnumerator Try()
            {
                yield return task.Run();
                ended = true;
            }
        }
    }

    [Fact]
    public void After_a_few_wrong_passwords_even_the_right_one_has_to_wait()
    {
        Boot();
        Ask("test/gift");
        Chain(PIN_REGISTER, Address, Right);
        for (int i = 0; i < 5; i++) Assert.Equal(PIN_CHN_EMAIL, Chain(PIN_ADD_USER, Address, "guess " + i));

        // Five wrong guesses lock the address, so the right password is answered with Locked as
        // well.
        var locked = Add();
        Assert.Equal((AddDeviceWithEmailAddressAndPasswordResultCode.Locked, 5), (locked.ResultCode, locked.TrialCounter));
        Assert.InRange(locked.LockedExpiresIn, 1, 600);

        // At most 600 seconds of the lock are left, as checked above, so moving the clock by 600
        // ends it in every case.
        Calendar.Ahead += TimeSpan.FromSeconds(600);
        Assert.True(Add());

        AddDeviceWithEmailAddressAndPasswordResult Add()
        {
            // Null means that the callback has not come yet.
            AddDeviceWithEmailAddressAndPasswordResult? result = null;
            Session.DefaultSession!.AddDeviceWithEmailAddressAndPassword(Address, Right, given => result = given);
            Until(() => result is not null);
            return result!.Value;
        }
    }

    [Fact]
    public void So_do_passcodes()
    {
        Boot();
        Ask("test/gift");
        for (int i = 0; i < 5; i++) Assert.Equal(VIDA.Network.EErrCode.MigrateIllCode, Guess());
        // Five wrong codes are answered as wrong; the sixth try meets the lock.
        Assert.Equal(VIDA.Network.EErrCode.MigrateLockCode, Guess());

        VIDA.Network.EErrCode Guess() => OutcomeOf(new ReqOrvauthMigrate(Hub.SecretKey, Hub.DeviceId, "AAAABBBB22", null!));
    }

    private const string Address = "tilda@hill.example", Right = "the kettle on the roof";

    /// <summary>Sends what was typed, and answers the output that follows.</summary>
    private int Chain(int way, string address, string password)
    {
        var node = new GameObject("Screen").Add<FlowNode_VrnChainData>();
        (node.okyakusama_code_txt, node.pass_txt) = (Typed(address), Typed(password));
        return OutputOf(node, way);

        static Label Typed(string text)
        {
            var label = new GameObject("Text", typeof(RectTransform)).Add<Label>();
            label.Text = text;
            return label;
        }
    }

    /// <summary>
    /// Links an End to each output pin of the node, activates the input pin given as way and
    /// returns the ID of the output reached. Zero stands for no output yet, so a node whose result
    /// pin has ID 0 would never end the wait. PIN_REQUESTED stays unlinked, as otherwise reaching
    /// it would be taken for the result.
    /// </summary>
    private int OutputOf(FlowNode node, int way)
    {
        int pin = 0;
        node.OutputLinks = [.. node.Pins.Where(static output => output is { PinType: PinTypes.Output, PinID: not PIN_REQUESTED }).Select(output =>
        {
            var end = node.GameObject.Add<End>();
            end.Reached = () => pin = output.PinID;
            return new FlowNode.Link { SrcPinID = output.PinID, Dest = end };
        })];
        node.Activate(way);
        Until(() => pin != 0);
        return pin;
    }

    private static GameManager Hub => GameManager.Instance;

    /// <summary>Types the code and presses the button, as a screen does.</summary>
    private string Move(string code)
    {
        string outcome = "";
        var field = new GameObject("Field", typeof(RectTransform), typeof(GameObjectID));
        // The node finds the input field through this ID, which must equal
        // HikkoshiCodeInputFieldID below.
        field.Get<GameObjectID>()!.ID = "code";
        field.Add<InputField>().Text = code;
        var screen = new GameObject("Screen");
        var node = screen.Add<FlowNode_ReqHikkoshi>();
        node.HikkoshiCodeInputFieldID = "code";
        node.OutputLinks = [Lead(2, "done"), Lead(node.OnBackPinIndex, "back"), Lead(node.OnRetryPinIndex, "retry")];
        VIDA.Network.Mode = VIDA.Network.EConnectMode.Online;
        node.Activate(0);
        Until(() => outcome.Length > 0);
        // Takes the field away at once, so that the next call does not leave two fields with the
        // ID "code".
        Objects.DestroyNow(field);
        return outcome;

        FlowNode.Link Lead(int pin, string name)
        {
            var end = screen.Add<End>();
            end.Reached = () => outcome = name;
            return new FlowNode.Link { SrcPinID = pin, Dest = end };
        }
    }

    /// <summary>
    /// A flow node that only reports that it was reached, whatever the pin, and so lets a test
    /// listen to another node's output.
    /// </summary>
    public sealed class End : FlowNode
    {
        [NonSerialized] public Action? Reached;

        public override void OnActivate(int pinID) => Reached?.Invoke();
    }
}
