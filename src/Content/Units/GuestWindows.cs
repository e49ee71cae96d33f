using Content.Home;
using Content.Kit;
using Content.Screens;
using static VIDA.FlowNode_Condition;

namespace Content.Units;

/// <summary>Guests: how they come, stay or leave, how fond they are of the crew, and what they have to tell.</summary>
internal static class GuestWindows
{
    /// <summary>At home somebody stays for good, leaves when the time is over, or comes on a visit. The first come to crews that are known a little.</summary>
    public static void CallsAtHome(HomeWindow home)
    {
        var back = home.Pins();
        var (bag, told) = Items.Perishables.Tells(home);
        back.Link("Req Unit Rental Check", bag);
        var quests = told.Link(home.Node<FlowNode_ExtraUnitOpenPopup>(), FlowNode_ExtraUnitOpenPopup.PIN_OPEN);
        var clothes = quests.Link(home.Node<FlowNode_SkinUnlockWindow>()); // from a battle or a shop
        var fond = clothes.Link(home.Node<FlowNode_CheckUnitRentalMaxFavorite>());
        var kept = fond.Link("Max", home.Node<FlowNode_ReqUnitRentalAdd>()).Link("Success", home.Node<FlowNode_CheckUnitRentalAcqUnit>());
        kept.Opens("Yes", Stays).Link("Closed", back, "Unit Rental Checked");

        var late = fond.Link("NoMax", home.Node<FlowNode_CheckUnitRentalLeave>());
        var gone = late.Opens("Yes", Leaves).Link("Closed", home.Node<FlowNode_ReqUnitRentalLeave>());
        var left = gone.Link("Success", home.Node<FlowNode_CheckUnitRentalReturnItem>());
        left.Opens("Yes", LeftBehind).Link("Closed", back, "Unit Rental Checked");

        var known = fond.Link("NotFoundUnit", home.Node<FlowNode_Condition>(static n => n.Condition = Conditions.MULTI_PLAY_IS_UNLOCKED));
        var free = known.Link(FlowNode_Condition.PIN_YES, home.Node<FlowNode_CheckUnitRentalEnter>());
        var rest = free.Link("Yes", home.Node<FlowNode_IsHomeAtRest>());
        var invite = rest.Link("Yes", home.Node<FlowNode_ReqUnitRentalExec>());
        var visit = invite.Link("Success", home.Node<FlowNode_DownloadRentalUnitAssets>()).Opens("End", Comes, "Agreed");
        var meet = visit.Link("Agreed", home.Node<FlowNode_SetRentalUnitForUnitList>());
        meet.Link(FlowNode_SetRentalUnitForUnitList.PIN_OUT_TO_UNIT, back, "Unit Rental Checked");
        meet.Link(FlowNode_SetRentalUnitForUnitList.PIN_OUT_TO_UNIT, Quests.Outing.To(home, "UnitList"));
        (FlowNode From, PinRef Output)[] ends =
        [
            (kept, "No"), (late, "No"), (left, "No"), (known, FlowNode_Condition.PIN_NO), (free, "No"), (rest, "No"), (invite, "OutOfPeriod"), (visit, "Closed"),
            (meet, FlowNode_SetRentalUnitForUnitList.PIN_OUT_ERROR),
        ];
        foreach (var (from, output) in ends) from.Link(output, back, "Unit Rental Checked");
    }

    /// <summary>Asked, it marks a button if a guest has something to tell.</summary>
    public static FlowNode_CheckUnitRentalQuestActive MarksTales(EngineObject on, Component button)
    {
        var (asked, mark) = (on.Node<FlowNode_CheckUnitRentalQuestActive>(), Ui.Waits(button).Transform);
        asked.Switches("Yes", mark, on: true);
        asked.Switches("No", mark, on: false);
        return asked;
    }

    /// <summary>Beside a guest's figure: how fond it is of the crew.</summary>
    public static UnitRentalProgress Panel(UnitEnhanceV3 screen, EngineObject area)
    {
        var card = Ui.Panel(area, Plate.Card, 12, 6).Named("Guest").Hidden();
        var progress = card.GameObject.Add<UnitRentalProgress>();
        progress.Until = Ui.Text(card, "", TextLook.Small);
        var line = Ui.Line(card, 4);
        var (heart, full) = (GrowthParts.Heart(line, 20), Ui.Icon(line, Sign.Check, 20).Colored(Skin.Copper).Hidden());
        Ui.Text(line, "At home", TextLook.Small).Grow();
        var share = Ui.Line(line, 0);
        Ui.Value(share, ParameterTypes.RENTAL_UNIT_FAVORITEPOINT_PERCENT, TextLook.Number).Wrap = false;
        Ui.Text(share, "%", TextLook.Small);
        var gauge = Ui.Gauge(card, GaugeKind.Experience, 0).Shows(ParameterTypes.RENTAL_UNIT_FAVORITEPOINT_BAR);
        var marks = Ui.Clear(gauge, "Tales").Shows(ParameterTypes.RENTAL_UNIT_FAVORITEPOINT_LINE);
        var mark = Ui.Clear(marks, "Tale").GameObject.Add<UnitRentalProgressLine>().Hidden();
        var bar = mark.GameObject.Add<Scrollbar>();
        (bar.Look, bar.Interactable, bar.Size) = (ControlLook.None, false, 0.03f);
        bar.HandleRect = (RectTransform)Ui.Image(mark, Skin.Iron).Cover().Transform;
        var buttons = Ui.Line(card, 6);
        progress.ButtonDetail = Ui.Button(buttons, "Tales", size: ButtonSize.Small).Grow();
        progress.ButtonHelp = Ui.Button(buttons, "?", size: ButtonSize.Small).Named("About guests").Size(width: 40);
        progress.HelpTopic = Help.Guests;

        var pins = progress.Pins();
        screen.Pins().Link(UnitEnhanceV3.PIN_OUT_OTHER_UNIT, pins, UnitRentalProgress.PIN_REFRESH);
        pins.Switches(UnitRentalProgress.PIN_OUT_FAVOLIT_POINT_MAX, full, on: true);
        pins.Switches(UnitRentalProgress.PIN_OUT_FAVOLIT_POINT_MAX, heart, on: false);
        pins.Switches(UnitRentalProgress.PIN_OUT_FAVOLIT_POINT_NOT_MAX, full, on: false);
        pins.Switches(UnitRentalProgress.PIN_OUT_FAVOLIT_POINT_NOT_MAX, heart, on: true);
        pins.Link([UnitRentalProgress.PIN_OUT_FAVOLIT_POINT_MAX, UnitRentalProgress.PIN_OUT_FAVOLIT_POINT_NOT_MAX], MarksTales(progress, progress.ButtonDetail));
        pins.Link(UnitRentalProgress.PIN_SHOW_HELP, screen.Popup(Help.Screen), "Create");
        var tales = screen.Popup(Tales, "Agreed"); // the panel sleeps while somebody else is shown
        screen.Pins().Link(UnitEnhanceV3.PIN_OUT_GUEST_TALES, tales, "Create");
        pins.Link(UnitRentalProgress.PIN_SHOW_PANEL, tales, "Create");
        tales.Link("Agreed", screen.Node<FlowNode_RestoreMenu>(static n => n.RestorePoint = RestorePoints.UnitRentalQuest)).Raises("Out", UnitsRoom.Prepare);
        return progress;
    }

