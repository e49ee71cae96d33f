using Engine;

namespace Art.Effects;

/// <summary>Writes effects as templates that play as soon as they are there.</summary>
internal static class EffectMaker
{
    [Makes("Effects")]
    public static void Make(Output to)
    {
        foreach (var (name, draw) in Shapes.All)
        {
            using var picture = Shapes.Draw(draw);
            to.Picture("Shapes/" + name, picture);
            foreach (var (look, shader) in new[] { ("light", Shader.Names.AddParticle), ("solid", Shader.Names.AlphaParticle) })
                to.Write($"Shapes/{name}_{look}.material",
                    MaterialFile.Write(new Material(Shader.Find(shader)!), ("_MainTex", "Effects/Shapes/" + name)));
        }
        foreach (var (name, parts) in Sprays.All) Write(to, name, parts);
    }

    /// <summary>What a trap does to whoever stands on it. Battles look for these in a folder of their own.</summary>
    [Makes("MapGimmicks")]
    public static void MakeTraps(Output to)
    {
        foreach (var trap in Traps.All) Write(to, trap.Id, trap.Strikes);
    }

    private static void Write(Output to, string name, Spray[] parts)
    {
        var effect = new GameObject(name);
        foreach (var part in parts) part.Add(effect);
        SetLayer(effect, LayerNames.IndexOf("EFFECT"));
        to.Write(name + AssetFiles.Tree, ObjectFileWriter.Write([effect], static problem => throw new InvalidDataException(problem)));
    }

    private static void SetLayer(GameObject o, int layer)
    {
        o.Layer = layer;
        for (int i = 0; i < o.Transform.ChildCount; i++) SetLayer(o.Transform.Child(i).GameObject, layer);
    }
}
