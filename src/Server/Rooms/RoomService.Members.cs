using System.Globalization;
using Server.Features;
using Server.Players;
using static VIDA.PhotonManager;
using static VIDA.RoomVerb;

namespace Server.Rooms;

// What members may do. What they may not is left undone.
internal sealed partial class RoomService
{
    /// <summary>What a room or a member may say of itself. Four full crews take a quarter of it.</summary>
    private const int MostProperties = 32, MostBytes = 1 << 18;

    private static readonly string[] Switches = [RP_KEY_START_ROOM, RP_KEY_START_BATTLE, RP_KEY_START_DRAFT];

    private void HearInside(Guest guest, Room room, RoomFrame frame)
    {
        switch (frame.Verb)
        {
            case Raise:
                room.Tell(new(Raise) { Number = guest.Number, Code = frame.Code, Properties = frame.Properties }, except: guest);
                Keep(room, frame);
                break;
            case ChangeMember when TakeOwn(guest, room, guest.Properties, frame.Own):
                room.Tell(new(ChangeMember) { Members = [guest.AsMember] });
                break;
            case ChangeRoom when (guest == room.Host || EndsBattle(frame)) && IsModest(new RoomProperties().Take(room.Properties).Take(frame.Properties)) && IsReadable(frame.Properties):
                (room.IsOpen, room.IsVisible) = (frame.Open ?? room.IsOpen, frame.Visible ?? room.IsVisible);
                room.Properties.Take(frame.Properties);
                Keep(room, frame);
                room.Tell(new(ChangeRoom) { Open = room.IsOpen, Properties = frame.Properties });
                Announce(room);
                break;
            case Kick when guest == room.Host && room.Members.Find(member => member.Number == frame.Number) is { } unwanted:
                room.Admitted.Remove(unwanted.Player);
                ShowOut(unwanted);
                break;
            case Leave:
                ShowOut(guest);
                break;
        }
    }

    private void ShowOut(Guest guest)
    {
        LeaveRoom(guest);
        guest.Send(new(Leave));
        guest.Send(new(Welcome));
    }

    /// <summary>Whoever sees a battle end first may say so; everything else about a room is the host's.</summary>
    private static bool EndsBattle(RoomFrame frame) =>
        frame is { Open: false, Visible: null, Properties: { } changes } && changes.All(static pair => Switches.Contains(pair.Key) && pair.Value is false);

    private static bool IsModest(RoomProperties properties) => properties.Count <= MostProperties &&
        properties.Values.Sum(static value => value switch { byte[] bytes => bytes.Length, string text => text.Length, _ => 0 }) <= MostBytes;

    private static bool IsReadable(RoomProperties? told) => (told?.Record<PhotonRoomData>(RP_KEY_ROOM_DATA)?.supports ?? []).All(IsReadable);

    /// <summary>Whether others' games can show somebody. A unit that they don't know would keep them from showing the room.</summary>
    private static bool IsReadable(PhotonPlayerData? member) => member is not null && Sayings.IsPlain(member.playerName) && Sayings.IsPlain(member.guildName) &&
        (member.units ?? []).All(static entry => entry?.unitJson is { } unit && Tables.World.Find<JSON_UnitParam>(unit.iname) is not null &&
            (unit.jobs ?? []).All(static job => Tables.World.Find<JSON_JobParam>(job?.iname) is not null));

    /// <summary>Nobody passes for another player, sits on somebody's seat or comes back under a number that was another's.</summary>
    private static bool TakeOwn(Guest guest, Room room, RoomProperties before, RoomProperties? changes)
    {
        var after = new RoomProperties().Take(before).Take(changes);
        string id = guest.Player.ToString("D9", CultureInfo.InvariantCulture);
        if (!IsModest(after) || after.Record<PhotonPlayerData>(PP_KEY_PLAYER_DATA) is not { isSupportAI: false } data || !IsReadable(data)) return false;
        if (data.FUID != id || data.UID != id || after.ContainsKey(PLAYER_LOGGER_KEY)) return false;
        if (data.seat > 0 && room.Members.Exists(other => other != guest && other.Seat == data.seat)) return false;
        if (after.Get<int>(PP_KEY_RESUME_ID) is > 0 and var former && room.Entrants.ElementAtOrDefault(former - 1) != guest.Player) return false;
        (guest.Properties, guest.Data) = (after, data);
        return true;
    }
}
