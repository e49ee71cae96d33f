/*
 * Builds the unit list: tabs on top, a grid below and a hidden card as template for the units.
 * UnitListWindow does the work and is reached by event names only. Hear leads a named event to one
 * of its input pins, and Tell turns an output pin into a global event, so the asking screen needs
 * no reference to this one. Controls that the list has to find are stored under string keys in two
 * value lists, one for the window and one for each card.
 */
using Content.Kit;

namespace Content.Screens;

/// <summary>The list from which a unit is chosen, over the screen that asked.</summary>
internal static class UnitPicker
{
    [Tree("UI/UnitListWindow")]
    private static GameObject Window()
    {
        var top = new GameObject("UnitListWindow", typeof(Canvas), typeof(Raycaster), typeof(VIDA_CanvasScaler), typeof(CanvasStack));
        top.Get<CanvasStack>()!.Modal = false; // it stays there, closed, while the screen below is used
        var window = Ui.Window("List", WindowSize.Large);
        window.SetParent(top.Transform, false);
        // The flag starts as false. The window is closed by a motion and not destroyed, so it can
        // be opened again.
        window.Plays(Motions.ByFlag("close", false));
        Ui.Header(window, "Who comes along?", "UNITLIST_BTN_CLOSE");
        var values = new SerializeValueList();

        var tabs = Ui.Line(window).Named("Tabs");
        var group = tabs.GameObject.Add<ToggleGroup>();
        // The first word becomes part of the key, the second is the caption. FIRE, for example, is
        // stored as tab_FIRE and reads Fire.
        foreach (var (tab, text) in new[]
                 {
                     ("ALL", "All"), ("FAVORITE", "Favourites"), ("FIRE", "Fire"), ("WATER", "Water"), ("THUNDER", "Thunder"), ("WIND", "Wind"), ("LIGHT", "Shine"), ("DARK", "Dark"),
                 })
        {
            var toggle = Ui.TabButton(tabs, text, group, tab == "ALL");
            // All tabs raise the same event, so the list has to tell from the toggles which one
            // was chosen. ALL is on at the start.
            toggle.Click("UNITLIST_TAB");
            values.AddField("tab_" + tab, toggle);
        }
        // Seven cells of 146 with six gaps of 12 need 1022 + 72 = 1094 in width.
        var grid = Ui.List(window, 7, new(146, 190), 12);
        var row = Row(grid);
        var empty = Ui.Text(window, "Nobody here fits.", TextLook.Secondary, Align.MiddleCenter).Hidden();
        values.AddField("text_nounit", empty.GameObject);
        // The window's value list sits on a child object of its own, and takes over the fields
        // gathered above.
        var root = new GameObject("root").Add<SerializeValueBehaviour>();
        root.Transform.SetParent(window, false);
        root.m_List = values;

        var list = top.Node<UnitListWindow>(n => n.m_RootWindowParam = new UnitListRootWindow.SerializeParam
        {
            window = window.GameObject, listParent = grid.Content!.GameObject, itemTemplate = row,
        });
        // Nothing in this class raises the two names for opening; they are for the screen that
        // wants a unit. The other three come from the header, the tabs and the cards.
        Hear("UNITLIST_BTN_PARTY_OPEN", UnitListWindow.INPUT_UNITWINDOW_EDIT_OPEN);
        Hear("UNITLIST_BTN_TWPARTY_OPEN", UnitListWindow.INPUT_UNITWINDOW_TWEDIT_OPEN);
        Hear("UNITLIST_BTN_CLOSE", UnitListWindow.INPUT_WINDOW_CLOSE);
        Hear("UNITLIST_TAB", UnitListWindow.INPUT_LIST_TABCHANGE);
        Hear("UNITLIST_CHOOSE", UnitListWindow.INPUT_LIST_SELECT);
        // Choosing a unit and emptying the place are told apart by name, so a screen has to listen
        // for both.
        Tell(UnitListWindow.OUTPUT_SELECT_UNIT, "UNITLIST_CHOSEN");
        Tell(UnitListWindow.OUTPUT_REMOVE_UNIT, "UNITLIST_EMPTIED");
        Tell(UnitListWindow.OUTPUT_WINDOW_OPENED, "UNITLIST_OPENED");
        Tell(UnitListWindow.OUTPUT_WINDOW_CLOSED, "UNITLIST_CLOSED");
        return top;

        void Hear(string name, int pin) => top.Event(name).Link(1, list, pin);

        void Tell(int pin, string name) => list.Link(pin, top.Node<FlowNode_TriggerGlobalEvent>(n => n.EventName = name), 100);
    }

    /// <summary>
    /// Makes the card that is copied for each unit. It stores its parts by key, since a copy has no
    /// other way here to say which child is which.
    /// </summary>
    private static GameObject Row(EngineObject grid)
    {
        var row = Ui.Panel(grid, Plate.Card, 0).Named("Unit");
        var marks = row.GameObject.Add<SerializeValueBehaviour>().m_List;

        var body = Ui.Clear(row, "Body");
        var tile = UnitParts.Face(body, 104);
        tile.Place(Align.UpperCenter, 0, -12, 104, 104);
        tile.Name = Ui.Text(body, "", TextLook.Heading, Align.MiddleCenter).Place(Align.LowerCenter, 0, 42, 140, 26);
        var power = Ui.Line(body, 4, Align.MiddleCenter).Place(Align.LowerCenter, 0, 14, 140, 24);
        Ui.Icon(power, Sign.Sword, 18);
        tile.Power = Ui.Text(power, "", TextLook.Number);
        // Everything about the unit lies under body, so that it can be switched off as one when
        // the card offers to leave the place empty.
        marks.AddField("body", body.GameObject);

        var empty = Ui.Text(row, "Leave empty", TextLook.Heading, Align.MiddleCenter).Cover(8, 8, 8, 8);
        marks.AddField("empty", empty.GameObject);
        // The four marks start hidden and share one spot on the card, so two shown together would
        // cover each other.
        marks.AddField("select", Mark("Here", Plate.Row_Chosen));
        marks.AddField("use", Mark("In party", Plate.Dark));
        marks.AddField("no_entry", Mark("Can't go", Plate.Dark));
        marks.AddField("sameunit", Mark("Other self", Plate.Dark));
        // A press raises the same event on each card; UnitListWindow gets it at INPUT_LIST_SELECT.
        Ui.Press(row).Click("UNITLIST_CHOOSE");
        return row.Hidden().GameObject;

        GameObject Mark(string text, Plate plate)
        {
            var mark = Ui.Panel(row, plate, 0).Named(text).Place(Align.UpperCenter, 0, 4, 104, 28);
            Ui.Text(mark, text, TextLook.Small, Align.MiddleCenter).Cover();
            return mark.Hidden().GameObject;
        }
    }
}
