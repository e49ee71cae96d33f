/*
 * Writes object trees into a temporary data folder, loads them through Resources or bundles, and
 * compares what comes back. Bag has fields of many kinds, so one component exercises most of the
 * format. A reference to something in another file is made with StandIns by path, and loading must
 * put the real object in its place. References within a tree must lead to the loaded copies.
 */
using System.IO.Compression;

namespace Engine.Tests;

public sealed class ObjectFileTests : EngineTest
{
    private readonly TempData data = new();

    public ObjectFileTests()
    {
        // Play is switched off before any object is made, since the objects here serve as
        // templates to be written.
        Application.IsPlaying = false;
        // The sprite that the first test refers to by path.
        data.Write("UI/Frame.png", new Texture2D(4, 4).ToPng());
    }

    public override void Dispose()
    {
        base.Dispose();
        data.Dispose();
    }

    [Fact]
    public void A_tree_comes_back_with_its_values_and_references()
    {
        var top = new GameObject("top", typeof(Bag)) { Tag = "Player", Layer = 3 };
        // An inactive object here and a disabled component below, because the two flags have to be
        // kept separately.
        var child = new GameObject("child", typeof(Bag), typeof(RectTransform)) { Active = false };
        child.Transform.SetParent(top.Transform);
        var bag = top.Get<Bag>()!;
        bag.Enabled = false;
        bag.Other = child.Get<Bag>();
        bag.Object = child;
        bag.Picture = StandIns.Make<Sprite>("UI/Frame");
        // Each item leaves another reference null, so gaps inside an array are covered too.
        bag.Items = [new Item { Count = 3, Owner = top }, new Item { Text = "b" }];
        bag.Numbers = [1, 2];
        bag.Kind = LogKind.Message;
        bag.Colour = Color.Red;
        bag.Page = new Page { Name = "inner", Text = "once upon" };
        // Both the target and the argument 7 must be stored; after loading, Invoke has to reach
        // the copy's child and not this one.
        bag.Pressed.Bind(child.Get<Bag>()!.Take, 7);
        top.Transform.LocalPosition = new Vector3(1, 2, 3);
        data.Write("UI/Top.tree", top);

        var loaded = Resources.Load<GameObject>("UI/Top")!;
        var copy = loaded.Get<Bag>()!;
        var below = loaded.Transform.Child(0).GameObject;

        Assert.Equal(("top", "Player", 3, new Vector3(1, 2, 3)), (loaded.Name, loaded.Tag, loaded.Layer, loaded.Transform.LocalPosition));
        Assert.False(below.Active);
        Assert.IsType<RectTransform>(below.Transform);
        Assert.False(copy.Enabled);
        Assert.Same(below.Get<Bag>(), copy.Other);
        Assert.Same(below, copy.Object);
        // The path led to the very sprite that Resources hands out, not to a second one.
        Assert.Same(Resources.Load<Sprite>("UI/Frame"), copy.Picture);
        Assert.Equal((3, loaded, "b"), (copy.Items[0].Count, copy.Items[0].Owner, copy.Items[1].Text));
        Assert.Equal([1, 2], copy.Numbers);
        Assert.Equal((LogKind.Message, Color.Red), (copy.Kind, copy.Colour));
        Assert.Equal(("inner", "once upon"), (copy.Page!.Name, copy.Page.Text));
        // An untouched field keeps its initial 5, while a null string comes back as an empty one.
        Assert.Equal((5, ""), (copy.Kept, copy.Empty));
        copy.Pressed.Invoke();
        Assert.Equal(7, below.Get<Bag>()!.Taken);
        // Writing the same tree twice must give the same content. Assert.Fail stands where
        // problems are reported, so any report ends the test.
        Assert.Equal(ObjectFileWriter.Write([top], Assert.Fail), ObjectFileWriter.Write([top], Assert.Fail));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Templates_may_refer_to_each_other()
    {
        var a = new GameObject("a").Add<Bag>();
        a.Other = StandIns.Make<Bag>("b");
        var b = new GameObject("b").Add<Bag>();
        b.Object = StandIns.Make<GameObject>("a");
        data.Write("a.tree", a.GameObject);
        data.Write("b.tree", b.GameObject);

        var loaded = Resources.Load<Bag>("a")!;

        // Loading a needs b, which points back to a while a is still being loaded. The circle must
        // close on the same object instead of loading a again.
        Assert.Same(loaded.GameObject, loaded.Other!.Object);
    }

    [Fact]
    public async Task Two_threads_may_load_templates_that_refer_to_each_other()
    {
        const int pairs = 50;
        for (int i = 0; i < pairs; i++)
            foreach (var (name, other) in new[] { ("a", "b"), ("b", "a") })
            {
                var bag = new GameObject(name).Add<Bag>();
                bag.Other = StandIns.Make<Bag>(other + i);
                data.Write($"{name}{i}.tree", bag.GameObject);
            }
        using var together = new Barrier(2);
        var (a, b) = (Load("a"), Load("b"));

        // Two loads that wait for each other would hang forever; the limit turns that into a
        // failure.
        await Task.WhenAll(a, b).WaitAsync(TimeSpan.FromSeconds(20));

        // Whichever thread was first, both must end up with the same two objects, each holding the
        // other.
        foreach (var (one, other) in (await a).Zip(await b)) Assert.Equal((other, one), (one.Other, other.Other));

        // ToArray makes the loads run inside the task. Left lazy, they would run one after the
        // other on the reader's thread, and the barrier would wait for a partner that never comes.
        Task<Bag[]> Load(string name) => Task.Run(() => Enumerable.Range(0, pairs).Select(i =>
        {
            // Both threads start round i together, one with a and one with b, so that each is
            // likely to need what the other is just loading.
            together.SignalAndWait();
            return Resources.Load<Bag>(name + i)!;
        }).ToArray());
    }

    [Fact]
    public void References_to_foreign_objects_are_reported()
    {
        var bag = new GameObject("here").Add<Bag>();
        bag.Items = [new Item { Owner = new GameObject("there") }];
        var problems = new List<string>();

        ObjectFileWriter.Write([bag.GameObject], problems.Add);

        // The owner sits inside an array element, and the report names the object, the component
        // and the field that holds it.
        Assert.Contains("here (Bag).Items refers to there", Assert.Single(problems));
    }

    [Fact]
    public void A_damaged_file_is_an_absent_one()
    {
        data.Write("UI/Whole.tree", new GameObject("whole", typeof(Bag)));
        byte[] bytes = File.ReadAllBytes(Paths.Data + "/Resources/UI/Whole.tree");
        // Every shorter beginning is tried, from the empty file to one that lacks only its last
        // byte; the whole file is left out.
        for (int length = 0; length < bytes.Length; length++)
        {
            data.Write("UI/Half.tree", bytes.AsSpan(0, length));
            Assert.Null(Resources.Load<GameObject>("UI/Half"));
        }
    }

    [Fact]
    public void Bundles_give_by_name_and_complete_other_files()
    {
        var red = new Color32(200, 0, 0);
        var bag = new GameObject("icons").Add<Bag>();
        // The picture lies in the other bundle, so loading the icons has to look beyond their own.
        bag.Picture = StandIns.Make<Sprite>("Units/Face");
        data.Write("Units/Icons.tree", bag.GameObject);
        var bundle = Bundle("faces", ("Units/Face.png", new Texture2D(3, 3, [.. Enumerable.Repeat(red, 9)]).ToPng()));
        var other = Bundle("icons", ("Units/Icons.tree", File.ReadAllBytes(Paths.Data + "/Resources/Units/Icons.tree")));

        var load = other!.LoadAsync("Icons");
        // No frame runs in between, so reading Asset must itself bring the load to its end.
        var icons = (GameObject)load.Asset!;
        // Unloaded before the picture is looked at: what was loaded has to outlive its bundle,
        // while new loads of the face find nothing.
        bundle!.Unload();
        other.Unload();

        Assert.True(load.IsDone);
        var face = Assert.IsType<Texture2D>(icons.Get<Bag>()!.Picture!.Texture);
        Assert.Equal((3, red), (face.Width, face[1, 1]));
        Assert.Null(Resources.Load<Sprite>("Units/Face"));
        Assert.Null(AssetBundle.FromFile(Paths.Data + "/none"));
        Assert.Null(AssetBundle.FromBytes([1, 2, 3]));
    }

    /// <summary>
    /// Packs the files into a zip under the data folder and opens it as a bundle. Create mode
    /// refuses an existing file, so each name can be used once per folder.
    /// </summary>
    private static AssetBundle? Bundle(string name, params (string File, byte[] Bytes)[] files)
    {
        string path = $"{Paths.Data}/{name}";
        // The block closes the archive before it is read, because a zip gets its directory only on
        // closing.
        using (var zip = ZipFile.Open(path, ZipArchiveMode.Create))
        {
            foreach (var (file, bytes) in files)
            {
                // Closed at the end of each turn, since an archive being created allows one open
                // entry at a time.
                using var entry = zip.CreateEntry(file).Open();
                entry.Write(bytes);
            }
        }
        return AssetBundle.FromFile(path);
    }

    private sealed class Bag : Component
    {
        public Bag? Other;
        public GameObject? Object;
        public Sprite? Picture;
        public Item[] Items = [];
        public List<int> Numbers = [];
        public LogKind Kind;
        public Color Colour;
        public Page? Page;
        public BoundEvent Pressed = new();
        public int Kept = 5;
        public string? Empty = null;
        /// <summary>
        /// Not stored, so a 7 found here after loading can only come from the event.
        /// </summary>
        [NonSerialized] public int Taken;

        public void Take(int value) => Taken = value;
    }

    /// <summary>
    /// As a struct it skips initial values, so an item that sets only Count has a null Text.
    /// </summary>
    [Serializable]
    private struct Item
    {
        public int Count;
        public string Text;
        public GameObject? Owner;
    }

    private sealed class Page : DataAsset
    {
        public string Text = "";
    }
}
