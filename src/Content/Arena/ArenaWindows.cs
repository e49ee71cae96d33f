using Content.Kit;
using Content.Tool;
using static Content.Arena.Stands;

namespace Content.Arena;

/// <summary>What opens from the arena, and what follows its battles.</summary>
internal static class ArenaWindows
{
    public const string PlayerPath = "UI/Arena/Player", HistoryPath = "UI/Arena/History", ResultPath = "UI/Arena/Result";

    /// <summary>Fills a row with the bound player's rank, name, strength and party; in the ladder also with the guild and the last battle.</summary>
    public static void Player(Component row, float face, bool inLadder = false)
    {
        var info = row.GameObject.Add<ArenaRankingInfo>();
        (info.ranking_image, info.Ranking) = Ui.Rank(row, plainFirst: true);
        var texts = Ui.Stack(row);
        var name = Ui.Line(texts, 8);
        info.PlayerName = Ui.Text(name, "", TextLook.Name);
        info.PlayerName.Wrap = false;
        Missions.MissionRoom.Title(name, AwardItem.PlayerType.ArenaPlayer);
        var below = Ui.Line(texts, 14);
        Power(below).Shows(ParameterTypes.COMBATPOWER_VALUE);
        if (inLadder)
        {
            Ui.Value(below, ParameterTypes.GUILD_OTHER_NAME, TextLook.Small).Wrap = false;
            info.PlayerKOs = Ui.Word(below, "", TextLook.Small);
        }
        for (int i = 0; i < 3; i++) Face(row, face, i);
    }

    [Tree("UI/Arena/Party")]
    public static GameObject Party()
    {
        var window = Parties.Party.Build<ArenaPartyWindow>("ArenaParty");
        ForContest(window);
        window.GameObject.Add<ArenaDefenceUnits>();
        var tabs = Ui.Stack(window).Named("Sides").Place(Align.UpperLeft, 24, -76, 420, 46);
        tabs.Transform.SetParent(window.Transform, false);
        window.SideTabs = Ui.Tabs(tabs, "Attack", "Defence");
        window.mPartyDescText = window.Transform.Find("Title")!.Get<Label>();
        return window.GameObject;
    }

    /// <summary>Nobody sets out from this screen, and nothing is carried.</summary>
    public static void ForContest(ContestPartyWindow window)
    {
        Parties.Party.OnlyForms(window);
        foreach (string part in new[] { "Quest", "Teams", "LeaderSkill/Items" }) window.Transform.Find(part)!.Hidden();
        (window.QuestInfo, window.Title) = (null, null);
        Parties.Party.NoFoes(window);
        var map = Parties.Party.ShowGround(window, 3);
        (window.mMapInfo, window.mRestTimeText) = (map.GameObject, Ui.Text(map, "", TextLook.Strong));
        window.mRestTimeRoot = window.mRestTimeText.GameObject;
    }

    [Tree("UI/Arena/Ladder")]
    public static GameObject Ladder()
    {
        var window = Window<RectTransform>("Ladder", "The ladder", WindowSize.Medium);
        var head = Ui.Line(window, 12);
        var tabs = Ui.Tabs(head, "Everybody", "Friends");
        Friends.Rankings.Crews(head, window, FlowNode_GUIRanking.PIN_CREATE_ARENA).Size(height: 42);
        var pages = Ui.Stack(window).Grow(1, 1);
        var own = Ui.Row<Image>(window, 76);
        own.Sprite = Skin.Of(Plate.Row_Chosen);
        Player(own, 56, inLadder: true);
        var shown = Enum.GetValues<ReqBtlColoRanking.RankingTypes>().Select(type =>
        {
            var view = Ui.List<ArenaRankingList>(pages, out var list, gap: 8).Cover().Hidden();
            (list.RankingType, list.OwnRankingInfo, list.DetailWindow) = (type, own.GameObject, Ref.To<GameObject>(PlayerPath));
            (list.ListItem_Normal, list.ListItem_Self) = (Entry(view), Entry(view).Hidden());
            list.ListItem_Self.Get<Image>()!.Sprite = Skin.Of(Plate.Row_Chosen);
            return (Type: type, Switch: window.Node<FlowNode_ToggleGameObject>(n => n.Target = view.GameObject));
        }).ToArray();
        foreach (var (i, page) in shown.Index())
        {
            var request = window.Node<FlowNode_ReqArenaRanking>(n => n.RankingType = page.Type);
            request.Link("Success", shown[1 - i].Switch, "Disable");
            request.Link("Success", page.Switch, "Enable");
            tabs[i].Click("LADDER_" + i);
            window.Event("LADDER_" + i).Link(request);
            if (i == 0) window.Node<FlowNode_Startup>().Link(request);
        }
        return window.GameObject;

        static ListItemEvents Entry(ScrollView view)
        {
            var row = Ui.Row<ListItemEvents>(view, 76);
            Player(row, 56, inLadder: true);
            Ui.Press(row).Click(row.OpenDetail);
            return row;
        }
    }

