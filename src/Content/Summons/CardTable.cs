using static Content.Summons.Kiln;
using static VIDA.DrawCardContent;
using static VIDA.FlowNode_DrawCardRequest<VIDA.ReqDrawCard.Response>;

namespace Content.Summons;

/// <summary>Mr Riffle's game of cards: the dealer at the left, the table at the right, and the winnings below.</summary>
internal static class CardTable
{
    private const float CardWidth = 150, CardHeight = 204, Kept = 0.5f;

    [Tree(FlowNode_DrawCardStartUpWindow.PREFAB_DEFAULT_PATH)]
    public static GameObject Screen()
    {
        var top = Sheet("CardTable");
        var window = top.GameObject.Add<DrawCardEventWindow>();
        Fair.Dress(top, "sys.FAIR_CARDS", "CARDS_BACK");
        var speech = top.GameObject.Add<DrawCardCharacterMessage>();
        (var bubble, speech.mMessageText) = Fair.Keeper(top, "Riffle");
        speech.mMessageParent = bubble.GameObject;

        var cloth = Ui.Panel(top, Plate.Dark, 0).Named("Cloth").Place(Align.UpperRight, -24, -76, 930, 510);
        var rules = Ui.Panel(top, Plate.Window, 28, 16).Named("Rules").Place(Align.UpperRight, -189, -180, 600, 300);
        window.RuleText = Ui.Text(rules, "", TextLook.Heading, Align.MiddleCenter).Grow(1, 1);
        Ui.Button(rules, "sys.FAIR_CARDS_DEAL", ButtonKind.Yolk, ButtonSize.Main).Grow().Click("CARDS_DEAL");
        window.RuleWindow = rules.Hidden().GameObject;
        var over = Ui.Text(cloth, "sys.FAIR_CARDS_OVER", TextLook.Name, Align.MiddleCenter).Cover(60, 60, 60, 60).Hidden();
        window.GameStart = Ui.Button(top, "sys.FAIR_CARDS_TURN", ButtonKind.Yolk, ButtonSize.Main)
            .Place(Align.LowerRight, -24, 44, 260, 84).Click("CARDS_TURN").Hidden().GameObject;

        var table = Table(top, Strip(top));
        window.DrawCard = table.Hidden().GameObject;
        Graph(window, table, over.GameObject);
        return top.GameObject;
    }

    [Tree("UI/DrawCard/Winnings")]
    private static GameObject Winnings()
    {
        var window = Ui.Dialog<DrawCardGetItemList>("Winnings", WindowSize.Large);
        Ui.Header(window, "sys.FAIR_CARDS_WON", exit: "Closed");
        window.mItemIconTemplate = Front(Ui.Line(window, 14, Align.MiddleCenter).Grow(1, 1)).Size(CardWidth, CardHeight).Hidden().Transform;
        window.Node<FlowNode_Startup>().Link(window.Pins(), "Initialize");
        return window.GameObject;
    }

    private static DrawCardRewardTable Strip(RectTransform top)
    {
        var plate = Ui.Panel(top, Plate.Dark, 0).Named("Strip").Place(Align.LowerRight, -304, 24, 650, 126);
        var strip = plate.GameObject.Add<DrawCardRewardTable>();
        var line = Ui.Line(plate, 10).Cover(18, 0, 18, 0);
        strip.PopupButton = Ui.Button(line, "sys.FAIR_CARDS_WON", size: ButtonSize.Small).Click("CARDS_WON");
        var small = Ui.Make<RectTransform>(line, "Won").Size(CardWidth * Kept, CardHeight * Kept);
        small.GameObject.Add<CanvasGroup>();
        var face = Front(small).Place(Align.MiddleCenter, 0, 0, CardWidth, CardHeight);
        face.Transform.LocalScale = new(Kept, Kept, 1);
        (strip.mItemIconTemplate, strip.RewardItemScale) = (small.Hidden(), Kept);
        return strip;
    }

