namespace VIDA;

/// <summary>
/// All that a battle begins with, apart from master data: the server's start record, and what that only names. A battle built
/// from it needs neither a player nor files, so any thread can fight it.
/// </summary>
public sealed record BattleStart(string Quest, Json_Battle Record, Json_Unit[] Units, Dictionary<string, string> Maps)
{
    public BattleSupplies.PartyShape Party { get; init; } = new(5, 2);
    public Json_Item?[] Items { get; init; } = [];
    public Json_Unit?[]? Rivals { get; init; }

    /// <summary>The seat of each unit's player, where several fight side by side.</summary>
    public int[]? Seats { get; init; }

    /// <summary>The start of a battle that was just built.</summary>
    public static BattleStart Of(BattleCore battle, Json_Battle record)
    {
        var supplies = battle.Supplies;
        var own = battle.Player.Where(static unit => !unit.IsNPC && !unit.IsUnitFlag(EUnitFlag.IsHelp));
        return new BattleStart(battle.QuestID!, record, [.. own.Select(static unit => Write(unit.UnitData))], MapsOf(battle.Quest!, supplies))
        {
            Party = supplies.Party,
            Items = [.. battle.mInventory.Select(static item => item is null ? null : new Json_Item { iid = item.UniqueID, iname = item.ItemID!, num = item.Num })],
            Rivals = battle.QuestType == QuestTypes.Arena ? supplies.Rivals?.Select(static rival => rival is null ? null : Write(rival)).ToArray() : null,
        };
    }

    /// <summary>A start for these units, in their order, as the server would write it but without drops.</summary>
    public static BattleStart For(QuestParam quest, Json_Unit[] units, int seed, Dictionary<string, string>? maps = null)
    {
        var chosen = units.Where(unit => quest.units.GetList()?.Contains(unit.iname) != true); // a tale's heroes come by themselves
        var info = new Json_BtlInfo { qid = quest.iname, seed = seed, key = "", units = [.. chosen.Select(static unit => new Json_BtlUnit { iid = (int)unit.iid })] };
        return new BattleStart(quest.iname, new Json_Battle { btlid = 1, btlinfo = info }, units, maps ?? MapsOf(quest, new PlayerSupplies()));
    }

    /// <summary>The files of a quest's maps, by path. Those that are missing are left out.</summary>
    public static Dictionary<string, string> MapsOf(QuestParam quest, BattleSupplies supplies)
    {
        Dictionary<string, string> maps = [];
        foreach (string path in quest.map.SelectMany(static map => new[] { map.mapSceneName, map.mapSetName }).Select(AssetPath.LocalMap))
            if (supplies.LoadMap(path) is { } text) maps[path] = text;
        return maps;
    }

    /// <summary>None when the engine refuses the start; it tells <paramref name="complain"/> why.</summary>
    public BattleCore? Build(BattleCore.LogCallback? complain = null)
    {
        bool isTower = GameManager.Instance.FindQuest(Quest) is { IsMultiTower: true };
        var battle = new BattleCore { Supplies = new Kept(this), ErrorHandler = complain, IsMultiTower = isTower };
        var units = Seats is null ? null : Array.ConvertAll(Units, Kept.Read);
        return battle.Deserialize(Quest, Record, Seats?[0] ?? 0, units, Seats, placementIndex: [.. Enumerable.Range(0, Units.Length)]) ? battle : null;
    }

    private static Json_Unit Write(UnitData unit) => RecordJson.Read<Json_Unit>(unit.Serialize());

    internal sealed class Kept(BattleStart start) : BattleSupplies
    {
        public BattleSwitches Switches { get; set; } = BattleSwitches.AutoUsesSkills;

        public override PartyShape Party => start.Party;
        public override IEnumerable<ItemData?> Inventory => start.Items.Select(Read).ToArray();
        public override IEnumerable<UnitData?>? Rivals => start.Rivals?.Select(Read).ToArray();
        public override bool AutoUsesSkills => Switches.HasFlag(BattleSwitches.AutoUsesSkills);
        public override bool AutoSeeksTreasure => Switches.HasFlag(BattleSwitches.AutoSeeksTreasure);

        public override UnitData? FindUnit(long iid, PlayerPartyTypes type) => Read(Array.Find(start.Units, unit => unit.iid == iid));
        public override UnitData? FindUnit(string iname, PlayerPartyTypes type) => Read(Array.Find(start.Units, unit => unit.iname == iname));
        public override string? LoadMap(string path) => start.Maps.GetValueOrDefault(path);

        // Nobody owns a unit that doesn't exist.
        public static UnitData? Read(Json_Unit? json)
        {
            if (json is null || !GameManager.Instance.MasterParam.ContainsUnitID(json.iname)) return null;
            var unit = new UnitData();
            unit.Deserialize(json);
            return unit;
        }

        private static ItemData? Read(Json_Item? json)
        {
            var item = new ItemData();
            return json is not null && item.Setup(json.iid, json.iname, json.num) ? item : null;
        }
    }
}
