using Content.Screens;

namespace Content.Battle;

internal static partial class Hud
{
    /// <summary>What comes after the last blow.</summary>
    private static void Ending(GameObject top, FlowNode_BattleUI ui)
    {
        (ui.Result, ui.PlayAgain) = ("Result", "PlayAgain");
        var result = Local(top, ui.Result);
        foreach (string name in new[] { "Menu", "Queue" })
        {
            var part = top.Transform.Find(name)!.GameObject;
            result.Link(1, top.Node<FlowNode_ToggleGameObject>(n => n.Target = part), 11);
        }
        result.Link(1, top.Node<FlowNode_GUI>(static n => n.ResourcePath = Result.Path), 100);

        // Nobody lends units yet, so there is nothing to choose before the next try.
        Local(top, ui.PlayAgain).Link(1, top.Node<FlowNode_BattleEndState>(), 0);
    }
}
