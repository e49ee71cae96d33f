namespace VIDA;

/// <summary>A lottery of cards lying face down, in steps.</summary>
public partial class DrawCardParam
{
    public string Iname;
    public DateTime BeginAt;
    public DateTime EndAt;
    private DrawCardInfoParam[] mDrawCardInfos;
    public int type;

    public List<DrawCardInfoParam> DrawCardList => [.. mDrawCardInfos];

    public void Deserialize(JSON_DrawCardParam? json)
    {
        if (json == null) return;
        Iname = json.iname;
        BeginAt = MasterDate.Parse(json.begin_at, DateTime.MinValue);
        EndAt = MasterDate.Parse(json.end_at, DateTime.MaxValue);
        mDrawCardInfos = MasterRows.Each<DrawCardInfoParam, JSON_DrawCardParam.DrawInfo>(
            json.draw_infos, (info, row) => info.Deserialize(row));
        type = Math.Max(json.type, 0);
    }

    public static void Deserialize(ref Dictionary<string, DrawCardParam>? ref_params, JSON_DrawCardParam[]? json) =>
        MasterRows.ToIndex(ref ref_params, json, row => row.iname, (param, row) => param.Deserialize(row));

    public static DrawCardParam? GetParam(string key) => MasterRows.Find(master => master.DrawCardDict, key);

    public bool IsWithinPeriod() => BeginAt <= TimeManager.ServerTime && TimeManager.ServerTime <= EndAt;
}
