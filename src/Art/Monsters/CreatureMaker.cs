/*
 * Writes the mesh of each monster and thing, its broken form where there is one, and a shared
 * joint list.
 */
using Engine;

namespace Art.Monsters;

internal static class CreatureMaker
{
    [Makes("CH/BODY/Creatures", "Motion", "Maps")]
    public static void Make(Output to)
    {
        // This runs in parallel, so the Ids must be unique.
        Creatures.All.Concat(Things.All).AsParallel().ForAll(creature =>
        {
            to.Write(creature.Id + ".mesh", MeshFile.Write(creature.Build(creature.Make)));
            if (creature.Broken is { } broken) to.Write(creature.Id + "_broken.mesh", MeshFile.Write(creature.Build(broken)));
        });
        to.Write("nodes.txt", string.Concat(Creature.Nodes.Select(static n => $"{n.Name}\t{n.Parent}\n")));
    }
}
