/*
 * Builds a scroll view in code and moves its icons by hand, to check how
 * JobIconScrollListController and ScrollClamped_JobIcons share one content object. The constructor
 * wires both to the same view, has the strip create its icons from the template and then runs a
 * frame. Each test moves the content or asks the dial for a focus, then calls Step, and reads the
 * places and scales only after it. An icon's place in the view is the strip's AnchoredPosition
 * plus the position of the item.
 */
namespace VIDA.Tests.Units;

/// <summary>The strip of a unit's jobs, with icons 80 wide in a view of 600.</summary>
public class JobStripTests : GameTest
{
    private readonly JobIconScrollListController strip;
    private readonly ScrollClamped_JobIcons dial;

    public JobStripTests()
    {
        var scroll = Rect("Scroll", null, new(600, 80)).Add<ScrollAutoFit>();
        (scroll.UseAutoFit, scroll.HorizontalMode, scroll.Vertical, scroll.Movement, scroll.ItemScale) = (true, true, false, ScrollMovement.Free, 1);
        var view = (RectTransform)Rect("View", scroll.GameObject, default).Transform;
        (view.AnchorMin, view.AnchorMax) = (Vector2.Zero, Vector2.One);
        scroll.Content = (RectTransform)Rect("Content", view.GameObject, default).Transform;
        // Anchored to the middle of the view's left edge, the content has an AnchoredPosition.X
        // that counts from there.
        scroll.Content.AnchorMin = scroll.Content.AnchorMax = new(0, 0.5f);
        var icon = Rect("Icon", scroll.Content.GameObject, new(80)).Add<UnitInventoryJobIcon>();
        (icon.base_job_icon_button, icon.cc_job_icon_button) = (Button("Job"), Button("Higher"));
        icon.cc_job_icon_button.GameObject.SetActive(false);

        strip = scroll.Content.GameObject.Add<JobIconScrollListController>();
        dial = scroll.Content.GameObject.Add<ScrollClamped_JobIcons>();
        (strip.mTemplateItem, strip.mViewPort, dial.ViewObj, dial.AutoFit) = ((RectTransform)icon.Transform, view, view, scroll);
        // Names each button after one of three jobs that repeat along the strip. Adding 30 keeps
        // the remainder from being negative for indexes down to -30: index -1 gives 29 % 3 = 2,
        // where -1 % 3 would give -1.
        dial.OnFrameOutItem = static (item, index) => item.Get<UnitInventoryJobIcon>()!.BaseJobIconButton.GameObject.Name = $"{(index + 30) % 3}";
        strip.CreateInstance();
        Frame();

        VIDA_Button Button(string name)
        {
            var button = Rect(name, icon.GameObject, new(80)).Add<VIDA_Button>();
            button.GameObject.Add<Animator>();
            return button;
        }
    }

    [Theory]
    [InlineData(2000)]
    [InlineData(-2000)]
    public void An_endless_strip_goes_on_with_the_next_job_on_either_side(float way)
    {
        strip.m_ScrollMode = JobIconScrollListController.Mode.Reverse;
        strip.Repotision();
        // Goes 2000 in 40 steps of 50, less than the width of an icon, so about 25 icons pass and
        // the eight objects have to be used again.
        for (int i = 0; i < 40; i++)
        {
            strip.GetRectTransForm.AnchoredPosition += new Vector2(way / 40, 0);
            strip.Step();
        }

        int[] numbers = [.. strip.Items.Select(static item => int.Parse(item.gameObject.Name))];
        // The objects carry their index as name, so after the recycling the eight names must still
        // be consecutive, in the order of Items.
        Assert.Equal(Enumerable.Range(numbers[0], 8), numbers);
        Assert.Equal(way > 0, numbers[0] < -8);
        Assert.True(strip.AnchoredPosition + strip.Items[0].position.X < 120 && strip.AnchoredPosition + strip.Items[^1].position.X > 440); // the view is full
    }

    [Theory]
    [InlineData(900, 440)]
    [InlineData(-900, 0)]
    public void A_short_strip_stops_where_its_last_job_meets_the_edge(float pull, float edge)
    {
        // Only the first three icons stay active, so the strip is shorter than the view.
        strip.Items.ForEach(item => item.gameObject.SetActive(strip.Items.IndexOf(item) < 3));
        strip.Repotision(); // three that stand alone leave 80 on each side
        GameObject? stoppedBy = null;
        strip.OnItemPositionAreaOver.Add(item => stoppedBy = item);

        strip.GetRectTransForm.AnchoredPosition = new(pull, 0);
        strip.Step();

        // Pulled to the right, the third icon meets the edge at 440 (600 less 80 twice); pulled to
        // the left, the first one meets the edge at 0.
        var end = strip.Items[pull > 0 ? 2 : 0];
        float half = 40 * end.rectTransform.LocalScale.X;
        Assert.Same(end.gameObject, stoppedBy);
        // Placing the icons draws them to the middle afterwards, by no more than they have shrunk.
        Assert.InRange(Math.Abs(strip.AnchoredPosition + end.position.X + (pull > 0 ? half : -half) - edge), 0, 15);
    }

    [Fact]
    public void The_job_in_the_middle_is_the_largest()
    {
        strip.m_ScrollMode = JobIconScrollListController.Mode.Reverse;
        strip.Repotision();

        // Several icons can stand for job 1, so Focus gets all of them and returns the one it
        // chose.
        var chosen = dial.Focus(strip.Items.Where(static item => item.job_icon.BaseJobIconButton.GameObject.Name == "1").Select(static item => item.gameObject), true, false);
        strip.Step();

        var item = strip.Items.Single(item => item.gameObject == chosen);
        Assert.Equal(220, strip.AnchoredPosition + item.rectTransform.AnchoredPosition.X, 0.01f);
        Assert.Equal(1, item.rectTransform.LocalScale.X, 0.001f);
        Assert.All(strip.Items.Where(other => other != item), static other => Assert.InRange(other.rectTransform.LocalScale.X, 0.75f, 0.95f));
    }

    private static GameObject Rect(string name, GameObject? parent, Vector2 size)
    {
        var rect = new GameObject(name).Add<RectTransform>();
        if (parent != null) rect.SetParent(parent.Transform, keepWorld: false);
        rect.SizeDelta = size;
        return rect.GameObject;
    }
}
