using static VIDA.ParameterTypes;

namespace VIDA;

// What a room asks of those who join, and what they bring.
public partial class GameParameter
{
    private static void AddRoomTerms(ValueTable t)
    {
        Listed(MULTI_UI_ROOM_LIMIT_UNITLV, static (p, room) =>
        {
            p.SetTextValue(room is { limit: not 0, unitlv: > 0 } ? LocalizedText.Get("sys.MULTI_JOINLIMIT_OVER", room.unitlv) : LocalizedText.Get("sys.MULTI_JOINLIMIT_NONE"));
            if (!RoomList.IsChooseRoom(room)) p.SetTextColor(Tints.Lack);
        });
        Listed(MULTI_UI_ROOM_LIMIT_CLEAR, static (p, room) => p.SetTextValue(room is { limit: not 0, clear: not 0 } ? LocalizedText.Get("sys.MULTI_JOIN_LIMIT_ONLY_CLEAR") : ""));
        Listed(MULTI_ROOM_LIST_SPEED, static (p, room) =>
        {
            if (PlaceOfSpeed(room.btl_speed) is >= 0 and var place) p.SetImageIndex(place);
            else p.ResetToDefault();
        });
        Listed(MULTI_ROOM_LIST_AUTOPERMISSION, static (p, room) => p.SetImageIndex(room.enable_auto == 0 ? 0 : 1));
        Listed(MULTI_TOWER_ROOM_LIST_FLOOR, static (p, room) => p.SetTextValue(room.floor > 0 ? LocalizedText.Get("sys.MULTI_TOWER_FLOOR_NAME", room.floor) : ""));
        Listed(MULTI_TOWER_ROOM_LIST_ISCLEAR, static (p, room) =>
        {
            foreach (string name in new[] { "Clear", "NotClear" }) GameUtility.SetGameObjectActive(p.Transform.Find(name)?.GameObject, room.is_clear == 1 == (name == "Clear"));
        });

        t.Add(MULTI_PLAYER_AUTOSETTING, static p =>
        {
            var player = p.SeatedPlayer();
            p.Show(OwnRoom is not null && !string.IsNullOrEmpty(player?.UID));
            p.SetImageIndex(OwnRoom is { autoAllowed: true } && player is { isAuto: true } ? 1 : 0);
        });
        t.Add(MULTI_TOWER_TOTALCOMBATPOWER, static p => p.SeatedPlayer()?.units, static (p, units) =>
        {
            int slots = Rooms.GetUnitSlotMax();
            p.SetTextValue(PartyUtility.CalcTotalCombatPower(units.Where(unit => unit.slot < slots).Select(static unit => unit.unit)));
        });

        void Listed(ParameterTypes type, Action<GameParameter, MultiPlayAPIRoom> show) => t.Add(type, static p => p.Bound<MultiPlayAPIRoom>(), show);
    }

    private static int PlaceOfSpeed(float speed) => Array.IndexOf(BattleSpeedController.CreateBattleSpeedList(), speed);
}
