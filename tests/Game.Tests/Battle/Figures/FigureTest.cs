using VIDA.Tests.Units;

namespace VIDA.Tests.Battle.Figures;

/// <summary>A test with figures that need no files: their clips are empty and only last.</summary>
public abstract class FigureTest : UnitTest
{
    protected static AnimDef Clip(float length, params AnimEvent[] events) =>
        new() { animation = new AnimationClip { Length = length }, events = events };

    /// <summary>A figure that stands idle.</summary>
    protected static TacticsUnitController Figure(Vector3 at = default, Unit? unit = null)
    {
        var o = new GameObject("Figure", typeof(ClipPlayer));
        o.Transform.Position = at;
        var figure = o.Add<TacticsUnitController>();
        if (unit is not null) figure.SetupUnit(unit);
        foreach (string id in (string[])["IDLE", "RUN", "STEP", "FLLP", "CLMB", "B_DMG0", "B_DGE", "B_DEAD"]) figure.AddAnimation(id, Clip(0.5f));
        Step(0.1f);
        Assert.True(figure.isIdle);
        return figure;
    }

    /// <summary>The small world's unit as a fighter. The master data have to be loaded.</summary>
    protected static Unit Rovan(EUnitSide side)
    {
        var unit = new Unit();
        Assert.True(unit.SetupDummy(side, "UN_ROVAN", 1, 1, 0, "JB_SWORD", 1));
        return unit;
    }

    protected static void Step(float seconds)
    {
        for (int i = 0; i < MathF.Round(seconds * 20); i++) GameLoop.Step(0.05);
    }

    /// <summary>Flat ground whose height depends on the cell.</summary>
    protected static void Ground(Func<int, float> height)
    {
        var (corners, triangles) = (new List<Vector3>(), new List<int>());
        for (int x = 0; x < 8; x++)
        {
            int n = corners.Count;
            float y = height(x);
            corners.AddRange([new(x, y, 0), new(x, y, 8), new(x + 1, y, 8), new(x + 1, y, 0)]);
            triangles.AddRange([n, n + 1, n + 2, n, n + 2, n + 3]);
        }
        var mesh = new Mesh { Vertices = [.. corners] };
        mesh.SetTriangles([.. triangles]);
        new GameObject("Ground").Add<MeshCollider>().Mesh = mesh;
    }
}
