using Content.Home;
using Content.Kit;
using Content.Market;
using Content.Screens;
using static VIDA.FlowNode_Condition;

namespace Content.Units;

/// <summary>Guests: how they come, stay or leave, how fond they are of the crew, and what they have to tell.</summary>
internal static class GuestWindows
{
    private const int Yes = 111, No = 112, NoGuest = 113, Done = 101, TooLate = 201, HelpTopic = 20;

    /// <summary>At home somebody stays for good, leaves when the time is over, or comes on a visit. The first come to crews that are known a little.</summary>
    public static void CallsAtHome(HomeWindow home)
    {
        var back = home.Pins();
        var (bag, told) = Post.Perishables.Tells(home);
        back.Link(5000, bag, FlowNode_ExpireItemNotify.PIN_INPUT_OPEN);
        var quests = told.Link(FlowNode_ExpireItemNotify.PIN_OUTPUT_CLOSE, home.Node<FlowNode_ExtraUnitOpenPopup>(), FlowNode_ExtraUnitOpenPopup.PIN_OPEN);
        var clothes = quests.Link(FlowNode_ExtraUnitOpenPopup.PIN_CLOSED, home.Node<FlowNode_SkinUnlockWindow>(), FlowNode_SkinUnlockWindow.PIN_OPEN); // from a battle or a shop
        var fond = clothes.Link(FlowNode_SkinUnlockWindow.PIN_CLOSED, home.Node<FlowNode_CheckUnitRentalMaxFavorite>(), 1);
        var kept = fond.Link(Yes, home.Node<FlowNode_ReqUnitRentalAdd>(), 1).Link(Done, home.Node<FlowNode_CheckUnitRentalAcqUnit>(), 1);
        kept.Opens(Yes, Stays).Link(Popups.Closed, back, 5001);

        var late = fond.Link(No, home.Node<FlowNode_CheckUnitRentalLeave>(), 1);
        var gone = late.Opens(Yes, Leaves).Link(Popups.Closed, home.Node<FlowNode_ReqUnitRentalLeave>(), 1);
        var left = gone.Link(Done, home.Node<FlowNode_CheckUnitRentalReturnItem>(), 1);
        left.Opens(Yes, LeftBehind).Link(Popups.Closed, back, 5001);

        var known = fond.Link(NoGuest, home.Node<FlowNode_Condition>(static n => n.Condition = Conditions.MULTI_PLAY_IS_UNLOCKED), FlowNode_Condition.PIN_TEST);
        var free = known.Link(FlowNode_Condition.PIN_YES, home.Node<FlowNode_CheckUnitRentalEnter>(), 1);
        var invite = free.Link(Yes, home.Node<FlowNode_ReqUnitRentalExec>(), 1);
        var visit = invite.Link(Done, home.Node<FlowNode_DownloadRentalUnitAssets>(), 1).Opens(Yes, Comes, "Agreed");
        var meet = visit.Link(Popups.Agreed, home.Node<FlowNode_SetRentalUnitForUnitList>(), FlowNode_SetRentalUnitForUnitList.PIN_IN_SET);
        meet.Link(FlowNode_SetRentalUnitForUnitList.PIN_OUT_TO_UNIT, back, 5001);
        meet.Link(FlowNode_SetRentalUnitForUnitList.PIN_OUT_TO_UNIT, Outings.Outing.To(home, "UnitList"), 100);
        (FlowNode From, int Output)[] ends =
        [
            (kept, No), (late, No), (left, No), (known, FlowNode_Condition.PIN_NO), (free, No), (invite, TooLate), (visit, Popups.Closed),
            (meet, FlowNode_SetRentalUnitForUnitList.PIN_OUT_ERROR),
        ];
        foreach (var (from, output) in ends) from.Link(output, back, 5001);
    }

