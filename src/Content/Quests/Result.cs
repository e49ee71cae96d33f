using Content.Cards;
using Content.Parties;
using Content.Screens;
using Content.Units;

namespace Content.Quests;

/// <summary>What a battle brought. It lies over the field, so that the crew stands beside its victory.</summary>
internal static class Result
{
    public const string Path = "UI/QuestResult";
    private const string Next = "RESULT_NEXT", Again = "RESULT_AGAIN", Hurry = "RESULT_HURRY", Party = "RESULT_PARTY", Repeat = "RESULT_REPEAT";

    [Tree(Path)]
    public static GameObject Screen()
    {
        var (top, panel, title) = Stage("QuestResult", "", 592);
        title.Shows(ParameterTypes.QUEST_NAME);
        var result = top.GameObject.Add<QuestResult>();
        Confetti(top);
        Word(top, "victory").Named("Word");
        Missions(result);
        Friends.Rankings.Place(result);
        Newcomer(result);
        Player(panel);
        Crew(result, panel);
        Rewards(result, panel);
        result.ResultSkipButton = Ui.TapArea(top).Named("Hurry").Click(Hurry);
        Ways(result);
        Show(result);
        return top.GameObject;
    }

    /// <summary>
    /// What lies over the field after any battle: the crew cheers at the left, in full colour, and a plate at the right holds the rest.
    /// </summary>
    /// <param name="most">How tall the plate may get.</param>
    internal static (RectTransform Top, RectTransform Panel, Label Title) Stage(string name, string title, float most)
    {
        var top = Ui.MakeRect(name);
        Ui.Stretch(top);
        top.GameObject.Add<CanvasGroup>();
        var (frame, panel) = Ui.Frame(top, 10);
        frame.Place(Align.UpperRight, -24, -46, 548, most).Get<ContentHeight>()!.Most = most;
        return (top, panel, Ui.Header(top, title));
    }

    /// <summary>How it went, over the heads of the crew.</summary>
    internal static RawImage Word(EngineObject stage, string word) =>
        Ui.Picture(stage, Ref.To<Texture2D>("Words/" + word)).Named(word).Place(Align.UpperLeft, 128, -34, 480, 150);

    /// <summary>Small tiles rain down once.</summary>
    internal static void Confetti(EngineObject top)
    {
        foreach (var color in (Color[])[Skin.Yolk, Skin.Cobalt, Skin.Iron, Skin.Copper, Color.White])
        {
            var tiles = Ui.Make<RectTransform>(top, "Confetti").Place(Align.UpperLeft, 0, 20, 760, 10).GameObject.Add<UIParticleSystem>();
            tiles.RaycastTarget = false;
            tiles.loop = false;
            tiles.duration = 1.6f;
            tiles.emissionRate = 14;
            (tiles.emitterType, tiles.boxEmitter, tiles.emitterRotation) = (UIParticleSystem.EmitterTypes.Box, new(760, 10), 180);
            (tiles.startLifetime, tiles.startSpeed, tiles.startSize) = (new(2.5f, 4), new(150, 320), new(4, 9));
            (tiles.startRotation, tiles.startColor) = (new(0, 90), new(color, color));
            (tiles.angularVelocityEnable, tiles.angularVelocity) = (true, new(-200, 200));
            (tiles.sizeOverLifetimeEnable, tiles.sizeOverLifetime) = (true, AnimationCurve.Linear(0, 1, 1, 0.2f));
        }
    }

    private static void Missions(QuestResult result)
    {
        var missions = Ui.Line(result, 14, Align.UpperCenter).Named("Missions").Place(Align.UpperLeft, 48, -180, 640, 112);
        var detail = missions.GameObject.Add<BattleResultMissionDetail>();
        result.MissionDetailSmall = missions.GameObject;
        detail.ContentsParent = missions.GameObject;

        var row = Ui.Make<RectTransform>(missions, "Mission").Size(196, 110);
        var mission = row.GameObject.Add<QuestMissionItem>();
        var star = Ui.Icon(row, Emblem.Star_Empty, 62).Named("Star").Place(Align.UpperCenter, 0, 0, 62, 62);
        Ui.Icon(star, Emblem.Star, 62).Named("Lit").Cover();
        mission.Star = star.GameObject.Add<GameParameter>();
        mission.Star.Plays(new MotionGraph()
            .State("off", new MotionClip().Fade(0, 0, 0, path: "Lit"))
            .State("clear", new MotionClip().Fade(1, 1, 0, path: "Lit"))
            .State("on", new MotionClip().Fade(0, 1, 0.12f, path: "Lit").Zoom(2.2f, 1, 0.35f, path: "Lit"))
            .Go("off", "off", from: "off") // a star of an earlier battle stays lit
            .Go("clear", "clear").Go("on", "on"));
        var words = Ui.Panel(row, Plate.Dark, 8).Named("Words").Place(Align.LowerCenter, 0, 0, 196, 46);
        var text = Ui.Text(words, "", TextLook.Small, Align.MiddleCenter).Grow(1, 1).Shows(ParameterTypes.QUEST_BONUSOBJECTIVE);
        mission.ObjectigveParam = text.Get<GameParameter>();
        (detail.ItemTemplate, detail.UnitTemplate, detail.ArtifactTemplate) = (mission, mission, mission);
        (detail.ConceptCardTemplate, detail.NothingRewardTemplate) = (mission, mission);
    }

