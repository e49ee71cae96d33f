using Server.Calls;
using Server.Players;
using VIDA;

namespace Server.Features;

/// <summary>Players as somebody meets them who fights their party while they are away.</summary>
internal static class Rivals
{
    private const int GroundDays = 3;

    /// <summary>As many as attack, though their party has more places.</summary>
    public static int Defenders => new PartyData(PlayerPartyTypes.Arena).MAX_UNIT;

    /// <summary>The units of a party, the leader first. Who has formed no such party stands with the story's.</summary>
    public static Json_Unit[] PartyOf(PlayerState player, PlayerPartyTypes type)
    {
        Json_Unit[] units = [.. (player.Parties.Find(PartyData.GetStringFromPartyType(type))?.units ?? []).Select(id => player.Units.Find(id)).OfType<Json_Unit>()];
        if (units.Length == 0 && type != PlayerPartyTypes.Normal) units = [.. PartyOf(player, PlayerPartyTypes.Normal).Where(static unit => unit.rental == 0)]; // guests go on quests only
        return [.. units.Take(type == PlayerPartyTypes.ArenaDef ? Defenders : new PartyData(type).MAX_UNIT)];
    }

    /// <summary>The party as others meet it, with what its own player's expeditions and bonds add. Without any rows a client would add its own player's.</summary>
    public static Json_Unit[] OpponentsOf(PlayerState player, PlayerPartyTypes type)
    {
        var areas = Expeditions.LevelsOf(player.Data.Now);
        return [.. PartyOf(player, type).Select(unit =>
        {
            var copy = Loadouts.Dressed(player, unit, PartyData.GetStringFromPartyType(type));
            (copy.adv_dbs, copy.bonds) = (areas.Length > 0 ? areas : [new()], Bonds.Of(player.Data.Now));
            return copy;
        })];
    }

    /// <summary>A rough measure, for matching and for battles that nobody watches.</summary>
    public static int StrengthOf(PlayerState player, PlayerPartyTypes type) => PartyOf(player, type).Sum(static unit => unit.lv);

    public static bool HasUnlocked(PlayerState player, UnlockTargets feature) =>
        player.Data.Now.lv >= (Tables.World.Find<JSON_UnlockParam>(feature.ToString())?.lv ?? 0);

    /// <summary>Whose turn it is among the quests that begin so, and when the next one's comes.</summary>
    public static (string Quest, long Until) GroundOf(Call call, string stem)
    {
        string[] grounds = [.. Tables.World.Quests.quests.Select(static quest => quest.iname).Where(iname => iname.StartsWith(stem, StringComparison.Ordinal))];
        var left = TimeSpan.FromDays(GroundDays - call.Today % GroundDays) - call.Date.TimeOfDay;
        return (grounds[call.Today / GroundDays % grounds.Length], call.Now + (long)left.TotalSeconds);
    }
}
