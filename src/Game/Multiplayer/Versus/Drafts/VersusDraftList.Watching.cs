/*
 * Plays a watched draft back from the messages of both sides, on the same board that players use.
 * Update calls AudienceUpdate instead of the players' steps, and each call hands at most one
 * message to Replay. The first player's picks go to the player's lists and the second's to the
 * enemy's, and turns change only when a message says so.
 */
namespace VIDA;

// Somebody only looks on, and sees the first player's side as their own. What both have said so far comes in a row, then the rest as it happens.
public partial class VersusDraftList
{
    public const int OUTPUT_PIN_MATCH_BEGINS = 140, OUTPUT_PIN_MATCH_OVER = 141;

    private static VersusAudienceManager Watched => Hub.AudienceManager;

    private void AudienceUpdate()
    {
        // The pool is empty until Initialize has laid it out, and messages would find no units.
        if (mVersusDraftUnitList.Count == 0) return;
        if (Watched.GetStartedParam()?.btlinfo is not null || Watched.IsEnd)
        {
            Enabled = false;
            Fire(Watched.IsEnd ? OUTPUT_PIN_MATCH_OVER : OUTPUT_PIN_MATCH_BEGINS);
            return;
        }
        // Messages are left with the manager until drafting has started.
        if (!IsPicking) return;
        // The time is only shown here; nothing is decided when it runs out.
        mPlayerTimer += Clock.UnscaledDelta;
        ShowTime();
        if (Watched.GetDraftData() is { } message) Replay(message, isFirst: message.pidx == 1);
    }

    private void Replay(VersusDraftMessageData message, bool isFirst)
    {
        switch ((VersusDraftMessageDataHeader)message.h)
        {
            case VersusDraftMessageDataHeader.CURSOR:
                ResetSelectUnit();
                foreach (var unit in Named(message)) PutCursor(unit, isFirst);
                break;
            case VersusDraftMessageDataHeader.DECIDE:
                foreach (var unit in Named(message))
                {
                    Take(unit, isFirst);
                    if (isFirst) mVersusDraftSelectedUnit.ElementAtOrDefault(mSelectingUnitIndex++)?.Select(unit.IsHidden ? null : unit.UnitData);
                    else mEnemyUnitIndex++;
                }
                break;
            case VersusDraftMessageDataHeader.FINISH_TURN:
                // When the first side finishes, the second is next, and the other way round.
                ChangeTurn(!isFirst);
                break;
        }
    }

    private static string NameOf(bool isFirst) => SceneBattle.StartedPlayer(isFirst ? 1 : 2)?.data.playerName ?? LocalizedText.Get(isFirst ? "sys.DRAFT_FIRST_SIDE" : "sys.DRAFT_SECOND_SIDE");

    // Nothing there is "yours" or "theirs".
    private void NameSides()
    {
        GameUtility.SetText(SideName, NameOf(true));
        GameUtility.SetText(OwnTurn.OrNull()?.InChildren<Label>(inactive: true), NameOf(true));
        GameUtility.SetText(OtherTurn.OrNull()?.InChildren<Label>(inactive: true), NameOf(false));
        foreach (var unit in mVersusDraftUnitList) unit.NameSides(NameOf(true), NameOf(false));
    }
}
