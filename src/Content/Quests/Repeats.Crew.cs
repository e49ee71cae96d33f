using Content.World;

namespace Content.Quests;

// The crew on its way round: a small world that turns beneath it, and the chests that it brings.
internal static partial class Repeats
{
    private const float Radius = 4.2f, Step = 15; // of the small world, and degrees between two of the crew
    private const int Tiles = 26, MostShown = 5;

    private static AutoRepeatQuestTop Crew(EngineObject panel)
    {
        var stage = Ui.Preview(panel).Cover();
        var top = stage.GameObject.Add<AutoRepeatQuestTop>();
        top.Stage = stage;
        var camera = stage.Camera!;
        (camera.Transform.LocalPosition, camera.Transform.LocalRotation, camera.Far) = (new(0, 1.5f, -8.4f), Angles.Euler(6, 0, 0), 16);

        var world = Part(stage.Place!.Parent!, "World", new(0, -Radius, 0), 0);
        top.mRotateRoot = world;
        for (int i = 0; i < Tiles; i++)
        {
            var spoke = Part(world, "Spoke", Vector3.Zero, 0);
            spoke.LocalRotation = Angles.Euler(0, 0, i * 360f / Tiles);
            Put(Grounds.Ground(i % 5 == 0 ? "tile_path" : "tile_grass"), spoke, new(-0.5f, Radius, -0.5f), 0);
            Put(Grounds.Ground("tile_grass"), spoke, new(-0.5f, Radius, 0.5f), 0);
            if (i % 4 == 1) Put(Models.Body("CH/BODY/Creatures/" + (i % 8 == 1 ? "barrel" : "boulder")), spoke, new(0, Radius, 1), 40 * i);
        }

        var rest = stage.Place.Parent!;
        top.mAnimSettings = [.. Enumerable.Range(0, MostShown).Select(i => new AutoRepeatQuestUnit.UnitAnimationParam
        {
            mRunningPos = OnTop(rest, i), mRunAnimStartTime = 0.13f * i,
            mFinishedPos = Part(rest, "Rest", new(Row(i) * 1.05f, -0.06f * Row(i) * Row(i), i % 2 * 0.3f), 180), mIdleTime = 5 + i,
        })];
        var chests = Part(rest, "Chests", Vector3.Zero, 0);
        foreach (var (x, turn) in new[] { (-1.55f, 200), (0.5f, 170), (1.6f, 150) }) Put(Models.Body("CH/BODY/Creatures/treasure"), chests, new(x, -0.12f * x * x, -0.8f), turn);
        top.mTreasureBoxes = chests.GameObject;
        return top;
    }

    // The first runs ahead, and the others follow over the curve.
    private static Transform OnTop(Transform stage, int i)
    {
        float degrees = Row(i) * Step;
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        var place = Part(stage, "Way", new(sin * Radius, cos * Radius - Radius, 0), 0);
        place.LocalRotation = Angles.Euler(0, 0, -degrees);
        return Part(place, "Runner", Vector3.Zero, 105);
    }

    private static int Row(int i) => (i + 1) / 2 * (i % 2 == 0 ? 1 : -1);

    private static Transform Part(Transform of, string name, Vector3 at, float turn)
    {
        var part = new GameObject(name);
        Put(part, of, at, turn);
        return part.Transform;
    }

    private static void Put(GameObject thing, Transform on, Vector3 at, float turn)
    {
        thing.Transform.SetParent(on, keepWorld: false);
        (thing.Transform.LocalPosition, thing.Transform.LocalRotation) = (at, Angles.Euler(0, turn, 0));
    }
}
