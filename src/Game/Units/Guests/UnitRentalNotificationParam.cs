/*
 * Keeps the notifications of a campaign under one iname, read from master data into a dictionary.
 * UnitRentalParam.Notification finds its entry through GetParam, and SendNotificationIsNeed then
 * walks NotiList for the marks that were passed.
 */
namespace VIDA;

/// <summary>What the player is told while the gauge of a lent unit fills.</summary>
public partial class UnitRentalNotificationParam
{
    private string mIname;
    private UnitRentalNotificationDataParam[]? mNotiInfos;

    public string Iname => mIname;
    public List<UnitRentalNotificationDataParam> NotiList => [.. mNotiInfos ?? []];

    public void Deserialize(JSON_UnitRentalNotificationParam? json)
    {
        if (json == null) return;
        mIname = json.iname;
        mNotiInfos = json.noti_infos is { Length: > 0 }
            ? MasterRows.Each(json.noti_infos, static (UnitRentalNotificationDataParam info, JSON_UnitRentalNotificationDataParam row) => info.Deserialize(row))
            : null;
    }

    public static void Deserialize(ref Dictionary<string, UnitRentalNotificationParam> dict, JSON_UnitRentalNotificationParam[]? json)
    {
        // A null array leaves the dictionary as it was, while an empty one clears it.
        if (json == null) return;
        dict ??= [];
        dict.Clear();
        foreach (var source in json)
        {
            var param = new UnitRentalNotificationParam();
            param.Deserialize(source);
            // Of two rows with the same iname the first stays.
            dict.TryAdd(param.mIname, param);
        }
    }

    /// <summary>
    /// An unknown key throws here, whereas UnitRentalParam.GetParam logs it and returns null.
    /// </summary>
    public static UnitRentalNotificationParam? GetParam(string key)
    {
        if (MasterParam.Current is not { } master) return null;
        return master.UnitRentalNotificationParams.TryGetValue(key, out var param)
            ? param
            : throw new KeyNotFoundException<UnitRentalNotificationParam>(key);
    }
}