    private static DrawCardContent Table(RectTransform top, DrawCardRewardTable strip)
    {
        var area = Ui.Make<RectTransform>(top, "Table").Place(Align.UpperRight, -24, -76, 930, 510);
        var table = area.GameObject.Add<DrawCardContent>();
        var rays = Rays(area, 0, 0, 420).Hidden().GameObject; // below all cards
        var rows = Ui.Stack(area, 14).Named("Rows").Cover(0, 0, 0, 34);
        rows.ChildAlign = Align.MiddleCenter;
        table.HorizontalParentTemplate = Ui.Line(rows, 26, Align.MiddleCenter).Size(height: CardHeight).Hidden().Transform;
        (table.MagnusPosition, table.ShufflePosition) = (Group(area, "Hand", -600, -120), Group(area, "Middle", 0, 17));
        var dealt = table.CardPrefabTemplate = PlayingCard(area).Hidden();
        dealt.SelectCursor = rays;
        dealt.Button = Ui.Press(dealt.Get<Image>()!).Click(dealt.Activated, DrawCardObject.InClick);
        table.ResultCardObject = PlayingCard(area).Named("Drawn").Place(Align.MiddleCenter, 0, 0, CardWidth, CardHeight);
        table.ResultCardObject.Get<Image>()!.RaycastTarget = false;
        Sparks(table.ResultCardObject.Item.mPrizeObject!);
        table.ResultCardObject.mMoveObject.GameObject.SetActive(false);
        table.GetItemText = Ui.Text(area, "", TextLook.Name, Align.MiddleCenter).Place(Align.LowerCenter, 0, 34, 800, 40);
        (table.DrawCardRewardTable, table.TapWaitEnable) = (strip, true);
        var onward = Ui.TapArea(area).Named("GoOn").Click(table.GoOn);
        Ui.Text(onward, "sys.KILN_TAP_ON", TextLook.Secondary, Align.MiddleCenter).Place(Align.LowerCenter, 0, 6, 400, 26); // below the cards, which may fill two rows
        table.TapPlate = onward.Hidden().GameObject;
        table.SE_CardDealMove = table.SE_CardShuffleMove = table.SE_CardLineUpMove = table.SE_CardGetMove = Sound(area, "SE_0007");
        table.SE_CardGetMoveEnd = Sound(area, "SE_0501");
        Plays(table.CardPrefabTemplate, (DrawCardObject.Opened, "SE_0008"));
        Plays(table.ResultCardObject, (DrawCardObject.Drawn, "SE_1030"), (DrawCardObject.Missed, "SE_0015"));
        return table;

        static void Plays(DrawCardObject card, params (int Pin, string Cue)[] sounds)
        {
            foreach (var (pin, cue) in sounds) card.Pins().Link(pin, card.Node<FlowNode_PlaySE>(n => n.cueID = cue));
        }
    }

    /// <summary>They fly off the edge of a card that was won, for as long as it lies there.</summary>
    private static void Sparks(GameObject prize)
    {
        var sparks = Ui.Make<RectTransform>(prize, "Sparks").Place(Align.MiddleCenter, 0, 0, CardWidth, CardHeight).GameObject.Add<UIParticleSystem>();
        (sparks.RaycastTarget, sparks.emissionRate, sparks.sphereEmitter) = (false, 40, new(CardWidth / 2, CardHeight / 2));
        (sparks.startLifetime, sparks.startSpeed, sparks.startSize) = (new(0.5f, 1.1f), new(50, 130), new(4, 9));
        (sparks.startRotation, sparks.startColor) = (new(0, 90), new(Skin.Yolk, Color.White));
        (sparks.sizeOverLifetimeEnable, sparks.sizeOverLifetime) = (true, AnimationCurve.Linear(0, 1, 1, 0));
        sparks.GameObject.Add<DrawCardParticleEff>();
    }

    private static CustomSound Sound(RectTransform on, string cue)
    {
        var sound = on.GameObject.Add<CustomSound>();
        sound.cueID = cue;
        return sound;
    }

    private static DrawCardObject PlayingCard(RectTransform area)
    {
        var place = Ui.Image(area, Color.Clear).Named("Card").Size(CardWidth, CardHeight);
        var card = place.GameObject.Add<DrawCardObject>();
        var moving = Group(place, "Moving", 0, 0, CardWidth, CardHeight);
        card.CardBackImage = Art(moving, "card_back");
        card.Item = Front(moving).Cover().Plays(new MotionGraph().State("turning", new MotionClip().Zoom(1.25f, 1, 0.18f)));
        var shade = Art(moving, "card_front");
        (shade.Color, card.mMask) = (Skin.Shade, shade.GameObject);
        (card.mMoveObject, card.mCurve) = (moving, new(new(0, 0, 0, 2), new(1, 1)));
        return card;
    }

