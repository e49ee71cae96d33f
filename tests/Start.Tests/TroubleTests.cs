using System.Collections.Concurrent;
using System.Text;
using System.Text.RegularExpressions;
using Vrn.Network;

namespace Server.Tests;

/// <summary>Whatever breaks on the way from the start to a battle, the player is told, can go on, and has lost nothing.</summary>
public partial class TroubleTests : ClientTest
{
    private const string Stopped = "The download stopped. Check your connection and try again.";

    private readonly Visitor visitor;
    private readonly GameServer world;
    private readonly Wire wire;

    public TroubleTests()
    {
        visitor = new Visitor { Patience = 4000, Breath = 5 };
        visitor.Passes = [.. visitor.Passes, "Onward"]; // the day's presents and news
        world = GameServer.Start(new ServerOptions { Database = Path.Combine(Paths.Persistent, "world.db"), SkipsOpening = true }).GetAwaiter().GetResult();
        wire = new Wire(world.Address);
        Resources.Lay("appserveraddr", new TextAsset { Bytes = Encoding.UTF8.GetBytes(wire.Address) });
        AssetManager.UnloadAll();
        AssetDownloader.Reset();
        AssetDownloader.ResetTextSetting();
        SceneManager.Loaded += OnLoaded;
        SceneManager.Load("Boot");
    }

