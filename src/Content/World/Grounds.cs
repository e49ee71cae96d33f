namespace Content.World;

/// <summary>Maps as templates: flat tops, on which marks and shadows fall, cliffs, and what stands there.</summary>
internal static class Grounds
{
    /// <summary>Parts of maps that can be looked at from all around: what stands at the edges.</summary>
    public static readonly string[] Sides = ["far", "left", "right"];

    [Tree("Maps")]
    public static IEnumerable<(string Name, GameObject Tree)> All()
    {
        string root = Path.Combine(Paths.Data, "Resources", "Maps");
        return Directory.EnumerateDirectories(root).Where(static folder => File.Exists(folder + "/tops.mesh"))
            .Order(StringComparer.Ordinal).Select(Path.GetFileName).Select(static name => (name!, Ground(name!)));
    }

    internal static GameObject Ground(string name)
    {
        var ground = new GameObject(name);
        Part("tops", "tiles", solid: true).Layer = LayerNames.IndexOf("BG");
        Part("cliffs", "tiles", solid: true);
        Part("things", "things", solid: false);
        foreach (string side in Sides.Where(side => File.Exists(Path.Combine(Paths.Data, "Resources", "Maps", name, side + ".mesh")))) Part(side, "things", solid: false);
        return ground;

        GameObject Part(string part, string material, bool solid)
        {
            var o = new GameObject(part);
            o.Transform.SetParent(ground.Transform, false);
            var mesh = Ref.To<Mesh>($"Maps/{name}/{part}");
            o.Add<MeshFilter>().Mesh = mesh;
            o.Add<MeshRenderer>().SharedMaterial = Ref.To<Material>("Maps/" + material);
            var collider = o.Add<MeshCollider>();
            (collider.Mesh, collider.OnlyHides) = (mesh, !solid);
            return o;
        }
    }
}
