using System.Collections;

namespace VIDA;

// The crew stands alone in a row beside its result and cheers, unless others have won the match. If nobody of it is left, those others do.
public partial class SceneBattle
{
    private const string CheerClip = "CHEER", LoserClip = "BEATEN";

    /// <summary>From one to the next, in cells.</summary>
    private const float Shoulders = 0.8f;

    /// <summary>How much later than its neighbour somebody begins to cheer, in seconds.</summary>
    private const float NextCheer = 0.27f;

    /// <summary>How far the middle of the row is from the middle of the picture, as parts of its height: the result covers the right and the top.</summary>
    private const float AsideOfResult = 0.4f, BelowWord = 0.2f;

    /// <summary>The part of the picture's width that the result leaves free.</summary>
    private const float FreeWidth = 0.46f;

    /// <summary>Half of a figure's height, and how many cells before the row should hide nothing.</summary>
    private const float Waist = 0.6f, OpenCells = 4;

    /// <summary>How bad it is that something stands behind a head, where a tree looks like a hat: less than anything before the row.</summary>
    private const float Crowned = 0.1f;

    /// <summary>How steeply the camera looks down on the row.</summary>
    private const float RowPitch = -16;

    private void LineUpCrew()
    {
        bool isBeaten = Core.GetQuestResult() == BattleCore.QuestResult.Lose && (Core.IsMultiPlay || IsPlayingPreCalcResultQuest);
        var crew = Standing(EUnitSide.Player);
        bool areOthers = crew.Count == 0 && isBeaten && (Core.IsMultiVersus || IsPlayingPreCalcResultQuest);
        if (areOthers) crew = Standing(EUnitSide.Enemy);
        mIsSkillOnMap = false;
        if (crew.Count == 0 || Camera.Main is not { } camera || m_TargetCamera.OrNull() is not { } orbit) return;
        foreach (var figure in mTacticsUnits)
        {
            if (!figure) continue;
            figure.ShowHPGauge(false);
            figure.ShowOwnerIndexUI(false);
            figure.ShowVersusCursor(false);
            HideUnitCursor(figure); // the last blow's
            if (!crew.Contains(figure)) figure.GameObject.SetActive(false);
            else Heal(figure);
        }
        LineUp(crew, camera, orbit, areOthers ? Shoulders + 0.3f : Shoulders);
        if (areOthers) crew.ForEach(figure => ShowUnitCursor(figure.Unit!)); // in their colour, or they would be taken for one's own
        foreach (var (i, figure) in crew.Index()) StartTask(Face(figure, camera.Transform.Position, !isBeaten || areOthers, i * NextCheer));

        List<TacticsUnitController> Standing(EUnitSide side) =>
            mTacticsUnits.FindAll(figure => figure && figure.Unit is { IsDead: false, IsGimmick: false, IsEntry: true } unit && unit.Side == side && !FallsLater(unit));

        // Whoever has skipped the rest of a battle sees only those who come through it.
        bool FallsLater(Unit unit) => Core.IsArenaSkip && !Core.IsLeftAtKnownEnd(unit);
    }

    /// <summary>Whatever ailed somebody is over: nobody cheers in stone, in the dark or on fire.</summary>
    private static void Heal(TacticsUnitController figure)
    {
        figure.EnableProhibitedUpdateBadStatus(false);
        figure.EnableDispOffBadStatus(true);
        figure.ClearTints();
    }

    private void LineUp(List<TacticsUnitController> crew, Camera camera, TargetCamera orbit, float shoulders)
    {
        // Where the ground leaves little room they stand closer.
        int cells = (int)MathF.Ceiling((crew.Count - 1) * shoulders + 1);
        var found = FindRow(cells);
        while (found is null && cells > crew.Count / 2 + 1) found = FindRow(--cells);
        if (found is not { } row)
        {
            GetCameraTargetView(out var center, out float distance, [.. crew.Select(static figure => figure.Transform.Position)]);
            InterpCameraTarget(center + Beside(camera, 2 * distance * MathF.Tan(camera.FieldOfView * MathF.PI / 360)));
            return;
        }
        float apart = Math.Min(shoulders, (cells - 1f) / Math.Max(crew.Count - 1, 1)), wide = (crew.Count - 1) * apart + 1;
        var middle = CalcGridCenter(row.First) + row.Along * (cells - 1) / 2;
        for (int i = 0; i < crew.Count; i++) crew[i].Transform.Position = middle + row.Along * (i - (crew.Count - 1) / 2f) * apart;
        m_UpdateCamera = m_TargetCameraPositionInterp = m_TargetCameraDistanceInterp = false;
        float high = Math.Max(wide / (FreeWidth * Viewport.Width / Viewport.Height), 3.4f);
        orbit.CameraDistance = high / 2 / MathF.Tan(camera.FieldOfView * MathF.PI / 360);
        float yaw = MathF.Atan2(-row.Front.X, -row.Front.Z) * -180 / MathF.PI;
        orbit.SetPositionYawPitch(middle, yaw, RowPitch);
        orbit.SetPositionYawPitch(middle + Vector3.UnitY * Waist + Beside(camera, high), yaw, RowPitch);
    }

    private static Vector3 Beside(Camera camera, float high) => (camera.Transform.Right * AsideOfResult + camera.Transform.Up * BelowWord) * high;

    /// <summary>Finds level ground for all of them, with as little as possible between them and the player.</summary>
    private (Grid First, Vector3 Along, Vector3 Front)? FindRow(int length)
    {
        var map = Core.CurrentMap!;
        (Grid, Vector3, Vector3)? best = null;
        float least = float.MaxValue;
        for (int way = 0; way < 4; way++)
        {
            var (fx, fy) = (BattleMap.ADJ_OFFSETS[way, 0], BattleMap.ADJ_OFFSETS[way, 1]);
            var (ax, ay) = (-fy, fx); // to the right, seen from before them
            for (int cell = 0; cell < map.GridCount; cell++)
            {
                var first = map[cell]!;
                float hidden = Hidden(first);
                if (hidden >= least) continue;
                (least, best) = (hidden, (first, new(ax, 0, ay), new(fx, 0, fy)));
            }

            float Hidden(Grid first)
            {
                float sum = 0;
                for (int i = 0; i < length; i++)
                {
                    int x = first.x + ax * i, y = first.y + ay * i;
                    if (map[x, y] is not { } place || place.height != first.height || !IsFree(place)) return float.MaxValue;
                    sum += place.cost - Grid.DEFAULT_COST; // nobody likes to cheer in the water
                    for (int ahead = 1; ahead <= OpenCells; ahead++)
                        if (map[x + fx * ahead, y + fy * ahead] is { } before && (before.height > first.height || !IsFree(before))) sum += 1f / ahead;
                    for (int back = 1; back <= 2; back++)
                        if (map[x - fx * back, y - fy * back] is { } behind && !IsFree(behind)) sum += Crowned;
                }
                return sum;
            }
        }
        return best;

        bool IsFree(Grid cell) => !cell.IsDisableStopped && Core.FindGimmickAtGrid(cell) is null;
    }

    private static IEnumerator Face(TacticsUnitController figure, Vector3 player, bool cheers, float later)
    {
        figure.AutoUpdateRotation = false;
        figure.LookAt(player);
        string clip = cheers ? CheerClip : LoserClip;
        figure.LoadUnitAnimationAsync(clip, cheers ? "cheer0" : TacticsUnitController.ANIM_GROGGY, false);
        while (figure && figure.IsLoading) yield return null;
        yield return WaitFor.Seconds(later);
        if (figure) figure.PlayAnimation(clip, true, 0.2f);
    }
}