    /// <summary>Whom the first victory has brought.</summary>
    private static void Newcomer(QuestResult result)
    {
        var place = Ui.Make<RectTransform>(result, "Newcomer").Place(Align.LowerLeft, 48, 96, 420, 92);
        var card = Ui.Panel(place, Plate.Dark, 12).Cover();
        var line = Ui.Line(card, 14);
        UnitParts.Face(line, 64).WithoutLevel();
        var words = Ui.Stack(line, 0);
        Ui.Text(words, "", TextLook.Name).Shows(ParameterTypes.UNIT_NAME);
        Ui.Text(words, "For the first victory", TextLook.Secondary);
        card.GameObject.Add<CanvasGroup>();
        card.Plays(new MotionGraph().State("shown", new MotionClip().Fade(0, 1, 0.2f).Zoom(1.3f, 1, 0.3f)));
        place.GameObject.Add<ResultGetUnit>().GoGetUnitAnim = card.Hidden().GameObject;
    }

    private static void Player(Component panel)
    {
        var player = Ui.Line(panel, 10).Named("Player");
        Ui.Text(player, "", TextLook.Heading).Shows(ParameterTypes.GLOBAL_PLAYER_NAME);
        Ui.Word(player, "Lv", TextLook.Secondary);
        Ui.Text(player, "", TextLook.Heading).Shows(ParameterTypes.GLOBAL_PLAYER_LEVEL);
        Ui.Gauge(player, GaugeKind.Jewel, thin: true).Grow().Shows(ParameterTypes.GLOBAL_PLAYER_EXP);
        var gain = Ui.Line(player, 0);
        Ui.Text(gain, "+", TextLook.Number);
        Ui.Text(gain, "", TextLook.Number).Shows(ParameterTypes.QUESTRESULT_PLAYEREXP);
        var season = Ui.Line(player, 0).Named("Season"); // hidden by its number where nothing was won
        Ui.Text(season, "Season", TextLook.Secondary).Wrap = false;
        Ui.Make<RectTransform>(season, "Gap").Size(width: 6);
        Ui.Text(season, "+", TextLook.Number);
        Ui.Value(season, ParameterTypes.SEASON_PASS_QUESTRESULT_PTS, TextLook.Number);
    }

    private static void Crew(QuestResult result, Component panel)
    {
        var list = Ui.List(panel, gap: 6).Named("Crew");
        result.UnitList = list.Content!.GameObject;
        var row = Ui.Row<Image>(list, 64).Named("Unit");
        var face = Ui.Panel(row, Plate.Inset, 0).Named("Face").Size(52, 52);
        Ui.Picture(face).Cover(2, 2, 2, 2).Shows(ParameterTypes.UNIT_ICON);
        Ui.Text(row, "", TextLook.Name).Size(width: 104).Shows(ParameterTypes.UNIT_NAME);
        var level = Ui.Line(row, 5).Named("Level").Size(width: 66);
        Ui.Word(level, "Lv", TextLook.Secondary);
        Ui.Text(level, "", TextLook.Number).Shows(ParameterTypes.UNIT_LEVEL);
        Growth(row);
        var gain = Ui.Make<RectTransform>(row, "Gain").Size(88, 34);
        var learned = Ui.Line(gain, 0, Align.MiddleRight).Named("Learned").Cover();
        learned.GameObject.Add<CanvasGroup>();
        Ui.Text(learned, "+", TextLook.Number);
        result.UnitExpText = Ui.Text(learned, "", TextLook.Number).GameObject;
        Ui.Text(gain, "sys.LEVEL_RISEN", TextLook.Strong, Align.MiddleRight).Named("Risen").Cover().Colored(Skin.Copper).GameObject.Add<CanvasGroup>();
        row.Plays(new MotionGraph()
            .State("learning", new MotionClip().Fade(0, 0, 0, path: "Gain/Risen"))
            .State("risen", new MotionClip().Fade(1, 0, 0.1f, path: "Gain/Learned").Fade(0, 1, 0.1f, path: "Gain/Risen").Zoom(1.4f, 1, 0.25f, path: "Gain/Risen"))
            .Go("risen", "levelup"));
        result.UnitListItem = row.GameObject;
    }

