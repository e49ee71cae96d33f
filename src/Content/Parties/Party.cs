using Content.Guide;
using Content.Kit;
using Content.Screens;

namespace Content.Parties;

/// <summary>The party before a quest: whom the player takes along, and the way on.</summary>
internal static class Party
{
    public const float LargeWidth = 198;
    private const float LargeHeight = 396;

    [Tree("UI/Party")]
    public static GameObject Screen()
    {
        var window = Build<PartyWindow2>("Party", helps: true);
        window.Greets(Greeting.Party);
        return window.GameObject;
    }

    /// <summary>The same screen around a window of another kind. It leaves by "GO" and "BACK".</summary>
    /// <param name="helps">Its quests can be skipped and repeated.</param>
    /// <param name="isForRoom">The player only chooses; the room sets out later.</param>
    public static T Build<T>(string name, bool helps = false, bool isForRoom = false) where T : PartyWindow2
    {
        var window = Ui.Screen<T>(name);
        window.Title = Ui.Header(window, "Party").GameObject;
        window.BackButton = window.Transform.Find("Back")!.GameObject.Get<VIDA_Button>();
        Values.Purse(window);
        var top = Ui.Line(window, 16).Named("Quest").Place(Align.UpperLeft, 102, -14, 700, 46);
        top.Transform.SetParent(window.Transform, false);
        var quest = Ui.Line(top, 10);
        quest.GameObject.Add<Image>().Color = Color.Clear; // takes the taps
        Ui.Text(quest, "", TextLook.Title).Shows(ParameterTypes.QUEST_NAME).Wrap = false;
        window.QuestStars = Quests.QuestLists.Stars(quest, 24, 2).GameObject;
        Quests.QuestLists.Goal(top);
        (window.QuestInfo, window.QuestInfoButton, window.QuestCampaigns) = (top.GameObject, Ui.Press(quest), Campaigns.AddTo(top, isShort: true));

        Teams(window);
        Members(window);
        Leader(window);
        Foot(window, isForRoom);
        Cards.PartyCards.AddTo(window, new(LargeWidth, LargeHeight), new(132, 190));

        (window.PartyType, window.SlotChangeTrigger) = (PartyWindow2.EditPartyTypes.Auto, "change");
        window.QuestDetail = window.QuestDetailMulti = "UI/QuestDetail";
        var pins = window.Pins();
        if (helps) PartyHelps.AddTo(window);
        else pins.Link(PartyWindow2.PIN_OUTPUT_GO, window.Exit("GO"));
        pins.Link(PartyWindow2.PIN_OUTPUT_BACK, window.Exit("BACK"));
        var items = window.Node<FlowNode_ToggleGameObject>(n => n.Target = PartyItems.Choice(window));
        pins.Link(PartyWindow2.PIN_OUTPUT_ITEM_SELSTART, items, "Enable");
        pins.Link(PartyWindow2.PIN_OUTPUT_ITEM_SELEND, items, "Disable");
        window.Event(FillEvent(window)).Link(window.Node<FlowNode_ReqConceptCard>())
            .Link(FlowNode_ReqConceptCard.PIN_OUT_FETCHED, pins, PartyWindow2.PIN_INPUT_RECOMMEND_TEAM);
        window.AtStart().Link(window.Node<FlowNode_ReqConceptCard>()).Link(FlowNode_ReqConceptCard.PIN_OUT_FETCHED, pins, PartyWindow2.PIN_INPUT_CARDS_KNOWN);
        Hear(Units.UnitList.Chosen, PartyWindow2.PIN_INPUT_UNIT_SELECT);
        Hear("UNITLIST_EMPTIED", PartyWindow2.PIN_INPUT_UNIT_RELEASE);
        Hear(Units.UnitList.SupportChosen, PartyWindow2.PIN_INPUT_SUPPORT_SELECT);
        Hear(Units.UnitList.SupportEmptied, PartyWindow2.PIN_INPUT_SUPPORT_RELEASE);
        Hear(Units.UnitList.Opened, PartyWindow2.PIN_INPUT_UNITLIST_OPEN);
        Hear(Units.UnitList.Closed, PartyWindow2.PIN_INPUT_UNITLIST_CLOSE);
        return window;

        void Hear(string news, PinRef pin) => window.Hearing(news).Link(pins, pin);
    }

