/*
 * Shows the ranking of quests in three places: a mark on a quest's row, the window that it opens,
 * and a card after a battle. The methods build the parts and hand them to components of the game,
 * which fill them. From Mark the path leads to Quest, and from a chosen row there through a
 * request for the party to the window of the winners. Place stands apart and is called with the
 * result of a battle.
 */
using static Content.Kit.RoomParts;
using static VIDA.ParameterTypes;

namespace Content.Friends;

// Quests that are ranked for a month.
internal static partial class Rankings
{
    /// <summary>On the row of a quest: it is ranked, and for how long. It leads to the ranking.</summary>
    public static void Mark(Component line, ListItemEvents row)
    {
        var tag = Ui.Tag(line, look: TagLook.Cobalt);
        var button = tag.GameObject.Add<RankingQuestButton>();
        // The pictures are chosen by their index, so the order of crown, lock and check carries
        // meaning and must not be changed. The crown is also set as the first sprite, so the mark
        // is not blank before an index is chosen.
        var state = button.m_PeriodStateIcon = Ui.Image<ImageArray>(tag).Named("PeriodState").Size(17, 17);
        (state.Images, state.Sprite) = ([Skin.Of(Sign.Crown), Skin.Of(Sign.Lock), Skin.Of(Sign.Check)], Skin.Of(Sign.Crown));
        button.m_Time = Ui.Word(tag, size: 14);
        // Selecting the row comes first, so that the quest is known when the button acts. The
        // ranking opens only on the button's Success.
        Ui.Press(tag).Named("Ranked").Click(row.Select).Click(button.Activated, 0);
        button.Pins().Opens("Success", Quest);
    }

    [Tree("UI/QuestRanking")]
    private static GameObject Quest()
    {
        var window = Dialog<RankingQuestRankWindow>("QuestRanking", "Fewest actions", WindowSize.Medium);
        window.m_WindowTitleText = Ui.Text(window, "", TextLook.Name, Align.MiddleCenter);
        var tabs = Ui.Tabs(window, "The best", "Around you");
        var list = Ui.List(window, gap: 6);
        window.Template = User(list).Hidden();
        window.m_NotSummaryData = Empty(window, "Nobody has won it this month.").GameObject;
        // The player's own place is built like a row of the list but stands outside it, so it does
        // not scroll away. It starts hidden, as does the text for those who have no place yet.
        window.m_OwnRankBanner = User(window).Hidden();
        window.m_OwnRankBanner.Get<Image>()!.Sprite = Skin.Of(Plate.Row_Chosen);
        window.m_NotRegisteredText = Ui.Text(window, "Win it from the list of quests, and your place stands here.", TextLook.Secondary, Align.MiddleCenter).Hidden().GameObject;

        var pins = window.Pins();
        var ask = window.Node<FlowNode_ReqQuestRanking>(n => n.m_TargetWindow = window);
        // One request node serves the start and both tabs. The start asks for the best and the
        // player's own place together, each tab for one list. The link from Success to the update
        // of the list is made once and holds for all three.
        window.AtStart().Link(ask, FlowNode_ReqQuestRanking.BestAndOwn).Link(FlowNode_ReqQuestRanking.Success, pins, RankingQuestRankWindow.INPUT_LIST_UPDATE);
        tabs[0].Heard(window, "QUEST_RANKING_BEST").Link(ask, FlowNode_ReqQuestRanking.Best);
        tabs[1].Heard(window, "QUEST_RANKING_NEAR").Link(ask, FlowNode_ReqQuestRanking.Near);
        // Without a ranking there is nothing to show, so the window closes after the message. A
        // party that cannot be loaded, further down, brings only the message and leaves the
        // ranking open.
        ask.Link(FlowNode_ReqQuestRanking.Failure, window.Message("sys.RANKING_QUEST_NO_CHALLENGEABLE")).Link("Done", window.Exit("Closed"));
        var party = window.Node<FlowNode_ReqQuestRankingParty>();
        pins.Link(RankingQuestRankWindow.OUTPUT_LIST_SELECTED, party);
        party.Opens(FlowNode_ReqQuestRankingParty.OUTPUT_RANKING_PARTY_SUCCESS, Parties.PartyWinners.Window);
        party.Link(FlowNode_ReqQuestRankingParty.OUTPUT_RANKING_PARTY_FAILED, window.Message("sys.RANKING_QUEST_NO_CHALLENGEABLE"));
        return window.GameObject;

        // Makes both the template and the player's own banner, so the two keep the same shape. The
        // line of the guild depends on GUILD_OTHER_TOGGLE_ON, so that its caption goes along with
        // the name.
        static RankingQuestInfo User(EngineObject parent)
        {
            var row = Row<RankingQuestInfo>(parent, out var words, static row => UnitParts.Face(row, 60));
            var facts = Ui.Line(words, 14);
            row.m_SubScore = Pair(facts, "Power", TextLook.Strong);
            Pair(Ui.Line(facts).Shows(GUILD_OTHER_TOGGLE_ON), "Guild", TextLook.Strong).Shows(GUILD_OTHER_NAME);
            Ui.Text(row, "actions", TextLook.Secondary);
            Ui.Press(row);
            return row;
        }
    }

    /// <summary>After a ranked battle: the place that it brought.</summary>
    public static void Place(Component result)
    {
        // The place has three labels, for a higher, a middle and a lower rank, side by side in one
        // line. Each may grow, so the one in use can take the room that the others leave.
        var card = Ui.Panel(result, Plate.Dark, 12).Named("Ranked").Place(Align.LowerLeft, 48, 34, 470, 50);
        var (place, line) = (card.GameObject.Add<RankingQuestResult>(), Ui.Line(card, 10));
        var crown = Ui.Icon(line, Sign.Crown, 28);
        (crown.Color, place.m_RankDecoration) = (Skin.Yolk, crown.GameObject);
        place.m_RankDecorationEffect = Shine(crown);
        (place.m_HigherRankText, place.m_MiddleRankText) = (Ui.Text(line, "", TextLook.Name).Grow(), Ui.Text(line, "", TextLook.Name).Grow());
        (place.m_HigherRankText.Color, place.m_LowerRankText) = (Skin.Yolk, Ui.Text(line, "", TextLook.Heading).Grow());
        (place.m_MainScoreText, place.m_MainScoreValue) = (Ui.Text(line, "", TextLook.Secondary), Ui.Text(line, "", TextLook.Number));
        Ui.Text(line, "power", TextLook.Secondary);
        place.m_SubScoreValue = Ui.Text(line, "", TextLook.Number);
        place.IsBest = Ui.Tag(card, Align.UpperRight, -8, 24, "New best", TagLook.Yolk).GameObject;
        place.HasPresent = Ui.Tag(card, Align.UpperLeft, 12, 24, "A present is in your letterbox", TagLook.Good, Sign.Gift).GameObject;

        // A second crown grows out of the first and fades.
        static GameObject Shine(Component crown)
        {
            // Lies over the crown at its size of 28 and grows to 2.4 times that, about 67, while
            // it fades from 0.8 to nothing in 1.2 seconds. It is no target for raycasts, so it
            // catches no presses meant for what it grows over.
            var shine = Ui.Icon(crown, Sign.Crown, 28).Cover();
            (shine.Color, shine.RaycastTarget) = (Skin.Yolk, false);
            shine.GameObject.Add<CanvasGroup>();
            return shine.Plays(new MotionGraph().State("shining", new MotionClip().Fade(0.8f, 0, 1.2f).Zoom(1, 2.4f, 1.2f))).GameObject;
        }
    }
}