    /// <summary>What the unit has learnt gives way to its card, and how much that trusts it.</summary>
    private static void Growth(Image row)
    {
        var growth = Ui.Make<RectTransform>(row, "Growth").Size(height: 50).Grow();
        var learning = Ui.Line(growth, 0).Named("Learning").Cover();
        Ui.Gauge(learning, GaugeKind.Experience, parts: 5, thin: true).Grow().Shows(ParameterTypes.UNIT_EXP);

        var body = Ui.Panel(growth, Plate.Dark, 0).Named("Trust").Cover(right: -12);
        var icon = CardParts.Picture<ConceptCardIconBattleResult>(body, 48).Place(Align.MiddleLeft, 1, 1, 48, 48);
        icon.TrustUpAnimator = Ui.Icon(body, Sign.Heart, 20).Place(Align.UpperLeft, 38, 4, 20, 20).Colored(CardParts.Liking)
            .Plays(new MotionGraph().State("still", new MotionClip().Zoom(1, 1, 0)).State("up", new MotionClip().Zoom(2, 1, 0.5f))).Get<Animator>();
        (icon.mTrustText, icon.UnitBody) = (Ui.Word(body, size: 14).Cover(46, 0, -2, 2), learning.GameObject);
        body.GameObject.Add<CanvasGroup>();
        icon.ConceptCardBody = body.Plays(new MotionGraph().State("hidden", new MotionClip().Fade(0, 0, 0)).State("shown", new MotionClip().Fade(0, 1, 0.2f))
            .Go("shown", "open").Go("shown", "up")).Hidden().GameObject;
    }

    private static void Rewards(QuestResult result, Component panel)
    {
        Ui.Text(panel, "Rewards", TextLook.Heading);
        var list = Ui.List(panel, 6, new(72, 92), 8).Named("Rewards").Size(height: 120);
        result.TreasureList = list.Content!.GameObject;
        var coins = Ui.Panel(list, Plate.Inset, 0).Named("Coins");
        Ui.Icon(coins, Emblem.Coin, 44).Place(Align.UpperCenter, 0, -10, 44, 44);
        Ui.Text(coins, "", TextLook.Number, Align.MiddleCenter).Place(Align.LowerCenter, 0, 8, 68, 24).Shows(ParameterTypes.QUESTRESULT_GOLD);

        result.TreasureListItem = Thing(list).GameObject;
        result.NewIcon = Ui.New(list, 4, 8).GameObject;
    }

    private static ItemIcon Thing(ScrollView list)
    {
        var plate = Ui.Panel(list, Plate.Inset, 0).Named("Thing");
        plate.GameObject.Add<CanvasGroup>();
        var icon = plate.GameObject.Add<DropItemIcon>();
        icon.Icon = Ui.Picture(plate).Place(Align.UpperCenter, 0, -8, 50, 50);
        icon.Num = Ui.Text(plate, "", TextLook.Number, Align.MiddleCenter).Place(Align.LowerCenter, 0, 8, 68, 24);
        (icon.SecretAmount, icon.SecretWaitSec, icon.SecretAnimName) = (icon.Num.GameObject, 0.6f, "unwrapped");
        icon.Plays(new MotionGraph()
            .State("hidden", new MotionClip().Fade(0, 0, 0))
            .State("shown", new MotionClip().Fade(0, 1, 0.1f).Zoom(1.35f, 1, 0.25f))
            .State("open", new MotionClip().Fade(1, 1, 0).Zoom(0.5f, 1, 0.3f))
            .Go("shown", "on").Go("open", "unwrapped"));
        return icon;
    }

