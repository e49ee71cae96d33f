using Content.Kit;

namespace Content.Home;

/// <summary>Short news that slide in beside the purse, where no room has its headings: missions done, awards, thanks from friends.</summary>
internal static class Notices
{
    internal const string Path = "UI/Notices";

    /// <summary>Leaves room for a room's name and the buttons beside it, also in longer languages.</summary>
    private const float Width = 284;

    [Tree(Path)]
    private static GameObject List()
    {
        var top = new GameObject("Notices", typeof(RectTransform), typeof(Canvas));
        top.Get<Canvas>()!.SortingOrder = 900;
        var list = top.Add<NotifyList>();
        list.ListParent = Ui.Make<RectTransform>(top, "Shown").Place(Align.UpperRight, -494, -12, Width, 400);
        (list.MaxHeight, list.Lifetime) = (60, 3);
        list.ListParent.GameObject.Add<CanvasGroup>().BlocksRaycasts = false;
        list.Item_Generic = Item(top, "News", Sign.News);
        list.Item_MultiInvitation = Item(top, "Friend", Sign.Unit);
        return top;
    }

    /// <summary>Several at once, and after a while one more.</summary>
    [Tree("Gallery/Notices")]
    private static GameObject Samples()
    {
        var top = List();
        top.Get<NotifyList>()!.DebugItems = ["The first of three.", "The second, which has so much to tell that it needs another line.", "The third.", "", "", "", "", "And one alone."];
        top.Node<FlowNode_Startup>().Link(top.Node<FlowNode_NotifyStatus>(), "Enable");
        return top;
    }

    private static NotifyListItem Item(GameObject list, string name, Sign sign)
    {
        var plate = Ui.Panel(list, Plate.Dark, 10).Named(name).Place(Align.UpperLeft, 0, 0, Width, 48);
        plate.GameObject.Add<SizeFitter>().Vertical = FitMode.Preferred;
        plate.GameObject.Add<CanvasGroup>().BlocksRaycasts = false;
        Ui.Image(plate, Skin.Ink).Cover(5, 5, 5, 5); // or words that lie behind would shine through
        var item = plate.GameObject.Add<NotifyListItem>();
        var line = Ui.Line(plate);
        Ui.Icon(line, sign, 28).Color = Skin.Yolk;
        item.Message = Ui.Text(line, "", TextLook.Body).Grow();
        item.Message.Size = 16;
        item.GameObject.SetActive(false);
        return item.Plays(new MotionGraph()
            .State("in", new MotionClip().Fade(0, 1, 0.2f)).State("out", new MotionClip().Fade(1, 0, 0.3f)).Go("out", "KILL", true, from: "in"));
    }
}