    [Tree("UI/Arena/Rewards")]
    public static GameObject Rewards()
    {
        var window = Window<RectTransform>("ArenaRewards", "Each morning’s pay", WindowSize.Medium);
        var row = Ui.Row<ArenaRewardListItem>(Ui.List<ArenaRewardList>(window, out var list, gap: 8), 88);
        list.ListItem = row;
        row.RankImage = Ui.Rank(row, plainFirst: true, 170).Medal;
        var ranks = Ui.Clear(row.RankImage.Transform.Parent!, "Ranks");
        row.RankText = ranks.GameObject;
        row.RankObjectSingle = (row.RankTextSingle = Ui.Text(ranks, "", TextLook.Name, Align.MiddleCenter).Cover()).GameObject;
        var range = Ui.Line(ranks, 4, Align.MiddleCenter).Cover();
        (row.RankObjectMulti, row.RankTextMultiFrom) = (range.GameObject, Ui.Word(range, "", TextLook.Name));
        Ui.Word(range, "–", TextLook.Name);
        row.RankObjectMultiTo = (row.RankTextMultiTo = Ui.Word(range, "", TextLook.Name)).GameObject;
        (row.RewardCoin, row.RewardGold, row.RewardArenaCoin) = (Sum("it_gem"), Sum("it_gold"), Sum("Market/coin_arena"));
        row.RewardItem = Sum("it_gold");
        row.RewardItem.InChildren<RawImage>()!.Shows(ParameterTypes.ITEM_ICON);
        return window.GameObject;

        GameObject Sum(string icon)
        {
            var count = Things.Sum(row, Ref.To<Texture2D>("ItemIcon/" + icon), 68).Named("Text_amount");
            var tile = count.Transform.Parent!;
            count.Transform.SetParent(Ui.Clear(tile, "amount"), false);
            return tile.GameObject;
        }
    }

    [Tree("UI/Arena/RankAward")]
    public static GameObject RankAward()
    {
        var window = Award<MultiPlayVersusRanking>("RankAward", "Morning pay");
        (window.RankText, window.BestRankText) = (Reason(window, TextLook.Heading), Reason(window, TextLook.Secondary));
        return Pays(window);
    }

    [Tree("UI/Arena/DefenceAward")]
    public static GameObject DefenceAward()
    {
        var window = Award<MultiPlayVersusDefenseTimes>("DefenceAward", "Well defended");
        window.DefenseCountText = Reason(window, TextLook.Heading);
        return Pays(window);
    }

    private static T Award<T>(string name, string title) where T : ArenaAwardPanel => Window<T>(name, title, WindowSize.Medium);

    private static Label Reason(Component window, TextLook look) => Ui.Text(window, "", look, Align.MiddleCenter);

    private static GameObject Pays(ArenaAwardPanel window)
    {
        var things = Ui.Stack(window).Grow(1, 1);
        Things.Fill(things.GameObject.Add<RewardWindow>(), things);
        Ui.Button(Ui.Footer(window), "sys.CMD_OK", ButtonKind.Yolk).Size(220).Click(window.GameObject.Name.ToUpperInvariant() + "_CLOSED");
        window.Node<FlowNode_Startup>().Link(window.Pins(), ArenaAwardPanel.PIN_IN_REFRESH);
        return window.GameObject;
    }

    [Tree(PlayerPath)]
    private static GameObject Look()
    {
        var window = Sheet<ArenaPlayerInfo>("ArenaPlayer", "A closer look");
        var head = Ui.Line(window);
        Artifacts.GearParts.TitleOf(window).Shows(ParameterTypes.ARENAPLAYER_NAME);
        Ui.Space(head).Size(height: 1);
        Power(head).Shows(ParameterTypes.COMBATPOWER_VALUE);
        var line = Ui.Line(window, 14, Align.MiddleCenter);
        (window.unit1, window.unit2, window.unit3) = (Figure(line, 180, 0).GameObject, Figure(line, 180, 1).GameObject, Figure(line, 180, 2).GameObject);
        Ui.Value(window, ParameterTypes.ARENAPLAYER_LEADERSKILLNAME, TextLook.Heading);
        Ui.Value(window, ParameterTypes.ARENAPLAYER_LEADERSKILLDESC, TextLook.Secondary);
        return window.GameObject;
    }

