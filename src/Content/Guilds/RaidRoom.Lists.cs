using static Content.Guilds.GuildParts;
using static Content.Kit.RoomParts;
using static VIDA.ParameterTypes;

namespace Content.Guilds;

// Rankings, reports and gifts.
internal static partial class RaidRoom
{
    /// <summary>The list of a window that loads its lines in pages.</summary>
    private static ScrollView Lines(GuildRaidPagedScreen window, EngineObject parent, string none)
    {
        window.Scroll = Ui.List(parent, gap: 6);
        window.Nothing = Empty(window, none).GameObject;
        return window.Scroll;
    }

    /// <summary>Links the request for further pages, and answers the one for the first.</summary>
    /// <param name="more">The output that wants a further page.</param>
    /// <param name="shown">The input that shows what has come.</param>
    private static T Paged<T>(GuildRaidPagedScreen window, int more, int shown) where T : FlowNode, IPagedRequest
    {
        window.Pins().Link(more, window.Node<T>()).Link("Success", window.Pins(), shown);
        var first = window.Node<T>(static n => n.StartOver());
        first.Link("Success", window.Pins(), shown);
        return first;
    }

    [Tree("UI/GuildRaid/Ranking")]
    private static GameObject Ranking()
    {
        var window = Dialog<GuildRaidRankingWindow>("Ranking", "Ranking of the raid", WindowSize.Large).KeepsHeight();
        window.Tabs = Ui.Tabs(window, "Guilds", "Members", "Boss 1", "Boss 2", "Boss 3", "Boss 4", "Boss 5");
        var last = Ui.Text(window, "That is how the last season ended.", TextLook.Secondary).Hidden();
        var boss = Ui.Line(window, 12).Named("Boss");
        window.mPagePrev = Ui.Button(boss, "", size: ButtonSize.Small, icon: Sign.Back).Named("Boss before").Click(window.OnPrev);
        Ui.Icon(boss, GUILDRAID_ICON_SMALL, 46);
        (window.mBossStage = Ui.Text(boss, "", TextLook.Secondary)).Wrap = false;
        Ui.Value(boss, GUILDRAID_NAME, TextLook.Name).Wrap = false;
        Ui.Space(boss);
        window.mPageNext = Ui.Button(boss, "", size: ButtonSize.Small, icon: Sign.Next).Named("Boss after").Click(window.OnNext);
        window.BossLine = boss.Hidden().GameObject;
        var list = Lines(window, window, "Nobody has struck a blow.");
        window.mGuildRankingTemplate = GuildLine(list);
        window.mMemberRankingTemplate = MemberLine(list);
        window.OwnGuild = GuildLine(window, isOwn: true);
        window.OwnLine = MemberLine(window, isOwn: true);
        foreach (var own in new[] { window.OwnGuild, window.OwnLine }) own.Get<Image>()!.Sprite = Skin.Of(Plate.Row_Chosen);
        Ui.Press(window.mGuildRankingTemplate.Transform).Click(window.OnGuild, window.mGuildRankingTemplate);
        window.Pins().Link(GuildRaidRankingWindow.PIN_GUILD, window.PopupWithValues(GuildRoom.Details), "Create");
        // The player's own line stands on every boss's tab. One after the other, so that a refusal is told once.
        window.AtStart().Link(window.Node<FlowNode_ReqGuildRaidRankingPort>(static n => n.StartOver()))
            .Link("Success", Paged<FlowNode_ReqGuildRaidRanking>(window, GuildRaidRankingWindow.PIN_OUTPUT_REFRESHADDGUILD, GuildRaidRankingWindow.PIN_INPUT_SELECT_GUILD));
        window.Pins().Link(GuildRaidRankingWindow.PIN_OUTPUT_REFRESHTOTAL,
            Paged<FlowNode_ReqGuildRaidRankingPort>(window, GuildRaidRankingWindow.PIN_OUTPUT_REFRESHADDTOTAL, GuildRaidRankingWindow.PIN_INPUT_SELECT_MEMBER));
        window.Pins().Link(GuildRaidRankingWindow.PIN_OUTPUT_REFRESHBOSS,
            Paged<FlowNode_ReqGuildRaidRankingPortBoss>(window, GuildRaidRankingWindow.PIN_OUTPUT_REFRESHADDBOSS, GuildRaidRankingWindow.PIN_INPUT_SELECT_BOSS));
        var season = window.AtStart().Link(window.Node<Flownode_GuildRaidRankingMode>());
        season.Switches(Flownode_GuildRaidRankingMode.PIN_HISTORY, last, true);
        season.Switches(Flownode_GuildRaidRankingMode.PIN_CURRENT, last, false);
        season.Link(Flownode_GuildRaidState.PIN_ERROR, window.Exit("Closed"));
        return window.GameObject;
    }

