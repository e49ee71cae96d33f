using static Content.Guilds.GuildParts;
using static Content.Kit.RoomParts;
using static VIDA.ParameterTypes;

namespace Content.Guilds;

// The leagues: who stands where, what each pays, and how the guild rises and falls.
internal static partial class WarRoom
{
    private const float GuildRow = 68, Gap = 6;

    [Tree("UI/GuildWar/Leagues")]
    private static GameObject Leagues()
    {
        var window = Dialog<GvGLeagueRanking>("Leagues", "Leagues", WindowSize.Large);
        window.GameObject.Add<GvGLeagueManager>();
        Standing(window);
        var tabs = Ui.Tabs(window, "All guilds", "Your league", "Another league");
        (window.m_AllLeagueTab, window.m_MyLeagueTab, window.m_SelectLeagueTab) = (tabs[0], tabs[1], tabs[2]);
        window.m_LeagueSelector = Ui.Pulldown(window, 300);
        var list = window.m_ScrollRect = Ui.List(window, gap: Gap);
        (window.m_RankingTemplate, window.RowPitch) = (Guild(window, list), GuildRow + Gap);
        var pins = window.Pins();
        window.AtStart().Link(pins, GvGLeagueRanking.PIN_INPUT_INIT);
        window.m_RequestNode = window.Node<FlowNode_ReqGvGLeague>();
        pins.Link(GvGLeagueRanking.PIN_OUTPUT_REQUEST_LEAGUE, window.m_RequestNode).Link("Success", pins, GvGLeagueRanking.PIN_INPUT_REFRESH);
        Ui.Button(Ui.Footer(window), "What they pay", icon: Sign.Gift).Leads(window.PopupWithValues(Bounds), "Create");
        return window.GameObject;
    }

    private static void Standing(Component window)
    {
        var line = Ui.Line(window, 18).Named("Standing").Size(height: 56);
        line.GameObject.Add<GvGLeagueRankingTop>();
        Ui.Image(line).Size(52, 52).Shows(GVG_LEAGUE_ICON);
        Ui.Value(line, GVG_LEAGUE_NAME, TextLook.Name).Wrap = false;
        Pair(line, "Place").Shows(GVG_LEAGUE_RANK);
        Pair(line, "Rate").Shows(GVG_LEAGUE_RATE);
        Ui.Space(line);
    }

    /// <summary>A touch tells more of the guild.</summary>
    private static GameObject Guild(GvGLeagueRanking window, ScrollView list)
    {
        var row = Ui.Row<GvGLeagueRankingContent>(list, GuildRow);
        (row.mRankImages, row.mRankText) = Ui.Rank(row);
        row.mEmblem = Ui.Image(row, Skin.Piece("Guild/ge_trowel")).Size(50, 50);
        var words = Ui.Stack(row, 0);
        (row.mNameText = Ui.Text(words, "", TextLook.Heading)).Wrap = false;
        var facts = Ui.Line(words, 14);
        (row.mLevelText, row.mMasterText) = (Pair(facts, "Level"), Pair(facts, "Master", TextLook.Strong));
        row.mOwnGuildBG = Ui.Tag(row, "Your guild", TagLook.Cobalt).GameObject;
        Ui.Image(row).Size(40, 40).Shows(GVG_LEAGUE_ICON);
        row.mLeagueRate = Ui.Text(row, "", TextLook.Name, Align.MiddleRight).Size(width: 90);
        Ui.Press(row).Click(window.OnListItemClick, row.GameObject).Leads(window.PopupWithValues(GuildRoom.Details), "Create");
        return row.Hidden().GameObject;
    }

    [Tree("UI/GuildWar/Bounds")]
    private static GameObject Bounds()
    {
        var window = Dialog<GvGLeagueInfo>("Bounds", "What the leagues pay", WindowSize.Medium);
        Standing(window);
        var row = window.mLeagueInfoTemplate = Ui.Row<GvGLeagueInfoContent>(Ui.List(window, gap: 8), 88);
        row.mRankBG = Ui.Image(row).Named("Ground").Size(10, 64);
        row.mRankIcon = Ui.Image(row).Size(68, 68);
        var words = Ui.Stack(row, 0);
        (row.mRankName = Ui.Text(words, "", TextLook.Name)).Wrap = false;
        row.mRateText = Pair(words, "For rates");
        row.mSelfLeague = Ui.Tag(row, "Your guild", TagLook.Cobalt).GameObject;
        Ui.Button(row, "Prizes", icon: Sign.Gift).Click(window.OnClickGvGLeagueReward, row.GameObject);
        row.Hidden();
        window.Pins().Link(GvGLeagueInfo.PIN_OUTPUT_REWARD_INFO, window.PopupWithValues(Prizes), "Create");
        return window.GameObject;
    }

    [Tree("UI/GuildWar/Prizes")]
    private static GameObject Prizes()
    {
        var window = Dialog<GvGLeagueRewardList>("Prizes", "Prizes for each member", WindowSize.Large);
        window.mLeagueName = Ui.Text(window, "", TextLook.Name, Align.MiddleCenter);
        var sides = Ui.Columns(window, 1, 1);
        Ui.Text(sides[0], "Each night, for a place", TextLook.Heading);
        window.mRewardAreaTemplate = Tier(Ui.List(sides[0], gap: 6), "");
        Ui.Text(sides[1], "At the end, for the guild’s place", TextLook.Heading);
        window.mRewardLeagueTemplate = Tier(Ui.List(sides[1], gap: 6), "From place");
        return window.GameObject;
    }

    [Tree("UI/GuildWar/NewLeague")]
    private static GameObject NewLeague()
    {
        var window = Dialog<GvGLeagueRankEffect>("NewLeague", "The leagues", WindowSize.Medium);
        window.mRankUpRoot = Ui.Text(window, "Well fought!", TextLook.KeyNumber, Align.MiddleCenter).GameObject;
        window.mRankDownRoot = Ui.Text(window, "Better luck this week", TextLook.KeyNumber, Align.MiddleCenter).GameObject;
        var signs = Ui.Line(window, 30, Align.MiddleCenter);
        var before = Ui.Line(signs, 30);
        Ui.Image(before).Size(90, 90).Shows(GVG_LEAGUE_ICON);
        Ui.Icon(before, Sign.Next, 40);
        window.mRankDownFrom = before.GameObject;
        Ui.Image(signs).Size(130, 130).Shows(GVG_LEAGUE_ICON);
        window.mMessage = Ui.Text(window, "", align: Align.MiddleCenter);
        Onward(Ui.Footer(window), "Continue").Named("Onward").Leaves(window);
        var pins = window.Pins();
        window.AtStart().Link(pins, GvGLeagueRankEffect.PIN_INPUT_START);
        pins.Link(GvGLeagueRankEffect.PIN_OUTPUT_RANKUP, window.Node<FlowNode_PlaySE>(static n => n.cueID = "SE_1030"));
        pins.Link(GvGLeagueRankEffect.PIN_OUTPUT_RANKDOWN, window.Node<FlowNode_PlaySE>(static n => n.cueID = "SE_0015"));
        pins.Link(GvGLeagueRankEffect.PIN_OUTPUT_FINISH, window.Exit("Closed"));
        return window.GameObject;
    }
}
