/*
 * Measures frames of a scroll view whose content is a column of a thousand rows, each with nested
 * layouts. Run builds the list once and then measures it at rest, while scrolling, and while the
 * amount in the last row changes. The content takes its height from its rows through the
 * SizeFitter, so a changed text can set off layout work from the label up to the whole list.
 */
namespace Bench;

/// <summary>A list of a thousand rows, as the longest screens have it: scrolled, and with one text in it that grows.</summary>
internal static class ListBench
{
    private const int Rows = 1000;

    public static void Run()
    {
        new GameObject("Events").Add<PointerModule>();
        var screen = new GameObject("Screen", typeof(Canvas), typeof(Raycaster));
        var view = Add<ScrollView>(screen);
        view.GameObject.Add<ClipArea>();
        ((RectTransform)view.Transform).SizeDelta = new(600, 500);
        view.Movement = ScrollMovement.Free;
        var content = view.Content = Add<RectTransform>(view.GameObject);
        (content.AnchorMin, content.AnchorMax, content.Pivot) = (new(0, 1), Vector2.One, new(0, 1));
        content.GameObject.Add<ColumnLayout>().Spacing = 12;
        content.GameObject.Add<SizeFitter>().Vertical = FitMode.Preferred;
        Label? text = null;
        for (int i = 0; i < Rows; i++) text = AddRow(content.GameObject, i);
        Frame();

        Measure.Time($"{Rows} rows at rest", 0.5, 300, Frame);
        // Six rounds of 300 frames move the content by 1,800 × 15 = 27,000. The rows are at least
        // 84 high with gaps of 12, about 96,000 in all, so there are rows in view throughout.
        Measure.Time($"{Rows} rows, scrolling", 4, 300, () =>
        {
            content.AnchoredPosition = new(0, (content.AnchoredPosition.Y + 15) % 50000);
            Frame();
        });
        int number = 0;
        Measure.Time($"{Rows} rows, one text changed", 8, 50, () =>
        {
            // Going from one digit to three changes the width of the label, which its row has to
            // lay out again.
            text!.Text = (number++ % 1000).ToString();
            Frame();
        });
        Objects.DestroyNow(screen);
    }

    private static Label AddRow(GameObject list, int number)
    {
        var row = Add<Image>(list).GameObject;
        row.Add<Button>();
        row.Add<RowLayout>().Padding = new Padding(12, 8);
        row.Add<LayoutElement>().MinHeight = 84;
        Add<Image>(row).GameObject.Add<LayoutElement>().MinWidth = 62;
        var texts = Add<ColumnLayout>(row).GameObject;
        // The texts take the spare width and push the amount to the far end of the row.
        texts.Add<LayoutElement>().FlexibleWidth = 1;
        Add<Label>(texts).Text = "Pot of mountain tea";
        Add<Label>(texts).Text = "Stamina +60";
        var amount = Add<Label>(row);
        amount.Text = $"×{number % 100}";
        return amount;
    }

    private static T Add<T>(GameObject parent) where T : Component
    {
        var rect = new GameObject("part").Add<RectTransform>();
        rect.SetParent(parent.Transform, false);
        // When T is RectTransform, the one just added is returned and no second one is asked for.
        return rect as T ?? rect.GameObject.Add<T>();
    }

    private static void Frame() => GameLoop.Step(1 / 60.0);
}
