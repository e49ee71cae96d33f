/*
 * Tests windows, buttons, grids and tabs by driving the game loop by hand. Open builds a template,
 * copies it onto the sheet and runs some frames, after which a test acts and calls Frames again
 * before it looks. The loop and Application.IsPlaying are global, so both are set up before each
 * test and put back after it.
 */
using System.Numerics;
using Content.Kit;
using VIDA;

namespace Content.Tests;

public sealed class KitTests : IDisposable
{
    private readonly Transform sheet;

    public KitTests()
    {
        GameLoop.Reset();
        Application.IsPlaying = true;
        sheet = new GameObject("Sheet", typeof(Canvas), typeof(Raycaster)).Transform;
    }

    public void Dispose()
    {
        GameLoop.Reset();
        Application.IsPlaying = false;
    }

    /// <summary>
    /// A WindowController waits to be told to open, while a UIWindow is open as soon as its first
    /// frames have run.
    /// </summary>
    [Fact]
    public void Windows_reach_the_states_that_their_owners_wait_for()
    {
        var window = Open<WindowController>();
        window.Open();
        Frames();
        Assert.True(window.IsOpened);
        window.Close();
        Frames();
        Assert.True(window.IsClosed);

        var dialog = Open<UIWindow>();
        Assert.True(dialog.IsOpened);
        dialog.Close();
        Frames();
        Assert.False(dialog.GameObject.Active);
    }

    [Theory]
    [InlineData("Gallery/Kit")]
    [InlineData("Gallery/Window")]
    [InlineData("Gallery/Picker")]
    [InlineData("UI/Dialogs/TitledQuestion")]
    public void Buttons_are_large_enough_and_can_be_reached(string path)
    {
        Objects.Copy(Resources.Load<GameObject>(path)!, sheet);
        Frames();
        var buttons = sheet.AllInChildren<Button>();
        Assert.NotEmpty(buttons);
        Assert.All(buttons, button =>
        {
            var rect = (RectTransform)button.Transform;
            Assert.True(rect.Rect.Width >= 34 && rect.Rect.Height >= 34, $"{button} is only {rect.Rect.Width} x {rect.Rect.Height}.");
            var hits = new List<Graphic>();
            var middle = rect.ToWorld(new Vector3(rect.Rect.Center, 0));
            Canvases.Hits(new(middle.X, middle.Y), hits);
            // A button in a scroll view may lie out of sight, where nothing of it can be hit. One
            // that is hit but lies behind something else is not excused.
            bool scrolledAway = button.InParents<ScrollView>() is not null && hits.TrueForAll(hit => hit.GameObject != button.GameObject);
            // The first hit has to be the button's own object, so even a child that catches hits
            // in front of it would fail here.
            Assert.True(scrolledAway || hits[0].GameObject == button.GameObject, $"{hits.FirstOrDefault()} lies over {button}.");
        });
    }

    [Fact]
    public void A_star_of_an_earlier_battle_stays_lit_on_the_result_screen()
    {
        var template = Resources.Load<GameObject>("UI/QuestResult")!.InChildren<BattleResultMissionDetail>(inactive: true)!.ItemTemplate!;
        // The star must remember "clear" through a later "off"; "off" alone leaves it dark.
        Assert.Equal((1, 0), (LitAfter("clear", "off"), LitAfter("off")));
        Assert.Equal(1, LitAfter("on"));

        // Takes a new star for each call, so that no trigger carries over, and gives the animator
        // time after each one.
        float LitAfter(params string[] triggers)
        {
            var star = Objects.Copy(template, sheet).Star!;
            foreach (string trigger in triggers)
            {
                GameUtility.SetAnimatorTrigger(star, trigger);
                Frames();
            }
            return star.Transform.Find("Lit")!.GameObject.Get<Image>()!.Color.A;
        }
    }

    [Fact]
    public void A_long_grid_keeps_only_the_cells_in_sight_and_scrolls_to_its_end()
    {
        var grid = Open<RectTransform>(static window => Ui.Cell<ContentNode>(Ui.List(window, out ContentController _, new(140, 100), columns: 4)))
            .InChildren<ContentController>()!;
        var source = new ContentSource();
        source.SetTable([.. Enumerable.Range(0, 1000).Select(static _ => new ContentSource.Param())]);
        grid.Initialize(source, Vector2.Zero);
        // Zero is the end of the list, where cell 999 has to be in sight.
        grid.scroller!.NormalizedPosition = Vector2.Zero;
        Frames();

        var cells = grid.AllInChildren<ContentNode>();
        // A thousand entries in four columns make 250 rows, yet only cells for a few rows may
        // exist.
        Assert.InRange(cells.Length, 16, 32);
        Assert.Equal(new Vector2(140, 100), Assert.Single(cells, static cell => cell.index == 999 && cell.IsViewIn).rectTransform.Rect.Size);
    }

    [Fact]
    public void Tabs_that_code_makes_show_their_texts_and_exclude_each_other()
    {
        var tabs = Open<RectTransform>(static window => Ui.Tabs(window, "", ("a", "First"), ("b", "Second"))).InChildren<TabMaker>()!;
        tabs.Create(["a", "b"]);
        tabs.SetOn("a", true);
        // Must switch the first tab off again, though nobody asks for that.
        tabs.SetOn("b", true);

        Assert.Equal(["First", "Second"], tabs.AllInChildren<Label>().Select(static label => label.Text));
        Assert.Equal([false, true], tabs.GetInfos().Select(static tab => tab.values.GetUIImage("on")!.GameObject.Active));
    }

    /// <summary>
    /// The template is made while the game doesn't play, so that nothing in it starts before fill
    /// has finished it. The copy is made while it plays and starts like any window.
    /// </summary>
    private T Open<T>(Action<T>? fill = null) where T : Component
    {
        Application.IsPlaying = false;
        var template = Ui.Window<T>(typeof(T).Name);
        fill?.Invoke(template);
        Application.IsPlaying = true;
        var window = Objects.Copy(template, sheet);
        Frames();
        return window;
    }

    /// <summary>
    /// Twenty steps of a thirtieth are two thirds of a second, in which animations have to end.
    /// </summary>
    private static void Frames()
    {
        for (int i = 0; i < 20; i++) GameLoop.Step(1 / 30.0);
    }
}
