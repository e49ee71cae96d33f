/*
 * Lets players send stamps while the stamp window is open. UpdateGoodJob, meant to run repeatedly,
 * hooks the click handlers. They go through AddGoodJob, which puts the message made by Tell into
 * mRecvGoodJob. The same update then shows what is queued there through PopupGoodJob and empties
 * the list.
 */
namespace VIDA;

// Players cheer each other with stamps, which pop up over a cell or a unit.
public partial class SceneBattle
{
    private const float StampPause = 1;

    private readonly List<MultiPlayRecvData> mRecvGoodJob = [];
    private float mGoodJobWait;

    private void UpdateGoodJob()
    {
        mGoodJobWait -= Clock.Delta;
        if (Notices is { StampWindowIsOpened: true })
        {
            // Taken only when no handler is set, so another one isn't displaced and this one isn't
            // added again at each update. The removal below takes out just this one.
            mOnGridClick ??= OnGoodJobClickGrid;
            mOnUnitClick ??= OnGoodJobClickUnit;
        }
        else
        {
            mOnGridClick -= OnGoodJobClickGrid;
            mOnUnitClick -= OnGoodJobClickUnit;
        }
        foreach (var message in mRecvGoodJob) PopupGoodJob(message);
        mRecvGoodJob.Clear();
    }

    private void OnGoodJobClickGrid(Grid grid) => AddGoodJob(grid.x, grid.y, -1);

    private void OnGoodJobClickUnit(TacticsUnitController figure)
    {
        if (SearchUnitIndex(figure.Unit) is >= 0 and var index) AddGoodJob(0, 0, index);
    }

    private void AddGoodJob(int gx, int gy, int unitID)
    {
        if (mGoodJobWait > 0) return;
        // The pause starts before the cell is checked, so a click that finds no cell costs it too.
        mGoodJobWait = StampPause;
        if (Core.CurrentMap?[gx, gy] is null) return;
        mRecvGoodJob.Add(Tell(EMultiPlayRecvDataHeader.GOODJOB, unitID, new MultiPlayInput { c = Notices?.StampWindow?.SelectStampID ?? -1, gx = gx, gy = gy }));
    }

    private void PopupGoodJob(MultiPlayRecvData message)
    {
        int stamp = message.c?.FirstOrDefault() ?? 0;
        // A uid of -1 finds no unit, so gx and gy count; with uid 3 the stamp appears where unit 3
        // stands now, not where it stood when clicked.
        var (x, y) = Core.AllUnits.ElementAtOrDefault(message.uid) is { } unit ? (unit.x, unit.y) : (message.gx?.FirstOrDefault() ?? 0, message.gy?.FirstOrDefault() ?? 0);
        if (Core.CurrentMap?[x, y] is not { } cell || Notices?.StampWindow is not { } picker || picker.StampTemplates.ElementAtOrDefault(stamp) is not { } template) return;
        var popup = Objects.Copy(template);
        if (picker.Sprites.ElementAtOrDefault(stamp) is { } sprite) popup.InChildren<Image>()?.Sprite = sprite;
        Popup2D(popup, CalcGridCenter(cell));
    }
}
