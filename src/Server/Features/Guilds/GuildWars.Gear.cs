using Server.Calls;
using Server.Players;

namespace Server.Features;

// What was worn in the war rests for the day, with the units that wore it. What guards wear stays with them.
internal static partial class GuildWars
{
    /// <summary>All that a player has out today or on guard.</summary>
    private static GuildWar.Gear GearInUse(Call call, GuildWar war) =>
        Today(call).Gear.With(war.Places.SelectMany(static place => place.Guards).Where(party => party.Player == call.Player.Id).SelectMany(static party => party.Units));

    /// <summary>For each unit, what it wears although that is in use.</summary>
    private static JSON_GvGUsedItems[] Unavailable(GuildWar.Party party, GuildWar.Gear used) => [.. party.Units
        .Select(unit => (unit, Own: new GuildWar.Gear().With([unit])))
        .Select(line => new JSON_GvGUsedItems
        {
            uiid = (int)line.unit.iid, artifacts = Common(line.Own.Artifacts, used.Artifacts), cards = Common(line.Own.Cards, used.Cards), runes = Common(line.Own.Runes, used.Runes),
        })
        .Where(static line => line.artifacts.Length + line.cards.Length + line.runes.Length > 0)];

    private static void TakeOff(GuildWar.Party party, GuildWar.Gear used)
    {
        foreach (var unit in party.Units)
        {
            foreach (var job in unit.jobs ?? [])
            {
                job.artis = [.. (job.artis ?? []).Where(worn => worn is null || !used.Artifacts.Contains(worn.iid))];
                if (job.select?.artifacts is { } slots) job.select.artifacts = [.. slots.Select(id => used.Artifacts.Contains(id) ? 0 : id)];
            }
            unit.concept_cards = [.. (unit.concept_cards ?? []).Select(card => card is not null && used.Cards.Contains(card.iid) ? null! : card!)];
            unit.runes = [.. (unit.runes ?? []).Where(rune => !used.Runes.Contains(rune.iid))];
        }
    }

    private static int[] Common(List<long> own, List<long> used) => Told(own.Where(used.Contains));

    private static int[] Told(IEnumerable<long> ids) => [.. ids.Select(static id => (int)id)];
}
