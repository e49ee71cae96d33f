using static VIDA.ParameterTypes;

namespace Content.Missions;

// The season: its tasks at the left, its ranks at the right.
internal static partial class MissionRoom
{
    private const float RankWidth = 56, TrackWidth = 118;

    private static void Season(MissionPages pages, Component page)
    {
        var board = page.GameObject.Add<SeasonPassBoard>();
        var top = Ui.Line(Ui.Panel(page, Plate.Inset, 12), 20);
        top.Padding = new Padding(8, 4, 0, 0);
        var name = Ui.Stack(top, 0).Size(width: 270);
        board.seasonNameTxt = Ui.Text(name, "", TextLook.Name);
        var time = Ui.Line(name, 5);
        Ui.Text(time, "Ends in", TextLook.Secondary);
        Ui.Value(time, SEASON_PASS_REMAINING_TIME, TextLook.Secondary);
        var progress = Ui.Stack(top, 4);
        var rank = Ui.Line(progress, 6);
        Ui.Text(rank, "Rank", TextLook.Heading);
        board.playerRankTxt = Ui.Text(rank, "", TextLook.Heading).Grow();
        var next = Ui.Line(rank, 6);
        board.toNextRank = next.GameObject;
        Ui.Value(next, SEASON_PASS_RANK_EXP, TextLook.Strong);
        Ui.Text(next, "points to the next", TextLook.Secondary);
        Ui.Gauge(progress, GaugeKind.Experience, 0).Shows(SEASON_PASS_RANK_EXP);
        var ways = Ui.Stack(top, 10).Size(width: 270);
        board.CollectAll = CollectAll(ways, "SEASON_ALL", "Nothing to collect yet.").Size(270, 44);
        board.seasonPassPurchaseObject = Ui.Button(ways, "Pass", ButtonKind.Cobalt).Named("Pass").Size(270, 44).Click("SEASON_PASS").GameObject;

        var sides = Ui.Line(page, 12, Align.UpperLeft).Grow(1, 1);
        var tasks = Tasks(sides);
        Ranks(board, Ui.Stack(sides, 0).Size(width: RankWidth + 2 * TrackWidth + 44).Grow(0, 1));
        SeasonGraph(pages, board, tasks);
        Ways.Connect(tasks, pages);
    }

    private static SeasonPassMilestoneList Tasks(Component parent)
    {
        var view = Ui.List(parent, gap: 10);
        var list = view.Content!.GameObject.Add<SeasonPassMilestoneList>();
        (list.scroll_rect, list.Item_Normal, list.Item_Completed) = (view, TaskPlate(Look.Open), TaskPlate(Look.Reached));
        list.EmptyText = Ui.Text(view, "All done. Next month brings a new round.", TextLook.Secondary, Align.MiddleCenter).Cover().Hidden().GameObject;
        return list;

        ListItemEvents TaskPlate(Look look)
        {
            var row = BeginPlate(view, look);
            var texts = Ui.Stack(row, 0).Share();
            Ui.Value(texts, TROPHY_NAME, TextLook.Heading);
            Ui.Text(texts, "sys.SEASONPASS_PASSLOCKED", TextLook.Secondary).Shows(SEASON_PASS_VIP_MILESTONE);
            Ui.TapArea(texts).Named("TaskCloser").Click(row.OpenDetail);
            Rewards(row);
            var points = Ui.Line(row, 6);
            Ui.Icon(points, Sign.Flag);
            Ui.Value(points, SEASON_PASS_REWARDPTS, TextLook.Number);
            return EndPlate(row, look, SEASON_PASS_MILESTONE_PROG);
        }
    }

