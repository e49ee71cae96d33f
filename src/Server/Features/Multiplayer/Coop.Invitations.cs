/*
 * Lets the host of a room call friends to it and lets the called find out. Invite writes to two
 * places: the room's Invited set, which CallsTo reads to find rooms that still wait, and each
 * friend's own stored list, which EarlierCalls shows even after the room is gone. Everything that
 * touches rooms runs under the Gate lock.
 */
using System.Globalization;
using Server.Calls;
using Server.Players;
using Server.Rooms;
using static VIDA.Network;

namespace Server.Features;

// Hosts call friends to their rooms. Neighbours can't come in person, so they offer to help; people find the call in the town.
internal static partial class Coop
{
    private const int MostRemembered = 30;

    /// <summary>The host of a room that waits for the player, if that player wants to hear of it.</summary>
    public static string? CallerOf(Call call)
    {
        if (!call.Has("is_multi_push") || call.Number("is_multi_push") == 0) return null;
        // CallsTo is lazy, so the search has to finish inside the lock. Hosts who can't be found
        // are passed over for the next one.
        lock (call.Rooms.Gate) return CallsTo(call).Select(room => call.FindPlayer(room.Host!.Player)?.Data.Now.name).FirstOrDefault(static name => name is not null);
    }

    [Answers("btl/multi/invitation")]
    public static object LookForCalls(Call call)
    {
        string? caller = CallerOf(call);
        return new MultiInvitations { player = new() { multi_inv = caller is null ? 0 : 1, invited_by = caller } };
    }

    [Answers("btl/room/invitation")]
    public static object Calls(Call call)
    {
        lock (call.Rooms.Gate)
        {
            // The list is filled while the lock is held. CallsTo has already dropped rooms without
            // a host.
            return new MultiInvitations
            {
                rooms = [.. CallsTo(call).Select(room => new MultiInvitations.JsonRoom
                {
                    roomid = room.Id, num = room.Taken, comment = room.Terms.comment, btype = KindOf(room.Quest), pwd_hash = room.Terms.pwd_hash,
                    quest = new() { iname = room.Quest },
                    owner = new() { fuid = call.FindPlayer(room.Host!.Player)!.Data.Now.fuid, units = room.Terms.owner!.units },
                })],
            };
        }
    }

    [Answers("btl/room/invitation/send")]
    public static void Invite(Call call)
    {
        // One unknown uid refuses the whole request, while a missing list calls nobody.
        PlayerState[] chosen = [.. (call.Read<InviteRequest>().send_uids ?? []).Distinct().Select(uid => Call.Need(call.FindPlayer(uid), EErrCode.IllegalParam))];
        Call.Check(chosen.Length <= MultiInvitationSendWindow.CHECK_MAX && chosen.All(friend => Friends.Are(call, friend)), EErrCode.IllegalParam);
        lock (call.Rooms.Gate)
        {
            var room = Hosted(call);
            // The order of the tests matters: a neighbour is added to Invited, where Helpers looks
            // for it, but gets no entry in a list. Add is false for someone already called, so
            // calling twice leaves one entry.
            foreach (var friend in chosen.Where(friend => room.Invited.Add(friend.Id) && !Neighbours.Has(friend)))
            {
                var calls = friend.Social.Change().Calls;
                // Newest first. One entry comes in at a time, so removing the one at index 30 is
                // enough to keep 30.
                calls.Insert(0, new(room.Id, room.Quest, call.Who.Player, call.Now));
                if (calls.Count > MostRemembered) calls.RemoveAt(MostRemembered);
            }
        }
    }

    /// <summary>
    /// Entries are numbered before those with a missing caller are dropped, so ids follow the
    /// stored place: if the second of three is dropped, ids 1 and 3 remain.
    /// </summary>
    [Answers("btl/room/invitation/history")]
    public static object EarlierCalls(Call call) => new MultiInvitations
    {
        list = [.. call.Player.Social.Now.Calls.Index().Select(one => (one.Index, one.Item, From: call.FindPlayer(one.Item.From))).Where(static one => one.From is not null)
            .Select(static one => new MultiInvitations.JsonList
            {
                id = one.Index + 1, roomid = one.Item.Room, iname = one.Item.Quest, btype = KindOf(one.Item.Quest),
                created_at = DateTime.UnixEpoch.AddSeconds(one.Item.At).ToString("O", CultureInfo.InvariantCulture),
                player = new()
                {
                    uid = one.From!.Data.Now.fuid, name = one.From.Data.Now.name, lv = one.From.Data.Now.lv, unit = Supports.UnitOf(one.From),
                },
            })],
    };

    /// <summary>
    /// A quest that isn't in the tables counts as an ordinary coop one.
    /// </summary>
    private static string KindOf(string quest) =>
        Tables.World.Find<JSON_QuestParam>(quest) is { type: (int)QuestTypes.MultiTower } ? QuestParam.NameOf(QuestTypes.MultiTower) : MultiInvitationReceiveWindow.Coop;

    /// <summary>
    /// Evaluated only when enumerated, so callers must hold the Gate until they have read the
    /// result.
    /// </summary>
    private static IEnumerable<Room> CallsTo(Call call) =>
        call.Rooms.Opened.Where(room => room.Invited.Contains(call.Who.Player) && IsWaiting(room) && room.Host is not null && !IsBarred(call, room));

    /// <summary>Those who have blocked each other don't meet in a room.</summary>
    public static bool IsBarred(Call call, Room room) => room.Members.Exists(member => call.FindPlayer(member.Player) is { } other && Friends.AreEstranged(call.Player, other));

    private sealed record InviteRequest(string[]? send_uids);
}
