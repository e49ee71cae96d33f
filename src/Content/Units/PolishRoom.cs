using Content.Home;

namespace Content.Units;

/// <summary>The bench where equipment is polished. The list of units stands before it, and marks whose has nothing to gain.</summary>
internal static class PolishRoom
{
    public const string Name = "Polish";

    [Scene(Name)]
    private static GameObject[] Scene()
    {
        var root = Rooms.Root(Name);
        Ui.Screen("Wall").SetParent(root.Transform, false);
        root.Node<FlowNode_Startup>().Link(root.Opener(UnitList.Window), "Create").Raises("Created", UnitList.Polish);
        root.Hearing(UnitList.Chosen).Link(root.Node<FlowNode_EnhanceEquipOpen>()).Raises("Closed", UnitList.Polished);
        return [root];
    }
}
