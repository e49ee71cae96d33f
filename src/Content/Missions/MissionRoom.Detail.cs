using static VIDA.ParameterTypes;

namespace Content.Missions;

// One mission closely: each of its goals, and all that it pays.
internal static partial class MissionRoom
{
    internal const string DetailPath = "UI/MissionDetail";

    /// <summary>The same for a task of the season: how far it is, and what it earns.</summary>
    [Tree("UI/SeasonPassMilestoneDetail")]
    private static GameObject TaskDetail()
    {
        var top = Ui.Sheet("TaskDetail");
        var window = Ui.Dialog<RectTransform>("TaskDetail");
        window.SetParent(top.Transform, keepWorld: false);
        Ui.Header(window).Shows(TROPHY_NAME);
        Goal(window, look: TextLook.Strong, align: Align.MiddleCenter);
        Progress(window, SEASON_PASS_MILESTONE_PROG);
        var pay = Ui.Line(window, 8, Align.MiddleCenter).Grow(1, 1);
        Ui.Icon(pay, Sign.Flag, 34);
        Ui.Value(pay, SEASON_PASS_REWARDPTS, TextLook.KeyNumber);
        Ui.Text(pay, "points for the season", TextLook.Secondary);
        Rewards(pay);
        window.Event("TASK_DETAIL_CLOSED").Removes("Triggered", top.Transform);
        Ui.Button(Ui.Footer(window), "Close").Named("CloseTask").Size(width: 220).GoesBack().Click("TASK_DETAIL_CLOSED");
        Home.Rooms.GoesOnLeaving(top);
        return top;
    }

    [Tree(DetailPath)]
    private static GameObject Detail()
    {
        var top = Ui.Sheet("MissionDetail");
        var window = Ui.Dialog<RectTransform>("MissionDetail", WindowSize.Medium);
        window.SetParent(top.Transform, keepWorld: false);
        Ui.Header(window).Shows(TROPHY_NAME);
        var goals = Ui.Stack(window, 8).GameObject.Add<TrophyObjectiveList>();
        (goals.Item_Complete, goals.Item_Incomplete) = (Row(done: true), Row(done: false));

        // Of some missions the server tells which quests count already.
        var known = Ui.Text(window, "", TextLook.Secondary);
        var ask = window.Node<FlowNode_ReqTrophyAchievedQuest>(n => n.Quests = known).Ignores("Success", "NoTrophy");
        window.Node<FlowNode_Startup>().Link(ask);

        Ui.Text(window, "It pays", TextLook.Heading);
        Rewards(window, Things.Side).Grow(1, 1);
        var close = window.Node<FlowNode_DestroyObject>(n => n.Target = top);
        window.Event("MISSION_DETAIL_CLOSED").Link(close);
        Ui.Button(Ui.Footer(window), "Close").Named("CloseMission").Size(width: 220).GoesBack().Click("MISSION_DETAIL_CLOSED");
        Home.Rooms.GoesOnLeaving(top);
        return top;

        GameObject Row(bool done)
        {
            var row = Ui.Line(Ui.Panel(goals, done ? Plate.Inset : Plate.Row, 14, 4)).Named(done ? "DoneGoal" : "Goal");
            var plate = row.Transform.Parent!;
            Ui.Text(row, "", TextLook.Strong).Grow().Shows(TROPHY_CONDITION_TITLE);
            if (done) Ui.Icon(row, Sign.Check, 28).Color = Skin.Copper;
            else
            {
                Ui.Value(row, TROPHY_CONDITION_COUNT, TextLook.Number);
                Ui.Text(row, "/", TextLook.Number);
                Ui.Value(row, TROPHY_CONDITION_COUNTMAX, TextLook.Number);
            }
            return plate.GameObject;
        }
    }
}
