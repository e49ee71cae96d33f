/*
 * Builds the windows around the duels as trees of game objects; each method with a Tree attribute
 * returns the root of one. Such a method makes the window, mostly through Stands.Window, whose
 * header already leaves by the exit "Closed", and hands labels and objects to the fields of its
 * component. Control runs through pins: Begins sends the first input, a click can raise a named
 * event that is linked to an input, and outputs lead to requests, messages or exits. Ranking opens
 * Player as its popup, DayResult and SeasonResult share Outcome, and Rewards and Outcome refer to
 * Icons by its path.
 */
using Content.Kit;
using Content.Tool;
using static Content.Arena.Stands;

namespace Content.Arena;

/// <summary>What opens from the room of duels.</summary>
internal static class DuelWindows
{
    /// <summary>
    /// The same constant is the key of Icons and the path that Rewards and Outcome hand to their
    /// components, so the two can't drift apart.
    /// </summary>
    public const string IconsPath = "UI/Duel/RewardIcons";

    [Tree("UI/Duel/Party")]
    public static GameObject Party()
    {
        var window = Parties.Party.Build<DuelPartyWindow>("DuelParty");
        ArenaWindows.ForContest(window);
        return window.GameObject;
    }

    [Tree("UI/Duel/Ready")]
    public static GameObject Ready()
    {
        var ready = Window<DuelReady>("DuelReady", "The appointment", WindowSize.Large).Begins(10);
        var sides = Ui.Line(ready, 16, Align.MiddleCenter).Grow(1, 1);
        // Children stand in the line in the order they are made: the own side, the word between,
        // then the opponent's side.
        var own = Side(sides);
        // The own name and level are bound to global parameters, so DuelReady gets no labels for
        // them; the opponent's labels go into its fields.
        own.Name.Shows(ParameterTypes.GLOBAL_PLAYER_NAME);
        own.Level.Shows(ParameterTypes.GLOBAL_PLAYER_LEVEL);
        ready.mMyRank = own.Rank;
        ready.mMyRankInObj = own.Rank.GameObject;
        ready.mMyScore = own.Points;
        ready.mTotalCombatPowerText = own.Power;
        ready.mUnitImageTemplate_Player = own.Place;
        Ui.Text(sides, "vs", TextLook.KeyNumber, Align.MiddleCenter).Size(64).Color = Skin.Iron;
        (ready.mEnemyPlayerName, ready.mEnemyPlayerLv, ready.mEnemyPlayerRank, ready.mEnemyPlayerScore, ready.mEnemyCombatPowerText, ready.mUnitImageTemplate_Enemy) = Side(sides);
        // This reads the field that was assigned just above, so it has to come after it. The root
        // is the number's label alone: switching it off leaves the caption "Place" standing.
        ready.mEnemyRankObjRoot = ready.mEnemyPlayerRank.GameObject;

        var footer = Ui.Footer(ready);
        ready.mToDayDuelEnemy = Ui.Word(footer, "You have met today already.", TextLook.Strong).Hidden().GameObject;
        ready.mStartBattleBtn = Ui.Button(footer, "Fight!", ButtonKind.Yolk, ButtonSize.Main).Size(300).Click("DUEL_FIGHT");
        // Link returns the node it leads to, so a chain reads as a path: the click reaches
        // PIN_IN_CHECK_START, and the output Go then leads to the exit "GO". Counting shows its
        // message and leads no further, so the window stays open.
        ready.Event("DUEL_FIGHT").Link(ready.Pins(), DuelReady.PIN_IN_CHECK_START).Link(DuelReady.Go, ready.Exit("GO"));
        ready.Pins().Link(DuelReady.Counting, ready.Message("errorcode.31007_MESSAGE"));
        // This case closes the window too, but from the message's "Done", so not before the
        // message is over.
        ready.Pins().Link(DuelReady.Yesterday, ready.Message("errorcode.31001_MESSAGE")).Link("Done", ready.Exit("Closed"));
        return ready.GameObject;

        // Five values of the tuple are labels, so the compiler won't notice if two change places;
        // their order must match the fields into which the opponent's side is unpacked.
        static (Label Name, Label Level, Label Rank, Label Points, Label Power, GameObject Place) Side(EngineObject sides)
        {
            var side = Ui.Stack(sides, 18).Size(width: 468);
            var head = Ui.Line(side);
            var name = Ui.Text(head, "", TextLook.Title).Grow();
            Ui.Word(head, "Level", TextLook.Secondary);
            var level = Ui.Word(head, "", TextLook.Strong);
            Ui.Word(head, "Place", TextLook.Secondary);
            var rank = Ui.Word(head, "", TextLook.Title);
            var place = DuelRoom.Place(Ui.Line(side, 12), 148);
            var foot = Ui.Line(side, 8);
            Ui.Word(foot, "Points", TextLook.Secondary);
            // The tuple is evaluated from left to right, which puts the points before the sword
            // and number that Power adds to the foot.
            return (name, level, rank, Ui.Text(foot, "", TextLook.Number).Grow(), Power(foot), place);
        }
    }