    /// <summary>Nobody sets out from here: in that button's place stands one that leads back.</summary>
    public static T OnlyForms<T>(T window) where T : PartyWindow2
    {
        window.ShowForwardButton = false;
        window.DoneButton = Ui.Button(window.ForwardButton!.Transform.Parent!, "Done", ButtonKind.Yolk, ButtonSize.Main).Size(276, 92);
        return window;
    }

    /// <summary>Makes room for more members than stand in a usual party.</summary>
    public static void Shrink(PartyWindow2 window, float scale)
    {
        var (members, cards) = ((RectTransform)window.Transform.Find("Members")!, (RectTransform)window.Transform.Find("Cards")!);
        var fit = members.GameObject.Add<MembersFit>();
        (fit.Rows, fit.MostScale) = ([members, cards], scale);
    }

    /// <summary>The room beside a party that has few members and no reserves. The lead's card moves below it.</summary>
    public static RectTransform Beside(PartyWindow2 window, int members)
    {
        var lead = (RectTransform)window.Transform.Find("LeaderSkill")!;
        float left = 24 + members * (LargeWidth + 14), width = 1310 - left, height = lead.Find("Items")!.GameObject.Active ? 200 : 254;
        lead.Place(Align.UpperLeft, left, -height - 156, width, 386 - height);
        var room = Ui.Make<RectTransform>(window, "Beside").Place(Align.UpperLeft, left, -142, width, height);
        room.SetParent(window.Transform, false);
        room.SiblingIndex = lead.SiblingIndex; // below what opens over the party
        return room;
    }

    /// <summary>Shows there the ground of the quest that is bound to it.</summary>
    public static Image ShowGround(PartyWindow2 window, int members)
    {
        var place = Beside(window, members);
        var ground = Arena.Stands.Scenery(place, place.SizeDelta.Y).Cover();
        Ui.Value(ground, ParameterTypes.QUEST_NAME, TextLook.Title);
        Ui.Value(ground, ParameterTypes.QUEST_DESCRIPTION);
        return ground;
    }

    /// <summary>For where nobody waits: the preview of a quest shows itself whenever one is chosen.</summary>
    public static void NoFoes(PartyWindow2 window)
    {
        foreach (var part in window.Transform.Find("Foot/Foes")!.AllInChildren<Label>(inactive: true)) part.Hidden();
    }

    private static string FillEvent(PartyWindow2 window) => window.GameObject.Name.ToUpperInvariant() + "_FILL";

    private static void Teams(PartyWindow2 window)
    {
        var line = Ui.Line(window, 10).Named("Teams").Place(Align.UpperLeft, 24, -76, 860, 46);
        line.Transform.SetParent(window.Transform, false);
        var group = line.GameObject.Add<ToggleGroup>();
        window.TeamTabs = [.. Enumerable.Range(0, 5).Select(i =>
        {
            var tab = Ui.TabButton(line, "", group, i == 0).Size(width: 130);
            foreach (var text in tab.AllInChildren<Label>(inactive: true)) text.GameObject.Add<PrimitiveParameter>().Type = PrimitiveParameter.PrimitiveType.String;
            foreach (var shown in tab.AllInChildren<PrimitiveParameter>(inactive: true)) shown.TargetText = shown.Get<Label>();
            return tab;
        })];
        window.TextFixParty = Ui.Text(window, "This quest has a party of its own.", TextLook.Heading).Place(Align.UpperLeft, 28, -76, 700, 46).Hidden();
        window.TextFixParty.Transform.SetParent(window.Transform, false);
    }

