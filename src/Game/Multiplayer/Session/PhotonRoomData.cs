/*
 * Builds and reads the description a host gives of a room. Create takes nearly everything from the
 * choices kept in GlobalVars and from the player's record, so those must be set beforehand; it
 * fills what the kinds share, then what one kind adds or replaces. The other methods work on a
 * finished description, whose players and supports Create leaves alone.
 */
using static VIDA.GlobalVars;

namespace VIDA;

// What a host says about the room.
public partial class PhotonRoomData
{
    public const int ROOMID_VALIDATE_MIN = 0;
    public const int ROOMID_VALIDATE_MAX = 99999;

    /// <summary>Describes a new room by what the player chose for it.</summary>
    public static PhotonRoomData? Create(bool isLine = false)
    {
        var hub = GameManager.Instance;
        var room = new PhotonRoomData
        {
            ownerName = hub.Player.Name, ownerLv = hub.Player.Lv, ownerFUID = hub.Player.FUID, roomId = SelectedMultiPlayRoomID,
            comment = SelectedMultiPlayRoomComment ?? "", passCode = EditMultiPlayRoomPassCode ?? "", questIname = SelectedQuestID ?? "",
            btlver = PhotonManager.IsVersionCheckOff ? Network.Version : hub.BattleVersion ?? "", type = SelectedMPRoomType, btlSpd = SelectedMultiPlayBtlSpeed,
        };
        switch (room.type)
        {
            case RoomType.Coop:
                (room.autoAllowed, room.isLine, room.unitLv) = (SelectedMultiPlayAutoAllowed, isLine, SelectedMultiPlayLimit ? MultiPlayJoinUnitLv : 0);
                return room;
            case RoomType.Versus:
                // Replaces the speed set above, since friend matches and other versus matches each
                // keep their own choice.
                room.btlSpd = SelectedMultiPlayVersusType == VERSUS_TYPE.Friend ? SelectedFriendMatchPlayBtlSpeed : SelectedVersusPlayBtlSpeed;
                room.audienceAllowed = true;
                (room.vsMode, room.isDraft, room.draftDeckId) = (hub.GetVSMode(), IsVersusDraftMode, IsVersusDraftMode ? (int)hub.VSDraftId : 0);
                return room;
            case RoomType.RankMatch:
                (room.btlSpd, room.vsMode) = (SelectedRankMatchPlayBtlSpeed, hub.GetVSMode());
                return room;
            case RoomType.Tower:
                room.floor = SelectedMultiTowerFloor;
                return room;
            // A kind without a case yields null, so callers must check the result.
            default: return null;
        }
    }

    /// <summary>
    /// Folds from the first player and moves only to a lower seat above 0: seats 3, 1, 2 give the
    /// player on seat 1.
    /// </summary>
    public PhotonPlayerData? GetHost() =>
        players is { Length: > 0 } ? players.Aggregate(static (host, other) => other.seat > 0 && other.seat < host.seat ? other : host) : null;

    public int GetUnitSlotMax() => GameManager.Instance.FindQuest(questIname)?.unitNum ?? 0;

    public PhotonRoomData Clone()
    {
        // MemberwiseClone shares the arrays, so both are then copied entry by entry.
        var copy = (PhotonRoomData)MemberwiseClone();
        (copy.players, copy.supports) = (Copies(players)!, Copies(supports)!);
        return copy;

        static PhotonPlayerData[]? Copies(PhotonPlayerData[]? all) => all is null ? null : Array.ConvertAll(all, static one => one.Clone());
    }
}