    [Tree("UI/Duel/Player")]
    public static GameObject Player()
    {
        var info = Window<DuelPlayerInfo>("DuelPlayer", "A closer look", WindowSize.Medium).Begins(10);
        // The component can close the window through the same exit that the header uses.
        info.Pins().Link(DuelPlayerInfo.PIN_OUT_CLOSE, info.Exit("Closed"));
        var head = Ui.Line(info);
        info.mPlayerName = Artifacts.GearParts.TitleOf(info);
        Ui.Space(head).Size(height: 1);
        // Caption and number get a line of their own because mPlayerRankingRoot is that line:
        // hiding it takes both away.
        var rank = Ui.Line(head, 8);
        Ui.Word(rank, "Place", TextLook.Secondary);
        (info.mPlayerRankingRoot, info.mPlayerRanking) = (rank.GameObject, Ui.Word(rank, "", TextLook.Title));
        // Figure makes the tile 180 wide and 180 × 1.15 + 74 = 281 high. It starts hidden and is
        // handed over below as mUnitIconTemplate.
        var tile = Figure(Ui.Line(info, 14, Align.MiddleCenter), 180).Hidden();
        tile.GameObject.Add<SerializeValueBehaviour>();
        Ui.Tag(tile, Align.UpperCenter, 0, 12, "Leader", TagLook.Cobalt).Key("leader");
        // Figure's name label ends 34 + 28 = 62 above the lower edge, so the card at 78 stays
        // clear of it.
        Cards.CardParts.Picture<ConceptCardIcon>(tile, 70).Place(Align.LowerRight, -6, 78, 70, 70);
        var skill = Ui.Line(info, 8);
        // An index into Images counts on the order of the two signs: 0 is the unit, 1 the book.
        var whose = info.mLeaderSkillBg = Ui.Image<ImageArray>(skill).Size(20, 20);
        (whose.Images, whose.Color) = ([Skin.Of(Sign.Unit), Skin.Of(Sign.Book)], Skin.Cobalt);
        whose.Hidden();
        (info.mUnitIconTemplate, info.mLeaderSkillName, info.mLeaderSkillDesc) = (tile.GameObject, Ui.Text(skill, "", TextLook.Heading).Grow(), Ui.Text(info, "", TextLook.Secondary));
        return info.GameObject;
    }

    [Tree("UI/Duel/Favourites")]
    public static GameObject Favourites()
    {
        var window = Window<DuelBonusUnitWindow>("DuelFavourites", "The crowd’s favourites", WindowSize.Medium).Begins(1);
        Ui.Speaker(window, "elspeth", "Each of these in your party brings more points for a win. The crowd changes its mind monthly. Sorry.");
        var row = window.mBonusUnitTemplate = Ui.Row<DuelBonusUnitContent>(window, 108);
        row.mRateText = Ui.Text(row, "", TextLook.Title).Size(130);
        row.mUnitIconTemplate = UnitParts.Face(row, 84).GameObject;
        return window.GameObject;
    }

