using static VIDA.ExternalLinkButton;

namespace Content.Screens;

/// <summary>Help with what is on a screen, on pages of the game's site.</summary>
internal static class Advice
{
    /// <summary>A button that leads there, and hides where nothing was written.</summary>
    public static VIDA_Button Button(EngineObject parent, eDisplayType about, ButtonSize size = ButtonSize.Normal)
    {
        var button = Ui.Button(parent, "Advice", size: size).Named("Advice");
        var links = button.GameObject.Add<ExternalLinkButton>();
        (links.DisplayType, links.SVBData) = (about, links.Values());
        links.Pins().Link(PIN_OUTPUT_DISPLAY_LIST, links.PopupWithValues(Choice), "Create");
        return button.Leads(links.Pins(), PIN_INPUT_BUTTON_CLICK_START);
    }

    [Tree("UI/Advice")]
    private static GameObject Choice()
    {
        var window = RoomParts.Dialog<ExternalLinkWindow>("Advice", "Advice", WindowSize.Medium);
        window.SVB_Data = window.Values();
        var row = window.ItemTempleate = Ui.Row<ExternalLinkWindowItem>(Ui.List(window, gap: 8), 76).Hidden();
        window.ItemParent = row.Transform.Parent!.GameObject;
        var words = Ui.Stack(row, 2).Grow();
        (row.TitleText, row.MainText) = (Ui.Text(words, "", TextLook.Name), Ui.Text(words, "", TextLook.Secondary));
        Ui.Icon(row, Sign.Next).Colored(Skin.Slate);
        Ui.Press(row).Leads(row.Pins(), ExternalLinkWindowItem.PIN_INPUT_CLICK_ITEM);
        row.Pins().Link(ExternalLinkWindowItem.PIN_OUTPUT_CLICK_FINISH, window.Exit("Closed"));
        return window.GameObject;
    }
}
