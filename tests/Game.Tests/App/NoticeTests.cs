/*
 * Builds a NotifyList by hand and follows its notices through frames: held back while showing is
 * disabled, stacked once it is allowed, gone after a while. News and trophies then arrive as a
 * single notice that must survive an interruption. The switch and the home window are static, so
 * the order of the steps matters.
 */
namespace VIDA.Tests;

public sealed class NoticeTests : GameTest
{
    [Fact]
    public void Notices_wait_until_they_may_show_then_stack_and_leave_from_the_top_and_news_come_as_one()
    {
        var list = new GameObject("List", typeof(RectTransform));
        // The list stays inactive until its parent, its item and the switch are set, so it doesn't
        // run half wired.
        list.SetActive(false);
        var notices = list.Add<NotifyList>();
        notices.ListParent = (RectTransform)list.Transform;
        var item = new GameObject("Item", typeof(RectTransform)).Add<NotifyListItem>();
        item.Message = item.GameObject.Add<Label>();
        item.GameObject.Add<LayoutElement>().PreferredHeight = 50;
        notices.Item_Generic = item;
        NotifyList.mNotifyEnable = false;
        list.SetActive(true);

        NotifyList.Push("one");
        NotifyList.Push("two");
        Frame(10);
        Assert.Empty(Shown());

        NotifyList.mNotifyEnable = true;
        Frame(4);
        Assert.Equal(["one", "two"], Shown());
        Assert.True(list.Transform.Child(1).Position.Y < list.Transform.Child(0).Position.Y);
        Frame(40);
        Assert.Empty(Shown());

        NotifyList.Tell("The arena is open.");
        // Three trophies become one line with their count, below the told sentence and in the same
        // notice.
        foreach (string name in new[] { "Tea", "Soup", "Lunch" }) NotifyList.PushTrophy(new TrophyParam { Name = name });
        Frame(4);
        string news = "The arena is open.\n" + LocalizedText.Get("sys.TRPYCOMP_MANY", 3);
        Assert.Equal([news], Shown());

        // Whoever leaves home that soon hasn't read them.
        var elsewhere = new GameObject("Home");
        elsewhere.SetActive(false);
        HomeWindow.mInstance = elsewhere.Add<HomeWindow>();
        Frame();
        Assert.Empty(Shown());
        HomeWindow.mInstance = null;
        // The same text must come back once the window is gone, so it was kept and not dropped.
        Frame(4);
        Assert.Equal([news], Shown());

        // The item that serves as the pattern isn't a child of the list, so its own label doesn't
        // count here.
        string[] Shown() => [.. list.AllInChildren<Label>().Select(static label => label.Text)];
    }
}
