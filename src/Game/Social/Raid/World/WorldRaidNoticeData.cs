namespace VIDA;

/// <summary>What of a raid the player has already been told, as this device remembers it. Each raid begins afresh.</summary>
public class WorldRaidNoticeData
{
    public string iname = "";
    public int home, lastboss;

    /// <summary>A mark for each boss, in the raid's order.</summary>
    public int[] boss = [];

    public bool IsNeedNotice_Home => home == 0;
    public bool IsNeedNotice_LastBoss => lastboss == 0;

    public static WorldRaidNoticeData? Load(WorldRaidParam? param)
    {
        if (param is null) return null;
        string text = PlayerPrefsUtility.GetString(PlayerPrefsUtility.PREFS_KEY_WORLD_RAID_NOTICE) ?? "";
        var known = text.Length > 0 ? RecordJson.Read<WorldRaidNoticeData>(text) : null;
        return known?.iname == param.Iname && known.boss.Length == param.BossInfoList.Count ? known : new() { iname = param.Iname, boss = new int[param.BossInfoList.Count] };
    }

    public static bool Save(WorldRaidNoticeData? data) =>
        data is not null && PlayerPrefsUtility.SetString(PlayerPrefsUtility.PREFS_KEY_WORLD_RAID_NOTICE, RecordJson.Write(data), IsSave: true);

    public bool IsNeedNotice_BeatBoss(int index) => index >= 0 && index < boss.Length && boss[index] == 0;

    public void SetBoss(bool value, int index)
    {
        if (index >= 0 && index < boss.Length) boss[index] = value ? 1 : 0;
    }
}
