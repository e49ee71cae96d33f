using Server.Calls;
using VIDA.Tests;
using Vrn;
using Vrn.App;
using Vrn.Network;

namespace Server.Tests;

/// <summary>A server and the client's whole way to it, in one process as in the game.</summary>
public abstract class ClientTest : GameTest
{
    private readonly string file = Path.Combine(Path.GetTempPath(), $"tessaril-server-{Guid.NewGuid():N}.db");
    private readonly HeldPort port = new();

    protected ClientTest()
    {
        Clock.Stepped = false; // the server takes real time
        GameLoop.Enough = TimeSpan.MaxValue; // and however busy the machine is, an answer is taken whole
        if (Save is not null) File.WriteAllBytes(file, Save);
        Server = Open(port.Number);
        SDK.Initialized = false;
        SDK.Configuration = default;
        BootLoader.OnBoot();
        BootLoader.GetAccountManager().Reset();
        VIDA.Network.SetDefaultHostConfigured(Server.Address);
        WebQueue.SceneLoaded();
    }

    protected GameServer Server { get; private set; }

    /// <summary>New players have come far, and have neighbours.</summary>
    protected virtual bool IsSeasoned => false;

    /// <summary>The file of players that the server finds.</summary>
    protected virtual byte[]? Save => null;

    /// <summary>How far the game's clock is ahead of the calendar, from the server's next start on.</summary>
    protected TimeSpan Lead { get; set; }

    /// <summary>Where the server writes down what clients tell of themselves.</summary>
    protected virtual string? Journal => null;

    public override void Dispose()
    {
        base.Dispose();
        Server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        port.Dispose();
        foreach (string left in Directory.GetFiles(Path.GetTempPath(), Path.GetFileName(file) + "*")) File.Delete(left);
        GC.SuppressFinalize(this);
    }

    /// <summary>Ends the server and starts another on the same file, at the same address.</summary>
    protected void Restart() => Restart(null);

    /// <param name="change">What happens to the file in between.</param>
    private protected void Restart(Action<Players.Database>? change)
    {
        Server.DisposeAsync().AsTask().GetAwaiter().GetResult();
        if (change is not null)
        {
            using var database = new Players.Database(file);
            change(database);
        }
        Server = Open(port.Number);
    }

    /// <summary>Brings the client to the point where it knows its server.</summary>
    protected void Boot()
    {
        FlowNode_VrncInit.SetVersion();
        BootLoader.VrnInit();
        Until(() => BootLoader.BootStates != BootState.AWAKE);
        Assert.Equal(BootState.SUCCESS, BootLoader.BootStates);
    }

    /// <summary>The same as the player of the old saves, who is known by that device.</summary>
    protected void BootAsMaren(string device)
    {
        GameManager.Instance.InitAuth();
        BootLoader.GetAccountManager().SetKeyPair("", "marens-secret", device);
        Boot();
    }

    /// <summary>Begins a game of the sample world and hands its player to the client.</summary>
    protected void SignIn()
    {
        Boot();
        var hub = GameManager.Instance;
        hub.ReloadMasterDataWithLanguage("english", new GameManager.MasterDataInBinary().Load(serialized: true, encrypted: false));
        Ask("playnew", "\"permanent_id\":\"x\"");
        AdventureManager.SetAdvData([]); // where an earlier test's parties have been
        var all = Read(Ask("login"));
        hub.Player.Deserialize(all.player);
        hub.Player.Deserialize(all.items);
        hub.Player.Deserialize(all.units);
        hub.Player.Deserialize(all.parties);
        hub.Player.TutorialFlags = -1; // needs no guide
    }

    protected static T Read<T>(string answer) where T : class => Jx.JSONParser.parseJSONObject<WebAPI.JSON_BodyResponse<T>>(answer).body;

    protected static Json_PlayerDataAll Read(string answer) => Read<Json_PlayerDataAll>(answer) ?? new();

    /// <summary>Sends a request and returns its answer. Single quotes stand for double ones.</summary>
    protected string Ask(string path, string parameters = "") => Ask(PlainOf(path, parameters));

    protected string Ask(WebAPI request)
    {
        string? answer = null;
        request.callback = www =>
        {
            answer = www.text;
            VIDA.Network.RemoveAPI();
            VIDA.Network.ResetError();
        };
        VIDA.Network.RequestAPI(request);
        Until(() => answer is not null);
        return answer!;
    }

    /// <summary>The code with which the server answers, whichever way the client takes then. Single quotes stand for double ones.</summary>
    protected VIDA.Network.EErrCode OutcomeOf(string path, string parameters = "") => OutcomeOf(PlainOf(path, parameters));

    protected VIDA.Network.EErrCode OutcomeOf(WebAPI request)
    {
        VIDA.Network.RequestResult = VIDA.Network.RequestResults.Success;
        bool answered = false;
        request.callback = _ => answered = true;
        VIDA.Network.RequestAPI(request);
        Until(() => answered || VIDA.Network.RequestResult != VIDA.Network.RequestResults.Success);
        var code = VIDA.Network.ErrCode;
        VIDA.Network.RemoveAPI();
        VIDA.Network.ResetError();
        return code;
    }

    private static Plain PlainOf(string path, string parameters) => new(path, parameters.Replace('\'', '"'));

    /// <summary>For routes of tests: puts the player into a battle that the client hasn't begun, and into its room if there is one.</summary>
    internal static Json_Battle Fights(Call call, Json_BtlInfo info)
    {
        var battle = call.Player.Battle.Change();
        (battle.btlid, battle.btlinfo) = (call.Player.NextId(), info);
        if (info.roomid != 0) call.Rooms.Battles[call.Who.Player] = battle.btlid;
        return battle;
    }

    protected void Until(Func<bool> reached)
    {
        var limit = DateTime.UtcNow.AddMinutes(2); // a busy machine takes long
        while (!reached())
        {
            Assert.True(DateTime.UtcNow < limit, "It took too long. " + string.Join("\n", Log));
            GameLoop.Step(1 / 30.0);
            Thread.Sleep(1);
        }
    }

    /// <summary>A server on this test's file.</summary>
    protected GameServer Open(int port = 0)
    {
        string downloads = Path.Combine(Paths.Cache, "downloads");
        Directory.CreateDirectory(downloads + "/list");
        File.WriteAllText(downloads + "/list/a.bin", "hello");
        File.WriteAllText(Paths.Cache + "/secret.txt", "secret");
        var options = new ServerOptions
        {
            Port = port, Database = file, Downloads = downloads, Seasoned = IsSeasoned, Journal = Journal, HasSampleNetwork = true, Lead = Lead, Routes = Calls.Routes.In(typeof(ClientTest).Assembly),
        };
        return GameServer.Start(options).GetAwaiter().GetResult();
    }
}