    // The friend's place comes after those in front, and the reserve after it.
    private static void Members(PartyWindow2 window)
    {
        var all = Ui.Line(window, 14, Align.UpperLeft).Named("Members").Place(Align.UpperLeft, 24, -142, 1286, 400);
        all.Transform.SetParent(window.Transform, false);
        window.MainMemberHolder = Ui.Line(all, 14, Align.UpperLeft).Named("Main").Transform;
        window.SubMemberHolder = Ui.Line(all, 14, Align.UpperLeft).Named("Reserve").Transform;
        window.UnitSlotTemplate = window.NpcSlotTemplate = Slot(window);
        window.SankaFukaTemplate = Ui.Tag(window, Align.MiddleCenter, 0, 10, "Stays at home", TagLook.Danger).Over(window).GameObject;
        window.SankaFukaOpacity = 0.8f;
    }

    /// <summary>A place to tap, with whoever stands there.</summary>
    private static GenericSlot Slot(PartyWindow2 window)
    {
        var slot = Ui.Slot(window, LargeWidth, LargeHeight, Plate.Card).Over(window, shown: true);
        var shape = slot.GameObject.Add<PartySlotShape>();
        (shape.LargeSize, shape.SmallSize) = (new(LargeWidth, LargeHeight), new(132, 190));
        (shape.Large, shape.Small) = (Large(slot), Small(slot));
        slot.MainGraphic = shape.Large.Get<UnitIcon>()!.Icon; // whoever may not go is grey, but not the plate
        var twin = Signs(slot);
        slot.Pressed();
        twin.GameObject.Add<SameUnitWarningMessage>().button = Ui.Press(twin);
        var look = Ui.Button(slot, "", size: ButtonSize.Small, icon: Sign.Eye).Named("LookAtMember").Place(Align.LowerRight, -6, 10, 38, 34);
        look.GameObject.Add<MemberLook>();
        var grows = Ui.Tag(look, Align.UpperRight, 20, 24, look: TagLook.Good, sign: Sign.Up).Hidden();
        Ui.Press(grows).GameObject.Add<MemberLook>(); // whoever presses it wants to grow this one, not to choose another
        slot.Get<UnitSlot>()!.Member_Grows = grows.GameObject;
        return slot;
    }

    /// <summary>What there is to say of the place, also while it is empty. Answers the sign that asks to be pressed.</summary>
    private static RowLayout Signs(GenericSlot slot)
    {
        var signs = slot.GameObject.Add<UnitSlot>();
        (signs.Frame, signs.Frame_Leader) = (slot.Get<Image>(), Skin.Of(Plate.Row_Chosen));
        signs.Frame_Main = signs.Frame_Hero = signs.Frame_Support = signs.Frame_Sub = Skin.Of(Plate.Card);
        (signs.Label_Leader, signs.Label_Hero) = (Mark("Leader", Align.UpperRight, -4, 98), Mark("Comes along", Align.UpperRight, -4, 132));
        (signs.Label_Support, signs.Label_Sub) = (Mark("Friend", Align.UpperCenter, 0, 92), Mark("Reserve", Align.UpperCenter, 0, 92));
        // Nobody sees its plate: it gives the guide's light the place's corners, with the sign above.
        var ask = Ui.Panel(slot.Transform.Find("Empty")!, Plate.Card, 0).Named("Ask").Place(Align.MiddleCenter, 0, 8, 132, 206).Hidden();
        (ask.Color, ask.RaycastTarget) = (Color.Clear, false);
        Ui.Text(ask, "Ask a friend", TextLook.Secondary, Align.MiddleCenter).Place(Align.MiddleCenter, 0, -60, 126, 26);
        signs.Support_Helps = Ui.Tag(ask, Align.LowerCenter, 0, -8, "Would help", TagLook.Good).Hidden().GameObject;
        (signs.Support_Empty, ask.GameObject.Add<GameObjectID>().ID) = (ask.GameObject, Guide.Lessons.FriendsPlace);
        signs.Disabled = Ui.Panel(slot, Plate.Dark_Light, 0).Named("Closed").Cover(6, 6, 6, 10).Over(slot).GameObject;
        signs.Plus = slot.Transform.Find("Empty")!.Get<Image>();
        Ui.Icon(signs.Disabled, Sign.Lock).Place(Align.MiddleCenter, 0, 0, 34, 34);
        signs.Lock = Ui.Tag(slot, Align.UpperLeft, 32, 14, look: TagLook.Dark, sign: Sign.Lock).Over(slot).GameObject;
        signs.OverlayImage = Ui.Tag(slot, Align.MiddleCenter, 0, -34, "Stays at home").Over(slot).GameObject;
        signs.RentalIcon = Ui.Tag(slot, Align.LowerLeft, 8, -16, "Guest", TagLook.Yolk).Over(slot).GameObject;
        var twin = Ui.Tag(slot, Align.MiddleCenter, 0, -34, "Other self", TagLook.Danger).Over(slot);
        signs.SameUnitIcon = twin.GameObject;
        return twin;

        GameObject Mark(string who, Align at, float x, float width)
        {
            var mark = Ui.Panel(slot, Plate.Title, 0).Named(who).Place(at, x, 14, width, 30).Over(slot);
            Ui.Text(mark, who, TextLook.Strong, Align.MiddleCenter).Cover();
            return mark.GameObject;
        }
    }

