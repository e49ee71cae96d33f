namespace VIDA;

/// <summary>All that is known of expeditions. The areas are kept from the login on; the rest only while the room is open.</summary>
public class AdventureManager : BaseManager<AdventureManager>
{
    public const string AreaIcons = "UI/Adventure/AdventureAreaIcon";

    private static readonly List<AdventureData> mAdvDataList = [];
    private static List<AdventureDataBase>? mAdvDataBaseList;

    private AdventureTrophyProgress? mAdvEndTrophyProgress;

    public static List<AdventureDataBase> AdvDataBaseList => mAdvDataBaseList ??= [.. mAdvDataList];

    public AdventureData? CurrentAdvData { get; private set; }

    /// <summary>The party that is being put together for it.</summary>
    public List<UnitData> CurrentPartyList { get; private set; } = [];
    public AdventureItemParam? AdvTimeReduceItem { get; set; }
    public int AdvCount { get; private set; }
    public int AdvMaxCount { get; private set; }
    public int AdvExtendCount { get; private set; }
    public int AdvEndCount { get; private set; }
    public List<AdventureDrop> AdvDropList { get; private set; } = [];
    public List<AdventureBook> AdvBookList { get; private set; } = [];

    /// <summary>The book in which the last expedition filled a gap.</summary>
    public AdventureBook? AdvUpdateBook { get; private set; }
    public List<AdventureHistory> AdvHistoryList { get; private set; } = [];

    /// <summary>The player wants a reminder for the party that leaves next.</summary>
    public bool IsLocalPush { get; set; }
    public AdventureLocalNotification AdvNotification => field ??= new();

    private static List<AdventureNumParam.AdvCond> Steps => AdventureNumParam.GetParam()?.AdvCondList ?? [];

    public static void SetAdvData(JSON_AdventureData?[]? areas)
    {
        mAdvDataList.Clear();
        Merge(areas ?? []);
    }

    public static void RefreshAdvData(JSON_AdventureData?[]? areas)
    {
        if (areas is { Length: > 0 }) Merge(areas);
    }

    public static void AddAdvDataParam()
    {
        foreach (var area in QuestRows.Hub?.AdventureAreaParamList ?? [])
            if (!mAdvDataList.Exists(data => data.AreaIname == area.Iname)) mAdvDataList.Add(new(area.Iname));
    }

    public static AdventureData? FindAdventureData(string? area_iname)
    {
        if (mAdvDataList.Count == 0) AddAdvDataParam();
        return mAdvDataList.Find(data => data.AreaIname == area_iname);
    }

    /// <summary>The lasting buffs that the levels of these areas give to every unit; without any, the player's own.</summary>
    public static List<BuffEffectParam> CreateAdvApplyBuffList(List<AdventureDataBase>? entries) =>
    [
        .. (entries ?? AdvDataBaseList).Where(static entry => entry.Level > 0)
            .Select(static entry => AdventureAreaParam.GetParam(entry.AreaIname)?.QuestInfoList.ElementAtOrDefault(entry.Level - 1)?.BuffParam)
            .OfType<BuffEffectParam>().Where(static buff => buff.chk_timing == EffectCheckTimings.Eternal),
    ];

    public static bool RefreshAdvCount() => Change(static self => self.AdvCount = mAdvDataList.Count(static data => data.IsAdv));

    public static bool SetAdvAddCount(int count) => Instance?.SetAdvAddCountInstance(count) == true;

    public static bool SetAdvEndCount(int count) => Change(self => self.AdvEndCount = count);

    public static bool SetAdvDrop(JSON_AdventureDrop[]? drops) => Change(self => self.AdvDropList = AdventureDrop.All(drops)) && drops is not null;

    public static bool SetAdvBook(JSON_AdventureBook?[]? books) =>
        Change(self => self.AdvBookList = [.. (books ?? []).OfType<JSON_AdventureBook>().Select(static book => new AdventureBook(book))]) && books is not null;

    public static bool SetAdvHistory(JSON_AdventureHistory?[]? logs) =>
        Change(self => self.AdvHistoryList = [.. (logs ?? []).OfType<JSON_AdventureHistory>().Select(static log => new AdventureHistory(log))]) && logs is not null;

    public static bool SetAdvUpdateBook(JSON_AdventureBook?[]? books)
    {
        if (!Change(static self => self.AdvUpdateBook = null) || books is not [{ book_items: not null } first, ..]) return false;
        var book = new AdventureBook(first);
        if (book.ItemList.Exists(static item => item.IsNew)) Instance!.AdvUpdateBook = book;
        return true;
    }

    /// <summary>Keeps what missions gained until the finds are shown.</summary>
    public static bool SetAdvEndTrophyProgress(JSON_TrophyProgress[]? trophies, JSON_TrophyProgress[]? bingo, JSON_TrophyProgress[]? guild)
    {
        var progress = (trophies ?? bingo ?? guild) is null ? null : new AdventureTrophyProgress(trophies, bingo, guild);
        return Change(self => self.mAdvEndTrophyProgress = progress) && progress is not null;
    }

    public static string TimeText(TimeSpan time) => LocalizedText.Get("sys.ADVENTURE_QUEST_TIME_COUNT", (int)time.TotalHours, time.Minutes, time.Seconds);

