/*
 * Handles the player's side of picking in a draft. PutCursor marks units, by the player's choice
 * or drawn by DecideUnitRandom, and SelectUnit reports the marks to the other side. DecideUnit
 * turns them into picks, announces them and passes the turn on. UpdateTimer forces that decision
 * when time runs out, and RandomSelecting plays a roulette over the same cursors. All of them
 * share mCursors and mNextCursor, and mRandomSelecting holds back a decision while the roulette
 * runs.
 */
using System.Collections;

namespace VIDA;

// Cursors show what a side thinks of taking. They become picks when it decides, or when its time is up.
public partial class VersusDraftList
{
    private const int RouletteFrames = 30;
    private const float RouletteStep = 0.05f;

    private readonly List<VersusDraftUnit> mCursors = [];
    /// <summary>
    /// The index in mCursors that the next cursor takes, counted round within SelectableUnitCount.
    /// </summary>
    private int mNextCursor;
    private float mPlayerTimer;
    private bool mRandomSelecting;

    private static float TimeLimit => Master.FixParam.DraftSelectSeconds;

    private void PutCursor(VersusDraftUnit unit, bool isPlayer = true)
    {
        // Once all places are taken, the oldest cursor gives way. With two units to select, the
        // third cursor replaces the first, whose mark must go before its entry is overwritten.
        if (mNextCursor < mCursors.Count)
        {
            mCursors[mNextCursor].ShowCursor(isPlayer, false);
            mCursors[mNextCursor] = unit;
        }
        else mCursors.Add(unit);
        unit.ShowCursor(isPlayer, true);
        // A hidden unit is passed as null, so that the preview does not give it away.
        if (isPlayer) mVersusDraftSelectedUnit.ElementAtOrDefault(mSelectingUnitIndex + mNextCursor)?.SetUnit(unit.IsHidden ? null : unit.UnitData);
        // Max keeps the remainder from dividing by zero when nothing is selectable.
        mNextCursor = (mNextCursor + 1) % Math.Max(SelectableUnitCount, 1);
    }

    private void ClearCursors()
    {
        foreach (var unit in mCursors) unit.ClearCursors();
        mCursors.Clear();
        mNextCursor = 0;
    }

    /// <summary>Tells the other side where the cursors are.</summary>
    private void SelectUnit()
    {
        SendRoomMessage(Message(VersusDraftMessageDataHeader.CURSOR, mTurn, mCursors));
        if (mCursors.Count >= SelectableUnitCount) Fire(OUTPUT_PIN_UNIT_SELECTING);
    }

    private void DecideUnitRandom(bool notice, bool spaceOnly)
    {
        if (!VersusDraftTurnOwn || !IsPicking) return;
        // With spaceOnly just the empty places are filled, which keeps what the player chose: with
        // one cursor of two, one unit is drawn instead of two.
        for (int left = SelectableUnitCount - (spaceOnly ? mCursors.Count : 0); left > 0; left--)
        {
            // With no free unit left it stops at once, without telling the other side.
            if (GetRandomUnit() is not { } unit) return;
            PutCursor(unit);
        }
        if (notice) SelectUnit();
    }

    private VersusDraftUnit? GetRandomUnit() => Free.ToArray() is { Length: > 0 } free ? free[Random.Shared.Next(free.Length)] : null;

    private IEnumerator RandomSelecting()
    {
        if (!VersusDraftTurnOwn || mRandomSelecting) yield break;
        // Set until the end, so that neither a second roulette nor DecideUnit can cut in.
        mRandomSelecting = true;
        float since = 0;
        for (int frame = 0; frame < RouletteFrames; frame++)
        {
            since += Clock.Delta;
            // Draws anew only after more than 0.05 seconds, so the number of draws within the 30
            // frames depends on the frame rate. These draws are not sent.
            if (since > RouletteStep)
            {
                since = 0;
                DecideUnitRandom(notice: false, spaceOnly: false);
                Fire(OUTPUT_PIN_UNIT_SELECT_SE);
            }
            yield return null;
        }
        // One last draw, the only one told to the other side, so both sides see the same result.
        DecideUnitRandom(notice: true, spaceOnly: false);
        mRandomSelecting = false;
    }

    private void DecideUnit()
    {
        // A decision needs the player's own turn, a full set of cursors and no roulette under way.
        if (!VersusDraftTurnOwn || !IsPicking || mRandomSelecting || mCursors.Count < SelectableUnitCount) return;
        foreach (var unit in mCursors)
        {
            Take(unit, isPlayer: true);
            mVersusDraftSelectedUnit.ElementAtOrDefault(mSelectingUnitIndex++)?.Select(unit.UnitData);
        }
        // Sent before the turn changes, with the cursors that were just taken; the end of the turn
        // is told last.
        SendRoomMessage(Message(VersusDraftMessageDataHeader.DECIDE, mTurn, mCursors));
        ChangeTurn(false);
        SendRoomMessage(Message(VersusDraftMessageDataHeader.FINISH_TURN, mTurn));
    }

    private static void Take(VersusDraftUnit unit, bool isPlayer)
    {
        // To an onlooker the pick is not marked as seen, even on the player's side.
        unit.DecideUnit(isPlayer, isSeen: isPlayer && !Hub.AudienceMode);
        (isPlayer ? VersusDraftUnitDataListPlayer : VersusDraftUnitDataListEnemy).Add(unit.UnitData!);
    }

    private void UpdateTimer()
    {
        // The clock moves only in the player's own turn, and only while the flow variable holds a
        // number of at least 1. Anything unreadable stops it.
        if (!VersusDraftTurnOwn || !int.TryParse(FlowNode_Variable.Get(ClockRuns), out int runs) || runs < 1) return;
        mPlayerTimer += Clock.UnscaledDelta;
        ShowTime();
        // If time runs out during the roulette, the decision waits for its end.
        if (mPlayerTimer < TimeLimit || mRandomSelecting) return;
        DecideUnitRandom(notice: true, spaceOnly: true);
        DecideUnit();
    }

    /// <summary>
    /// Fractions are cut off, so 9.7 seconds left show as 9, and time overrun shows as 0.
    /// </summary>
    private void ShowTime() => GameUtility.SetText(TimerText, Written.Number((int)Math.Max(TimeLimit - mPlayerTimer, 0)));
}
