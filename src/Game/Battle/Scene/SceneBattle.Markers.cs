/*
 * Shows which units are meant and what they stand on. Marks come from one pool per kind:
 * ShowUnitMarker takes a hidden one or copies the template, and hangs it on the unit's figure.
 * Whether a mark is in use is told by its layer alone, so hiding means moving it to the hidden
 * layer and off its unit. OnGimmickUpdate matches units to chests and gems by cell, and must run
 * again when units have moved. PlaceBlockedMark lays the blocked sign on the touch area for a
 * given camera.
 */
namespace VIDA;

// Rings under units, marks over them, and signs of what they stand on.
public partial class SceneBattle
{
    /// <summary>
    /// A template set by TakeTemplates and handed to the figure, which shows it in the colour of
    /// its side.
    /// </summary>
    internal UnitCursor? UnitCursor;

    // For each kind of mark its look, and all that were ever made: those not in use wait on the hidden layer.
    private readonly GameObject?[] mUnitMarkerTemplates = new GameObject?[Enum.GetValues<UnitMarkerTypes>().Length];
    private readonly List<GameObject>[] mUnitMarkers = [.. Enum.GetValues<UnitMarkerTypes>().Select(static _ => new List<GameObject>(12))];

    /// <summary>
    /// Working lists of OnGimmickUpdate, refilled at each call. They hold nothing of worth between
    /// calls.
    /// </summary>
    private readonly List<TacticsUnitController> mUnitList = [];
    private readonly List<TacticsUnitController> mGimmickList = [];

    /// <summary>
    /// The values serve as indexes into the templates and pools, whose lengths are the number of
    /// names. They must therefore run from 0 without gaps: a fourth kind with the value 5 would
    /// reach past arrays of length 4.
    /// </summary>
    public enum UnitMarkerTypes
    {
        Target = 0,
        Enemy = 1,
        Assist = 2,
    }

    internal GameObject? TargetMarkerTemplate
    {
        get => mUnitMarkerTemplates[(int)UnitMarkerTypes.Target];
        set => mUnitMarkerTemplates[(int)UnitMarkerTypes.Target] = value;
    }

    public void ShowUnitCursor(Unit unit) => FindUnitController(unit).OrNull()?.ShowCursor(UnitCursor, SideColor(unit));

    public void HideUnitCursor(Unit? unit) => HideUnitCursor(FindUnitController(unit));

    public void HideUnitCursor(TacticsUnitController? controller) => controller.OrNull()?.HideCursor();

    /// <summary>
    /// Does nothing if the figure already has a cursor, so it may be called repeatedly.
    /// </summary>
    public void ShowUnitCursorOnCurrent()
    {
        if (Battle?.CurrentUnit is { } unit && FindUnitController(unit).OrNull() is { HasCursor: false }) ShowUnitCursor(unit);
    }

    /// <summary>
    /// Gives a unit one mark of a kind at most. Nothing happens if the unit has no figure, already
    /// bears such a mark, or if no hidden mark is left and the kind has no template.
    /// </summary>
    public void ShowUnitMarker(Unit? unit, UnitMarkerTypes markerType)
    {
        if (FindUnitController(unit).OrNull() is not { } owner) return;
        var pool = mUnitMarkers[(int)markerType];
        if (pool.Exists(mark => IsShown(mark) && mark.Transform.Parent == owner.Transform)) return;
        var marker = pool.FindLast(static mark => !IsShown(mark));
        if (marker is null)
        {
            if (mUnitMarkerTemplates[(int)markerType].OrNull() is not { } template) return;
            pool.Add(marker = Objects.Copy(template, Vector3.Zero, Quaternion.Identity));
        }
        marker.Transform.SetParent(owner.Transform, keepWorld: false);
        // Two above the figure's origin, or one more than its height for a large unit: a SizeZ of
        // 3 puts the mark at 4.
        marker.Transform.LocalPosition = Vector3.UnitY * (owner.Unit is { IsNormalSize: false } large ? large.SizeZ + 1 : 2);
        GameUtility.SetLayer(marker, GameUtility.LayerUI, true);
        // A reused mark may have been switched off by DeactivateUnusedUnitMarkers; the layer alone
        // wouldn't bring it back.
        marker.SetActive(true);
    }

    public void ShowUnitMarker(List<Unit> units, UnitMarkerTypes markerType)
    {
        for (int i = units.Count - 1; i >= 0; i--) ShowUnitMarker(units[i], markerType);
    }

    public void ShowEnemyUnitMarkers()
    {
        // Clears the marks first, so that enemies who have died since lose theirs.
        HideUnitMarkers(UnitMarkerTypes.Enemy);
        foreach (var unit in mTacticsUnits)
            if (unit.Unit is { Side: EUnitSide.Enemy, IsDead: false }) ShowUnitMarker(unit.Unit, UnitMarkerTypes.Enemy);
    }

    public void HideUnitMarkers(UnitMarkerTypes markerType)
    {
        foreach (var marker in mUnitMarkers[(int)markerType]) HideMarker(marker);
    }

