namespace Content.Battle;

/// <summary>Finds on each ground where two can fight before a camera: on level tiles, with nothing in the way and much to see around.</summary>
internal static class StagePlaces
{
    private const float Above = 20, Level = 0.1f;

    /// <summary>Where feet have to find the same height: those of the user, and of the largest target.</summary>
    private static readonly Vector3[] Feet = [.. from x in (float[])[-0.3f, 0, 0.5f, 1.2f, 2, 2.8f] from z in (float[])[-0.4f, 0, 0.4f] select new Vector3(x, 0, z)];

    /// <summary>What the camera has to see, and what of the ground it should see around.</summary>
    private static readonly Vector3[] Bodies = [.. from x in (float[])[0, 1.2f, 2] from y in (float[])[0.2f, 0.8f, 1.4f] select new Vector3(x, y, 0)];
    private static readonly Vector3[] Around = [.. from x in (float[])[-1.5f, 0, 1.5f, 3] from y in (float[])[-0.4f, 0.4f, 1.2f, 2] select new Vector3(x, y, 0)];

    public static Vector3 Find(string ground)
    {
        var parts = Array.ConvertAll(["tops", "cliffs", "things"], part => MeshFile.Read(File.ReadAllBytes(Path.Combine(Paths.Data, "Resources", "Maps", ground, part + ".mesh"))));
        var size = parts[0].Bounds;
        var places = from x in Steps(size.Min.X, size.Max.X) from z in Steps(size.Min.Z, size.Max.Z) select OnGround(new(x, 0, z));
        return places.MaxBy(Worth);

        Vector3 OnGround(Vector3 place) => place with { Y = Above - Way(place with { Y = Above }, -Vector3.UnitY) };

        float Worth(Vector3 place) => Stages.Eyes.Sum(eye => Around.Count(spot => Way(place + eye, spot - eye) < float.MaxValue) - 10 * Bodies.Count(body => Way(place + eye, body - eye) < 1))
            - 20 * Feet.Count(foot => Math.Abs(OnGround(place + foot).Y - place.Y) > Level);

        float Way(Vector3 from, Vector3 along)
        {
            float way = float.MaxValue;
            foreach (var part in parts) part.Tree.Meets(from, along, ref way, out _);
            return way;
        }

        static IEnumerable<float> Steps(float from, float to)
        {
            for (float at = from + 0.5f; at < to; at += 0.5f) yield return at;
        }
    }
}
