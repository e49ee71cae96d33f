/*
 * Describes a lending campaign: its unit, its period, the size of its gauge and the quests that
 * points open. The static Deserialize builds a dictionary by Iname; GetParam, OfUnit and
 * GetActiveUnitRentalParam search the one held by MasterParam.Current. When points rise,
 * SendNotificationIsNeed tells the marks passed and GetNewLiberationQuests gives the quests newly
 * opened. Items that a guest leaves wait in GlobalVars.ReturnItems from EntryLeaveReturnItems
 * until ClearLeaveReturnItems.
 */
namespace VIDA;

/// <summary>A campaign that lends a unit to the player.</summary>
public partial class UnitRentalParam
{
    private UnitParam? mUnit;
    private UnitRentalNotificationParam? mNotification;

    /// <summary>The unit that the player kept last.</summary>
    public static UnitData? GetUnitData { get; set; }

    public string Iname { get; private set; }
    public string UnitId { get; private set; }
    public DateTime BeginAt { get; private set; }
    public DateTime EndAt { get; private set; }
    public int PtMax { get; private set; }

    // What the server gives points for.
    public int PtUpLv { get; private set; }
    public int PtUpEvol { get; private set; }
    public int PtUpAwake { get; private set; }
    public int PtUpJobLv { get; private set; }
    public int PtUpAbilityLv { get; private set; }
    public int PtUpQuestMain { get; private set; }
    public int PtUpQuestSub { get; private set; }

    public string NotificationId { get; private set; }
    public List<RentalQuestInfo> UnitQuestInfo { get; } = [];

    /// <summary>
    /// A found unit is kept; a null result is not, so the next read looks again, for instance once
    /// master data is there.
    /// </summary>
    public UnitParam? Unit => mUnit ??= string.IsNullOrEmpty(UnitId) ? null : MasterParam.Current?.FindUnitParam(UnitId);

    /// <summary>
    /// Reading this throws if NotificationId is set but unknown, because the lookup behind it does.
    /// </summary>
    public UnitRentalNotificationParam? Notification =>
        mNotification ??= string.IsNullOrEmpty(NotificationId) ? null : UnitRentalNotificationParam.GetParam(NotificationId);

    public void Deserialize(JSON_UnitRentalParam json)
    {
        // Iname has to be set before ReadPeriod, which names it in its error message.
        Iname = json.iname;
        UnitId = json.unit;
        ReadPeriod(json);
        PtMax = json.pt_max;
        PtUpLv = json.ptup_lv;
        PtUpEvol = json.ptup_evol;
        PtUpAwake = json.ptup_awake;
        PtUpJobLv = json.ptup_job_lv;
        PtUpAbilityLv = json.ptup_ability_lv;
        PtUpQuestMain = json.ptup_quest_main;
        PtUpQuestSub = json.ptup_quest_sub;
        NotificationId = json.notification;
        // A campaign without quests leaves the method here, so any field read further down would
        // be skipped for it.
        if (json.quest_infos is not { Length: > 0 }) return;
        UnitQuestInfo.Clear();
        UnitQuestInfo.AddRange(json.quest_infos.Select(info => new RentalQuestInfo(info.quest_id, info.point)));
    }

    public static void Deserialize(JSON_UnitRentalParam[]? json, ref Dictionary<string, UnitRentalParam> dict)
    {
        // Null or empty input keeps the old dictionary; otherwise a new one replaces it, and the
        // first row of a repeated Iname wins.
        if (json is not { Length: > 0 }) return;
        dict = [];
        foreach (var source in json)
        {
            var param = new UnitRentalParam();
            param.Deserialize(source);
            dict.TryAdd(param.Iname, param);
        }
    }

    /// <summary>
    /// A missing key is an ordinary case and gives null silently, as when no unit is on loan; an
    /// unknown key is logged as well.
    /// </summary>
    public static UnitRentalParam? GetParam(string? key)
    {
        if (MasterParam.Current is not { } master || string.IsNullOrEmpty(key)) return null;
        if (master.UnitRentalParams.TryGetValue(key, out var param)) return param;
        DebugUtility.LogError($"{new KeyNotFoundException<UnitRentalParam>(key).Message} ( Key : {key} ) ");
        return null;
    }

