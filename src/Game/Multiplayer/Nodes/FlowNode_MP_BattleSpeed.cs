/*
 * Reads and changes the battle speed kept in the room's data, and mirrors it in the player's
 * preferences and two GlobalVars. The host writes the room through Change; a guest's input leaves
 * the room alone but still stores the preference. Follow sets the globals on "Update" and "Update
 * Battll Speed", while "Change Battll Speed" leaves them for the latter to set. Without room data,
 * every input goes out by the failure pin.
 */
using static VIDA.PinTypes;

namespace VIDA;

/// <summary>How fast the room's battles run. The host changes it, and everybody sees it.</summary>
[Pin(PIN_IN_UPDATE, "Update", Input), Pin(PIN_OUT_SUCCESS, "Update Success", Output), Pin(PIN_OUT_FAILURE, "Update Failure", Output)]
[Pin(PIN_IN_IS_HISPEED, "Is Hispeed", Input), Pin(PIN_OUT_IS_HISPEED_TRUE, "Yes", Output), Pin(PIN_OUT_IS_HISPEED_FALSE, "No", Output)]
[Pin(PIN_IN_CHANGE_BATTLE_SPEED, "Change Battll Speed", Input), Pin(PIN_OUT_CHANGE_BATTLE_SPEED, "Finish Change Battll Speed", Output)]
[Pin(PIN_IN_UPDATE_BATTLE_SPEED, "Update Battll Speed", Input)]
public class FlowNode_MP_BattleSpeed : RoomNode
{
    public const int PIN_IN_UPDATE = 100, PIN_OUT_SUCCESS = 101, PIN_OUT_FAILURE = 102;
    public const int PIN_IN_IS_HISPEED = 200, PIN_OUT_IS_HISPEED_TRUE = 201, PIN_OUT_IS_HISPEED_FALSE = 202;
    public const int PIN_IN_CHANGE_BATTLE_SPEED = 250, PIN_IN_UPDATE_BATTLE_SPEED = 251, PIN_OUT_CHANGE_BATTLE_SPEED = 252;

    /// <summary>What "Update" sets and "Is Hispeed" asks for.</summary>
    public bool HiSpeed;
    public ImageArray? BattleSpeedImageArray;

    /// <summary>Guests can't touch it.</summary>
    public Button? BattleSpeedButton;

    public override void OnActivate(int pinID)
    {
        if (RoomData is not { } room)
        {
            ActivateOutputLinks(PIN_OUT_FAILURE);
            return;
        }
        switch (pinID)
        {
            case PIN_IN_UPDATE:
                if (Room.IsHost()) Change(room, HiSpeed ? 2 : 1);
                PlayerPrefsUtility.SetInt(PlayerPrefsUtility.MULTI_HI_SPEED, HiSpeed ? 1 : 0);
                Follow(HiSpeed ? 2 : 1);
                ActivateOutputLinks(PIN_OUT_SUCCESS);
                break;
            case PIN_IN_IS_HISPEED:
                // Compares two truths: with HiSpeed false, a speed of 1 gives false == false, so
                // Yes.
                ActivateOutputLinks(room.btlSpd == 2 == HiSpeed ? PIN_OUT_IS_HISPEED_TRUE : PIN_OUT_IS_HISPEED_FALSE);
                break;
            case PIN_IN_CHANGE_BATTLE_SPEED:
                float[] speeds = BattleSpeedController.OwnSpeeds;
                // Steps to the next speed and wraps round: with three speeds, index 2 gives (2 +
                // 1) % 3 = 0. A speed that isn't in the list has index -1 and so goes on to the
                // first.
                float next = speeds[(Array.IndexOf(speeds, room.btlSpd) + 1) % speeds.Length];
                // The room holds a whole number, so a fraction is cut off here, but not in the
                // preference below.
                if (Room.IsHost()) Change(room, (int)next);
                PlayerPrefsUtility.SetFloat(PlayerPrefsUtility.MULTI_BATTLE_SPEED, next);
                ActivateOutputLinks(PIN_OUT_CHANGE_BATTLE_SPEED);
                break;
            case PIN_IN_UPDATE_BATTLE_SPEED:
                GameUtility.SetButtonIntaractable(BattleSpeedButton, Room.IsHost());
                // An unlisted speed gives -1, which Max raises to the first image.
                BattleSpeedImageArray.OrNull()?.ImageIndex = Math.Max(Array.IndexOf(BattleSpeedController.CreateBattleSpeedList(), room.btlSpd), 0);
                Follow(room.btlSpd);
                break;
        }
    }

    private static void Change(PhotonRoomData room, int speed)
    {
        room.btlSpd = speed;
        Room.SetRoomData(room);
    }

    private static void Follow(int speed) => (GlobalVars.SelectedMultiPlayHiSpeed, GlobalVars.SelectedMultiPlayBtlSpeed) = (speed > 1, speed);
}
