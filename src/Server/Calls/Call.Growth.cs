using Server.Players;
using static VIDA.Network;

namespace Server.Calls;

/// <summary>Energy, levels and rewards that have to be made first.</summary>
internal sealed partial class Call
{
    private static JSON_FixParam Rules => Tables.World.Master.Fix[0];

    /// <summary>Whether some seconds have gone by since a moment. One that is still to come was noted by a clock that was wrong.</summary>
    public bool HasPassed(long seconds, long since) => since > Now || Now - since >= seconds;

    /// <summary>The player's energy as it has filled up until now.</summary>
    public Json_Stamina Energy()
    {
        var energy = Player.Data.Now.stamina;
        if (energy.at > Now) (energy = Player.Data.Change().stamina).at = Now; // the clock was ahead and has been put right
        int every = Math.Max(Rules.stmnsec, 1);
        long steps = Math.Max(0, (Now - energy.at) / every);
        if (energy.pt >= energy.max || steps == 0) return energy;
        energy = Player.Data.Change().stamina;
        energy.at += steps * every;
        energy.pt = (int)Math.Min(energy.pt + steps * Rules.stmnrec, energy.max);
        return energy;
    }

    public void SpendEnergy(int amount, EErrCode tooLittle)
    {
        Features.Shops.NoteEnergy(this, amount);
        Features.GuildRaids.NoteEnergy(this, amount);
        var energy = Energy();
        Check(amount >= 0 && energy.pt >= amount, tooLittle);
        if (amount == 0) return;
        energy = Player.Data.Change().stamina;
        if (energy.pt >= energy.max) energy.at = Now;
        energy.pt -= amount;
        Features.Missions.Count(this, TrophyConditionTypes.consume_stamina, amount);
    }

    /// <summary>Adds energy, also beyond what fills up by itself. Somebody who has all that one can have gets none.</summary>
    public void GainEnergy(int amount)
    {
        Check(Energy().pt < Rules.stmncap, EErrCode.AddStaminaLimit);
        var energy = Player.Data.Change().stamina;
        energy.pt = Math.Min(Sum(energy.pt, amount), Rules.stmncap);
    }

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
        int cap = Math.Min(world.Rarity[unit.rare].unitcap + unit.plus + Features.Units.LevelsBehindDoors(unit), world.UnitLvTbl.Length);
        unit.exp = Math.Min(Sum(unit.exp, amount), world.UnitLvTbl.Take(cap).Sum());
        int before = unit.lv;
        unit.lv = LevelOf(unit.exp, world.UnitLvTbl, cap);
        if (unit.lv > before) Features.Units.Teach(this, unit);
        Features.Guests.Please(unit, static visit => visit.ptup_lv, unit.lv - before);
    }

    public void Grant(RewardType type, string iname, int amount)
    {
        switch (type)
        {
            case RewardType.Item: GrantItem(iname, amount); break;
            case RewardType.Gold: Grant(new Json_Gift { gold = amount }); break;
            case RewardType.Coin: Grant(new Json_Gift { coin = amount }); break;
            case RewardType.Unit when Player.Owns(iname) && Tables.World.Find<JSON_UnitParam>(iname) is { } known: // who is there already leaves shards
                GrantItem(known.piece, Tables.World.Master.Rarity[known.rare].ch_piece);
                break;
            case RewardType.Unit: GrantUnit(iname); break;
            case RewardType.Artifact when !Features.Artifacts.HasRoomFor(this, amount):
                Post("ARTIFACT_LEFT", dated: false, new Json_Gift { iname = iname, num = amount });
                break;
            case RewardType.Artifact:
                int stars = Tables.World.Find<JSON_ArtifactParam>(iname)?.rini ?? 0;
                for (int i = 0; i < amount; i++) Player.Artifacts.Add(new Json_Artifact { iid = Player.NextId(), iname = iname, rare = stars });
                break;
            case RewardType.ConceptCard:
                Features.Cards.Win(this, iname, amount);
                break;
        }
    }

    /// <param name="steps">What each level asks for after the one before.</param>
    private static int LevelOf(int exp, int[] steps, int cap)
    {
        int level = 0;
        for (long needed = 0; level < Math.Min(steps.Length, cap) && (needed += steps[level]) <= exp;) level++;
        return level;
    }
}
