using static VIDA.ParameterTypes;

namespace Content.Missions;

// Plates of missions, and the pages that are little more than lists of them.
internal static partial class MissionRoom
{
    private const float Tile = 58;
    private const string OneByOne = "Nothing to collect together. Some rewards are taken one by one.";

    private enum Look { Open, Reached, Paid }

    private static void Records(TrophyWindow window, Component page)
    {
        var top = Ui.Line(page, 24);
        var tabs = Ui.Tabs(top, "Story", "Outings", "Together", "Crew", "Now on", "Others");
        tabs[0].Transform.Parent!.Grow();
        window.BtnTrophyCollectiveReceipt = CollectAll(top, "MISSIONS_ALL");
        window.TrophyTab = tabs;
        GameObject[] badges = [.. tabs.Select(static tab => Ui.Waits(tab))];
        (window.story_badge_obj, window.event_badge_obj, window.multi_badge_obj) = (badges[0], badges[1], badges[2]);
        (window.training_badge_obj, window.campaign_badge_obj, window.other_badge_obj) = (badges[3], badges[4], badges[5]);
        foreach (var (tab, category) in tabs.Zip(Enum.GetValues<TrophyCategorys>().Skip(1)))
        {
            var panel = Groups(window, page, category);
            panel.GameObject.SetActive(tab.IsOn);
            var (change, toggle) = (window.Node<FlowNode_OnToggleChange>(n => n.Target = tab), window.Node<FlowNode_ToggleGameObject>(n => n.Target = panel.GameObject));
            change.Link("Enable", toggle, "Enable");
            change.Link("Disable", toggle, "Disable");
        }
    }

    private static TrophyTabList Groups(TrophyWindow window, Component page, TrophyCategorys category)
    {
        var panel = Ui.Line(page, 14, Align.UpperLeft).Named(category + "Groups").Grow(1, 1);
        var groups = panel.GameObject.Add<TrophyTabList>();
        var column = Ui.Stack(panel, 8).Size(width: 256).Grow(0, 1);
        var side = groups.ScrollRect = Ui.List(column);
        groups.ButtonGetAll = Ui.Button(column, "Collect these", size: ButtonSize.Small).Named("CollectGroup").Size(width: 252).Click(groups.CollectGroup)
            .WhyNot(OneByOne);
        var tab = Ui.Row<TrophyRecordTab>(side, 66).Named("Group");
        tab.Cursor = Chosen(tab);
        (tab.Body, tab.Banner) = (tab.Get<Image>(), Ui.Image(tab).Named("Banner").Cover(5, 5, 5, 9).Hidden());
        tab.Banner.RaycastTarget = true; // the plate behind it is gone then
        var words = Ui.Stack(tab, 0).Grow();
        tab.Text = Ui.Text(words, "", TextLook.Strong);
        tab.time_object = (tab.remaining_time_text = Ui.Text(words, "", TextLook.Small)).GameObject;
        var count = Ui.Line(tab, 0);
        tab.comp_trophy_count_text = Ui.Text(count, "", TextLook.Secondary);
        Ui.Text(count, "/", TextLook.Secondary);
        tab.total_trophy_count_text = Ui.Text(count, "", TextLook.Secondary);
        tab.Badge = count.GameObject; // so many can be collected
        Ui.Press(tab);
        groups.TrophyCategory = category;
        groups.TrophyWindow = window;
        groups.TabHolder = side.Content;
        groups.OriginalTab = tab;
        groups.TrophyList = Missions(panel, MissionPlateList.TrophyTypes.Normal);
        groups.TrophyList.TrophyCategory = category;
        groups.TabEmptyText = Ui.Text(panel, "Nothing is left to do here. Have some tea.", TextLook.Secondary, Align.MiddleCenter).Cover().GameObject;
        return groups;
    }

    private static void Done(Component page)
    {
        Ui.Text(page, "What you have finished, the latest first.", TextLook.Secondary);
        Missions(page, MissionPlateList.TrophyTypes.All);
        var nothing = Ui.Text(page, "Nothing yet. The first one is always the hardest.", TextLook.Secondary, Align.MiddleCenter).Cover().Hidden();
        page.Local("NO_MISSIONS").Switches("Triggered", nothing, on: true);
    }

    private static TrophyList Missions(Component parent, MissionPlateList.TrophyTypes type) => Missions<TrophyList>(parent, type);

    internal static T Missions<T>(Component parent, MissionPlateList.TrophyTypes type) where T : TrophyList
    {
        var view = Ui.List(parent, gap: 10);
        var list = view.Content!.GameObject.Add<T>();
        (list.TrophyType, list.scroll_rect, list.RefreshOnStart) = (type, view, type != MissionPlateList.TrophyTypes.Normal);
        var plates = Plates(view, sparks: type == MissionPlateList.TrophyTypes.Daily);
        (list.Item_Normal, list.Item_Completed, list.Item_Ended) = (plates[0], plates[1], plates[2]);
        list.DetailWindow = Ref.To<GameObject>(DetailPath);
        return list;
    }

