namespace VIDA;

public static partial class DownloadUtility
{
    private const int UsualStages = 2;

    /// <summary>Makes the place on a map for a thing that is set up there. Unless told otherwise, it looks more broken in even steps.</summary>
    public static NPCSetting? CreateBreakObjNPC(BreakObjParam? param, int gx, int gy)
    {
        if (param is null || GameManager.Instance.MasterParam.FindUnitParam(param.UnitId) is not { } unit) return null;
        int hp = unit.ini_status?.param.hp ?? 0, stages = unit.search < 2 ? UsualStages : unit.search - 1;
        return new NPCSetting
        {
            pos = new IntVector2(gx, gy),
            iname = param.UnitId,
            lv = 1,
            break_obj = new MapBreakObj
            {
                clash_type = (int)param.ClashType,
                ai_type = (int)param.AiType,
                side_type = (int)param.SideType,
                ray_type = (int)param.RayType,
                is_ui = param.IsUI ? 1 : 0,
                max_hp = hp,
                rest_hps = param.RestHps?.ToArray() ?? [.. Enumerable.Range(0, stages).Select(k => (stages - k) * (hp - 1) / stages)],
            },
        };
    }
}
