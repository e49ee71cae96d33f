/*
 * Handles the picking in a player's own turn, and holds the cursors and the timer that the other
 * parts of the class use too. A tap or a random draw goes through PutCursor, and SelectUnit tells
 * the other side. DecideUnit then turns the cursors into picks, sends them and ends the turn.
 * UpdateTimer does the same by force when time is up, after chance has filled the cursors that are
 * missing.
 */
using System.Collections;

namespace VIDA;

// Cursors show what a side thinks of taking. They become picks when it decides, or when its time is up.
public partial class VersusDraftList
{
    private const int RouletteFrames = 30;
    private const float RouletteStep = 0.05f;

    private readonly List<VersusDraftUnit> CurrentSelectCursors = [];
    private int mCursorIndex;
    private float mPlayerTimer;
    private bool mRandomSelecting;

    private static float TimeLimit => Master.FixParam.DraftSelectSeconds;

    /// <summary>
    /// Fills the free cursors first, then replaces the oldest. With two to pick, the index runs 0,
    /// 1, 0, so a third unit drives out the first. The preview of a hidden unit is given null, so
    /// that it does not betray what lies there. Math.Max keeps the remainder from dividing by zero
    /// when no turn runs.
    /// </summary>
    private void PutCursor(VersusDraftUnit unit, bool isPlayer = true)
    {
        if (mCursorIndex < CurrentSelectCursors.Count)
        {
            CurrentSelectCursors[mCursorIndex].ShowCursor(isPlayer, false);
            CurrentSelectCursors[mCursorIndex] = unit;
        }
        else CurrentSelectCursors.Add(unit);
        unit.ShowCursor(isPlayer, true);
        if (isPlayer) mVersusDraftSelectedUnit.ElementAtOrDefault(mSelectingUnitIndex + mCursorIndex)?.SetUnit(unit.IsHidden ? null : unit.UnitData);
        mCursorIndex = (mCursorIndex + 1) % Math.Max(SelectableUnitCount, 1);
    }

    private void ResetSelectUnit()
    {
        foreach (var unit in CurrentSelectCursors) unit.ClearCursors();
        CurrentSelectCursors.Clear();
        mCursorIndex = 0;
    }

    /// <summary>Tells the other side where the cursors are.</summary>
    private void SelectUnit()
    {
        SendRoomMessage(Message(VersusDraftMessageDataHeader.CURSOR, mTurn, CurrentSelectCursors));
        if (CurrentSelectCursors.Count >= SelectableUnitCount) Fire(OUTPUT_PIN_UNIT_SELECTING);
    }

    private void DecideUnitRandom(bool notice, bool spaceOnly)
    {
        if (!VersusDraftTurnOwn || !IsPicking) return;
        // With two to pick and one cursor set, spaceOnly draws one unit and keeps the player's
        // choice; otherwise both are drawn anew.
        for (int left = SelectableUnitCount - (spaceOnly ? CurrentSelectCursors.Count : 0); left > 0; left--)
        {
            if (GetRandomUnit() is not { } unit) return;
            PutCursor(unit);
        }
        if (notice) SelectUnit();
    }

    private VersusDraftUnit? GetRandomUnit() => Free.ToArray() is { Length: > 0 } free ? free[Random.Shared.Next(free.Length)] : null;

    /// <summary>
    /// A roulette that moves the cursors about without telling the other side, and sends only the
    /// last draw. While mRandomSelecting is set, taps, decisions and the end of the time all wait.
    /// It decides nothing itself: that is left to the player or the timer.
    /// </summary>
    private IEnumerator RandomSelecting()
    {
        if (!VersusDraftTurnOwn || mRandomSelecting) yield break;
        mRandomSelecting = true;
        float since = 0;
        for (int frame = 0; frame < RouletteFrames; frame++)
        {
            since += Clock.Delta;
            if (since > RouletteStep)
            {
                since = 0;
                DecideUnitRandom(notice: false, spaceOnly: false);
                Fire(OUTPUT_PIN_UNIT_SELECT_SE);
            }
            yield return null;
        }
        DecideUnitRandom(notice: true, spaceOnly: false);
        mRandomSelecting = false;
    }

    private void DecideUnit()
    {
        if (!VersusDraftTurnOwn || !IsPicking || mRandomSelecting || CurrentSelectCursors.Count < SelectableUnitCount) return;
        foreach (var unit in CurrentSelectCursors)
        {
            Take(unit, isPlayer: true);
            mVersusDraftSelectedUnit.ElementAtOrDefault(mSelectingUnitIndex++)?.Select(unit.UnitData);
        }
        // Must go out before the turn ends. FinishTurn clears the cursors that the message names,
        // and the other game, on hearing that the turn is over, fills by chance whatever it has
        // not been told.
        SendRoomMessage(Message(VersusDraftMessageDataHeader.DECIDE, mTurn, CurrentSelectCursors));
        FinishTurn();
    }

    private void FinishTurn()
    {
        ChangeTurn(false);
        SendRoomMessage(Message(VersusDraftMessageDataHeader.FINISH_TURN, mTurn));
    }

    private static void Take(VersusDraftUnit unit, bool isPlayer)
    {
        unit.DecideUnit(isPlayer, isSeen: isPlayer && !Hub.AudienceMode);
        (isPlayer ? VersusDraftUnitDataListPlayer : VersusDraftUnitDataListEnemy).Add(unit.UnitData!);
    }

    private void UpdateTimer()
    {
        // The time stands still until the screen's graph has set the variable to 1 or more.
        if (!int.TryParse(FlowNode_Variable.Get(ClockRuns), out int runs) || runs < 1) return;
        mPlayerTimer += Clock.UnscaledDelta;
        ShowTime();
        if (!VersusDraftTurnOwn || mPlayerTimer < TimeLimit || mRandomSelecting) return;
        // Order matters: DecideUnit refuses while cursors are missing, so the gaps are filled
        // first.
        DecideUnitRandom(notice: true, spaceOnly: true);
        DecideUnit();
    }

    private void ShowTime() => GameUtility.SetText(TimerText, (int)Math.Max(TimeLimit - mPlayerTimer, 0));
}
