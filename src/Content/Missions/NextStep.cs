using Content.Home;
using static VIDA.ChallengeMissionProgress;

namespace Content.Missions;

/// <summary>At home, while the handbook lasts: the one thing to try next.</summary>
internal static class NextStep
{
    /// <summary>Once a day a beginner hears of the tips, until he has looked at them.</summary>
    public static void GreetsBeginners(HomeWindow home) =>
        home.Pins().Link("Beginner Notify", home.Node<FlowNode_PushNotice>(static n => n.Text = "sys.BEGINNER_NOTICE"), "Push").Link("output", home.Pins(), "Beginner Notified");

    public static void AddTo(HomeWindow home, GameObject canvas)
    {
        var icon = Icon(canvas); // below the card, which takes its place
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
        Ui.Button(plate, "", size: ButtonSize.Small, icon: Sign.X).Named("PutNextAway").Place(Align.UpperRight, 12, 12, 32, 32).Leads(pins, PIN_CLOSE);
        icon.btn = Ui.Press(icon).Leads(pins, PIN_OPEN);
        home.Pins().Link("Home Enter", icon.Pins(), "更新");
        canvas.Hearing(EVENT_CHALLENGE_ICON_SHOW).Link(icon.Pins(), "表示");
        canvas.Hearing(EVENT_CHALLENGE_ICON_HIDE).Link(icon.Pins(), "非表示");
        home.Pins().Link("Home Enter", pins, PIN_CLOSE); // it stays away once the last page is paid
        home.Pins().Link("Home Enter", pins, PIN_OPEN);
        var handbook = pins.Link(PIN_SHOW_PANEL, Ways.ToPage(card, MissionPages.Page.Handbook), "Set");
        pins.Link(PIN_CANCEL, handbook, "Set");
        pins.Link(PIN_SHOW_HELP, canvas.Popup(Help.Screen), "Create");
        Ways.Connect(card, null);
    }

    /// <summary>What stays of the card when the player has put it away: who keeps the handbook, and how many rewards wait in it.</summary>
    private static ChallengeMissionIcon Icon(GameObject canvas)
    {
        var face = Ui.Image(canvas, Ref.To<Sprite>("Posters/face_orin")).Named("NextStepIcon").Place(Align.UpperLeft, 24, -124, 66, 66);
        var icon = face.GameObject.Add<ChallengeMissionIcon>();
        var count = Ui.Badge(icon);
        var badge = count.Transform.Parent!.Get<Image>()!;
        (icon.challengeIconIMG, icon.badgeIMG, icon.badgeCountText) = (face, badge, count);
        (icon.BadgeCount, icon.Badge) = (count, badge.GameObject);
        icon.ShowImages(false);
        return icon;
    }

    private static void Reward(Component plate, ChallengeMissionProgress card)
    {
        var tag = Ui.Tag(plate, Align.LowerRight, -10, -12);
        card.ImageGold = Ui.Picture(tag, Ref.To<Texture2D>("ItemIcon/it_gold")).Size(22, 22);
        (card.ImageExp, card.ImageAp) = (Place(), Place());
        Ui.Icon(card.ImageExp, Sign.Book).Cover();
        Ui.Icon(card.ImageAp, Emblem.Cup).Cover();
        card.ImageItem = Ui.Icon(tag, ParameterTypes.ITEM_ICON, 22);
        (card.ConceptCard, card.UnitIcon) = (Ui.Icon(tag, Sign.Star, 20).GameObject, Ui.Icon(tag, Sign.Unit, 20).GameObject);
        card.TextReward = Ui.Word(tag);

        RawImage Place()
        {
            var place = Ui.Picture(tag).Size(22, 22);
            place.Color = Color.Clear;
            return place;
        }
    }
}
