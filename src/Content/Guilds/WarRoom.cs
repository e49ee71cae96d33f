using Content.Arena;
using Content.Home;
using Content.Tables;
using static Content.Guilds.GuildParts;
using static Content.Kit.RoomParts;
using static VIDA.ParameterTypes;

namespace Content.Guilds;

/// <summary>The map that the guilds fight over.</summary>
internal static partial class WarRoom
{
    public const string Name = "GuildWar", ResultPath = "UI/GuildWar/Result";

    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root(Name);
        var war = Ui.Screen<GvGManager>("War");
        war.Transform.SetParent(root.Transform, false);
        Ui.Header(war, "Guild war", Rooms.Way(GuildRoom.Name));
        Kit.Values.Purse(war);
        war.GuildColorList = [Skin.Cobalt, Skin.Line, Skin.Iron, Skin.Copper, Color.FromRgb(0x9B5DD6), Color.FromRgb(0xF29A2E), Color.FromRgb(0xE86FA8)];
        war.PartyCountImageBorder = [1, 3, 6, int.MaxValue];
        Map(war);
        Events.SagaRooms.Help(war, war.GameObject).BesideTitle(war);
        var talk = Ui.Button(war, "Talk", size: ButtonSize.Small, icon: Sign.Chat).BesideTitle(war);
        talk.Leads(war.Pins(), GvGManager.PIN_CHAT);
        Chat.Talk.Marked(talk, ChatWindow.eChatType.Guild);

        var (pins, enter, again) = (war.Pins(), war.Node<FlowNode_ReqGvG>(), war.Node<FlowNode_ReqGvG>());
        var standings = war.Node<FlowNode_ReqGvGRankingGroup>();
        var places = war.PopupWithValues(Places, "Guards");
        Info(war, again, places);
        war.AtStart().Link(enter).Link("Success", pins, GvGManager.PIN_INIT);
        enter.Link("Success", war.Node<FlowNode_ReqGvGParty>());
        again.Link("Success", pins, GvGManager.PIN_REFRESH);
        foreach (var look in (FlowNode[])[enter, again]) look.Link("Success", standings);
        pins.Link(GvGManager.PIN_RELOAD, again);
        var reload = war.Hearing(GvGManager.RELOAD);
        reload.Link(again);
        pins.Link(GvGManager.PIN_HALFTIME, war.Node<FlowNode_ReqGvGHalfTime>());
        pins.Link(GvGManager.PIN_HALFTIME_END, standings);
        pins.Link(GvGManager.PIN_CARDS, war.Node<FlowNode_ReqConceptCard>()).Link(FlowNode_ReqConceptCard.PIN_OUT_FETCHED, war.Node<FlowNode_ReqRune>());
        war.Hearing(GvGManager.BACK).Link(war.Raising(Rooms.Way(GuildRoom.Name)));
        war.Hearing(GuildManager.HOME).Link(war.Raising(Rooms.Return));

