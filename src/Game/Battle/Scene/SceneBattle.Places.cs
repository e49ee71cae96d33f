namespace VIDA;

// Cells of the battle and places in the world: cell (x, y) lies over x to x + 1 and z = y to y + 1.
public partial class SceneBattle
{
    private const float RayStart = 10;

    /// <summary>The ground at the middle of each cell.</summary>
    internal GridMap<float> mHeightMap = new();

    public static Vector3 RaycastGround(Vector3 start) =>
        Physics.Raycast(new Ray(start + Vector3.UnitY * RayStart, -Vector3.UnitY), out var hit) ? hit.Point : start;

    public void CalcGridHeights()
    {
        var map = Core.CurrentMap!;
        mHeightMap = new(map.Width, map.Height);
        for (int y = 0; y < map.Height; y++)
            for (int x = 0; x < map.Width; x++) mHeightMap.set(x, y, CalcHeight(x + 0.5f, y + 0.5f));
    }

    public float CalcHeight(float x, float y) => GameUtility.CalcHeight(x, y);

    /// <summary>May lie outside the map.</summary>
    public IntVector2 CalcCoord(Vector3 position) =>
        new((int)MathF.Floor(position.X), (int)MathF.Floor(position.Z - mTacticsSceneRoot!.Transform.Position.Z));

    public Vector3 CalcGridCenter(Grid? grid) => grid is null ? default : new(grid.x + 0.5f, mHeightMap.get(grid.x, grid.y), grid.y + 0.5f);

    public Vector3 CalcGridCenter(int x, int y) => CalcGridCenter(Core.CurrentMap![x, y]);

    /// <summary>The height of the cell that a unit's figure is over, for the player to read.</summary>
    public int GetDisplayHeight(Unit unit) => FindUnitController(unit) is { } figure ? CellUnder(figure.CenterPosition)?.height ?? 0 : 0;

    public EUnitDirection UnitDirectionFromPosition(Vector3 self, Vector3 target, SkillParam? skill_param)
    {
        var (from, to) = (CellUnder(self), CellUnder(target));
        return skill_param is { select_scope: ESelectType.LaserTwin }
            ? BattleCore.UnitDirectionFromGridLaserTwin(from!, to!)
            : BattleCore.UnitDirectionFromGrid(from, to);
    }

    public void ResetUnitPosition(TacticsUnitController controller)
    {
        controller.Transform.Position = CalcGridCenter(Core.GetUnitGridPosition(controller.Unit));
        controller.ResetRotation();
    }

    private Grid? CellUnder(Vector3 position)
    {
        var cell = CalcCoord(position);
        return Core.CurrentMap![cell.x, cell.y];
    }
}
