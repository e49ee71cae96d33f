using Engine;

namespace Art.Monsters;

internal static class CreatureMaker
{
    [Makes("CH/BODY/Creatures", "Motion")]
    public static void Make(Output to)
    {
        Creatures.All.AsParallel().ForAll(creature => to.Write(creature.Id + ".mesh", MeshFile.Write(creature.Build())));
        to.Write("nodes.txt", string.Concat(Creature.Nodes.Select(static n => $"{n.Name}\t{n.Parent}\n")));
    }
}
