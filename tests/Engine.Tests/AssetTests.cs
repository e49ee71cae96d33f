/*
 * Writes small files into a temporary data folder and loads them through Resources, to check how
 * paths, types, sprite facts, broken files and simultaneous loads are handled. The constructor
 * lays out the files that most tests share: a picture with a sprite file beside it, one without, a
 * sprite cut from another's texture, and a broken picture.
 */
namespace Engine.Tests;

public sealed class AssetTests : EngineTest
{
    private readonly TempData data = new();

    public AssetTests()
    {
        data.Write("UI/Frame.png", new Texture2D(8, 4).ToPng());
        data.Write("UI/Frame.sprite", """{"border":[1,2,3,1],"pivot":[0,1],"ppu":50}"""u8);
        data.Write("UI/Plain.png", new Texture2D(2, 2).ToPng());
        data.Write("UI/Part.sprite", """{"texture":"UI/Frame","rect":[4,0,4,4]}"""u8);
        data.Write("Texts/Hello.txt", "good day"u8);
        data.Write("Texts/Broken.png", "no picture"u8);
    }

    [Fact]
    public void Files_are_found_by_path_in_any_case_and_stay_the_same_object()
    {
        Assert.Equal("good day", Resources.Load<TextAsset>("texts/hello")?.Text);
        var texture = Resources.Load<Texture>("UI/Frame");
        Assert.Same(texture, Resources.Load<Texture2D>("ui/frame"));
        // A path that climbs out of the folder finds nothing, and neither does a picture asked for
        // as text.
        Assert.Null(Resources.Load<Texture2D>("../UI/Frame"));
        Assert.Null(Resources.Load<TextAsset>("UI/Frame"));
    }

    [Fact]
    public void Sprites_share_the_texture_and_take_their_facts_from_the_file_beside_it()
    {
        var frame = Resources.Load<Sprite>("UI/Frame")!;
        Assert.Equal((new Border(1, 2, 3, 1), new Vector2(0, 1), 50f, new Rect(0, 0, 8, 4)), (frame.Border, frame.Pivot, frame.PixelsPerUnit, frame.Rect));
        var part = Resources.Load<Sprite>("UI/Part")!;
        Assert.Same(frame.Texture, part.Texture);
        Assert.Equal(new Rect(4, 0, 4, 4), part.Rect);
        // Without a sprite file the sprite covers the whole picture.
        Assert.Equal(new Rect(0, 0, 2, 2), Resources.Load<Sprite>("UI/Plain")!.Rect);
    }

    [Fact]
    public void A_broken_file_is_absent_and_named_in_the_log()
    {
        Assert.Null(Resources.Load<Texture2D>("Texts/Broken"));
        Assert.Contains("Texts/Broken.png", Assert.Single(Errors));
    }

    [Fact]
    public async Task A_file_that_is_being_read_is_not_forgotten()
    {
        using var gate = new ManualResetEventSlim();
        int reads = 0;
        // This reader counts its calls and then blocks at the gate for up to two seconds, which
        // holds the first load in the middle of its work.
        AssetFiles.Add<TextAsset>(".slow", (bytes, _) =>
        {
            Interlocked.Increment(ref reads);
            gate.Wait(2000);
            return new TextAsset { Bytes = bytes };
        });
        data.Write("Texts/Long.slow", "x"u8);
        var first = Task.Run(static () => Resources.Load<TextAsset>("Texts/Long"));
        // Forget must not run before the first load is inside the reader, or there would be no
        // load in progress to keep.
        SpinWait.SpinUntil(() => Volatile.Read(ref reads) > 0, 2000);
        AssetTable.Forget();
        var second = Task.Run(static () => Resources.Load<TextAsset>("Texts/Long"));
        // Gives the second load time to ask while the first is still blocked. Both must then end
        // with the same object.
        await Task.Delay(20);
        gate.Set();
        Assert.Same(await first, await second);
    }

    public override void Dispose()
    {
        base.Dispose();
        data.Dispose();
    }
}