    [Tree("UI/Guests/Tales")]
    private static GameObject Tales()
    {
        var window = Ui.Dialog<UnitRentalQuestWindow>("GuestTales", WindowSize.Medium);
        Ui.Header(window, "What a guest has to tell", exit: "Closed");
        var list = Ui.List(window, gap: 8);
        window.QuestList = list.Content;
        window.QuestItemTemplate = Tale(list, static row => Ui.Image<ImageArray>(row, Skin.Of(Sign.Next)).Size(26, 26).Colored(Skin.Copper).Shows(ParameterTypes.QUEST_STATE).Images = [Skin.Of(Sign.Next), Skin.Of(Sign.Next), Skin.Of(Sign.Check)]);
        window.QuestDisableItemTemplate = Tale(list, static row =>
        {
            Ui.Value(row, ParameterTypes.RENTAL_UNIT_UNLOCK_CONDITION, TextLook.Number);
            Ui.Icon(row, Sign.Lock, 26).Colored(Skin.Slate);
        });
        window.Pins().Link(UnitRentalQuestWindow.PIN_OUT_SELECTED, window.Exit("Agreed"));
        return window.GameObject;
    }

    private static GameObject Tale(EngineObject list, Action<EngineObject> end)
    {
        var row = Ui.Row<ListItemEvents>(list, 84).Named("Tale");
        var words = Ui.Stack(row, 0).Share();
        Ui.Value(words, ParameterTypes.QUEST_NAME, TextLook.Name);
        Ui.Value(words, ParameterTypes.QUEST_DESCRIPTION, TextLook.Small);
        end(row);
        return Quests.Outing.Chooses(row);
    }

    [Tree("UI/Guests/Comes")]
    private static GameObject Comes() => Tells<UnitRentalSelectPartyWindow>("A guest", "is here on a visit, and would like to come along. Whoever is made to feel at home may stay for good.", "Meet");

    [Tree("UI/Guests/Stays")]
    private static GameObject Stays() => Tells<UnitRentalAcquisitionWindow>("Here to stay", "has unpacked, and is one of the crew now.");

    [Tree("UI/Guests/Leaves")]
    private static GameObject Leaves() => Tells<UnitRentalEndPeriodWindow>("Time to go", "has to travel on. All that was worn comes back to you, and some shards stay here as a thank-you.");

    [Tree("UI/Guests/LeftBehind")]
    private static GameObject LeftBehind()
    {
        var window = Ui.Dialog<ReturnItemWindow>("LeftBehind", WindowSize.Medium);
        Ui.Header(window, "Back in the bag");
        window.Template = Results.Items(window);
        Closes(window);
        return window.GameObject;
    }

    private static GameObject Tells<T>(string title, string words, string? agreed = null) where T : GuestWindow, new()
    {
        var window = Ui.Dialog<T>(typeof(T).Name);
        Ui.Header(window, title);
        var tile = window.GameObject.Add<UnitIcon>();
        (tile.Icon, tile.IsLarge) = (Ui.Picture(Ui.Line(window, 0, Align.MiddleCenter)).Size(300, 300), true);
        tile.Name = Ui.Text(window, "", TextLook.Title, Align.MiddleCenter);
        Ui.Text(window, words, TextLook.Body, Align.MiddleCenter);
        var foot = Closes(window, agreed is null ? ButtonKind.Yolk : ButtonKind.Plain);
        if (agreed != null) Ui.Button(foot, agreed, ButtonKind.Yolk).Size(width: 200).Agrees(window);
        return window.GameObject;
    }

    private static RowLayout Closes(Component window, ButtonKind kind = ButtonKind.Yolk)
    {
        var foot = Ui.Footer(window);
        Ui.Button(foot, "sys.CMD_OK", kind).Named("Onward").Size(width: 200).GoesBack().Leads(window.Exit("Closed"));
        return foot;
    }
}