    public override void Dispose()
    {
        SceneManager.Loaded -= OnLoaded;
        wire.Dispose();
        world.DisposeAsync().AsTask().GetAwaiter().GetResult();
        AssetDownloader.Reset();
        AssetManager.UnloadAll();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    [Fact]
    public void The_server_may_go_away_during_each_step_to_home()
    {
        var met = new ConcurrentDictionary<string, bool>();
        bool away = false;
        wire.Lets = path => away || (away = met.TryAdd(BundleName().Replace(path, "bundle"), true)) ? 0 : null;

        int told = 0;
        string[] ways = ["Try again", "OK", "Enter", "Begin"];
        for (int steps = 0; ; steps++)
        {
            Assert.True(steps < 100, $"The game goes round in circles, after {string.Join(", ", met.Keys)}.");
            string? way = null;
            visitor.Until($"There is a way on, after {string.Join(", ", met.Keys)}", () =>
                (way = ways.Take(away ? 2 : ways.Length).FirstOrDefault(visitor.CanTap)) != null || !away && visitor.CanTap("Quest") && !VIDA.Network.IsConnecting);
            if (way is null) break;
            visitor.Rest();
            if (!visitor.CanTap(way)) continue; // another window has opened over it
            if (away && way is "Try again" or "OK") (away, told) = (false, told + 1);
            if (way == "Enter") Name();
            else Answer(way);
            visitor.Frames(10);
        }

        visitor.Reach("Quest");
        Assert.Superset(new HashSet<string> { "/playnew", "/setname", "/login" }, met.Keys.ToHashSet());
        Assert.Equal(met.Count, told);
        Assert.Equal("Alma", GameManager.Instance.Player.Name);
    }

    [Fact]
    public void A_download_that_is_cut_in_the_middle_goes_on_without_what_has_arrived()
    {
        var asked = new ConcurrentQueue<string>();
        string longest = Directory.GetFiles(world.Options.Downloads, "*", SearchOption.AllDirectories).MaxBy(static file => new FileInfo(file).Length)!;
        wire.Lets = path => path.EndsWith(Path.GetFileName(longest), StringComparison.Ordinal) ? (int)new FileInfo(longest).Length / 2 : null;
        visitor.Until("The player hears of it", static () => Visitor.Sees(Stopped));
        string[] arrived = [.. Cache().Select(Path.GetFileName).OfType<string>().Where(static name => BundleName().IsMatch(name))];

        wire.Lets = path =>
        {
            asked.Enqueue(Path.GetFileName(path));
            return null;
        };
        Answer("Try again");
        ReachTitle();

        Assert.NotEmpty(arrived);
        Assert.Empty(asked.Intersect(arrived));
        Assert.Equal(File.ReadAllBytes(longest), File.ReadAllBytes(Cache().Single(file => Path.GetFileName(file) == Path.GetFileName(longest))));
    }

    [Theory]
    [InlineData("^[0-9a-f]{8}$")]
    [InlineData("^ASSETLIST$")]
    [InlineData("EXISTLIST$|Hash$|^UnmanagedAssetList$")]
    public void Damaged_files_of_the_cache_are_replaced_at_the_next_start(string which)
    {
        ReachTitle();
        var sound = Cache().Where(static file => !file.EndsWith("EXISTLIST", StringComparison.Ordinal)).ToDictionary(static file => file, File.ReadAllBytes);
        foreach (string file in Cache().Where(file => Regex.IsMatch(Path.GetFileName(file), which)))
        {
            byte[] bytes = File.ReadAllBytes(file);
            bytes.AsSpan(bytes.Length / 2).Fill(0xA5); // of the same length, so that only a look inside tells
            File.WriteAllBytes(file, bytes.Length > 0 ? bytes : "a\tb"u8.ToArray());
        }

        FlowNode_LoadScene.LoadBootScene();
        visitor.Until("The game starts anew", static () => SceneManager.ActiveScene != "Title");
        ReachTitle();

        Assert.Empty(Errors);
        Assert.All(sound, static file => Assert.True(file.Value.SequenceEqual(File.ReadAllBytes(file.Key)), file.Key));
    }

    [Theory]
    [InlineData("tmp/ASSETLIST")]
    [InlineData("EXISTLIST")]
    [InlineData("a bundle")]
    public void A_full_disk_is_named_and_the_download_goes_on_when_there_is_room(string where)
    {
        string file = AssetDownloader.TextCachePath + where;
        wire.Lets = path =>
        {
            bool isBundle = path.Contains("/Text/", StringComparison.Ordinal) && BundleName().IsMatch(Path.GetFileName(path));
            if (where == "a bundle" ? !isBundle : !path.EndsWith("Text/ASSETLIST", StringComparison.Ordinal)) return null;
            if (isBundle) file = AssetDownloader.TextCachePath + Path.GetFileName(path);
            if (OperatingSystem.IsLinux()) File.CreateSymbolicLink(file, "/dev/full");
            else Directory.CreateDirectory(file);
            wire.Lets = static _ => null;
            return null;
        };

        visitor.Until("The player hears why", static () => Visitor.Sees(LocalizedText.Get("embed.DLERR_STORAGE")));
        if (Directory.Exists(file)) Directory.Delete(file);
        else File.Delete(file);
        Answer("Try again");
        ReachTitle();
    }

    [Fact]
    public void Settings_can_have_the_tables_come_from_the_server()
    {
        var asked = new ConcurrentDictionary<string, bool>();
        GameUtility.Config_UseServerData.Value = true;
        wire.Lets = path =>
        {
            asked[path] = true;
            return null;
        };

        ReachTitle();

        Assert.Superset(new HashSet<string> { "/mst/10/master", "/mst/10/quest" }, asked.Keys.ToHashSet());
        Assert.True(GameManager.Instance.MasterParam.Loaded);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_field_that_cannot_be_loaded_is_told_and_its_battle_waits()
    {
        visitor.Tap("Begin");
        Name();
        visitor.Until("The player is home", static () => HomeWindow.Current is { IsReadyInTown: true } && Objects.Find("Town").Exists());
        GameManager.Instance.Player.FindLastStoryQuest()!.map[0].mapSceneName = "nowhere";
        Resources.Lay(AssetPath.LocalMap("nowhere"), Resources.Load<TextAsset>(AssetPath.LocalMap("qe_st_01_01"))!);
        SetOut();

        visitor.Until("The player hears of it", static () => Visitor.Sees(LocalizedText.Get("embed.NO_FIELD")));
        Answer("OK");
        ReachTitle();
        Assert.False(ProgressWindow.IsInstance);
        visitor.Tap("Begin");
        visitor.Until("The battle is offered", static () => Visitor.Sees("A battle is still going on. Carry on with it?"));
    }

    [Fact]
    public void Chat_that_was_refused_asks_again_by_itself()
    {
        visitor.Tap("Begin");
        Name();
        visitor.Until("The player is home", static () => HomeWindow.Current is { IsReadyInTown: true } && ChatWindow.Current is { IsClose: true, IsRequesting: false });

        ChatWindow.Current!.Activated(ChatWindow.PINID_IN_FAILED);
        visitor.Frames(2);
        Assert.True(ChatWindow.Current.IsMaintenance);

        visitor.Until("Chat is back", static () => !ChatWindow.Current!.IsMaintenance);
    }

    [GeneratedRegex("[0-9a-f]{8}$")]
    private static partial Regex BundleName();

    private static void OnLoaded(string scene) => WebQueue.SceneLoaded();

    private static string[] Cache() => [.. Directory.GetDirectories(Paths.Persistent, "new_*").SelectMany(static folder => Directory.GetFiles(folder))];

    private void ReachTitle()
    {
        visitor.Until("The start comes to an end", () => SceneManager.ActiveScene == "Title" || visitor.CanTap("Try again"));
        Assert.True(SceneManager.ActiveScene == "Title", string.Join('\n', Log));
    }

    private void Answer(string way)
    {
        visitor.Rest(); // a window that is still opening takes no tap
        visitor.Tap(way);
        visitor.Frames(2);
    }

    private void Name()
    {
        visitor.Tap("Name");
        visitor.Press(EditKey.Backspace, 12);
        visitor.Type("Alma");
        visitor.Tap("Enter");
    }

    private void SetOut()
    {
        foreach (string way in new[] { "Quest", "Prepare", "Set out" })
        {
            visitor.Until($"{way} is there", () => Visitor.Sees(way) && HomeWindow.Current is { IsReadyInTown: true });
            Answer(way);
        }
    }
}
