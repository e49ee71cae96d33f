/*
 * Checks how widgets tied to a parameter type refresh from the player, from bound data or from
 * nothing at all. Widget builds each one while it is inactive and then shows it; after that a
 * frame, a call to UpdateAll or showing it again brings the refresh. The tests differ in which of
 * these they use, because a hidden widget, a timed one and one without data each follow their own
 * rule.
 */
namespace VIDA.Tests;

public sealed class GameParameterTests : GameTest
{
    [Fact]
    public void Hidden_widgets_keep_their_value_unless_it_may_show_them_again()
    {
        var panel = new GameObject("Panel");
        var number = Widget<Label>(panel, ParameterTypes.GLOBAL_PLAYER_GOLD);
        var badge = Widget<RectTransform>(panel, ParameterTypes.BADGE_GIFTBOX);
        var inner = new GameObject("Inner");
        inner.Transform.SetParent(panel.Transform, false);
        var deep = Widget<RectTransform>(inner, ParameterTypes.BADGE_GIFTBOX);
        // The first frame fills in the starting state: no gold, and a badge that its own parameter
        // has switched off.
        Frame();
        Assert.Equal(("0", false), (number.Text, badge.GameObject.Active));

        // The label is hidden from outside, so UpdateAll passes it by and its text stays "0". The
        // badge is inactive too, but its refresh decides whether it shows, so it must still be
        // reached. The one under the hidden Inner stays off.
        number.GameObject.SetActive(false);
        inner.SetActive(false);
        GameManager.Instance.Player.GainGold(70);
        GameManager.Instance.BadgeFlags = GameManager.BadgeTypes.GiftBox;
        GameParameter.UpdateAll(panel);
        Assert.Equal(("0", true), (number.Text, badge.GameObject.Active));
        Assert.False(deep.GameObject.Active);

        // Showing the label refreshes it at once; no frame is needed in between.
        number.GameObject.SetActive(true);
        Assert.Equal("70", number.Text);
    }

    [Fact]
    public void A_value_that_counts_down_refreshes_on_time_and_starts_anew_when_shown_again()
    {
        var clock = new GameObject("Clock").Add<CountingWidget>();
        Frame();
        Assert.Equal(1, clock.Refreshes);
        // An interval of 1 has not run out after nine more frames, but has after eleven.
        Frame(9);
        Assert.Equal(1, clock.Refreshes);
        Frame(2);
        Assert.Equal(2, clock.Refreshes);

        clock.GameObject.SetActive(false);
        Frame(20);
        Assert.Equal(2, clock.Refreshes);
        // Being shown refreshes at once, whatever was left of the interval; the 20 hidden frames
        // added nothing.
        clock.GameObject.SetActive(true);
        Assert.Equal(3, clock.Refreshes);
        // Zero ends the repeats. BatchUpdate would set the interval to 1 again, but it is no
        // longer called.
        clock.SetUpdateInterval(0);
        Frame(20);
        Assert.Equal(3, clock.Refreshes);
    }

    [Fact]
    public void A_material_is_marked_only_while_it_lacks()
    {
        var need = Widget<Label>(new GameObject("Panel"), ParameterTypes.UNIT_TOBIRA_ENHANCE_REQAMOUNT);
        var recipe = new TobiraEnhanceRecipe { Amount = 1, RequiredAmount = 2 };
        DataSource.Bind(need.GameObject, recipe);
        Frame();
        Assert.NotEqual(Color.White, need.Color);
        // The bound object itself is changed, so UpdateAll has to read it afresh. With 2 of 2 the
        // mark goes and the colour is white again.
        recipe.Amount = 2;
        GameParameter.UpdateAll(need.GameObject);
        Assert.Equal(("2", Color.White), (need.Text, need.Color));
    }

    [Fact]
    public void Without_data_the_author_s_words_come_back()
    {
        var name = Widget<Label>(new GameObject("Panel"), ParameterTypes.QUEST_NAME, "No quest");
        var quest = new QuestParam { name = "Down the well" };
        DataSource.Bind(name.GameObject, quest);
        Frame();
        Assert.Equal("Down the well", name.Text);
        // Binding null takes the quest away, and the label falls back to the text it had before
        // its parameter was added.
        DataSource.Bind<QuestParam?>(name.GameObject, null);
        GameParameter.UpdateAll(name.GameObject);
        Assert.Equal("No quest", name.Text);
    }

    [Fact]
    public void A_room_s_empty_place_has_no_name_and_a_ground_without_a_picture_isn_t_drawn()
    {
        var panel = new GameObject("Panel");
        var name = Widget<Label>(panel, ParameterTypes.MULTI_PLAYER_NAME, "Somebody");
        var ground = Widget<Image>(panel, ParameterTypes.VERSUS_MAP_THUMNAIL);
        // Nothing is bound here. The name turns empty instead of keeping "Somebody", unlike the
        // quest name above.
        Frame();
        Assert.Equal(("", false), (name.Text, ground.Enabled));
    }

    [Fact]
    public void A_row_of_diamonds_grows_with_the_rarity_and_keeps_what_it_has()
    {
        var row = Widget<RectTransform>(new GameObject("Panel"), ParameterTypes.FILTER_TOGGLE_RARITY);
        new GameObject("Diamond").Transform.SetParent(row, false);
        // Rarity 4 brings the row from one child to five. Rarity 2 needs fewer, but the children
        // stay, so the order 4, 2 matters.
        Assert.Equal([5, 5], new[] { 4, 2 }.Select(rarity =>
        {
            DataSource.Bind(row.GameObject, new FilterUtility.FilterBindData("", Rarity: rarity));
            GameParameter.UpdateAll(row.GameObject);
            return row.ChildCount;
        }));
    }

    private static T Widget<T>(GameObject parent, ParameterTypes type, string text = "") where T : Component
    {
        var o = new GameObject(type.ToString(), typeof(RectTransform));
        // Kept inactive until the text and the parameter type are set, so that the first refresh
        // finds both.
        o.SetActive(false);
        o.Transform.SetParent(parent.Transform, false);
        // A RectTransform is there already from the constructor; other kinds are added.
        var widget = o.Get<T>() ?? o.Add<T>();
        if (widget is Label label) label.Text = text;
        o.Add<GameParameter>().ParameterType = type;
        o.SetActive(true);
        return widget;
    }

    private sealed class CountingWidget : GameParameter
    {
        public int Refreshes;

        public override void BatchUpdate()
        {
            Refreshes++;
            // Sets the next interval from within the refresh, which makes the widget repeat.
            SetUpdateInterval(1);
        }
    }
}
