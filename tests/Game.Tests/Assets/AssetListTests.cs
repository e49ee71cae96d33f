/*
 * Checks that asset lists survive being written and read, in the binary form with AssetList and in
 * the text form, and that a list of loose files is read by UnManagedAssetList. The tests share one
 * temporary file per instance, which Dispose deletes. One of them damages the binary file on
 * purpose to see how much is still read.
 */
using System.Text;

namespace VIDA.Tests.Assets;

public class AssetListTests : GameTest
{
    private readonly string file = Path.GetTempFileName();

    public override void Dispose()
    {
        File.Delete(file);
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    [Fact]
    public void A_list_comes_back_from_its_file()
    {
        var list = new AssetList(7);
        list.SetPath(list.AddItem(0x10), "Maps/coast");
        // An id given as text is read as hexadecimal, so this is the same item as 0xff below.
        list.SetPath(list.AddItem("000000ff"), "Maps/shared");
        // 0x20 was never added by itself; naming it as a dependency creates its item, which is why
        // three come back.
        list.SetDependencies(0x10, [0xff, 0x20]);
        list.FindItemByID(0xff)!.Flags = AssetBundleFlags.Persistent;
        list.CreateAssetList(file);

        var read = new AssetList();
        read.ReadAssetList(file);

        Assert.Equal((7, 3), (read.Revision, read.Assets_Original.Length));
        var coast = read.FindItemByPath("Maps/coast")!;
        // The blanks around the id are ignored, and a dependency is the very item of the list and
        // not a copy.
        Assert.Same(read.FindItemByID(" ff "), coast.Dependencies[0]);
        Assert.Equal(AssetBundleFlags.Persistent, coast.Dependencies[0].Flags);
        Assert.Equal(["Maps/coast", "Maps/shared"], read.GetAssetDependencies("Maps/coast").Select(static item => item.Path));
        // Index 3 is just past the end, and an empty path must find nothing although one item has
        // no path.
        Assert.Null(read.GetItem(3) ?? read.FindItemByPath(""));
    }

    [Fact]
    public void What_came_before_a_damaged_place_stays()
    {
        var list = new AssetList();
        for (uint id = 1; id <= 4; id++) list.SetPath(list.AddItem(id), "p" + id);
        list.CreateAssetList(file);
        byte[] bytes = File.ReadAllBytes(file);
        const int head = 8, entry = 27 + 12; // numbers and a path of two letters, then three empty lists
        // 8 + 2 * 39 + 27 = 113 is where the third entry keeps the length of its first list, which
        // becomes -1.
        BitConverter.GetBytes(-1).CopyTo(bytes, head + (2 * entry) + 27);
        File.WriteAllBytes(file, bytes);

        var read = new AssetList();
        read.ReadAssetList(file);

        // Reading stops at the broken third entry, so the intact fourth is lost with it.
        Assert.Equal(["p1", "p2"], read.Assets_Original.Select(static item => item.Path));
        Assert.Contains(Log, static line => line.Contains("Dependencies Paramater is Broken. cnt:4/ hash:00000003"));
    }

    [Fact]
    public void The_text_form_names_files_by_their_load_paths()
    {
        var list = new AssetList(3);
        list.SetPath(list.AddItem(1), "Assets/Resources/UI/Foo.asset");
        list.SetPath(list.AddItem(2), "Assets/Scenes/town.scene");
        list.FindItemByID(2)!.Flags = AssetBundleFlags.Scene;
        // An id of 0 names no asset and must be dropped, as Single below demands.
        list.SetDependencies(1, [2, 0]);
        list.WriteTo(file);

        var read = new AssetList();
        read.ReadFromMemory(File.ReadAllText(file));

        // An asset loses "Assets/Resources/" and its ending, while a scene keeps nothing but its
        // bare name.
        Assert.Equal((3, "town"), (read.Revision, read.FindItemByPath("UI/Foo")!.Dependencies.Single().Path));
    }

    [Fact]
    public void Files_by_name_need_a_size()
    {
        // The first line has no size, so it isn't listed and its size reads as 0; columns after
        // the size are ignored.
        File.WriteAllText(file, "movies/a.film\nsound/b.acb\t12\tmore\n", Encoding.UTF8);
        var list = new UnManagedAssetList();
        list.Setup(file);
        Assert.Equal((1, 12, 0), (list.Assets.Count, list.GetSize("sound/b.acb"), list.GetSize("movies/a.film")));
    }
}