    private static GameObject Large(EngineObject slot)
    {
        var body = Ui.Clear(slot, "Large");
        var tile = body.GameObject.Add<UnitIcon>();
        tile.IsLarge = true;
        var scene = Ui.Panel(body, Plate.Row, 0).Named("Ground").Place(Align.UpperCenter, 0, -8, LargeWidth - 16, 258);
        tile.Tint = scene;
        tile.Icon = Ui.Picture(scene).Place(Align.LowerCenter, 0, 2, 224, 252);
        tile.Element = UnitParts.Element(body, 40);
        var texts = Ui.Stack(body, 4).Place(Align.LowerLeft, 14, 12, LargeWidth - 28, 112);
        var first = Ui.Line(texts, 6);
        tile.Name = Ui.Text(first, "", TextLook.Name).Grow();
        tile.Level = Ui.Text(first, "", TextLook.Number);
        tile.Job = Ui.Text(texts, "", TextLook.Secondary);
        tile.Rarity = UnitParts.Pips(texts);
        var power = Ui.Line(texts, 6);
        Ui.Icon(power, Sign.Sword, 20);
        tile.Power = Ui.Text(power, "", TextLook.Number);
        return body.GameObject;
    }

    private static GameObject Small(EngineObject slot)
    {
        var body = Ui.Clear(slot, "Small");
        var tile = UnitParts.Face(body, 96).Place(Align.UpperCenter, 0, -18, 96, 96);
        tile.Name = Ui.Text(body, "", TextLook.Heading, Align.MiddleCenter).Place(Align.LowerCenter, -4, 40, 100, 26); // beside the sign that it can grow
        tile.Job = Ui.Text(body, "", TextLook.Small).Place(Align.LowerLeft, 6, 16, 84, 22); // beside the eye
        tile.Job.Wrap = false;
        return body.GameObject;
    }

    private static void Leader(PartyWindow2 window)
    {
        var card = Ui.Panel(window, Plate.Card, 20, 8).Named("LeaderSkill").Place(Align.UpperLeft, 872, -356, 438, 186);
        card.Transform.SetParent(window.Transform, false);
        window.LeaderSkill = card.GameObject.Add<GenericSlot>();
        var text = card.GameObject.Add<SkillText>();
        var line = Ui.Line(card);
        LeadSign(window.LeaderSkillBGImageArray = Ui.Icon<ImageArray>(line, Sign.Crown, 24));
        text.Name = Ui.Text(line, "", TextLook.Heading);
        text.About = Ui.Text(card, "", TextLook.Body);
        Friend(window, card);
        PartyItems.Places(window, card);
    }

