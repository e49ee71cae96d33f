namespace VIDA;

// What the two games tell each other. A message names units by their places in the pool, which lies alike before both.
public partial class VersusDraftList
{
    private const float SINGLE_ENEMY_TIME = 5;

    private float mEnemyTimer;

    public enum VersusDraftMessageDataHeader { NOP, CURSOR, DECIDE, FINISH_TURN, COMPLETE, NUM }

    private static PhotonManager Room => PhotonManager.Instance;

    /// <summary>Nobody else is in the room. Who has lost it still counts those who were there.</summary>
    public static bool IsAlone => Room.GetCurrentRoomPlayerList().Count < 2;

    /// <summary>Takes what has come about the draft out of the room's queue.</summary>
    public static List<VersusDraftMessageData> TakeMessages()
    {
        var messages = new List<VersusDraftMessageData>();
        foreach (var message in Room.Events.Where(static message => message.code == PhotonManager.SendEventCode.Normal))
            if (GameUtility.Binary2Object(out VersusDraftMessageData? content, message.binary) && content is { qst: "draft" }) messages.Add(content);
        Room.Events.RemoveAll(static message => message.code == PhotonManager.SendEventCode.Normal);
        return messages;
    }

    /// <summary>Tells the other side and whoever looks on.</summary>
    /// <param name="isEnemy">Speaks for the other side, which has gone.</param>
    public static void SendRoomMessage(VersusDraftMessageData message, bool isEnemy = false)
    {
        if (!PhotonManager.IsInRoom || Room.GetSelfPlayerParameter() is not { } self) return;
        (message.pidx, message.pid) = isEnemy ? (3 - self.data.seat, 0) : (self.data.seat, self.photonPlayerID);
        Room.SendRoomMessage(GameUtility.Object2Binary(message));
    }

    public static VersusDraftMessageData Message(VersusDraftMessageDataHeader header, int number) => new() { h = (int)header, b = number };

    private VersusDraftMessageData Message(VersusDraftMessageDataHeader header, int turn, List<VersusDraftUnit> units)
    {
        var message = Message(header, turn);
        (message.uidx0, message.uidx1, message.uidx2) = (At(0), At(1), At(2));
        return message;

        int At(int i) => i < units.Count ? mVersusDraftUnitList.IndexOf(units[i]) : -1;
    }

    private void UpdatePhotonMessage()
    {
        foreach (var message in TakeMessages())
        {
            if (!IsPicking || VersusDraftTurnOwn) continue; // nobody picks out of turn
            var named = Named(message);
            switch ((VersusDraftMessageDataHeader)message.h)
            {
                case VersusDraftMessageDataHeader.CURSOR:
                    ResetSelectUnit();
                    foreach (var unit in named) PutCursor(unit, isPlayer: false);
                    break;
                case VersusDraftMessageDataHeader.DECIDE when VersusDraftUnitDataListEnemy.Count == mEnemyUnitIndex:
                    foreach (var unit in named) Take(unit, isPlayer: false);
                    break;
                case VersusDraftMessageDataHeader.FINISH_TURN:
                    FinishOther();
                    break;
            }
        }
    }

    /// <summary>The units that a message is about, as far as they are still to be had.</summary>
    private VersusDraftUnit[] Named(VersusDraftMessageData message) =>
        [.. new[] { message.uidx0, message.uidx1, message.uidx2 }.Distinct().Select(i => mVersusDraftUnitList.ElementAtOrDefault(i)).OfType<VersusDraftUnit>()
            .Where(static unit => !unit.IsSelected).Take(SelectableUnitCount)];

    private void UpdateSingleMode()
    {
        if (VersusDraftTurnOwn || !IsAlone) return;
        mEnemyTimer += Clock.UnscaledDelta;
        if (mEnemyTimer < SINGLE_ENEMY_TIME) return;
        int turn = mTurn;
        var taken = FinishOther();
        SendRoomMessage(Message(VersusDraftMessageDataHeader.DECIDE, turn, taken), isEnemy: true);
        SendRoomMessage(Message(VersusDraftMessageDataHeader.FINISH_TURN, turn), isEnemy: true);
    }

    /// <summary>What the other side has not taken in its turn, chance takes for it, so that both always end with as many.</summary>
    private List<VersusDraftUnit> FinishOther()
    {
        ResetSelectUnit();
        int end = mEnemyUnitIndex + SelectableUnitCount;
        var taken = new List<VersusDraftUnit>();
        while (VersusDraftUnitDataListEnemy.Count < end && GetRandomUnit() is { } unit)
        {
            Take(unit, isPlayer: false);
            taken.Add(unit);
        }
        mEnemyUnitIndex = end;
        ChangeTurn(true);
        return taken;
    }
}
