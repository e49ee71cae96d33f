using System.Collections.Concurrent;
using System.Reflection;
using Server.Players;

namespace Server.Calls;

/// <summary>Fills the members of an answer that carry a player's state, by name, with what the call changed.</summary>
internal static class Sections
{
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> Known = new();

    /// <param name="call">What the player has just done may have earned an offer.</param>
    public static void Fill(object body, PlayerState player, bool all, Call? call = null)
    {
        foreach (var field in Known.GetOrAdd(body.GetType(), static type => type.GetFields(BindingFlags.Instance | BindingFlags.Public)))
        {
            if (field.Name == "rune_storage") field.SetValue(body, Features.Runes.Capacity(player));
            if (field.Name == "guildraid_bp_charge") field.SetValue(body, Features.GuildRaids.TellEarned(player));
            if (field.Name == "rune_storage_used") field.SetValue(body, Features.Runes.Used(player));
            if (field.Name == "runes_detail" && player.Runes.IsChanged) field.SetValue(body, player.Runes.ToAnswer(whole: false));
            if (field.Name == "hot_deals" && call is { SendsAll: false } && field.GetValue(body) is null) field.SetValue(body, Features.HotDeals.Offer(call));
            // New cards go by either name.
            if (!player.Sections.TryGetValue(field.Name == "cards" ? player.Cards.Name : field.Name, out var section) || section.AnswerType != field.FieldType) continue;
            if ((all || section.IsChanged) && field.GetValue(body) is null) field.SetValue(body, section.ToAnswer(all));
        }
    }
}