    private static void Ranks(SeasonPassBoard board, Component column)
    {
        var heads = Ui.Line(column, 8).Size(height: 28);
        Ui.Text(heads, "Rank", TextLook.Strong, Align.MiddleCenter).Size(width: RankWidth);
        Ui.Text(heads, "For all", TextLook.Strong, Align.MiddleCenter).Size(width: TrackWidth);
        var pass = Ui.Line(heads, 4, Align.MiddleCenter).Size(width: TrackWidth);
        board.premiumBlock = Ui.Icon(pass, Sign.Lock, 18).GameObject;
        Ui.Text(pass, "Pass", TextLook.Strong);
        var list = Ui.List(column, gap: 8);
        var row = Ui.Line(list, 8).Named("Rank").Hidden().GameObject.Add<SeasonPassRankItem>();
        row.rankLabel = Ui.Text(row, "", TextLook.Name, Align.MiddleCenter).Size(width: RankWidth);
        (row.normalItem, row.vipItem) = (Reward("Free"), Reward("WithPass"));
        (board.rankObjectTemplate, board.rankListParentObject) = (row, list.Content!.GameObject);

        SeasonPassRankDisplayItem Reward(string name)
        {
            var plate = Ui.Panel(row, Plate.Row, 0).Named(name).Size(TrackWidth, 82);
            var item = plate.GameObject.Add<SeasonPassRankDisplayItem>();
            (item.normalSprite, item.claimableSprite) = (Skin.Of(Plate.Inset), Skin.Of(Plate.Row));
            item.item_icon = Things.Item(plate, Tile).Place(Align.MiddleCenter, 0, 2, Tile, Tile).GameObject;
            var won = Artifacts.ArtifactParts.Tile(plate, Tile).Place(Align.MiddleCenter, 0, 2, Tile, Tile).Hidden();
            (won.NotCreateGrayIcon, item.artifact_icon) = ([], won.GameObject);
            item.unit_icon = Things.Gift(plate, Tile).Place(Align.MiddleCenter, 0, 2, Tile, Tile).Hidden().GameObject;
            item.conceptCard_icon = Cards.CardParts.Picture<ConceptCardIcon>(plate, Tile).Place(Align.MiddleCenter, 0, 2, Tile, Tile).Hidden();
            item.previewIcon = Ui.Icon(plate, Sign.Plus).Place(Align.MiddleRight, -8, 2, 18, 18).GameObject;
            var paid = Ui.Image(plate, Color.White with { A = 0.6f }).Cover(4, 4, 4, 8);
            Ui.Icon(paid, Sign.Check).Place(Align.MiddleCenter, 0, 0, 40, 40).Color = Skin.Copper;
            (item.claimIcon, item.claimableEffect) = (paid.GameObject, Ui.Icon(plate, Sign.Gift).Place(Align.UpperRight, -8, -8, 20, 20).Hidden().GameObject);
            item.claimableEffect.Name = "Waiting";
            Ui.Press(plate).Click(item.OnSelect);
            return item;
        }
    }

    private static void SeasonGraph(MissionPages pages, SeasonPassBoard board, SeasonPassMilestoneList tasks)
    {
        var pins = board.Pins();
        var fetch = pages.Pins().Link(MissionPages.Shown + (int)MissionPages.Page.Season, board.Node<FlowNode_ReqSeasonPassLobby>().Ignores("Failure"));
        fetch.Link("Success", pins, SeasonPassBoard.PIN_INIT);
        fetch.Link("Success", board.Node<FlowNode_ReqSeasonPassMilestone>().Ignores("Failure")).Link("Success", tasks.Pins(), SeasonPassMilestoneList.PIN_REFRESH);
        fetch.Link("Success", board.Node<FlowNode_ReqSeasonPassHome>().Ignores("Failure")).Link("Success", pages.Pins(), MissionPages.PIN_BADGES);
        pins.Link(SeasonPassBoard.PIN_REFRESH_DATA, fetch);

        var how = board.Node<FlowNode_AskAboutSeasonPass>(static n => (n.Text, n.yesText, n.noText) = ("sys.SEASONPASS_HOW", "To the gem shop", "Not now"));
        var bought = how.Link("Yes", board.Node<FlowNode_SetPurchaseType>(), "Season Pass").Link(board.Popup(Store.GemShop.Screen), "Create")
            .Link("Destroyed", board.Node<FlowNode_ReqSeasonPassPurchased>().Ignores("Success", "Failure", "Pass Not Purchased"));
        bought.Link("Pass Purchased", pins, SeasonPassBoard.PIN_CHECKVIP);
        bought.Link("Pass Purchased", fetch); // its rewards are due now
        board.Event("SEASON_PASS").Link(how, "Open");
        tasks.Pins().Link(SeasonPassMilestoneList.PIN_SHOW_IAP_BOARD, how, "Open");
        var task = tasks.Pins().Link(SeasonPassMilestoneList.PIN_REWARD_CHECK, board.Node<FlowNode_ReqUpdateSPMilestone>());
        task.Link("Success", pins, SeasonPassBoard.PIN_CHECKDATA);

        var claim = board.Node<FlowNode_ReqSeasonPassClaimReward>();
        board.Event("SEASON_ALL").Link(pins, SeasonPassBoard.PIN_CLAIM_ALL);
        var (nextTask, nextRank) = (board.Node<FlowNode_ReqUpdateSPMilestone>(), board.Node<FlowNode_ReqSeasonPassClaimReward>());
        pins.Link(SeasonPassBoard.PIN_NEXT_TASK, nextTask).Link("Success", pins, SeasonPassBoard.PIN_CLAIM_ALL);
        pins.Link(SeasonPassBoard.PIN_NEXT_RANK, nextRank).Link("Success", pins, SeasonPassBoard.PIN_CLAIM_ALL);
        pins.Link(SeasonPassBoard.PIN_NEXT_SEASON, board.Node<FlowNode_ReqSeasonPassLobby>().Ignores("Failure"))
            .Link("Success", board.Node<FlowNode_ReqSeasonPassMilestone>().Ignores("Failure")).Link("Success", pins, SeasonPassBoard.PIN_CLAIM_ALL);
        var unpacked = pins.Link(SeasonPassBoard.PIN_POSTED, board.Unpacks("SEASON_RANK"));
        foreach (var asked in (FlowNode_Network[])[task, claim, nextTask, nextRank]) asked.Link(asked.OnBackPinIndex, fetch); // the day or the season may have ended meanwhile
        foreach (var (pin, template) in new (int, Func<GameObject>)[] { (SeasonPassBoard.PIN_SINGLE_REWARD_DETAIL, SeasonReward), (SeasonPassBoard.PIN_SET_REWARD_DETAIL, SeasonSet) })
        {
            var window = pins.Link(pin, board.Popup(template, "Collect", "Pass"), "Create");
            window.Link("Collect", claim);
            window.Link("Pass", how, "Open");
        }
        claim.Link("Success", pins, SeasonPassBoard.PIN_CLAIM);
        claim.Link("Success", pages.Pins(), MissionPages.PIN_BADGES);
        claim.Link("Success", unpacked);
    }

