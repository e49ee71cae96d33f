using Content.Kit;
using Content.Tool;

namespace Content.Battle;

internal static partial class Hud
{
    /// <summary>For battles that fight themselves or count their actions: the counters, and the way straight to the result.</summary>
    private static void Contest(FlowNode_BattleUI ui, InGameMenu menu)
    {
        Counter<ArenaActionCount>(menu, ui.ArenaActionCountID = "BATTLE_ACTIONS", "Actions left");
        Counter<RankingQuestActionCount>(menu, ui.RankingQuestActionCountID = "BATTLE_ACTIONS_RANKED", "Actions");
        Counter<ArenaActionCount>(menu, ui.PlayerActionCountID = "BATTLE_ACTIONS_OWN", "To hold out");
        Counter<ArenaActionCount>(menu, ui.EnemyActionCountID = "BATTLE_ACTIONS_FOES", "Actions left");
        menu.ArenaSkipButton = Ui.Button(menu, "Skip", ButtonKind.Cobalt, icon: Sign.Next).Named("SkipBattle").Click(GiveUp)
            .Place(Align.UpperRight, -24, -140, 172, 50).Hidden().GameObject;
        (ui.QuestStart_Arena, ui.QuestWin_Arena, ui.QuestWin_Duel) = (ui.QuestStart_Short, ui.QuestWin, ui.QuestWin);
        ui.QuestLose_Arena = ui.QuestLose_Duel = ui.QuestLose_ArenaVideoButton = ui.QuestLose;
    }

    // A battle shows one of them at most, so all have the same place.
    private static void Counter<T>(InGameMenu menu, string id, string text) where T : ArenaActionCount
    {
        var counter = Ui.Make<T>(menu, id).Place(Align.UpperLeft, 24, -104, 128, 88).Id(id);
        var plate = Ui.Panel(counter, Plate.Dark, 0).Cover();
        Ui.Text(plate, text, TextLook.Small, Align.MiddleCenter).Place(Align.UpperCenter, 0, -6, 128, 22);
        (counter.GoWhiteFont, counter.GoYellowFont, counter.GoRedFont) = (Number(Color.White), Number(Skin.Yolk), Number(Color.FromRgb(0xFF9A7C)));

        GameObject Number(Color color)
        {
            var number = Ui.Text<BitmapText>(counter, "", TextLook.KeyNumber, Align.MiddleCenter).Place(Align.LowerCenter, 0, 6, 128, 58);
            number.Color = color;
            number.GameObject.Add<CanvasGroup>();
            return number.Plays(new MotionGraph().State("still")
                .State("dropping", new MotionClip().Zoom(2, 1, 0.3f).Fade(0, 0.8f, 0.3f)).State("beating", new MotionClip().Zoom(1.3f, 1, 0.25f))
                .Go("dropping", "drop").Go("dropping", "drop_red").Go("beating", "beat")).GameObject;
        }
    }

    /// <summary>Puts the display away and opens a kind of battle's own result.</summary>
    private static void OwnResult(GameObject top, string moment, string path)
    {
        foreach (string name in new[] { "Menu", "Queue" })
            Local(top, moment).Link(top.Node<FlowNode_ToggleGameObject>(n => n.Target = top.Transform.Find(name)!.GameObject), "Disable");
        Local(top, moment).Link(top.Node<FlowNode_GUI>(n => n.ResourcePath = path), "Create");
    }
}
