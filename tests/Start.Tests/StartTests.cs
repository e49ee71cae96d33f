using System.Numerics;
using System.Text;
using Vrn.Network;

namespace Server.Tests;

/// <summary>From the first scene to home as a player goes it, also when something is in the way.</summary>
public class StartTests : ClientTest
{
    private readonly Visitor visitor;
    private readonly HeldPort port = new();
    private GameServer world;

    public StartTests()
    {
        visitor = new Visitor { Patience = 2000, Breath = 5 }; // here, since the base sets up an empty world
        world = OpenWorld();
        visitor.Passes = [.. visitor.Passes, "Onward"];
        Resources.Lay("appserveraddr", new TextAsset { Bytes = Encoding.UTF8.GetBytes(world.Address) });
        AssetManager.UnloadAll();
        AssetDownloader.Reset();
        AssetDownloader.ResetTextSetting();
        SceneManager.Loaded += OnLoaded;
        SceneManager.Load("Boot");
    }

    public override void Dispose()
    {
        SceneManager.Loaded -= OnLoaded;
        Close();
        port.Dispose();
        AssetDownloader.Reset();
        AssetManager.UnloadAll();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    [Fact]
    public void A_new_player_finds_a_name_that_everybody_likes()
    {
        visitor.Tap("Begin");
        visitor.Until("The field is ready to type in", static () => VIDA_InputField.NowInput);
        visitor.Type("Al");
        visitor.Press(EditKey.Enter);
        visitor.Until("It is too short", () => Shows("A name has 4 to 12 characters."));
        visitor.Tap("OK");
        Enter("<ex>");
        visitor.Until("The server refuses it", () => Shows("That name can’t be written down. Please try another one."));
        visitor.Rest(); // a click at once, where “That’s me” was just clicked, would be taken for a double one
        visitor.Tap("OK"); // told twice, it would keep the field out of reach
        Enter("Alma");

        visitor.Until("The player is home", static () => SceneManager.ActiveScene == "Home");
        Assert.Equal("Alma", GameManager.Instance.Player.Name);
        Assert.False(GameManager.Instance.IsTutorial);
    }

    [Fact]
    public void The_terms_can_be_read_before_anybody_agrees_to_them()
    {
        visitor.Passes = [];
        visitor.Until("The game asks", static () => Objects.Find("AgreeToTerms").Exists());
        Follow("terms", "This world is a sample");
        visitor.Tap("ClosePage");
        Follow("privacy", "runs on your own computer");
        visitor.Tap("ClosePage");
        visitor.Tap("AgreeToTerms");

        visitor.Until("The title opens", static () => SceneManager.ActiveScene == "Title");
        visitor.Tap("Begin");
        visitor.Until("The second question comes", static () => Objects.Find("CountNothing").Exists());
        Follow("terms", "This world is a sample");
    }

    [Fact]
    public void Whoever_finds_no_server_can_try_again()
    {
        Close();
        visitor.Until("The player hears of it", static () => Objects.All<NetworkRetryWindow>().Length > 0);

        world = OpenWorld();
        visitor.Tap("Try again");

        visitor.Until("The title opens", static () => SceneManager.ActiveScene == "Title");
    }

    [Fact]
    public void Whoever_loses_the_server_at_the_title_gets_back_there()
    {
        visitor.Until("The title opens", static () => SceneManager.ActiveScene == "Title");
        Close();
        visitor.Tap("Begin");
        visitor.Until("The player hears of it", static () => Objects.All<NetworkRetryWindow>().Length > 0);

        world = OpenWorld();
        visitor.Tap("To the title");

        visitor.Until("The game looks for its server", static () => SceneManager.ActiveScene != "Title");
        visitor.Tap("Begin");
        visitor.Until("The player is asked for a name", static () => Objects.Find("PlayerName(Clone)").Exists());
    }

    [Fact]
    public void An_old_game_is_told_so_until_the_server_knows_it()
    {
        world.Options.ClientVersion = "3000";
        visitor.Until("The player hears of it", () => Shows("The server doesn’t know this version of the game. Please install the newest one and come back."));

        world.Options.ClientVersion = "2000";
        visitor.Tap("Try again");

        visitor.Until("The title opens", static () => SceneManager.ActiveScene == "Title");
    }

    [Fact]
    public void Whoever_signs_in_again_gets_the_new_tables_with_the_new_files()
    {
        visitor.Until("The title opens", static () => SceneManager.ActiveScene == "Title");
        var before = GameManager.Instance.MasterParam;
        foreach (bool hasNewFiles in new[] { false, true })
        {
            GameManager.Instance.mRelogin = true;
            if (hasNewFiles) VIDA.Network.AssetVersion = "older";
            FlowNode_LoadScene.LoadBootScene();
            visitor.Until("The game looks for its server", static () => SceneManager.ActiveScene != "Title");
            visitor.Until("The title opens", static () => SceneManager.ActiveScene == "Title");

            Assert.Equal(hasNewFiles, before != GameManager.Instance.MasterParam);
            Assert.True(GameManager.Instance.MasterParam.Loaded);
        }
    }

    [Fact]
    public void The_server_hears_once_of_tables_that_are_not_its_own()
    {
        string own = world.Options.MasterDigest;
        world.Options.MasterDigest = "another";
        visitor.Tap("Begin");
        Enter("Alma");
        visitor.Until("The player is home", static () => SceneManager.ActiveScene == "Home");
        Assert.Equal(own, PlayerPrefsUtility.GetString(PlayerPrefsUtility.ALTER_PREV_CHECK_HASH));

        FlowNode_LoadScene.LoadBootScene();
        visitor.Until("The title opens", static () => SceneManager.ActiveScene == "Title");
        Assert.Null(GameManager.Instance.AlterCheckHash);
    }

    [Theory]
    [InlineData("OK", "Battle")]
    [InlineData("Cancel", "Home")]
    public void Whoever_left_in_the_middle_of_a_battle_may_go_on_with_it(string answer, string scene)
    {
        visitor.Tap("Begin");
        Enter("Alma");
        foreach (string way in new[] { "Quest", "Prepare", "Set out" })
        {
            visitor.Until($"{way} is there", () => Shows(way) && HomeWindow.Current is { IsReadyInTown: true });
            visitor.Rest();
            visitor.Tap(way);
        }
        visitor.Until("The battle begins", static () => SceneBattle.Instance.OrNull() is { QuestStart: true });
        long battle = SceneBattle.Instance!.Battle!.BtlID;

        FlowNode_LoadScene.LoadBootScene();
        visitor.Until("The title opens", static () => SceneManager.ActiveScene == "Title");
        visitor.Tap("Begin");
        visitor.Until("The game asks", static () => Visitor.Sees("A battle is still going on. Carry on with it?"));
        visitor.Tap(answer);

        visitor.Until($"{scene} opens", () => SceneManager.ActiveScene == scene);
        if (scene != "Battle") return;
        visitor.Until("The battle goes on", static () => SceneBattle.Instance.OrNull() is { QuestStart: true });
        Assert.Equal(battle, SceneBattle.Instance!.Battle!.BtlID);
    }

    private static void OnLoaded(string scene) => WebQueue.SceneLoaded();

    private static bool Shows(string text) => Objects.All<Label>().Any(label => label.Text == text);

    /// <summary>Clicks a link in a text and waits for its page.</summary>
    private void Follow(string address, string words)
    {
        visitor.Rest();
        visitor.Tap(Objects.All<Label>().SelectMany(static label => PointsOf(label).Select(point => (label, point))).First(at => at.label.LinkAt(at.point) == address).point);
        visitor.Until($"The page of {address} opens", () => Visitor.Sees(words));
    }

    private static IEnumerable<Vector2> PointsOf(Label label)
    {
        var (low, high) = (label.Rectangle.Rect.Min, label.Rectangle.Rect.Max);
        for (float y = high.Y; y > low.Y; y -= 8)
            for (float x = low.X; x < high.X; x += 8) yield return label.Transform.ToWorld(new Vector3(x, y, 0)) is var at ? new Vector2(at.X, at.Y) : default;
    }

    private void Enter(string name)
    {
        visitor.Tap("Name");
        visitor.Press(EditKey.Backspace, 12);
        visitor.Type(name);
        visitor.Tap("Enter");
    }

    private GameServer OpenWorld() =>
        GameServer.Start(new ServerOptions { Port = port.Number, Database = Path.Combine(Paths.Persistent, "world.db"), SkipsOpening = true }).GetAwaiter().GetResult();

    private void Close() => world.DisposeAsync().AsTask().GetAwaiter().GetResult();
}
