/*
 * Holds the master data of the expedition areas and finds them by name. The static Deserialize
 * fills the list from wire rows and, if a language is given, then puts that language's texts over
 * them. Each area keeps its conditions and one QuestInfo per level, which stores only the ids of
 * cost, condition and buff. Those ids are resolved when first read, so the other lists need not be
 * loaded before this one.
 */
namespace VIDA;

/// <summary>A place to which parties are sent. It rises a level with each expedition that comes back.</summary>
public class AdventureAreaParam
{
    public string Iname { get; private set; }
    public string AreaName { get; private set; }
    public List<LiberationCond> CondAreaList { get; private set; } = [];
    public int UiIndex { get; private set; }
    public string WebViewURL { get; private set; }
    public string WebViewTitle { get; private set; }

    /// <summary>For each level from 0: the expedition sent there, and the buff that the next level brings.</summary>
    public List<QuestInfo> QuestInfoList { get; private set; } = [];
    /// <summary>
    /// One more than the last index of QuestInfoList: five rows give 5, with indexes 0 to 4.
    /// </summary>
    public int LevelMax => QuestInfoList.Count;

    /// <summary>
    /// Without a language the texts stay as the rows carry them.
    /// </summary>
    public static void Deserialize(ref List<AdventureAreaParam>? list, JSON_AdventureAreaParam[]? json) => Deserialize(null, ref list, json);

    public static void Deserialize(string? language, ref List<AdventureAreaParam>? list, JSON_AdventureAreaParam[]? json) => QuestRows.Fill(ref list, json, (area, row) =>
    {
        // Must come before the localizing, which needs the name and the levels as keys.
        area.Deserialize(row);
        if (language != null) area.localizeFields(language);
    });

    /// <summary>
    /// Null if there is no hub, no loaded list or no area of that name.
    /// </summary>
    public static AdventureAreaParam? GetParam(string? iname) => QuestRows.Hub?.AdventureAreaParamList?.Find(area => area.Iname == iname);

    public void Deserialize(JSON_AdventureAreaParam json)
    {
        Iname = json.iname;
        AreaName = json.area_name;
        UiIndex = json.ui_index;
        WebViewURL = json.webview_url;
        WebViewTitle = json.webview_title;
        // Areas and levels come as two arrays that belong together by position. Areas a, b with
        // levels 3, 5 give (a, 3) and (b, 5); if either is null or the lengths differ, the list
        // stays empty.
        bool paired = json.cond_areas != null && json.cond_areas.Length == json.cond_levels?.Length;
        CondAreaList = paired ? [.. json.cond_areas!.Zip(json.cond_levels!, static (area, level) => new LiberationCond(area, level))] : [];
        QuestInfoList = QuestRows.All(json.quests, static (QuestInfo level, JSON_AdventureAreaParam.QuestInfo row) => level.Deserialize(row));
    }

    public void localizeFields(string language)
    {
        // The web view's title is not replaced here.
        AreaName = QuestRows.Text(language, typeof(AdventureAreaParam), Iname, "AREANAME");
        foreach (var level in QuestInfoList) level.localizeFields(language);
    }

    /// <summary>Another area that must have reached a level first.</summary>
    public sealed record LiberationCond(string AreaName, int Level);

    public class QuestInfo
    {
        public TimeSpan AdvTime { get; private set; }
        public string CostId { get; private set; }
        public string CondId { get; private set; }
        public string BuffId { get; private set; }
        public string BuffName { get; private set; }
        public string BuffDesc { get; private set; }
        /// <summary>
        /// A found entry is kept, while a null is looked up again at the next read. The same holds
        /// for CondParam.
        /// </summary>
        public AdventureCostParam? CostParam => field ??= AdventureCostParam.GetParam(CostId);
        public AdventureCondParam? CondParam => field ??= AdventureCondParam.GetParam(CondId);
        public BuffEffectParam? BuffParam => QuestRows.Linked(ref field, BuffId, static (hub, id) => hub.MasterParam.GetBuffEffectParam(id));

        public void Deserialize(JSON_AdventureAreaParam.QuestInfo json)
        {
            // A time that HoursAndMinutes can't give becomes zero.
            AdvTime = QuestRows.HoursAndMinutes(json.adv_time) ?? TimeSpan.Zero;
            CostId = json.cost_id;
            CondId = json.cond_id;
            BuffId = json.buff_id;
            BuffName = json.buff_name;
            BuffDesc = json.buff_desc;
        }

        public void localizeFields(string language)
        {
            // The key is the buff's id and not the level, so levels with the same buff get the
            // same texts.
            BuffName = QuestRows.Text(language, typeof(QuestInfo), BuffId, "BUFFNAME");
            BuffDesc = QuestRows.Text(language, typeof(QuestInfo), BuffId, "BUFFDESC");
        }
    }
}
