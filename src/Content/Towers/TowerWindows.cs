using Content.Arena;
using Content.Guilds;
using Content.Kit;
using Content.Tool;
using static Content.Arena.Stands;

namespace Content.Towers;

/// <summary>What opens from the tower, and what follows its battles.</summary>
internal static class TowerWindows
{
    public const string ResultPath = "UI/Tower/Result";
    private const string GradesPage = "TOWER_GRADES_PAGE";
    private static readonly string[] Counts = ["Turns", "Fallen", "Retreats", "Healings", "Battles", "Defeats", "Fresh foes"];

    [Tree("UI/Tower/Party")]
    public static GameObject Party()
    {
        var window = ForFive<TowerPartyWindow>("TowerParty");
        TowerRoom.Health<TowerUnitIsDead>(window.UnitSlotTemplate!.Transform.Find("Filled")!, 110, -2);
        return window.GameObject;
    }

    /// <summary>The party's screen with room for five in front, who carry nothing.</summary>
    public static T ForFive<T>(string name) where T : PartyWindow2
    {
        var window = Parties.Party.Build<T>(name);
        window.Transform.Find("LeaderSkill/Items")!.Hidden();
        Parties.Party.Shrink(window, 0.95f);
        window.Transform.Find("LeaderSkill")!.Place(Align.UpperLeft, 1031, -336, 279, 182);
        Parties.PartyHelps.Tools(window);
        return window;
    }

    [Tree("UI/Tower/Ranking")]
    public static GameObject Ranking()
    {
        var window = RoomParts.Dialog<TowerRankInfo>("TowerRanking", "Those who reached the end", WindowSize.Large);
        var sides = Ui.Line(window, 18).Grow(1, 1);
        var page = Ui.Stack(sides, 10).Grow(1, 1);
        var top = Ui.Line(page, 12);
        var tabs = Ui.Tabs(top, "Fewest turns", "Fewest fallen");
        Friends.Rankings.Crews(top, window, FlowNode_GUIRanking.PIN_CREATE_TOWER_MATCH).Size(height: 42);
        (window.Speed, window.Tech) = (tabs[0], tabs[1]);
        window.Template = Climber(Ui.List(page, gap: 8)).Hidden();
        Ui.Press(window.Template).Click(window.OnGuild, window.Template.GameObject);
        window.Pins().Link(TowerRankInfo.PIN_OUTPUT_GUILD, window.PopupWithValues(GuildRoom.Details), "Create");
        window.NotDataObj = Ui.Text(page, "Nobody has, yet.", TextLook.Secondary, Align.MiddleCenter).Cover().Hidden().GameObject;

        var own = window.Own = Ui.Panel(sides, Plate.Inset, 18, 8).Size(300, 540).GameObject.Add<TowerPlayerInfo>();
        var head = Ui.Line(own);
        own.Leader = Face(head, 52).GameObject;
        Ui.Text(head, "You", TextLook.Heading).Grow();
        Ui.Text(head, "Now", TextLook.Secondary, Align.MiddleRight).Size(width: 56);
        Ui.Text(head, "Best", TextLook.Secondary, Align.MiddleRight).Size(width: 76);
        (own.Now, own.Best) = (new Label[Counts.Length], new Label[Counts.Length]);
        foreach (var (i, count) in Counts.Index())
        {
            var line = Ui.Line(own);
            Ui.Text(line, count, TextLook.Secondary).Grow();
            (own.Now[i], own.Best[i]) = (Ui.Text(line, "", TextLook.Strong, Align.MiddleRight).Size(width: 56), Ui.Text(line, "", TextLook.Strong, Align.MiddleRight).Size(width: 76));
        }
        (own.SpdRank, own.TecRank, own.TotalScore) = (Fact(own, "Place by turns"), Fact(own, "Place by fallen"), Fact(own, "Grade", TextLook.Title));
        window.Node<FlowNode_Startup>().Link(window.Node<FlowNode_TowerRanking>()).Link("Finish", window.Pins(), "Refresh");
        var grades = window.Node<FlowNode_SetTowerWebURL>(static n => (n.URL, n.Value) = ("towers/", GradesPage));
        grades.Link("Succes", Home.Account.PageOf(window, "sys.TOWER_GRADES", GradesPage, isVariable: true), "Create");
        Ui.Button(own, "How grades are won", size: ButtonSize.Small, icon: Sign.Book).Leads(grades, 0);
        return window.GameObject;
    }