    public void HideUnitMarkers(Unit? unit)
    {
        if (FindUnitController(unit).OrNull() is not { } owner) return;
        foreach (var marker in mUnitMarkers.SelectMany(static pool => pool))
            if (marker.Transform.Parent == owner.Transform) HideMarker(marker);
    }

    /// <summary>
    /// Hidden marks normally stay active on the hidden layer; with deactivate they are switched off
    /// as well.
    /// </summary>
    public void HideUnitMarkers(bool deactivate = false)
    {
        for (int i = mUnitMarkers.Length - 1; i >= 0; i--) HideUnitMarkers((UnitMarkerTypes)i);
        if (deactivate) DeactivateUnusedUnitMarkers();
    }

    /// <summary>
    /// The marks stay in their pools, where ShowUnitMarker finds them by their layer and switches
    /// them on again.
    /// </summary>
    public void DeactivateUnusedUnitMarkers()
    {
        foreach (var marker in mUnitMarkers.SelectMany(static pool => pool))
            if (!IsShown(marker)) marker.SetActive(false);
    }

    /// <summary>A unit that stands on a chest or a gem hides it and carries its sign instead.</summary>
    public void OnGimmickUpdate()
    {
        mUnitList.Clear();
        mGimmickList.Clear();
        foreach (var unit in Battle?.Units ?? [])
        {
            if (FindUnitController(unit).OrNull() is not { } controller) continue;
            // Breakable objects count among the units here, not among the things to stand on.
            if (unit.IsGimmick && !unit.IsBreakObj)
            {
                // Disabled ones are in neither list, so they are neither shown nor hidden here.
                if (!unit.IsDisableGimmick()) mGimmickList.Add(controller);
            }
            else if (!unit.IsDead && !unit.IsJump)
            {
                mUnitList.Add(controller);
            }
        }
        foreach (var controller in mUnitList)
        {
            var unit = controller.Unit!;
            var found = FindGimmickBelow(controller);
            if (found is not null)
            {
                found.ScaleHide();
                // Out of the list, or the search for the next unit would pass it and show it
                // again.
                mGimmickList.Remove(found);
            }
            // A unit that is casting gets no sign, though what lies below it stays hidden. Without
            // a sign, the current unit has its icon hidden by type, and the others lose all
            // theirs.
            if (found is not null && unit.CastSkill is null) controller.SetGimmickIcon(found.Unit);
            else if (unit == Battle!.CurrentUnit) controller.HideGimmickIcon(unit.UnitType);
            else controller.DeleteGimmickIconAll();
        }
    }

    public void DeleteOnGimmickIcon()
    {
        foreach (var unit in Battle?.Units ?? [])
            if (!unit.IsGimmick) FindUnitController(unit).OrNull()?.DeleteGimmickIconAll();
    }

    /// <summary>
    /// Any side other than Player takes the enemy colour.
    /// </summary>
    private static Color SideColor(Unit unit) =>
        unit.Side == EUnitSide.Player ? GameSettings.Instance.Colors.Player : GameSettings.Instance.Colors.Enemy;

    /// <summary>
    /// The only sign of use: a hidden mark may still be active.
    /// </summary>
    private static bool IsShown(GameObject marker) => marker.Layer != GameUtility.LayerHidden;

    private static void HideMarker(GameObject marker)
    {
        marker.Transform.SetParent(null, keepWorld: false); // else it would grow with every unit that it was over
        GameUtility.SetLayer(marker, GameUtility.LayerHidden, true);
    }

    // Shows those that nobody stands on.
    private TacticsUnitController? FindGimmickBelow(TacticsUnitController unit)
    {
        // The figure's cell comes from where its centre is seen, that of the chest or gem from its
        // unit's data.
        var cell = CalcCoord(unit.CenterPosition);
        foreach (var gimmick in mGimmickList)
        {
            if (gimmick == unit) continue;
            if (gimmick.Unit!.x == cell.x && gimmick.Unit.y == cell.y) return gimmick;
            gimmick.ScaleShow();
        }
        return null;
    }

    /// <summary>
    /// Moves the blocked sign only while it is wanted; otherwise it stays where it was and the
    /// animator lets it vanish.
    /// </summary>
    private void PlaceBlockedMark(Camera cam)
    {
        if (mBlockedGridMarker.OrNull() is not { Transform: RectTransform rect } mark) return;
        if (!mDisplayBlockedGridMarker)
        {
            GameUtility.ToggleGraphic(mark, true);
        }
        else if (FindUnitController(mBattle?.CurrentUnit).OrNull() is { } unit && rect.Parent is RectTransform area)
        {
            // A chosen cell goes before the unit. The sign then floats half the unit's height over
            // it: 1 for a height of 2.
            var place = mGridDisplayBlockedGridMarker is { } cell ? CalcGridCenter(cell) + Vector3.UnitY * unit.Height * 0.5f : unit.CenterPosition;
            var point = cam.ToScreen(place);
            // If the point can't be brought into the area, the sign keeps its last place.
            if (area.ToLocal(new Vector2(point.X, point.Y), out var local)) rect.LocalPosition = new(local, 0);
        }
        mark.Get<Animator>()?.SetBool("visible", mDisplayBlockedGridMarker);
    }
}
