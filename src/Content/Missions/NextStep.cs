using Content.Home;
using static VIDA.ChallengeMissionProgress;

namespace Content.Missions;

/// <summary>At home, while the handbook lasts: the one thing to try next.</summary>
internal static class NextStep
{
    public static void AddTo(HomeWindow home, GameObject canvas)
    {
        var plate = Ui.Panel(canvas, Plate.Card, 0).Named("NextStep").Place(Align.UpperLeft, 24, -126, 340, 78).Hidden();
        var card = plate.GameObject.Add<ChallengeMissionProgress>();
        card.ButtonDetail = Ui.TapArea(plate);
        var line = Ui.Line(plate, 10).Cover(14, 4, 12, 8);
        card.ButtonHelp = Ui.Button(line, "", size: ButtonSize.Small, icon: Sign.Book).Named("AboutNext").Size(40, 40);
        var words = Ui.Stack(line, 0).Share();
        Ui.Value(words, ParameterTypes.TROPHY_NAME, TextLook.Strong);
        MissionRoom.Goal(words, look: TextLook.Small);
        card.ButtonTry = Ui.Button(line, "", ButtonKind.Cobalt, ButtonSize.Small, Sign.Next).Named("TryNext").Size(40, 40);
        card.ButtonReward = Ui.Button(line, "", ButtonKind.Yolk, ButtonSize.Small, Sign.Gift).Named("CollectNext").Size(40, 40);

        Reward(plate, card);
        var pins = card.Pins();
        home.Pins().Link("Home Enter", pins, PIN_CLOSE); // it stays away once the last page is paid
        home.Pins().Link("Home Enter", pins, PIN_OPEN);
        var handbook = pins.Link(PIN_SHOW_PANEL, Ways.ToPage(card, MissionPages.Page.Handbook), "Set");
        pins.Link(PIN_CANCEL, handbook, "Set");
        pins.Link(PIN_SHOW_HELP, canvas.Popup(Help.Screen), "Create");
        Ways.Connect(card, null);
    }

    private static void Reward(Component plate, ChallengeMissionProgress card)
    {
        var tag = Ui.Tag(plate, Align.LowerRight, -10, -12);
        (card.ImageGold, card.ImageExp, card.ImageAp) = (Picture("it_gold"), Picture("it_memoir"), Picture("it_soup"));
        card.ImageItem = Ui.Icon(tag, ParameterTypes.ITEM_ICON, 22);
        (card.ConceptCard, card.UnitIcon) = (Ui.Icon(tag, Sign.Star, 20).GameObject, Ui.Icon(tag, Sign.Unit, 20).GameObject);
        card.TextReward = Ui.Word(tag);

        RawImage Picture(string item) => Ui.Picture(tag, Ref.To<Texture2D>("ItemIcon/" + item)).Size(22, 22);
    }
}