    /// <summary>A line of a ranking.</summary>
    /// <param name="isNarrow">Without room for a title.</param>
    private static TowerRankItem Climber(EngineObject list, bool isNarrow = false)
    {
        var row = Ui.Row<TowerRankItem>(list, 76);
        (row.Medal, row.m_Rank) = Ui.Rank(row, width: 56);
        Face(row, 56);
        var words = Ui.Stack(row, 5).Grow();
        var name = Ui.Line(words, 8);
        row.m_UserName = Ui.Word(name, "", TextLook.Name);
        if (!isNarrow) Missions.MissionRoom.Title(name, AwardItem.PlayerType.TowerPlayer);
        row.m_UserLv = Ui.Text(words, "", TextLook.Secondary);
        row.m_UserLv.Wrap = false;
        (row.m_Score, row.m_Grade) = (Ui.Word(row, "", TextLook.Name), Ui.Word(row, "", TextLook.Title));
        row.m_Grade.Color = Skin.Cobalt;
        return row;
    }

    [Tree("UI/Tower/Features")]
    public static GameObject Features() => Missions.MissionRoom.Tip<TowerFeatureDescriptionDetail>("TowerFeatures");

    [Tree("UI/Tower/FreshFoes")]
    public static GameObject FreshFoes()
    {
        var window = Window<TowerBattleReset>("FreshFoes", "Fresh foes", WindowSize.Small);
        Ui.Text(window, "Put this floor’s foes back as they were, unhurt?", align: Align.MiddleCenter);
        window.m_MissionListTitle = Ui.Text(window, "What counts towards its tasks begins again, too:", TextLook.Secondary, Align.MiddleCenter).GameObject;
        window.m_MissionItemTemplate = TowerRoom.Task(window);
        window.HaveItemNum = Fact(window, "Your gems", TextLook.Strong);
        window.HaveItemObject = window.HaveItemNum.Transform.Parent!.GameObject;
        var foot = Ui.Footer(window);
        window.Price = TowerRoom.InGems(Ui.Tag(foot));
        RoomParts.Onward(foot, "Reset floor").Named("MakeFresh").Leaves(window, "Agreed");
        return window.GameObject;
    }

    [Tree("UI/Tower/Tasks")]
    public static GameObject Tasks()
    {
        var window = Window<TowerMissionClearCondition>("TowerTasks", "The way up", WindowSize.Small);
        window.TowerFloorNum = Ui.Text(window, "", TextLook.Title, Align.MiddleCenter);
        window.TowerName = Ui.Text(window, "", TextLook.Secondary, Align.MiddleCenter);
        (window.ClearConditionText01, window.ClearConditionImage01) = Condition();
        (window.ClearConditionText02, window.ClearConditionImage02) = Condition();
        window.m_MissionListTitle = Ui.Text(window, "What you have done towards these stays:", TextLook.Heading).GameObject;
        window.m_MissionItemTemplate = TowerRoom.Task(window);
        window.m_MissionListTitleNoItem = Ui.Text(window, "Each try begins from nothing.", TextLook.Secondary).GameObject;
        window.AtStart().Link(window.Pins(), "Refresh");
        return window.GameObject;

        (Label Text, GameObject Done) Condition()
        {
            var line = Ui.Line(window, 8);
            var done = Ui.Icon(line, Sign.Check, 22);
            return (Ui.Text(line, "", TextLook.Strong).Grow(), done.GameObject);
        }
    }