    private static GameObject GuildLine(EngineObject list, bool isOwn = false)
    {
        var row = Ui.Row<RectTransform>(list, 76);
        if (isOwn) Ui.Text(row, "–", TextLook.Name, Align.MiddleCenter).Size(width: 56).Shows(GUILDRAID_RANKING_GUILD_RANK);
        else Medal(row, GUILDRAID_RANKING_GUILD_RANKIMAGE, GUILDRAID_RANKING_GUILD_RANKTEXT);
        Banner(row, 56, GUILDRAID_RANKING_GUILD_EMBLEM);
        var words = Ui.Stack(row, 0);
        Ui.Value(words, GUILDRAID_RANKING_GUILD_NAME, TextLook.Heading);
        var facts = Ui.Line(words, 14);
        Pair(facts, "Level").Shows(GUILDRAID_RANKING_GUILD_LEVEL);
        Pair(facts, "Members").Shows(GUILDRAID_RANKING_GUILD_MEMBER).OutOf().Shows(GUILDRAID_RANKING_GUILD_MEMBERMAX);
        Pair(facts, "Master", TextLook.Strong).Shows(GUILDRAID_RANKING_GUILD_MASTERNAME);
        Ui.Text(row, "–", TextLook.Name, Align.MiddleRight).Size(width: 160).Shows(GUILDRAID_RANKING_GUILD_SCORE);
        return row.Hidden().GameObject;
    }

    private static void Medal(EngineObject row, ParameterTypes image, ParameterTypes number)
    {
        var (medal, place) = Ui.Rank(row, width: 56);
        medal.Shows(image);
        place.Shows(number);
    }

    private static GameObject MemberLine(EngineObject list, bool isOwn = false)
    {
        var row = Ui.Row<RectTransform>(list, 76);
        if (isOwn)
        {
            var standing = Ui.Stack(row, 0).Size(width: 56);
            Ui.Text(standing, "In all", TextLook.Small, Align.MiddleCenter).Named("InAll");
            Ui.Text(standing, "–", TextLook.Name, Align.MiddleCenter).Shows(GUILDRAID_RANKING_MEMBER_RANK);
        }
        else Medal(row, GUILDRAID_RANKING_MEMBER_RANKIMAGE, GUILDRAID_RANKING_MEMBER_RANKTEXT);
        UnitParts.Face(row, 56);
        var words = Ui.Stack(row, 0);
        var name = Ui.Line(words, 6);
        Role(name, 20, GUILDRAID_RANKING_MEMBER_ROLE);
        Ui.Value(name, GUILDRAID_RANKING_MEMBER_NAME, TextLook.Heading).Wrap = false;
        var facts = Ui.Line(words, 14);
        Pair(facts, "Level").Shows(GUILDRAID_RANKING_MEMBER_LEVEL);
        var strength = Pair(facts, "Strength");
        strength.Text = "–"; // neighbours tell none
        strength.Shows(GUILDRAID_RANKING_MEMBER_POWER);
        var bosses = Ui.Line(row, 10, Align.MiddleRight).Named("Bosses").GameObject.Add<GuildRaidRankingBossData>();
        var place = Ui.Line(bosses, 2);
        Ui.Icon(place, GUILDRAID_ICON_SMALL, 34);
        Ui.Text(place, "", TextLook.Number).Wrap = false;
        bosses.BossTemplate = place.Hidden().GameObject;
        Ui.Text(row, "–", TextLook.Name, Align.MiddleRight).Size(width: 130).Shows(GUILDRAID_RANKING_MEMBER_SCORE);
        return row.Hidden().GameObject;
    }