    private static void Ways(QuestResult result)
    {
        var ways = Ui.Line(result, 16, Align.LowerRight).Named("Ways").Place(Align.LowerRight, -24, 22, 780, 82);
        ways.GameObject.Add<CanvasGroup>();
        result.TeamUploadButton = Ui.Button(ways, "Your party").Size(150, 62).Click(Party).WhyNot("Your party is shown already, or this was a lesson.");
        result.AutoRepeatQuestStartBtn = Repeats.Again(ways, Repeat, new(150, 62));
        result.RetryButton = Ui.Button(ways, "Again").Size(172, 62).Click(Again).WhyNot("No attempts are left.");
        Values.Stamina(result.RetryButton, 22);
        result.OwaruButton = Ui.Button(ways, "Next quest", ButtonKind.Yolk, ButtonSize.Main).Named("Next quest").Size(260, 76).Click(Next).GoesBack();
        result.OnwardText = result.OwaruButton.InChildren<Label>();
    }

    /// <summary>Tells how many the player has fought beside for the first time.</summary>
    public static FlowNode_MessageBoxNoTitle FirstContact(EngineObject on) => on.Node<FlowNode_MessageBoxNoTitle>(static n => (n.Text, n.richTag) = ("sys.ROOM_FIRST_CONTACT", true));

    /// <summary>The same on the way out of a result, where there are any.</summary>
    public static void TellsCompanions(FlowNode from, FlowNode next, PinRef input = default)
    {
        var met = from.Link(from.Node<FlowNode_MultiPlayFirstContact>());
        met.Link("yes", FirstContact(from), "Open").Link("Closed", next, input);
        met.Link("no", next, input);
    }

    /// <summary>The show runs as soon as the screen stands; the ways out appear behind it.</summary>
    private static void Show(QuestResult result)
    {
        (result.Star_TriggerInterval, result.Treasure_TriggerInterval, result.PostItemAnimationTrigger) = (0.45f, 0.18f, "done");
        result.MainAnimator = result.Plays(new MotionGraph()
            .State("counting", new MotionClip().Show(false, "Ways").Fade(0, 1, 0.15f).Zoom(1.5f, 1, 0.4f, path: "Word"))
            .State("done", new MotionClip().Show(true, "Ways").Fade(0, 1, 0.2f, path: "Ways"))
            .Go("done", "done")).Get<Animator>();

        var pins = result.Pins();
        result.Node<FlowNode_Startup>().Link(result.Node<FlowNode_Delay>(n => n.Timer = 0.5f), "Start").Link("Finished", pins, QuestResult.PIN_IN_START);
        Artifacts.ArtifactPopups.Inspirations(result, QuestResult.PIN_OUT_END);
        var risen = LevelUp.IfRisen(result);
        var byMail = pins.Link(QuestResult.PIN_OUT_END, result.Node<FlowNode_ConceptCardGetUnit>())
            .Link(result.Node<FlowNode_Condition>(static n => n.Condition = FlowNode_Condition.Conditions.QUEST_END_CARD_IS_SENDMAIL));
        byMail.Link(FlowNode_Condition.PIN_YES, result.Message("sys.CARDS_BY_MAIL")).Link("Done", risen);
        byMail.Link(FlowNode_Condition.PIN_NO, risen);
        result.Event(Hurry).Link(pins, QuestResult.PIN_IN_SKIP);
        Sound("PLAY_SE_CONCEPTCARD_OPEN", "SE_0508");
        Sound("PLAY_SE_TRUST_UP", "SE_0504");
        Sound("PLAY_SE_TRUSTMASTER", "SE_0013");
        var end = result.Node<FlowNode_EndQuest>();
        var (extra, farewell) = (result.Node<FlowNode_IsExtraModeOpened>(), Friends.Profiles.Farewell(result, end));
        TellsCompanions(result.Event(Next), extra);
        extra.Link(FlowNode_IsExtraModeOpened.PIN_YES, result.Message("sys.EXTRA_MODE_OPENED")).Link("Done", farewell, FlowNode_QuestResultFriendRequest.PIN_IN_CAN_REQUEST);
        extra.Link(FlowNode_IsExtraModeOpened.PIN_NO, farewell, FlowNode_QuestResultFriendRequest.PIN_IN_CAN_REQUEST);
        result.Event(Again).Link(result.Node<FlowNode_EndQuest>(static n => n.Restart = true), "End");
        result.Event(Party).Opens("Triggered", PartyWinners.Window);
        result.Event(Repeat).Opens("Triggered", Repeats.Start, "Started").Link("Started", end, "End");
        ResultLessons.AddTo(result);

        void Sound(string moment, string cue) => result.Local(moment).Link(result.Node<FlowNode_PlaySE>(n => n.cueID = cue));
    }
}
