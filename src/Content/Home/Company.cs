namespace Content.Home;

/// <summary>The window in which the player listens to his units, and says who stands in the town.</summary>
internal static class Company
{
    /// <summary>The event that opens it.</summary>
    public const string Opening = "HOME_WHO_WAITS";

    public static void Connect(HomeUnitManager company)
    {
        var pins = company.Pins();
        company.Doorbell(Opening).Link(pins, HomeUnitManager.PIN_IN_OPEN_LIST).Opens(HomeUnitManager.PIN_OUT_OPEN_LIST, Screen, "Chosen")
            .Link("Chosen", pins, HomeUnitManager.PIN_IN_CHOSEN).Link(HomeUnitManager.PIN_OUT_UNIT_SHOWN, pins, HomeUnitManager.PIN_IN_PLAY_CHANGE);
    }

    [Tree("UI/Company")]
    private static GameObject Screen()
    {
        var window = Ui.Dialog<HomeUnitChoice>("Company", WindowSize.Large);
        Ui.Header(window, "Who waits at home?", exit: "Closed");
        var columns = Ui.Columns(window, 1.7f, 1);
        var cell = Ui.Cell<ListItemEvents>(Ui.List(columns[0], 5, new(116, 140), 8)).Named("Unit").Hidden();
        UnitParts.Face(cell, 92).Name = Ui.Text(cell, "", TextLook.Strong, Align.MiddleCenter);
        Ui.Press(cell).Click(cell.Select);
        window.ItemTemplate = cell;

        var who = Ui.Line(columns[1]);
        UnitParts.Face(who, 72);
        var words = Ui.Stack(who);
        Ui.Value(words, ParameterTypes.UNIT_NAME, TextLook.Title);
        Ui.Text(words, "Click a line to hear it.", TextLook.Secondary);
        window.Voices = Voices(columns[1]);
        Ui.Button(columns[1], "Wait in the square", ButtonKind.Yolk, ButtonSize.Main).Grow().Click("COMPANY_CHOSEN");
        window.Event("COMPANY_CHOSEN").Link(window.Exit("Chosen"));
        return window.GameObject;
    }

    public static PlayBackUnitVoice Voices(EngineObject parent)
    {
        const float height = 50;
        var voices = Ui.Stack(parent, 0).Grow(1, 1).GameObject.Add<PlayBackUnitVoice>();
        var list = Ui.List(voices, gap: 6);
        var row = Ui.Row<PlayBackUnitVoiceItem>(list, height);
        row.VoiceName = Ui.Text(row, "", TextLook.Strong).Grow();
        row.LockIcon = Ui.Icon(row, Sign.Lock, 22).GameObject;
        var sounding = Ui.Icon(row, Sign.Chat, 22);
        row.PlayingBadge = sounding.GameObject.Add<Toggle>();
        (row.PlayingBadge.Look, row.PlayingBadge.Mark, row.PlayingBadge.IsOn) = (ControlLook.None, sounding, false);
        Ui.Press(row);
        (voices.ItemParent, voices.ItemTemplate) = (list.Content, row);
        // Over the lock of the line itself, so that it hides no other line.
        (voices.Preafab_UnlockConditionsTooltip, voices.TOOLTIP_POSITION_OFFSET_Y) = (Ui.Tooltip(parent), -height / 2);
        var note = voices.Preafab_UnlockConditionsTooltip.Body!;
        (note.Pivot, note.SizeDelta) = (new(0.1f, 0.5f), new(200, height - 6));
        return voices;
    }
}