    /// <summary>The templates of an open, a reached and a paid mission.</summary>
    internal static ListItemEvents[] Plates(ScrollView view, bool sparks)
    {
        return [MissionPlate(Look.Open), MissionPlate(Look.Reached), MissionPlate(Look.Paid)];

        ListItemEvents MissionPlate(Look look)
        {
            var row = BeginPlate(view, look);
            var texts = Ui.Stack(row, 0).Share();
            Ui.Value(texts, TROPHY_NAME, TextLook.Heading);
            Goal(texts);
            Ui.TapArea(texts).Named("Closer").Click(row.OpenDetail);
            if (sparks)
            {
                var earned = Ui.Line(row, 4).Shows(TROPHY_STAR_MISSION_IS_CHECK_ZERO_STAR_NUM, 1);
                Ui.Icon(earned, Sign.Spark);
                Ui.Value(earned, TROPHY_STAR_COUNT, TextLook.Number);
            }
            Rewards(row);
            return EndPlate(row, look, TROPHY_CONDITION_COUNT);
        }
    }

    private static ListItemEvents BeginPlate(ScrollView list, Look look)
    {
        var row = Ui.Row<ListItemEvents>(list, 88).Named(look + "Mission").Hidden();
        row.Get<RowLayout>()!.Padding = new Padding(18, 14, 6, 10);
        row.Get<Image>()!.Sprite = Skin.Of(look == Look.Paid ? Plate.Inset : Plate.Row);
        return row;
    }

    /// <summary>The right end of a plate: how far it is above the way there, the button that collects, or a tick.</summary>
    private static ListItemEvents EndPlate(ListItemEvents row, Look look, ParameterTypes count)
    {
        var end = Ui.Stack(row, 4).Size(width: 132);
        if (look == Look.Paid) Ui.Icon(Ui.Line(end, align: Align.MiddleCenter), Sign.Check, 36).Color = Skin.Copper;
        else if (look == Look.Reached) Ui.Button(end, "Collect", ButtonKind.Cobalt).Or(ButtonKind.Plain).Named("Collect").Grow().Click(row.Select);
        else
        {
            Progress(end, count);
            Ui.Button(end, "Go", size: ButtonSize.Small).Named("Go").Grow().Click(row.Select);
        }
        return row;
    }

    /// <summary>How far the bound mission is, as a gauge and in numbers.</summary>
    internal static RowLayout Progress(Component parent, ParameterTypes count = TROPHY_CONDITION_COUNT)
    {
        var line = Ui.Line(parent, 2).Named("Progress");
        Ui.Gauge(line, GaugeKind.Experience, 0, 1, thin: true).Grow().Shows(count, instance: GameParameter.TrophyConditionInstances.Index);
        Ui.Space(line).Size(4, 0);
        Goal(line, count, TextLook.Small);
        Ui.Text(line, "/", TextLook.Small);
        Goal(line, TROPHY_CONDITION_COUNTMAX, TextLook.Small);
        return line;
    }

    /// <summary>Something about the first objective of the bound mission: what it asks, unless said otherwise.</summary>
    internal static Label Goal(Component parent, ParameterTypes value = TROPHY_CONDITION_TITLE, TextLook look = TextLook.Secondary, Align align = Align.MiddleLeft) =>
        Ui.Text(parent, "", look, align).Shows(value, instance: GameParameter.TrophyConditionInstances.Index);

    /// <summary>The bound rewards, tile by tile.</summary>
    internal static RewardWindowTrophy Rewards(Component parent, float side = Tile)
    {
        var line = Ui.Line(parent, 6, Align.MiddleCenter).Named("Rewards");
        var window = line.GameObject.Add<RewardWindowTrophy>();
        (window.ItemList, window.ItemTemplate) = (line.GameObject, Things.Item(line, side).GameObject);
        window.ArtifactTemplate = window.ConceptCardTemplate = Things.Gift(line, side).GameObject;
        (window.GoldRow, window.CoinRow) = (Row(Coins("it_gold"), REWARD_GOLD), Row(Coins("it_gem"), REWARD_COIN));
        (window.ExpRow, window.StaminaRow) = (Row(Things.Experience(line, side), REWARD_EXP), Row(Things.Stamina(line, side), REWARD_STAMINA));
        return window;

        Label Coins(string icon) => Things.Sum(line, Ref.To<Texture2D>("ItemIcon/" + icon), side);

        static GameObject Row(Label sum, ParameterTypes value) => sum.Shows(value).Transform.Parent!.Hidden().GameObject;
    }

    internal static VIDA_Button CollectAll(Component parent, string click, string whyNot = OneByOne, string text = "Collect all") =>
        Ui.Button(parent, text, ButtonKind.Yolk).Named("CollectAll").Size(width: 190).Click(click).WhyNot(whyNot);

    internal static GameObject Chosen(Component on) => Ui.Image(on, Skin.Of(Plate.Row_Chosen)).Sliced().Named("Chosen").Cover().GameObject;
}
