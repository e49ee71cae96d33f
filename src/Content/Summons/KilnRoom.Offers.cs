namespace Content.Summons;

// The plate at the foot of the room, with the buttons of the open tab and notes above it.
internal static partial class KilnRoom
{
    private const string ChancesEvent = "TAP_GACHA_DETAIL";

    private static void Offers(GachaWindow window)
    {
        var panel = Ui.Clear(window, "Offers");
        window.DefaultPanel = panel.GameObject;
        var poster = Stage(window, panel);
        var foot = Ui.Panel(panel, Plate.Dark, 0).Named("Foot").Place(Align.LowerRight, -24, 22, 950, 126);
        poster.Name = Ui.Text(foot, "", TextLook.Name).Place(Align.UpperLeft, 22, -12, 340, 32);
        poster.Message = Ui.Text(foot, "", TextLook.Secondary).Place(Align.UpperLeft, 22, -44, 340, 24);

        var small = Ui.Line(foot, 8).Named("About").Place(Align.LowerLeft, 22, 14, 340, 36);
        var chances = Ui.Button(small, "sys.KILN_CHANCES", size: ButtonSize.Small).Click(ChancesEvent);
        (window.DetailButton, window.DetailButtonEvent) = (chances.GameObject, chances.Get<ButtonEvent>());
        var choose = Ui.Button(small, "sys.KILN_CHOOSE", size: ButtonSize.Small).Click("KILN_CHOOSE");
        (window.PickupSelectButton, window.PickupSelectAnimationObject) = (choose.GameObject, Ui.Waits(choose));
        window.DiscountButton = Ui.Button(small, "sys.KILN_VOUCHER", size: ButtonSize.Small).Click("KILN_VOUCHER").WhyNot("A voucher waits already, or you pay this summon with tokens.");

        var buttons = Ui.Line(foot, 18, Align.MiddleRight).Named("Buttons").Cover(330, 10, 20, 10);
        window.ButtonPanel = buttons.GameObject;
        window.GachaButtonTemplate = OfferButton(buttons).GameObject;
        var limit = Ui.Tag(foot, Align.UpperLeft, 646, 33); // only the last button, on the right, has one
        window.OptionPartsObject = new() { LimitBase = limit.GameObject, LimitNumText = Ui.Text(limit, "", TextLook.Number) };
        Ui.Word(limit, "sys.KILN_LEFT");
        Notes(window, Ui.Line(panel, 8).Named("Notes").Place(Align.LowerRight, -24, 166, 950, 40));
    }

    private static void Notes(GachaWindow window, RowLayout line)
    {
        var paid = Ui.Tag(line).Size(height: 38);
        Ui.Word(paid, "sys.KILN_PAID_GEMS");
        Ui.Icon(paid, Emblem.Gem, 24);
        Ui.Value(paid, ParameterTypes.GLOBAL_PLAYER_COINPAID, TextLook.Number);
        window.PaidCoinPanel = paid.GameObject;

        var items = Ui.Tag(line).Size(height: 38);
        Ui.Icon(items, ParameterTypes.ITEM_ICON, 30);
        Ui.Word(items).Shows(ParameterTypes.ITEM_NAME);
        Ui.Text(items, "0", TextLook.Number).Shows(ParameterTypes.ITEM_AMOUNT);
        window.ItemPanel = items.GameObject;

        var bonus = Ui.Tag(line).Size(height: 38);
        Ui.Icon(bonus, Sign.Gift, 22).Color = Skin.Yolk;
        window.BonusIcons = [.. Enumerable.Range(0, 3).Select(_ =>
        {
            var icon = Kiln.Face(bonus, 30).GameObject;
            return new GachaWindow.BonusIcon { Root = icon, ItemIcon = icon, UnitIcon = icon, ArtifactIcon = icon, ConceptCardIcon = icon };
        })];
        (window.BonusParts, window.BonusText) = (bonus.GameObject, Ui.Word(bonus));
    }

