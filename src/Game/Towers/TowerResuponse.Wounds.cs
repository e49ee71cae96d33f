using static VIDA.JSON_ReqTowerResuponse;

namespace VIDA;

// Wounds last from floor to floor, and so do those of the enemies on a floor that was lost.
public partial class TowerResuponse
{
    /// <summary>Where a floor doesn't say who may enter, units below it don't count.</summary>
    private const int LowestLevel = 20;

    public List<PlayerUnit>? pdeck;
    public List<EnemyUnit>? edeck;

    public class PlayerUnit
    {
        public string unitname;
        public int dmg;
        public int is_died;

        public bool isDied => is_died == 1;
    }

    public class EnemyUnit
    {
        public long id;
        public string? iname;

        /// <summary>Its place among the floor's enemies.</summary>
        public string eid;
        public int hp;
        public int jewel;
    }

    public static bool IsDied_PlayerUnit(UnitData? unit) => unit != null && Hub.TowerResuponse.FindPlayerUnit(unit)?.isDied == true;

    public void Deserialize(Json_TowerPlayerUnit[]? json)
    {
        if (json != null) pdeck = [.. json.Select(static row => new PlayerUnit { unitname = row.uname, dmg = row.damage, is_died = row.is_died })];
    }

    public void Deserialize(Json_TowerEnemyUnit[]? json)
    {
        if (json != null) edeck = [.. json.Select(static row => new EnemyUnit { eid = row.eid.ToString(), hp = row.hp, jewel = row.jewel })];
    }

    public void OnFloorReset() => (edeck, lot_enemies) = (null, null);

    public bool CheckEnemyDeck() => edeck != null;

    public PlayerUnit? FindPlayerUnit(UnitData unit) => pdeck?.Find(wound => wound.unitname == unit.UnitID);

    public int GetUnitDamage(UnitData unit) => FindPlayerUnit(unit)?.dmg ?? 0;

    /// <summary>What is carried along never kills.</summary>
    public int GetPlayerUnitHP(UnitData unit) => Math.Max(unit.Status.param.hp - GetUnitDamage(unit), 1);

    public bool ExistDamagedUnit() => pdeck?.Exists(static wound => wound.dmg > 0) == true;

    public int GetDiedUnitNum() => pdeck?.Count(static wound => wound.isDied) ?? 0;

    public List<UnitData> GetAvailableUnits()
    {
        int lowest = currentFloor?.GetQuestParam()?.EntryCondition is { ulvmin: > 0 } rule ? rule.ulvmin : LowestLevel;
        return Hub.Player.Units?.FindAll(unit => !unit.IsRental && unit.Lv >= lowest) ?? [];
    }

    public void CalcDamage(List<Unit> units)
    {
        foreach (var wound in pdeck ?? [])
            if (units.Find(unit => unit.UnitParam.iname == wound.unitname && !unit.IsUnitFlag(EUnitFlag.IsHelp)) is { } hurt) hurt.Damage(Math.Min(wound.dmg, hurt.MaximumStatus.param.hp - 1));
    }

    /// <summary>Leaves those who survived the last try, as they were then.</summary>
    /// <param name="is_menu">For a list on the screen, where things that stand about don't count.</param>
    public void CalcEnemyDamage(List<Unit> units, bool is_menu)
    {
        if (edeck == null) return;
        var broken = new List<Unit>();
        foreach (var left in edeck)
        {
            if (units.ElementAtOrDefault(QuestRows.Number(left.eid)) is not { } unit || (unit.IsGimmick && is_menu)) continue;
            if (unit.IsGimmick && left.hp == 0)
            {
                broken.Add(unit);
                continue;
            }
            unit.Damage(unit.MaximumStatus.param.hp - left.hp);
            unit.Gems = left.jewel;
            (left.id, left.iname) = (unit.UnitData.UniqueID, unit.UnitParam.iname);
        }
        units.RemoveAll(unit => broken.Contains(unit) || (!unit.IsGimmick && unit.CurrentStatus.param.hp < 1));
    }
}
