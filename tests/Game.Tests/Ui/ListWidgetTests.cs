/*
 * Tests lists, pull-downs and text widgets inside a view of 200 by 300, which the constructor
 * builds anew for each test. That size decides the expected numbers: how many rows are in sight,
 * how many items make a page and which entries a list asks for. Rect makes the objects, and Frame
 * lets widgets do work they put off, so several tests call it between a change and its assert.
 * Scrolling lists are checked for reusing what they have made.
 */
namespace VIDA.Tests.Ui;

/// <summary>Lists that keep only what is in sight.</summary>
public class ListWidgetTests : GameTest
{
    private readonly GameObject view;

    public ListWidgetTests() => view = Rect("View", null, new(200, 300));

    [Fact]
    public void A_grid_shows_the_rows_in_sight_and_follows_the_scroll()
    {
        var scroller = view.Add<ContentScroller>();
        scroller.Horizontal = false;
        var content = Rect("Content", view, default);
        scroller.Content = (RectTransform)content.Transform;
        var cell = Rect("Cell", content, new(100, 50)).Add<ContentNode>();
        // Inactive while the grid's fields are set, so that it does not start with an unfinished
        // layout.
        content.SetActive(false);
        var grid = content.Add<ContentController>();
        (grid.m_Node, grid.m_CellSize, grid.m_Constraint, grid.m_ConstraintCount) = (cell, new(100, 50), ContentController.Constraint.FixedColumnCount, 2);
        content.SetActive(true);
        var source = new ContentSource();
        source.SetTable([.. Enumerable.Range(0, 1000).Select(static _ => new ContentSource.Param())]);

        grid.Initialize(source, Vector2.Zero);
        for (int i = 0; i < 14; i++) Frame(); // each brings at least one
        // 1000 entries in 2 columns make 500 rows of 50, hence 25000. The view holds 6 rows, and
        // one more is kept ready: 7 × 2 = 14 nodes.
        Assert.Equal(25000, ((RectTransform)content.Transform).Rect.Height);
        Assert.Equal(Enumerable.Range(0, 14), Shown());

        // 5000 / 50 scrolls to row 100, whose first entry is 200. One row is kept above and one
        // below the 6 in sight, so rows 99 to 106 give 198 to 213.
        grid.anchoredPosition = new(0, 5000);
        for (int i = 0; i < 2; i++) Frame();
        Assert.Equal(Enumerable.Range(198, 16), Shown());
        // After 14 nodes at the top, 16 in all means that the scroll reused them and added just
        // two.
        Assert.Equal(16, grid.GetNodeCount());
        Assert.Empty(Errors);

        // Reused nodes stand in no particular order, and some may be inactive, so the active ones
        // are picked and sorted.
        IEnumerable<int> Shown() => grid.GetNodeAll().Where(static node => node.GameObject.Active).Select(static node => node.index).Order();
    }

    [Fact]
    public void A_row_that_names_something_unknown_is_left_out_and_the_others_stay()
    {
        var template = Rect("Row", view, new(100, 50));

        var rows = template.Repeat(["first", "lost", "last"], static (row, name) =>
        {
            // The exception does not leave Repeat: it becomes one logged error, the row is missing
            // from the result, and "last" is still built.
            if (name == "lost") throw new KeyNotFoundException<UnitParam>(name);
            row.Name = name;
        });
        Frame();

        Assert.Equal(["first", "last"], rows.Select(static row => row.Name));
        Assert.Equal(3, view.Transform.ChildCount);
        Assert.Single(Errors);
    }

    [Fact]
    public void A_virtual_list_hands_its_bodies_on()
    {
        var scroll = view.Add<ScrollView>();
        scroll.Horizontal = false;
        var list = Rect("List", view, default).Add<VirtualList>();
        (scroll.Content, list.ScrollRect, list.ItemSize) = ((RectTransform)list.Transform, scroll, new(100, 100));
        List<int> asked = [];
        // Current is the body the list already has to offer; a new one is made only when there is
        // none.
        list.OnGetItemObject = (id, _, current) =>
        {
            asked.Add(id);
            return current ?? (RectTransform)Rect("Body", null, new(100, 100)).Transform;
        };
        for (int i = 0; i < 50; i++) list.AddItem(i);
        Frame();
        // Forgets the requests of the first layout, so that only those after the scroll are
        // compared.
        asked.Clear();

        // Position 0 is the bottom. Two columns and three rows fit the view, so the last six of 50
        // entries, 44 to 49, are asked for, each once.
        scroll.VerticalPosition = 0;
        list.Rebuild();

        Assert.Equal(Enumerable.Range(44, 6), asked.Order());
        Assert.NotNull(list.FindItem(49));
    }

    [Fact]
    public void A_fixed_list_turns_to_the_page_of_what_is_chosen()
    {
        // Cells of 100 give 2 × 3 = 6 items a page. Twenty words need 4 pages, and word 13 lies on
        // page 13 / 6 = 2, which begins with word 12.
        view.Add<GridLayout>().CellSize = new(100, 100);
        var list = view.Add<Paged>();
        list.MaxSelection = 2;
        string[] words = [.. Enumerable.Range(0, 20).Select(static n => "w" + n)];
        list.SetData(words, typeof(string));
        list.SetSelection([words[13]], invoke: true, focus: true);
        int told = 0;
        // Set after SetSelection and still called once: the report waits for the next frame.
        list.OnSelectionChange = _ => told++;
        Frame();
        Assert.Equal((2, 4, 1), (list.Page, list.MaxPage, told));

        var first = list.Transform.Child(0).GameObject.Get<ListItemEvents>()!;
        first.Select();
        // Child 2 is word 14. Two words are chosen already, which is the maximum, so it is refused
        // rather than replacing one.
        list.Transform.Child(2).GameObject.Get<ListItemEvents>()!.Select();
        Assert.Equal([words[13], words[12]], list.Selection); // the third finds no room
        // Selecting a chosen item again takes it out of the selection.
        first.Select();
        Assert.Equal([words[13]], list.Selection);
    }

