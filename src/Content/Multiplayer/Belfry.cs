/*
 * Builds the window of the versus ladder and the panel that a match's result window gets for the
 * keys, floor and reward it has moved. Window and Told create the widgets, put them into the
 * fields of the components that fill them, and link the flow nodes that run when the window
 * starts. Window makes its two lists of floors with Floors, and both Window and Told take the
 * hidden star from Key as their template.
 */
using Content.Arena;
using static Content.Kit.RoomParts;

namespace Content.Multiplayer;

/// <summary>The ladder that is climbed by beating other players: where one stands at the left, all floors at the right. It leaves by "Find" for a match.</summary>
internal static class Belfry
{
    [Tree("UI/Versus/Belfry")]
    public static GameObject Window()
    {
        var window = Stands.Window<VersusTowerMatchInfo>("Belfry", "The Belfry", WindowSize.Large);
        var sides = Ui.Line(window, 20, Align.UpperLeft).Grow(1, 1);
        var own = Ui.Panel(sides, Plate.Inset, 20).Size(width: 380);
        window.floor = Ui.Text(own, "", TextLook.KeyNumber);
        var keys = Ui.Stack(own, 6);
        // This is the parent of the star template and of the text below the stars, so switching
        // keyinfo covers both.
        window.keyinfo = keys.GameObject;
        window.template = Key(Ui.Line(keys, 4));
        window.nowKey = Ui.Text(keys, "", TextLook.Secondary);
        window.lastfloor = Ui.Text(own, "You stand at the top. Stay there until the month ends!", TextLook.Strong).Hidden().GameObject;
        window.winCnt = Ui.Text(own, "", TextLook.Strong);
        window.bonusRate = Ui.Text(own, "", TextLook.Secondary);
        // The same object as the text of the rate: hiding winbonus removes that line and leaves
        // winCnt standing.
        window.winbonus = window.bonusRate.GameObject;
        window.endAt = Pair(own, "The season lasts until", TextLook.Strong);
        Ui.Space(own);
        Ui.Button(Ui.Line(own), "sys.MULTI_VERSUS_TOWER_DETAIL", icon: Sign.Book).Grow().Click(window.OnClickDetail);
        window.Pins().Link(VersusTowerMatchInfo.PIN_OUTPUT_TOWERMATCH_DETAIL, window.Popup(Summons.KilnWindows.SitePage), "Create");
        // The click only raises BELFRY_FIND. The link below turns it into the exit "Find", so both
        // strings must stay equal.
        Ui.Button(Ui.Line(own), "Find an opponent", ButtonKind.Yolk, ButtonSize.Main, Sign.Sword).Named("Climb").Grow().Click("BELFRY_FIND");
        window.Event("BELFRY_FIND").Link(window.Exit("Find"));

        var right = Ui.Stack(sides, 10).Grow(1, 1);
        var info = right.GameObject.Add<VersusRewardInfo>();
        var tabs = Ui.Tabs(right, "On arrival", "At the month’s end");
        (info.arrivedTgl, info.seasonTgl) = (tabs[0], tabs[1]);
        (info.ArrivalView, var list) = Floors(right, forSeason: false);
        (info.SeasonView, var last) = Floors(right, forSeason: true);
        // Both lists are refreshed by the "Success" of this one request, so the friends' scores
        // are there before the rows are filled.
        var known = window.AtStart().Link(window.Node<FlowNode_ReqVersusFriendScore>());
        known.Link("Success", list.Pins(), "Refresh");
        known.Link("Success", last.Pins(), "Refresh");
        // Runs beside the request for scores. With "OK" the message comes first, and the season is
        // asked for only once it is "Done".
        window.AtStart().Link(window.Node<FlowNode_MultiPlayVersusType>(), "CheckTowerReceipt").Link("OK", window.Message("sys.BELFRY_PAID")).Link("Done", window.Node<FlowNode_ReqVersusSeason>());
        return window.GameObject;
    }

    /// <summary>
    /// Makes one scrolling list with its row template. The view goes to VersusRewardInfo for the
    /// tabs, the component to Window for its pins.
    /// </summary>
    private static (ScrollView View, VersusTowerFloorInfo Floors) Floors(EngineObject parent, bool forSeason)
    {
        var view = Ui.List(parent, gap: 8);
        var list = view.GameObject.Add<VersusTowerFloorInfo>();
        list.ForSeason = forSeason;
        var row = list.ListItem = Ui.Row<VersusTowerFloor>(view, 84);
        row.FloorText = Ui.Text(row, "", TextLook.Name).Size(width: 110);
        row.RingObj = Ui.Tag(row, "You", TagLook.Yolk).GameObject;
        row.UnitObj = UnitParts.Face(row, 60).GameObject;
        row.FriendName = Ui.Text(row, "", TextLook.Secondary).Grow();
        var rewards = row.Rewards = row.GameObject.Add<VersusTowerRewardItem>();
        // Only the list of rewards on arrival has marks for the next floor and for floors passed;
        // in the season's rows these two fields stay unset.
        if (!forSeason) (rewards.currentMark, rewards.clearMark) = (Ui.Tag(row, "sys.STEP_NEXT").GameObject, Ui.Icon(row, Sign.Check, 30).GameObject);
        rewards.itemObj = Reward(Ui.Line(row, 8), 60);
        return (view, list);
    }

    /// <summary>What a match there has moved, within the window of its result. The button leads through it, and then to what follows the node that is answered.</summary>
    public static FlowNode Told(EngineObject result, VIDA_Button next)
    {
        var told = Ui.Stack(result).GameObject.Add<VersusTowerKey>();
        var panel = Ui.Panel(told, Plate.Inset, 16, 6);
        (told.Root, told.Next, told.okText) = (panel.GameObject, next.Click(told.OnClickNextButton), next.InChildren<Label>(inactive: true));
        told.floortxt = Ui.Text(panel, "", TextLook.Title, Align.MiddleCenter);
        var keys = Ui.Line(panel, 4, Align.MiddleCenter);
        (told.keyRoot, told.key) = (keys.GameObject, Key(keys));
        told.infoText = Ui.Text(panel, "", TextLook.Strong, Align.MiddleCenter);
        var present = Ui.Line(panel, 8, Align.MiddleCenter);
        (told.rewardObj = present.GameObject.Add<VersusTowerRewardItem>()).itemObj = Reward(present, 56);
        // The telling goes in stages: keys at the start, the floor after UpdateFloorEvent, the
        // reward after GetRewardEvent. FinishEvent is handed back so that the caller can link what
        // follows.
        var pins = told.Pins();
        told.AtStart().Link(pins, VersusTowerKey.PIN_INPUT_KEY);
        told.Local(VersusTowerKey.UpdateFloorEvent).Link(pins, VersusTowerKey.PIN_INPUT_FLOOR);
        told.Local(VersusTowerKey.GetRewardEvent).Link(pins, VersusTowerKey.PIN_INPUT_REWARD);
        return told.Local(VersusTowerKey.FinishEvent);
    }

    /// <summary>
    /// Both stars fill the same square, and "on" is made second so that it is drawn over "off". It
    /// is returned hidden because it serves as a template.
    /// </summary>
    private static GameObject Key(EngineObject line)
    {
        var key = Ui.Make<RectTransform>(line, "Key").Size(38, 38);
        Ui.Icon(key, Emblem.Star_Empty, 36).Named("off").Cover();
        Ui.Icon(key, Emblem.Star, 36).Named("on").Cover();
        return key.Hidden().GameObject;
    }
}