        var reward = war.Node<FlowNode_ReqGvGReward>(static n => n.IsHomeGvGReward = false);
        var (pay, begins) = (war.GameObject.Add<GvGResultReward>().Pins(), Beginning(war));
        pins.Link(GvGManager.PIN_START, reward).Link("Success", pay, GvGResultReward.PIN_CHECK);
        reward.Link(FlowNode_ReqGvGReward.PIN_OUT_NOTACCEPT, pay, GvGResultReward.PIN_CHECK);
        pay.Link(GvGResultReward.PIN_SOME, war.PopupWithValues(Pay), "Create").Link("Closed", begins);
        pay.Link(GvGResultReward.PIN_NONE, begins);
        Results(war, reward);
        Errands(war, again, reload, places);
        return [root];
    }

    /// <summary>The first look at a new season is greeted by a banner, which goes by itself. Between two seasons another stays.</summary>
    private static FlowNode Beginning(GvGManager war)
    {
        var (begun, over) = (Banner("This week’s war is on"), Banner("The next war begins on Monday"));
        var (schedule, first) = (war.Node<Flownode_GvGSchedule>(), war.Node<Flownode_GvGNowPeriodFirst>());
        schedule.Switches(Flownode_GvGSchedule.PIN_CLOSED, over, true);
        schedule.Switches(Flownode_GvGSchedule.PIN_OPEN, over, false).Link(first);
        first.Switches(Flownode_GvGNowPeriodFirst.PIN_NO, begun, false);
        first.Switches(Flownode_GvGNowPeriodFirst.PIN_YES, begun, true).Link(war.Node<FlowNode_Delay>(static n => n.Timer = 3), "Start").Switches("Finished", begun, false);
        return schedule;

        Image Banner(string text)
        {
            var banner = Ui.Panel(war, Plate.Title, 0).Named("Banner").Place(Align.UpperLeft, 215, -270, 520, 64);
            Ui.Text(banner, text, TextLook.Name, Align.MiddleCenter).Cover();
            banner.RaycastTarget = false;
            return banner.Hidden();
        }
    }

    /// <summary>What the war has brought is handed out in town, once its news has spoken of it.</summary>
    public static void PaysAtHome(FlowNode_HomeApi news, Component home) =>
        news.Link(FlowNode_HomeApi.PIN_SUCCESS, home.Node<FlowNode_ReqGvGReward>().Ignores("Not Accept")).Link("Success", home.PopupWithValues(Pay), "Create");

    /// <summary>The day's result, the season's, the change of league that it brought, and last what is paid.</summary>
    private static void Results(GvGManager war, FlowNode reward)
    {
        var (results, change) = (war.GameObject.Add<GvGEndWindowRoot>().Pins(), war.Node<Flownode_GvGLeagueRankupType>());
        war.Pins().Link(GvGManager.PIN_RESULT, results, GvGEndWindowRoot.PIN_INPUT_OPEN_DAILY);
        results.Link(GvGEndWindowRoot.PIN_OUTPUT_OPEN_DAILY, war.PopupWithValues(EndOfDay), "Create").Link("Closed", results, GvGEndWindowRoot.PIN_INPUT_OPEN_SEASON);
        results.Link(GvGEndWindowRoot.PIN_OUTPUT_NOT_OPEN_DAILY, results, GvGEndWindowRoot.PIN_INPUT_OPEN_SEASON);
        results.Link(GvGEndWindowRoot.PIN_OUTPUT_OPEN_SEASON, war.PopupWithValues(EndOfSeason), "Create").Link("Closed", change);
        results.Link(GvGEndWindowRoot.PIN_OUTPUT_NOT_OPEN_SEASON, change);
        change.Link(Flownode_GvGLeagueRankupType.PIN_OUTPUT_CHANGE, war.PopupWithValues(NewLeague), "Create").Link("Closed", reward);
        change.Link(Flownode_GvGLeagueRankupType.PIN_OUTPUT_NOCHANGE, reward);
    }

    /// <summary>From a place to a declaration, a guard or a battle.</summary>
    private static void Errands(GvGManager war, FlowNode again, FlowNode reload, FlowNode places)
    {
        var (pins, place, front) = (war.Pins(), war.PopupWithValues(Place, "Declare", "Attack", "Guards"), war.PopupWithValues(Front, "Party", "Take"));
        var sure = pins.Link(GvGManager.PIN_SELECTED, place, "Create").Link("Declare", war.Node<FlowNode_YesNoDialog>(static n => n.Text = "sys.GVG_DECLARE_CONFIRM"), "Open");
        sure.Link("Yes", war.Node<FlowNode_ReqGvGNodeDeclare>()).Link("Success", again);
        sure.Link("No", place, "Create");
        place.Link("Attack", front, "Create");
        var (guards, posted) = (war.PopupWithValues(Guards, "Post"), war.Node<FlowNode_ReqGvG>());
        posted.Link("Success", pins, GvGManager.PIN_REFRESH);
        posted.Link("Success", guards, "Create");
        place.Link("Guards", guards, "Create").Link("Post", Choice(war.Node<FlowNode_ReqGvGNodeDefenseEntry>(), war.Node<FlowNode_ReqGvGNodeDefenseEntry>(static n => n.isForce = true), posted, "Request", guards), "Create");
        places.Link("Guards", guards, "Create");
        pins.Link(GvGManager.PIN_RESTORE_BATTLE, front, "Create").Link("Party", Choice(
            war.Node<FlowNode_ReqGvGNodeOffenseEntry>(), war.Node<FlowNode_ReqGvGNodeOffenseEntry>(static n => n.isForce = true), front, "Create", front), "Create");
        var capture = war.Node<FlowNode_ReqGvGBattleCapture>();
        front.Link("Take", capture).Link("Success", again);
        pins.Link(GvGManager.PIN_OCCUPIED, capture);
        reload.Link(place, "Destroy");
        reload.Link(front, "Destroy");
        reload.Link(guards, "Destroy");

        // Where the party wears what is in use elsewhere, it goes without, or the player chooses again.
        FlowNode Choice(FlowNode entry, FlowNode without, FlowNode then, PinRef input, FlowNode back)
        {
            var party = war.Forms(Crew, PartyWindow2.EditPartyTypes.Auto);
            party.Link("BACK", back, "Create");
            var question = party.Link("GO", entry).Link("Success", war.Node<Flownode_GvGUsedItem>());
            question.Link(Flownode_GvGUsedItem.PIN_NOTHING, then, input);
            question.Link(Flownode_GvGUsedItem.PIN_OK, without).Link("Success", then, input);
            question.Link(Flownode_GvGUsedItem.PIN_CANCEL, party, "Create");
            return party;
        }
    }

    private static void Map(GvGManager war)
    {
        var map = Ui.Panel(war, Plate.Window, 0).Named("Map").Place(Align.UpperLeft, 0, 0, 950, 620);
        Parts.Land(map, "aldina", 1260).Cover(12, 12, 12, 16);
        var rows = Sheet.Read("WarMap").Rows;
        foreach (var row in rows)
        {
            foreach (var end in row.List("roads").Select(id => At(rows.First(other => other["id"] == id))))
            {
                var (middle, way) = ((At(row) + end) / 2, end - At(row));
                Ui.Image(map, Color.White with { A = 0.8f }).Named("Road").Place(Align.MiddleCenter, middle.X, middle.Y, way.Length(), 7).Transform.LocalRotation =
                    Angles.Euler(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
            }
        }
        war.mGvGMap = map.GameObject.Add<GvGMap>();
        war.mGvGMap.mMapNodes = [.. rows.Select(row => Node(map, row))];
    }

    private static Vector2 At(Sheet.Row place) => new(place.Int("x") * 0.96f, place.Int("y") * 1.15f + 14);

    private static GvGNode Node(Component map, Sheet.Row row)
    {
        float side = 54 + 12 * row.Int("rank");
        var icon = Ui.Make<GvGNode>(map, row["name"]).Place(Align.MiddleCenter, At(row).X, At(row).Y, side, side);
        icon.NodeId = row.Int("id");
        icon.mBattleAnimON = Octagon(Skin.Yolk, "Target").Cover(-8, -8, -8, -8).GameObject;
        icon.mDefenseAnimON = Octagon(Skin.Iron, "Alarm").Cover(-8, -8, -8, -8).GameObject;
        icon.mGround = Octagon(Color.White, $"Place{row["id"]}").Cover();
        icon.mButton = Ui.Press(icon.mGround).Click(icon.OnSelectNode);
        Ui.Icon(icon.mGround, row.Int("rank") switch { 1 => Sign.Home, 2 => Sign.Tower, _ => Sign.Kiln }, side * 0.55f).Place(Align.MiddleCenter, 0, 0, side * 0.55f, side * 0.55f).Color = Color.White;
        icon.mDefenseGuildImage = Ui.Image(icon.mGround).Cover(8, 8, 8, 8);
        icon.mOffenseGuild = Signed(Octagon(Color.White, "Attacker").Place(Align.UpperRight, 18, 16, 36, 36), Sign.Flag);
        (icon.mPrepare, icon.mBattle, icon.mDefense) = (Status(Sign.Target, Skin.Ink), Status(Sign.Sword, Skin.Ink), Status(Sign.Burst, Skin.Iron));
        var clock = Ui.Panel(icon, Plate.Dark, 0).Named("Wait").Place(Align.UpperCenter, 0, 20, 64, 26);
        (icon.mCoolTimeText, icon.mCoolTime) = (Ui.Text(clock, "", TextLook.Number, Align.MiddleCenter).Cover(), clock.GameObject);
        var tag = Ui.Panel(icon, Plate.Dark, 0).Named("Tag").Place(Align.LowerCenter, 0, -31, 160, 32);
        var words = Ui.Line(tag, 4, Align.MiddleCenter).Cover(8, 0, 8, 0);
        (icon.mNodeName = Ui.Text(words, "", TextLook.Small)).Wrap = false;
        icon.mDefensePartyIcon = Ui.Image<ImageArray>(words).Named("Guarded").Size(16, 16);
        (icon.mDefensePartyIcon.Images, icon.mDefensePartyIcon.Color) = ([Skin.Of(Sign.X), Skin.Of(Sign.Unit), Skin.Of(Sign.Party), Skin.Of(Sign.Shield)], Color.White);
        (icon.mDefensePartyNum = Ui.Text(words, "", TextLook.Small)).Wrap = false;
        return icon.Hidden();

        Image Status(Sign sign, Color color) => Signed(Octagon(color, $"{sign}").Place(Align.UpperLeft, -18, 16, 36, 36), sign);

        static Image Signed(Image plate, Sign sign)
        {
            Ui.Icon(plate, sign).Place(Align.MiddleCenter, 0, 0, 24, 24).Color = Color.White;
            return plate;
        }

        Image Octagon(Color color, string name)
        {
            var plate = Ground(icon).Named(name);
            plate.Color = color;
            return plate;
        }
    }

    /// <summary>An octagon for a guild's colour, with a line of ink.</summary>
    private static Image Ground(EngineObject parent)
    {
        var plate = Ui.Image(parent, Skin.Piece("tinted"));
        plate.Kind = ImageKind.Sliced;
        return plate;
    }

    private static void Info(GvGManager war, FlowNode again, FlowNode places)
    {
        var panel = Ui.Panel(war, Plate.Card, 16, 4).Named("Info").Place(Align.UpperRight, 0, 0, 322, 620);
        var info = panel.GameObject.Add<GvGInfo>();
        (info.mPhaseText, info.mNextText) = (Ui.Text(panel, "", TextLook.Secondary), Ui.Text(panel, "", TextLook.KeyNumber));
        Fact(panel, "Season").Shows(GVG_PERIOD_ENDTIME).Wrap = false;
        var today = Ui.Stack(panel, 4);
        info.mToday = today.GameObject;
        Fact(today, "Today").Shows(GVG_RULE_NAME).Wrap = false;
        Fact(today, "Units to send").Shows(GVG_RULE_UNITCOUNT_REST).OutOf().Shows(GVG_RULE_UNITCOUNT_MAX);
        Fact(today, "Declarations").Shows(GVG_DECLARE_COUNT_REST).OutOf().Shows(GVG_DECLARE_COUNT_MAX);
        var hours = Fact(today, "Declared between").Shows(GVG_PHARSE_TIME, 0);
        Ui.Text(hours.Transform.Parent!, "and", TextLook.Secondary);
        Ui.Value(hours.Transform.Parent!, GVG_PHARSE_TIME, TextLook.Number, index: 1);
        var title = Ui.Line(panel, 8).Size(height: 46);
        info.mRankingTitle = Ui.Text(title, "", TextLook.Heading).Grow();
        var fold = Ui.Button(title, "", size: ButtonSize.Small, icon: Sign.Up, others: [Sign.Down]).Named("Fold").Size(42, 34).Click(info.OnChangeRankingDraw);
        info.mRankingFold = fold.Face!.InChildren<ImageArray>()!;
        var ranking = Ui.Stack(Ui.Stack(panel, 0).Grow(1, 1), 4);
        (info.mRankingTemplate, info.mRankingRoot) = (GuildLine(ranking, 34), ranking.GameObject);
        var rows = Ui.Stack(panel, 9);
        var (own, tables) = (Ui.Line(rows, 8), Ui.Line(rows, 8));
        info.mPresetButton = Ui.Button(own, "Parties", size: ButtonSize.Small).Share().Leads(TeamsOver(war), "Create").WhyNot("There is no war to prepare for yet.");
        Ui.Button(own, "Your places", size: ButtonSize.Small).Share().Leads(places, "Create");
        Ui.Button(tables, "Ranking", size: ButtonSize.Small).Share().Leads(war.PopupWithValues(Ranking), "Create");
        Ui.Button(tables, "Leagues", size: ButtonSize.Small).Share().Leads(war.PopupWithValues(Leagues), "Create");
        var ways = Ui.Line(panel, 8).Size(height: 68);
        war.mUpdateButton = Ui.Button(ways, "", icon: Sign.Swap).Named("Look again").Size(width: 64).Leads(again);
        war.mFrontButton = Ui.Button(ways, "To the front", ButtonKind.Yolk).Grow().Click(war.OpenFront).WhyNot("There is nowhere to attack just now.");
    }

    private static GameObject GuildLine(EngineObject list, float height)
    {
        var row = Ui.Line(list, 8).Size(height: height);
        var line = row.GameObject.Add<GvGViewRankingContent>();
        line.Rank = Ui.Text(row, "", TextLook.Number, Align.MiddleCenter).Size(width: 22);
        line.Ground = Ground(row).Size(height, height);
        line.Emblem = Ui.Image(line.Ground).Cover(5, 5, 5, 5);
        (line.GuildName, line.Score) = (Ui.Text(row, "", TextLook.Strong).Grow(), Ui.Text(row, "", TextLook.Number, Align.MiddleRight).Size(width: 50));
        return row.Hidden().GameObject;
    }
}