    [Fact]
    public void A_pull_down_tells_once_of_a_new_choice()
    {
        var pulldown = Rect("Pulldown", view, new(100, 30)).Add<Pulldown>();
        pulldown.PulldownMenu = (RectTransform)Rect("Menu", view, new(100, 90)).Transform;
        var template = Rect("Template", view, new(100, 30));
        (pulldown.PulldownItemTemplate, pulldown.PulldownText) = (template, template.Add<Label>());
        pulldown.SelectionText = Rect("Caption", view, new(100, 30)).Add<Label>();
        List<int> told = [];
        pulldown.OnSelectionChangeDelegate = told.Add;
        foreach (int value in (int[])[10, 20, 30]) pulldown.AddItem("v" + value, value);

        // Selection is an index, so 1 means the value 20. Setting it tells nobody;
        // TriggerItemChange does, and a second call finds nothing new to tell.
        pulldown.Selection = 1;
        Assert.Empty(told);
        pulldown.TriggerItemChange();
        pulldown.TriggerItemChange();

        Assert.Equal([20], told);
        Assert.Equal("v20", pulldown.SelectionText.Text);
    }

    [Theory]
    [InlineData(0.5f, -50)]
    [InlineData(0.05f, 136)]
    public void A_menu_opens_where_there_is_room_and_the_way_back_closes_it(float height, float place)
    {
        var screen = Rect("Screen", null, default);
        screen.Add<Canvas>();
        var caption = Rect("Pulldown", screen, new(100, 46));
        var pulldown = caption.Add<Pulldown>();
        ((RectTransform)caption.Transform).AnchoredPosition = new(0, (height - 0.5f) * Viewport.Height);
        var menu = pulldown.PulldownMenu = (RectTransform)Rect("Menu", caption, new(100, 132)).Transform;
        // Places are measured from the caption's top left corner. Opened downwards, the menu's top
        // is at -50, 4 below a caption of 46. Near the bottom of the screen it opens upwards with
        // the same gap: 132 + 4 = 136.
        menu.AnchorMin = menu.AnchorMax = menu.Pivot = Vector2.UnitY;
        menu.AnchoredPosition = new(0, -50);
        menu.GameObject.Add<Canvas>().OverrideSorting = true;
        pulldown.PulldownItemTemplate = Rect("Template", menu.GameObject, new(100, 44)).Add<PulldownItem>().GameObject;
        foreach (int value in (int[])[10, 20, 30]) pulldown.AddItem("v" + value, value);
        Frame();

        pulldown.OpenPulldown();
        Assert.Equal((true, place), (menu.GameObject.Active, menu.AnchoredPosition.Y));
        BackHandler.Invoke();
        Assert.False(menu.GameObject.Active);
    }

    /// <summary>
    /// Commas are set every three digits from the right; three digits or none stay as they are.
    /// </summary>
    [Theory]
    [InlineData("123", "123")]
    [InlineData("1234", "1,234")]
    [InlineData("1234567", "1,234,567")]
    [InlineData("", "")]
    public void Amounts_stand_in_groups(string raw, string shown) => Assert.Equal(shown, CurrencyBitmapText.CreateFormatedText(raw));

    [Fact]
    public void A_button_waits_for_its_field_and_for_the_network()
    {
        var button = Rect("Button", view, default).Add<Button>();
        var field = Rect("Field", view, default).Add<InputField>();
        var validator = button.GameObject.Add<UIValidator>();
        (validator.Input, validator.Mask) = (field, CriticalSections.Network);
        Frame();
        Assert.False(button.Interactable);
        // The text is cut at the emoji, so the "x" behind it is lost too.
        field.Text = "Ada😀x";
        Assert.Equal("Ada", field.Text);
        Assert.True(button.Interactable);
        // Entering the section disables the button at once, though the field still has its text.
        CriticalSection.Enter(CriticalSections.Network);
        Assert.False(button.Interactable);
    }

    [Fact]
    public void A_number_counts_up_only_while_it_is_seen()
    {
        var gold = Rect("Gold", view, new(200, 30)).Add<CountingText>();
        gold.Text = "5";
        Frame();
        gold.Text = "5000000";
        Frame();
        // After one frame the number is still on its way up and so narrower than the final one.
        // Hiding and showing it skips the rest of the count.
        float counting = gold.PreferredWidth;

        gold.GameObject.SetActive(false);
        gold.GameObject.SetActive(true);
        Assert.True(gold.PreferredWidth > counting);
    }

    private static GameObject Rect(string name, GameObject? parent, Vector2 size)
    {
        var o = new GameObject(name, typeof(RectTransform));
        if (parent is not null) o.Transform.SetParent(parent.Transform, keepWorld: false);
        ((RectTransform)o.Transform).SizeDelta = size;
        return o;
    }

    private sealed class Paged : VIDA_FixedList
    {
        protected override GameObject CreateItem() => new("Item", typeof(RectTransform), typeof(ListItemEvents));
    }
}
