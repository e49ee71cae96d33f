/*
 * Pins down small helpers that share no state with one another: sorting, texts for sizes and
 * colours, geometry, the look-up of objects by id, the order of siblings, pooled strings and lists
 * written for logs. Several expected values record a peculiarity that callers may lean on, such as
 * an unstable sort or a colour part that wraps round. Change them only together with the callers.
 */
namespace VIDA.Tests;

public sealed class HelperTests : GameTest
{
    [Fact]
    public void The_sort_leaves_equal_elements_where_its_exchanges_put_them()
    {
        // The comparison sees just the digit. Exchanging 2a with 1 carries 2a behind 2b, where a
        // stable sort would give 1, 2a, 2b.
        List<string> list = ["2a", "2b", "1"];
        MySort.Sort(list, (a, b) => a[0] - b[0]);
        Assert.Equal(["1", "2b", "2a"], list);
    }

    /// <summary>
    /// 1536 / 1024 is 1.5, which becomes 2 when rounding up is asked for; 500 is below 1024 and
    /// stays in bytes.
    /// </summary>
    [Theory]
    [InlineData(1536, false, true, "2KB")]
    [InlineData(1536, false, false, "1.5KB")]
    [InlineData(500, false, true, "500B")]
    [InlineData(512, true, true, "1MB")]
    [InlineData(3L << 30, false, true, "3GB")]
    public void Sizes_are_told_in_the_unit_that_fits(long size, bool mega, bool up, string text) =>
        Assert.Equal(text, GameUtility.ByteSizeToString(size, mega, up));

    [Fact]
    public void Colours_digits_and_identifiers()
    {
        // 300 doesn't fit a byte and wraps to 300 - 256 = 44. Fewer parts than a colour needs give
        // the default colour.
        Assert.Equal(new Color32(44, 0, 0, 128), GameUtility.ParseColor("300, 0,0,128"));
        Assert.Equal(default, GameUtility.ParseColor("1,2"));
        Assert.Equal("Lv １２", GameUtility.HalfNum2FullNum("Lv 12"));
        Assert.Matches("^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$", GameUtility.CreateUUID());
        // Local time here runs eight hours behind UTC: 28800 s = 8 × 3600 s, which lands on
        // midnight of the epoch.
        Assert.Equal(DateTime.UnixEpoch, GameUtility.UnixtimeToLocalTime(28800));
    }

    [Fact]
    public void Circles_that_cover_each_other_part()
    {
        // Z is the radius. The centres are 15 apart and the radii add up to 20, so each circle
        // gives way by half of the 5 that overlap.
        Vector4[] points = [new(0, 0, 10, 0), new(15, 0, 10, 0)];
        GameUtility.ApplyAvoidance(points, 1, 1);
        Assert.Equal((-2.5f, 17.5f), (points[0].X, points[1].X));
        Assert.Equal(100 * MathF.Cos(1) - 100, GameUtility.DeformPosition(new(0, 0, 100), 0).Y, 4);
        // The curve is 2 long, so 5 wraps to 1, halfway up.
        Assert.Equal(0.5f, GameUtility.EvaluateCurveLooped(AnimationCurve.Linear(0, 0, 2, 1), 5), 4);
    }

    [Fact]
    public void Objects_are_found_by_their_id_in_the_order_in_which_they_came()
    {
        var (first, second) = (new GameObject("1").Add<GameObjectID>(), new GameObject("2").Add<GameObjectID>());
        first.ID = "gate";
        second.ID = "gate";
        Assert.Equal(first.GameObject, GameObjectID.FindGameObject("gate"));
        // Destroying an object takes it out of the look-up, and so does giving it another ID, as
        // the last step shows.
        Objects.DestroyNow(first.GameObject);
        Assert.Equal([second.GameObject], GameObjectID.FindGameObjects("gate"));
        second.ID = "";
        Assert.Null(GameObjectID.FindGameObject("gate"));
    }

    [Fact]
    public void Only_siblings_change_places()
    {
        var (list, first, second, picture) = (new GameObject("List").Transform, Child("First"), Child("Second"), Child("Picture"));
        first.SetParent(list, false);
        second.SetParent(list, false);
        picture.SetParent(second, false);

        // The picture is a child of second and not its sibling, so nothing moves. In the next call
        // both share a parent, and the top one gets the later index.
        UIUtility.Stack(picture, second, firstIsTop: true);
        Assert.Equal((0, 1), (first.SiblingIndex, second.SiblingIndex));
        UIUtility.Stack(first, second, firstIsTop: true);
        Assert.Equal((1, 0), (first.SiblingIndex, second.SiblingIndex));

        static Transform Child(string name) => new GameObject(name).Transform;
    }

    [Fact]
    public void Repeated_texts_are_kept_once()
    {
        var list = new ShareStringList(ShareString.Type.QuestParam_units);
        list.Setup(3);
        list.Set(0, "A");
        list.Set(1, "A");
        // A slot that was never set reads as an empty text, an index past the end as null.
        Assert.Equal(["A", "A", ""], list.GetList()!);
        Assert.Null(list.Get(3));
        var pool = new ShareString();
        // Equal texts share one index in the pool, and an empty text takes no slot but gives -1.
        Assert.Equal((0, 0, -1), (pool.Set(ShareString.Type.QuestParam_area, "x"), pool.Set(ShareString.Type.QuestParam_area, "x"),
            pool.Set(ShareString.Type.QuestParam_area, "")));
    }

    [Fact]
    public void Lists_are_written_out_for_logs()
    {
        Assert.Equal(" [ 1: 1 | 2: --NULL-- ] ", new int?[] { 1, null }.ListToString(isNumbered: true, isNumberingFromOne: true));
        Assert.Equal(" [ --EMPTY List-- ] ", Array.Empty<int>().ListToString());
        // Assert.Throws wants this very type, so a derived one such as ArgumentOutOfRangeException
        // would fail here.
        Assert.Contains("second index OutOfBounds: 5", Assert.Throws<Exception>(() => new List<int> { 1 }.Swap(0, 5)).Message);
    }
}
