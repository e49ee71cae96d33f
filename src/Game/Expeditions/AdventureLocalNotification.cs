namespace VIDA;

/// <summary>Remembers, from one sitting to the next, the areas for whose party a reminder is set.</summary>
public class AdventureLocalNotification
{
    private const string Key = PlayerPrefsUtility.PREFS_KEY_ADVENTURE_NOTIFICATION_LIST;

    private readonly List<string> areas = [.. PlayerPrefsUtility.GetRecord<SaveData>(Key)?.area_inames ?? []];

    public bool IsReservation(string area_iname) => areas.Contains(area_iname);

    public void AddList(string area_iname)
    {
        if (IsReservation(area_iname)) return;
        areas.Add(area_iname);
        Save();
    }

    public void RemoveList(string area_iname) => RemoveListRenge([area_iname]);

    public void RemoveListRenge(List<string> area_inames)
    {
        if (areas.RemoveAll(area_inames.Contains) > 0) Save();
    }

    public void RemoveAll() => RemoveListRenge([.. areas]);

    /// <summary>Sets the reminder to the area's time, or takes it away if nobody is out there.</summary>
    public void Follow(AdventureData data)
    {
        MyLocalNotification.ResetAdventureQuest(data.AreaIname);
        if (!data.IsAdv)
        {
            RemoveList(data.AreaIname);
            return;
        }
        MyLocalNotification.SetAdventureQuest(LocalizedText.Get("sys.ADVENTURE_QUEST_LOCAL_NOTIFICATION", data.AreaParam!.AreaName), data.EndTime, data.AreaIname);
        AddList(data.AreaIname);
    }

    private void Save() => PlayerPrefsUtility.SetString(Key, RecordJson.Write(new SaveData { area_inames = [.. areas] }), false);

    public class SaveData
    {
        public string[]? area_inames;
    }
}
