/*
 * Draws a square grid of cells around the unit when the window starts, and writes the range as
 * text. Start finds the selected unit and the attack skill of its job, takes the least and
 * greatest range, and sizes the grid. It then asks Reaches about each cell, and AddCell copies the
 * matching template. The work is done once, so a later change of selection doesn't redraw it.
 */
namespace VIDA;

/// <summary>Draws how far the chosen unit's plain attack reaches, cell by cell.</summary>
public class UnitAttackRangeWindow : Component
{
    /// <summary>
    /// The grid has at least this many cells a side, so short ranges keep the same frame.
    /// </summary>
    private const int RANGE_BLOCK_MAX = 7;

    public GameObject? Parent;
    public GameObject? RangeTemplate;
    public GameObject? SpaceTemplate;
    public Label? RangeMinMax;

    /// <summary>For the unit's own cell, and for those that it hits.</summary>
    public Color Own = new Color32(0, 255, 255), Reached = new Color32(255, 0, 0);

    /// <summary>The size of a cell when there are many.</summary>
    public int BlockSize = 25;

    /// <summary>Whether an attack reaches a cell at a distance. The minimum itself is out of reach.</summary>
    internal static bool Reaches(ESelectType shape, int min, int max, int dx, int dy)
    {
        int x = Math.Abs(dx), y = Math.Abs(dy);
        // The minimum counts only if both limits are at least 1. A diamond from 1 to 3 then leaves
        // out distance 1 and reaches 2 and 3. The last case, a cross, applies its minimum
        // regardless, so with 0 it leaves out the centre. Horse with 0 and 1 gives the block of
        // nine cells and the four corners two steps out.
        bool gap = min >= 1 && max >= 1;
        return shape switch
        {
            ESelectType.Diamond => x + y <= max && (!gap || x + y > min),
            ESelectType.Square => x <= max && y <= max && (!gap || x > min && y > min),
            ESelectType.Laser => false, // it has no direction here
            ESelectType.All => x <= max && y <= max,
            ESelectType.Bishop => x == y && x <= max && (!gap || y > min),
            ESelectType.Horse => x <= max + 1 && y <= max + 1 && (x == y || x <= 1 && y <= 1) && !(min >= 1 && max + 1 >= 1 && !(x > min && y > min)),
            _ => (x == 0 || y == 0) && x + y > min && x + y <= max,
        };
    }

    protected override void Start()
    {
        GameUtility.SetGameObjectActive(RangeTemplate, false);
        GameUtility.SetGameObjectActive(SpaceTemplate, false);
        if (GameManager.Instance.Player.FindUnitDataByUniqueID(GlobalVars.SelectedUnitUniqueID) is not { } unit)
        {
            DebugUtility.Log("Not Selected Unit!!");
            return;
        }
        var job = Array.Find(unit.Jobs ?? [], j => j is not null && j.UniqueID == GlobalVars.SelectedJobUniqueID) ?? unit.CurrentJob;
        if (job?.GetAttackSkill() is not { } skill) return;
        int min = unit.GetAttackRangeMin(unit.JobIndex, skill), max = unit.GetAttackRangeMax(unit.JobIndex, skill);
        if (Parent.OrNull()?.Get<GridLayout>() is not { } grid)
        {
            DebugUtility.Log("The parent of the cells has no grid layout.");
            return;
        }
        // Both candidates are odd, so there is a true middle cell. A range of 2 gives side 7 and
        // centre 3; a range of 5 gives side 11 and centre 5.
        int side = Math.Max(2 * max + 1, RANGE_BLOCK_MAX), centre = side / 2;
        (grid.Constraint, grid.ConstraintCount) = (GridConstraint.Columns, side);
        // Takes effect from a range of 4, where the side is 9. Smaller grids keep the layout's own
        // sizes.
        if (side > RANGE_BLOCK_MAX + 1) (grid.CellSize, grid.Spacing) = (new(BlockSize), new(5));
        for (int y = 0; y < side; y++)
        {
            for (int x = 0; x < side; x++)
            {
                bool own = x == centre && y == centre;
                // The unit's own cell is drawn with the range template whatever the shape says, so
                // that it can be tinted.
                AddCell(x, y, own, own || Reaches(skill.SkillParam.select_range, min, max, x - centre, y - centre));
            }
        }
        if (!RangeMinMax) return;
        // The minimum is exclusive, hence the 1 added: limits 1 and 3 read as 2 to 3, while 0 and
        // 1 read as the single distance 1.
        RangeMinMax!.Text = min + 1 == max
            ? LocalizedText.Get("sys.TEXT_RANGE_MINMAX_EQUAL", max)
            : LocalizedText.Get("sys.TEXT_RANGE_DEFAULT", min + 1, max);
    }

    private void AddCell(int x, int y, bool own, bool reached)
    {
        if ((reached ? RangeTemplate : SpaceTemplate).OrNull() is not { } template) return;
        var cell = Objects.Copy(template, Parent!.Transform);
        cell.Name = $"Grid{x}-{y}";
        cell.SetActive(true);
        // Empty cells keep the template's colour.
        if (reached && cell.Get<Image>() is { } image) image.Color = own ? Own : Reached;
    }
}