    [Tree("UI/Tower/Scores")]
    public static GameObject Scores()
    {
        var window = Window<TowerScore>("TowerScores", "Scores", WindowSize.Large);
        window.m_ScoreTitle = Ui.Text(window, "", TextLook.Title, Align.MiddleCenter);
        var sides = Ui.Line(window, 18, Align.UpperLeft).Grow(1, 1);
        var own = Ui.Panel(sides, Plate.Inset, 16, 6).Size(width: 210);
        Ui.Text(own, "This climb", TextLook.Heading);
        window.Counts = [.. Counts.Select(count => Fact(own, count, TextLook.Strong))];
        (window.m_SpdRankTop, window.m_TecRankTop) = (Best("Fewest turns"), Best("Fewest fallen"));
        window.m_NoRankData = Ui.Text(window, "Nobody has won this floor yet.", TextLook.Secondary, Align.MiddleCenter).GameObject;
        window.AtStart().Link(window.Node<FlowNode_ReqTowerFloorRanking>()).Link("Success", window.Pins(), "Refresh");
        return window.GameObject;

        TowerRankItem Best(string title)
        {
            var side = Ui.Stack(sides, 8).Grow();
            Ui.Text(side, title, TextLook.Heading);
            return Climber(side, isNarrow: true).Hidden();
        }
    }

    [Tree(ResultPath)]
    private static GameObject Result()
    {
        var (result, panel, won, lost) = Result<TowerQuestResult>("TowerResult", "The floor");
        (result.Won, result.Lost, result.Title) = (won, lost, Ui.Text(panel, "", TextLook.Name, Align.MiddleCenter));
        Quests.Result.Confetti(won);
        (result.Rewards, result.Task) = (TowerRoom.Rewards(panel, Align.MiddleCenter), TowerRoom.Task(panel));
        result.Rewards.IsReceived = true;
        foreach (var thing in new[] { result.Rewards.ItemTemplate!, result.Task.Done! }) thing.Get<Image>()!.Plays(Motions.Landing());
        var score = result.Score = Ui.Panel(panel, Plate.Inset, 16, 6).Grow(1, 1).GameObject.Add<TowerPlayerInfo>();
        result.SoFar = Ui.Text(score, "", TextLook.Heading);
        score.Now = [.. Counts.Take((int)TOWER_SCORE_TYPE.NUM).Select(count => Fact(score, count))];
        result.TowerClear = Clear(panel);
        var left = result.Node<FlowNode_SetTowerMissionPrefs>();
        result.Pins().Link([TowerQuestResult.PIN_OUT_MISSION_FAILED, TowerQuestResult.PIN_OUT_MISSION_FAILED_ENEMY_RESET], left);
        var member = Face(Ui.Line(result, 8, Align.UpperCenter).Place(Align.UpperLeft, 0, -190, 736, 110), 86); // seven with the reserves
        result.MemberTemplate = member.GameObject.Add<TowerUnitIsDead>();
        TowerRoom.Health(result.MemberTemplate, member.Filled!.Transform, 78);
        member.Hidden();
        Leave(result, "Back to the stairs");
        return result.GameObject;
    }

    private static TowerClear Clear(Component panel)
    {
        var clear = Ui.Panel(panel, Plate.Inset, 16, 4).Grow(1, 1).GameObject.Add<TowerClear>();
        clear.ArrivedNum = Ui.Text(clear, "", TextLook.Heading);
        RowLayout[] lines = [.. Counts.Take((int)TOWER_SCORE_TYPE.NUM).Select(count =>
        {
            var line = Ui.Line(clear);
            Ui.Text(line, count, TextLook.Secondary).Grow();
            return line;
        })];
        clear.NewRecord = [.. lines.Select(static line => Ui.Tag(line, "Best yet", TagLook.Good).Hidden().GameObject)];
        clear.CountupText = [.. lines.Select(static line => Counting(Ui.Word(line, "", TextLook.Number)))];
        clear.ScoreObj = [.. lines.Select(static line => Ui.Text(line, "", TextLook.Name, Align.MiddleRight).Size(width: 34))];
        var total = Ui.Line(clear);
        clear.RankInfo = Ui.Text(total, "", TextLook.Strong).Grow();
        clear.TotalScoreImg = Ui.Word(total, "", TextLook.KeyNumber);
        Ui.TapArea(clear).Named("Hurry").Click(clear.OnClickNext);
        Friends.Sharing.TellOthers(clear, eTwitterMessageId.TowerClear);
        return clear;
    }
}
