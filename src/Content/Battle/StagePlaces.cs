namespace Content.Battle;

/// <summary>Finds on each ground where two can fight before a camera: on level tiles, with nothing in the way and much to see around.</summary>
internal static class StagePlaces
{
    private const float Above = 20, Level = 0.1f;

    /// <summary>How much room bodies need behind them.</summary>
    private const float Deep = 0.45f;

    /// <summary>Where feet have to find the same height: those of the user, and of the largest target.</summary>
    private static readonly Vector3[] Feet = [.. from x in (float[])[-0.3f, 0, 0.5f, 1.2f, 2, 2.8f] from z in (float[])[-0.4f, 0, 0.4f] select new Vector3(x, 0, z)];

    /// <summary>What the camera has to see, with so little room between that no candlestick hides there, and what of the ground it should see around.</summary>
    private static readonly Vector3[] Bodies =
    [
        .. from x in (float[])[0, 1.2f, 2] from aside in (float[])[-0.45f, -0.3f, -0.15f, 0, 0.15f, 0.3f, 0.45f] from y in (float[])[0.2f, 0.6f, 1, 1.4f]
           select new Vector3(x + aside, y, 0),
    ];
    private static readonly Vector3[] Around = [.. from x in (float[])[-1.5f, 0, 1.5f, 3] from y in (float[])[-0.4f, 0.4f, 1.2f, 2] select new Vector3(x, y, 0)];

    public static Vector3 Find(string ground)
    {
        string[] files = Directory.GetFiles(Path.Combine(Paths.Data, "Resources", "Maps", ground), "*.mesh"); // some have shelves along their sides
        var parts = Array.ConvertAll(files, static file => MeshFile.Read(File.ReadAllBytes(file)));
        var tops = parts[Array.FindIndex(files, static file => Path.GetFileName(file) == "tops.mesh")];
        var (size, water) = (tops.Bounds, Water(tops));
        var places = from x in Steps(size.Min.X, size.Max.X) from z in Steps(size.Min.Z, size.Max.Z) select OnGround(new(x, 0, z));
        return places.MaxBy(Worth);

        Vector3 OnGround(Vector3 place) => place with { Y = Above - Way(place with { Y = Above }, -Vector3.UnitY) };

        float Worth(Vector3 place)
        {
            if (place.Y < -Above) return float.MinValue; // beside the map
            int uneven = Feet.Count(foot => Math.Abs(OnGround(place + foot).Y - place.Y) > Level || IsWet(place + foot));
            if (uneven > Feet.Length / 3) return -10_000 * uneven; // whatever is to be seen there
            return -200 * uneven + Stages.Eyes.Sum(eye => Around.Count(spot => Way(place + eye, spot - eye) < float.MaxValue) - 10 * Bodies.Count(body => Way(place + eye, body - eye) < 1 + Deep / Vector3.Distance(eye, body)));
        }

        // A bridge over it is dry.
        bool IsWet(Vector3 place)
        {
            float way = Above - place.Y + Level;
            return water.Tree.Meets(place with { Y = Above }, -Vector3.UnitY, ref way, out _);
        }

        float Way(Vector3 from, Vector3 along)
        {
            float way = float.MaxValue;
            foreach (var part in parts) part.Tree.Meets(from, along, ref way, out _);
            return way;
        }

        static Mesh Water(Mesh tops)
        {
            var water = new Mesh { Vertices = tops.Vertices };
            water.SetTriangles([.. tops.GetTriangles().Chunk(3).Where(corners => tops.Finishes[corners[0]].Kind == FinishKind.Water).SelectMany(static corners => corners)]);
            return water;
        }

        static IEnumerable<float> Steps(float from, float to)
        {
            for (float at = from + 0.5f; at < to; at += 0.5f) yield return at;
        }
    }
}
