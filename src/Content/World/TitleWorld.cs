namespace Content.World;

/// <summary>The islands behind the title, with some of the crew on the nearest.</summary>
internal static class TitleWorld
{
    /// <summary>All of it in one, for the first start.</summary>
    public const string Path = "Title/Islands";

    private static readonly Quaternion Gaze = Angles.Euler(17, -24, 0);

    [Tree(Path)]
    private static GameObject Whole()
    {
        var world = new GameObject("Islands");
        foreach (var part in All()) part.Transform.SetParent(world.Transform, keepWorld: false);
        return world;
    }

    public static IEnumerable<GameObject> All()
    {
        yield return Eye();
        var near = Island("title_crew", -2.11f, 0.04f, 0.28f, 1.5f);
        Stand(near, "renn", "setter", "trowel", "", 4.3f, 1.1f, 12);
        Stand(near, "suzu", "nightpost", "knife", "knife", 2.9f, 1.6f, 2);
        Stand(near, "elspeth", "gatewarden", "sword", "gate", 5, 1.9f, 26);
        Stand(near, "orin", "mapreader", "", "book", 3.6f, 2.5f, 14);
        yield return near;
        yield return Island("title_village", -11.9f, -3.9f, -0.4f, 1.25f);
        yield return Island("title_hill", -12.2f, -7.1f, 15.7f, 0.8f);
        yield return Island("title_tower", 0.95f, -0.9f, 16.5f, 1);

        // Loose tiles, tilted so that one sees their glaze.
        yield return Tile("tile_painted", 2.4f, 4.1f, 0.2f, 1.3f, 46, 25);
        yield return Tile("tile_yolk", -1.1f, 0.2f, 2.6f, 0.7f, 40, 20);
        yield return Tile("tile_grass", -2.1f, -0.8f, 2.2f, 0.5f, 34, 10);
        yield return Tile("tile_path", -2.8f, -1, 1.9f, 0.45f, 30, 60);
        yield return Tile("tile_grass", -3.2f, -1.9f, 12.8f, 0.6f, 12, 8);
        yield return Tile("tile_path", -3.5f, 3.6f, 14.6f, 0.5f, 10, 20);
    }

    private static GameObject Eye()
    {
        var camera = new GameObject("Camera") { Tag = "MainCamera" }.Add<Camera>();
        camera.FieldOfView = 24;
        camera.Near = 1;
        camera.Far = 80;
        camera.Background = Color.FromRgb(0xA8D4F5);
        camera.Transform.Rotation = Gaze;
        camera.Transform.Position = new Vector3(0.2f, 1.9f, 3) - camera.Transform.Forward * 19;
        Skies.Behind(camera, "day");
        return camera!;
    }

    private static GameObject Island(string plan, float x, float y, float z, float size)
    {
        var island = Grounds.Ground(plan).At(x, y, z, 0);
        island.Transform.LocalScale = new(size);
        return island;
    }

    /// <param name="lean">Degrees by which the top turns to the viewer.</param>
    private static GameObject Tile(string plan, float x, float y, float z, float size, float lean, float spin)
    {
        var tile = Grounds.Ground(plan).At(x, y, z, 0);
        tile.Transform.LocalRotation = Gaze * Angles.Euler(-lean, 0, -8) * Angles.Euler(0, spin, 0);
        tile.Transform.LocalScale = new(size, size * 0.4f, size);
        return tile;
    }

    private static void Stand(GameObject on, string who, string job, string right, string left, float x, float z, float turn)
    {
        var person = People.Person(who, job, right, left).At(x, 0, z, 180 + turn);
        person.Plays($"CHM/{who}_{job}_idlefield0");
        person.Transform.SetParent(on.Transform, keepWorld: false);
    }
}
