/*
 * Grows random trees of nine boxes, disturbs them in small ways, and checks that one frame's
 * layout equals what repeated forced rebuilds give. Make builds the boxes, Change alters one, and
 * Places records position and size before and after the rebuilds. Every choice draws from the
 * shared random field, so the seed named in a failure replays the same case as long as the order
 * of draws stays the same.
 */
namespace Engine.Tests.Layout;

/// <summary>What a frame lays out after some changes must stand where a layout of everything puts it.</summary>
public class RandomLayoutTests : EngineTest
{
    private readonly List<RectTransform> boxes = [];
    private Random random = new(0);

    [Fact]
    public void Small_changes_end_like_a_new_layout()
    {
        for (int seed = 0; seed < 2000; seed++)
        {
            GameLoop.Reset();
            random = new Random(seed);
            boxes.Clear();
            var canvas = new GameObject("canvas").Add<Canvas>().Transform;
            // The first box must hang from the canvas, since Any cannot pick from an empty list.
            // Later ones go under the canvas one time in four, otherwise under an earlier box.
            for (int i = 0; i < 9; i++) boxes.Add(Make(i == 0 || random.Next(4) == 0 ? canvas : Any()));
            Frame(2);
            for (int step = 0; step < 6; step++)
            {
                for (int changes = random.Next(1, 4); changes > 0; changes--) Change(Any());
                Frame();
                // This has to be a finished list taken before the rebuilds, because they move the
                // very boxes it describes.
                var seen = Places();
                // Boxes are rebuilt in order of creation, not of depth, so one pass may use sizes
                // that a later box still changes.
                for (int round = 0; round < 4; round++)
                    foreach (var box in boxes.Where(static b => b.GameObject.ActiveInHierarchy)) UiLayout.RebuildNow(box);
                Assert.True(seen.Zip(Places()).All(static p => Vector4.Distance(p.First, p.Second) < 0.1f), $"seed {seed}, step {step}");
            }
        }
    }

    private RectTransform Any() => boxes[random.Next(boxes.Count)];

    private List<Vector4> Places() =>
        [.. boxes.Where(static b => b.GameObject.ActiveInHierarchy).Select(static b => new Vector4(b.LocalPosition.X, b.LocalPosition.Y, b.Rect.Width, b.Rect.Height))];

    private RectTransform Make(Transform parent)
    {
        var box = (RectTransform)new GameObject("box", typeof(RectTransform)).Transform;
        box.SetParent(parent, false);
        box.SizeDelta = new(random.Next(20, 200), random.Next(20, 200));
        var o = box.GameObject;
        int kind = random.Next(6);
        if (kind == 0) o.Add<RowLayout>().Spacing = 3;
        if (kind is 1 or 2) o.Add<ColumnLayout>().Spacing = 2;
        if (kind == 2) o.Add<Image>();
        if (kind == 3) o.Add<Label>().Text = new string('x', random.Next(1, 30));
        if (kind == 4) o.Add<LayoutElement>().PreferredWidth = random.Next(10, 100);
        // The left side is evaluated first, so the fitter is already added when Get looks for it.
        if (kind < 3 && random.Next(3) == 0) o.Add<SizeFitter>().Horizontal = o.Get<SizeFitter>()!.Vertical = FitMode.Preferred;
        if (random.Next(3) == 0) o.SetActive(false);
        return box;
    }

    private void Change(RectTransform box)
    {
        switch (random.Next(5))
        {
            case 0:
                box.GameObject.SetActive(!box.GameObject.Active);
                break;
            case 1:
                if (box.Get<Label>() is { } label) label.Text = new string('y', random.Next(1, 40));
                if (box.Get<LayoutElement>() is { } element) element.PreferredWidth = random.Next(10, 100);
                break;
            case 2:
                if (box.Get<LayoutGroup>() is { } group) group.Enabled = !group.Enabled;
                break;
            case 3:
                var parent = Any();
                // Moving a box below its own descendant would close a circle in the tree.
                if (!parent.IsChildOf(box)) box.SetParent(parent, false);
                break;
            default:
                box.SiblingIndex = random.Next(4);
                break;
        }
    }
}
