namespace Content.Missions;

// Today's missions, below the treasures that their sparks open.
internal static partial class MissionRoom
{
    private const float Chest = 46;

    /// <summary>Signs of the day's treasures. The grander one is, the later its sign.</summary>
    private static readonly Sign[] Wrappings = [Sign.Bag, Sign.Gift, Sign.Crown];

    private static TrophyStarMissionController Daily(TrophyWindow window, Component page)
    {
        var stars = window.GameObject.Add<TrophyStarMissionController>();
        var top = Ui.Line(page, 16);
        var day = Card(top, "Today", out stars.DailyStarNum).Grow();
        var road = Ui.Stack(day).Size(height: 76).Grow();
        stars.DailyStarPointGauge = Ui.Gauge(road, GaugeKind.Half, 0).Cover(0, 13, Chest / 2 + 4, 41);
        var places = Ui.Clear(road, "Treasures").Cover(0, 0, Chest / 2 + 4, 0);
        var slider = Ui.Clear(places, "Place").GameObject.Add<Slider>();
        var handle = Ui.Clear(slider, "Handle");
        (handle.AnchorMax, handle.SizeDelta) = (new(0, 1), new(Chest, 0));
        (slider.Look, slider.Interactable, slider.HandleRect) = (ControlLook.None, false, handle);
        (stars.DailyGoSelParent, stars.DailySelItemTemplate) = (places.GameObject, Treasure(slider.GameObject.Add<TrophyStarMissionDailyItem>(), handle));

        var week = Card(top, "This week", out stars.WeeklyStarNum);
        stars.WeeklyEndDate = Ui.Text(week.Transform.Child(0), "", TextLook.Small);
        stars.WeeklyItems = [WeeklyTreasure(), WeeklyTreasure()];
        window.BtnDailyCollectiveReceipt = CollectAll(top, "MISSIONS_ALL");
        Missions(page, MissionPlateList.TrophyTypes.Daily);
        Treasures(window, stars);
        return stars;

        TrophyStarMissionWeeklyItem WeeklyTreasure()
        {
            var place = Ui.Stack(week).Size(Chest, 76);
            return Treasure(place.GameObject.Add<TrophyStarMissionWeeklyItem>(), place);
        }

        static RowLayout Card(Component line, string name, out Label count)
        {
            var card = Ui.Line(line, 12);
            var plate = card.GameObject.Add<Image>();
            (plate.Sprite, plate.Kind, card.Padding) = (Skin.Of(Plate.Inset), ImageKind.Sliced, new Padding(16, 14, 12, 4));
            var words = Ui.Stack(card, 0).Size(width: 84);
            Ui.Text(words, name, TextLook.Secondary);
            var sum = Ui.Line(words, 4);
            Ui.Icon(sum, Sign.Spark, 26);
            count = Ui.Text(sum, "0", TextLook.Name);
            return card;
        }
    }

    private static T Treasure<T>(T item, Component place) where T : TrophyStarMissionItem
    {
        Sign[] signs = item is TrophyStarMissionDailyItem ? Wrappings : [Sign.Gift];
        (item.ButtonUnachieved, item.ButtonCanReceive) = (Look("Locked", ButtonKind.Plain, signs), Look("Ready", ButtonKind.Yolk, signs));
        item.ButtonReceived = Look("Opened", ButtonKind.Good, Sign.Check);
        (item.GoUnachieved, item.GoCanReceive, item.GoReceived) = (item.ButtonUnachieved.GameObject, item.ButtonCanReceive.GameObject, item.ButtonReceived.GameObject);
        if (item is TrophyStarMissionDailyItem daily) (daily.IconUnachieved, daily.IconCanReceive) = (SignOf(item.ButtonUnachieved), SignOf(item.ButtonCanReceive));
        item.StarCount = Ui.Text(place, "", TextLook.Small, Align.MiddleCenter).Place(Align.LowerCenter, 0, 2, Chest, 20);
        return item;

        VIDA_Button Look(string state, ButtonKind kind, params Sign[] signs) =>
            Ui.Button(place, "", kind, icon: signs[0], others: signs[1..]).Named(state + "Treasure").Place(Align.UpperCenter, 0, 0, Chest, Chest + 2).Hidden();

        static ImageArray SignOf(Button button) => button.InChildren<ImageArray>(inactive: true)!;
    }

    private static void Treasures(TrophyWindow window, TrophyStarMissionController stars)
    {
        var track = window.Node<FlowNode_SetTrophyStarMissionType>();
        stars.Pins().Link(TrophyStarMissionController.PIN_OUT_DAILY_TREASURE, track, "Set Daily");
        stars.Pins().Link(TrophyStarMissionController.PIN_OUT_WEEKLY_TREASURE, track, "Set Weekly");
        var open = track.Link(window.Popup(TreasureWindow, "Collect"), "Create").Link("Collect", window.Node<FlowNode_ReqTrophyStarMissionGetReward>());
        open.Link("Success", Refresh(window), "Update");
        open.Link(open.OnBackPinIndex, StarsAnew(window));
    }

    /// <summary>Asks how many sparks there are today, and what they have opened.</summary>
    private static FlowNode_ReqTrophyStarMission StarsAnew(TrophyWindow window)
    {
        var ask = window.Node<FlowNode_ReqTrophyStarMission>();
        ask.Link("Success", Refresh(window), "Update");
        return ask;
    }

    [Tree("UI/MissionTreasure")]
    private static GameObject TreasureWindow()
    {
        var window = Ui.Dialog<TrophyStarMissionReward>("Treasure");
        Ui.Header(window, "Treasure", exit: "Closed");
        window.TextBody = Ui.Text(window, "", TextLook.Body, Align.MiddleCenter).Size(height: 40);
        window.RewardWindowTrophyComponent = Rewards(window, Things.Side).Grow(1, 1);
        window.GoBindObject = window.GameObject;
        window.ButtonReceive = Ui.Button(Ui.Footer(window), "Collect", ButtonKind.Yolk).Named("OpenTreasure").Size(width: 220)
            .Leaving(window, "Collect").WhyNot("It takes more sparks, or is yours already.");
        window.TextButton = window.ButtonReceive.InChildren<Label>();
        window.Node<FlowNode_Startup>().Link(window.Pins(), TrophyStarMissionReward.PIN_IN_INIT);
        return window.GameObject;
    }
}
