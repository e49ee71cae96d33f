using System.Globalization;

namespace VIDA;

/// <summary>The player's state in one area: its level, its party, and whether that is out.</summary>
public class AdventureData : AdventureDataBase
{
    public AdventureData(string area_iname = "") => Deserialize(new JSON_AdventureDataBase { iname = area_iname });

    public bool IsAdv { get; private set; }
    public DateTime EndTime { get; private set; }
    public List<UnitData> UnitList { get; internal set; } = [];

    /// <summary>Those who bring more home when they go together.</summary>
    public List<UnitGroupParam> UnitGroupList { get; private set; } = [];
    public AdventureAreaParam? AreaParam => AdventureAreaParam.GetParam(AreaIname);

    /// <summary>The expedition that goes next; at the top level the last one again.</summary>
    public AdventureAreaParam.QuestInfo? NextQuest => AreaParam?.QuestInfoList.ElementAtOrDefault(GetListAreaLevel());

    public bool Deserialize(JSON_AdventureData? json)
    {
        if (json is null || QuestRows.Hub is not { Player: not null, MasterParam: { } master }) return false;
        base.Deserialize(json);
        (IsAdv, EndTime, UnitList) = (json.end_time != 0, TimeManager.FromUnixTime(json.end_time), UnitsOf(json.units));
        UnitGroupList = [.. (json.unit_group ?? []).Where(static id => !string.IsNullOrEmpty(id)).Select(id => master.GetUnitGroup(id)).OfType<UnitGroupParam>()];
        return true;
    }

    public eAdventureStatus CalcAdventureStatus() =>
        !IsAdv ? eAdventureStatus.Not : TimeManager.ServerTime < EndTime ? eAdventureStatus.During : eAdventureStatus.Done;

    public int GetListAreaLevel() => GetDisplayAreaLevel() - 1;

    public int GetDisplayAreaLevel() => Math.Min(Level + 1, AreaParam?.LevelMax ?? 0);

    internal static List<UnitData> UnitsOf(int[]? ids) =>
        [.. (ids ?? []).Where(static id => id != 0).Select(static id => QuestRows.Hub?.Player?.FindUnitDataByUniqueID(id)).OfType<UnitData>()];
}

public sealed record AdventureDrop(RewardIcon.eType ItemType, string ItemIname, int ItemNum)
{
    public ItemParam? ItemParam => string.IsNullOrEmpty(ItemIname) ? null : QuestRows.Hub?.GetItemParam(ItemIname);

    internal static List<AdventureDrop> All(JSON_AdventureDrop?[]? json) =>
        [.. (json ?? []).OfType<JSON_AdventureDrop>().Select(static drop => new AdventureDrop((RewardIcon.eType)drop.itype, drop.iname, drop.num))];
}

/// <summary>An expedition that came back.</summary>
public class AdventureHistory(JSON_AdventureHistory json)
{
    public List<UnitData> UnitList { get; } = AdventureData.UnitsOf(json.units);
    public int CombatPower { get; } = json.combat_power;
    public List<AdventureDrop> DropList { get; } = AdventureDrop.All(json.drops);
    public DateTime CompleteTime { get; } = DateTime.TryParse(json.complete_time, CultureInfo.InvariantCulture, out var time) ? time : DateTime.MinValue;
    public int Level { get; } = json.level;
}

/// <summary>What there is to find in an area at its level.</summary>
public class AdventureBook(JSON_AdventureBook json)
{
    public string AreaIname { get; } = json.area_iname;

    public List<Item> ItemList { get; } = [.. (json.book_items ?? []).OfType<JSON_AdventureBook.Item>()
        .Select(static item => new Item((RewardIcon.eType)item.itype, item.iname, item.is_open != 0, item.is_new != 0))];

    /// <param name="IsNew">Found by the latest expedition.</param>
    public sealed record Item(RewardIcon.eType ItemType, string ItemIname, bool IsOpen, bool IsNew)
    {
        public ItemParam? ItemParam => string.IsNullOrEmpty(ItemIname) ? null : QuestRows.Hub?.GetItemParam(ItemIname);
    }
}