    /// <summary>Beside a guest's figure: how fond it is of the crew.</summary>
    public static UnitRentalProgress Panel(UnitEnhanceV3 screen, EngineObject area)
    {
        var card = Ui.Panel(area, Plate.Card, 12, 6).Named("Guest").Hidden();
        var progress = card.GameObject.Add<UnitRentalProgress>();
        var line = Ui.Line(card, 4);
        GrowthParts.Heart(line, 20);
        Ui.Text(line, "At home", TextLook.Small).Grow();
        Ui.Value(line, ParameterTypes.RENTAL_UNIT_FAVORITEPOINT_PERCENT, TextLook.Number).Wrap = false;
        Ui.Text(line, "%", TextLook.Small);
        var full = Ui.Icon(line, Sign.Check, 18).Colored(Skin.Copper).Hidden();
        var gauge = Ui.Gauge(card, GaugeKind.Experience, 0).Shows(ParameterTypes.RENTAL_UNIT_FAVORITEPOINT_BAR);
        var marks = Ui.Clear(gauge, "Tales").Shows(ParameterTypes.RENTAL_UNIT_FAVORITEPOINT_LINE);
        var mark = Ui.Clear(marks, "Tale").GameObject.Add<UnitRentalProgressLine>().Hidden();
        var bar = mark.GameObject.Add<Scrollbar>();
        (bar.Look, bar.Interactable, bar.Size) = (ControlLook.None, false, 0.03f);
        bar.HandleRect = (RectTransform)Ui.Image(mark, Skin.Iron).Cover().Transform;
        var buttons = Ui.Line(card, 6);
        progress.ButtonDetail = Ui.Button(buttons, "Tales", ButtonKind.Yolk, ButtonSize.Small).Grow();
        progress.ButtonHelp = Ui.Button(buttons, "?", size: ButtonSize.Small).Named("About guests").Size(width: 40);
        progress.HelpTopic = HelpTopic;

        var pins = progress.Pins();
        screen.Pins().Link(UnitEnhanceV3.PIN_OUT_OTHER_UNIT, pins, UnitRentalProgress.PIN_REFRESH);
        pins.Switches(UnitRentalProgress.PIN_OUT_FAVOLIT_POINT_MAX, full, on: true);
        pins.Switches(UnitRentalProgress.PIN_OUT_FAVOLIT_POINT_NOT_MAX, full, on: false);
        pins.Link(UnitRentalProgress.PIN_SHOW_HELP, screen.Opens(Help.Screen), Popups.Open);
        var tales = pins.Opens(UnitRentalProgress.PIN_SHOW_PANEL, Tales, "Agreed");
        tales.Link(Popups.Agreed, screen.Node<FlowNode_RestoreMenu>(static n => n.RestorePoint = RestorePoints.UnitRentalQuest), 1).Raises(10, UnitsRoom.Prepare);
        return progress;
    }

    [Tree("UI/Guests/Tales")]
    private static GameObject Tales()
    {
        var window = Ui.Dialog<UnitRentalQuestWindow>("GuestTales", WindowSize.Medium).Tall(420);
        Ui.Header(window, "What a guest has to tell", exit: "Closed");
        var list = Ui.List(window, gap: 8);
        window.QuestList = list.Content;
        window.QuestItemTemplate = Tale(list, static row => Ui.Image<ImageArray>(row, Skin.Of(Sign.Next)).Size(26, 26).Colored(Skin.Copper).Shows(ParameterTypes.QUEST_STATE).Images = [Skin.Of(Sign.Next), Skin.Of(Sign.Next), Skin.Of(Sign.Check)]);
        window.QuestDisableItemTemplate = Tale(list, static row =>
        {
            Ui.Value(row, ParameterTypes.RENTAL_UNIT_UNLOCK_CONDITION, TextLook.Number);
            Ui.Icon(row, Sign.Lock, 26).Colored(Skin.Slate);
        });
        window.Pins().Link(UnitRentalQuestWindow.PIN_OUT_SELECTED, window.Exit("Agreed"), 1);
        return window.GameObject;
    }

    private static GameObject Tale(EngineObject list, Action<EngineObject> end)
    {
        var row = Ui.Row<ListItemEvents>(list, 84).Named("Tale");
        var words = Ui.Stack(row, 0).Share();
        Ui.Value(words, ParameterTypes.QUEST_NAME, TextLook.Name);
        Ui.Value(words, ParameterTypes.QUEST_DESCRIPTION, TextLook.Small);
        end(row);
        return Outings.Outing.Chooses(row);
    }

    [Tree("UI/Guests/Comes")]
    private static GameObject Comes() => Tells<UnitRentalSelectPartyWindow>("A guest", "is here on a visit, and would like to come along. Whoever is made to feel at home may stay for good.", "Meet");

    [Tree("UI/Guests/Stays")]
    private static GameObject Stays() => Tells<UnitRentalAcquisitionWindow>("Here to stay", "has unpacked, and is one of the crew now.");

    [Tree("UI/Guests/Leaves")]
    private static GameObject Leaves() => Tells<UnitRentalEndPeriodWindow>("Time to go", "has to travel on. What you lent comes back, and some shards stay here as a thank-you.");

    [Tree("UI/Guests/LeftBehind")]
    private static GameObject LeftBehind()
    {
        var window = Ui.Dialog<ReturnedItemsList>("LeftBehind", WindowSize.Medium).Tall(360);
        Ui.Header(window, "Back in the bag");
        window.Template = Results.Items(window);
        Closes(window);
        return window.GameObject;
    }

    private static GameObject Tells<T>(string title, string words, string? agreed = null) where T : GuestWindow, new()
    {
        var window = Ui.Dialog<T>(typeof(T).Name).Tall(580);
        Ui.Header(window, title);
        var tile = window.GameObject.Add<UnitTile>();
        (tile.Picture, tile.IsLarge) = (Ui.Picture(Ui.Line(window, 0, Align.MiddleCenter)).Size(300, 300), true);
        tile.Name = Ui.Text(window, "", TextLook.Title, Align.MiddleCenter);
        Ui.Text(window, words, TextLook.Body, Align.MiddleCenter);
        var foot = Closes(window);
        if (agreed != null) Ui.Button(foot, agreed, ButtonKind.Yolk).Size(width: 200).Agrees(window);
        return window.GameObject;
    }

    private static RowLayout Closes(Component window)
    {
        var foot = Ui.Footer(window);
        Ui.Button(foot, "sys.CMD_OK").Named("Onward").Size(width: 200).GoesBack().Works(window.Exit("Closed"), 1);
        return foot;
    }
}
