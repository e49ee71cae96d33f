/*
 * Builds small canvases with the inherited Screen and Box and checks what is drawn, hit, faded and
 * rebuilt. Drawn lists names from back to front, Hits from front to back. Most changes show in
 * Canvases.Shown only after a Frame, so the tests change something, run a frame and then compare.
 */
namespace Engine.Tests.Ui;

public class CanvasTests : UiTest
{
    [Fact]
    public void Canvases_lie_by_order_then_age_and_nested_ones_in_their_place()
    {
        // Made first and still drawn last: the order of 5 outweighs age, which decides only
        // between Low and Younger.
        Box(Screen("High", 5), "high", 0, 0, 10, 10);
        var low = Screen("Low");
        Box(low, "a", 0, 0, 10, 10);
        var nested = Box(low, "nested", 0, 0, 10, 10).GameObject.Add<Canvas>();
        Box(low, "b", 0, 0, 10, 10);
        Box(Screen("Younger"), "younger", 0, 0, 10, 10);
        Frame();
        Assert.Equal("a nested b younger high", Drawn());

        // With its own order of 9 the nested canvas leaves its place between a and b and goes
        // above High with 5.
        nested.OverrideSorting = true;
        nested.SortingOrder = 9;
        Frame();
        Assert.Equal("a b younger high nested", Drawn());

        // Takes the nested canvas away too, although that one still sorts by itself.
        low.Enabled = false;
        Frame();
        Assert.Equal("younger high", Drawn());
        low.Enabled = true;
        // Without its own order the nested canvas is placed by sibling index again, now ahead of
        // a.
        nested.Transform.SiblingIndex = 0;
        nested.OverrideSorting = false;
        Frame();
        Assert.Equal("nested a b younger high", Drawn());
    }

    [Fact]
    public void Touches_reach_what_shows_in_front_first()
    {
        var screen = Screen();
        var list = Box(screen, "list", 100, 100, 100, 100);
        list.GameObject.Add<ClipArea>();
        // Positions count from the parent's lower left corner: the row spans x 150 to 250 on the
        // screen, the list's clip ends at 200, and "far" begins at 600, so it is not even drawn.
        Box(list, "row", 50, 0, 100, 20);
        Box(list, "far", 500, 0, 100, 20);
        Assert.Equal("row list", Hits(160, 110));
        Assert.Equal("", Hits(210, 110)); // the row goes on there, but clipped
        Assert.Equal("", Hits(200, 110)); // the upper edge belongs to the neighbour
        Assert.Equal("list row", Drawn());

        var group = list.GameObject.Add<CanvasGroup>();
        // Set on the list's group, this also takes the row out of reach.
        group.BlocksRaycasts = false;
        Assert.Equal("", Hits(160, 110));
        // Restored first, so that the next miss can only come from the disabled Raycaster.
        group.BlocksRaycasts = true;
        screen.GameObject.Get<Raycaster>()!.Enabled = false;
        Assert.Equal("", Hits(160, 110));
    }

    [Fact]
    public void Groups_multiply_their_alpha_up_to_one_that_stands_for_itself()
    {
        var outer = Box(Screen(), "outer", 0, 0, 50, 50);
        outer.GameObject.Add<CanvasGroup>().Alpha = 0.5f;
        var inner = Box(outer, "inner", 0, 0, 50, 50);
        var group = inner.GameObject.Add<CanvasGroup>();
        group.Alpha = 0.5f;
        Frame();
        // The inner box gets 0.5 × 0.5 = 0.25. Once its group ignores its parents it keeps its own
        // 0.5, and the outer group's Interactable no longer reaches it either.
        Assert.Equal([0.5f, 0.25f], Canvases.Shown[0].Items.Select(static i => i.Alpha));
        group.IgnoreParentGroups = true;
        outer.GameObject.Get<CanvasGroup>()!.Interactable = false;
        Frame();
        Assert.Equal([0.5f, 0.5f], Canvases.Shown[0].Items.Select(static i => i.Alpha));
        Assert.True(CanvasGroup.AllowsUse(inner.Transform));
        Assert.False(CanvasGroup.AllowsUse(outer.Transform));
    }

