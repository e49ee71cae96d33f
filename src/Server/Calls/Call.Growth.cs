using Server.Players;

namespace Server.Calls;

/// <summary>Experience and levels, of the player and of units.</summary>
internal sealed partial class Call
{
    /// <summary>Every new level of the player brings energy, even beyond what fits.</summary>
    public void GainExp(int amount)
    {
        var data = Player.Data.Change();
        data.exp = Sum(data.exp, amount);
        int level = LevelOf(data.exp, Tables.World.Master.PlayerLvTbl, int.MaxValue), gained = level - data.lv;
        data.lv = level;
        if (gained <= 0) return;
        var energy = Energy();
        energy.max = Tables.World.Master.Player[level - 1].pt;
        energy.pt = Math.Min(Sum(energy.pt, gained * Rules.stmnadd2), Rules.stmncap);
    }

    /// <summary>Levels once reached stay, also when the tables come to ask more for them.</summary>
    public void KeepLevels()
    {
        var world = Tables.World.Master;
        if (Player.Data.Now is { } now && now.exp < Least(world.PlayerLvTbl, now.lv)) Player.Data.Change().exp = Least(world.PlayerLvTbl, now.lv);
        foreach (var unit in Player.Units.All.Where(unit => unit.exp < Least(world.UnitLvTbl, unit.lv)).ToArray()) Player.Units.Change(unit.iid)!.exp = Least(world.UnitLvTbl, unit.lv);

        static int Least(int[] steps, int level) => steps.Take(level).Sum();
    }

    public void GainExp(Json_Unit unit, int amount)
    {
        var world = Tables.World.Master;
        int cap = HighestLevel(unit);
        unit.exp = Math.Min(Sum(unit.exp, amount), world.UnitLvTbl.Take(cap).Sum());
        int before = unit.lv;
        unit.lv = LevelOf(unit.exp, world.UnitLvTbl, cap);
        if (unit.lv > before) Features.Units.Teach(this, unit);
        Features.Guests.Please(unit, static visit => visit.ptup_lv, unit.lv - before);
    }

    public static int HighestLevel(Json_Unit unit) =>
        Math.Min(Tables.World.Master.Rarity[unit.rare].unitcap + unit.plus + Features.Units.LevelsBehindDoors(unit), Tables.World.Master.UnitLvTbl.Length);

    /// <param name="steps">What each level asks for after the one before.</param>
    private static int LevelOf(int exp, int[] steps, int cap)
    {
        int level = 0;
        for (long needed = 0; level < Math.Min(steps.Length, cap) && (needed += steps[level]) <= exp;) level++;
        return level;
    }
}