    [Tree("UI/Duel/Ranking")]
    public static GameObject Ranking()
    {
        // The first input is the one that the tab "This season" sends, so whoever reorders the
        // tabs has to look here too.
        var window = Window<DuelRankingWindow>("DuelRanking", "Ranking of the duels", WindowSize.Medium).Begins(DuelRankingWindow.PIN_INPUT_SELECT_TAB_2);
        var pins = window.Pins();
        // The order follows the captions, not the names of the pins: "This season" sends TAB_2,
        // "Today" TAB_1, "Last season" TAB_3. Zip pairs by position and stops at the shorter side,
        // so a fourth caption without a pin would do nothing.
        int[] inputs = [DuelRankingWindow.PIN_INPUT_SELECT_TAB_2, DuelRankingWindow.PIN_INPUT_SELECT_TAB_1, DuelRankingWindow.PIN_INPUT_SELECT_TAB_3];
        foreach (var (tab, pin) in Ui.Tabs(window, "This season", "Today", "Last season").Zip(inputs))
        {
            // The pin's number makes the event's name different for each tab; click and event must
            // spell it alike.
            tab.Click("DUELRANKING_" + pin);
            window.Event("DUELRANKING_" + pin).Link(pins, pin);
        }
        // Entry's row is 72 high, as are the cells of the list; with the gap of 8 a row begins
        // every 80. Both heights have to change together.
        Entry(Ui.List(window, out window.mContentController, new(684, 72), gap: 8));
        // The player's own row is built the same way but stands outside the list, so it doesn't
        // scroll along.
        window.mRankingPlayer = Entry(window);
        window.mRankingPlayer.Get<Image>()!.Sprite = Skin.Of(Plate.Row_Chosen);

        // The component asks for data through this output. Success comes back to it as an input,
        // an error leads home, and nothing follows a duplicate.
        var request = pins.Link(DuelRankingWindow.PIN_OUTPUT_REQUEST_RANKING, window.Node<FlowNode_ReqDuelRanking>()).Ignores(FlowNode_ReqDuelRanking.PIN_OUT_DUPLICATE);
        request.Link(FlowNode_ReqDuelRanking.PIN_OUT_SUCCESS, pins, DuelRankingWindow.PIN_INPUT_RANKING_UPDATE);
        request.Link(FlowNode_ReqDuelRanking.PIN_OUTPUT_ERROR_GO_HOME, window.Home());
        pins.Link(DuelRankingWindow.PIN_OUTPUT_RANKING_USER_DETAIL, window.Popup(Player), "Create");
        return window.GameObject;

        static DuelRankingContentNode Entry(EngineObject parent)
        {
            var row = Ui.Row<DuelRankingContentNode>(parent, 72);
            (row.mRankingImages, row.mSingleRankTxt) = Ui.Rank(row);
            row.mSingleRankObj = row.mSingleRankTxt.GameObject;
            // Ui.Rank returns the medal's image, so the plate below it is reached through the
            // parent. The dash is laid over that same plate.
            var plate = row.mRankingImages.Transform.Parent!;
            row.mOutRankObj = Ui.Text(plate, "–", TextLook.Name, Align.MiddleCenter).Cover().GameObject;
            Face(row, 54);
            var texts = Ui.Stack(row, 4);
            var name = Ui.Line(texts, 8);
            (row.mUserNameTxt, row.mAwardItem) = (Ui.Word(name, "", TextLook.Name), Missions.MissionRoom.Title(name, AwardItem.PlayerType.AwardParam));
            var below = Ui.Line(texts, 5);
            Ui.Word(below, "Lv", TextLook.Small);
            (row.mUserLevelTxt, row.mGuildNameTxt) = (Ui.Word(below, "", TextLook.Small).Size(30), Ui.Word(below, "", TextLook.Small));
            row.mPointTxt = Ui.Word(row, "", TextLook.Name);
            Ui.Press(row).Click(row.OnClickOpenDetail);
            return row;
        }
    }

