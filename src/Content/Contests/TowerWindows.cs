using Content.Kit;
using Content.Tool;
using static Content.Contests.Stands;

namespace Content.Contests;

/// <summary>What opens from the tower, and what follows its battles.</summary>
internal static class TowerWindows
{
    public const string ResultPath = "UI/Tower/Result";
    private static readonly string[] Counts = ["Turns", "Fallen", "Retreats", "Healings"];

    [Tree("UI/Tower/Party")]
    public static GameObject Party()
    {
        var window = ForFive<TowerPartyWindow>("TowerParty");
        TowerRoom.Health<TowerPartyHP>(window.UnitSlotTemplate!.Transform.Find("Filled")!, 110, -2);
        return window.GameObject;
    }

    /// <summary>The party's screen with room for five in front, who carry nothing.</summary>
    public static T ForFive<T>(string name) where T : PartyWindow2
    {
        var window = Screens.Party.Build<T>(name);
        window.Transform.Find("LeaderSkill/Items")!.Hidden();
        Screens.Party.Shrink(window, 0.95f);
        window.Transform.Find("LeaderSkill")!.Place(Align.UpperLeft, 1031, -336, 279, 182);
        return window;
    }

    [Tree("UI/Tower/Ranking")]
    public static GameObject Ranking()
    {
        var window = Window<TowerRankInfo>("TowerRanking", "Those who reached the top", 1040, 640);
        var sides = Ui.Line(window, 18).Grow(1, 1);
        var page = Ui.Stack(sides, 10).Grow(1, 1);
        var tabs = Ui.Tabs(page, "Fewest turns", "Fewest fallen");
        (window.Speed, window.Tech) = (tabs[0], tabs[1]);
        var row = Ui.Row<TowerRankItem>(Ui.List(page, gap: 8), 76).Hidden();
        row.m_Rank = Ui.Text(Ui.Panel(row, Plate.Inset, 0).Size(56, 52), "", TextLook.Name, Align.MiddleCenter).Cover();
        Face(row, 56);
        (row.m_UserName, row.m_Score, row.m_Grade) = (Ui.Text(row, "", TextLook.Name).Grow(), Word(row, "", TextLook.Name), Word(row, "", TextLook.Title).Size(36));
        Missions.MissionRoom.Title(row, AwardItem.PlayerType.TowerPlayer);
        row.m_Grade.Color = Skin.Cobalt;
        (window.Template, window.NotDataObj) = (row.GameObject, Ui.Text(page, "Nobody has, yet.", TextLook.Secondary, Align.MiddleCenter).Cover().Hidden().GameObject);

        var own = window.Own = Ui.Panel(sides, Plate.Inset, 18, 8).Size(320, 540).GameObject.Add<TowerPlayerInfo>();
        Ui.Text(own, "This climb", TextLook.Heading);
        own.Now = [.. Counts.Select(count => Fact(own, count))];
        Ui.Text(own, "Your best", TextLook.Heading);
        own.Best = [.. Counts.Select(count => Fact(own, count))];
        (own.SpdRank, own.TecRank, own.TotalScore) = (Fact(own, "Place by turns"), Fact(own, "Place by fallen"), Fact(own, "Grade", TextLook.Title));
        window.Node<FlowNode_Startup>().Link(1, window.Node<FlowNode_TowerRanking>(), 100).Link(200, window.Pins(), 0);
        return window.GameObject;
    }

    [Tree(ResultPath)]
    private static GameObject Result()
    {
        var (result, panel, won, lost) = Result<TowerQuestResult>("TowerResult", "The Long Stairs", 500);
        (result.Won, result.Lost, result.Title) = (won, lost, Ui.Text(panel, "", TextLook.Name, Align.MiddleCenter));
        result.Rewards = TowerRoom.Rewards(panel, Align.MiddleCenter);
        result.Task = TowerRoom.Task(panel);
        var score = result.Score = Ui.Panel(panel, Plate.Inset, 16, 6).Grow(1, 1).GameObject.Add<TowerPlayerInfo>();
        result.Arrival = Ui.Text(score, "", TextLook.Heading);
        score.Now = [.. Counts.Select(count => Fact(score, count))];
        score.TotalScore = Fact(score, "Grade", TextLook.KeyNumber);
        var member = Face(Ui.Line(result, 12, Align.UpperCenter).Place(Align.LowerLeft, 24, 40, 740, 110), 94);
        TowerRoom.Health<TowerPartyHP>(member.Filled!.Transform, 86);
        result.MemberTemplate = member.Hidden().GameObject;
        Leave(result, "Back to the stairs");
        return result.GameObject;
    }
}