    [Tree("UI/SeasonReward")]
    private static GameObject SeasonReward()
    {
        var window = Ui.Dialog<SeasonPassDetail>("SeasonReward", WindowSize.Medium);
        var title = Ui.Header(window, exit: "Closed");
        var line = Ui.Line(window, 20);
        Things.Gift(line, 104).Explained().NameText = title;
        window.TextDesc = Ui.Text(line).Grow();
        var more = Ui.Stack(window, 6);
        window.LayoutRight = more.GameObject;
        window.ConceptCardDetail = Artifacts.GearParts.Statuses(more, 3, 205);
        (window.EnableEquipUnitWindow, window.UnitLayoutParent, window.UnitTemplate) = Shops.Till.Wearers(more);
        return WithClaim(window);
    }

    [Tree("UI/SeasonSet")]
    private static GameObject SeasonSet()
    {
        var window = Ui.Dialog<SeasonPassSetDetail>("SeasonSet", WindowSize.Medium);
        Ui.Header(window, "What is in it", exit: "Closed");
        var things = Ui.Line(window, 8, Align.UpperCenter);
        (window.ItemWindow, window.ItemParent) = (things.GameObject, things.Transform);
        window.ItemTemplate = Shops.Till.Content<SeasonPassSetDetailListElement>(things);

        // One that is an artifact, not a set.
        var artifact = Ui.Stack(window, 10).Hidden();
        window.ArtifactWindow = artifact.GameObject;
        var head = Ui.Line(artifact, 16);
        Artifacts.ArtifactParts.Tile(head, 96).NotCreateGrayIcon = [];
        var words = Ui.Stack(head).Grow();
        Ui.Value(words, ARTIFACT_NAME, TextLook.Name);
        Artifacts.ArtifactPopups.Jobs(words);
        (window.ArtifactStatus, window.ArtifactAbility) = Shops.Till.Worth(artifact);
        var ways = Ui.Line(artifact, 12);
        Ui.Button(ways, "A closer look", size: ButtonSize.Small, icon: Sign.Eye).Click(window.Activated, SeasonPassSetDetail.PINID_ARTIFACT_DETAIL_SET_INPUT);
        window.m_SetEffectsButton = Ui.Button(ways, "sys.MARKET_WORN_TOGETHER", size: ButtonSize.Small, icon: Sign.Link).Click(window.OpenSets);
        window.Pins().Link(SeasonPassSetDetail.PINID_ARTIFACT_DETAIL_SET_OUTPUT, window.Node<FlowNode_GUI>(static n => (n.Modal, n.ResourcePath) = (true, ArtifactDetailWindow.PATH)), "Create");
        return WithClaim(window);
    }

    private static GameObject WithClaim(Component window)
    {
        var footer = Ui.Footer(window);
        Ui.Button(footer, "Collect", ButtonKind.Yolk).Named("CollectRank").Size(width: 240).Leaving(window, "Collect");
        Ui.Button(footer, "Not yet").Named("WhyNot").Place(Align.MiddleCenter, 0, 1, 244, 54).Leaving(window, "Pass").Shows(SEASON_PASS_REWARDBTN);
        return window.GameObject;
    }
}
