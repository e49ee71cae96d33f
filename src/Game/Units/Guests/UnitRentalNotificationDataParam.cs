/*
 * Holds the text key of one notification and the gauge percentages at which
 * UnitRentalParam.SendNotificationIsNeed tells it; missing percentages read as an empty list.
 */
namespace VIDA;

public partial class UnitRentalNotificationDataParam
{
    private int[]? mPers;
    private string mSysId;

    /// <summary>The marks of the gauge, in percent.</summary>
    public List<int> PerList => [.. mPers ?? []];

    /// <summary>The text.</summary>
    public string SysId => mSysId;

    public void Deserialize(JSON_UnitRentalNotificationDataParam? json)
    {
        if (json == null) return;
        if (json.pers != null) mPers = [.. json.pers];
        mSysId = json.sys_id;
    }
}
