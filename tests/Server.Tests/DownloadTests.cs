using System.IO.Compression;
using System.IO.Hashing;
using UlmyS3;

namespace Server.Tests;

/// <summary>The world comes from the server, and keeps coming when something goes wrong on the way.</summary>
public class DownloadTests : ClientTest
{
    private const string Folder = "/assets/1/iOS/";

    private readonly AssetList list = new(1);
    private readonly string served;

    public DownloadTests()
    {
        served = Path.Combine(Paths.Cache, "downloads");
        AssetManager.UnloadAll();
        AssetDownloader.Reset();
        AssetDownloader.ResetTextSetting();
        Directory.CreateDirectory(served + Folder);
        Directory.CreateDirectory(served + "/assets/demo_ex");
        File.WriteAllText(served + "/assets/demo_ex/UnManagedAssetList", "");
        Boot();
        VIDA.Network.AssetVersion = VIDA.Network.AssetVersionEx = "1";
        AssetDownloader.DownloadURL = Server.Address + "dl/assets/1/";
        AssetDownloader.ExDownloadURL = Server.Address + "dl/assets/demo_ex/";
    }

    public override void Dispose()
    {
        AssetDownloader.Reset();
        AssetManager.UnloadAll();
        AssetManager.Format = AssetManager.AssetFormats.Windows;
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    [Fact]
    public void Required_files_arrive_once_and_are_loaded_from_their_bundles()
    {
        Serve("Texts/hello", "one");
        Publish();
        Download();
        Assert.Equal("one", AssetManager.Load<TextAsset>("Texts/hello")!.Text);

        // The next start finds everything in place and asks for nothing.
        AssetManager.UnloadAll();
        AssetDownloader.Reset();
        Directory.Delete(served + Folder, recursive: true);
        Download();
        Assert.True(AssetManager.AssetList.FindItemByPath("Texts/hello")!.Exist);
    }

    [Fact]
    public void Only_what_changed_comes_again()
    {
        Serve("Texts/same", "same");
        Serve("Texts/new", "old");
        Publish();
        Download();
        File.Delete(served + Folder + IdOf("Texts/same"));
        Serve("Texts/new", "new");
        Publish();
        VIDA.Network.AssetVersion = "2";

        AssetManager.UnloadAll();
        Download();

        Assert.Equal(("same", "new"), (AssetManager.Load<TextAsset>("Texts/same")!.Text, AssetManager.Load<TextAsset>("Texts/new")!.Text));
    }

    [Fact]
    public void A_damaged_transfer_ends_in_a_question_and_the_rest_comes_afterwards()
    {
        Serve("Texts/good", "good");
        Serve("Texts/bad", "bad");
        Publish();
        string bad = served + Folder + IdOf("Texts/bad");
        byte[] whole = File.ReadAllBytes(bad);
        File.WriteAllBytes(bad, whole[..^5]);
        var state = AssetDownloader.StartDownload(checkUpdates: true)!;
        Until(static () => Objects.First<NetworkRetryWindow>() is not null);
        Assert.False(state.Finished || AssetDownloader.isDone);
        Assert.False(File.Exists(AssetDownloader.AssetListPath)); // the new list doesn't count yet

        File.WriteAllBytes(bad, whole);
        Objects.First<NetworkRetryWindow>()!.Delegate!(true);
        Until(() => state.Finished);

        Assert.Equal((false, "bad"), (state.HasError, AssetManager.Load<TextAsset>("Texts/bad")!.Text));
        Assert.True(File.Exists(AssetDownloader.AssetListPath));
    }

    [Fact]
    public void The_older_client_fetches_too_and_waits_for_no_empty_file()
    {
        var configuration = Vrn.SDK.Configuration;
        var env = configuration.GetEnv<Vrn.App.Environment>();
        env.SetValue("env_flg", "1");
        configuration.Env = env;
        Vrn.SDK.Configuration = configuration;
        Serve("Texts/hello", "one");
        Publish();
        string file = served + Folder + IdOf("Texts/hello");
        byte[] whole = File.ReadAllBytes(file);
        File.WriteAllBytes(file, []);
        var state = AssetDownloader.StartDownload(checkUpdates: true)!;
        Until(static () => Objects.First<NetworkRetryWindow>() is not null);

        File.WriteAllBytes(file, whole);
        Objects.First<NetworkRetryWindow>()!.Delegate!(true);
        Until(() => state.Finished);

        Assert.Equal("one", AssetManager.Load<TextAsset>("Texts/hello")!.Text);
    }

    [Fact]
    public void All_that_was_downloaded_can_be_deleted_and_comes_again()
    {
        Serve("Texts/hello", "one");
        Publish();
        Download();
        string file = AssetDownloader.CachePath + IdOf("Texts/hello");
        Assert.True(File.Exists(file));
        var clear = new GameObject("Clear").Add<FlowNode_ClearCache>();

        clear.OnActivate(0);
        Assert.True(clear.Enabled);
        Until(() => !clear.Enabled);

        Assert.False(File.Exists(file));
        Download();
        Assert.Equal("one", AssetManager.Load<TextAsset>("Texts/hello")!.Text);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_file_that_vanished_from_the_cache_or_rotted_there_comes_again(bool rotted)
    {
        Serve("Texts/hello", "one");
        Publish();
        Download();
        AssetManager.UnloadAll();
        var file = new FileInfo(AssetDownloader.CachePath + IdOf("Texts/hello"));
        if (rotted)
        {
            File.WriteAllBytes(file.FullName, new byte[file.Length]);
            Assert.Null(AssetManager.Load<TextAsset>("Texts/hello"));
            AssetManager.UnloadAll();
        }
        else
        {
            file.Delete();
        }

        Download();

        Assert.Equal("one", AssetManager.Load<TextAsset>("Texts/hello")!.Text);
    }

    [Fact]
    public void Many_missing_files_come_as_one()
    {
        for (int i = 0; i < 30; i++) Serve($"Texts/{i}", $"text {i}");
        using var pack = new MemoryStream();
        using (var writer = new BinaryWriter(pack, System.Text.Encoding.UTF8, leaveOpen: true))
        {
            writer.Write(30);
            foreach (var item in list.Assets_Original)
            {
                byte[] bytes = File.ReadAllBytes(served + Folder + item.IDStr);
                writer.Write(item.ID);
                writer.Write(bytes.Length);
                writer.Write(bytes);
                File.Delete(served + Folder + item.IDStr);
            }
        }
        Add("reqAssetPack", pack.ToArray(), AssetBundleFlags.IsCombined | AssetBundleFlags.RawData);
        Publish();

        Download();

        Assert.Equal("text 29", AssetManager.Load<TextAsset>("Texts/29")!.Text);
    }

    [Fact]
    public async Task A_picture_is_asked_for_by_a_whole_hash_and_lies_under_a_short_name()
    {
        string hash = UlmyS3ImageLoader.Hash("rose"), place = Path.Combine(served, "EncryptedAsset", "GachaBanner", UlmyS3ImageLoader.ShortName(hash));
        Directory.CreateDirectory(place);
        File.WriteAllText(Path.Combine(place, "image.png"), "a rose");
        using var client = new System.Net.Http.HttpClient();
        Assert.Equal("a rose", await client.GetStringAsync($"{Server.Address}dl/EncryptedAsset/GachaBanner/{hash}/image.png"));
    }

    private static string IdOf(string path) => XxHash32.HashToUInt32(System.Text.Encoding.UTF8.GetBytes(path)).ToString("x8");

    private void Download()
    {
        var state = AssetDownloader.StartDownload(checkUpdates: true)!;
        Until(() => state.Finished);
        Assert.False(state.HasError, string.Join("\n", Log));
    }

    private void Serve(string path, string text)
    {
        using var bytes = new MemoryStream();
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create, leaveOpen: true))
        {
            using var writer = new StreamWriter(archive.CreateEntry(path + ".txt").Open());
            writer.Write(text);
        }
        Add(path, bytes.ToArray(), AssetBundleFlags.Required);
    }

    private void Add(string path, byte[] bytes, AssetBundleFlags flags)
    {
        var item = list.AddItem(IdOf(path));
        list.SetPath(item, path);
        (item.Size, item.CompressedSize, item.Hash, item.Flags) = (bytes.Length, bytes.Length, XxHash32.HashToUInt32(bytes), flags);
        File.WriteAllBytes(served + Folder + item.IDStr, bytes);
    }

    private void Publish() => list.CreateAssetList(served + Folder + "ASSETLIST");
}