    public static void DisplayRemainTime(Label? text, AdventureData? data)
    {
        if (!text || data is null) return;
        var left = data.CalcAdventureStatus() == eAdventureStatus.During ? data.EndTime - TimeManager.ServerTime : TimeSpan.Zero;
        (text!.Text, text.Color) = (TimeText(left), left.TotalHours < 1 ? AdventureInks.Short : Color.White);
    }

    public static Sprite? GetAdvAreaIcon(int index) => AssetManager.Load<SpriteSheet>(AreaIcons).OrNull()?.GetSprite($"{index}");

    public static bool IsMeetConditionArea(AdventureData? data) =>
        data?.AreaParam?.CondAreaList.TrueForAll(static cond => FindAdventureData(cond.AreaName) is { AreaParam: not null } other && other.Level >= cond.Level) == true;

    public static List<AdventureData> CreateAreaDataList(bool is_active) => mAdvDataList.FindAll(data => !is_active || IsMeetConditionArea(data));

    public static List<UnitData> GetDispatchedUnitList() => [.. mAdvDataList.Where(static data => data.IsAdv).SelectMany(static data => data.UnitList)];

    /// <summary>Of all parties together: one that is back counts before those that are out.</summary>
    public static eAdventureStatus StatusOfAll() => mAdvDataList.Select(static data => data.CalcAdventureStatus()).DefaultIfEmpty().Max();

    public static int CalcAdvExtendMaxCount() => Steps.Count;

    /// <summary>For each place in the party, whether its unit is one of a group that is there whole, or that fills the party.</summary>
    public static bool[] CalcSpcUnitGroupApplyInfo(PartyData? party, AdventureData? data = null)
    {
        string?[] members = Array.ConvertAll(party?.ToUnits() ?? [], static unit => unit?.UnitID);
        bool[] marks = new bool[members.Length];
        foreach (var group in (data ?? Instance?.CurrentAdvData)?.UnitGroupList ?? [])
        {
            if (group.units is not { } wanted || wanted.Distinct().Count() < wanted.Length) continue;
            if (wanted.Length >= members.Length)
            {
                if (members.All(wanted.Contains)) return Array.ConvertAll(marks, static _ => true);
            }
            else if (wanted.All(members.Contains))
            {
                foreach (string iname in wanted) marks[Array.IndexOf(members, iname)] = true;
            }
        }
        return marks;
    }

    public bool SetCurrentAdvData(AdventureData? data)
    {
        if (data is not null) (CurrentAdvData, CurrentPartyList) = (data, [.. data.UnitList]);
        return data is not null;
    }

    /// <summary>In step with the areas: null for one that has no book.</summary>
    public List<AdventureBook?> CreateBookDataList(bool is_active) => CreateAreaDataList(is_active).ConvertAll(data => BookOf(data.AreaIname));

    public List<AdventureBook.Item> GetAdvBookItemList(string? area_iname) => BookOf(area_iname)?.ItemList ?? [];

    public List<string> GetAdventureBookProgress() =>
        [.. GetAdvBookItemList(CurrentAdvData?.AreaIname).Where(item => !item.IsOpen && AdvDropList.Exists(drop => drop.ItemIname == item.ItemIname))
            .Select(static item => item.ItemIname)];

    public bool IsAdventureReady() => AdvCount < AdvMaxCount;

    /// <summary>The number of expeditions at which the next party is added.</summary>
    public int GetTargetAdvExtendClearCount()
    {
        int added = 0;
        return (Steps.Find(step => (added += step.AdvAdd) > AdvExtendCount) ?? Steps.LastOrDefault())?.ClearNum ?? 0;
    }

    public bool ReflectAdvEndTrophyProgress()
    {
        if (mAdvEndTrophyProgress is not { } progress) return false;
        mAdvEndTrophyProgress = null;
        progress.Apply();
        return true;
    }

    protected override void Awake() => SetAdvAddCountInstance(0);

    private static bool Change(Action<AdventureManager> change)
    {
        if (Instance is { } self) change(self);
        return Instance is not null;
    }

    private static void Merge(JSON_AdventureData?[] areas)
    {
        foreach (var json in areas.OfType<JSON_AdventureData>())
        {
            var known = mAdvDataList.Find(data => data.AreaIname == json.iname);
            var data = known ?? new();
            if (data.Deserialize(json) && known is null) mAdvDataList.Add(data);
        }
        AddAdvDataParam();
        mAdvDataBaseList = null;
    }

    private bool SetAdvAddCountInstance(int count)
    {
        if (AdventureNumParam.GetParam() is not { } parties) return false;
        (AdvMaxCount, AdvExtendCount) = (count + parties.AdvNum, count);
        return true;
    }

    private AdventureBook? BookOf(string? area_iname) => AdvBookList.Find(book => book.AreaIname == area_iname);

    public sealed record AdventureTrophyProgress(JSON_TrophyProgress[]? TrophyProgs, JSON_TrophyProgress[]? BingoProgs, JSON_TrophyProgress[]? GuildProgs)
    {
        public void Apply()
        {
            var player = GameManager.Instance.Player;
            player.TrophyData.OverwriteTrophyProgress(TrophyProgs);
            player.TrophyData.OverwriteTrophyProgress(BingoProgs);
            player.GuildTrophyData.OverwriteGuildTrophyProgress(GuildProgs, true);
        }
    }
}

/// <summary>For figures on a dark plate.</summary>
internal static class AdventureInks
{
    public static readonly Color Short = Color.FromRgb(0xFF8A76), Enough = Color.FromRgb(0x8FE3B4);
}