    [Tree(HistoryPath)]
    private static GameObject History()
    {
        var window = Sheet<RectTransform>("ArenaHistory", "History");
        var view = Ui.List<ArenaHistory>(window, out var list, gap: 8).Hidden();
        list.EmptyText = Ui.Text(window, "No battles yet.", TextLook.Secondary, Align.MiddleCenter).Cover().Hidden().GameObject;
        var row = Ui.Row<ListItemEvents>(view, 76);
        (list.ListItem_Normal, list.DetailWindow) = (row, Ref.To<GameObject>(PlayerPath));
        var info = row.GameObject.Add<ArenaHistoryInfo>();
        (info.NewColor, info.LossColor) = (Skin.Copper, Skin.Iron);
        (info.result_image, info.history_type) = (Either(Skin.Of(Emblem.Star), Skin.Of(Emblem.Star_Empty), 40), Either(Skin.Of(Sign.Sword), Skin.Of(Sign.Shield), 28));
        var texts = Ui.Stack(row);
        info.PlayerName = Ui.Text(texts, "", TextLook.Name);
        var below = Ui.Line(texts, 5);
        Ui.Word(below, "Lv", TextLook.Small);
        (info.PlayerLevel, info.created_at) = (Ui.Word(below, "", TextLook.Small).Size(30), Ui.Word(below, "", TextLook.Small));
        info.NewImage = Ui.Tag(row, "New", TagLook.Good).GameObject;
        info.ranking_delta = Either(Skin.Of(Sign.Plus), Skin.Of(Sign.Down), 16);
        info.history_type.Color = info.ranking_delta.Color = Skin.Cobalt;
        info.Ranking = Ui.Word(row, "", TextLook.Name).Size(44);
        for (int i = 0; i < 3; i++) Face(row, 56, i);
        Ui.Press(row).Click(row.OpenDetail);
        window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_ReqArenaHistory>()).Link("Success", window.Node<FlowNode_ToggleGameObject>(n => n.Target = view.GameObject), "Enable");
        return window.GameObject;

        ImageArray Either(Sprite first, Sprite second, float size)
        {
            var image = Ui.Image<ImageArray>(row, first).Size(size, size);
            image.Images = [first, second];
            return image;
        }
    }

    [Tree(ResultPath)]
    private static GameObject Result()
    {
        var (result, panel, won, lost) = Stands.Result<ArenaResult>("ArenaResult", "Arena");
        (result.Won, result.Lost) = (won, lost);
        Ui.Text(Ui.Panel(lost, Plate.Window, 16).Named("WhatNext").Place(Align.LowerLeft, 0, -96, 620, 84),
            "Choose an opponent “Within reach”, or let the crew grow first: a green arrow marks whoever can.");
        Ui.Text(panel, "Your place", TextLook.Secondary, Align.MiddleCenter);
        var ranks = Ui.Line(panel, 16, Align.MiddleCenter);
        var before = Ui.Line(ranks, 16);
        (result.Climbed, result.RankBefore) = (before.GameObject, Ui.Word(before, "", TextLook.Title));
        Ui.Icon(before, Sign.Next, 30).Color = Skin.Copper;
        result.RankAfter = Ui.Word(ranks, "", TextLook.KeyNumber);
        (result.Gold, result.Exp) = (Fact(panel, "sys.GOLD_NAME"), Fact(panel, "sys.REWARD_NAME_EXP"));

        var prize = Ui.Panel(panel, Plate.Inset).Grow(1, 1).Hidden().GameObject.Add<ArenaRankUpWindow>();
        var best = Ui.Line(prize, 8);
        Ui.Text(best, "Your best before", TextLook.Secondary).Grow();
        prize.OldRank = Ui.Word(best, "", TextLook.Number);
        prize.DeltaRank = Fact(prize, "Places beyond it");
        Things.Fill(prize.GameObject.Add<RewardWindow>(), prize, 3);
        result.Node<FlowNode_Startup>().Link(result.Node<FlowNode_Condition>(static n => n.Condition = FlowNode_Condition.Conditions.ARENA_RANKUP))
            .Link("Yes", result.Node<FlowNode_ToggleGameObject>(n => n.Target = prize.GameObject), "Enable");
        Leave(result, "Back to the arena");
        return result.GameObject;
    }
}
