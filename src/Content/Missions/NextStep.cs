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
        Ui.Icon(line, Sign.Book, 30);
        var words = Ui.Stack(line, 0).Share();
        Ui.Value(words, ParameterTypes.TROPHY_NAME, TextLook.Strong);
        MissionRoom.Goal(words, look: TextLook.Small);
        card.ButtonTry = Ui.Button(line, "", ButtonKind.Cobalt, ButtonSize.Small, Sign.Next).Named("TryNext").Size(40, 40);
        card.ButtonReward = Ui.Button(line, "", ButtonKind.Yolk, ButtonSize.Small, Sign.Gift).Named("CollectNext").Size(40, 40);

        var pins = card.Pins();
        home.Pins().Link(15, pins, PIN_CLOSE); // it stays away once the last page is paid
        home.Pins().Link(15, pins, PIN_OPEN);
        var handbook = pins.Link(PIN_SHOW_PANEL, Ways.ToPage(card, MissionPages.Page.Handbook), 1);
        pins.Link(PIN_CANCEL, handbook, 1);
        Ways.Connect(card, null);
    }
}