    [Fact]
    public void Only_changes_touch_what_was_drawn()
    {
        var screen = Screen();
        var a = Box(screen, "a", 0, 0, 10, 10);
        var other = Screen("Other");
        var holder = Box(other, "holder", 0, 0, 10, 10);
        Frame(2);
        // The order matters: "activity" hides a, the next entry shows it again, and the child
        // added last is needed for the check after the loop.
        var changes = new (string Name, Action Change)[]
        {
            ("colour", () => a.Color = Color.Red),
            ("place", () => a.Transform.LocalPosition += Vector3.UnitX),
            ("place above", () => screen.Transform.LocalPosition += Vector3.UnitX),
            ("size", () => ((RectTransform)a.Transform).SizeDelta = new(20)),
            ("activity", () => a.GameObject.SetActive(false)),
            ("activity again", () => a.GameObject.SetActive(true)),
            ("a new child", () => Box(a, "child", 0, 0, 5, 5)),
        };
        foreach (var (name, change) in changes)
        {
            // Each round runs an idle frame first, which must leave the version alone, so that a
            // later rise is owed to the change and not to leftovers of the round before.
            int before = Version(screen), unrelated = Version(other);
            Frame();
            Assert.True(before == Version(screen), "still before " + name);
            change();
            Frame();
            Assert.True(before < Version(screen), name);
            Assert.Equal(unrelated, Version(other));
        }
        // Moves a with its child to the other canvas; had the first canvas kept them, their names
        // would appear twice.
        a.Transform.SetParent(holder.Transform, false);
        Frame();
        Assert.Equal("holder a child", Drawn());

        // Single also fails the test when a canvas is missing from the shown ones or listed twice.
        static int Version(Canvas canvas) => Canvases.Shown.Single(l => l.Canvas == canvas).Version;
    }

    [Theory]
    [InlineData(ScreenMatch.Expand, 0, 0.5f)]
    [InlineData(ScreenMatch.Shrink, 0, 1f)]
    [InlineData(ScreenMatch.Match, 0.5f, 0.7071f)]
    public void A_screen_canvas_follows_picture_and_reference(ScreenMatch match, float weight, float scale)
    {
        // The screen is 1334 by 750, so against the reference the width gives 1 and the height
        // 0.5. Expand takes the smaller, Shrink the larger, and Match at weight 0.5 the geometric
        // mean, √(1 × 0.5) = 0.7071, not 0.75. The corners stay on the screen's edges at any of
        // these scales.
        var canvas = Screen();
        var scaler = canvas.GameObject.Add<CanvasScaler>();
        (scaler.ScreenMatch, scaler.MatchWeight, scaler.ReferenceResolution) = (match, weight, new(1334, 1500));
        Frame();
        var corners = new Vector3[4];
        ((RectTransform)canvas.Transform).WorldCorners(corners);
        Assert.Equal(scale, canvas.ScaleFactor, 0.001f);
        Assert.Equal(scale, canvas.Transform.LocalScale.X, 0.001f);
        Assert.Equal(new Vector3(0, 0, 0), corners[0]);
        Assert.Equal(1334, corners[2].X, 0.01f);
        Assert.Equal(750, corners[2].Y, 0.01f);
    }

    [Fact]
    public void A_dialog_keeps_its_size_on_another_canvas_and_fills_the_screen_alone()
    {
        var dialog = Screen("Dialog");
        var rect = (RectTransform)dialog.Transform;
        var place = Box(Screen("Other"), "place", 100, 100, 50, 50);
        dialog.Transform.SetParent(place.Transform, false);
        rect.AnchoredPosition = Vector2.Zero;
        Frame();
        Assert.Equal(new Vector2(1334, 750), rect.Rect.Size);
        // The pivot lands on the lower left corner of "place". Alone again, the canvas is centred
        // by the next frame at half of 1334 by 750, whatever its anchored position was.
        Assert.Equal(new Vector3(100, 100, 0), rect.Position);
        dialog.Transform.SetParent(null, false);
        Frame();
        Assert.Equal(new Vector3(667, 375, 0), rect.Position);
    }

    private sealed class Broken : Graphic
    {
        /// <summary>
        /// Names three corners of a mesh to which none were added, so building fails as well as hit
        /// testing.
        /// </summary>
        public override void BuildMesh(UiMesh mesh) => mesh.Triangle(0, 1, 2);
        public override bool HitTest(Vector2 pointer) => throw new InvalidOperationException("no");
    }

    [Fact]
    public void A_broken_graphic_spoils_nothing_else()
    {
        var screen = Screen();
        Box(screen, "behind", 0, 0, 50, 50);
        var o = Box(screen, "broken", 0, 0, 50, 50).GameObject;
        // Switched off so that the box can be hit only through Broken.
        o.Get<Image>()!.Enabled = false;
        o.Add<Broken>();
        Assert.Equal("behind", Hits(10, 10));
        Assert.Equal(2, Errors.Count);
    }
}