    [Tree("UI/Duel/Rewards")]
    public static GameObject Rewards()
    {
        var window = Window<DuelRankingRewardWindow>("DuelRewards", "Rewards", WindowSize.Medium).Begins(DuelRankingRewardWindow.PIN_INPUT_INIT);
        window.Pins().Link(DuelRankingRewardWindow.PIN_OUTPUT_ERROR_GO_HOME, window.Home());
        var pages = Ui.Pages(window, "Each day", "The season");
        (window.mDailyScrollRect, window.mSeasonScrollRect) = (Ui.List(pages[0], gap: 8), Ui.List(pages[1], gap: 8));
        (window.REWARD_ICON_PREFAB_PATH, window.mMISC) = (IconsPath, window.GameObject);

        // This hidden row in the daily list is the one template given to the window; the season's
        // list gets none of its own.
        var row = window.mRewardTemplate = Ui.Row<DuelRankingRewardContent>(window.mDailyScrollRect, 92).Hidden();
        row.mRankingImages = Ui.Rank(row, width: 170).Medal;
        var plate = row.mRankingImages.Transform.Parent!;
        // A single place and a span of places each cover the whole plate, so they are readable
        // only if one root is on at a time.
        row.mRankingSingleRoot = (row.mRankingSingleTxt = Ui.Text(plate, "", TextLook.Name, Align.MiddleCenter).Cover()).GameObject;
        var range = Ui.Line(plate, 4, Align.MiddleCenter).Cover();
        (row.mRankingMultiRoot, row.mRankingMultiStartTxt) = (range.GameObject, Ui.Word(range, "", TextLook.Name));
        // The dash is made between the two numbers because the line keeps the order of creation,
        // as in "11 – 20".
        Ui.Word(range, "–", TextLook.Name);
        (row.mRankingMultiEndTxt, row.mIcon_Root) = (Ui.Word(range, "", TextLook.Name), Ui.Line(row, 14).Transform);
        return window.GameObject;
    }

    [Tree("UI/Duel/DayResult")]
    public static GameObject DayResult() => Outcome("DuelDay", "Your last day of duels", DuelRankingRewardReceiveWindow.eType.Daily);

    [Tree("UI/Duel/SeasonResult")]
    public static GameObject SeasonResult() => Outcome("DuelSeason", "Duels", DuelRankingRewardReceiveWindow.eType.Season);

    /// <summary>
    /// One window serves both results: the type goes to the component, and here it decides only
    /// about the extra heading.
    /// </summary>
    private static GameObject Outcome(string name, string title, DuelRankingRewardReceiveWindow.eType type)
    {
        var window = Window<DuelRankingRewardReceiveWindow>(name, title, WindowSize.Small).Begins(DuelRankingRewardReceiveWindow.PIN_INPUT_INIT);
        (window.mType, window.REWARD_ICON_PREFAB_PATH, window.mMISC) = (type, IconsPath, window.GameObject);
        if (type == DuelRankingRewardReceiveWindow.eType.Season) Ui.Text(window, "The season is over", TextLook.Heading, Align.MiddleCenter);
        // Fact returns the number's label, whose parent is the line that also holds the caption.
        // mDuelRankingViewIn takes that line, so "Place" comes and goes with its number.
        window.mRankText = Fact(window, "Place", TextLook.KeyNumber);
        window.mDuelRankingViewIn = window.mRankText.Transform.Parent!.GameObject;
        window.mDuelRankingViewOut = Ui.Text(window, "sys.DUEL_UNLISTED", TextLook.Name).GameObject;
        (window.mPointText, window.mRewardDateText) = (Fact(window, "Points"), Ui.Text(window, "Your reward for the season", TextLook.Heading));
        window.mRewardRoot = Ui.Line(window, 14, Align.MiddleCenter).Grow(1, 1).GameObject;
        // The event is derived from the window's name, "DuelDay" giving "DUELDAY_CLOSED", so
        // renaming a window renames its event.
        Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Size(220).Click(name.ToUpperInvariant() + "_CLOSED");
        return window.GameObject;
    }

    [Tree(IconsPath)]
    private static GameObject Icons()
    {
        var icons = Ui.MakeRect("RewardIcons").GameObject.Add<DuelRewardIconTemplate>();
        icons.mTemplate_Item = Things.Gift(icons, 72).GameObject;
        icons.mTemplate_Bonus = Ui.Tag(icons, Align.UpperCenter, 0, 12, "Streak", TagLook.Yolk).GameObject;
        return icons.GameObject;
    }

    /// <summary>Has a window begin with that input as soon as it stands.</summary>
    public static T Begins<T>(this T window, int pin) where T : Component
    {
        // Returning the window with its own type lets a caller chain this to Window and still
        // reach the component's fields.
        window.Node<FlowNode_Startup>().Link(window.Pins(), pin);
        return window;
    }
}