    public static UnitRentalParam? GetActiveUnitRentalParam() =>
        MasterParam.Current?.UnitRentalParams.Values.FirstOrDefault(param => param.IsWithinPeriod());

    /// <summary>The visit on which a unit comes, also for whoever joined the crew in another way.</summary>
    public static UnitRentalParam? OfUnit(string? unit) => MasterParam.Current?.UnitRentalParams.Values.FirstOrDefault(param => param.UnitId == unit);

    public bool HasUntoldTale => UnitQuestInfo.Exists(static info => info.Quest is { } quest && quest.state != QuestStates.Cleared);

    /// <summary>
    /// Both ends belong to the period, measured by the server's time.
    /// </summary>
    public bool IsWithinPeriod() => BeginAt <= TimeManager.ServerTime && TimeManager.ServerTime <= EndAt;

    /// <summary>How much of the gauge so many points fill.</summary>
    public int PercentOf(int points) => (int)(points * 100f / PtMax);

    /// <summary>
    /// No mark lies at or below int.MinValue in practice, so this gives all quests up to the point,
    /// not just new ones.
    /// </summary>
    public List<QuestParam?> GetLiberationQuests(int point) => GetNewLiberationQuests(int.MinValue, point);

    /// <summary>
    /// The old value is excluded and the new one included, so no quest is reported twice as points
    /// climb: from 100 to 300, marks at 200 and 300 count, but one at 100 does not.
    /// </summary>
    public List<QuestParam?> GetNewLiberationQuests(int old_point, int new_point) =>
        [.. UnitQuestInfo.Where(info => old_point < info.Point && info.Point <= new_point).Select(info => info.Quest)];

    /// <summary>Tells the player about each mark that the gauge has passed.</summary>
    public static bool SendNotificationIsNeed(string unit_iname, int old_point, int new_point)
    {
        if (old_point >= new_point) return false;
        // The campaign of the unit on loan goes before the one now active, so its marks still
        // count after the period has ended. PtMax above zero guards the divisions below.
        if ((OfLentUnit ?? GetActiveUnitRentalParam()) is not { PtMax: > 0 } rental || rental.UnitId != unit_iname || rental.Notification is not { } notification) return false;
        // Whole percents, rounded down: with a PtMax of 300, going from 100 to 200 points gives 33
        // and 66, so a mark at 50 or 66 is told and one at 33 is not.
        var before = old_point * 100 / rental.PtMax;
        var now = new_point * 100 / rental.PtMax;
        var sent = false;
        foreach (var info in notification.NotiList)
        {
            foreach (var mark in info.PerList.Where(mark => before < mark && mark <= now))
            {
                NotifyList.Tell(LocalizedText.Get("sys." + info.SysId, mark));
                sent = true;
            }
        }
        return sent;
    }

    public static void EntryLeaveReturnItems(Json_Item[]? json)
    {
        // Clearing comes first, so that a reply without items does not leave those of an earlier
        // guest to be shown.
        ClearLeaveReturnItems();
        if (json is not { Length: > 0 }) return;
        GlobalVars.ReturnItems = [.. json.Select(source =>
        {
            var item = new ItemData();
            item.Deserialize(source);
            return item;
        })];
    }

    public static void ClearLeaveReturnItems() => GlobalVars.ReturnItems = null;

    /// <summary>
    /// An empty date keeps the default, DateTime.MinValue: without a begin the campaign counts as
    /// already begun, without an end as over. An unreadable begin also stops the end from being
    /// read.
    /// </summary>
    private void ReadPeriod(JSON_UnitRentalParam json)
    {
        if (!string.IsNullOrEmpty(json.begin_at))
        {
            if (MasterDate.Read(json.begin_at) is not { } begin)
            {
                Complain();
                return;
            }
            BeginAt = begin;
        }
        if (string.IsNullOrEmpty(json.end_at)) return;
        if (MasterDate.Read(json.end_at) is { } end) EndAt = end;
        else Complain();

        void Complain() => DebugUtility.LogError("開始日時、終了日時の設定が正しくありません!! id : " + Iname);
    }
}
