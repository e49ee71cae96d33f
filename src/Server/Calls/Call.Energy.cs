using Server.Players;
using static VIDA.Network;

namespace Server.Calls;

/// <summary>Energy fills up with time; it is spent and gained. Food and coins for it are <see cref="Features.Energy"/>'s.</summary>
internal sealed partial class Call
{
    private static JSON_FixParam Rules => Tables.World.Master.Fix[0];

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
}