    [Tree("UI/GuildRaid/Laps")]
    private static GameObject Laps()
    {
        var window = Dialog<GuildRaidBossDmgRankingLap>("Laps", "Lap by lap", WindowSize.Large);
        var entry = Ui.Stack(Lines(window, window, "Nobody has struck a blow."), 6).Named("Entry").GameObject.Add<GuildRaidBossDmgRankingLapItem>();
        entry.mLapText = Ui.Text(entry, "", TextLook.Name);
        var row = Ui.Row<RectTransform>(entry, 76);
        Ui.Icon(row, GUILDRAID_RANKING_DMGBOSS_BOSSIMAGE, 56);
        var words = Ui.Stack(row, 0);
        Ui.Value(words, GUILDRAID_RANKING_DMGBOSS_BOSSNAME, TextLook.Heading);
        Ui.Text(words, "Still standing", TextLook.Secondary).Shows(GUILDRAID_RANKING_DMGBOSS_BEATTIME);
        Pair(row, "Most by", TextLook.Strong).Shows(GUILDRAID_RANKING_DMGBOSS_NAME);
        Ui.Value(row, GUILDRAID_RANKING_DMGBOSS_SCORE, TextLook.Name, Align.MiddleRight).Size(width: 110);
        Ui.Press(row).Click(window.OnDetail, row.GameObject);
        window.mBossTemplate = entry.Hidden();
        window.AtStart().Link(Paged<FlowNode_ReqGuildRaidRankingDamageSummary>(window, GuildRaidBossDmgRankingLap.PIN_OUTPUT_REQLAPLIST, GuildRaidBossDmgRankingLap.PIN_INPUT_REFRESH));
        window.Pins().Link(GuildRaidBossDmgRankingLap.PIN_OUTPUT_DETAIL, window.PopupWithValues(Damage), "Create");
        return window.GameObject;
    }

    [Tree("UI/GuildRaid/Damage")]
    private static GameObject Damage()
    {
        var window = Dialog<GuildRaidBossDmgRankingBoss>("Damage", "Who hit it", WindowSize.Large).KeepsHeight(470);
        window.mTitle = Ui.Text(window, "", TextLook.Name);
        var pins = window.Pins();
        foreach (var (tab, pin) in Ui.Tabs(window, "By damage", "Prizes").Zip(new[] { GuildRaidBossDmgRankingBoss.PIN_INPUT_SELECT_BOSSRANKING, GuildRaidBossDmgRankingBoss.PIN_INPUT_SELECT_REWARDLIST }))
            tab.Heard(window, $"RAID_DAMAGE_{pin}").Link(pins, pin);
        var (hits, prizes) = (Lines(window, window, "Nobody has struck a blow."), Ui.List(window, gap: 6));
        (window.mRankingTemplate, window.mRewardTemplate) = (MemberLine(hits), Tier(prizes, "Place"));
        (window.mRankingView, window.mRewardView) = (hits.GameObject, prizes.Hidden().GameObject);
        window.AtStart().Link(Paged<FlowNode_ReqGuildRaidRankingDamageRound>(window, GuildRaidBossDmgRankingBoss.PIN_OUTPUT_REQBOSSLIST, GuildRaidBossDmgRankingBoss.PIN_INPUT_SELECT_BOSSRANKING));
        return window.GameObject;
    }

    [Tree("UI/GuildRaid/Reports")]
    private static GameObject Reports()
    {
        var window = Dialog<GuildRaidMyReportList>("Reports", "Your battles", WindowSize.Large);
        var top = Ui.Line(window);
        window.MockTab = Ui.Tabs(top, "In earnest", "Practice")[1];
        Ui.Space(top);
        window.BossPulldown = Ui.Pulldown(top, 280);
        var row = Ui.Row<RectTransform>(Lines(window, window, "No battles yet."));
        Blow(row);
        Faces(row, 60);
        Ui.Press(row).Click(window.OnDetail, row.GameObject);
        window.ReportTemplate = row.Hidden().GameObject;
        var pins = window.Pins();
        var load = window.AtStart().Link(window.Node<FlowNode_ReqGuildRaidReportSelf>());
        pins.Link(GuildRaidMyReportList.PIN_OUT_REFRESH, load).Link("Success", pins, GuildRaidMyReportList.PIN_IN_INITIALIZE);
        pins.Link(GuildRaidMyReportList.PIN_DETAIL, window.Node<FlowNode_ReqGuildRaidReportDetail>(static n => n.CanPost = true)).Link("Success", window.PopupWithValues(Report), "Create");
        return window.GameObject;
    }

