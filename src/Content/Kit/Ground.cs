using System.Runtime.CompilerServices;

namespace Content.Kit;

/// <summary>What the vocabulary knows of its objects: where their content goes, and whether it stands on a dark plate.</summary>
internal sealed class Ground
{
    private static readonly ConditionalWeakTable<GameObject, Ground> Known = [];

    private Transform? inner;
    private bool? dark;
    private bool vivid;
    private Vector2? cell;

    /// <summary>Lets children of an object go into a part of it.</summary>
    public static void SetInner(Component of, Component inner) => Known.GetOrCreateValue(of.GameObject).inner = inner.Transform;

    public static void SetDark(Component of, bool dark) => Known.GetOrCreateValue(of.GameObject).dark = dark;

    /// <summary>Says that light letters stand on it though it has a picture or a strong colour, which would be glaring if it shone like a dark plate.</summary>
    public static void SetVivid(Component of)
    {
        SetDark(of, true);
        Known.GetOrCreateValue(of.GameObject).vivid = true;
    }

    public static bool IsVivid(Component of) => Known.TryGetValue(of.GameObject, out var ground) && ground.vivid;

    /// <summary>Says how large the rows of a list are that no layout places.</summary>
    public static void SetCell(Component content, Vector2 size) => Known.GetOrCreateValue(content.GameObject).cell = size;

    public static Vector2? CellOf(Component content) => Known.TryGetValue(content.GameObject, out var ground) ? ground.cell : null;

    public static Transform InnerOf(EngineObject parent)
    {
        var o = parent as GameObject ?? ((Component)parent).GameObject;
        return Known.TryGetValue(o, out var ground) && ground.inner is { } inner ? InnerOf(inner) : o.Transform;
    }

    public static bool IsDark(Component of)
    {
        for (Transform? t = of.Transform; t is not null; t = t.Parent)
            if (Known.TryGetValue(t.GameObject, out var ground) && ground.dark is { } dark) return dark;
        return false;
    }
}
