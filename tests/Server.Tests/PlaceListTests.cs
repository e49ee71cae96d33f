namespace Server.Tests;

/// <summary>The list of places with quests for several players.</summary>
public class PlaceListTests : ClientTest
{
    [Fact]
    public void In_the_compact_view_places_stay_small_whenever_they_are_listed_anew()
    {
        SignIn();
        var areas = new GameObject("Areas", typeof(RectTransform)).Add<QuestListV2_MultiPlayCategory>();
        var tab = new GameObject("Area", typeof(RectTransform));
        tab.Transform.SetParent(areas.Transform, false);
        tab.Add<ListItemEvents>();
        tab.Add<Label>();
        tab.Add<LayoutElement>().MinWidth = 100;
        areas.ItemTemplate = tab;

        areas.Activated(0);
        Assert.All(Widths(), static width => Assert.Equal(100, width));
        foreach (int input in new[] { 400, 400, 0 })
        {
            areas.Activated(input);
            Assert.NotEmpty(Widths());
            Assert.All(Widths(), static width => Assert.Equal(70, width, 0.01));
        }

        float[] Widths() => [.. tab.Copies().Select(static row => row.Get<LayoutElement>()!.MinWidth)];
    }
}