    private static void Blow(Component line)
    {
        Ui.Icon(line, GUILDRAID_ICON_SMALL, 60);
        var words = Ui.Stack(line, 0);
        Ui.Value(words, GUILDRAID_NAME, TextLook.Heading);
        var facts = Ui.Line(words, 14);
        Pair(facts, "Lap").Shows(GUILDRAID_REPORT_ROUND);
        Pair(facts, "Damage").Shows(GUILDRAID_REPORT_DAMAGE);
        Ui.Value(facts, GUILDRAID_REPORT_DATE_DAY, TextLook.Secondary).Wrap = false;
        Ui.Value(facts, GUILDRAID_REPORT_DATE_TIME, TextLook.Secondary).Wrap = false;
    }

    [Tree("UI/GuildRaid/Report")]
    public static GameObject Report()
    {
        var window = Dialog<GuildRaidReportInfo>("Report", "A battle", WindowSize.Large);
        Blow(Ui.Line(window));
        Faces(window, 100);
        var footer = Ui.Footer(window, Align.MiddleLeft);
        var share = window.Node<FlowNode_ReqGuildRaidReportSelfShare>();
        share.Link("Success", window.Message("sys.GUILDRAID_SHARED"));
        window.PostButton = Ui.Button(footer, "Show the guild").Leads(share).GameObject;
        Ui.Space(footer);
        window.TeamPulldown = Ui.Pulldown(footer, 180);
        var cards = window.Node<FlowNode_ReqConceptCard>();
        cards.Link(FlowNode_ReqConceptCard.PIN_OUT_FETCHED, window.Pins(), GuildRaidReportInfo.PIN_IN_COPY);
        Onward(footer, "Copy the party").Leads(cards);
        return window.GameObject;
    }

    [Tree("UI/GuildRaid/Gifts")]
    private static GameObject Gifts()
    {
        var window = Dialog<GuildRaidMailBox>("Gifts", "What the bosses left", WindowSize.Large);
        var row = Ui.Row<GuildRaidMailBoxItem>(Ui.List(window, gap: 6));
        Ui.Icon(row, GUILDRAID_ICON_SMALL, 60);
        var words = Ui.Stack(row, 0);
        row.ConditionsText = Ui.Text(words, "", TextLook.Heading);
        Ui.Value(words, GUILDRAID_GIFT_NAME, TextLook.Secondary);
        row.ListItemTemplate = Reward(Ui.Line(row, 8));
        Ui.Button(row, "Take", ButtonKind.Cobalt).Click(window.OnReceiveItem, row.GameObject);
        (window.mTemplate, window.Nothing) = (row.Hidden(), Empty(window, "Nothing yet. Every boss that falls leaves something.").GameObject);
        var (pins, list) = (window.Pins(), window.Node<FlowNode_ReqGuildRaidMail>());
        window.ReceiveAllButton = Onward(Ui.Footer(window), "Take all").Leads(pins, GuildRaidMailBox.PIN_IN_RECEIVE_ALL);
        window.AtStart().Link(list).Link("Success", pins, GuildRaidMailBox.PIN_IN_REFRESH);
        var take = pins.Link(GuildRaidMailBox.PIN_OUT_RECEIVE, window.Node<FlowNode_ReqGuildRaidMailRead>());
        take.Link("Success", pins, GuildRaidMailBox.PIN_IN_REFRESH);
        take.Link("Success", window.PopupWithValues(Things.Window), "Create");
        take.Link(
            [FlowNode_ReqGuildRaidMailRead.PIN_OUT_ALREADY_MAIL_RECEIVED, FlowNode_ReqGuildRaidMailRead.PIN_OUT_MAIL_NOT_RECEIVED, FlowNode_ReqGuildRaidMailRead.PIN_OUT_MAIL_ID_DUPULICATE], list);
        return window.GameObject;
    }
}