    /// <summary>A crown for a lead of the unit's own, a star for one that its card has taught.</summary>
    public static void LeadSign(ImageArray sign) => (sign.Images, sign.Color) = ([Skin.Of(Sign.Crown), Skin.Of(Sign.Star)], Skin.Yolk);

    /// <summary>How the friend leads, and what both cards add.</summary>
    private static void Friend(PartyWindow2 window, EngineObject card)
    {
        var line = Ui.Line(card).Named("FriendSkill");
        window.SupportSkill = line.GameObject.Add<GenericSlot>();
        line.GameObject.Add<GenericSlotFlags>().Flags = GenericSlotFlags.VisibleFlags.NonEmpty;
        Ui.Icon(line, Sign.Heart, 20).Color = Skin.Cobalt;
        line.GameObject.Add<SkillText>().About = Ui.Text(line, "", TextLook.Secondary).Grow();
        var bonus = Ui.Tag(line, look: TagLook.Good);
        Ui.Word(bonus, "Card ×");
        (window.ConceptCardBonus, window.ConceptCardBonusRate) = (bonus.GameObject, Ui.Word(bonus));
    }

    private static void Foot(PartyWindow2 window, bool isForRoom)
    {
        var foot = Ui.Panel(window, Plate.Dark, 0).Named("Foot").Place(Align.LowerCenter, 0, 30, 1286, 146);
        foot.Transform.SetParent(window.Transform, false);
        var power = Ui.Stack(foot, 2).Place(Align.MiddleLeft, 28, 0, 320, 120);
        Ui.Text(power, "Total power", TextLook.Secondary);
        window.TotalCombatPower = Ui.Text(power, "0", TextLook.KeyNumber);
        var advice = Ui.Line(power, 0);
        window.LevelReached = Ui.Word(Ui.Tag(advice, look: TagLook.Good, sign: Sign.Check));
        window.LevelMissed = Ui.Word(Ui.Tag(advice, look: TagLook.Danger));
        var foes = Ui.Stack(foot, 8).Named("Foes").Place(Align.MiddleLeft, 330, 0, 330, 120);
        var preview = foes.GameObject.Add<QuestPreview>();
        Ui.Text(foes, "Foes", TextLook.Secondary);
        var row = Ui.Line(foes, 10);
        preview.FoeTemplate = UnitParts.Face(row, 64).Hidden().GameObject;
        preview.MoreFoes = Ui.Text(row, "", TextLook.Number);
        Values.WhoMayGo(Ui.Tag(foes, Align.UpperLeft, -306, 30, look: TagLook.Yolk)); // on the left, since the rules stand beside the foes
        window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_GameObject>(n => n.Target = preview), "Show the chosen one");

        var buttons = Ui.Line(foot, 16, Align.MiddleRight).Place(Align.MiddleRight, -24, 0, 620, 110);
        var forming = Ui.Stack(buttons, 8).Size(width: 130);
        window.BreakupButton = Ui.Button(forming, "sys.PARTY_CLEAR").Size(130, 48);
        window.RecommendTeamButton = Ui.Button(forming, "Fill").Size(130, 48).Click(FillEvent(window));
        window.FillHelps = Ui.Tag(window.RecommendTeamButton, Align.LowerRight, 12, -16, look: TagLook.Good, sign: Sign.Up).Named("Stronger").Hidden().GameObject;
        window.ForwardButton = isForRoom ? Ui.Button(buttons, "Done", ButtonKind.Yolk, ButtonSize.Main).Size(276, 92) : Values.Onward(buttons, "Set out");
        window.LimitForwardButton = Ui.Button(buttons, "Played out for today", ButtonKind.Plain).Hidden();
        window.LimitForwardButton.Interactable = false;
        window.ChallangeCountResetButton = Ui.Button(buttons, "More attempts", ButtonKind.Cobalt).Hidden();
        window.ChallangeCountResetButtonText = window.ChallangeCountResetButton.InChildren<Label>(inactive: true);
    }
}