    private static DrawCardGetItem Front(EngineObject parent)
    {
        var face = Ui.Make<RectTransform>(parent, "Face").GameObject.Add<DrawCardGetItem>();
        var prize = Art(face, "card_front");
        Ground.SetDark(prize, false);
        var view = Face(prize, 100).Place(Align.UpperCenter, 0, -18, 100, 100);
        view.Name = Ui.Text(prize, "", TextLook.Strong, Align.MiddleCenter).Place(Align.LowerCenter, 0, 40, 126, 44);
        view.Count = Ui.Text(prize, "", TextLook.Number, Align.MiddleCenter).Place(Align.LowerCenter, 0, 17, 126, 26);
        view.Name.Fits(17);
        var joker = Art(face, "card_joker");
        Ui.Text(joker, "sys.FAIR_CARDS_JOKER", TextLook.Name, Align.MiddleCenter).Place(Align.LowerCenter, 0, 34, 126, 36).Color = Color.White;
        (face.mPrizeObject, face.mJokerObject) = (prize.GameObject, joker.GameObject);
        return face;
    }

    private static ImageArray Art(EngineObject parent, string name)
    {
        var image = Ui.Image<ImageArray>(parent, Fair.Art(name)).Named(name).Cover();
        (image.Images, image.RaycastTarget) = ([Fair.Art(name)], false);
        return image;
    }

    private static void Graph(DrawCardEventWindow window, DrawCardContent table, GameObject over)
    {
        var (pins, play) = (window.Pins(), window.Node<FlowNode_GameObject>(n => n.Target = table));
        var (rules, cards, turn, ended) = (Switch(window.RuleWindow!), Switch(table.GameObject), Switch(window.GameStart!), Switch(over));
        var (status, draw) = (window.Node<FlowNode_ReqDrawCard>(), window.Node<FlowNode_ReqDrawCardExec>());
        window.Node<FlowNode_Startup>().Link(status).Link(Success, pins, DrawCardEventWindow.InCheck);
        status.Link(Success, window.Node<FlowNode_GameObject>(n => n.Target = table.DrawCardRewardTable), "Initialize");
        pins.Link(DrawCardEventWindow.Open, Say("GREETS"), "Start").Link(rules, "Enable");
        pins.Link(DrawCardEventWindow.Over, Say("TOMORROW"), "Start").Link(ended, "Enable");
        pins.Link(DrawCardEventWindow.NextDay, ended, "Disable");
        pins.Link(DrawCardEventWindow.NextDay, status);

        var watch = window.Event("CARDS_DEAL").Link(Say("WATCH"), "Start");
        watch.Link(rules, "Disable");
        watch.Link(cards, "Enable");
        watch.Link(play, InLayOut).Link(LaidOut, play, InShuffle).Link(Shuffled, Say("PICK"), "Start");
        play.Link(Picked, turn, "Enable");
        window.Event("CARDS_TURN").Link(play, InDecide).Link(Decided, turn, "Disable");
        play.Link(Decided, draw).Link(Success, play, InDraw).Link(Won, Say("WIN"), "Start");
        play.Link(Next, window.Node<FlowNode_DrawCardCharacterMessageWait>()).Link(play, InContinue).Link(Continued, watch, "Start");
        play.Link(Ended, window.Node<FlowNode_Delay>(static n => n.Timer = 0.8f), "Start").Link("Finished", status); // after midnight there is another game

        var shut = window.Message("sys.FAIR_SHUT");
        foreach (var request in (FlowNode[])[status, draw]) request.Link(OutOfPeriod, shut);
        shut.Link("Done", window.Exit("Closed"));
        window.Event("CARDS_BACK").Link(window.Exit("Closed"));
        window.Event("CARDS_WON").Link(window.Popup(Winnings), "Create");

        FlowNode Switch(GameObject part) => window.Node<FlowNode_ToggleGameObject>(n => n.Target = part);

        FlowNode Say(string line) => window.Node<FlowNode_DrawCardCharacterMessage>(n => n.Message = "sys.FAIR_RIFFLE_" + line);
    }
}