    private static GachaButton OfferButton(RowLayout line)
    {
        var holder = Ui.Make<RectTransform>(line, "Offer").Size(282, 88);
        var offer = holder.GameObject.Add<GachaButton>();
        var face = Ui.Image<ImageArray>(holder).Named("Button").Cover();
        face.Images = [Skin.Piece("main_cobalt"), Skin.Piece("main_good"), Skin.Piece("main_cobalt"), Skin.Piece("main_yolk")];
        (face.Sprite, face.Kind, offer.gachaBtn) = (face.Images[0], ImageKind.Sliced, face.GameObject);
        offer.WordColors = [Color.White, Color.White, Color.White, Skin.Ink];

        var words = Ui.Stack(face, 0).Named("Face").Cover(0, 4, 0, 4);
        offer.ButtonTextObject = Ui.Text(words, "", TextLook.Name, Align.MiddleCenter);
        offer.ButtonTextObject.Size = 28;
        var price = Ui.Line(words, 0, Align.MiddleCenter).Named("Price");
        var coins = Ui.Line(price, 6);
        var sign = Ui.Image<ImageArray>(coins).Size(26, 26);
        sign.Images = [Skin.Of(Emblem.Gem), Skin.Of(Emblem.Coin)];
        (offer.costBG, offer.costIcon, offer.costText) = (coins.GameObject, sign.GameObject, Ui.Text(coins, "", TextLook.Heading));
        offer.costFree = Ui.Text(coins, "sys.KILN_FREE", TextLook.Heading).GameObject;
        var items = Ui.Line(price, 6);
        Ui.Icon(items, ParameterTypes.ITEM_ICON, 30);
        (offer.costItemObj, offer.costItemValue) = (items.GameObject, Ui.Text(items, "", TextLook.Heading));
        var button = Ui.Press(face);
        (button.Sink, button.Glow) = (4, 0.1f);
        button.ClickSound = (int)SystemSound.ECue.OK;
        Marks(offer, holder);
        return offer;
    }

    private static void Marks(GachaButton offer, RectTransform holder)
    {
        var steps = Ui.Tag(holder, Align.UpperLeft, -2, 52); // what the summon promises stands below, as wide as the button
        Ui.Word(steps, "sys.KILN_STEP");
        Digit(steps).Named("current_10");
        Digit(steps).Named("current_1");
        Ui.Word(steps, "/");
        Digit(steps).Named("max_10");
        Digit(steps).Named("max_1");
        offer.stepupOption = offer.stepupState = steps.GameObject;

        var free = Ui.Tag(holder, Align.UpperLeft, -2, 22);
        var (clock, left) = (Ui.Line(free, 0), Ui.Line(free, 0));
        (offer.timerOption, offer.timerObject, offer.limitObject) = (free.GameObject, clock.GameObject, left.GameObject);
        Ui.Word(clock, "Free in");
        Ui.Make<RectTransform>(clock, "Gap").Size(width: 6);
        (offer.TimerH10, offer.TimerH1, _) = (Digit(clock), Digit(clock), Ui.Word(clock, ":"));
        (offer.TimerM10, offer.TimerM1, _) = (Digit(clock), Digit(clock), Ui.Word(clock, ":"));
        (offer.TimerS10, offer.TimerS1) = (Digit(clock), Digit(clock));
        (offer.Limit10, offer.Limit1) = (Digit(left), Digit(left));
        Ui.Make<RectTransform>(left, "Gap").Size(width: 6);
        Ui.Word(left, "sys.KILN_FREE_TODAY");

        var appeal = Ui.Tag(holder, Align.UpperRight, 10, 22);
        (offer.AppealOption, offer.AppealMessageText) = (appeal.GameObject, Ui.Word(appeal));
        var discount = Ui.Tag(holder, Align.LowerRight, 10, -6, look: TagLook.Good);
        (offer.DiscountObject, offer.DiscountValueStrObject) = (discount.GameObject, Ui.Word(discount));
        Ui.Word(discount, "sys.KILN_PERCENT_OFF");
    }

    private static ImageArray Digit(EngineObject line)
    {
        var digit = Ui.Image<ImageArray>(line, Kiln.Piece("digit_0")).Size(11, 20);
        digit.Images = [.. Enumerable.Range(0, 10).Select(static n => Kiln.Piece($"digit_{n}"))];
        return digit;
    }
}
